/*
 * Builds the guide's whole view and wires it to the controllers. The Guide template makes the
 * outer page with its coming and leaving, then AddPages lays the book, the four pages, the foot
 * and the title over one another. The pages fill the same room and start switched off;
 * FaqHelpCenter receives them along with delegates that write their texts. Rows and paragraphs are
 * templates of their own, handed over as prefabs, so their write delegates exist once a template
 * has been instantiated.
 */
using System;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Overlay;

/// <summary>How the guide looks: a book in cloth. Its pages change, the book stays.</summary>
public static class GuideTemplates
{
    const float Width = 319;
    const float PictureHeight = 112;

    /// <summary>From a page's edge to its words.</summary>
    const float Margin = 24;

    /// <summary>
    /// Serves as the height of the foot and as the room the chapter and article pages leave for it.
    /// </summary>
    const float FootHeight = 82;

    /// <summary>Where a page ends: at the button for a mail, or at the round corners below.</summary>
    static float PageFoot => MailSender.HasReader ? FootHeight : 16;

    /// <summary>
    /// Width less the padding of 10 on either side of the contents and chapter lists. These numbers
    /// have to change together.
    /// </summary>
    const float RowWidth = 299;

    static readonly TextStyle Headline = Lettering.ListTitle with { Size = 20, Align = TextAlign.Left };
    /// <summary>
    /// Static fields are set in the order they stand. Words and Heading are read while the block
    /// templates below are being made, so they must stay above them.
    /// </summary>
    static readonly TextStyle Words = Lettering.Body with { Color = Palette.Ink, Align = TextAlign.Left, LineSpacing = 1.062f };
    static readonly TextStyle Heading = Lettering.ListTitle with { Align = TextAlign.Left };
    static readonly Outline Dots = Dotted(283);

    public static readonly Template<FaqController> Guide = new("FaqPanel", static (guide, ui) =>
    {
        guide.Transform.Fill();
        guide.Add<Canvas>().Layer = DrawingLayers.Guide;
        guide.hold = guide.Add<Hold>();
        // The guide is built unseen: transparent and taking no input.
        guide.hold.Enabled = false;
        guide.canvasGroup = guide.Add<Group>();
        guide.canvasGroup.Alpha = 0;
        guide.canvasGroup.BlocksInput = false;
        guide.setLocaleFromSettings = false;
        // A missing file gives an empty text instead of null.
        guide.translationsFile = Resources.Text("help/texts") ?? "";
        guide.faqUIController = guide.Add<FaqUIController>();
        guide.faqUIController.faqController = guide;

        var popup = ui.PopupPage(Width, 556);
        var page = popup.Content.Parent.Transform;
        // The page keeps its width in the middle but stretches with the height of its
        // surroundings, from 53 above the lower edge to 58 below the upper one. This overrides the
        // 556 given above.
        page.AnchorMin = new(0.5f, 0);
        page.AnchorMax = new(0.5f, 1);
        page.OffsetMin = new(-Width / 2, 53);
        page.OffsetMax = new(Width / 2, -58);
        var motion = popup.Get<AnimatedView>()!;
        guide.appear = () =>
        {
            // Sets the first pose at once, so the card does not stand in another one until the
            // tween takes its first step.
            motion.Come(0);
            Play(guide, 0, 1, motion.OpeningDuration, motion.Come);
        };
        guide.leave = () =>
        {
            // Comes before the tween, so that nothing in the guide can be pressed while it is
            // leaving.
            guide.canvasGroup.IsInteractable = false;
            // What nobody has seen yet needs no farewell.
            if (guide.IsShown)
                Play(guide, 1, 0, motion.ClosingDuration, motion.Leave).OnComplete(guide.Object.Destroy);
            else
                guide.Object.Destroy();
        };
        guide.faqHelpCenter = AddPages(popup.Content, guide.faqUIController);
    });

    static readonly Template<FaqHelpCenterSectionButton> Chapter = new("Chapter", static (chapter, ui) =>
    {
        var write = AddRow(ui, chapter, Lettering.Row, 51, chapter.OpenSection);
        // Children[0] is the dotted line, because AddRow makes it before anything else; a piece
        // added ahead of it there would be hidden in its stead. The place among the siblings is
        // looked up at each writing, so the row must already stand where it belongs.
        chapter.writeSectionText = name =>
        {
            write(name);
            // The picture above the first one needs no line.
            chapter.Object.Children[0].Active = chapter.Object.SiblingIndex > 0;
        };
        // AddRow has put the RowEnd in, so this lookup has to follow it.
        var end = chapter.Object.GetInChildren<RowEnd>()!;
        chapter.showWaiting = isWaiting => end.IsWaiting = isWaiting;
    });

    static readonly Template<FaqHelpCenterArticle> Question = new("Question", static (question, ui) =>
        question.writeArticleTitle = AddRow(ui, question, Lettering.Row with { Size = 15.5f, Weight = 700 }, 50, question.OpenArticle));

    /// <summary>
    /// The first number of each border is the left indent: 0 for plain text, 18 for an item and 36
    /// for a deeper one. The dash is placed from it.
    /// </summary>
    static readonly Template<FaqHelpCenterArticleText> Paragraph = Block("Paragraph", Words, new Border(0, 0, 0, 4));
    static readonly Template<FaqHelpCenterArticleText> LargeHeading = Block("Heading", Heading, new Border(0, 9, 0, 2));
    static readonly Template<FaqHelpCenterArticleText> SmallHeading = Block("SmallHeading", Heading with { Size = 14.5f }, new Border(0, 7, 0, 1));
    static readonly Template<FaqHelpCenterArticleText> Item = Block("Item", Words, new Border(18, 0, 0, 3), hasDash: true);
    static readonly Template<FaqHelpCenterArticleText> DeeperItem = Block("DeeperItem", Words, new Border(36, 0, 0, 3), hasDash: true);

    static FaqHelpCenter AddPages(Ui page, FaqUIController controller)
    {
        // What is added later lies on top: first the book, then the pages, then the title and the
        // round buttons.
        AddBook(page);
        var pages = page.Add<FaqHelpCenter>("Pages");
        pages.Transform.Fill();
        var ui = page.In(pages);
        pages.sectionButtonPrefab = Chapter;
        pages.articleListContentOverviewPrefab = Question;
        // Needs a scroll view somewhere within the shown page. Contents, chapter and article have
        // one, the error page has not.
        pages.rewind = static shown => shown.GetInChildren<ScrollView>()!.Position = Vector2.Zero;
        AddContents(ui, pages);
        AddChapter(ui, pages);
        AddArticle(ui, pages);
        AddError(ui, pages, controller);
        AddFoot(ui, pages);

        var title = page.NamePlate("", 176, widest: 232).At(Corner.Top);
        pages.writeHeaderTitle = text => title.Text = text;
        var back = page.Unturned().RoundButton(Icons.Back, 36, 20).At(Corner.TopLeft, 12, -12);
        OverlayClicks.Bind(back, controller.BackButton);
        pages.backButtonContainer = back.Object;
        OverlayClicks.Bind(page.CloseButton(), controller.CloseButton);
        return pages;
    }

    /// <summary>The cover with its pages. In a tall window its halves move apart, and more of the same shows between them.</summary>
    static void AddBook(Ui page)
    {
        // Head and foot heights say how much of the page each half covers, 553 together. The
        // middle clip gets what the page has beyond that.
        const float width = Width + 14, height = 609, headHeight = 279.5f, footHeight = 273.5f, middleHeight = 902, stitch = 7.5f;

        // The upper edge of the drawing stands 7 above the page, the same overhang as at the
        // sides, where the width has 14 more.
        Add(page, "guide", "head", height).At(Corner.Top, 0, 7 - height / 2);
        // Hangs from the lower edge and reaches 46 below it, so it moves with that edge when the
        // page grows.
        Add(page, "guide", "foot", height).At(Corner.Bottom, 0, height / 2 - 46);
        // It reaches a little over both, so that no seam is seen.
        var middle = page.Add<Clip>("Middle");
        middle.Transform.Fill();
        middle.Transform.OffsetMin = new(-7, footHeight);
        middle.Transform.OffsetMax = new(7, -headHeight);
        // Begins 7.5 above the clip's upper edge and is cut off below. From 902 that leaves 894.5,
        // the tallest gap it can fill.
        Add(page.In(middle), "guide-middle", null, middleHeight).At(Corner.Top, 0, stitch - middleHeight / 2);

        // The layer also names the object. Null takes the whole drawing, and a missing drawing
        // leaves the source null.
        static Picture Add(Ui ui, string name, string? layer, float height)
        {
            var picture = ui.Add<Picture>(layer);
            picture.Transform.SizeDelta = new(width, height);
            var drawing = Resources.Load<VectorPicture>($"pictures/help/{name}");
            picture.Source = layer == null ? drawing : drawing?.Layer(layer);
            return picture;
        }
    }

    static void AddContents(Ui ui, FaqHelpCenter pages)
    {
        ui = AddPage(ui, "Contents");
        pages.myHelpCenterPanel = ui.Parent;
        var signpost = ui.Signpost().At(Corner.Top, 0, -10 - PictureHeight / 2);
        ui.In(signpost).Text("?", Lettering.Button with { Size = 16.5f }).At(-2, 11);
        // The signpost ends at 10 + 112 = 122, so the list begins 8 below it. The content is
        // handed over rather than the scroll view, since rows must be children of the group that
        // stacks them.
        pages.helpCenterView = AddScroll(ui, top: 130, bottom: 10, new Border(10, 2, 10, 2)).Content!.Object;
    }

    static void AddChapter(Ui ui, FaqHelpCenter pages)
    {
        ui = AddPage(ui, "Chapter");
        pages.articleListPanel = ui.Parent;
        var title = ui.Text("", Headline.DownTo(14), Width - 2 * Margin, 28).At(Corner.Top, 0, -52);
        pages.writeSectionTitle = title.SetTextRtl;
        // PageFoot is read while the page is built; a later change in MailSender.HasReader does
        // not move the list's end.
        pages.articleListView = AddScroll(ui, top: 74, PageFoot, new Border(10, 2, 10, 2)).Content!.Object;
        // Lies in the same room as the list and is handed over as an object of its own, so it can
        // be switched apart from the page.
        var note = ui.Inside("Empty");
        note.Parent.Transform.Fill();
        note.Signpost().At(Corner.Top, 0, -128 - PictureHeight / 2);
        note.Text(Localization.GetText("EmptyChapterText"), Words with { Align = TextAlign.Center }).InEvenRows(240).At(Corner.Top, 0, -282);
        pages.emptyListNote = note.Parent;
    }

    static void AddArticle(Ui ui, FaqHelpCenter pages)
    {
        ui = AddPage(ui, "Article");
        pages.articleRenderPanel = ui.Parent.Add<FaqHelpCenterArticleRenderer>();
        var article = pages.articleRenderPanel;
        var scroll = AddScroll(ui, top: 28, PageFoot, new Border(Margin, 10, Margin, 12));
        // Copies the scroll view's offsets, so it has to come after AddScroll has set them.
        ScrollMark.Add(ui, scroll, margin: 16);
        article.articleRenderTargetGO = scroll.Content!.Object;
        // The title is a block in the same column as the paragraphs, so it scrolls with them, and
        // it is there before any of them. Its write delegate is set by the template, hence the
        // order of these two lines.
        var title = Block("Title", Headline, new Border(0, 0, 0, 6)).Instantiate(article.articleRenderTargetGO);
        pages.writeArticleTitle = title.write;
        article.textPrefabGO = Paragraph;
        article.itemPrefabGO = Item;
        article.deeperItemPrefabGO = DeeperItem;
        article.headerPrefabGO = LargeHeading;
        article.smallHeaderPrefabGO = SmallHeading;
    }

    static void AddError(Ui ui, FaqHelpCenter pages, FaqUIController controller)
    {
        ui = AddPage(ui, "Error");
        pages.errorPanel = ui.Parent;
        var seal = ui.Paper(88, 88, 44, depth: 5, blur: 8).At(Corner.Top, 0, -176);
        var sky = ui.In(seal.Face).Form(Vista.Lake.Sky, 76, 76, 38);
        sky.Add<Clip>().Radius = 38;
        ui.In(sky).Form(Vista.Lake.Land, new Outline("M0 5Q22 -5 44 5T76 5V40H0Z", 76, 40)).At(0, -20);
        ui.In(seal.Face).Icon(Icons.WifiOff, 50).At(0, 3);
        var words = ui.Text("", Words with { Align = TextAlign.Center }).At(Corner.Top, 0, -262);
        // The even rows depend on the words, so they are worked out again after each new text.
        pages.writeErrorText = text =>
        {
            words.SetTextRtl(text);
            words.InEvenRows(250);
        };
        var again = ui.PrimaryButton("", height: 60, textSize: 24).At(Corner.Top, 0, -332);
        again.Get<Caption>()!.Text = Localization.GetText("TryAgainText");
        OverlayClicks.Bind(again, controller.RefreshPage);
        var waiting = ui.Waiting(34, Hue.Persimmon).At(Corner.Top, 0, -332);
        // Button and waiting sign share one place, and each call leaves exactly one of them
        // active.
        pages.showTrying = isTrying => (again.Object.Active, waiting.Object.Active) = (!isTrying, isTrying);
    }

    static void AddFoot(Ui ui, FaqHelpCenter pages)
    {
        var foot = ui.Inside("Foot");
        // The middle lies half the height above the lower edge, so the foot stands right on it. It
        // belongs to no single page, and footerPanel lets it be switched by itself.
        foot.Parent.Transform.Pin(new(0.5f, 0), new(0, FootHeight / 2), new(Width, FootHeight));
        foot.Form(Palette.Track, Dots).At(Corner.Top);
        var write = foot.SecondaryButton("", Icons.Mail, 220).At(0, 4);
        OverlayClicks.Bind(write, pages.ContactUs);
        pages.writeContactButton = text => write.Get<Caption>()!.Text = text;
        pages.footerPanel = foot.Parent;
    }

    static Ui AddPage(Ui ui, string name)
    {
        // The page itself is the Parent of the returned Ui. It starts inactive, so a new page
        // stays hidden until it is switched on.
        var page = ui.Inside(name);
        page.Parent.Transform.Fill();
        page.Parent.Active = false;
        return page;
    }

    /// <summary>A part of the page whose content may be longer than itself.</summary>
    static ScrollView AddScroll(Ui ui, float top, float bottom, Border padding)
    {
        var scroll = ui.Add<ScrollView>();
        scroll.Transform.Fill();
        scroll.Transform.OffsetMin = new(0, bottom);
        scroll.Transform.OffsetMax = new(0, -top);
        var content = ui.In(scroll).Add<VerticalGroup>("Content");
        // The height comes from the pieces inside, so the 0 set below is just a start.
        content.Stretches = content.FitsHeight = true;
        content.Padding = padding;
        content.Align = new(0.5f, 1);
        content.Transform.SizeDelta = new(Width, 0);
        // It grows downwards.
        content.Transform.Pivot = new(0.5f, 1);
        scroll.Content = content.Transform;
        return scroll;
    }

    static Clip Signpost(this Ui ui)
    {
        // The clip gives the picture its round corners.
        var window = ui.Add<Clip>("Signpost");
        window.Radius = Measures.ButtonRadius;
        window.Transform.SizeDelta = new(RowWidth, PictureHeight);
        var picture = ui.In(window).Add<Picture>();
        picture.Transform.Fill();
        picture.Source = Resources.Load<VectorPicture>("pictures/help/signpost");
        return window;
    }

    /// <summary>Makes a piece a line that leads on. It grows with its words.</summary>
    static Action<string> AddRow(Ui ui, Component piece, TextStyle style, float height, Action open)
    {
        const float begin = 14, end = 42;

        piece.Transform.SizeDelta = new(RowWidth, height);
        // The colour of the pressed state without its opacity, so the transition fades it in
        // without passing through another hue.
        var flat = Palette.Well.WithAlpha(0);
        ui.Form(Palette.Track, Dots).At(Corner.Top);
        var ground = ui.Form(flat, 0, 0, 14);
        ground.Transform.Fill();
        ground.Transform.OffsetMin = new(0, 3);
        ground.Transform.OffsetMax = new(0, -3);
        RowEnd.Add(ui, margin: 3);
        var words = ui.Text("", style, RowWidth - begin - end, height);
        // At places the middle of the label: 299 - 14 - 42 leaves 243 for the words, and 14 +
        // 121.5 puts their middle at 135.5.
        words.At(Corner.Left, begin + (RowWidth - begin - end) / 2);
        // An unseen shape over the whole piece, beside the button on the same object. The ground
        // leaves 3 free above and below and just shows the colour.
        var reach = piece.Add<Shape>();
        (reach.Color, reach.Radius) = (flat, ground.Radius);
        var button = piece.Add<Button>();
        button.Transition = new ColorTransition(ground) { Normal = flat, Pressed = Palette.Well };
        OverlayClicks.Bind(button, open);
        // The lines can be counted once the text is set. Each one after the first adds 16, so
        // three lines make a row of 51 into 83, and the label gets the same height to stay in the
        // middle.
        return text =>
        {
            words.SetTextRtl(text);
            var rows = words.Layout.Lines.Count;
            piece.Transform.SizeDelta = new(RowWidth, height + 16 * (rows - 1));
            words.Transform.SizeDelta = words.Transform.SizeDelta with { Y = piece.Transform.SizeDelta.Y };
        };
    }

    /// <summary>
    /// Style and padding are held by the lambda, so each call makes a separate kind of block. The
    /// component's text and write are set here for whoever fills the block.
    /// </summary>
    static Template<FaqHelpCenterArticleText> Block(string name, TextStyle style, Border padding, bool hasDash = false) => new(name, (block, ui) =>
    {
        var group = block.Add<VerticalGroup>();
        group.Stretches = group.FitsHeight = true;
        group.Padding = padding;
        var text = ArticleText.Add(ui, style);
        block.text = text.Label;
        block.write = text.Write;
        if (!hasDash)
            return;
        // Stands 12 left of the words: at 6 for an item, at 24 for a deeper one.
        var dash = ui.Form(Hue.Persimmon.Face, 8, 2.4f, 1.2f).At(Corner.TopLeft, padding.Left - 12, -10.5f);
        // Otherwise the vertical group would stack the dash as a line of its own.
        dash.Add<LayoutItem>().IsIgnored = true;
    });

    /// <summary>
    /// Counts in real time instead of game time and ties the tween to the guide's object, for
    /// coming and leaving alike.
    /// </summary>
    static Tween Play(FaqController guide, float from, float to, double seconds, Action<float> show) =>
        Tweens.Number(from, to, seconds, show).InRealTime().TiedTo(guide.Object);

    /// <summary>A line of round dots.</summary>
    static Outline Dotted(float length)
    {
        const float pitch = 6.4f, radius = 1.1f;

        // Each dot is two half circles drawn from its left end. For 283 there are (int)44.2 + 1 =
        // 45 dots, the last beginning at 281.6. The invariant culture keeps the decimal point, as
        // a comma would change the path's numbers.
        var dots = Enumerable.Range(0, (int)(length / pitch) + 1).Select(static i => string.Create(
            CultureInfo.InvariantCulture, $"M{i * pitch} {radius}a{radius} {radius} 0 1 1 {2 * radius} 0a{radius} {radius} 0 1 1 {-2 * radius} 0Z"));
        return new Outline(string.Concat(dots), length, 2 * radius);
    }
}

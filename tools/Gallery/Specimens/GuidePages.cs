/*
 * Sets five guides side by side, each brought to another page by pressing its own buttons. Pages
 * does this once it has started: Open makes a guide and loads its contents, and PressChapter goes
 * on from there. The guides share the static settings of HelpService, so the order of the steps
 * matters.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Platform.Help;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Overlay;

namespace Velk.Gallery.Specimens;

/// <summary>The guide: its contents, a chapter on its way, a chapter, an article, and what it shows without a network. Each can be used.</summary>
sealed class GuidePages : Specimen
{
    const float Width = 375;

    public override Vector2 Size => new(5 * Width, 667);

    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        Resources.Register(nameof(QuasselData), new QuasselData { SupportAddress = "support@example.org" });
        ui.Form(Palette.Dim, 0, 0).Transform.Fill();
        ui.Add<Pages>().Transform.Fill();
    }

    sealed class Pages : Component
    {
        // The service answers only in a scene that stands.
        protected override void OnStarted()
        {
            Open(0);
            var waiting = Open(1);
            PressChapter(Open(2));
            var article = Open(3);
            PressChapter(article);
            // Counts on the chapter's articles being there as soon as PressChapter returns, so it
            // must run before the answer time is raised.
            article.Object.AllInChildren<FaqHelpCenterArticle>().First().OpenArticle();
            Open(4, isLost: true);
            // Keeps the second guide waiting for an hour, so its chapter stays on its way. It is
            // pressed last, when the others have their answers, and the time is then set back to
            // 0.
            HelpService.AnswerTime = 3600;
            PressChapter(waiting);
            HelpService.AnswerTime = 0;
        }

        FaqController Open(int column, bool isLost = false)
        {
            var guide = GuideTemplates.Guide.Instantiate(Object);
            // Measured from the left edge: column 4 has its middle at 4.5 * 375 = 1687.5.
            guide.Transform.Pin(new(0, 0.5f), new((column + 0.5f) * Width, 0), new(Width, 667));
            // One sheet of dark lies behind all.
            guide.Object.GetInChildren<Dim>()!.Object.Active = false;
            guide.locale = Speech.Language;
            guide.Init(HelpService.Address, "gallery", "gallery", OpenContents, static () => { }, static _ => { });
            return guide;

            void OpenContents()
            {
                // The setting is shared, so it is set just for this request and cleared again;
                // otherwise later requests of other guides would fail too.
                HelpService.Fails = isLost;
                guide.faqHelpCenter.OpenHelpCenter();
                HelpService.Fails = false;
            }
        }

        /// <summary>
        /// Takes the fourth section, so the contents must be loaded and hold at least four, or
        /// ElementAt throws.
        /// </summary>
        static void PressChapter(FaqController guide) => guide.Object.AllInChildren<FaqHelpCenterSectionButton>().ElementAt(3).OpenSection();
    }
}

/*
 * Builds the card of the reward popup and stacks its pieces from the top down. Add creates the
 * pieces once, card and well still without height; Arrange must follow, as texts, grid and scenery
 * are known only there. It works out the whole height first, then hands a running top edge from
 * piece to piece, counted from the middle of the frame.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Rewards;

/// <summary>The card around rewards: a postcard, what they are for, a well as large as they need, and the button.</summary>
sealed class RewardCard : Component
{
    const float Width = 319;
    const float Inset = 10;
    const float FullPostcard = 112;
    const float WellPadding = 12;

    /// <summary>Room for the counters above the card.</summary>
    const float Above = 58;

    const float ButtonHeight = 62;
    const float LineHeight = 21;
    const float WidestPlate = 279;

    Block _card = null!;
    Caption _header = null!;
    Label _line = null!;
    Shape _well = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>
    /// Stays outside Words, which fades on collecting while the stamps still have to fly.
    /// </summary>
    public Transform Rewards { get; private set; } = null!;

    /// <summary>Title, line and button.</summary>
    public Group Words { get; private set; } = null!;

    public static RewardCard Add(Ui ui)
    {
        var frame = ui.Add<RewardCard>();
        frame._card = ui.Card(Width, 0);
        frame._well = ui.Well(Width - 2 * Inset, 0);
        frame.Words = ui.Add<Group>("Words");
        frame.Rewards = ui.Inside("Rewards").Parent.Transform;
        ui = ui.In(frame.Words);
        frame._header = ui.NamePlate("", 170, widest: WidestPlate);
        frame._line = ui.Text("", Lettering.Body, 275);
        frame.Button = ui.PrimaryButton(Localization.GetText("TapToClaimText"));
        return frame;
    }

    /// <summary>Makes room for what is shown. The place on the postcard is where the player is.</summary>
    public void Arrange(RewardClaimPopupModel model, RewardGrid grid, string scenery)
    {
        _header.Text = model.HeaderText;
        _header.Object.Active = model.HeaderText != "";
        _line.SetTextRtl(model.BodyText);
        // Three rows begin at seven rewards; the postcard then gives up 38 of its height to the
        // well.
        var isCrowded = grid.Rows > 2;
        var postcard = isCrowded ? 74 : FullPostcard;
        var line = model.BodyText == "" ? 0 : MathF.Max(LineHeight, _line.PreferredSize.Y) + 3;
        var well = grid.Height + 2 * WellPadding;
        var isBelow = model.RewardPopupViewType == RewardPopupViewType.BodyTextUnderItems;
        // Three rewards without a line make 10 + 112 + 38 + 0 + 126 + 18 + 62 + 26 = 392. The
        // steps below use the same numbers, so a change here needs one there.
        var height = Inset + postcard + 38 + line + well + 18 + ButtonHeight + 26;

        // From the top down; a high card leaves the counters above it free.
        var top = MathF.Min(9 + height / 2, Screen.Reference.Y / 2 - Above);
        _card.Transform.Size = new Vector2(Width, height);
        Put(_card, top, height);
        var picture = new Ui(_card.Object).Postcard(scenery, postcard, (FullPostcard - postcard) / 2);
        picture.At(Corner.Top, 0, -Inset - postcard / 2);
        top -= Inset + postcard;
        // With a height of 0 the plate is centred on the postcard's lower edge.
        Put(_header, top, 0);
        top -= 38;
        if (!isBelow)
            top = PutLine(top, line);
        _well.Transform.Size = new Vector2(Width - 2 * Inset, well);
        Put(_well, top, well);
        // Shares the well's middle, from which RewardGrid.PlaceOf counts.
        Put(Rewards, top, well);
        top -= well;
        if (isBelow)
            top = PutLine(top - 6, line);
        Put(Button, top - 18, ButtonHeight);
    }

    float PutLine(float top, float height)
    {
        Put(_line, top + 3, height);
        return top - height;
    }

    static void Put(Component piece, float top, float height) => Put(piece.Transform, top, height);

    /// <summary>
    /// Turns a top edge into a middle: top 45 and height 126 give 45 - 63 = -18.
    /// </summary>
    static void Put(Transform piece, float top, float height) => piece.AnchoredPosition = new Vector2(0, top - height / 2);
}

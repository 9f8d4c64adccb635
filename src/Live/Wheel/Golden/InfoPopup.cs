/*
 * Shows the list of gifts with their amounts and chances, and holds the button that opens it.
 * InfoButtonController opens the popup through InfoPopupController, which passes the state's items
 * to CreateLines. The template draws only the fixed parts, with a well of no height; CreateLines
 * then sizes card and well to the number of rows, so it has to run before the popup looks right.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.FortuneWheel.Golden;

using Button = Tervin.Palvo.View.Button;

/// <summary>What can be won on the golden wheel, and how likely each gift is.</summary>
public sealed class InfoPopup : Component
{
    /// <summary>A gift's row, and what there is room for in all.</summary>
    const float RowHeight = 36.4f, MostHeight = 330;

    /// <summary>On the card, above and below the rows.</summary>
    const float Head = 76, Foot = 106;

    static readonly TextStyle Heading = Lettering.Note with { Size = 11.5f, Color = Palette.SoftInk };

    public static readonly Template<InfoPopup> Template = new("GoldenChances", static (popup, ui) =>
    {
        popup.Transform.Fill();
        popup.Card = ui.PlainCard(Head + Foot);
        ui = popup.Card.Content;
        ui.Text("", (Lettering.Body with { Color = Palette.Ink }).DownTo(9), 270, 22).At(Corner.Top, 0, -34).SetLocalized("RewardText");
        ui.Text("", Heading with { Align = TextAlign.Left }).At(Corner.TopLeft, 34, -64).SetLocalized("GiftText");
        ui.Text("", Heading).At(Corner.Top, 8.5f, -64).SetLocalized("AmountText");
        ui.Text("", Heading with { Align = TextAlign.Right }).At(Corner.TopRight, -34, -64).SetLocalized("ChanceText");
        popup._well = ui.Well(PopupCard.InnerWidth, 0);
        popup.OkButton = ui.PrimaryButton("", height: 60).At(Corner.Bottom, 0, 56);
        popup.OkButton.Get<Caption>()!.Label.SetLocalized("AllRightText");
    });

    Shape _well = null!;

    public PopupCard Card { get; private set; } = null!;

    public Button OkButton { get; private set; } = null!;

    public void CreateLines(IReadOnlyList<ProbabilisticItemShare> itemShares, ItemConfigProvider looks)
    {
        // Probabilities are relative weights that need not add up to 1, so each is divided by
        // their sum: weights 1 and 3 show as 25% and 75%.
        var total = itemShares.Sum(static share => share.Probability);
        // Ten rows get 33 each instead of 36.4, which keeps the rows together at no more than 330.
        var rowHeight = Math.Min(RowHeight, MostHeight / itemShares.Count);
        // The extra 3.6 leaves a margin around the rows. Six rows make 218.4 + 3.6 = 222, and the
        // card becomes 76 + 222 + 106 = 404.
        var height = rowHeight * itemShares.Count + 3.6f;
        Card.Height = Head + height + Foot;
        _well.Transform.SizeDelta = new(PopupCard.InnerWidth, height);
        // Places the well by its middle, hence half its height below the head: -76 - 111 = -187
        // for six rows.
        _well.At(Corner.Top, 0, -Head - height / 2);
        for (var i = 0; i < itemShares.Count; i++)
        {
            var (item, probability) = itemShares[i];
            var row = Card.Content.In(_well).Form(Color.Clear, PopupCard.InnerWidth, rowHeight).At(Corner.Top, 0, -2.3f - rowHeight * (i + 0.5f));
            // The first row has no line above it, and the icon shrinks with squeezed rows, to 25.5
            // for twelve of them. A type without a look passes a null icon.
            AddLine(Card.Content.In(row), i > 0, looks.GetItem(item.Type)?.Icon, Math.Min(31, rowHeight - 2), item.Amount, probability / total);
        }
    }

    static void AddLine(Ui ui, bool isDivided, IPictureSource? icon, float iconSize, int amount, float probability)
    {
        if (isDivided)
            ui.Form(Color.Hex("E0CC9F"), 267, 1.5f, 0.75f).At(Corner.Top);
        // The coin is just a starting picture; the source is replaced at once, even by null.
        ui.Icon(Icons.Coin, iconSize).At(Corner.Left, 36).Source = icon;
        ui.Text(amount.ToString(CultureInfo.CurrentCulture), Lettering.Counter with { Size = 16 }).At(8.5f, 0);
        // Some cultures put a plain or a non-breaking space before the percent sign; both are
        // removed so that the text stays narrow and in one piece.
        ui.Text("", Lettering.Label with { Align = TextAlign.Right }).At(Corner.Right, -24)
            .SetTextRtl(probability.ToString("P2", CultureInfo.CurrentCulture).Replace(" ", "").Replace("\u00A0", ""));
    }
}

/// <summary>Tells the chances over the wheel, which keeps its place.</summary>
public sealed class InfoPopupController : BasePopupController<InfoPopup>
{
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly ItemConfigProvider _itemConfigProvider = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override string ScreenName => "fw_info";

    protected override bool ParticipatesInLayoutAnim => false;

    protected override void Build()
    {
        // Reads the same items that the rotator shows, so the rows follow the order of the slices.
        view.CreateLines(_state.GetItems(), _itemConfigProvider);
        _clicks.Bind(view.OkButton, Close);
        view.Card.Dim.Tapped += Close;
    }
}

/// <summary>Opens the chances; it reacts only while it is fully there.</summary>
public sealed class InfoButtonController : ViewControllerBase<InfoButton, ViewModel>
{
    [Resolve] readonly InfoPopupController _infoPopupController = null!;
    [Resolve] readonly LayoutController _layoutController = null!;
    [Resolve] readonly FortuneWheelAudioSource _audioSource = null!;

    protected override void Build(ViewModel model)
    {
        base.Build(model);
        var button = view.Button;
        // Clears handlers left from an earlier opening, so that one click does not open the popup
        // twice.
        button.ResetAllListeners();
        // The handler is attached when the opening is complete and removed as soon as closing
        // starts, so clicks during either movement do nothing.
        viewOperator!.OnCompletedOpening += () => button.ButtonClickEvent += OpenInfoPopup;
        viewOperator.OnStartedClosing += () => button.ButtonClickEvent -= OpenInfoPopup;
    }

    void OpenInfoPopup()
    {
        _audioSource.PlayClick();
        _infoPopupController.Open(_layoutController, _layoutController.PopupHolder);
    }
}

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
    const float RowHeight = 36.4f;

    static readonly TextStyle Heading = Lettering.Note with { Size = 11.5f, Color = Palette.SoftInk };

    public static readonly Template<InfoPopup> Template = new("GoldenChances", static (popup, ui) =>
    {
        popup.Transform.Fill();
        popup.Card = ui.PlainCard(404);
        ui = popup.Card.Content;
        ui.Text("", (Lettering.Body with { Color = Palette.Ink }).DownTo(9), 270, 22).At(Corner.Top, 0, -34).SetLocalized("RewardText");
        ui.Text("", Heading with { Align = TextAlign.Left }).At(Corner.TopLeft, 34, -64).SetLocalized("GiftText");
        ui.Text("", Heading).At(Corner.Top, 8.5f, -64).SetLocalized("AmountText");
        ui.Text("", Heading with { Align = TextAlign.Right }).At(Corner.TopRight, -34, -64).SetLocalized("ChanceText");
        var well = ui.Well(PopupCard.InnerWidth, 222).At(Corner.Top, 0, -187);
        popup._lines = [.. Enumerable.Range(0, StateManager.GoldenSliceCount).Select(index => new Line(ui.In(well), index))];
        popup.OkButton = ui.PrimaryButton("", height: 60).At(Corner.Top, 0, -348);
        popup.OkButton.Get<Caption>()!.Label.SetLocalized("AllRightText");
    });

    Line[] _lines = [];

    public PopupCard Card { get; private set; } = null!;

    public Button OkButton { get; private set; } = null!;

    public void CreateLines(IReadOnlyList<ProbabilisticItemShare> itemShares, ItemConfigProvider looks)
    {
        var total = itemShares.Sum(static share => share.Probability);
        for (var i = 0; i < _lines.Length; i++)
        {
            var isUsed = i < itemShares.Count;
            _lines[i].SetActive(isUsed);
            if (isUsed)
                _lines[i].SetData(looks.GetItem(itemShares[i].Item.Type)?.Icon, itemShares[i].Item.Amount, itemShares[i].Probability / total);
        }
    }

    /// <summary>One gift.</summary>
    sealed class Line
    {
        readonly SceneObject _gameObject;
        readonly Picture _rewardImage;
        readonly Label _amountText;
        readonly Label _probabilityText;

        public Line(Ui ui, int index)
        {
            var row = ui.Form(Color.Clear, PopupCard.InnerWidth, RowHeight).At(Corner.Top, 0, -20.5f - RowHeight * index);
            _gameObject = row.Object;
            ui = ui.In(row);
            if (index > 0)
                ui.Form(Color.Hex("E0CC9F"), 267, 1.5f, 0.75f).At(Corner.Top);
            _rewardImage = ui.Icon(Icons.Coin, 31).At(Corner.Left, 36);
            _amountText = ui.Text("", Lettering.Counter with { Size = 16 }).At(8.5f, 0);
            _probabilityText = ui.Text("", Lettering.Label with { Align = TextAlign.Right }).At(Corner.Right, -24);
        }

        public void SetData(IPictureSource? icon, int amount, float probability)
        {
            _rewardImage.Source = icon;
            _amountText.Text = amount.ToString(CultureInfo.CurrentCulture);
            _probabilityText.SetTextRtl(probability.ToString("P2", CultureInfo.CurrentCulture).Replace(" ", "").Replace("\u00A0", ""));
        }

        public void SetActive(bool isActive) => _gameObject.Active = isActive;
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
        button.ResetAllListeners();
        viewOperator!.OnCompletedOpening += () => button.ButtonClickEvent += OpenInfoPopup;
        viewOperator.OnStartedClosing += () => button.ButtonClickEvent -= OpenInfoPopup;
    }

    void OpenInfoPopup()
    {
        _audioSource.PlayClick();
        _infoPopupController.Open(_layoutController, _layoutController.PopupHolder);
    }
}

/*
 * Builds the club's popup from a template and switches it between three faces that share one card,
 * one well and one place for the button. A caller picks a face with ShowInvitation, ShowGift or
 * ShowCountdown, and each of them goes through Arrange, which turns the other two off and sets the
 * sizes. ShowTime is separate and may be called whichever face is up. The buttons and links are
 * only exposed here; their presses must be bound from outside.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Club;

/// <summary>The club in its three faces: an invitation, today's gift, and the time until the next one.</summary>
public sealed class VelkClubView : Component
{
    const float WellTop = 158;
    const float LinkRoom = 34;

    public static readonly Template<VelkClubView> Template = new(nameof(VelkClubView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PopupCard(Sceneries.Lake, "", 0);
        view.Card.Title.Label.SetLocalized("VelkClubText");
        // From here on "ui" draws into the card's content and no longer into the view itself.
        ui = view.Card.Content;
        ui.Icon(Icons.Club, 74).At(Corner.Top, 0, -66);
        view.Card.Title.Object.SiblingIndex = int.MaxValue;
        // Has no height yet, like the card above: Arrange sets both once a face is chosen.
        view._well = ui.Well(PopupCard.InnerWidth, 0);

        // The inner "ui" belongs to the new face, so what is drawn with it disappears when Arrange
        // turns that face off.
        view._invitation = view.AddFace("Invitation", ui =>
        {
            view._benefits =
            [
                Benefit(ui, Icons.CoinsPile, "DailyText", Vista.Dune, -3), Benefit(ui, Icons.Fireworks, "DailyText", Vista.Dusk, 0),
                Benefit(ui, Icons.NoAds, "NoAdsText", Vista.Lake, 3),
            ];
            ui.Text("", Lettering.Body.DownTo(10), PopupCard.InnerWidth, 22).At(Corner.Top, 0, -414).SetLocalized("WeeklyText");
        });
        // Sits inside the invitation, so it needs both that face and hasFreeTrial to be seen.
        view._trial = ui.In(view._invitation).Text("", Lettering.Counter.DownTo(11), PopupCard.InnerWidth, 22).At(Corner.Top, 0, -305);
        view._trial.SetLocalized("FreeTrialText");

        view._gift = view.AddFace("Gift", static _ => { });
        // The order counts: ShowGift fills these by index, so the first entry of the gift goes
        // left and the second right.
        view._items = [GiftItem(ui.In(view._gift), -1), GiftItem(ui.In(view._gift), 1)];
        var clock = ui.In(view._gift).Form(Palette.Paper, 0, 28, 14).At(Corner.Top, 0, -296);
        clock.Stroke = new Stroke(Palette.Well, 4);
        ui.In(clock).Icon(Icons.Clock, 24).At(Corner.Left, 16, 0);
        view._giftTime = ui.In(clock).Text("", Lettering.Counter).At(13, 0);

        view._countdown = view.AddFace("Countdown", static ui =>
        {
            ui.Icon(Icons.GiftBox, 74).At(Corner.Top, -92, -220);
            ui.Text("", Lettering.Body.DownTo(10), 130, 40).At(Corner.Top, 40, -207.5f).SetLocalized("ProClaimPopupText");
        });
        view._countdownTime = ui.In(view._countdown).Text("", Lettering.Counter with { Size = 31 }).At(Corner.Top, 40, -247);

        view.ActionButton = ui.PrimaryButton("");
        view.OkButton = ui.SecondaryButton("", width: 220, height: 62);
        view.OkButton.Get<Caption>()!.Label.SetLocalized("OkeyButtonText");
        view.PrivacyLink = ui.LinkButton(Localization.GetText("PrivacyPolicyLinkText")).At(Corner.Bottom, -75.5f, 27);
        view.TermsLink = ui.LinkButton(Localization.GetText("TermsOfUseText")).At(Corner.Bottom, 75.5f, 27);
    });

    Shape _well = null!;
    Group _invitation = null!;
    Stamp[] _benefits = [];
    Label _trial = null!;
    Group _gift = null!;
    RewardItem[] _items = [];
    Label _giftTime = null!;
    Group _countdown = null!;
    Label _countdownTime = null!;

    public PopupCard Card { get; private set; } = null!;

    /// <summary>Joins, or collects the gift.</summary>
    public Button ActionButton { get; private set; } = null!;

    /// <summary>Closes: there is nothing to be had now.</summary>
    public Button OkButton { get; private set; } = null!;

    public Button PrivacyLink { get; private set; } = null!;

    public Button TermsLink { get; private set; } = null!;

    /// <summary>Today's gift, coins and fireworks.</summary>
    public IReadOnlyList<RewardItem> GiftItems => _items;

    /// <param name="price">What a week costs.</param>
    /// <param name="hasFreeTrial">Whether the first days cost nothing.</param>
    /// <param name="endsAds">Whether there are ads that members no longer see.</param>
    public void ShowInvitation(string price, bool hasFreeTrial, bool endsAds = true)
    {
        // Index 2 is the stamp about ads. It has to stay last, because the placing below centres
        // the first two when it is hidden.
        _benefits[2].Object.Active = endsAds;
        for (var i = 0; i < _benefits.Length; i++)
        {
            // Counts places from the middle. With three stamps, side is -1, 0 and 1, so x is -95,
            // 0 and 95, and the outer ones hang 1.5 lower at -221.5. With two, side is -0.5 and
            // 0.5, so x is -47.5 and 47.5, both at -220.75; the hidden third is moved too, unseen.
            var side = endsAds ? i - 1 : i - 0.5f;
            _benefits[i].At(Corner.Top, side * 95, -220 - MathF.Abs(side) * 1.5f);
        }
        Arrange(_invitation, height: 492, well: 126, button: 355);
        _trial.Object.Active = hasFreeTrial;
        ActionButton.Get<Caption>()!.Text = price;
    }

    public void ShowGift(IReadOnlyList<RewardItemData> gift)
    {
        Arrange(_gift, height: 456, well: 138, button: 357);
        // Runs over the two drawn items, so the gift must have at least two entries; a shorter one
        // throws, and further entries are not shown.
        for (var i = 0; i < _items.Length; i++)
        {
            // The same items are filled again at each call, so their look is restored before new
            // data goes in.
            _items[i].RestoreVisual();
            _items[i].FillData(gift[i], null, new ProjectiledClaimAnim(projectileModel: new() { InitialMove = 20 }));
        }
        ActionButton.Get<Caption>()!.Label.SetLocalized("CollectText");
    }

    public void ShowCountdown() => Arrange(_countdown, height: 444, well: 126, button: 345);

    public void ShowTime(TimeSpan left)
    {
        // Both labels are written whichever face is up, so the time is already there when the face
        // changes.
        _giftTime.SetRemainingTime(left);
        _countdownTime.SetRemainingTime(left);
        // The parent is the clock's paper, which grows with the text: a label 80 wide makes it
        // 126. This must follow the new text, or the width would fit the old one.
        _giftTime.Object.Parent!.Transform.SizeDelta = new Vector2(_giftTime.PreferredSize.X + 46, 28);
    }

    void Arrange(Group face, float height, float well, float button)
    {
        // Compares by reference, so the face passed in has to be one of these three or all of them
        // go dark.
        foreach (var other in new[] { _invitation, _gift, _countdown })
            other.Object.Active = other == face;
        // Reads the links as they are now, so they must be switched on or off before a face is
        // shown. With both off, the invitation's card shrinks from 492 to 458; one link alone
        // keeps the full height.
        Card.Height = PrivacyLink.Object.Active || TermsLink.Object.Active ? height : height - LinkRoom;
        _well.Transform.SizeDelta = new Vector2(PopupCard.InnerWidth, well);
        // Half the height is added to the offset so that the upper edge stays at 158: a well of
        // 126 is placed at -221, one of 138 at -227.
        _well.At(Corner.Top, 0, -WellTop - well / 2);
        // The two buttons share one place and take opposite conditions, so exactly one of them is
        // active.
        ActionButton.At(Corner.Top, 0, -button).Object.Active = face != _countdown;
        OkButton.At(Corner.Top, 0, -button).Object.Active = face == _countdown;
    }

    Group AddFace(string name, Action<Ui> recipe)
    {
        var face = Card.Content.Add<Group>(name);
        face.Transform.Fill();
        // The recipe runs before the face is returned, so the field meant to hold the face is
        // still null inside it.
        recipe(new Ui(face.Object));
        return face;
    }

    static Stamp Benefit(Ui ui, string icon, string key, Vista vista, float tilt)
    {
        var stamp = ui.Stamp(icon, "", vista, tilt);
        // Words need more of the paper than numbers.
        stamp.Amount.Padding = 5;
        // Replaces the empty text given above, using the stamp's amount label for words.
        stamp.Amount.Label.SetLocalized(key);
        return stamp;
    }

    static RewardItem GiftItem(Ui ui, int side)
    {
        // Side is -1 or 1 and serves twice: -1 puts the item at x -50 turned by 3, and 1 puts it
        // at 50 turned by -3, so the pair mirrors.
        var item = RewardItemTemplate.Stamp.Instantiate(ui.Parent).At(Corner.Top, side * 50, -220);
        item.Body.Angles = new Vector3(0, 0, side * -3);
        return item;
    }
}

/*
 * Runs the rating popup from the first tap to the stored answer. Build resets the choice and binds
 * the clicks, Choose keeps the number and redraws the stars, and the send button, the close
 * button, the dimmed ground and GoBack all end in Leave. Leave stores the answer through
 * RateUsService, which starts the cooldown even when no star was chosen.
 */
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;

namespace Velk.RateUs;

/// <summary>Takes the stars. However the question is left, the player has answered it.</summary>
public sealed class RateUsViewController : BasePopupController<RateUsView>
{
    [Resolve] readonly RateUsService _service = null!;
    [Resolve] readonly BackgroundProvider _backgrounds = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    int _selected;
    bool _isSubmitted;

    protected override bool hasSafeArea => true;

    protected override string ScreenName => "rate_us";

    protected override Dictionary<string, object?> GetExtraCloseParameters() => new()
    {
        ["value"] = _selected,
        ["status"] = _isSubmitted ? "submit" : "dismiss",
        ["level"] = _service.JustCompletedLevel,
    };

    protected override void GoBack() => Leave();

    protected override void Build()
    {
        (_selected, _isSubmitted) = (0, false);
        if (_backgrounds.GetCurrent() is { } scenery)
            view.Card.ShowPlace(scenery);
        for (var i = 0; i < view.StarButtons.Length; i++)
        {
            // A copy for each turn; the handlers would otherwise share i and all see its last
            // value.
            var stars = i + 1;
            _clicks.Bind(view.StarButtons[i], () => Choose(stars));
        }
        view.SubmitButton.interactable = false;
        _clicks.Bind(view.SubmitButton, Leave);
        _clicks.Bind(view.Card.CloseButton, Leave);
        _clicks.Bind(view.Card.Dim, Leave);
    }

    void Choose(int stars)
    {
        if (stars == _selected)
            return;
        _selected = stars;
        view.ShowStars(stars);
        view.SubmitButton.interactable = true;
    }

    // Whoever has chosen stars means them, with or without the button.
    void Leave()
    {
        // Set before Close, because GetExtraCloseParameters reports it. Leaving with three stars
        // chosen by the close button therefore counts as "submit".
        _isSubmitted = _selected > 0;
        if (_isSubmitted)
            _service.Submit(_selected);
        else
            _service.Dismiss();
        Close();
    }
}

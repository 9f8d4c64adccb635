/*
 * Builds the code card and switches it between typing, waiting and error. Template creates the
 * parts and must have run before IsBusy, ShowError or ClearError is used. The view decides
 * nothing: RedeemViewController reads the code, sets IsBusy around a request and calls ShowError
 * or ClearError.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Redeem;

/// <summary>The card on which a code is typed.</summary>
public sealed class RedeemView : Component
{
    const float ERROR_VISIBLE_SECONDS = 3.5f;
    const float ERROR_FADE_SECONDS = 0.3f;
    const int CodeLength = 6;

    public static readonly Template<RedeemView> Template = new(nameof(RedeemView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.UtilityCard("", 234);
        view.Card.Title.Label.SetLocalized("RedeemHeader");
        ui = view.Card.Content;
        view.Code = CodeField.Add(ui, CodeLength, Localized("RedeemPlaceholder")).At(Corner.Top, 0, -78.5f);
        view._error = ui.Text("", (Lettering.Link with { Size = 12.5f, Color = Hue.Cranberry.Edge }).DownTo(8), 279, 20).At(Corner.Top, 0, -129);
        view.SubmitButton = ui.PrimaryButton(Localized("SubmitText")).At(Corner.Top, 0, -178);
        // Shares the button's place; IsBusy shows one of the two at a time.
        view._waiting = ui.Waiting(36, Hue.Persimmon).At(Corner.Top, 0, -178);
        view.IsBusy = false;
    });

    Label _error = null!;
    LoadingIndicator _waiting = null!;
    Tween? _errorFade;

    public PopupCard Card { get; private set; } = null!;

    public CodeField Code { get; private set; } = null!;

    public Button SubmitButton { get; private set; } = null!;

    /// <summary>Whether an answer is awaited.</summary>
    public bool IsBusy
    {
        // The indicator itself holds the state, so there is no separate flag to keep in step.
        get => _waiting.Object.Active;
        set
        {
            _waiting.Object.Active = value;
            SubmitButton.Object.Active = !value;
        }
    }

    public void ShowError(string key)
    {
        // Kills a fade still running for the previous error, whose end would otherwise wipe the
        // new text early.
        ClearError();
        _error.SetLocalized(key);
        Code.Field.ShowFault(true);
        // The text stands for 3.5 s, fades for 0.3 s and is then cleared together with the fault
        // mark.
        _errorFade = _error.FadeTo(0, ERROR_FADE_SECONDS).After(ERROR_VISIBLE_SECONDS).InRealTime().TiedTo(Object).OnComplete(ClearError);
    }

    public void ClearError()
    {
        _errorFade?.Kill();
        _error.Text = "";
        // The fade leaves the alpha at 0; without this the next error would be invisible.
        _error.Color = _error.Color.WithAlpha(1);
        Code.Field.ShowFault(false);
    }

    static string Localized(string key) => Tervin.Quassel.Tools.Localization.GetText(key);
}

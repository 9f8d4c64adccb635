/*
 * Opens the redeem card on RedeemOpenCommand and carries a typed code to RedeemService. Submit
 * checks the length, marks the view busy and waits for the callback, which closes the card or
 * shows the error. The service grants a gift before it calls back, so a late answer dropped here
 * costs no gift.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;

namespace Velk.Redeem;

/// <summary>Takes a code and says what became of it. Whoever leaves meanwhile gets the gift all the same.</summary>
public sealed class RedeemViewController : BasePopupController<RedeemView>, IInitializable
{
    /// <summary>
    /// Indexed by the number of the RedeemError, so the order must follow that enum.
    /// </summary>
    static readonly string[] Errors = ["RedeemErrorInvalid", "RedeemErrorAlreadyUsed", "RedeemErrorGeneral"];

    [Resolve] readonly RedeemService _service = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override bool hasSafeArea => true;

    protected override string ScreenName => "redeem";

    public void Initialize() => this.FollowEvent<RedeemOpenCommand>(Open);

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<RedeemOpenCommand>(Open);
    }

    protected override void Build()
    {
        _clicks.Bind(view.Card.CloseButton, Close);
        view.Card.Dim.Tapped += Close;
        _clicks.Bind(view.SubmitButton, Submit);
        view.Code.Field.Changed += _ => view.ClearError();
        view.Code.Field.Edited += _ =>
        {
            // Edited alone does not submit; Enter must be down as well.
            if (Input.IsPressed(Key.Enter))
                Submit();
        };
        viewOperator!.OnCompletedOpening += () => Selection.Select(view.Code.Field.Object);
    }

    void Open() => Open(forceOpen: false, queuePriority: 0);

    void Submit()
    {
        // Enter can still lead here while the button is hidden, so this keeps a second request
        // from being sent.
        if (view.IsBusy)
            return;
        var code = view.Code.Field.Text;
        // A code of the wrong length is refused without a call to the server.
        if (code.Length != _service.Config.CodeLength)
        {
            Refuse(RedeemError.Invalid);
            return;
        }
        view.ClearError();
        view.IsBusy = true;
        var asked = view;
        _service.Redeem(code, result =>
        {
            // The card may have been closed, and another one opened.
            if (view != asked || !isOpen)
                return;
            view.IsBusy = false;
            // The card closes before the gift appears, since the service shows it only after this
            // callback returns.
            if (result.IsSuccess)
                Close();
            else
                Refuse(result.Error);
        });
    }

    // Whoever has mistyped a letter types on.
    void Refuse(RedeemError error)
    {
        view.ShowError(Errors[(int)error]);
        Selection.Select(view.Code.Field.Object);
    }
}

using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;

namespace Tervin.Trellan.Popups;

/// <summary>Shows a notice until the player has read it: the button, the way back and a tap beside the card all close it.</summary>
public abstract class PopupController<TPopup, TModel> : BasePopupController<TPopup, TModel> where TPopup : InfoPopup where TModel : PopupModel
{
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>Says something new at once, also while the last notice is still leaving with its own words.</summary>
    public override void Open(TModel model)
    {
        if (viewOperator is { State: ViewState.Closing })
            CloseImmediately();
        base.Open(model);
    }

    protected override void BuildContent(TModel model)
    {
        view.Show(GetTitle(model), string.IsNullOrEmpty(model.Message) ? GetMessage() : model.Message, model.OkButtonText);
        view.SetButtonCallbacks(() => Answer(() => Confirm(model)), () => Answer(null));
    }

    protected virtual string? GetTitle(TModel model) => null;

    /// <summary>What is said when the model says nothing.</summary>
    protected virtual string GetMessage() => "";

    protected virtual void Confirm(TModel model)
    {
    }

    void Answer(System.Action? action)
    {
        _clicks.Play();
        action?.Invoke();
        Close();
    }
}

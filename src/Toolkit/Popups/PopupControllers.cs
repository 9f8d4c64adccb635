using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Popups;

/// <summary>A few words and a button: <c>Open(new SimplePopupModel(text))</c>.</summary>
public sealed class SimplePopupController : PopupController<SimplePopup, SimplePopupModel>
{
    protected override string ScreenName => "simple_popup";
}

/// <summary>A few words under a title.</summary>
public sealed class TitledPopupController : PopupController<TitledPopup, TitledPopupModel>
{
    protected override string ScreenName => "titled_popup";

    protected override string GetTitle(TitledPopupModel model) => model.Title;
}

/// <summary>Asks before something that matters.</summary>
public sealed class VisualPopupController : PopupController<VisualPopup, VisualPopupModel>
{
    protected override string ScreenName => "visual_popup";

    protected override string GetTitle(VisualPopupModel model) => model.Title;

    protected override void BuildContent(VisualPopupModel model)
    {
        view.Image.Source = model.Sprite;
        base.BuildContent(model);
    }

    protected override void Confirm(VisualPopupModel model) => model.OnConfirm?.Invoke();
}

/// <summary>Says that something has to wait for the internet.</summary>
public sealed class NoConnectionPopupController : PopupController<NoConnectionPopup, SimplePopupModel>
{
    protected override string ScreenName => "no_connection_popup";

    protected override string GetMessage() => Localization.GetText("NoConnectionPopupText");
}

/*
 * Drives one native view held in a static field, so all instances share it. Create comes first;
 * without a view the other calls do nothing.
 */
using Tervin.Engine;
using Tervin.Platform.Android;

namespace Tervin.Quassel.Native;

/// <summary>Covers the lower edge of a phone's screen with a view of its own.</summary>
sealed class BottomAreaBlockerAndroid : BaseBottomAreaBlocker
{
    static JavaObject? _CustomBottomView;

    static BottomAreaBlockerAndroid() => App.Ended += static () => _CustomBottomView = null;

    public override void Create(int height)
    {
        // A second Create keeps the existing view with its old height; another height needs
        // Destroy before it.
        if (_CustomBottomView != null)
            return;
        _CustomBottomView = JavaObject.Create("com.tervin.nativeview.CustomNativeView", NativeBridgeAndroid.CurrentActivity);
        _CustomBottomView.Call("createView", height);
    }

    public override void Destroy()
    {
        _CustomBottomView?.Call("destroyView");
        _CustomBottomView = null;
    }

    public override void Show() => _CustomBottomView?.Call("showView");

    public override void Hide() => _CustomBottomView?.Call("hideView");
}

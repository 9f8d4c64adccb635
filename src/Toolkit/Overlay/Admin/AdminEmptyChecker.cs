using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>Takes the framework's tab away while nothing is marked, and leads back to the first page when what was shown there ends.</summary>
sealed class AdminEmptyChecker : Component
{
    RootAdminPanel _root = null!;
    AdminButton _frameworkButton = null!;
    SceneObject _frameworkPanel = null!;

    public void Watch(RootAdminPanel root, AdminButton frameworkButton, SceneObject frameworkPanel) =>
        (_root, _frameworkButton, _frameworkPanel) = (root, frameworkButton, frameworkPanel);

    protected override void OnCreated()
    {
        Context.OnContextChange += Check;
        ShowButton();
    }

    protected override void OnDestroyed() => Context.OnContextChange -= Check;

    void Check(Context context)
    {
        ShowButton();
        if (_frameworkPanel.Active)
            _root.Open(_root.MainPanel);
    }

    void ShowButton() => _frameworkButton.Object.Active = AdminValueRegistry.MemberData.Count + AdminMethodRegistry.MethodData.Count > 0;
}

using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>
/// The makers' tool: a first page, and others behind tabs, one of which may be open. The game goes on beneath, but touches and keys
/// stay here.
/// </summary>
public sealed class RootAdminPanel : Component
{
    readonly List<(AdminButton Button, SceneObject Page)> _tabs = [];
    Hold _hold = null!;

    /// <summary>Shown while no tab is open.</summary>
    public SceneObject MainPanel { get; set; } = null!;

    /// <summary>The game's own page is put below it when it is first opened.</summary>
    public SceneObject GamePanel { get; set; } = null!;

    public AdminButton GameButton { get; set; } = null!;

    public SceneObject ConsolePanel { get; set; } = null!;

    public AdminButton MonitorButton { get; set; } = null!;

    /// <summary>Measuring makes sense on a device, and where the program is still being made.</summary>
    static bool HasMonitor => Device.Platform != DevicePlatform.Other && Initializer.IsDebug;

    public void AddTab(AdminButton button, SceneObject page)
    {
        page.Active = false;
        _tabs.Add((button, page));
        button.Clicked = () => Open(page.Active ? MainPanel : page);
    }

    /// <summary>Shows a page and closes the others.</summary>
    public void Open(SceneObject page)
    {
        if (page == GamePanel && GamePanel.Children.Count == 0)
            AddGamePanel();
        // What is closed first lets go of what the next one needs.
        foreach (var (button, other) in _tabs)
        {
            if (other != page)
                other.Active = button.IsChosen = false;
        }
        MainPanel.Active = page == MainPanel;
        foreach (var (button, other) in _tabs)
        {
            if (other == page)
                other.Active = button.IsChosen = true;
        }
    }

    protected override void OnCreated()
    {
        // On the canvas, so that the button and whatever is pinned can be reached too.
        _hold = UIElements.CanvasTransform.Object.Add<Hold>();
        _hold.Enabled = false;
        _hold.StopsPlay = false;
        GameButton.Object.Active = DeveloperData.Instance.CustomAdminPanel != null;
        MonitorButton.Object.Active = HasMonitor;
        Scenes.Loaded += Hide;
    }

    protected override void OnEnabled() => _hold.Enabled = true;

    protected override void OnDisabled() => _hold.Enabled = false;

    protected override void OnUpdate()
    {
        if (_hold.IsPressed(Key.Escape))
            Object.Active = false;
    }

    protected override void OnDestroyed() => Scenes.Loaded -= Hide;

    void Hide(Scene scene) => Object.Active = false;

    void AddGamePanel()
    {
        var panel = DeveloperData.Instance.CustomAdminPanel!.InstantiateRoot(GamePanel).Transform;
        var scale = GamePanel.Transform.Size.X / panel.Size.X;
        panel.Scale = new(scale, scale, 1);
    }
}

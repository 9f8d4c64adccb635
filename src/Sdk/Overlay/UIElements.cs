using System;
using Tervin.Engine;

namespace Tervin.Quassel.Core;

/// <summary>What the SDK shows above every scene; each part is made when it is first needed.</summary>
static class UIElements
{
    static SceneObject? _canvas;
    static SceneObject? _loadingBlocker;
    static SceneObject? _adminPanel;
    static SceneObject? _adminPanelButton;
    static SceneObject? _screenShotButton;
    static SceneObject? _headerArea;

    static UIElements() => App.Ended += static () =>
        _canvas = _loadingBlocker = _adminPanel = _adminPanelButton = _screenShotButton = _headerArea = null;

    public static Transform CanvasTransform
    {
        get
        {
            if (!_canvas.Exists())
            {
                _canvas = Create(ResourceData.Instance.Canvas, nameof(ResourceData.Canvas), parent: null);
                _canvas.Persist();
            }
            return _canvas.Transform;
        }
    }

    /// <summary>Keeps the player from touching anything while something is being waited for.</summary>
    public static SceneObject LoadingBlocker
    {
        get
        {
            if (_loadingBlocker.Exists())
                return _loadingBlocker;
            if (DeveloperData.Instance.CustomLoadingBlocker is not { } custom)
                return _loadingBlocker = Create(ResourceData.Instance.LoadingBlocker, nameof(ResourceData.LoadingBlocker), CanvasTransform.Object);

            return _loadingBlocker = CreateAbove(custom, nameof(DeveloperData.CustomLoadingBlocker));
        }
    }

    /// <summary>Hidden until somebody opens it.</summary>
    public static SceneObject AdminPanel
    {
        get
        {
            if (_adminPanel.Exists())
                return _adminPanel;
            _adminPanel = Create(ResourceData.Instance.AdminPanel, nameof(ResourceData.AdminPanel), CanvasTransform.Object);
            _adminPanel.Active = false;
            return _adminPanel;
        }
    }

    public static SceneObject AdminPanelButton => _adminPanelButton.Exists()
        ? _adminPanelButton
        : _adminPanelButton = Create(ResourceData.Instance.AdminPanelButton, nameof(ResourceData.AdminPanelButton), CanvasTransform.Object);

    public static SceneObject ScreenShotButton => _screenShotButton.Exists()
        ? _screenShotButton
        : _screenShotButton = Create(ResourceData.Instance.ScreenShotButton, nameof(ResourceData.ScreenShotButton), CanvasTransform.Object);

    public static SceneObject HeaderArea => _headerArea.Exists()
        ? _headerArea
        : _headerArea = Create(ResourceData.Instance.HeaderArea, nameof(ResourceData.HeaderArea), CanvasTransform.Object);

    /// <summary>Puts a question or a notice above every scene. One with a canvas of its own stands alone.</summary>
    public static SceneObject Open(Template? template, string name)
    {
        var card = CreateAbove(template, name);
        card.Persist();
        return card;
    }

    /// <summary>Takes it away again, after its farewell if it has one.</summary>
    public static void Close(SceneObject card)
    {
        if (card.Get<IOverlayCard>() is { } own)
            own.Leave();
        else
            card.Destroy();
    }

    static SceneObject CreateAbove(Template? template, string name)
    {
        var piece = Create(template, name, parent: null);
        if (piece.Get<Canvas>() == null)
            piece.SetParent(CanvasTransform.Object, keepPlace: false);
        return piece;
    }

    /// <summary>Shows what the makers' tool lays above the game. A program without its templates has no such tool.</summary>
    public static void ShowAdminTool(bool hasScreenShotButton)
    {
        if (ResourceData.Instance.AdminPanelButton != null)
            AdminPanelButton.Active = true;
        if (ResourceData.Instance.HeaderArea != null)
            HeaderArea.Active = true;
        if (hasScreenShotButton && ResourceData.Instance.ScreenShotButton != null)
            ScreenShotButton.Active = true;
    }

    public static void HideAdminTool()
    {
        HideAdminPanel();
        Hide(_adminPanelButton);
        Hide(_headerArea);
        Hide(_screenShotButton);
    }

    public static void HideAdminPanel() => Hide(_adminPanel);

    // Nothing is made only to be hidden.
    static void Hide(SceneObject? piece)
    {
        if (piece.Exists())
            piece.Active = false;
    }

    static SceneObject Create(Template? template, string name, SceneObject? parent) =>
        template?.InstantiateRoot(parent).Object
        ?? throw new InvalidOperationException($"The SDK's settings name no template for {name}.");
}

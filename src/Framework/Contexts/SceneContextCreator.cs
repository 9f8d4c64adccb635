using System;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Gives its scene a context, which ends with the scene.</summary>
public sealed class SceneContextCreator : Component
{
    static Context? _sceneContext;
    bool _isInitialized;

    static SceneContextCreator() => App.Ended += static () => _sceneContext = null;

    /// <summary>The context of the running scene; none in a scene without a creator.</summary>
    public static Context? sceneContext
    {
        get
        {
            if (!_sceneContext.Exists())
                Scenes.Find<SceneContextCreator>()?.Initialize();
            return _sceneContext.Exists() ? _sceneContext : null;
        }
    }

    public Template<Context>? contextPrefab { get; set; }

    public BoundContext boundContext { get; set; } = BoundContext.Project;

    protected override void OnCreated()
    {
        Initialize();
        if (sceneContext is not { } context)
            return;
        context.Object.SetParent(Object, keepPlace: false);
        context.Initialize();
    }

    void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        if (contextPrefab == null)
            throw new InvalidOperationException($"The scene context creator on \"{Object.Name}\" needs a template.");
        // At the top of the scene for now: whoever asks early comes before this object is awake, and nothing below it would wake.
        _sceneContext = contextPrefab.Instantiate();
        _sceneContext.Register(boundContext switch
        {
            BoundContext.Project => RootContextCreator.ProjectContext,
            BoundContext.Bootstrap => RootContextCreator.BootstrapContext,
            _ => null,
        });
    }
}

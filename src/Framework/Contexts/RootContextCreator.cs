using Tervin.Engine;
using Tervin.Palvo.Quassel;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>
/// Makes the two contexts that live as long as the program: "BootstrapContext" before the first scene, and below it
/// "ProjectContext" once the loading screen may end. Each is a template among the resources.
/// </summary>
public static class RootContextCreator
{
    static Context? _bootstrapContext;
    static Context? _projectContext;

    static RootContextCreator() => App.Ended += static () => _bootstrapContext = _projectContext = null;

    public static Context BootstrapContext => _bootstrapContext ?? Create(ref _bootstrapContext, "BootstrapContext", parent: null);

    /// <summary>Made by the first who asks; whoever asks before the loading screen may end is too early.</summary>
    public static Context ProjectContext
    {
        get
        {
            if (_projectContext != null)
                return _projectContext;
            var context = CreateProjectContext();
            Log.Error(
                "CTX",
                "ProjectContext was created sooner than expected. This could mean a dangerous violation in production environment. "
                + "Please wait until LoaderHoldRequired is false.");
            return context;
        }
    }

    /// <summary>A step of the start, before the first scene.</summary>
    public static void LoadContexts()
    {
        _ = BootstrapContext;
        Initializer.AddLoaderHoldCompletedListener(static () =>
        {
            if (_projectContext == null)
                CreateProjectContext();
        });
    }

    static Context CreateProjectContext() => Create(ref _projectContext, "ProjectContext", BootstrapContext);

    static Context Create(ref Context? place, string name, Context? parent)
    {
        var template = Resources.Load<Template<Context>>(name);
        // The program goes on, but without all that the player owns.
        if (template == null)
            ConsoleLog.Error($"There is no template \"{name}\" among the resources, so its context is without services.");
        var context = template?.Instantiate() ?? new SceneObject(name).Add<Context>();
        // In its place before its services are made: they may ask for it.
        place = context;
        // At once: a service that fails to start must not cost the program all others with the next scene.
        context.Object.Persist();
        context.Register(parent);
        context.Initialize();
        context.CheckPersistence();
        return context;
    }
}

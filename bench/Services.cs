/*
 * Builds a small game of its own, with a root context, a scene context and trivial services, and
 * times the framework's basic operations in it. Run registers the root context, starts the host
 * and calls Measure, which warms up the pool and hands each operation to Report. Service and View
 * are static so that the scene's installer can register the very instances that the measured work
 * calls. Report clears _isClean when an operation that must not allocate does, and that decides
 * the exit code.
 */
using System;
using System.Diagnostics;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Bench;

/// <summary>
/// Measures what features do all the time: look up, tell, take from a pool, open a view. What play repeats must
/// allocate nothing.
/// </summary>
static class Services
{
    static readonly Caller Service = new();
    static readonly Popup View = new();
    static bool _isClean = true;

    public static int Run(string[] arguments)
    {
        ConsoleLog.Output = TextWriter.Null;
        var program = new AppDefinition { Scenes = [new SceneDefinition("Bench", BuildScene)] };
        // Must be added before LoadContexts, which runs in the same list and needs the context
        // registered by then. Far and News live here, above the scene, so reaching them from
        // Service means going up through its parents.
        program.BeforeFirstScene.Add(static () => Resources.Register("BootstrapContext", Holding(static c =>
        {
            c.Register<Far>().FromNew();
            c.RegisterEvent<News>();
        })));
        program.BeforeFirstScene.Add(RootContextCreator.LoadContexts);
        using var host = new HeadlessHost(program, new AppOptions());
        host.Frames(2);
        Measure(host);
        return _isClean ? 0 : 1;
    }

    static void Measure(HeadlessHost host)
    {
        var heard = 0;
        for (var i = 0; i < 10; i++)
        {
            // A copy for each listener: a for loop has one i for all its rounds, so every listener
            // would add 10. With the copies they add 0 to 9, or 45 for each event.
            var step = i;
            Service.FollowEvent<News>(_ => heard += step);
        }
        var news = new News();
        var holder = new SceneObject("Holder").Transform;
        var pool = Service.Resolve<ObjectPool<Tile>>();
        var notes = Service.Resolve<NoteFactory>();
        // An item that has been on the screen for a frame, as in play.
        var tile = pool.Spawn(holder);
        host.Frames();
        // Leaves one used tile in the pool, so the measured Spawn takes it back instead of making
        // a new one.
        pool.Despawn(tile);

        // A static lambda captures nothing, so the work itself brings no closure into the
        // measurement.
        Report("resolve a service of the own context", static () => Service.Resolve<Near>());
        Report("resolve a service through three contexts", static () => Service.Resolve<Far>());
        Report("send an event to ten listeners", () => Service.SendEvent(news));
        Report("take an item from a pool and give it back", () => pool.Despawn(pool.Spawn(holder)));
        Report("make an object with four injected fields", () => notes.Spawn(), mayAllocate: true);
        Report("open and close a view", OpenAndClose, mayAllocate: true);
    }

    /// <summary>
    /// Each round closes what it opened, so the next one starts from a closed view again.
    /// </summary>
    static void OpenAndClose()
    {
        View.Open(forceOpen: false, queuePriority: 0);
        View.Close();
    }

    static void Report(string name, Action work, bool mayAllocate = false)
    {
        const int Times = 20_000;
        var best = double.MaxValue;
        var allocated = 0L;
        var begin = Stopwatch.GetTimestamp();
        // Long enough for the runtime to compile the work at its best.
        while (Stopwatch.GetElapsedTime(begin).TotalSeconds < 0.6)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < Times; i++)
                work();
            // The fastest batch counts, which leaves out slow early code and interruptions by
            // other programs.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / Times);
            // Overwritten by each batch, so only the last one counts and allocations while warming
            // up are forgiven. The division drops the remainder: fewer than 20,000 bytes in a
            // batch of 20,000 calls show as 0.
            allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / Times;
        }
        Console.WriteLine($"{name}: {best:F0} ns, {allocated} bytes");
        // Once false it stays false, whatever later reports find.
        _isClean &= mayAllocate || allocated == 0;
    }

    /// <summary>
    /// Runs when the host loads the scene, so Service and View can be used only after the first
    /// frames.
    /// </summary>
    static void BuildScene(Scene scene) => scene.Add("Contexts").Add<SceneContextCreator>().contextPrefab = Holding(static c =>
    {
        c.HasViewer = true;
        c.ViewerProperties = new ViewerProperties { renderSpace = RenderSpace.Overlay };
        c.Register<Caller>().FromInstance(Service).NonLazy();
        c.Register<Near>().FromNew();
        c.RegisterPool(new Template<Tile>("Tile")).ToSelf().To<IViewSource<Tile>>();
        c.RegisterFactory<Note, NoteFactory>();
        c.Register<Popup>().FromInstance(View).NonLazy();
    });

    /// <summary>
    /// Wraps an install action as a context template, so that contexts can be written in code. The
    /// installer is added whenever the template builds a context.
    /// </summary>
    static Template<Context> Holding(Action<Context> install) =>
        new("Context", (context, _) => context.ScriptableObjectInstallers.Add(new InlineInstaller(install)));

    sealed class InlineInstaller(Action<Context> install) : ScriptableObjectInstaller
    {
        public override void Install(Context context) => install(context);
    }

    sealed class Caller;

    sealed class Near;

    sealed class Far;

    sealed class News : Event;

    sealed class Tile : Component;

    /// <summary>
    /// Four fields from different places, Far from the root context and the others from the scene,
    /// make its creation a test of injection.
    /// </summary>
    sealed class Note
    {
        [Resolve] readonly Near _near = null!;
        [Resolve] readonly Far _far = null!;
        [Resolve] readonly Caller _caller = null!;
        [Resolve] readonly Viewer _viewer = null!;

        public object[] All => [_near, _far, _caller, _viewer];
    }

    sealed class NoteFactory : ClassFactory<Note>
    {
        protected override Note CreateInstance() => new();
    }

    sealed class Popup : ViewController<Tile>
    {
        /// <summary>
        /// Left empty, so that the time for opening is the framework's own and not that of any
        /// content.
        /// </summary>
        protected override void Build()
        {
        }
    }
}

/*
 * Checks object pools and factories from the outside, inside a running headless program. Each test
 * passes Start an install step that registers one pool or factory in the project context, then
 * resolves it through the shared speaker, which belongs to that same context. Items are spawned
 * and given back, and the nested types keep the evidence: a tile lists its callbacks, a card lists
 * the models it was given. Where a test expects an object to be gone, it lets the program run
 * frames before it looks.
 */
using System;
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class PoolTests
{
    readonly Speaker _speaker = new();

    [Fact]
    public void A_pool_hands_out_what_rested_longest_and_gives_each_item_its_services_once()
    {
        using var program = Start(c => c.RegisterPool<Tile, TilePool>(new Template<Tile>("Tile")).WithMinimumCount(2));
        var pool = _speaker.Resolve<TilePool>();
        var holder = new SceneObject("Board").Transform;
        // The minimum of two is built before anyone spawns, and the tiles rest inactive below the
        // project context, so the search must include inactive objects.
        Assert.Equal(2, RootContextCreator.ProjectContext.Object.AllInChildren<Tile>(includeInactive: true).Count);

        // Two tiles are resting, so the third spawn has to build one. It is given no holder and
        // therefore ends up without a parent.
        var (a, b, c) = (pool.Spawn(holder), pool.Spawn(holder), pool.Spawn());
        Assert.Equal("initialize spawn", string.Join(' ', a.Calls));
        // The same call succeeds inside Initialize but fails once the tile hangs below the board.
        // A pooled item must take its services while it is initialized, not after it was spawned.
        Assert.Throws<ServiceNotFoundException>(() => a.Resolve<Speaker>());
        Assert.True(a.Object.ActiveInHierarchy);
        Assert.Same(holder.Object, a.Object.Parent);
        Assert.Null(c.Object.Parent);

        // The order matters: b goes to rest before a, so b has to come back first. A pool that
        // worked as a stack would return a.
        pool.Despawn(b);
        pool.Despawn(a);
        Assert.False(a.Object.Active);
        Assert.Same(RootContextCreator.ProjectContext.Object, a.Object.Parent);
        Assert.Same(b, pool.Spawn(holder));
        Assert.Same(a, pool.Spawn(holder));
        Assert.Equal("initialize spawn despawn spawn", string.Join(' ', a.Calls));
        // Tile c was never given back and a and b are out again, so the pool has to build a fourth
        // tile.
        Assert.NotSame(c, pool.Spawn(holder));
    }

    [Fact]
    public void A_pool_lets_go_of_strangers_of_the_dead_and_of_what_it_is_told_to()
    {
        using var program = Start(c => c.RegisterPool<Tile, TilePool>(new Template<Tile>("Tile")).WithMinimumCount(1));
        var pool = _speaker.Resolve<TilePool>();
        var (kept, dead, stranger) = (pool.Spawn(), pool.Spawn(), new SceneObject("Stranger").Add<Tile>());

        // The tile dies while it is lent out. If the pool took it back, it could fill the minimum
        // of one in place of the living tile, and the later spawn would not return that one.
        dead.Object.DestroyNow();
        pool.Despawn(null);
        pool.Despawn(dead);
        pool.Despawn(stranger);
        pool.Despawn(kept);
        // With the minimum respected, one resting item survives, and that must be the kept tile.
        // The stranger was destroyed rather than adopted.
        pool.Clear(ignoreMinimumCount: false);
        program.Host.Frames();
        Assert.False(stranger.Exists());
        Assert.Same(kept, pool.Spawn());

        pool.Despawn(kept);
        // Without the argument the minimum does not protect the last item, so even the kept tile
        // is destroyed.
        pool.Clear();
        program.Host.Frames();
        Assert.False(kept.Exists());
    }

    [Fact]
    public void A_pool_keeps_nothing_of_a_scene_that_is_gone()
    {
        using var program = Start(c => c.RegisterPool<Tile, TilePool>(new Template<Tile>("Tile")));
        var scene = LendToScene(_speaker.Resolve<TilePool>());

        Scenes.Load("Second");
        program.Host.Frames(2);
        // The weak reference dies only if nothing reachable still leads to the board. A tile that
        // the pool went on tracking would lead there through its parents.
        GC.Collect();

        Assert.False(scene.IsAlive);
    }

    [Fact]
    public void Plain_objects_are_pooled_with_the_model_they_are_wanted_for()
    {
        using var program = Start(c => c.RegisterPool<Card, int, CardPool>(defaultModel: 7).WithMinimumCount(1));
        var pool = _speaker.Resolve<CardPool>();

        var card = pool.Spawn(1);
        // The card built in advance got the default model 7 in its constructor, and Spawn(1) then
        // reset it with 1.
        Assert.Equal([7, 1], card.Values);
        pool.Despawn(card);
        Assert.Same(card, pool.Spawn(2));
        // Card one is out with model 2, so a new card is built directly with 3. It is not reset as
        // well, or the list would read 3, 3.
        Assert.Equal([3], pool.Spawn(3).Values);
    }

    [Fact]
    public void Handing_out_a_resting_item_allocates_nothing()
    {
        using var program = Start(c => c.RegisterPool(new Template<Plain>("Plain")).WithMinimumCount(1));
        var pool = _speaker.Resolve<ObjectPool<Plain>>();
        var holder = new SceneObject("Board").Transform;
        var item = pool.Spawn(holder);
        program.Host.Frames();
        // Puts the item to rest, so that the measured spawn finds one and builds nothing. The
        // measured action ends in the state it began in and can be repeated.
        pool.Despawn(item);

        AllocationTests.AssertFree(() => pool.Despawn(pool.Spawn(holder)));
    }

    [Fact]
    public void A_factory_makes_a_new_item_each_time_from_one_template()
    {
        // Counts the calls of the template function. Two spawns must share one template, so it
        // stays at 1.
        var asked = 0;
        using var program = Start(c => c.RegisterFactory<Tile, ObjectFactory<Tile>>(() =>
        {
            asked++;
            return new Template<Tile>("Tile");
        }));
        var factory = _speaker.Resolve<ObjectFactory<Tile>>();

        var (a, b) = (factory.Spawn(), factory.Spawn());

        Assert.NotSame(a, b);
        Assert.Equal(["initialize"], b.Calls);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void A_context_factory_starts_sub_contexts_and_shows_only_what_they_expose()
    {
        var started = 0;
        using var program = Start(c => c.RegisterFactory<RoomFactory>(TestProgram.ContextTemplate("Room", room =>
        {
            room.Register<string>().FromInstance("inside");
            room.Register<Plain>().FromNew().WithArguments(room.Object);
            // Nobody resolves this object. NonLazy makes the function run when the room's context
            // starts, which is how the test counts started contexts.
            room.Register<object>().FromInstance(() => started++).NonLazy();
        })).Expose<string>().Expose<Speaker>());

        _speaker.Resolve<RoomFactory>().Spawn(null, out var proxy);

        Assert.Equal(1, started);
        Assert.Equal("inside", proxy.Resolve<string>());
        Assert.Same(_speaker, proxy.Resolve<Speaker>());
        // Asking for a service that is not exposed throws even with throwIfNotFound off, as that
        // flag covers only services that are missing.
        Assert.Throws<ServiceNotExposedException>(() => proxy.Resolve<Plain>(throwIfNotFound: false));
        Assert.Null(_speaker.Resolve<string>(throwIfNotFound: false));
    }

    TestProgram Start(Action<Context> install) => new(project: c =>
    {
        // NonLazy ties the speaker to the project context at start. The tests speak through it at
        // once, without first asking the context for it.
        c.Register<Speaker>().FromInstance(_speaker).NonLazy();
        install(c);
    });

    sealed class Plain : Component;

    sealed class RoomFactory : ContextFactory;

    // Apart, so that the test itself holds nothing.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference LendToScene(TilePool pool)
    {
        // The tile is hung one level below the watched board, so the board is freed only if the
        // whole branch is let go.
        var board = new SceneObject("Board");
        pool.Spawn(new SceneObject("Corner", board).Transform);
        return new WeakReference(board);
    }

    sealed class Tile : Component, IInitializable, ISpawnable, IDespawnable
    {
        [Resolve] readonly Speaker _speaker = null!;

        public List<string> Calls { get; } = [];

        // Only now does the item know its context.
        public void Initialize() => Calls.Add(_speaker == this.Resolve<Speaker>() ? "initialize" : "strange");

        public void OnSpawn() => Calls.Add("spawn");

        public void OnDespawn() => Calls.Add("despawn");
    }

    sealed class TilePool : ObjectPool<Tile>;

    sealed class Card(int value)
    {
        public List<int> Values { get; } = [value];
    }

    sealed class CardPool : ClassPool<Card, int>
    {
        /// <summary>
        /// The constructor stores the first model and ResetInstance appends, so Values is the
        /// history of a card: built with 7 and then spawned with 1 gives 7, 1.
        /// </summary>
        protected override Card CreateInstance(int model) => new(model);

        protected override void ResetInstance(Card item, int model) => item.Values.Add(model);
    }
}

/*
 * Turns a registered but incomplete binding into one that can make its object. Each public method
 * ends by handing a concrete initializer to CompleteWith and returns it for further settings. For
 * services, CompleteWith copies the locator, key, targets and laziness, then puts the new
 * initializer in the old one's place, so what was said before, such as NonLazy, still holds.
 */
using System;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The ways in which a registered service or sub-context can be made.</summary>
public static class InitializerExtensions
{
    public static ConstructorObjectServiceInitializer<TService> FromNew<TService>(
        this IncompleteServiceInitializer<TService> initializer) =>
        initializer.CompleteWith(new ConstructorObjectServiceInitializer<TService>());

    /// <summary>
    /// The instance is wrapped in a getter, so a null one passes here and fails only at creation,
    /// when Call finds no result.
    /// </summary>
    public static InstancedObjectServiceInitializer<TService> FromInstance<TService>(
        this IncompleteServiceInitializer<TService> initializer, TService instance) =>
        initializer.FromInstance(() => instance);

    public static InstancedObjectServiceInitializer<TService> FromInstance<TService>(
        this IncompleteServiceInitializer<TService> initializer, Func<TService> getter) =>
        initializer.CompleteWith(new InstancedObjectServiceInitializer<TService>(Require(getter, initializer)));

    public static PrefabObjectServiceInitializer<TService> FromPrefab<TService>(
        this IncompleteServiceInitializer<TService> initializer, Template prefab) where TService : class =>
        initializer.FromPrefab(() => prefab);

    /// <summary>
    /// The owner context's transform is the parent until WithParent names another; the getter runs
    /// at creation.
    /// </summary>
    public static PrefabObjectServiceInitializer<TService> FromPrefab<TService>(
        this IncompleteServiceInitializer<TService> initializer, Func<Template> getter) where TService : class =>
        initializer.CompleteWith(
            new PrefabObjectServiceInitializer<TService>(Require(getter, initializer), initializer.Locator.OwnerContext.Transform));

    public static InstancedObjectContextInitializer FromInstance(this IncompleteContextInitializer initializer, Context instance) =>
        initializer.CompleteWith(new InstancedObjectContextInitializer(instance));

    public static PrefabObjectContextInitializer FromPrefab(this IncompleteContextInitializer initializer, Template<Context> prefab) =>
        initializer.CompleteWith(new PrefabObjectContextInitializer(prefab));

    /// <summary>
    /// Checks the getter itself, not its result, so a missing one fails at binding and not when the
    /// service is first needed.
    /// </summary>
    static T Require<T>(T? getter, ServiceInitializer initializer) where T : class =>
        getter ?? throw ServiceCreationFailureException.CreateForNullGetter(initializer.Key);
}

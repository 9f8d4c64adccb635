/*
 * Gives objects access to the context they belong to. Each call first has
 * Context.GetContextForObject look through the active contexts, newest first, and then through the
 * objects being initialized; an unknown caller gets a ServiceNotFoundException. The context found
 * then climbs through its parents to the service or bus asked for. The caller's runtime type goes
 * along only for the exception raised when that climb finds nothing.
 */
using System;
using Tervin.Palvo.ServiceLocator;

/// <summary>
/// How services talk to the rest of the program: <c>this.SendEvent(...)</c>. The object must be a service of a context,
/// or be in its <see cref="IInitializable.Initialize"/>.
/// </summary>
public static class ContextExtensions
{
    public static TService Resolve<TService>(this object obj) => Resolve<TService>(obj, id: null, throwIfNotFound: true)!;

    /// <summary>
    /// Type and id together form the key of the search.
    /// </summary>
    public static TService Resolve<TService>(this object obj, string? id) => Resolve<TService>(obj, id, throwIfNotFound: true)!;

    /// <summary>
    /// With false, a missing service gives default(TService): null for a class or interface, but 0
    /// for an int.
    /// </summary>
    public static TService? Resolve<TService>(this object obj, bool throwIfNotFound) => Resolve<TService>(obj, id: null, throwIfNotFound);

    /// <summary>
    /// The flag covers the service only; a caller that belongs to no context gets an exception even
    /// with false.
    /// </summary>
    public static TService? Resolve<TService>(this object obj, string? id, bool throwIfNotFound) =>
        Context.GetContextForObject(obj).Resolve<TService>(obj.GetType(), id, throwIfNotFound);

    /// <summary>
    /// An event held in a variable of an interface type is searched for under that interface, since
    /// TEvent is inferred from the variable.
    /// </summary>
    public static void SendEvent<TEvent>(this object obj, TEvent eventData) where TEvent : class, IEvent =>
        Context.GetContextForObject(obj).SendEvent(eventData, obj.GetType());

    /// <summary>Listeners with a lower order are called first, equal ones as they came.</summary>
    public static void FollowEvent<TEvent>(this object obj, Action<TEvent> action, int invocationOrder = 0) where TEvent : IEvent =>
        Context.GetContextForObject(obj).FollowEvent(typeof(TEvent), action, obj.GetType(), invocationOrder);

    public static void FollowEvent<TEvent>(this object obj, Action action, int invocationOrder = 0) where TEvent : IEvent =>
        Context.GetContextForObject(obj).FollowEvent(typeof(TEvent), action, obj.GetType(), invocationOrder);

    /// <summary>
    /// Climbs afresh from the caller's context, so the object must still belong to one when it lets
    /// go.
    /// </summary>
    public static void UnfollowEvent<TEvent>(this object obj, Action<TEvent> action) where TEvent : IEvent =>
        Context.GetContextForObject(obj).UnfollowEvent(typeof(TEvent), action, obj.GetType());

    public static void UnfollowEvent<TEvent>(this object obj, Action action) where TEvent : IEvent =>
        Context.GetContextForObject(obj).UnfollowEvent(typeof(TEvent), action, obj.GetType());

    /// <summary>Starts the followers' turns; ignored while a stream of the type is playing.</summary>
    public static void PlayStream<TStream>(this object obj, TStream streamData) where TStream : Stream =>
        Context.GetContextForObject(obj).PlayStream(streamData, obj.GetType());

    public static void StopStream<TStream>(this object obj) where TStream : Stream =>
        Context.GetContextForObject(obj).StopStream<TStream>(obj.GetType());

    public static void PauseStream<TStream>(this object obj) where TStream : Stream =>
        Context.GetContextForObject(obj).PauseStream<TStream>(obj.GetType());

    public static void UnpauseStream<TStream>(this object obj) where TStream : Stream =>
        Context.GetContextForObject(obj).UnpauseStream<TStream>(obj.GetType());

    public static void FollowStream<TStream>(this object obj, Action<TStream> action, int invocationOrder = 0) where TStream : IStream =>
        Context.GetContextForObject(obj).FollowStream(action, obj.GetType(), invocationOrder);

    public static void UnfollowStream<TStream>(this object obj, Action<TStream> action) where TStream : IStream =>
        Context.GetContextForObject(obj).UnfollowStream(action, obj.GetType());

    /// <summary>
    /// A bus holds one active timer of each type: starting a second before the first has completed
    /// or been stopped throws TimerAlreadyStartedException.
    /// </summary>
    public static void StartTimer<TTimer>(this object obj, TTimer timerData) where TTimer : Timer =>
        Context.GetContextForObject(obj).StartTimer(timerData, obj.GetType());

    /// <summary>
    /// Takes the timer off the bus without calling its followers; if none is active, nothing
    /// happens.
    /// </summary>
    public static void StopTimer<TTimer>(this object obj) where TTimer : Timer =>
        Context.GetContextForObject(obj).StopTimer<TTimer>(obj.GetType());

    /// <summary>
    /// The bus passes over a paused timer on each refresh, even if its end goes by meanwhile.
    /// </summary>
    public static void PauseTimer<TTimer>(this object obj) where TTimer : Timer =>
        Context.GetContextForObject(obj).PauseTimer<TTimer>(obj.GetType());

    /// <summary>
    /// Moves the end on by the length of the pause; a timer that is not paused stays as it is.
    /// </summary>
    public static void UnpauseTimer<TTimer>(this object obj) where TTimer : Timer =>
        Context.GetContextForObject(obj).UnpauseTimer<TTimer>(obj.GetType());

    /// <summary>
    /// TTimer may be an interface here, while starting a timer needs a class derived from Timer.
    /// </summary>
    public static void FollowTimer<TTimer>(this object obj, Action<TTimer> action, int invocationOrder = 0) where TTimer : ITimer =>
        Context.GetContextForObject(obj).FollowTimer(typeof(TTimer), action, obj.GetType(), invocationOrder);

    public static void FollowTimer<TTimer>(this object obj, Action action, int invocationOrder = 0) where TTimer : ITimer =>
        Context.GetContextForObject(obj).FollowTimer(typeof(TTimer), action, obj.GetType(), invocationOrder);

    public static void UnfollowTimer<TTimer>(this object obj, Action<TTimer> action) where TTimer : ITimer =>
        Context.GetContextForObject(obj).UnfollowTimer(typeof(TTimer), action, obj.GetType());

    public static void UnfollowTimer<TTimer>(this object obj, Action action) where TTimer : ITimer =>
        Context.GetContextForObject(obj).UnfollowTimer(typeof(TTimer), action, obj.GetType());
}

/*
 * Plays a stream by giving its followers the turn one at a time. Play stores the payload under its
 * type and calls the first follower; End then leads through EndAction and ContinueWithNext to the
 * next, until PlayNext finds nobody left and stops the stream. A pause takes effect between turns.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Hands streams from follower to follower; one of each type plays at a time.</summary>
sealed class StreamBus : Bus<Stream, IStream>
{
    readonly Dictionary<Type, Stream> _playing = [];

    public void Play<TStream>(TStream payload) where TStream : Stream
    {
        // While a stream of this type plays or is paused, another play is dropped silently.
        if (!_playing.TryAdd(typeof(TStream), payload))
            return;
        payload.State = StreamState.Playing;
        payload.EndAction = () => ContinueWithNext(payload);
        payload.StreamedPositions.Clear();
        PlayNext(payload);
    }

    public void Pause(Type type)
    {
        if (_playing.TryGetValue(type, out var payload) && payload.State == StreamState.Playing)
            payload.State = StreamState.PendingPause;
    }

    public void Unpause<TStream>() where TStream : Stream
    {
        if (!_playing.TryGetValue(typeof(TStream), out var payload))
            return;
        // With the pause still pending, a follower holds the turn and its End will go on; only a
        // Paused stream must be pushed here.
        var isBetweenTurns = payload.State == StreamState.Paused;
        if (isBetweenTurns || payload.State == StreamState.PendingPause)
            payload.State = StreamState.Playing;
        if (isBetweenTurns)
            PlayNext((TStream)payload);
    }

    public void Stop(Type type)
    {
        if (_playing.Remove(type, out var payload) && !payload.IsMultipleUse)
            RemoveAllListeners(type);
    }

    void ContinueWithNext<TStream>(TStream payload) where TStream : Stream
    {
        // One that was stopped may still be ended by whoever had the turn; the next one is not theirs.
        if (_playing.GetValueOrDefault(typeof(TStream)) != payload)
            return;
        switch (payload.State)
        {
            case StreamState.Playing:
                PlayNext(payload);
                break;
            case StreamState.PendingPause:
                payload.State = StreamState.Paused;
                break;
            case StreamState.PendingPlay or StreamState.Finished:
                throw StreamStateException.Create(typeof(TStream), payload.State);
        }
    }

    void PlayNext<TStream>(TStream payload) where TStream : Stream
    {
        // Starts from the lowest key each time and skips those noted: with keys 0 and 1, the
        // second call passes 0 and calls 1. The key is noted before the call, since a listener may
        // call End at once and re-enter this method.
        foreach (var (key, listener) in ListenersOf(typeof(TStream)))
        {
            if (!payload.StreamedPositions.Add(key))
                continue;
            Call(listener, payload);
            return;
        }

        payload.State = StreamState.Finished;
        Stop(typeof(TStream));
    }
}

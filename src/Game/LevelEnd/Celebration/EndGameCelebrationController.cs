using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Velk.Board.Flights;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.LevelEnd;

/// <summary>
/// The calm moment after the last word: the level fades, fireworks open, and every word leaves a lantern. All of it goes by
/// real time, so that nothing can hold it up.
/// </summary>
public abstract class EndGameCelebrationController : ViewController<EndGameParticleView>, IInitializable, IDismissible
{
    const double START_DELAY = 0.4;
    const double FIREWORK_LIFE = 5;
    const double GLOW_TRAVEL_DELAY = 0.15;
    const float GLOW_TRAVEL_DURATION = 1.2f;
    const double GLOW_STAGGER_MIN = 0.02;
    const double GLOW_STAGGER_MAX = 0.05;

    /// <summary>
    /// From the start of the last lantern to the end of the celebration. Without any lantern it is still the time that the
    /// board needs to fade.
    /// </summary>
    const double GLOW_REST = GLOW_TRAVEL_DURATION + 0.15;

    [Resolve] protected readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly EndGameGlowRegistry _registry = null!;
    [Resolve] readonly EndGameGlow.Pool _glows = null!;
    [Resolve] readonly EndGameFirework.Pool _fireworks = null!;
    [Resolve(false)] readonly IWordFlightGate? _flights;
    [Resolve(false)] readonly LevelFlowAudioSource? _sounds;
    [Resolve(false)] readonly LevelSessionHapticSource? _haptics;

    EndGameFirework? _activeFirework;
    bool _isOver;

    public virtual void Initialize()
    {
        if (_gameUILayout.isOpen && TryGetOpenTarget(out var parent, out var holder))
            Open(parent, holder);
        this.FollowStream<LevelCompletedStream>(Celebrate, LevelCompletedStream.Order.BoardAnimation);
        this.FollowStream<SceneUnloadingStream>(EndFirework, int.MinValue);
    }

    public virtual void Dismiss()
    {
        _isOver = true;
        this.UnfollowStream<LevelCompletedStream>(Celebrate);
        this.UnfollowStream<SceneUnloadingStream>(EndFirework);
    }

    /// <summary>Hides a share of the lanterns while a card lies over them, or some would peep out below it.</summary>
    public void HideGlows(float share)
    {
        if (view != null)
            view.Glows.Alpha = 1 - share;
    }

    /// <summary>Where lanterns and fireworks appear.</summary>
    protected abstract bool TryGetOpenTarget([NotNullWhen(true)] out ViewController? parent, [NotNullWhen(true)] out Transform? holder);

    /// <summary>The level gives way to the place behind it.</summary>
    protected abstract void StartFadeOut();

    /// <summary>The way of each lantern, in the order in which they leave.</summary>
    protected abstract void CollectGlowSpecs(List<EndGameGlowSpec> specs);

    protected override void Build()
    {
    }

    void Celebrate(LevelCompletedStream stream)
    {
        _registry.Clear();
        // A moment later the last word has begun its flight.
        After(0, () =>
        {
            if (_flights == null)
                After(START_DELAY, Begin);
            else
                _flights.WhenIdle(() => After(START_DELAY, Begin));
        });

        void Begin()
        {
            StartFadeOut();
            _sounds?.PlayGameWin();
            _haptics?.PlayAllWordsFound();
            // Without its sky the celebration is short, but the level ends.
            if (!isOpen)
            {
                stream.End();
                return;
            }
            LaunchFirework();
            SendGlows(stream.End);
        }
    }

    void LaunchFirework()
    {
        var firework = _activeFirework = _fireworks.Spawn(view.FireworksHolder);
        firework.Transform.AnchoredPosition = default;
        firework.Play();
        After(FIREWORK_LIFE, () =>
        {
            if (_activeFirework == firework)
                EndFirework();
        });
    }

    void SendGlows(Action onArrived)
    {
        var specs = new List<EndGameGlowSpec>();
        CollectGlowSpecs(specs);
        var holder = view.GlowsHolder;
        var travel = Tweens.Sequence();
        travel.TiedTo(view.Object).InRealTime().OnComplete(onArrived);
        var start = GLOW_TRAVEL_DELAY;
        foreach (var spec in specs)
        {
            var glow = _glows.Spawn(holder);
            glow.Configure(spec.Color);
            glow.Object.Active = false;
            travel.Call(start, () => Send(glow, spec, holder));
            start += GLOW_STAGGER_MIN + (GLOW_STAGGER_MAX - GLOW_STAGGER_MIN) * Random.Shared.NextDouble();
        }
        travel.Wait(GLOW_REST);
    }

    void Send(EndGameGlow glow, EndGameGlowSpec spec, Transform holder)
    {
        if (!glow.Exists())
            return;
        glow.Object.Active = true;
        glow.TravelTo(holder.ToLocal(spec.FarWorld), holder.ToLocal(spec.NearWorld), GLOW_TRAVEL_DURATION)
            .OnComplete(() => _registry.Add(glow));
    }

    void EndFirework(SceneUnloadingStream stream)
    {
        EndFirework();
        stream.End();
    }

    void EndFirework()
    {
        _fireworks.Despawn(_activeFirework);
        _activeFirework = null;
    }

    void After(double delay, Action action) => Tweens.Call(delay, () =>
    {
        // The player may have left the level before its last word landed.
        if (!_isOver)
            action();
    }).InRealTime();
}

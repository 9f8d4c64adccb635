using System;
using Tervin.Engine;

namespace Tervin.Palvo.Example;

// Below the namespace, so that our Lazy is meant and not the system's.
using Tervin.Palvo.ServiceLocator;

/// <summary>
/// The rules. A service follows events when it begins and lets go when it is dismissed; its marked fields are filled
/// before that.
/// </summary>
public sealed class Round(int seconds) : IInitializable, IDismissible
{
    [Resolve] readonly Purse _purse = null!;
    [Resolve("result")] readonly Lazy<PopupController> _result = null!;
    [Resolve("record")] readonly Lazy<PopupController> _record = null!;

    int _found;
    int _best;

    public void Initialize()
    {
        this.FollowEvent<WordFoundEvent>(Count);
        this.FollowTimer<RoundTimer>(EndIfOver);
        this.FollowStream<RoundOverStream>(ShowResult);
        this.FollowStream<RoundOverStream>(Begin, invocationOrder: 1);
        Begin();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(Count);
        this.UnfollowTimer<RoundTimer>(EndIfOver);
        this.UnfollowStream<RoundOverStream>(ShowResult);
        this.UnfollowStream<RoundOverStream>(Begin);
    }

    void Count()
    {
        _found++;
        _purse.Add<Coins>(5, "a word");
    }

    void EndIfOver(RoundTimer timer)
    {
        if (timer.TimeLeftRounded <= TimeSpan.Zero)
            this.PlayStream(new RoundOverStream());
    }

    // Both popups are asked for at once; the queue shows them one after the other.
    void ShowResult(RoundOverStream stream)
    {
        var isRecord = _found > _best;
        _best = Math.Max(_best, _found);
        _result.Value.Open(new PopupModel($"{_found} words found", queuePriority: 0, isRecord ? null : stream.End));
        if (isRecord)
            _record.Value.Open(new PopupModel("A new record!", queuePriority: 1, stream.End));
    }

    void Begin(RoundOverStream stream)
    {
        Begin();
        stream.End();
    }

    void Begin()
    {
        _found = 0;
        var timer = new RoundTimer();
        timer.Setup(Clock.Now.AddSeconds(seconds), UpdateType.Secondly);
        this.StopTimer<RoundTimer>();
        this.StartTimer(timer);
    }
}

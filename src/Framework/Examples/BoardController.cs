using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>Shows the board for as long as the scene lasts. It knows what there is to see, and nothing of how it looks.</summary>
public sealed class BoardController : ViewController<BoardView>, IInitializable, IDismissible
{
    static readonly string[] Words = ["harbour", "lantern", "orchard", "violet", "canyon", "meadow", "pebble", "willow"];

    [Resolve] readonly Purse _purse = null!;

    int _next;

    /// <summary>Where the found words are listed.</summary>
    public Transform List => view.List;

    protected override bool hasSafeArea => true;

    protected override bool affectedByBanner => true;

    public void Initialize()
    {
        Open(forceOpen: true, queuePriority: 0);
        this.FollowTimer<RoundTimer>(ShowTime);
        _purse.AddListener<Coins>(ShowCoins);
    }

    // The purse outlives the scene, so it must not keep this listener.
    public void Dismiss()
    {
        this.UnfollowTimer<RoundTimer>(ShowTime);
        _purse.RemoveListener<Coins>(ShowCoins);
    }

    protected override void Build()
    {
        view.Find.ButtonClickEvent += FindWord;
        ShowCoins(0, _purse.Get<Coins>());
    }

    /// <summary>Also a button in the administration panel.</summary>
    [AdminMethod("Example/Find a word")]
    void FindWord() => this.SendEvent(new WordFoundEvent(Words[_next++ % Words.Length]));

    void ShowTime(RoundTimer timer) => view.Time.Text = $"{timer.TimeLeftRounded.TotalSeconds:0} s";

    void ShowCoins(int change, int amount) => view.Coins.Text = $"{amount} coins";
}

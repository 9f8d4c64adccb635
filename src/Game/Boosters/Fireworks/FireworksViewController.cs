/*
 * Decides whether the stand appears and which rockets stand in it. Initialize opens it only if the
 * layout is open, the item is unlocked and a rocket is left. Build then shows those rockets and
 * keeps the count in step with the inventory through a listener, which is removed on closing and
 * on Dismiss.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Items;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.Boosters;

/// <summary>Shows the rockets that will fly when the level begins.</summary>
public sealed class FireworksViewController : ViewController<FireworksView>, IInitializable, IDismissible
{
    [Resolve] readonly GameUILayoutController _layout = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly PowerUpParamsService _params = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    public FireworksView? View => view;

    int Owned => _inventory.Get<FireworksInventoryItem>();

    /// <summary>
    /// With one fired and five owned this is min(3 - 1, 5) = 2. Free letters are not considered
    /// here, only in the controller's Begin.
    /// </summary>
    int Left => Math.Min(FireworksController.MAX_FIREWORKS - _session.FireworksStates.Count, Owned);

    public void Initialize()
    {
        var rocket = _params.Rocket;
        if (_layout.isOpen && _params.TryUnlock<FireworksInventoryItem>(rocket.MinimumLevel, rocket.RocketTutorialCount) && Left > 0)
            Open(_layout, _layout.BottomLeftButtonHolder);
    }

    public void Dismiss() => _inventory.RemoveListener<FireworksInventoryItem>(ShowCount);

    protected override void Build()
    {
        var first = _session.FireworksStates.Count;
        // With one fired and two left, rockets 1 and 2 show and 0 stays hidden, matching the index
        // from which the controller goes on.
        for (var i = 0; i < view.Rockets.Length; i++)
            view.Rockets[i].Image.Object.Active = i >= first && i < first + Left;
        view.SetCreditCount(Owned);
        _inventory.AddListener<FireworksInventoryItem>(ShowCount);
        viewOperator!.OnCompletedClosing += () => _inventory.RemoveListener<FireworksInventoryItem>(ShowCount);
    }

    void ShowCount(int change, int amount) => view?.SetCreditCount(amount);
}

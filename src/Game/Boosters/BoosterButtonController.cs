using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Levels;
using Velk.Board.Layouts;

namespace Velk.Boosters;

/// <summary>A helper's button in the lower row of a level. There is none before the level that brings the helper.</summary>
public abstract class BoosterButtonController<TView, TCommand> : ViewController<TView>, IInitializable, IDismissible
    where TView : Component where TCommand : Event, new()
{
    [Resolve] protected readonly GameUILayoutController layout = null!;
    [Resolve] protected readonly PowerUpParamsService settings = null!;
    [Resolve] protected readonly ButtonClicks clicks = null!;

    [Resolve] readonly InteractionManager _interaction = null!;

    protected abstract Transform Place { get; }

    public virtual void Initialize()
    {
        if (layout.isOpen && TryUnlock())
            Open(layout, Place);
    }

    public virtual void Dismiss()
    {
    }

    protected abstract bool TryUnlock();

    /// <summary>What a tap does: one helper at a time, and none while the level starts or ends.</summary>
    protected void Ask()
    {
        if (!_interaction.IsBlocked(InteractionGroup.UI) && !_interaction.IsBlocked(InteractionManager.PowerupRunning))
        {
            // What it costs and what it shows are on the disk together, before the player sees either.
            PersistentData.SaveTogether(() => this.SendEvent(new TCommand()));
        }
    }
}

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
    [Resolve] protected readonly InteractionManager interaction = null!;

    [Resolve] readonly ButtonClicks _clicks = null!;

    Button? _button;

    protected abstract Transform Place { get; }

    /// <summary>Whether another helper, or this one itself, is still at work.</summary>
    protected virtual bool IsBusy => interaction.IsBlocked(InteractionManager.PowerupRunning);

    public virtual void Initialize()
    {
        interaction.KeysChanged += ShowBusy;
        if (layout.isOpen && TryUnlock())
            Open(layout, Place);
    }

    public virtual void Dismiss() => interaction.KeysChanged -= ShowBusy;

    protected abstract bool TryUnlock();

    protected void Bind(Button button)
    {
        _button = button;
        _clicks.Bind(button, Ask);
        ShowBusy();
    }

    void ShowBusy()
    {
        if (_button.Exists())
            _button.IsWaiting = IsBusy;
    }

    /// <summary>What a tap does: one helper at a time, and none while the level starts or ends.</summary>
    void Ask()
    {
        if (!interaction.IsBlocked(InteractionGroup.UI) && !IsBusy)
        {
            // What it costs and what it shows are on the disk together, before the player sees either.
            PersistentData.SaveTogether(() => this.SendEvent(new TCommand()));
        }
    }
}

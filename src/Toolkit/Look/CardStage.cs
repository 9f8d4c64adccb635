using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Where the card of a popup stands. While something above takes its place, it is empty.</summary>
sealed class CardStage : Component
{
    Group _group = null!;
    Tween? _return;

    internal static Ui Add(Ui ui)
    {
        var stage = ui.Add<CardStage>();
        stage.Transform.Fill();
        stage._group = stage.Add<Group>();
        return ui.In(stage);
    }

    /// <summary>Hides a share of the card.</summary>
    /// <param name="share">0 shows all of it.</param>
    /// <param name="isSudden">Whether what hid it has gone from one moment to the next: then the card comes back by itself.</param>
    internal void Yield(float share, bool isSudden)
    {
        _return?.Kill();
        if (isSudden && share < 1 - _group.Alpha)
            _return = _group.FadeTo(1 - share, Moves.PopupOut).TiedTo(Object);
        else
            _group.Alpha = 1 - share;
    }

    protected override void OnEnabled() => _group.Alpha = 1;
}

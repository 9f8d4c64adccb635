using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The end of a line that leads on: an arrow, or an arc while what it leads to is on its way.</summary>
public sealed class RowEnd : Component
{
    Shape _well = null!;
    Picture _arrow = null!;
    LoadingIndicator _arc = null!;

    public bool IsWaiting
    {
        get => _well.Object.Active;
        set
        {
            if (IsWaiting == value)
                return;
            _well.Object.Active = _arc.Object.Active = value;
            _arrow.Object.Active = !value;
        }
    }

    /// <summary>Asked in every frame, where nobody tells when the waiting is over.</summary>
    public Func<bool>? WaitsWhile { get; set; }

    /// <summary>Comes first in a line, so that its words lie above it.</summary>
    internal static RowEnd Add(Ui ui, float margin = 0)
    {
        var end = ui.Add<RowEnd>();
        end.Transform.Fill();
        ui = ui.In(end);
        end._well = ui.Form(Palette.Well, 0, 0, 14);
        end._well.Transform.Fill();
        end._well.Transform.OffsetMin = new(0, margin);
        end._well.Transform.OffsetMax = new(0, -margin);
        end._arrow = ui.Icon(Icons.ArrowRight, 17).At(Corner.Right, -22);
        end._arrow.Source = Icons.Load(Icons.ArrowRight, Palette.SoftInk, Palette.SoftInk);
        end._arc = ui.Waiting(17, Hue.Persimmon).At(Corner.Right, -22);
        end._well.Object.Active = end._arc.Object.Active = false;
        return end;
    }

    protected override void OnUpdate()
    {
        if (WaitsWhile != null)
            IsWaiting = WaitsWhile();
    }
}

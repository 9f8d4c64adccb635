/*
 * Works through static methods on one shared bar, held in _instance. Pin makes the bar on first
 * use, fills a slot through the given action and refits the width. Clear empties a slot and
 * destroys the bar when the last one goes, so the next Pin builds a new one. While the bar lives
 * it listens to the Removing events of both registries, so an entry that leaves its registry also
 * leaves its slot.
 */
using System;
using System.Linq;
using System.Numerics;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>The bar along the upper edge that keeps up to three marked values and methods at hand. It is there while it holds something.</summary>
public sealed class PinnedAdminValues : Component
{
    const float SlotWidth = 102;
    const float Step = SlotWidth + 4;
    const float Height = 52;

    static readonly Template<PinnedAdminValues> Bar = new("PinnedValues", static (bar, _) =>
    {
        bar.Add<Shape>().Radius = 8;
        bar.Get<Shape>()!.Color = AdminInk.Ground.WithAlpha(0.94f);
    });

    static PinnedAdminValues? _instance;

    /// <summary>
    /// A null entry is a free slot. The index is both the number of the position and the place from
    /// the left, so None has to keep the value that follows the last real position: it gives the
    /// length.
    /// </summary>
    readonly (string Path, SceneObject Row)?[] _slots = new (string, SceneObject)?[(int)AdminPinPosition.None];

    public static bool IsEmpty => !_instance.Exists();

    public static bool IsPinned(string path) => _instance.Exists() && _instance.SlotOf(path) >= 0;

    /// <summary>Pins a value; false when there is no place.</summary>
    public static bool AddPinnedField(MemberInfo member, string path, AdminPinPosition position = AdminPinPosition.None) => Pin(path, position, row =>
    {
        row.AdminText(PalvoAdminPanel.LabelOf(path), AdminPieces.Words with { Size = 10.5f, Color = AdminInk.Soft }, 4, 11, SlotWidth - 8);
        AdminValueEditor.Add(row, member, 0, 19, SlotWidth, 30);
    });

    /// <summary>Pins a method; false when there is no place.</summary>
    public static bool AddPinnedButton(string path, AdminPinPosition position = AdminPinPosition.None) => Pin(path, position, row =>
        row.AdminButton(PalvoAdminPanel.LabelOf(path), AdminInk.Act, 0, 4, SlotWidth, 45, () => PalvoAdminPanel.Call(path)));

    public static void RemovePinned(string path)
    {
        if (_instance.Exists())
            _instance.Clear(_instance.SlotOf(path));
    }

    protected override void OnCreated()
    {
        // The handlers are static, so they would outlive the bar. OnDestroyed has to take them
        // off, or each new bar would add another pair.
        AdminValueRegistry.Removing += RemovePinned;
        AdminMethodRegistry.Removing += RemovePinned;
    }

    protected override void OnDestroyed()
    {
        AdminValueRegistry.Removing -= RemovePinned;
        AdminMethodRegistry.Removing -= RemovePinned;
    }

    static bool Pin(string path, AdminPinPosition position, Action<Ui> fill)
    {
        if (!_instance.Exists())
            _instance = HeaderArea.AddItem(Bar).Get<PinnedAdminValues>()!;
        var slots = _instance._slots;
        // Without a position the first free slot is taken, and IndexOf gives -1 when none is free.
        // A named position is used even when it is filled, and what was there gives way.
        var slot = position == AdminPinPosition.None ? Array.IndexOf(slots, null) : (int)position;
        if (slot < 0)
            return false;
        // Without isFilledAgain, clearing the one filled slot would destroy the bar that the new
        // row is about to join.
        _instance.Clear(slot, isFilledAgain: true);
        var row = new Ui(_instance.Object).Inside("Slot");
        row.Parent.Transform.Pivot = Vector2.UnitY;
        row.Parent.Transform.Pin(Vector2.UnitY, new Vector2(4 + slot * Step, 0), new Vector2(SlotWidth, Height));
        fill(row);
        slots[slot] = (path, row.Parent);
        _instance.Fit();
        return true;
    }

    int SlotOf(string path) => Array.FindIndex(_slots, slot => slot?.Path == path);

    void Clear(int slot, bool isFilledAgain = false)
    {
        // SlotOf gives -1 for a path that is not pinned, so removing such a path does nothing.
        if (slot < 0 || _slots[slot] is not { } pinned)
            return;
        pinned.Row.Destroy();
        _slots[slot] = null;
        if (isFilledAgain)
            return;
        if (_slots.All(static other => other == null))
        {
            // The reference goes first, so IsEmpty is true at once and a following Pin does not
            // reuse the dying bar.
            _instance = null;
            Object.Destroy();
        }
        else
        {
            Fit();
        }
    }

    void Fit()
    {
        // The width reaches to the last filled slot, and gaps before it stay open. With just slot
        // 1 filled it is 2 * 106 + 4 = 216.
        var last = Array.FindLastIndex(_slots, static slot => slot != null);
        Transform.Pivot = Vector2.UnitY;
        Transform.Pin(Vector2.UnitY, new Vector2(4, -4), new Vector2((last + 1) * Step + 4, Height));
    }
}

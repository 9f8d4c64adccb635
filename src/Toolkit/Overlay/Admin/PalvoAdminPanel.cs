/*
 * Shows registered values and methods as folders, made from the slashes in their paths. A change
 * of context only marks the page as stale; the next update then returns to the first folders.
 * NavigateToPath clears the one block and fills it again for the folder asked for, and the buttons
 * it makes call it in turn. Names and method buttons also pin their entry, with PinnedAdminValues
 * holding what is pinned.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>The page for all that services have marked: a tree of folders with values to see and change, and methods to call.</summary>
sealed class PalvoAdminPanel : Component
{
    /// <summary>Whoever holds a method's button longer wants it pinned.</summary>
    const double HoldThreshold = 0.75;

    /// <summary>Whether something came or went since the page was made. Many do with a scene, so it is made anew only when it is seen.</summary>
    bool _isStale = true;

    /// <summary>
    /// Sheet and Block must be set before the first update, which already fills the block.
    /// </summary>
    public AdminSheet Sheet { get; set; } = null!;

    public AdminBlock Block { get; set; } = null!;

    static IEnumerable<string> Paths => AdminValueRegistry.MemberData.Values.Select(static value => value.Path).Concat(AdminMethodRegistry.MethodData.Keys);

    /// <summary>
    /// "Shop/Offers/Price" gives "Price". Without a slash LastIndexOf is -1, and the whole path
    /// remains.
    /// </summary>
    internal static string LabelOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    internal static void Call(string path)
    {
        AdminMethodRegistry.CallMethod(path);
        // The method may have changed any value on show.
        AdminValueEditor.RefreshAll();
    }

    /// <summary>
    /// Bound to creation and destruction, not to being enabled, so that changes are also noticed
    /// while the page is hidden.
    /// </summary>
    protected override void OnCreated() => Context.OnContextChange += Begin;

    protected override void OnUpdate()
    {
        if (_isStale)
            NavigateToPath(null);
    }

    protected override void OnDestroyed() => Context.OnContextChange -= Begin;

    /// <summary>
    /// "Shop/Offers/Price" gives "Shop/Offers"; "Shop" gives null, which stands for the first
    /// folders.
    /// </summary>
    static string? ParentOf(string path) => path.LastIndexOf('/') is > 0 and var end ? path[..end] : null;

    /// <summary>The folders directly in one, or the first ones of all.</summary>
    static IEnumerable<string> FoldersIn(string? folder)
    {
        // With "Shop/Offers/Price" and "Shop/Coins", null gives "Shop". "Shop" starts the search
        // at 5 and gives "Shop/Offers", while "Shop/Coins" has no further slash and is no folder.
        // The slash added to the prefix keeps "Shopping/List" out.
        var start = folder == null ? 0 : folder.Length + 1;
        return Paths
            .Where(path => folder == null || path.StartsWith(folder + "/", StringComparison.Ordinal))
            .Where(path => folder == null || path.IndexOf('/', start) >= 0)
            .Select(path => path.IndexOf('/', start) is >= 0 and var end ? path[..end] : path)
            .Distinct();
    }

    void Begin(Context context) => _isStale = true;

    void NavigateToPath(string? folder)
    {
        _isStale = false;
        Block.Clear();
        if (folder == null)
        {
            Block.Buttons(AdminInk.Choice, 3, [.. FoldersIn(null).Select(root => (root, (Action)(() => NavigateToPath(root))))]);
            Sheet.Arrange();
            return;
        }

        var top = Block.Take(48);
        var back = Block.Ui.AdminButton("", AdminInk.Choice, 0, top, 44, 38, () => NavigateToPath(ParentOf(folder)));
        Block.Ui.In(back).Chevron(180);
        Block.Ui.AdminText(folder, AdminPieces.Words with { Size = 18 }, 56, top + 19, 290);
        foreach (var (member, value) in AdminValueRegistry.MemberData.Where(entry => ParentOf(entry.Value.Path) == folder).ToList())
            AddValue(member, value.Path);
        Block.Take(8);
        // A method whose path has no slash stands in the folder that bears its own name.
        var methods = AdminMethodRegistry.MethodData.Keys.Where(path => (ParentOf(path) ?? path) == folder).ToList();
        // The actions are empty at first, because Bind needs the finished button to read its press
        // time. Buttons and methods share their order.
        var buttons = Block.Buttons(AdminInk.Pinnable, 2, [.. methods.Select(path => (LabelOf(path), (Action)(static () => { })))]);
        for (var i = 0; i < buttons.Length; i++)
            Bind(buttons[i], methods[i]);
        foreach (var button in Block.Buttons(AdminInk.Choice, 2, [.. FoldersIn(folder).Select(inner => (LabelOf(inner), (Action)(() => NavigateToPath(inner))))]))
            Block.Ui.In(button).Chevron().Transform.Pin(new Vector2(1, 0.5f), new Vector2(-18, 0), Vector2.Zero);
        // The block has another height now, and the sheet does not notice that by itself.
        Sheet.Arrange();
    }

    void AddValue(MemberInfo member, string path)
    {
        var y = Block.Take(44);
        var style = AdminPieces.Words with { Size = 14, Weight = 700, Color = AdminInk.Soft };
        var name = Block.Ui.Build<AdminButton>("Name", (button, ui) =>
        {
            var face = button.Add<Shape>();
            face.Radius = 4;
            button.Label = ui.Add<Label>();
            button.Label.Style = style;
            button.Label.Transform.Fill().OffsetMin = new Vector2(8, 0);
            button.Text = LabelOf(path);
            // At most 170 wide, so that a long name ends before the editor at 175.
            button.Transform.SizeDelta = new Vector2(MathF.Min(button.Label.PreferredSize.X + 16, 170), 24);
            button.FromCorner(button.Transform.SizeDelta.X / 2, y + 19);
            button.Transition = new NameLook(face, button.Label);
        });
        name.IsChosen = PinnedAdminValues.IsPinned(path);
        name.Clicked = () =>
        {
            if (name.IsChosen)
                PinnedAdminValues.RemovePinned(path);
            else
                PinnedAdminValues.AddPinnedField(member, path);
            // Asks again instead of flipping the mark, so the button shows what is really pinned.
            name.IsChosen = PinnedAdminValues.IsPinned(path);
        };
        AdminValueEditor.Add(Block.Ui, member, 175, y, AdminBlock.Width - 175, 38);
    }

    static void Bind(AdminButton button, string path)
    {
        button.IsChosen = PinnedAdminValues.IsPinned(path);
        button.Clicked = () =>
        {
            // A press of 0.5 s calls the method; one of 1 s pins it, or unpins it if it was
            // pinned, without calling it.
            if (button.PressTime <= HoldThreshold)
                Call(path);
            else if (button.IsChosen)
                PinnedAdminValues.RemovePinned(path);
            else
                PinnedAdminValues.AddPinnedButton(path);
            button.IsChosen = PinnedAdminValues.IsPinned(path);
        };
    }

    /// <summary>A pinned name is marked as with a pen.</summary>
    sealed class NameLook(Shape face, Label label) : ControlTransition
    {
        protected override void Show(Selectable control, ControlState state, bool instant)
        {
            // The look depends on the pin alone; hovering or pressing changes nothing.
            var isPinned = control is AdminButton { IsChosen: true };
            face.Color = isPinned ? AdminInk.Pin : Color.Clear;
            label.Style = label.Style with { Weight = isPinned ? 800 : 700, Color = isPinned ? Palette.Ink : AdminInk.Soft };
        }
    }
}

/*
 * Shows the names of the specimens in a panel at the left and loads the scene of the one chosen.
 * Add builds the panel and hands over the specimens, OnStarted fills the rows, and clicks and keys
 * both end in Choose. The index in _chosen is the only state: Fill marks its row, and the keys
 * count from it.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Gallery;

/// <summary>Lets the visitor choose, by pointer or with the arrow and page keys.</summary>
sealed class SpecimenList : Component
{
    static readonly Template<Button> Row = new("Specimen", static (row, ui) =>
    {
        row.Add<Shape>().Color = Color.Clear;
        ui.Form(Palette.Well, 0, 0, 10).Transform.Fill(2);
        var label = ui.Text("", Lettering.Label with { Align = TextAlign.Left, AutoSize = new SizeRange(8, 14) });
        label.Transform.Fill(10);
    });

    IReadOnlyList<Specimen> _specimens = [];
    ScrollList _list = null!;
    int _chosen;

    public static void Add(Ui ui, IReadOnlyList<Specimen> specimens)
    {
        var panel = ui.Form(Palette.Paper, 0, 0);
        panel.Transform.AnchorMin = Vector2.Zero;
        panel.Transform.AnchorMax = Vector2.UnitY;
        panel.Transform.OffsetMin = Vector2.Zero;
        panel.Transform.OffsetMax = new Vector2(Showroom.ListWidth, 0);
        panel.Shadow = Measures.ShadowOf(0, 8);
        // OnStarted reads both private fields, so they have to be set before the component starts.
        var list = panel.Add<SpecimenList>();
        list._specimens = specimens;
        list._list = new Ui(panel.Object).Add<ScrollList>();
        list._list.Transform.Fill(6);
        list._list.RowHeight = 34;
    }

    protected override void OnStarted() => _list.Show(_specimens.Count, Row, Fill);

    protected override void OnUpdate()
    {
        // Once a control has the keyboard, the arrows are its own.
        var hasArrows = Selection.Current == null;
        // The page keys work even while a control has the keyboard; only the arrows depend on
        // hasArrows.
        if (Input.IsPressed(Key.PageDown) || hasArrows && Input.IsPressed(Key.Down))
            Choose(_chosen + 1);
        else if (Input.IsPressed(Key.PageUp) || hasArrows && Input.IsPressed(Key.Up))
            Choose(_chosen - 1);
    }

    void Fill(Button row, int index)
    {
        // The first child is the well that Row adds before the label, so the order there matters:
        // it is shown for the chosen row only.
        row.Object.Children[0].Active = index == _chosen;
        row.Object.GetInChildren<Label>()!.Text = _specimens[index].Name;
        // Refresh fills rows again, and without this a row would keep its earlier listeners and
        // choose their specimens too.
        row.ResetAllListeners();
        row.ButtonClickEvent += () => Choose(index);
    }

    void Choose(int index)
    {
        // Takes the keyboard from whatever control had it, so that the arrows move through the
        // list again.
        Selection.Clear();
        // Going on from the last specimen stays there: with five of them, 5 becomes 4, and its
        // scene is loaded anew. There must be at least one, as Clamp throws when the upper bound
        // is below the lower; Program sees to that.
        _chosen = Math.Clamp(index, 0, _specimens.Count - 1);
        // Works because Showroom.Create names each scene after its specimen.
        Scenes.Load(_specimens[_chosen].Name);
        _list.Refresh();
        _list.ScrollTo(_chosen);
    }
}

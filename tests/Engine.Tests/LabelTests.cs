/*
 * Checks when a label reports a change, how it chooses its size, how it wraps and where its links
 * lie. The constructor starts a program with one scene that builds the label, and the tests alter
 * that label and measure it again. Its text contains link markup, which takes up no letters in the
 * layout.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class LabelTests : IDisposable
{
    readonly HeadlessProgram _program;
    /// <summary>
    /// Filled by the recipe of the scene and not by the constructor itself, so it can be used only
    /// once the program has built that scene.
    /// </summary>
    Label _label = null!;

    public LabelTests()
    {
        var scene = new SceneDefinition("Label", scene =>
        {
            var canvas = scene.Add("Canvas").Add<Canvas>();
            _label = new SceneObject("Label", canvas.Object).Add<Label>();
            _label.Transform.Size = new Vector2(100, 40);
            _label.Text = "Lake <link=map>map</link>";
        });
        _program = new HeadlessProgram(new AppDefinition { Scenes = [scene] });
        _program.Host.Frames(2);
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void Only_a_real_change_is_reported()
    {
        var changes = 0;
        _label.Changed += () => changes++;
        // A new string and a new style with equal content: changes must be judged by value, not by
        // reference. Colour and position do not count as changes either.
        _label.Text = new string(_label.Text);
        _label.Style = _label.Style with { };
        _label.Color = Color.Hex("E25A33");
        _label.Transform.AnchoredPosition = new Vector2(3, 4);
        _program.Host.Frames();
        Assert.Equal(0, changes);

        _label.Text = "Harbour";
        _label.Style = _label.Style with { Weight = 900 };
        _label.Transform.Size = new Vector2(90, 40);
        _program.Host.Frames();
        Assert.Equal(3, changes);
    }

    [Fact]
    public void A_chosen_size_can_be_kept_and_the_tint_survives_it()
    {
        _label.Style = new TextStyle { AutoSize = new SizeRange(5, 60) };
        _label.Color = Color.Hex("E25A33");
        var chosen = _label.Size;
        // Setting the size to the value just read fixes it; with automatic sizing, the longer text
        // below could shrink it.
        _label.Size = chosen;
        _label.Text = "A much longer text than before";
        Assert.InRange(chosen, 6, 59);
        Assert.Equal(chosen, _label.Size);
        Assert.Equal(Color.Hex("E25A33"), _label.Color);
    }

    [Fact]
    public void A_wrapping_label_asks_for_the_height_that_its_width_needs()
    {
        var line = _label.PreferredSize;
        // At 0.7 of its own width the line no longer fits, and its two words take two lines, hence
        // twice the height.
        _label.Transform.Size = new Vector2(line.X * 0.7f, 40);
        _label.Style = _label.Style with { Wraps = true };
        Assert.Equal(line.Y * 2, _label.PreferredSize.Y, 3);
        Assert.True(_label.PreferredSize.X < line.X);
    }

    [Fact]
    public void A_link_is_found_where_the_label_stands_in_the_world()
    {
        _label.Transform.AnchoredPosition = new Vector2(50, -80);
        _label.Transform.Angles = new Vector3(0, 0, 90);
        // Without the markup the text reads "Lake map", so index 6 is the "a" of "map" and index 1
        // that of "Lake". Both points pass through the label's shift and quarter turn.
        Assert.Equal("map", _label.LinkAt(_label.Transform.ToWorld(_label.Layout[6].Center))?.Id);
        Assert.Null(_label.LinkAt(_label.Transform.ToWorld(_label.Layout[1].Center)));
    }
}

/*
 * Drives single pieces of the user interface through a headless host and checks what a player
 * would see or feel. Each test gets its own program and canvas from the constructor, puts pieces
 * on it through the shared Ui, and then sends touches, keys or text. Frames let layout and input
 * settle, while Run lets time pass for movements; a check made too early would see a piece still
 * on its way.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Look;

public sealed class LookTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly Ui _ui;

    public LookTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        _ui = new Ui(canvas);
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_button_stays_pressed_under_a_finger_at_its_upper_edge()
    {
        var button = _ui.PrimaryButton("Collect");
        var clicks = 0;
        button.ButtonClickEvent += () => clicks++;
        var face = button.Get<Block>()!.Face.Transform;
        _program.Host.Frames(2);

        // One unit below the upper edge, measured from the button's centre. The pressed face sinks
        // by 3.5 and so slips away from under this point, which must not end the press.
        var edge = new Vector2(0, button.Transform.Size.Y / 2 - 1);
        _program.Host.Press(edge);
        _program.Host.Run(0.2);
        // A small step sideways makes the host look again at what lies under the finger, now that
        // the face has sunk.
        _program.Host.Move(edge + Vector2.UnitX);
        _program.Host.Run(0.2);
        Assert.Equal(ControlState.Pressed, button.CurrentState);
        Assert.Equal(-3.5f, face.AnchoredPosition.Y, 0.01f);

        _program.Host.Release(edge);
        _program.Host.Run(0.5);
        Assert.Equal(1, clicks);
        Assert.Equal(0, face.AnchoredPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData("Großer Bär", "GROSSER BÄR")]
    [InlineData("Húsavík", "HÚSAVÍK")]
    public void A_place_is_named_in_capitals_as_its_language_writes_them(string name, string expected) =>
        Assert.Equal(expected, _ui.PlaceName(name).Text);

    [Fact]
    public void A_long_caption_shrinks_and_stays_inside_its_button()
    {
        var button = _ui.PrimaryButton("Go", Icons.Play);
        var caption = button.Get<Caption>()!;
        var full = caption.Label.Size;

        caption.Text = "Zurück zum Anfang der Reise";
        var text = caption.Label;
        Assert.True(text.Size < full);
        // Position plus half the width is the right end of the text. It must keep the padding from
        // the button's right edge; 0.1 allows for rounding.
        Assert.InRange(text.Transform.AnchoredPosition.X + text.PreferredSize.X / 2, 0, button.Transform.Size.X / 2 - caption.Padding + 0.1f);

        // The size has to be worked out from the full one each time, or a caption that was once
        // long would stay small.
        caption.Text = "Go";
        Assert.Equal(full, text.Size, 0.01f);
    }

    [Fact]
    public void The_line_around_a_button_that_keys_have_chosen_passes_beneath_its_badge()
    {
        ChosenMark.Init();
        var button = _ui.PrimaryButton("Go");
        var badge = _ui.Corner(button, Corner.TopRight).NewsBadge();
        _program.Host.Frames();
        _program.Host.Press(Key.Tab);
        _program.Host.Frames(2);
        var face = button.Get<Block>()!.Face.Object;
        // Later siblings are drawn above earlier ones, so the mark needs a smaller index than the
        // holder of the badge. A missing mark fails here too, as Find then gives null.
        Assert.InRange(face.Find("Chosen")!.SiblingIndex, 0, badge.Object.Parent!.SiblingIndex - 1);
    }

    [Fact]
    public void The_line_around_the_players_own_picture_lies_above_its_frame()
    {
        ChosenMark.Init();
        var button = _ui.ProfileButton();
        _program.Host.Frames();
        _program.Host.Press(Key.Tab);
        _program.Host.Frames(2);
        Assert.Equal("Chosen", button.Get<Block>()!.Face.Object.Children[^1].Name);
    }

    [Fact]
    public void Keys_begin_at_what_waits_to_be_collected()
    {
        // Made first and placed elsewhere, this button would win if the keys simply followed the
        // order of creation.
        _ui.SecondaryButton("Later").At(0, 100);
        var collect = _ui.Button("Collect", Hue.Fern);
        _program.Host.Frames();
        _program.Host.Press(Key.Tab);
        Assert.Equal(collect.Object, Selection.Current);
    }

    [Fact]
    public void A_badge_on_a_button_is_as_wide_as_its_text_and_moves_with_the_face()
    {
        var button = _ui.RoundButton(Icons.Hint, 54);
        var badge = _ui.Corner(button, Corner.TopRight).Badge("3");
        var narrow = badge.Transform.Size.X;
        badge.Text = "1 250";
        // No frame has run since the text changed, so the width must follow at once.
        Assert.True(badge.Transform.Size.X > narrow + 10);

        _program.Host.Frames(2);
        var before = badge.Transform.Position.Y;
        _program.Host.Press(Vector2.Zero);
        _program.Host.Run(0.2);
        Assert.True(badge.Transform.Position.Y < before - 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_switch_shows_its_position_however_it_was_turned(bool byFinger)
    {
        var toggle = _ui.Toggle();
        var knob = toggle.Object.GetInChildren<Block>()!.Transform;
        _program.Host.Frames(2);
        Assert.True(knob.AnchoredPosition.X < 0);

        if (byFinger)
            _program.Host.Tap(Vector2.Zero);
        else
            toggle.SetWithoutNotify(true);
        _program.Host.Run(0.5);
        Assert.True(toggle.IsOn);
        Assert.True(knob.AnchoredPosition.X > 0);
    }

    [Fact]
    public void The_drop_down_takes_the_choice_that_is_tapped()
    {
        var field = _ui.DropDown(["English", "Deutsch", "Español"]);
        _program.Host.Frames(2);
        _program.Host.Tap(Vector2.Zero);
        _program.Host.Frames(2);
        Assert.True(field.IsOpen);

        var second = field.Panel!.AllInChildren<DropDownRow>()[1];
        _program.Host.Tap(second);
        Assert.False(field.IsOpen);
        Assert.Equal("Deutsch", field.Text);
    }

    [Fact]
    public void An_Arabic_name_joins_its_letters_while_it_is_typed_and_the_caret_follows_them()
    {
        var field = _ui.TextField();
        _program.Host.Tap(field);

        // U+FEFB is a ready-made joining of two letters. The field keeps it as the two plain
        // letters, while the label shows joined forms with the digits reversed, so the text has 7
        // characters and the label 6.
        Type("ب\uFEFBل 12");
        Assert.Equal("بلال 12", field.Text);
        Assert.Equal("\uFE91\uFEFC\uFEDD 21", field.Label.Text);

        // In a line that runs from right to left, Home leads to the right end and Left goes
        // forward, so the new letter lands behind the first one.
        _program.Host.Press(Key.Home);
        _program.Host.Press(Key.Left);
        Type("ه");
        Assert.Equal("بهلال 12", field.Text);

        // The first digit stands left of the second, at the end of the line.
        _program.Host.Tap(field.Label.Transform.ToWorld(new Vector2(field.Label.Layout[^1].Left + 1, 0)));
        Type("3");
        Assert.Equal("بهلال 312", field.Text);
    }

    [Fact]
    public void Pieces_at_rest_allocate_nothing()
    {
        _ui.PrimaryButton("Collect", Icons.Coin);
        _ui.EventLabel(Icons.Boat, Vista.Lake, "3d");
        _ui.Tabs(["Day", "Week"], 200);
        _ui.Toggle(isOn: true);
        _ui.TextField("Name");
        _ui.Counter(Icons.Coin, "1 250");
        // The first frames may allocate for layout and for movements that are just beginning; they
        // have to be over before the count starts.
        _program.Host.Frames(60);

        var before = GC.GetAllocatedBytesForCurrentThread();
        _program.Host.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Posts the whole text as one input event and runs the host, so that the field has taken it in
    /// before the caller checks.
    /// </summary>
    void Type(string text)
    {
        Input.Post(new InputEvent(InputKind.Text) { Text = text });
        _program.Host.Frames();
    }
}

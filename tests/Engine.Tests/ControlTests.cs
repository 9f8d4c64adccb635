/*
 * Plays text fields, switches and drop-down lists through simulated taps, keys and typed text, and
 * compares what they show and report. Field, DropDown and Place build a control on the shared
 * canvas, and input reaches it through the host. Events are written as strings to _heard, so one
 * comparison covers their number, order and content. TextEditor is also tested by itself, without
 * a control around it.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using System.Text;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class ControlTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly SceneObject _canvas;
    readonly List<string> _heard = [];

    HeadlessHost Host => _program.Host;

    /// <summary>
    /// Field initialisers run before this body, so the program already stands when the canvas is
    /// made.
    /// </summary>
    public ControlTests()
    {
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_player_types_a_name_and_Enter_ends_the_edit()
    {
        var field = Field();
        field.Limit = 6;
        // The digit is refused and the limit cuts the rest: "Mar1nella" becomes "Marnella", then
        // "Marnel". Backspace leaves "Marne", and the "x" after Enter finds no edit to go to.
        field.Accepts = Rune.IsLetter;

        Host.Tap(Vector2.Zero);
        Type("Mar1nella");
        Host.Press(Key.Backspace);
        Host.Press(Key.Enter);
        Type("x");

        Assert.Equal("Marne", field.Text);
        Assert.Equal("Marne", field.Label.Text);
        Assert.False(field.Placeholder!.Active);
        Assert.Equal(["changed Marnel", "changed Marne", "edited Marne"], _heard);

        // The count below stays at 3 because this setter raises neither event, yet the placeholder
        // still has to follow the empty text.
        field.SetWithoutNotify("");
        Assert.True(field.Placeholder.Active);
        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void Selected_text_is_cut_and_pasted()
    {
        var field = Field();
        field.SetWithoutNotify("lake view");
        Host.Tap(Vector2.Zero);

        // From the start, five steps with Shift select "lake " with its space. Cutting leaves
        // "view", the typed space makes "view ", and pasting gives "view lake ".
        Host.Press(Key.Home);
        for (var i = 0; i < 5; i++)
            Host.Press(Key.Right, shift: true);
        Host.Press(Key.X, control: true);
        Host.Press(Key.End);
        Type(" ");
        Host.Press(Key.V, control: true);

        Assert.Equal("view lake ", field.Text);
    }

    [Theory]
    [InlineData(1, false, "lake vieAnaw")]
    [InlineData(2, false, "lake Ana")]
    [InlineData(2, true, "Ana")]
    [InlineData(3, false, "Ana")]
    public void A_double_click_takes_a_word_and_a_triple_click_everything(int clicks, bool isOneWord, string expected)
    {
        var field = Field();
        field.Label.Style = field.Label.Style with { Align = TextAlign.Left };
        field.IsOneWord = isOneWord;
        field.SetWithoutNotify("lake view");
        Host.Frames();
        // Index 8 is the "w" of "lake view". A point just left of its centre puts the caret before
        // it, so one click gives "lake vieAnaw", while two clicks select "view", or everything if
        // the field is one word.
        var letter = field.Label.Transform.ToWorld(field.Label.Layout[8].Center - new Vector2(1, 0));

        for (var i = 0; i < clicks; i++)
        {
            // A hand is never quite still.
            Host.Press(letter);
            // The small move between press and release must neither start a selection by dragging
            // nor break the count of clicks.
            Host.Move(letter + new Vector2(0, 1));
            Host.Release(letter);
            Host.Frames();
        }
        Type("Ana");

        Assert.Equal(expected, field.Text);
    }

    [Theory]
    [InlineData("a👍🏽b", 0, "ab")]
    [InlineData("ae\u0301b", 0, "ab")]
    [InlineData("ab", 3, "ab")]
    public void A_character_of_several_parts_is_deleted_whole_and_never_cut_by_the_limit(string text, int limit, string expected)
    {
        var editor = new TextEditor { Limit = limit };
        editor.Insert(text);
        // Positions count UTF-16 units, so this is just before the final "b". The thumb with its
        // skin tone is 4 units, and Backspace has to take them together. In the limit case "ab"
        // has 2 units and the thumb needs 2 more, which exceeds 3, so it is dropped whole instead
        // of being split.
        editor.MoveTo(text.Length - 1, selects: false);
        if (limit == 0)
            editor.Backspace();
        else
            editor.Insert("👍");

        Assert.Equal(expected, editor.Text);
    }

    [Fact]
    public void A_switch_turns_with_a_click_a_double_click_or_the_keyboard_but_not_while_it_is_locked()
    {
        var toggle = Place<Toggle>(_canvas, Vector2.Zero, 50);
        toggle.Changed += isOn => _heard.Add($"{isOn}");

        // Two quick taps form a double click and turn the switch once, to True. Space after Tab
        // turns it back to False, which makes the two entries expected below.
        Host.Tap(Vector2.Zero);
        Host.Tap(Vector2.Zero);
        Host.Run(0.5);
        // The keyboard speaks only to what it has chosen itself, not to what was clicked last.
        Host.Press(Key.Space);
        Host.Press(Key.Tab);
        Host.Press(Key.Space);
        // Set silently, so that the tap on the locked switch would show both as a changed state
        // and as a third entry.
        toggle.SetWithoutNotify(true);
        toggle.Interactable = false;
        Host.Tap(Vector2.Zero);

        Assert.True(toggle.IsOn);
        Assert.Equal(["True", "False"], _heard);
    }

    [Fact]
    public void A_choice_is_taken_from_the_opened_list_headings_cannot_be_and_a_press_elsewhere_closes_it()
    {
        var dropDown = DropDown();
        dropDown.Choices = ["Words", "easy", "hard"];
        dropDown.IsLocked = index => index == 0;
        // Starts on "easy" without an event, so "hard" is the one entry expected, and closing the
        // list by a press elsewhere must add none.
        dropDown.SetWithoutNotify(1);
        dropDown.Changed += index => _heard.Add(dropDown.Choices[index]);

        Host.Tap(Vector2.Zero);
        Assert.True(dropDown.IsOpen);
        Host.Tap(new Vector2(0, -50));
        Assert.True(dropDown.IsOpen);
        Host.Tap(new Vector2(0, -130));
        Assert.False(dropDown.IsOpen);
        Assert.Equal("hard", dropDown.Caption.Text);

        Host.Tap(Vector2.Zero);
        Host.Tap(new Vector2(150, 200));
        Assert.False(dropDown.IsOpen);
        Assert.Equal(["hard"], _heard);
    }

    /// <summary>
    /// The handlers are attached inside the recipe, so each field made here reports to _heard from
    /// the start, "changed" for new text and "edited" for a finished edit.
    /// </summary>
    TextField Field()
    {
        var template = new Template<TextField>("Field", (field, ui) =>
        {
            field.Transform.Size = new Vector2(200, 40);
            field.Add<HitArea>();
            field.Label = ui.Add<Label>();
            field.Label.Transform.Fill(5);
            field.Placeholder = ui.Inside("Placeholder").Parent;
            field.Changed += text => _heard.Add($"changed {text}");
            field.Edited += text => _heard.Add($"edited {text}");
        });
        return template.Instantiate(_canvas);
    }

    DropDown DropDown()
    {
        var template = new Template<DropDown>("DropDown", (dropDown, ui) =>
        {
            dropDown.Transform.Size = new Vector2(200, 40);
            dropDown.Add<HitArea>();
            dropDown.Caption = ui.Add<Label>();
            dropDown.List = ui.Add<ScrollList>();
            dropDown.List.RowHeight = 40;
            // The list spans -30 to -150 below the control, so its rows of 40 have their middles
            // at -50, -90 and -130. The test taps the first, a locked heading, and then the third.
            dropDown.List.Transform.Pin(new Vector2(0.5f), new Vector2(0, -90), new Vector2(200, 120));
            dropDown.Row = new Template<DropDownRow>("Row", (row, rowUi) =>
            {
                row.Add<HitArea>();
                row.Label = rowUi.Add<Label>();
            });
        });
        return template.Instantiate(_canvas);
    }

    static T Place<T>(SceneObject parent, Vector2 position, float size) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, parent);
        added.Transform.Pin(new Vector2(0.5f), position, new Vector2(size));
        added.Add<HitArea>();
        return added.Add<T>();
    }

    /// <summary>
    /// The whole text travels in one event, followed by a frame that handles it, which is why a
    /// typed word gives one "changed" entry and not one for each letter.
    /// </summary>
    void Type(string text)
    {
        Input.Post(new InputEvent(InputKind.Text) { Text = text });
        Host.Frames();
    }
}

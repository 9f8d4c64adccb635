/*
 * Drives one Button by simulated taps and by OnSubmit, the way of the confirm key, and compares
 * what its listeners hear. The constructor puts the button on a canvas, records clicks in _calls
 * and lets a frame pass. xUnit makes a new instance for every test and every case of a theory, so
 * neither the calls nor the state of the button carry over.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class ButtonTests : IDisposable
{
    readonly TestProgram _program = new();
    readonly List<string> _calls = [];
    readonly Button _button;

    public ButtonTests()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        _button = new SceneObject("Button", canvas.Object).Add<Button>();
        // The taps go to Vector2.Zero, which has to lie inside this square.
        _button.Transform.Size = new Vector2(50);
        _button.Add<Shape>();
        _button.ButtonClickEvent += () => _calls.Add("click");
        _program.Host.Frames();
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_tap_is_heard_by_everyone_in_order_even_if_one_fails()
    {
        _button.PointerEnterEvent += () => _calls.Add("enter");
        // Throws ahead of the listener that records "down", so that "down" in the result proves
        // that the others still get their turn.
        _button.PointerDownEvent += () => throw new InvalidOperationException("broken on purpose");
        _button.PointerDownEvent += () => _calls.Add("down");
        _button.PointerUpEvent += () => _calls.Add("up");
        _button.SelectEvent += () => _calls.Add("select");
        _button.ButtonStateChangedEvent += state => _calls.Add($"looks {state}");

        _program.Host.Tap(Vector2.Zero);

        Assert.Equal(["looks Highlighted", "enter", "looks Pressed", "select", "down", "looks Selected", "up", "click"], _calls);
    }

    [Theory]
    [InlineData("switch")]
    [InlineData("checker")]
    [InlineData("group")]
    [InlineData("component")]
    [InlineData("listeners reset")]
    public void A_button_that_is_off_is_not_clicked(string reason)
    {
        switch (reason)
        {
            case "switch":
                _button.interactable = false;
                break;
            case "checker":
                _button.SetInteractableChecker(static () => false);
                break;
            case "group":
                _button.Add<Group>().IsInteractable = false;
                break;
            case "component":
                _button.Enabled = false;
                break;
            // Unlike the other cases this one doesn't switch the button off; it takes away the
            // click listener that the constructor added.
            case "listeners reset":
                _button.ResetAllListeners();
                break;
        }

        _program.Host.Tap(Vector2.Zero);
        _button.OnSubmit();

        Assert.Empty(_calls);
    }

    [Fact]
    public void The_confirm_key_presses_the_button_for_a_moment()
    {
        Selection.Select(_button.Object);
        _button.OnSubmit();
        Assert.Equal(["click"], _calls);
        Assert.Equal(ControlState.Pressed, _button.CurrentState);

        _program.Host.Run(0.2);
        Assert.Equal(ControlState.Selected, _button.CurrentState);
    }

    [Fact]
    public void What_costs_something_takes_two_quick_presses_for_one_by_hand_and_by_key()
    {
        _button.TakesTwoAsOne = true;
        _program.Host.Tap(Vector2.Zero);
        _program.Host.Run(0.2);
        _program.Host.Tap(Vector2.Zero);
        // The first tap counts; the tap 0.2 seconds later and this key press are both swallowed.
        // About 0.4 seconds after the first tap the next press counts, though only 0.2 have passed
        // since the refused ones.
        _button.OnSubmit();
        Assert.Equal(["click"], _calls);

        // The second one didn't begin the time anew.
        _program.Host.Run(0.2);
        _button.OnSubmit();
        Assert.Equal(["click", "click"], _calls);
    }

    [Fact]
    public void What_has_to_wait_refuses_a_press_and_answers_the_next_one_however_quick_it_comes()
    {
        _button.TakesTwoAsOne = true;
        Selection.Select(_button.Object);
        _button.IsWaiting = true;
        _button.OnSubmit();
        Assert.Equal(ControlState.Disabled, _button.CurrentState);

        // The press refused while waiting must not start the time in which a second press is
        // swallowed, or the next OnSubmit would give no click.
        _button.IsWaiting = false;
        // Keys have kept their place.
        Assert.Equal(ControlState.Selected, _button.CurrentState);
        _button.OnSubmit();
        Assert.Equal(["click"], _calls);
    }
}

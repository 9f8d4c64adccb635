/*
 * Drives native prompts in a headless program through taps, keys and typed text, and compares what
 * the buttons report with what is expected. Each test has its own program and its own list of
 * answers, because xUnit makes a new instance of the class for each. A test opens one or more
 * prompts, Press waits for them and taps a button by its label, and App.IsHeld tells whether a
 * dialog still keeps the game waiting.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Native;
using Tervin.Trellan.Dialogs;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Dialogs;

/// <summary>What the SDK asks through the phone's dialogs, answered in the window.</summary>
public sealed class DialogTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly List<string> _answers = [];

    /// <summary>
    /// The screen is static, so each test puts in a fresh one; the field initializers have run by
    /// then, so the program already exists.
    /// </summary>
    public DialogTests() => SystemDialog.Screen = new DialogScreen();

    public void Dispose() => _program.Dispose();

    /// <summary>
    /// The dialogs are opened in one order and answered in the reverse, since the newest lies on
    /// top. The game is held until the last has gone, and the blanks around the address are cut off
    /// before it is sent.
    /// </summary>
    [Fact]
    public void Every_dialog_keeps_its_own_answers_whatever_lies_above_it()
    {
        NativePopup.PromptForm("Form", "", " me@velk.example ", new("Send", text => _answers.Add($"sent {text}")), new("Cancel"));
        NativePopup.Prompt("Three", "", Button("first"), Button("second"), Button("third"));
        NativePopup.Prompt("Two", "", Button("yes"), Button("no"));
        NativePopup.Prompt("One", "", Button("fine"));

        Press("fine");
        Assert.True(App.IsHeld);
        Press("no");
        Press("second");
        Press("Send");

        Assert.Equal(["fine", "no", "second", "sent me@velk.example"], _answers);
        Assert.False(App.IsHeld);
    }

    /// <summary>
    /// An address may stand anywhere in the text. It needs something before the @ and a dot behind
    /// it, and a domain such as 1.c is refused.
    /// </summary>
    [Theory]
    [InlineData("a@b.c", true)]
    [InlineData("write to a@b.c", true)]
    [InlineData("@b.c", false)]
    [InlineData("a@1.c", false)]
    [InlineData("a@b", false)]
    public void A_form_is_sent_only_with_an_address(string typed, bool isAddress)
    {
        NativePopup.PromptForm("Form", "", "", new("Send", text => _answers.Add($"sent {text}")), new("Cancel", text => _answers.Add($"kept {text}")));
        _program.Host.Run(0.5);
        Assert.False(Find("Send").interactable);

        // The text arrives without a tap on the field, so the field has to be ready for typing
        // once the form is open.
        Input.Post(new InputEvent(InputKind.Text) { Text = typed });
        _program.Host.Frames();
        Assert.Equal(isAddress, Find("Send").interactable);
        // This Escape does not end the form: Cancel can still be pressed afterwards and receives
        // what was typed, even if it is no address.
        _program.Host.Press(Key.Escape);
        Press("Cancel");

        Assert.Equal([$"kept {typed}"], _answers);
    }

    /// <summary>
    /// The tap at the edge of the window leaves the dialog open; Escape closes it without calling
    /// the action of its button.
    /// </summary>
    [Fact]
    public void Escape_leaves_a_dialog_without_an_answer_and_a_tap_beside_it_does_nothing()
    {
        NativePopup.Prompt("One", "", Button("fine"));
        _program.Host.Run(1);
        _program.Host.Tap(new Vector2(0, 300));
        _program.Host.Run(0.5);
        Assert.True(App.IsHeld);

        _program.Host.Press(Key.Escape);
        _program.Host.Run(0.5);

        Assert.False(App.IsHeld);
        Assert.Empty(_answers);
    }

    [Fact]
    public void The_text_is_simple_html_and_its_links_can_be_followed()
    {
        NativePopup.Prompt("Link", "Fish &amp; chips<br>cost 5 &lt; 6.\n See the menu", "the menu", "https://velk.example/?a=1&amp;b=2", Button("fine"));
        _program.Host.Run(1);
        var text = Scenes.Find<TextLinks>()!.Get<Label>()!;
        var link = text.Layout.Links.Single();

        // Entities are decoded and br becomes a line break, while the line break in the source,
        // with the blank after it, shrinks to a single blank. The address of the link is decoded
        // as well.
        Assert.Contains("Fish & chips\ncost 5 < 6. See ", text.Text);
        // The link is tapped where its first letter was laid out, so the test doesn't depend on
        // how the text is wrapped.
        _program.Host.Tap(text.Transform.ToWorld(text.Layout[link.First].Center));
        Assert.Equal(["https://velk.example/?a=1&b=2"], _program.Host.Services.OpenedUrls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_arrow_follows_a_link_whichever_way_one_reads(bool readsFromRight)
    {
        Screen.ReadsFromRight = readsFromRight;
        NativePopup.Prompt("Link", "It all stands in the menu", "the menu", "https://velk.example", Button("fine"));
        _program.Host.Run(0.5);
        var text = Scenes.Find<TextLinks>()!.Get<Label>()!;
        var link = text.Layout.Links.Single();

        // The link ends the text, yet something has to be laid out behind it, for its centre is
        // the measure here. The arrow may stand up to 13 units beyond it, and the same range holds
        // for both reading directions.
        var end = text.Transform.ToWorld(text.Layout[link.First + link.Count].Center);
        Assert.InRange(text.Object.Children.Single().Transform.Position.X, end.X, end.X + 13);
    }

    /// <summary>
    /// An exception from a button must not leave the game held: it goes to the log, and the dialog
    /// closes all the same.
    /// </summary>
    [Fact]
    public void A_failing_answer_is_logged_and_the_dialog_closes()
    {
        NativePopup.Prompt("One", "", new NativeButton("fine", static () => throw new InvalidOperationException("why")));
        Press("fine");
        Assert.False(App.IsHeld);
        Assert.Contains("why", _program.Log);
    }

    [Fact]
    public void A_popup_below_is_not_seen_until_the_last_dialog_has_gone()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        Foreground.Expect(canvas).Stand();
        var popup = new Ui(canvas).UtilityCard("Settings", height: 300).Content.Parent.Parent!.Get<Group>()!;
        NativePopup.Prompt("One", "", new NativeButton("more", () => NativePopup.Prompt("Two", "", Button("fine"))));
        _program.Host.Run(1);
        _program.Host.Tap(Find("more"));
        // Each frame is checked on its own, because the popup could flash up for just one of them
        // while the first dialog gives way to the second.
        for (var frame = 0; frame < 30; frame++)
        {
            _program.Host.Frames();
            Assert.Equal(0, popup.Alpha);
        }
        Press("fine");
        Assert.Equal(1, popup.Alpha);
    }

    NativeButton Button(string label) => new(label, () => _answers.Add(label));

    /// <summary>
    /// Takes the last button with this label among the kept roots, so a later dialog wins over an
    /// earlier one; it throws if there is none.
    /// </summary>
    static Button Find(string label) => Scenes.Kept.Roots.SelectMany(static root => root.AllInChildren<Button>()).Last(button => button.Get<Caption>()?.Text == label);

    /// <summary>
    /// The button is looked up only after a second has passed, when the dialog has opened; the half
    /// second afterwards lets it close before the caller checks anything.
    /// </summary>
    void Press(string label)
    {
        _program.Host.Run(1);
        _program.Host.Tap(Find(label));
        _program.Host.Run(0.5);
    }
}

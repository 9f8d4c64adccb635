using System;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class TextLayoutTests : IDisposable
{
    static readonly Rect Wide = new(-200, -50, 400, 100);

    readonly HeadlessProgram _program = new();

    public void Dispose() => _program.Dispose();

    [Theory]
    [InlineData("<b>a</b><i>b</i> c", "ab c")]
    [InlineData("<size=112%><b><color=#00000000><link=\"h3\">WORLD</link></color></b></size>,", "WORLD,")]
    [InlineData("a < b and b > c", "a < b and b > c")]
    [InlineData("1 <2 <b>3", "1 <2 3")]
    [InlineData("</b>a</color></size></link>", "a")]
    [InlineData("<b><i>a</b></i>", "a")]
    [InlineData("<wave>a</wave>", "<wave>a</wave>")]
    [InlineData("<size=big%>a<color=red>b<link=>c<size=NaN%>", "<size=big%>a<color=red>b<link=>c<size=NaN%>")]
    [InlineData("a<b", "a<b")]
    public void Tags_are_obeyed_and_everything_else_is_shown(string text, string shown) => Assert.Equal(shown, Shown(Layout(text)));

    [Fact]
    public void What_a_player_typed_keeps_its_tags() =>
        Assert.Equal("<b>Mo</b>", Shown(Layout("<b>Mo</b>", new TextStyle { HasTags = false })));

    [Fact]
    public void A_link_knows_its_characters_and_is_found_under_the_finger()
    {
        var layout = Layout("See <link=\"h3\">the map</link> or <a href=7f>help</a>");
        Assert.Equal([new TextLink("h3", 4, 7), new TextLink("7f", 15, 4)], layout.Links);
        Assert.Equal("h3", layout.LinkAt(layout[7].Center)?.Id);
        Assert.Equal("7f", layout.LinkAt(layout[18].Center)?.Id);
        Assert.Null(layout.LinkAt(layout[12].Center));
    }

    [Fact]
    public void A_line_runs_below_a_link_from_its_first_to_its_last_letter_in_every_line()
    {
        var style = new TextStyle { Size = 20, Wraps = true, Links = new LinkLook(Color.Clear, Color.Black) };
        var layout = Layout("See <a href=1>the blue map</a> now", style, new Rect(0, -100, Layout("blue map", style with { Weight = 800 }).Measure().X, 100));
        using var drawing = SKSurface.Create(new SKImageInfo(200, 100));
        layout.Draw(drawing.Canvas, Color.Clear with { A = 1 });
        using var pixels = SKBitmap.FromImage(drawing.Snapshot());

        bool IsUnderlined(int i) => pixels.GetPixel((int)layout[i].Center.X, (int)(5.8f - layout[i].Baseline)).Alpha > 128;
        Assert.Equal("____===_========____", string.Concat(Enumerable.Range(0, layout.Count).Select(i => IsUnderlined(i) ? '=' : '_')));
    }

    [Theory]
    [InlineData("one two three", "one two", "one two |three")]
    [InlineData("one\n\ntwo\n", "two", "one\n|\n|two\n|")]
    [InlineData("a  lakeside  house", "lakeside", "a  |lakeside  |house")]
    [InlineData("Donaudampf", "Donaud", "Donaud|ampf")]
    [InlineData("well-known 1-2", "well-kn", "well-|known |1-2")]
    [InlineData("10\u00A0000\u202Fcoins", "10 000 co", "10\u00A0000\u202Fco|ins")]
    [InlineData("これは、湖です。", "これは", "これ|は、湖|です。")]
    public void Lines_end_where_a_reader_would_end_them(string text, string room, string lines)
    {
        var style = new TextStyle { Wraps = true };
        var layout = Layout(text, style, new Rect(0, 0, Layout(room, style).Measure().X, 100));
        Assert.Equal(lines, string.Join("|", layout.Lines.Select(l => Shown(layout).Substring(l.First, l.Count))));
    }

    [Fact]
    public void A_text_fits_into_exactly_the_room_it_asked_for()
    {
        var style = new TextStyle { Size = 13.7f, Tracking = 0.3f, Wraps = true };
        var wanted = Layout("A little something for the road", style).Measure();
        Assert.Single(Layout("A little something for the road", style, new Rect(3.3f, 0, wanted.X, wanted.Y)).Lines);
    }

    [Theory]
    [InlineData("Ag")]
    [InlineData("שלום")]
    [InlineData("ﺱ ﻉ")]
    public void A_single_line_stands_with_its_capitals_in_the_middle_whatever_the_script(string text)
    {
        var layout = Layout(text, new TextStyle { Size = 20 }, new Rect(10, 10, 100, 40));
        Assert.Equal(30 - 0.35f * 20, layout[0].Baseline, 3);
        Assert.Equal(60, (layout.Lines[0].Width / 2) + Enumerable.Range(0, layout.Count).Min(i => layout[i].Left), 3);
    }

    [Theory]
    [InlineData("A")]
    [InlineData("\uFEF1")]   // with two dots below
    [InlineData("\uFE81")]   // with a wave above
    public void A_letter_of_the_board_has_its_ink_in_the_middle_however_far_it_reaches(string letter)
    {
        var picture = Picture(Layout(letter, new TextStyle { Size = 40, StandsAlone = true }));
        var rows = Enumerable.Range(0, 100).Where(row => picture.AsSpan(row * 1600, 1600).ContainsAnyExcept((byte)255)).ToList();
        Assert.Equal(49.5, (rows[0] + rows[^1]) / 2.0, 1.5);
    }

    [Fact]
    public void Right_to_left_text_runs_from_the_right_edge_and_wraps_in_reading_order()
    {
        var style = new TextStyle { IsRightToLeft = true, Wraps = true, Align = TextAlign.Right };
        var box = new Rect(0, 0, Layout("אבג ד").Measure().X, 100);
        var layout = Layout("אבג דהוז", style, box);
        Assert.Equal([0, 4], layout.Lines.Select(l => l.First));
        Assert.Equal(box.Right, layout[0].Right, 3);
        Assert.Equal(box.Right, layout[4].Right, 3);
        Assert.True(layout[0].Left >= layout[1].Right - 0.01f && layout[4].Baseline < layout[0].Baseline);
    }

    [Theory]
    [InlineData("ŵ")]
    [InlineData("ế")]
    [InlineData("Ω")]
    [InlineData("Ж")]
    [InlineData("ש")]
    [InlineData("ﻼ")]
    [InlineData("あ")]
    [InlineData("湖")]
    [InlineData("₪")]
    [InlineData("₹")]
    [InlineData("฿")]
    public void Every_script_of_the_game_has_its_letters(string text) => Assert.NotEqual(Picture(Layout("\uE000")), Picture(Layout(text)));

    [Theory]
    [InlineData(" ")]
    [InlineData("\u202F")]
    [InlineData("\u00A0")]
    public void A_space_of_any_kind_is_a_gap_without_ink(string space)
    {
        var layout = Layout($"1{space}250");
        Assert.False(layout[1].IsVisible);
        Assert.InRange(layout[1].Right - layout[1].Left, 2, 5);
    }

    [Fact]
    public void Automatic_size_is_the_largest_at_which_whole_words_fit()
    {
        var style = new TextStyle { AutoSize = new SizeRange(8, 30), Wraps = true };
        var box = new Rect(0, 0, 120, 60);
        var layout = Layout("Extraordinary weather", style, box);
        Assert.InRange(layout.Size, 8.1f, 29.9f);
        Assert.Equal([0, 14], layout.Lines.Select(l => l.First));

        var larger = new TextStyle { Size = layout.Size * 1.01f, Wraps = true };
        Assert.True(Layout("Extraordinary", larger).Measure().X > box.Width || Layout("Extraordinary weather", larger, box).Measure(120).Y > box.Height);
        Assert.Equal(30, Layout("So", style, box).Size);
        Assert.Equal(8, Layout(new string('w', 200), style, box).Size);
    }

    [Fact]
    public void A_letter_can_fade_and_move_alone_until_the_text_changes()
    {
        var layout = Layout("II");
        var whole = Picture(layout);
        layout.SetPose(0, CharacterPose.None with { Alpha = 0 });
        layout.SetPose(1, CharacterPose.None with { Offset = new Vector2(layout[0].Left - layout[1].Left, 0) });
        Assert.Equal(Picture(Layout("I", new TextStyle { Align = TextAlign.Left }, Wide with { X = layout[0].Left })), Picture(layout));

        layout.Set("I", layout.Style, Wide);
        layout.Set("II", layout.Style, Wide);
        Assert.Equal(whole, Picture(layout));
    }

    [Fact]
    public void A_hidden_word_takes_its_room_and_nothing_else()
    {
        var layout = Layout("<color=#00000000>lake</color>", new TextStyle { Outline = new TextOutline(Color.Black, 1), Shadow = new Shadow(Color.Black, default, 2) });
        Assert.True(layout[0].IsVisible && layout.Lines[0].Width > 10);
        Assert.Equal(Picture(Layout("")), Picture(layout));
    }

    [Fact]
    public void An_unchanged_text_is_drawn_without_allocating()
    {
        var layout = Layout("Wheel <b>57</b> שלום", new TextStyle { Outline = new TextOutline(Color.White, 1) });
        using var bitmap = new SKBitmap(400, 100);
        using var canvas = new SKCanvas(bitmap);
        long Frames()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
            {
                layout.Set("Wheel <b>57</b> שלום", layout.Style, Wide);
                layout.Draw(canvas, Color.Black, i / 100f);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Frames();
        Assert.Equal(0, Frames());
        layout.SetPose(2, new CharacterPose(new Vector2(3, 4), Angle: 20, Alpha: 0.5f));
        Frames();
        Assert.Equal(0, Frames());
    }

    static TextLayout Layout(string text, TextStyle? style = null, Rect? box = null)
    {
        var layout = new TextLayout();
        layout.Set(text, style ?? new TextStyle(), box ?? Wide);
        return layout;
    }

    static string Shown(TextLayout layout) => string.Concat(Enumerable.Range(0, layout.Count).Select(i => layout.Text[layout[i].Source]));

    static byte[] Picture(TextLayout layout)
    {
        using var bitmap = new SKBitmap(400, 100);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        canvas.Translate(200, 50);
        layout.Draw(canvas, Color.Black);
        return bitmap.Bytes;
    }
}

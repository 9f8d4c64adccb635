/*
 * Pins down the exact behaviour of QuasselJson: the text it writes, how leniently it reads, how it
 * converts values and which types it lets a text name. Most tests put one text or value through
 * Serialize or Deserialize and compare the result literally, so a change of form shows here before
 * it reaches stored data. The classes at the end are the material: Base and Derived for typed
 * objects, Marked and Clash for the attributes, Constructed for objects without a plain
 * constructor, and Everything for the round trip and the fuzzing.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Velk.Bench;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class JsonTests
{
    /// <summary>
    /// These forms differ from common JSON writers: booleans have a capital letter, a float has up
    /// to 7 digits and a double up to 15, and characters beyond ASCII are escaped while the slash
    /// is not.
    /// </summary>
    [Theory]
    [InlineData(null, "null")]
    [InlineData("a\né\"\\/\u007f", @"""a\n\u00e9\""\\/\u007f""")]
    [InlineData(true, "True")]
    [InlineData(0.1f, "0.1")]
    [InlineData(1 / 3f, "0.3333333")]
    [InlineData(1 / 3d, "0.333333333333333")]
    [InlineData(1e20, "1E+20")]
    [InlineData(0.00001f, "1E-05")]
    [InlineData(-5L, "-5")]
    [InlineData('"', @"""\""""")]
    [InlineData(DayOfWeek.Tuesday, "2")]
    [InlineData(new[] { 1, 2 }, "[1,2]")]
    public void Plain_values_have_one_form(object? value, string json) => Assert.Equal(json, QuasselJson.Serialize(value));

    [Fact]
    public void Engine_values_and_collections_have_their_own_forms()
    {
        Assert.Equal("[1.5,2]", QuasselJson.Serialize(new Vector2(1.5f, 2)));
        Assert.Equal("[1,2,3,4]", QuasselJson.Serialize(new Rect(1, 2, 3, 4)));
        // An alpha of 0.5 is 127.5 of 255 and is rounded up to 128, hexadecimal 80.
        Assert.Equal("\"#FF000080\"", QuasselJson.Serialize(new Color(1, 0, 0, 0.5f)));
        Assert.Equal("[[1,2,3],[4,5,6]]", QuasselJson.Serialize(new[,] { { 1, 2, 3 }, { 4, 5, 6 } }));
        // A stack is walked from the top, so 1, 2, 3 pushed in this order come out reversed.
        Assert.Equal("[3,2,1]", QuasselJson.Serialize(new Stack<int>([1, 2, 3])));
        Assert.Equal("[1,\"a\"]", QuasselJson.Serialize(Tuple.Create(1, "a")));
        Assert.Equal("{\"a\":1,\"b\":2}", QuasselJson.Serialize(new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 }));
        // Keys that are no strings are refused by type, even when the dictionary is empty.
        Assert.Throws<NotSupportedException>(() => QuasselJson.Serialize(new Dictionary<int, int>()));
    }

    /// <summary>
    /// The type of the expected value is the type asked for. Fractions are rounded, halves to the
    /// even number, so 3.7 gives 4 and 2.5 gives 2. A number outside the range gives 0 and is not
    /// cut to fit, while an enum accepts a number that has no name.
    /// </summary>
    [Theory]
    [InlineData("3.7", 4)]
    [InlineData("2.5", 2)]
    [InlineData("true", 1)]
    [InlineData("\" 12 \"", 12)]
    [InlineData("\"abc\"", 0)]
    [InlineData("99999999999", 0)]
    [InlineData("[1,2]", "[1,2]")]
    [InlineData("5", "5")]
    [InlineData("\"yes\"", false)]
    [InlineData("2", true)]
    [InlineData("18446744073709551615", ulong.MaxValue)]
    [InlineData("-1", (byte)0)]
    [InlineData("\"x\"", 'x')]
    [InlineData("7", (DayOfWeek)7)]
    [InlineData("\"monday\"", DayOfWeek.Monday)]
    [InlineData("-Infinity", float.NegativeInfinity)]
    public void A_value_of_another_kind_is_converted_or_reads_as_nothing(string json, object expected) =>
        Assert.Equal(expected, QuasselJson.Deserialize(json, expected.GetType()));

    /// <summary>
    /// Missing or surplus commas and text after the end are passed over. Of two equal keys the
    /// later value wins but keeps the first one's place, so a, b, a gives a:3 before b:2. A wrong
    /// separator makes the whole value null, and an integer that is too large reads as 0.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("  ", null)]
    [InlineData("True ", "True")]
    [InlineData("{\"a\":1,\"b\":[1,2.5,\"x\",null,True]}", "{\"a\":1,\"b\":[1,2.5,\"x\",null,True]}")]
    [InlineData("{\"a\":1 \"b\":2}", "{\"a\":1,\"b\":2}")]
    [InlineData("[,,1,,2,]", "[1,2]")]
    [InlineData("{\"a\":1}garbage", "{\"a\":1}")]
    [InlineData("{\"a\":1,\"b\":2,\"a\":3}", "{\"a\":3,\"b\":2}")]
    [InlineData("[1,}]", "[1,null]")]
    [InlineData("[1:2]", null)]
    [InlineData("{\"a\" 1}", null)]
    [InlineData("{\"a\":1 ", null)]
    [InlineData("1e3", "1000")]
    [InlineData("99999999999999999999", "0")]
    [InlineData("\"\\u00e9\\q\"", "é")]
    public void Reading_is_lenient(string json, string? expected) => Assert.Equal(expected, QuasselJson.Deserialize(json).StringValue);

    /// <summary>
    /// Here the text stops right after a token or within an escape. The same open object followed
    /// by a blank reads as null instead, as one of the rows above shows.
    /// </summary>
    [Theory]
    [InlineData("{\"a\":1")]
    [InlineData("[")]
    [InlineData("\"\\u00")]
    [InlineData("\"\\u00zz\"")]
    public void A_text_cut_short_is_an_error(string json) => Assert.Throws<FormatException>(() => QuasselJson.Deserialize(json));

    [Fact]
    public void Values_nested_without_end_are_an_error_and_no_crash()
    {
        var list = new List<object>();
        // The list contains itself, so writing it would never reach an end.
        list.Add(list);

        Assert.Throws<InvalidOperationException>(() => QuasselJson.Serialize(list));
        // Reading goes one level deeper with each bracket. Without a limit the stack would
        // overflow, which .NET cannot catch, and the test process would end.
        Assert.Throws<FormatException>(() => QuasselJson.Deserialize(new string('[', 1_000_000)));
    }

    [Fact]
    public void A_value_asked_for_as_another_kind_answers_with_the_closest()
    {
        // These properties follow other rules than Deserialize with a type, as the next lines
        // show.
        static JsonObject Read(string json) => QuasselJson.Deserialize(json);

        Assert.Equal(0, Read("\"12abc\"").IntValue);
        // Cut off, not rounded as it is when an int is asked for by type.
        Assert.Equal(3, Read("3.9").IntValue);
        // 4294967297 is 2^32 + 1, and only the lower 32 bits are kept, which leaves 1.
        Assert.Equal(1, Read("4294967297").IntValue);
        // The comma is taken for a separator of thousands and dropped, so it is no decimal point.
        Assert.Equal(15, Read("\"1,5\"").FloatValue);
        Assert.False(Read("\"True\"").BoolValue);
        Assert.True(Read("\"on\"").BoolValue);
        // Something of another kind gives an empty collection, not null, so callers can loop over
        // it.
        Assert.Empty(Read("[1]").DictValue);
        Assert.Empty(Read("{\"a\":1}").ArrayValue);
    }

    [Fact]
    public void A_record_comes_back_as_it_was()
    {
        var record = new Everything
        {
            Text = "ü",
            Character = ',',
            Large = ulong.MaxValue,
            Floats = [1, float.NaN, float.PositiveInfinity],
            Local = new DateTime(2026, 3, 5, 14, 30, 0, DateTimeKind.Local),
            Universal = new DateTime(2026, 3, 5, 14, 30, 0, DateTimeKind.Utc),
            Day = new DateTime(2026, 3, 5),
            Grid = new[,] { { 1, 2 }, { 3, 4 } },
            Pair = (1, "a"),
            Numbers = new SortedSet<int> { 3, 1 },
            ByName = { ["a"] = new Base { Number = 1 }, ["b"] = new Derived { Number = 2, Extra = 3 } },
            Rotation = Quaternion.CreateFromYawPitchRoll(1, 0, 0),
            Cell = new Vector2Int(3, 4),
        };

        var json = QuasselJson.Serialize(record);
        var copy = QuasselJson.Deserialize<Everything>(json)!;

        // Comparing the texts covers the fields that are not compared one by one below.
        Assert.Equal(json, QuasselJson.Serialize(copy));
        Assert.Equal((record.Text, record.Character, record.Large, record.Pair), (copy.Text, copy.Character, copy.Large, copy.Pair));
        // Two DateTime values are equal even if their kinds differ, so the kind is compared
        // separately.
        Assert.Equal((record.Local, DateTimeKind.Local), (copy.Local, copy.Local.Kind));
        Assert.Equal((record.Universal, DateTimeKind.Utc), (copy.Universal, copy.Universal.Kind));
        Assert.Contains("\"Day\":\"20260305\"", json);
        Assert.Equal(record.Day, copy.Day);
        Assert.Equal(record.Floats, copy.Floats);
        // The field is declared with Base. The text therefore has to carry the name of the derived
        // type, or Extra would be lost.
        Assert.Equal(3, Assert.IsType<Derived>(copy.ByName["b"]).Extra);
    }

    [Fact]
    public void Marks_rename_omit_and_hide_fields()
    {
        Assert.Equal("{\"m\":1}", QuasselJson.Serialize(new Marked { Member = 1, Hidden = 5 }));
        Assert.Equal("{\"m\":1,\"Count\":2,\"Name\":\"x\"}", QuasselJson.Serialize(new Marked { Member = 1, Count = 2, Name = "x" }));

        // The field's own name is understood as well as its alias. A hidden field is not filled
        // even if the text names it, and unknown names are skipped.
        var read = QuasselJson.Deserialize<Marked>("{\"Member\":1,\"Hidden\":5,\"unknown\":[]}")!;
        Assert.Equal((1, 0), (read.Member, read.Hidden));
        Assert.Throws<InvalidOperationException>(() => QuasselJson.Serialize(new Clash()));
        // A type without the mark is not written field by field but as a string, here the type's
        // name.
        Assert.StartsWith("\"Velk.", QuasselJson.Serialize(new Unmarked()));
    }

    [Fact]
    public void Filling_keeps_what_the_json_does_not_name()
    {
        var target = new Everything { Text = "kept", ByName = { ["a"] = new Derived { Number = 1, Extra = 2 }, ["b"] = new Base() } };
        var inner = target.ByName["a"];

        QuasselJson.PartialFill(target, "{\"ByName\":{\"a\":{\"Number\":7}},\"Floats\":[1]}");

        Assert.Equal("kept", target.Text);
        // Objects that are already there are filled in place, also within a dictionary. So
        // references to them stay valid, the derived type and its Extra survive, and entry "b" is
        // not removed.
        Assert.Same(inner, target.ByName["a"]);
        Assert.Equal((7, 2), (inner.Number, ((Derived)inner).Extra));
        Assert.Equal(2, target.ByName.Count);
    }

    [Theory]
    [InlineData("System.Text.StringBuilder", "System.Private.CoreLib")]
    [InlineData("Velk.Tests.Sdk.JsonTests+Marked", null)]
    [InlineData("[[,", null)]
    [InlineData("Velk.Tests.Sdk.JsonTests+Unmarked", "../Sdk.Tests")]
    public void Json_cannot_name_a_type_that_does_not_belong_in_the_place(string name, string? module)
    {
        // Builds an object that names its own type: n is the type and a its assembly. The names
        // stand for a foreign type, a marked one that does not derive from Base, a malformed one,
        // and one whose assembly is given as a path.
        var json = $"[{{\"__type\":{{\"n\":\"{name}\",\"a\":{QuasselJson.Serialize(module)}}},\"Number\":4}}]";

        var read = QuasselJson.Deserialize<List<Base>>(json)!;

        // The name is passed over and the declared type used, and the rest of the object is still
        // read.
        Assert.Equal((typeof(Base), 4), (read[0].GetType(), read[0].Number));
    }

    /// <summary>Without a bound the search for such a name ends the program.</summary>
    [Fact]
    public void A_type_name_may_not_describe_types_within_types()
    {
        var name = string.Concat(Enumerable.Repeat("System.Collections.Generic.List`1[[", 50_000));

        // The name is given up without an exception, and the declared type takes its place.
        Assert.Equal(typeof(Base), QuasselJson.Deserialize<Base>($"{{\"__type\":{{\"n\":\"{name}\"}}}}")!.GetType());
    }

    [Fact]
    public void An_object_without_a_plain_constructor_is_made_from_its_fields()
    {
        var read = QuasselJson.Deserialize<Constructed>(QuasselJson.Serialize(new Constructed(3, "a") { Later = 5 }))!;

        // WasBuilt is left out of the text and set only by the constructor, so true proves that it
        // was called. Later is no parameter and is filled afterwards.
        Assert.Equal((3, "a", 5, true), (read.Number, read.Name, read.Later, read.WasBuilt));
    }

    /// <summary>
    /// In the first row the lines differ in length. In the second one a number stands where the
    /// third dimension needs an array.
    /// </summary>
    [Theory]
    [InlineData("[[1,2],[3]]")]
    [InlineData("[[],[1]]", typeof(int[,,]))]
    public void A_grid_without_a_shape_is_an_error(string json, Type? type = null) =>
        Assert.Throws<FormatException>(() => QuasselJson.Deserialize(json, type ?? typeof(int[,])));

    [Fact]
    public void Engine_values_are_read_from_short_forms()
    {
        // Vector3 takes a missing third number as 0, but one number alone is too few and gives
        // zero. Rect needs all four.
        Assert.Equal(new Vector3(1, 2, 0), QuasselJson.Deserialize<Vector3>("[1,2]"));
        Assert.Equal(Vector3.Zero, QuasselJson.Deserialize<Vector3>("[1]"));
        Assert.Equal(default, QuasselJson.Deserialize<Rect>("[1,2]"));
        Assert.Equal(new Color(0, 1, 0), QuasselJson.Deserialize<Color>("\"00FF00\""));
        Assert.Equal(new Color(0, 1, 0), QuasselJson.Deserialize<Color>("\"#0F0\""));
        // Three numbers are angles in degrees: a turn by 90 about Y gives sin 45° = 0.7071.
        Assert.Equal(0.7071, QuasselJson.Deserialize<Quaternion>("[0,90,0]").Y, 4);
        Assert.Equal(Quaternion.Identity, QuasselJson.Deserialize<Quaternion>("[1]"));
    }

    [Fact]
    public void Pretty_printing_and_compacting_leave_strings_alone()
    {
        // The string holds an escaped quote followed by a comma and braces. A printer that took
        // that quote for the end would break the line inside the string.
        const string Json = "{\"a\":1,\"b\":[\"x\\\", {y}\",2]}";

        Assert.Equal("{\n\t\"a\": 1,\n\t\"b\": [\n\t\t\"x\\\", {y}\",\n\t\t2\n\t]\n}", QuasselJson.Prettify(Json));
        Assert.Equal(Json, QuasselJson.Uglify(QuasselJson.Prettify(Json)));
    }

    /// <summary>
    /// Pieces are compared as numbers, so 10 is above 9, and a missing piece counts as 0. A version
    /// with a beta number comes before the finished one.
    /// </summary>
    [Theory]
    [InlineData("1.2.10", "1.2.9", 1)]
    [InlineData("2.0", "2.0.0", 0)]
    [InlineData("3.1", "3.1b2", 1)]
    [InlineData("3.1b1", "3.1b2", -1)]
    [InlineData("", "1", 0)]
    public void Versions_are_compared_piece_by_piece(string first, string second, int expected) =>
        Assert.Equal(expected, Math.Sign(QuasselParser.CompareVersions(first, second)));

    /// <summary>The long run is a benchmark command; this one keeps watch.</summary>
    [Fact]
    public void No_text_brings_the_reader_down()
    {
        // With a fixed seed a failure can be repeated. The text of an Everything is handed over as
        // the sample.
        var failures = JsonFuzzing.Failures(seed: 1, count: 20_000, typeof(Everything), QuasselJson.Serialize(new Everything())).ToList();

        Assert.Empty(failures);
    }

    [JsonSerializable]
    public class Base
    {
        public int Number;
    }

    /// <summary>
    /// Has no mark of its own and yet is written as an object, so the mark on Base has to count for
    /// it.
    /// </summary>
    public sealed class Derived : Base
    {
        public int Extra;
    }

    [JsonSerializable]
    public sealed class Marked
    {
        [JsonAlias("m")]
        public int Member;

        /// <summary>
        /// Left out of the text when it equals the value given here. Without a value, as on Name,
        /// the type's default is meant, which is null for a string.
        /// </summary>
        [JsonIgnoreIfDefaultValue(0)]
        public int Count;

        [JsonIgnoreIfDefaultValue]
        public string? Name;

        [JsonIgnore]
        public int Hidden;
    }

    /// <summary>
    /// Both fields would be written as "Number", which the writer refuses rather than losing one of
    /// them.
    /// </summary>
    [JsonSerializable]
    public sealed class Clash
    {
        public int Number;

        [JsonAlias("Number")]
        public int Other;
    }

    public sealed class Unmarked;

    /// <summary>
    /// The fields are named in the order of the constructor's parameters, number and then name.
    /// </summary>
    [JsonSerializable]
    [JsonCustomConstruction(nameof(Number), nameof(Name))]
    public sealed class Constructed
    {
        public readonly int Number;
        public readonly string Name;
        public int Later;

        [JsonIgnore]
        public readonly bool WasBuilt;

        public Constructed(int number, string name) => (Number, Name, WasBuilt) = (number, name, true);
    }

    /// <summary>
    /// Holds a field for each kind of value that has to survive a round trip. It also serves as the
    /// target of the fuzzing, so a field added here is tried there too.
    /// </summary>
    [JsonSerializable]
    public sealed class Everything
    {
        public const int Format = 3;

        public string Text = "";
        public char Character = 'a';
        public ulong Large;
        public List<float> Floats = [];
        public DateTime Local;
        public DateTime Universal;
        public DateTime Unmarked;

        /// <summary>
        /// Only the date is written, as in 20260305, so a time of day would not come back.
        /// </summary>
        [JsonDate("yyyyMMdd")]
        public DateTime Day;

        public int[,] Grid = { { 0 } };
        public (int, string) Pair;
        public SortedSet<int> Numbers = [];
        public Dictionary<string, Base> ByName = [];
        public Quaternion Rotation;
        public Color Color;
        public Vector2Int Cell;
        public Version Version = new(1, 2);
        public JsonObject Tree;
        public object? Anything;
    }
}

/*
 * Checks gift codes from the typed text to the coins, levels and puzzle months they bring. Codes
 * are answered either from a gift-codes.json in the program's folder or by a small HTTP service on
 * this computer. RedeemService takes the code and later reports a result, so the tests run frames
 * until the answer has had time to come. The longest test copies the folder at random moments
 * while a gift is on its way, goes on from the copy, and compares the codes marked as used with
 * what the player has.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Velk.Board.Session;
using Velk.Desktop;
using Velk.Modes.Daily;
using Velk.Redeem;
using Velk.Tests.Sdk;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class RedeemTests : IDisposable
{
    /// <summary>Whoever changes how things are saved lets the power fail more often.</summary>
    static readonly int PowerCuts = int.TryParse(Environment.GetEnvironmentVariable("VELK_POWER_CUTS"), out var count) ? count : 10;

    /// <summary>
    /// Holds the copies made at a power cut, outside the program's own folder, which is deleted and
    /// replaced at each of them.
    /// </summary>
    readonly string _disks = Directory.CreateTempSubdirectory("velk").FullName;
    readonly HeadlessProgram _program = new(Composition.Create());

    public RedeemTests()
    {
        // Scenes and their Viewer must be there before Get can resolve anything.
        _program.Host.Run(3);
        Go(Scene.Menu);
    }

    static int Coins => Get<ImmediateInventory>().Get<CoinInventoryItem>() + Get<FinalInventory>().Get<CoinInventoryItem>();

    /// <summary>
    /// The parts have fixed places: coins, level, month as yyMM, one that changes nothing in these
    /// results, then hints, magnets and fireworks. A part that is no number gives nothing. An
    /// answer with no usable gift is a General error, as with month 13, and so is a single number
    /// that is not a known error.
    /// </summary>
    [Theory]
    [InlineData("250|0|0|0|5", "Coin 250, Hint 5")]
    [InlineData("0|25", "level 25")]
    [InlineData("0|0|2607", "month 7/2026")]
    [InlineData("0|0|2613", "General")]
    [InlineData("x|0|0|9|1|2|3", "Hint 1, Magnet 2, Fireworks 3")]
    [InlineData(" 101 ", "Invalid")]
    [InlineData("102", "AlreadyUsed")]
    [InlineData("250", "General")]
    [InlineData("-5|-1", "General")]
    [InlineData("  ", "General")]
    public void An_answer_says_what_a_code_gives(string answer, string expected)
    {
        var result = RedeemResponseParser.Parse(answer, new RedeemConfig());
        var gifts = result.Bundle.Select(static item => $"{item.Reward} {item.Count}")
            .Concat(result.Level is { } level ? [$"level {level.Target}"] : [])
            .Concat(result.Daily is { } daily ? [$"month {daily.Month}/{daily.Year}"] : []);
        Assert.Equal(expected, result.IsSuccess ? string.Join(", ", gifts) : $"{result.Error}");
    }

    [Fact]
    public void A_pasted_code_loses_its_hyphen_and_the_gift_comes_although_the_player_has_left()
    {
        Write("{ \"BLED26\": \"250|30|2605\" }");
        var coins = Coins;
        // The answer takes 2 seconds and going to the game only 1, so the gift arrives in another
        // scene than the one where the code was entered.
        GiftCodes.AnswerTime = 2;
        Get<RedeemViewController>().Open(forceOpen: true, queuePriority: 0);
        _program.Host.Run(0.5);
        Computer.Clipboard = " bled-26 x";
        _program.Host.Press(Key.V, control: true);
        // Letters become capitals, and the spaces, the hyphen and the trailing x are gone.
        Assert.Equal("BLED26", Scenes.Find<RedeemView>()!.Code.Field.Text);
        _program.Host.Press(Key.Enter);

        Go(Scene.Game);
        var words = WordsOf(Get<LevelSessionTracker>());
        _program.Host.Run(4);
        Assert.Equal((coins + 250, 30), (Coins, Get<ProgressTracker>().CurrentLevel));
        // Each of the 31 days of May gets its 4 suns, 124 in all.
        Assert.Equal(31 * 4, Get<DailyPuzzleDataManager>().GetMonthSunCount(new DateTime(2026, 5, 1)));
        // The end of the level that ran would skip another one.
        Assert.NotEqual(words, WordsOf(Get<LevelSessionTracker>()));
    }

    [Fact]
    public void Whoever_mistyped_a_code_types_on()
    {
        Get<RedeemViewController>().Open(forceOpen: true, queuePriority: 0);
        _program.Host.Run(0.5);
        Type("BLED2");
        // The code is still one letter short, and pressing Enter must neither clear the field nor
        // stop the typing.
        _program.Host.Press(Key.Enter);
        Type("7");
        // Nobody knows this one.
        _program.Host.Press(Key.Enter);
        _program.Host.Run(3);
        // The refused code must still be in the field, so that only its last letter has to be
        // replaced.
        _program.Host.Press(Key.Backspace);
        Type("6");
        Assert.Equal("BLED26", Scenes.Find<RedeemView>()!.Code.Field.Text);

        void Type(string text)
        {
            Input.Post(new InputEvent(InputKind.Text) { Text = text });
            _program.Host.Frames();
        }
    }

    [Fact]
    public async Task A_code_is_used_up_together_with_its_gift_at_whatever_moment_the_power_fails()
    {
        // Code i brings i + 1 coins and leads to level i + 2, so each sum and level tells which
        // codes have worked. COD000 gives 1 coin and level 2, COD009 gives 10 coins and level 11.
        Write($"{{ {string.Join(", ", Enumerable.Range(0, PowerCuts).Select(static i => $"\"{CodeOf(i)}\": \"{i + 1}|{i + 2}\""))} }}");
        var random = new Random(5);
        var (coins, used) = (Coins, 0);
        for (var i = 0; i < PowerCuts; i++)
        {
            GiftCodes.IsSilent = random.Next(8) == 0;
            // An answer takes up to a quarter of a second, so the cut, within 60 milliseconds, may
            // fall before, during or after the saving of the gift.
            GiftCodes.AnswerTime = random.NextDouble() / 4;
            Get<RedeemService>().Redeem(CodeOf(i), static _ => { });
            if (random.Next(3) == 0)
                Get<SceneLoader>().Load(random.Next(2) == 0 ? Scene.Menu : Scene.Game, skipTransition: true);
            var moment = random.Next(60);
            // The copy is made on another thread while the program goes on running and writing.
            // The seed repeats the choices, but not the exact moment of the copy.
            var powerCut = Task.Run(() =>
            {
                Thread.Sleep(moment);
                return PowerCut.Copy(_program.Folder, Path.Combine(_disks, "next"));
            });
            _program.Host.Run(random.NextDouble() / 2);
            // The copy must be complete before the restart, which deletes the folder it is taken
            // from.
            GoOnWith(await powerCut);
            CompareWith(coins);
        }
        // Whoever got nothing tries again.
        for (var i = 0; i < PowerCuts; i++)
        {
            // A code whose gift was saved before the cut is refused now; the others bring their
            // gift in this second round.
            Get<RedeemService>().Redeem(CodeOf(i), result => used += result.IsSuccess ? 0 : 1);
            _program.Host.Frames(2);
        }
        CompareWith(coins);
        // Each code has paid once: 1 + 2 + ... + 10 makes 55 coins for ten codes.
        Assert.Equal(coins + PowerCuts * (PowerCuts + 1) / 2, Coins);
        TestContext.Current.TestOutputHelper!.WriteLine($"{PowerCuts} power cuts, {used} of them after the gift had come");
    }

    [Theory]
    [InlineData("250|0|0|0|5", 250)]
    [InlineData("", 0)]
    public void A_service_on_the_network_learns_code_level_and_language(string answer, int gift)
    {
        using var service = new CodeService(answer);
        (QuasselData.Instance.RedeemAddress, QuasselData.Instance.RedeemAccessToken) = (service.Address + "/", "token");
        var (coins, results) = (Coins, new List<RedeemResult>());
        // The ampersand and the space must be escaped, or the ampersand would begin a new
        // parameter in the address.
        Get<RedeemService>().Redeem("ab&c 1", results.Add);
        // The answer comes over a real connection, so real time has to pass, up to about 5
        // seconds, and frames must run to hand the result over.
        for (var i = 0; i < 500 && results.Count == 0; i++)
        {
            Thread.Sleep(10);
            _program.Host.Frames();
        }
        // Exactly one result may come. The empty answer is a failure that leaves the coins as they
        // were.
        Assert.Equal((gift > 0, coins + gift), (Assert.Single(results).IsSuccess, Coins));
        // The token travels in a header and not in the address, and the log must not show it
        // either.
        Assert.Equal("GET /useRedeemCode?code=AB%26C%201&level=1&lang=English token", service.Asked);
        Assert.DoesNotContain("token", _program.Log);
    }

    public void Dispose()
    {
        _program.Dispose();
        Directory.Delete(_disks, recursive: true);
    }

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    static string WordsOf(LevelSessionTracker level) => string.Join(' ', level.Level.Words.Select(static word => word.Word));

    /// <summary>
    /// Three digits keep one code from being part of another when the list of used codes is
    /// searched. This holds for up to 1000 codes.
    /// </summary>
    static string CodeOf(int number) => $"COD{number:000}";

    /// <summary>Each code that counts as used has brought its coins and its level, and no other has.</summary>
    static void CompareWith(int coinsAtFirst)
    {
        // If codes 0 and 2 are used, the gifts are 1 and 3: 4 coins more, and level 4. The
        // appended 0 gives level 1 when no code has been used.
        var gifts = Enumerable.Range(0, PowerCuts).Where(static i => Preferences.GetText("Online.UsedGiftCodes").Contains(CodeOf(i))).Select(static i => i + 1).ToList();
        Assert.Equal((coinsAtFirst + gifts.Sum(), gifts.Append(0).Max() + 1), (Coins, Get<ProgressTracker>().CurrentLevel));
    }

    void GoOnWith(string disk)
    {
        _program.Restart(() =>
        {
            Directory.Delete(_program.Folder, recursive: true);
            // Move needs a free target, so the old folder goes first. It also frees the name
            // "next" for the copy of the following round.
            Directory.Move(disk, _program.Folder);
        });
        _program.Host.Run(3);
    }

    /// <summary>
    /// The codes lie in the program's folder and so are copied with it at a power cut.
    /// </summary>
    void Write(string codes) => File.WriteAllText(Path.Combine(_program.Folder, "gift-codes.json"), codes);

    void Go(Scene scene)
    {
        Get<SceneLoader>().Load(scene, skipTransition: true);
        _program.Host.Run(1);
    }

    sealed class CodeService(string answer) : LocalServer
    {
        public string Asked { get; private set; } = "";

        protected override void Answer(HttpListenerRequest request, HttpListenerResponse response)
        {
            // Noted before the answer is sent, so the test can read it as soon as it has a result.
            Asked = $"{request.HttpMethod} {request.RawUrl} {request.Headers["Access-Token"]}";
            response.Close(Encoding.UTF8.GetBytes(answer), willBlock: true);
        }
    }
}

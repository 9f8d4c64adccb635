/*
 * Copies a stored data folder to a temporary one, starts the game on it and checks that purse,
 * levels, purchases and word bank are read as they were saved. The game runs on the copy, so the
 * stored folder stays the same for the next case. The program is disposed at the end of the test
 * method, before Dispose deletes the folder it used.
 */
using System;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Velk.Boosters.WordBank;
using Velk.Desktop;
using Velk.Modes.Daily;
using Xunit;

namespace Velk.Tests.Game;

/// <summary>Opens a data folder as a player has it. Whoever renames a stored key or what names it takes away what somebody owns.</summary>
public sealed class SavedGameTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("en-GB")]
    [InlineData("de-DE")]   // English was the only language then
    public void All_that_was_saved_in_2026_is_still_the_players(string computer)
    {
        var saved = Path.Combine(AppContext.BaseDirectory, "SavedGame");
        foreach (var file in Directory.GetFiles(saved, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(_folder, Path.GetRelativePath(saved, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        // The date is the day whose suns are checked below. The region is the end of the language
        // tag, such as "DE" from "de-DE".
        using var program = new HeadlessProgram(Composition.Create(), new AppOptions { DataFolder = _folder }, new DateTime(2026, 6, 15, 18, 0, 0),
            new RecordedServices { Languages = [computer], Region = computer[^2..] });
        program.Host.Run(3);

        // An English text on a German computer shows that the player's language did not follow the
        // computer's.
        Assert.Equal("Play", Localization.GetText("PlayText"));
        var purse = Get<FinalInventory>();
        Assert.Equal((1450, 7, 5, 7), (
            purse.Get<CoinInventoryItem>(), purse.Get<HintInventoryItem>(), purse.Get<MagnetInventoryItem>(), purse.Get<FireworksInventoryItem>()));
        Assert.Equal((40, 3), (Get<ProgressTracker>().CurrentLevel, Get<DailyPuzzleDataManager>().GetDayData(new DateTime(2026, 6, 15)).SunsEarned));
        Assert.Equal((true, 2), (UserData.HasPermanentNoAds(), Purchaser.GetPurchaseCount()));
        Assert.Equal(17, Get<WordBankTracker>().Progress);
    }

    /// <summary>
    /// Needs a scene with a Viewer, so the game has to run for a while first.
    /// </summary>
    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();
}

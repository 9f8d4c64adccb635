/*
 * Checks the settings a game can bring along, the texts that QuasselData takes apart, the
 * listeners and locks of OrientationManager, and the repeatable results of Hash and QuasselRandom.
 * All but the last test need a running program. For orientation, loading a scene is the turning
 * point: it drops ordinary listeners and ends a lock.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class SettingsTests
{
    [Fact]
    public void A_game_brings_its_own_settings_or_plays_with_the_defaults()
    {
        using (new ProgramRun(beforeStart: () => Resources.Register("ResourceData", new ResourceData { BuildStore = Store.Samsung })))
            Assert.Equal(Store.Samsung, ResourceData.GetStore());
        // Nothing is registered here, and the store of the run before must not linger.
        using (new ProgramRun())
            Assert.Equal(Store.PlayStore, ResourceData.GetStore());
    }

    [Fact]
    public void Settings_that_hold_several_values_in_one_text_are_taken_apart()
    {
        using var run = new ProgramRun();
        QuasselData.Instance.PublisherName = "Acme Games Ltd";
        QuasselData.Instance.EarlyClassRewardedLevels = "{\"us\":[1,2.5]}";

        // Pieces are trimmed and empty ones left out.
        Assert.Equal(["a", "b"], QuasselData.SplitAdUnits(" a , ,b ,"));
        // Of the publisher's name only the first word is used, in small letters.
        Assert.Equal("group.com.acme.quassel", QuasselData.GetAppGroupId());
        Assert.Equal([1, 2.5f], QuasselData.GetEarlyClassRewardedLevels("us")!);
        // A region that is not listed gives null and not an empty list.
        Assert.Null(QuasselData.GetEarlyClassRewardedLevels("de"));
    }

    [Fact]
    public void A_new_screen_size_is_told_to_lasting_listeners_last()
    {
        using var run = new ProgramRun();
        var heard = new List<string>();
        // Added first but told last, so the order of adding does not decide.
        OrientationManager.AddPersistentListener((orientation, size) => heard.Add($"lasting {orientation} {size.X}"));
        OrientationManager.AddListener((_, size) => heard.Add($"{size.X}"));

        // A picture at another scale changes the screen for a moment.
        run.Host.Picture(2).Dispose();
        // Each picture is told twice, at its own scale and on the way back: 375 * 2 = 750, then
        // 375. After this load only the lasting listener hears the third scale, 1125.
        Scenes.Load("Second");
        run.Host.Frames();
        run.Host.Picture(3).Dispose();

        Assert.Equal(["750", "lasting Portrait 750", "375", "lasting Portrait 375", "lasting Portrait 1125", "lasting Portrait 375"], heard);
    }

    [Fact]
    public void A_locked_picture_stays_as_it_is_and_may_turn_again_in_the_next_scene()
    {
        using var run = new ProgramRun();
        OrientationManager.SetAutoRotation(true, false, true, true);
        // Locking must not touch the directions that were chosen before.
        OrientationManager.SetAutoRotation(false);
        Assert.Equal((true, false), (ScreenRotation.Portrait, ScreenRotation.LandscapeLeft));

        Scenes.Load("Second");
        run.Host.Frames();
        // In the new scene this allows LandscapeLeft as well, which was off until now.
        OrientationManager.SetAutoRotation(true);

        Assert.Equal((true, true), (ScreenRotation.Portrait, ScreenRotation.LandscapeLeft));
    }

    [Fact]
    public void Digests_and_seeded_texts_are_always_the_same()
    {
        Assert.Equal("e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855", Hash.GetSHA256Hash(""));
        Assert.Equal(QuasselRandom.GetHash(8, 42), QuasselRandom.GetHash(8, 42));
        // Without a seed only the form can be checked: eight hexadecimal digits in small letters.
        Assert.Matches("^[a-f0-9]{8}$", QuasselRandom.GetHash(8));
    }
}

/*
 * Checks signing in, the player's id and the cloud store, with a shared folder playing the cloud:
 * a run is signed in once CloudFolder.Path names it. Answers come through callbacks that add to
 * _heard, so a test moves the host on with Frames or WaitFor before it compares that list. The
 * order within the list matters, for it shows which request was answered first.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>The games service signs in whoever has chosen a folder.</summary>
public sealed class GamesServiceTests : IDisposable
{
    /// <summary>
    /// Must match the key under which the SDK counts its attempts.
    /// </summary>
    const string TriesKey = "QZL.AndroidSignInTryCount";

    /// <summary>
    /// xUnit makes a new object for each test, so neither this folder nor the list below is shared
    /// between tests.
    /// </summary>
    readonly string _shared = Directory.CreateTempSubdirectory("velk").FullName;
    readonly List<string> _heard = [];

    public void Dispose() => Directory.Delete(_shared, recursive: true);

    [Fact]
    public void Whoever_did_not_sign_in_twice_is_not_asked_again_but_may_ask()
    {
        using var run = new ProgramRun();
        // EnsureSignedIn returns false while an attempt is being made, and true when there is
        // nothing to wait for. Starts 1 and 2 each use up one attempt, so start 3 gets true at
        // once.
        for (var start = 1; start <= 3; start++)
        {
            // While one attempt is under way, another one has to be made later.
            Assert.Equal(start > 2, NativeServicesAndroid.EnsureSignedIn(() => _heard.Add("signed in"), force: false));
            Assert.Equal(start > 2, NativeServicesAndroid.EnsureSignedIn(() => _heard.Add("signed in, too"), force: false));
            run.Host.Frames(2);
            Assert.True(NativeServicesAndroid.EnsureSignedIn(() => _heard.Add("again"), force: false));
            // The stored count outlives the restart, but the note that this start has already
            // tried does not.
            run.Restart();
        }
        Assert.Equal(2, Preferences.GetInt(TriesKey));
        Assert.Empty(_heard);

        // Force passes over the used-up attempts, and this time the callback is called.
        NativeServicesAndroid.EnsureSignedIn(() => _heard.Add("forced"), force: true);
        run.Host.Frames(2);
        Assert.Equal(["forced"], _heard);
    }

    [Fact]
    public void Offline_nobody_is_asked()
    {
        using var run = new ProgramRun(isOnline: false);
        Assert.True(NativeServicesAndroid.EnsureSignedIn(() => _heard.Add("signed in"), force: false));
        run.Host.Frames(2);
        // Being offline does not use up one of the two attempts.
        Assert.Equal(0, Preferences.GetInt(TriesKey));
    }

    [Fact]
    public void A_player_has_the_same_id_on_all_devices_from_the_moment_of_signing_in()
    {
        string first;
        // The block ends the first run before the second begins. The second has a folder of its
        // own and so is another device.
        using (var one = new ProgramRun(beforeStart: () => CloudFolder.Path = _shared))
        {
            one.WaitFor(UserIdentification.IsVerified);
            first = UserIdentification.GetID()!;
        }
        using var other = new ProgramRun();
        // Waits until the request has been settled. Before that, not being verified would prove
        // nothing.
        other.WaitFor(static () => !UserIdentification.IsRequesting() && UserIdentification.GetAuthStatus() == AuthStatus.NotAuthenticated);
        Assert.False(UserIdentification.IsVerified());
        Assert.NotEqual(first, UserIdentification.GetID());

        // Only now does the second device see the cloud, and its own id gives way to the one kept
        // there.
        CloudFolder.Path = _shared;
        UserIdentification.Authenticate(isVerified => _heard.Add($"{isVerified}"));
        other.WaitFor(() => _heard.Count > 0);

        Assert.Equal(["True"], _heard);
        Assert.Equal(first, UserIdentification.GetID());
    }

    [Fact]
    public void Requests_that_come_during_another_wait_their_turn()
    {
        using var run = new ProgramRun(beforeStart: () => CloudFolder.Path = _shared);
        string[] names = ["a", "b", "c"];
        // Nobody waits for these saves. That the fetches right after them already bring A, B and C
        // shows that the requests are worked off in order.
        foreach (var name in names)
            NativeServicesAndroid.SaveStringToCloud(name, name.ToUpperInvariant(), (_, _) => { });

        FetchAll();
        run.WaitFor(() => _heard.Count == 3);
        Assert.Equal(["A", "B", "C"], _heard);

        foreach (var name in names)
            UserDataSynchronizer.DeleteSpecificCloudData(name, () => _heard.Add($"{name} is deleted"), () => _heard.Add("failed"));
        run.WaitFor(() => _heard.Count == 6);
        FetchAll();
        run.WaitFor(() => _heard.Count == 9);
        // An entry that was deleted is answered as empty, not as failed. The first three answers
        // belong to the fetch before.
        Assert.Equal(["a is deleted", "b is deleted", "c is deleted", "empty", "empty", "empty"], _heard.Skip(3));

        void FetchAll()
        {
            foreach (var name in names)
                UserDataSynchronizer.FetchSpecificCloudData(name, _heard.Add, () => _heard.Add("empty"), () => _heard.Add("failed"));
        }
    }

    [Fact]
    public void The_game_centre_lets_everybody_in()
    {
        using var run = new ProgramRun();
        GameCenterManager.Authenticate(result => _heard.Add($"{result}"));
        // No frame is run in between, so the answer comes within the call itself.
        Assert.Equal(["Success"], _heard);
        Assert.False(GameCenterManager.IsAuthenticated());
    }
}

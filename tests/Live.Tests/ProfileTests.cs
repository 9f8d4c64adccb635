/*
 * Tests the player's profile: the card that asks a guest for a name, the strip that announces new
 * points, texts and dates by language, the monthly voyage status and the opponents' portraits.
 * xUnit creates the class anew for each test, so each one gets its own program, already in the
 * menu, and Dispose ends it. Services are resolved through the Viewer found in the scenes, and
 * input shows its effect only after the host has run, which the helpers Go and Type see to
 * themselves.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Velk.Desktop;
using Velk.Profile;
using Velk.Progression.Voyage;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class ProfileTests : IDisposable
{
    readonly HeadlessProgram _program = new(Composition.Create());

    /// <summary>
    /// The start needs its time first, because Go already resolves the SceneLoader through a
    /// Viewer.
    /// </summary>
    public ProfileTests()
    {
        _program.Host.Run(3);
        Go(Scene.Menu);
    }

    /// <summary>
    /// Looked up at each use, so it is never a card that has since been closed.
    /// </summary>
    static ProfileEditView Card => Scenes.Find<ProfileEditView>()!;

    /// <summary>
    /// The continuation counts how often the game may go on: not while the name is refused, once
    /// when a valid one is saved, and at once when the gate is asked again.
    /// </summary>
    [Fact]
    public void Before_the_first_race_a_guest_is_asked_once_who_they_are()
    {
        var (profile, continued) = (Get<UserProfile>(), 0);
        Assert.Matches(@"^Player \d{8}$", profile.Nick);
        Get<ProfileEditViewController>().GateFirstEntry("", () => continued++);
        _program.Host.Run(1);

        // Too short: the old name comes back, and a tap that was meant for the new one saves nothing.
        Type("Jo");
        _program.Host.Tap(Card.SaveButton);
        _program.Host.Run(1);
        Assert.Equal((profile.Nick, false, 0), (Card.NickInput.Text, profile.HasCustomNick, continued));

        // The leading space and the exclamation mark are removed, while Polish and Cyrillic
        // letters stay.
        Type(" Łuk!asz Иван");
        _program.Host.Tap(Card.GridItems[4]);
        _program.Host.Tap(Card.SaveButton);
        _program.Host.Run(1);
        Assert.Equal(("Łukasz Иван", 4, 1), (profile.Nick, profile.AvatarKey, continued));

        Get<ProfileEditViewController>().GateFirstEntry("", () => continued++);
        // No frame has run since the call, so the gate must go on directly without showing the
        // card.
        Assert.Equal(2, continued);
    }

    [Fact]
    public void New_points_are_counted_up_and_hold_up_nothing()
    {
        var points = Get<FinalInventory>();
        points.Add<VoyageInventoryItem>(980);
        _program.Host.Run(1.5);
        Assert.NotNull(Scenes.Find<ProfileToastView>());
        // The strip counts neither as a screen nor as a popup, so nothing has to wait for it.
        Assert.Equal((null, false), (Get<ScreenTracker>().ActiveScreen, Get<PopupStack>().HasOpenPopup));

        // More points are added, and bring a new status.
        points.Add<VoyageInventoryItem>(35);
        _program.Host.Run(1);
        Assert.Contains("Silver", LabelsOf(Scenes.Find<ProfileToastView>()!));
        // The strip doesn't lie over the game's name, which comes back after it.
        var head = Scenes.Find<FullscreenButtonLayout>()!.HeaderHolder.Object.Parent!.Get<Group>()!;
        Assert.Equal(0, head.Alpha);
        _program.Host.Run(5);
        Assert.Equal(1, head.Alpha);

        Go(Scene.BonusGame);
        points.Add<VoyageInventoryItem>(35);
        Assert.Null(Scenes.Find<ProfileToastView>());
    }

    /// <summary>
    /// Points that come while the card is open are held back and added up: 10 and 20 appear as one
    /// "+30" after Escape.
    /// </summary>
    [Fact]
    public void New_points_wait_until_no_popup_is_open_and_never_lie_over_the_next_scene()
    {
        var points = Get<FinalInventory>();
        Get<ProfileEditViewController>().GateFirstEntry("", static () => { });
        _program.Host.Run(1);
        points.Add<VoyageInventoryItem>(10);
        points.Add<VoyageInventoryItem>(20);
        _program.Host.Run(1);
        Assert.Null(Scenes.Find<ProfileToastView>());

        _program.Host.Press(Key.Escape);
        _program.Host.Run(2);
        Assert.Contains("+30", LabelsOf(Scenes.Find<ProfileToastView>()!));
        // The game's name was on its way back when the strip came, and stands there after it.
        _program.Host.Run(5);
        Assert.Equal(1, Scenes.Find<FullscreenButtonLayout>()!.HeaderHolder.Object.Get<Group>()!.Alpha);

        points.Add<VoyageInventoryItem>(10);
        _program.Host.Run(1);
        Assert.NotNull(Scenes.Find<ProfileToastView>());
        Get<SceneLoader>().Load(Scene.Game, skipTransition: true);
        // The strip is only 1.3 seconds old here, and the test above still finds one after 1.5, so
        // it must have gone with the scene and not by its own end.
        _program.Host.Run(0.3);
        Assert.Null(Scenes.Find<ProfileToastView>());
    }

    [Fact]
    public void Every_language_leaves_room_for_the_number_of_a_guest_and_has_several_cheers()
    {
        // With the space and eight digits of a guest's name, 7 letters make 16 characters at most.
        const int longestWord = 7;
        foreach (var language in Localization.GetAvailableLanguages())
        {
            Assert.InRange(Localization.GetText("ProfilePlayerName", language).Length, 1, longestWord);
            // The cheers share one text, separated by commas, so a single comma already means two
            // of them.
            Assert.Contains(',', Localization.GetText("StatusCelebrationText", language));
        }
    }

    /// <summary>
    /// In the Persian calendar 25 March 2026 lies in Farvardin 1405, so month and year must change
    /// together.
    /// </summary>
    [Theory]
    [InlineData(Language.English, "March 2026")]
    [InlineData(Language.SpanishLatinAmerica, "March 2026")]
    [InlineData(Language.German, "März 2026")]
    [InlineData(Language.Russian, "март 2026")]
    [InlineData(Language.Persian, "فروردین 1405")]
    public void A_month_and_its_year_come_from_one_calendar(Language language, string text) =>
        Assert.Equal(text, ProfileDateFormatter.MonthYear(new DateTime(2026, 3, 25), language));

    /// <summary>
    /// Gold needs 2500 points a month: 1200 leave a deficit of 1300, and 3000 leave 0, not a
    /// negative number. The days test both edges of the urgency: 20.1 is Safe, 20 and 5 are
    /// Warning, 4.9 is Critical.
    /// </summary>
    [Theory]
    [InlineData(VoyageStatus.Gold, 1200, 20, VoyageStanding.Behind, VoyageStatus.Gold, 1300, VoyageUrgency.Warning)]
    [InlineData(VoyageStatus.Silver, 1200, 20.1, VoyageStanding.Retained, VoyageStatus.Gold, 1300, VoyageUrgency.Safe)]
    [InlineData(VoyageStatus.Silver, 3000, 5, VoyageStanding.Retained, VoyageStatus.Gold, 0, VoyageUrgency.Warning)]
    [InlineData(VoyageStatus.Diamond, 5000, 4.9, VoyageStanding.NewStatus, VoyageStatus.Diamond, 0, VoyageUrgency.Critical)]
    public void The_month_says_what_to_travel_for(
        VoyageStatus status, long monthly, double daysLeft, VoyageStanding standing, VoyageStatus target, long deficit, VoyageUrgency urgency)
    {
        var end = new DateTime(2026, 5, 1);
        var month = ProfileVoyagePresenter.Compute(status, VoyageStatus.Silver, isFirstMonth: false, monthly, new VoyageConfig(), end.AddDays(-daysLeft), end);
        Assert.Equal((standing, target, deficit, urgency), (month.Standing, month.TargetStatus, month.Deficit, month.Urgency));
        Assert.Equal(status == VoyageStatus.Diamond, month.AtMax);
    }

    [Fact]
    public void Opponents_keep_their_portraits_and_never_have_the_players()
    {
        var avatars = Get<AvatarProvider>();
        var keys = new int[5];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = avatars.GetBotAvatarKey(Gender.Female, seed: 7, i, excludeKey: 4);
        // The same seed and index must give the same portrait again. This comes before the sort,
        // which moves the keys to other places.
        Assert.Equal(keys[2], avatars.GetBotAvatarKey(Gender.Female, seed: 7, 2, excludeKey: 4));
        Array.Sort(keys);
        // Five different portraits, with the player's 4 left out.
        Assert.Equal([0, 2, 6, 8, 10], keys);
    }

    public void Dispose() => _program.Dispose();

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    static string LabelsOf(Component view) => string.Join('|', System.Linq.Enumerable.Select(view.Object.AllInChildren<Label>(), static label => label.Text));

    void Go(Scene scene)
    {
        Get<SceneLoader>().Load(scene, skipTransition: true);
        _program.Host.Run(1);
    }

    /// <summary>
    /// Taps the field first, as a player would, then replaces its whole text and lets a frame pass
    /// so that the card can react.
    /// </summary>
    void Type(string nick)
    {
        _program.Host.Tap(Card.NickInput);
        Card.NickInput.Text = nick;
        _program.Host.Frames();
    }
}

/*
 * Plays with the moment at which a view appears under the player's finger. Two tests press at once
 * where a view has just come up by itself and expect nothing to happen, then wait 0.4 and expect
 * the same button to work. The third is the counterpart: a card that the player opened must
 * already close at a tap 0.1 later. Waiting times are thus part of what is tested and can't be
 * changed freely.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Settings;
using Velk.FortuneWheel;
using Velk.FortuneWheel.Standard;
using Velk.Modes.Bonus;
using Velk.Tests.Game.Board;
using Velk.Tests.Live.Wheel;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

/// <summary>What opens by itself under a finger takes no press that was meant for something else.</summary>
public sealed class UnaskedTests
{
    [Fact]
    public void Whoever_swipes_on_when_the_time_is_up_still_has_the_choice()
    {
        using var round = new PlayedLevel(level: 13, scene: Scene.BonusGame);
        var host = round.Program.Host;
        round.Find(round.Session.Level.Words[0]);
        // One large tick uses up the bonus time, and a single frame is enough for the offer to be
        // found below.
        round.Get<BonusTimerService>().Tick(1000);
        host.Frames();
        var button = Scenes.Find<BonusEndGameOfferView>()!.ContinueButton;
        // The swipes run at the height of the button's centre, so that they cross the place where
        // it came up.
        var level = button.Transform.ToWorld(button.Transform.Rect.Center).Y;
        for (var i = 0; i < 3; i++)
        {
            Swipe(-80, 80);
            // From the edge it would close the card.
            Swipe(-185, 0);
        }
        // Six swipes of 0.12 each have taken 0.72 by now, and the round must still wait for an
        // answer.
        Assert.Equal(LevelPhase.Playing, round.Get<BonusLevelController>().Phase);

        host.Run(0.4);
        host.Tap(button);
        host.Run(1);
        Assert.Equal(LevelPhase.Ended, round.Get<BonusLevelController>().Phase);

        void Swipe(float from, float to)
        {
            host.Press(new Vector2(from, level));
            host.Run(0.05);
            host.Move(new Vector2(to, level));
            host.Run(0.05);
            host.Release(new Vector2(to, level));
            host.Run(0.02);
        }
    }

    [Fact]
    public void A_press_on_play_does_not_spin_the_wheel_that_drops_in()
    {
        using var menu = new WheelMenu();
        menu.Host.Skip(TimeSpan.FromDays(1));
        menu.Get<SceneLoader>().Load(Scene.Loader, skipTransition: true);
        menu.Host.Frames(2);
        // Advances frame by frame, so that the first tap comes right after the button turned
        // active and not some time later.
        while (Scenes.Find<RewardedSpinButtonView>() is not { Object.ActiveInHierarchy: true })
            menu.Host.Frames();
        for (var i = 0; i < 8; i++)
        {
            menu.Spin();
            menu.Host.Run(0.05);
        }
        // The free spin is still there, so none of the eight taps was taken for a spin.
        Assert.Equal(StateType.AvailableWithFreeSpin, menu.State.GetState());

        menu.Host.Run(0.4);
        menu.Spin();
        menu.Host.Run(1);
        // Without this second half, a button that ignores all taps would pass too.
        Assert.NotEqual(StateType.AvailableWithFreeSpin, menu.State.GetState());
    }

    [Fact]
    public void What_the_player_has_opened_answers_at_once()
    {
        using var level = new PlayedLevel(level: 57, scene: Scene.Menu);
        level.Program.Host.Run(3);
        level.Program.Host.Tap(Scenes.Find<SettingsMenuButtonView>()!);
        level.Program.Host.Run(0.1);
        level.Program.Host.Tap(Scenes.Find<SettingsView>()!.Card.CloseButton);
        level.Program.Host.Run(0.5);
        Assert.Null(level.Get<ScreenTracker>().ActiveScreen);
    }
}

using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Platform.Store;
using Tervin.Trellan.General;
using Velk.Desktop;
using Velk.FortuneWheel;
using Velk.FortuneWheel.Golden;
using Velk.FortuneWheel.Standard;

namespace Velk.Tests.Live.Wheel;

/// <summary>The game on its second day, in the menu, where the wheel has opened by itself. Ads are watched and purchases paid for at once.</summary>
sealed class WheelMenu : IDisposable
{
    /// <param name="sequence">Where the spins of the day land; drawn anew when nothing is said.</param>
    /// <param name="items">What lies on the slices then.</param>
    /// <param name="phone">The place where the game shows itself as on a phone.</param>
    public WheelMenu(string sequence = "", string items = "", string phone = "")
    {
        Program = new(Composition.Create(phone));
        Program.Host.Run(3);
        (Get<TestController>().CustomSequence, Get<TestController>().CustomInitialItems) = (sequence, items);
        Program.Host.Skip(TimeSpan.FromDays(1));
        Enter();
    }

    public HeadlessProgram Program { get; }

    public HeadlessHost Host => Program.Host;

    public StateManager State => Get<StateManager>();

    public Velk.FortuneWheel.Standard.IState Wheel => State;

    public Controller Controller => Get<Controller>();

    public T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    /// <summary>Comes to the menu and looks at the wheel.</summary>
    public void Enter()
    {
        AdNetwork.Screen = new WatchedAds();
        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.Buy);
        Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        Host.Run(1.5);
        Controller.Open();
        Host.Run(1);
    }

    /// <summary>Only what is on the disk now comes back.</summary>
    public void CutPower()
    {
        Program.CutPower();
        Host.Run(3);
        Enter();
    }

    public void Spin() => Host.Tap(Scenes.Find<RewardedSpinButtonView>()!.Button);

    public void SpinGold() => Host.Tap(Scenes.Find<IAPSpinButtonView>()!.Button);

    public void Dispose() => Program.Dispose();
}

using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Velk.Tests.Toolkit;

namespace Velk.Tests.Live;

/// <summary>A player's weeks with some features, in seconds: hours pass, the language changes, and now and then the program is killed.</summary>
abstract class PassingTime : IDisposable
{
    static readonly RewardType[] Counted = [RewardType.Coin, RewardType.Hint, RewardType.Magnet, RewardType.Fireworks];

    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;
    readonly Type[] _installers;
    readonly Dictionary<RewardType, int> _atFirst;
    int _folders;

    /// <param name="seed">The same one leads the same life.</param>
    /// <param name="begin">When it begins.</param>
    /// <param name="languages">Those in which the player has come far; the last one is spoken.</param>
    /// <param name="installers">The features.</param>
    protected PassingTime(int seed, DateTime begin, Language[] languages, params Type[] installers)
    {
        (Dice, Now, _installers) = (new Random(seed), begin, installers);
        Start(Path.Combine(_home, "0"));
        foreach (var language in languages)
        {
            Languages.SetLanguage(language);
            Run.Get<ProgressTracker>().SkipToLevel(40);
        }
        _atFirst = Counted.ToDictionary(static type => type, Held);
        Settle();
    }

    public int Kills { get; private set; }

    public int LanguageChanges { get; private set; }

    protected Random Dice { get; }

    protected DateTime Now { get; private set; }

    protected ToolkitRun Run { get; private set; } = null!;

    protected SceneServices Services { get; private set; } = null!;

    protected ILanguageService Languages => Run.Get<ILanguageService>();

    public void Dispose()
    {
        Run.Dispose();
        Directory.Delete(_home, recursive: true);
    }

    /// <summary>The program has started, for the first time or after a kill.</summary>
    protected virtual void OnStarted() => Run.Host.Frames();

    protected virtual void Pass(TimeSpan time)
    {
        Now += time;
        Run.Host.Skip(time);
        Run.Host.Frames(2);
        Settle();
    }

    protected void ChangeLanguage()
    {
        LanguageChanges++;
        Languages.SetLanguage(Languages.Current == Language.English ? Language.Turkish : Language.English);
        Run.Host.Frames();
    }

    /// <summary>Ends the program without a farewell and goes on with what is on the disk at this moment.</summary>
    protected virtual void Kill()
    {
        Kills++;
        GoOnAfter(TimeSpan.Zero);
    }

    /// <summary>The program is closed for so long.</summary>
    protected void StayAway(TimeSpan time)
    {
        Settle();
        GoOnAfter(time);
    }

    /// <summary>What these rewards hold beyond what the player has got: nothing, if each was paid once.</summary>
    protected IReadOnlyDictionary<RewardType, int> CompareWith(IEnumerable<string> rewards)
    {
        var due = rewards.SelectMany(RewardStringParser.Parse).ToLookup(static reward => reward.Type, static reward => reward.Count);
        return Counted.ToDictionary(static type => type, type => due[type].Sum() - (Held(type) - _atFirst[type]));
    }

    /// <summary>Waits for the disk: the hours that were skipped took no real time, in which everything would have reached it.</summary>
    protected virtual void Settle()
    {
        Preferences.Save();
        PersistentData.SaveAll();
        SpinWait.SpinUntil(static () => !PersistentData.IsSaving, TimeSpan.FromSeconds(20));
    }

    void GoOnAfter(TimeSpan time)
    {
        var disk = PowerCut.Copy(Run.Folder, Path.Combine(_home, $"{++_folders}"));
        Now += time;
        Run.Dispose();
        Start(disk);
    }

    void Start(string folder)
    {
        Run = new ToolkitRun(folder, Now);
        Services = new SceneServices(_installers);
        OnStarted();
    }

    int Held(RewardType type)
    {
        var item = RewardInventoryTypes.For(type)!;
        return Run.Get<FinalInventory>().Get(item) + Run.Get<ImmediateInventory>().Get(item);
    }
}

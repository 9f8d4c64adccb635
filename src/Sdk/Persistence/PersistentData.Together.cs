using System;
using System.Collections.Generic;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

// What changes together may lie in several files. It travels in the preferences, whose file is replaced whole, until each domain
// has written its own.
public static partial class PersistentData
{
    const string TOGETHER_KEY = "QZL.Together";

    /// <summary>Held while such changes are made, so that no domain is written halfway.</summary>
    static readonly Lock TogetherLock = new();

    static volatile bool _isTogether;

    static Action? _afterTogether;

    /// <summary>The whole content of the domains on their way.</summary>
    static Dictionary<string, string>? _travelling;

    static Dictionary<string, string> Travelling =>
        _travelling ??= QuasselJson.DeserializeOrDefault<Dictionary<string, string>>(Preferences.GetText(TOGETHER_KEY)) ?? [];

    /// <summary>
    /// Makes changes that belong together, in the preferences and in any domain: a reward and the note that it was taken, a finished
    /// level and its coins. They are on the disk when this returns, and after a crash all of them are there or none. Calls within the
    /// action join it. For the main thread only.
    /// </summary>
    public static void SaveTogether(Action changes)
    {
        if (_isTogether)
        {
            changes();
            return;
        }
        try
        {
            lock (TogetherLock)
                Preferences.Save(() => ChangeTogether(changes));
        }
        finally
        {
            var waiting = _afterTogether;
            _afterTogether = null;
            waiting?.Invoke();
        }
    }

    /// <summary>Calls once the changes that are being made together are on the disk; at once when there are none.</summary>
    internal static void AfterTogether(Action action)
    {
        if (_isTogether)
            _afterTogether += action;
        else
            action();
    }

    static void ChangeTogether(Action changes)
    {
        _isTogether = true;
        try
        {
            changes();
        }
        finally
        {
            _isTogether = false;
            SendOff();
        }
    }

    static void SendOff()
    {
        foreach (var domain in Data.Values)
        {
            if (domain.TakeChangedTogether() is { } content)
                Travelling[domain.Name] = content;
        }
        KeepTravelling();
    }

    static void EndTravel(PersistentDataDomain domain, int savedNumber)
    {
        // What has changed together since then is still on its way; and a program that has ended has no say any more.
        if (!domain.IsTravelling || domain.Number != savedNumber || Data.GetValueOrDefault(domain.Name) != domain)
            return;
        domain.IsTravelling = false;
        Travelling.Remove(domain.Name);
        KeepTravelling();
    }

    /// <summary>Brings home what a killed program left on the way.</summary>
    static void FinishTravels()
    {
        foreach (var name in (string[])[.. Travelling.Keys])
            GetDomainData(name);
    }

    static void KeepTravelling()
    {
        if (Travelling.Count > 0)
            Preferences.Set(TOGETHER_KEY, QuasselJson.Serialize(Travelling));
        else
            Preferences.Delete(TOGETHER_KEY);
    }
}

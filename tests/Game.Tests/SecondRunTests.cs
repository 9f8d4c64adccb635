/*
 * Looks for static fields that a run of the game leaves changed, because a second run in the same
 * process would start with them. The test loads the game's assemblies once more into OwnProgram
 * and calls PlayTwice there by reflection. PlayTwice describes the static fields as text, plays,
 * restarts, plays again, and returns those whose text differs. Fields named in Lasting are left
 * out, so a new static field has to be reset at the end of a run or be listed there.
 */
using System;
using System.Collections;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.Loader;
using Tervin.Engine;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

/// <summary>Whoever chooses a shared folder gets a second run in the same process. It must find all as the first one did.</summary>
public sealed class SecondRunTests
{
    /// <summary>
    /// With DeclaredOnly a field is reported under the type that declares it, which is the name
    /// Lasting must use.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What each start sets anew before anybody asks for it, what only counts on, and what stays true for good.</summary>
    const string Lasting = """
        App: Ended IsDevelopment _closingSince _definition
        AppPauseTracker: _lastInternalPauseTime _lastInternalResumeTime _lastUserPauseTime _lastUserResumeTime
        Canvas: _created
        Clock: Frame RealDelta RealTime SeenTime Time _loadedIn
        ComponentHooks: Known
        Computer: Services
        ConnectionTracker: _lastUpdateTime _totalOnlineTime
        DataFolder: IsWritable Path
        DebugConsole: _version
        DevelopmentMonitoringTelemetryCoordinator: _lastCapturedFrameCount
        DeviceLanguage: _current
        ExplorePoster: _printedIn
        Fonts: Known Opened
        FrameMeter: FrameTime
        Icons: Inked
        Input: _lastUsed
        JavaMembers: Methods
        JsonTypes: Usual
        LabelLocalizationExtensions: Alignments
        LayoutGroup: _seenChange
        LoadTimer: _startTime
        NativeBridgeAndroid: _activity _context
        OrientationManager: CurrentOrientation _AutorotateToPortrait _LatestLockState
        PCGRandom: _DefaultInstance
        Preferences: FailingChanged Values _isGood _path
        PrivacyManager: _requiredProgress
        Resources: Folder
        Screen: Changes
        SessionTracker: DailyTimeSpent FirstOpen IsFirstSessionEver IsFirstSessionToday LastBackgroundLength PreviousSubsessionEnd SessionLength SessionStart SubsessionLength SubsessionStart TotalTimeSpent _lastPlayed
        Stamps: Paper
        TextLayout: Reader
        TypeInfoExtensions: AdminMethods AdminValues Resolutions
        WordSet: Known
        """;

    /// <summary>
    /// Names the assemblies that are searched and that OwnProgram loads afresh. Describe also looks
    /// inside objects only if their type comes from one of these.
    /// </summary>
    static readonly string[] Floors =
    [
        "Tervin.Engine", "Palvo.Core", "Tervin.Platform", "Quassel.Core", "Quassel.Android", "Palvo.Quassel", "Quassel.CommonEvents.Core",
        "Trellan", "Velk.Game", "Velk.Live", "Velk",
    ];

    [Fact]
    public void Two_runs_leave_nothing_behind_that_a_third_could_take_for_its_own()
    {
        // Other tests have run in this process: only a program of its own shows what a run finds and what it leaves.
        var left = new OwnProgram().LoadFromAssemblyName(typeof(SecondRunTests).Assembly.GetName())
            .GetType(typeof(SecondRunTests).FullName!)!.GetMethod(nameof(PlayTwice), Declared)!.CreateDelegate<Func<string>>()();
        Assert.True(left == "", $"App.Ended should reset these, unless each start does:\n{left}");
    }

    /// <summary>
    /// Returns plain text because types loaded by OwnProgram differ from the same types outside it,
    /// while string is shared by both.
    /// </summary>
    static string PlayTwice()
    {
        // The query is not run here but each time it is enumerated: once for the state before and
        // once more for the state after.
        var values = from floor in Floors
                     from type in AssemblyLoadContext.GetLoadContext(typeof(SecondRunTests).Assembly)!.LoadFromAssemblyName(new AssemblyName(floor)).GetTypes()
                     where !type.ContainsGenericParameters && !type.Name.StartsWith('<')
                     from field in type.GetFields(Declared)
                     where field.IsStatic && !field.IsLiteral
                     where !IsLasting(type.Name, NameOf(field))
                     select (Name: $"{type.Name}: {NameOf(field)}", Value: Describe(field.GetValue(null)));
        // Takes the first state. Reading a field also runs the static initializers it depends on,
        // so they do not show up later as changes.
        var untouched = values.ToList();
        using (var program = new HeadlessProgram(Composition.Create("US"), new AppOptions { IsDevelopment = true }))
        {
            PlayAbout(program.Host);
            program.Restart();
            PlayAbout(program.Host);
        }
        // The program is disposed by now, so its clean-up has had its chance. Zip enumerates the
        // query again and pairs by position, which needs the same fields in the same order.
        return string.Join('\n', untouched.Zip(values)
            .Where(static pair => pair.First.Value != pair.Second.Value)
            .Select(static pair => $"{pair.First.Name} was {pair.First.Value} and is {pair.Second.Value}"));
    }

    static void PlayAbout(HeadlessHost host)
    {
        host.Run(3);
        // The same seed for both runs gives them the same sequence of choices.
        var random = new Random(5);
        for (var i = 0; i < 100; i++)
        {
            RandomPlayTests.Act(host, random);
            host.Frames(random.Next(30));
        }
        host.Close();
    }

    /// <summary>
    /// The colon and space keep "App" from matching the line of AppPauseTracker, and splitting at
    /// spaces compares whole field names.
    /// </summary>
    static bool IsLasting(string type, string field) =>
        Lasting.Split('\n').Any(line => line.StartsWith(type + ": ", StringComparison.Ordinal) && line.Split(' ').Contains(field));

    /// <summary>
    /// The field behind an automatic property, such as "&lt;Path&gt;k__BackingField", splits into
    /// an empty part, "Path" and a rest, so the property's name is used. Other names stay as they
    /// are.
    /// </summary>
    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is ["", var property, ..] ? property : field.Name;

    /// <summary>
    /// Turns a value into text that can be compared after the object itself has changed. Strings
    /// are caught as IConvertible before they could count as sequences. Elements are sorted, so a
    /// set in another order is no difference. The depth ends cycles, and at 0 only the type name is
    /// left.
    /// </summary>
    static string Describe(object? value, int depth = 2) => value switch
    {
        null => "none",
        IConvertible plain => plain.ToString(CultureInfo.InvariantCulture),
        Delegate listeners => $"{listeners.GetInvocationList().Length} listeners",
        IEnumerable all when depth > 0 => $"[{string.Join(", ", all.Cast<object?>().Select(one => Describe(one, depth - 1)).Order(StringComparer.Ordinal))}]",
        _ when depth > 0 && Floors.Contains(value.GetType().Assembly.GetName().Name) =>
            string.Join(", ", value.GetType().GetFields(Declared).Where(static field => !field.IsStatic).Select(field => Describe(field.GetValue(value), depth - 1))),
        _ => value.GetType().Name,
    };

    /// <summary>The program once more, with statics of its own.</summary>
    sealed class OwnProgram() : AssemblyLoadContext("own program", isCollectible: true)
    {
        /// <summary>
        /// Null leaves the assembly to the default context, so the system libraries are shared,
        /// while the game and these tests get fresh statics.
        /// </summary>
        protected override Assembly? Load(AssemblyName name) =>
            Floors.Append(typeof(SecondRunTests).Assembly.GetName().Name).Contains(name.Name)
                ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll"))
                : null;
    }
}

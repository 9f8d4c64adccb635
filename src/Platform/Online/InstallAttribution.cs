using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for a service that knows which campaign has brought a player. It has no connection: what it is told goes to a file that
/// never leaves this computer, and it answers that nobody was brought by a campaign, unless a test names one.
/// </summary>
public static class InstallAttribution
{
    /// <summary>Where such a service would listen.</summary>
    public const string StandardHost = "attribution.invalid";

    const string NoCampaign = """{"af_status":"Organic"}""";

    static ReportFile? _file;
    static IAttributionListener? _listener;
    static bool _logsAnswers;

    static InstallAttribution() => App.Ended += static () =>
    {
        _file = null;
        _listener = null;
        _logsAnswers = false;
        (Obstacle, Campaign, Host, UninstallToken) = (null, NoCampaign, StandardHost, "");
    };

    /// <summary>What keeps the service from answering; none when all is well.</summary>
    public static string? Obstacle { get; set; }

    /// <summary>JSON: what is known about the campaign.</summary>
    public static string Campaign { get; set; } = NoCampaign;

    /// <summary>Noted, and never called.</summary>
    public static string Host { get; private set; } = StandardHost;

    /// <summary>By which the service would notice that the program is gone. Whoever has it can write to this installation: it stands in no report.</summary>
    public static string UninstallToken { get; private set; } = "";

    /// <summary>The service's name for this installation.</summary>
    public static string InstallId => OnlineServices.InstallationId;

    public static void SetHost(string prefix, string name)
    {
        var host = prefix == "" ? name : $"{prefix}.{name}";
        if (host == Host)
            return;
        Host = host;
        Write($"host {host}");
    }

    /// <summary>Prepares the service.</summary>
    /// <param name="listener">Hears its answers.</param>
    public static void Open(AttributionOptions options, IAttributionListener listener)
    {
        _listener = listener;
        _logsAnswers = options.LogsAnswers;
        Write($"opened consent={options.CollectsConsent} wait={options.LongestWait} store={options.ForeignStore}");
    }

    /// <summary>Begins to follow this installation; soon the service answers where it came from.</summary>
    public static void Start() => Tweens.Call(0, Answer).InRealTime();

    public static void LogEvent(string name, IReadOnlyDictionary<string, string?> parameters) => Write($"event {name} {ReportFile.Pairs(parameters)}");

    /// <summary>Counts what one view of an ad has brought in.</summary>
    public static void LogAdRevenue(string network, string mediation, double revenue, string currency, IReadOnlyDictionary<string, string?> extra) =>
        Write(string.Create(
            CultureInfo.InvariantCulture,
            $"ad network={network} mediation={mediation} revenue={(float)revenue} currency={currency} {ReportFile.Pairs(extra)}"));

    public static void SetUninstallToken(string token) => UninstallToken = token;

    /// <summary>For phones whose tokens are no texts.</summary>
    public static void SetUninstallToken(byte[] token) => UninstallToken = Convert.ToHexString(token);

    /// <summary>Notes an answer, where whoever tries the program out wants to read it.</summary>
    public static void Log(string name, string text)
    {
        if (_logsAnswers)
            Write($"log {name} {text}");
    }

    static void Answer()
    {
        if (Obstacle is { } obstacle)
            _listener?.onConversionDataFail(obstacle);
        else
            _listener?.onConversionDataSuccess(Campaign);
    }

    static void Write(string line)
    {
        if (Obstacle == null)
            (_file ??= new ReportFile("attribution.log")).Write(line);
    }
}

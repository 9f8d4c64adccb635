using System;
using System.Collections;
using Tervin.Engine;

namespace Tervin.Platform.Help;

/// <summary>
/// Stands in for an online help centre: answers from the articles in the content. Tests can let it fail, or answer late.
/// </summary>
public static class HelpService
{
    /// <summary>Where the articles link to each other. Nobody ever answers at such an address.</summary>
    public const string Address = "https://guide.invalid";

    static HelpService() => App.Ended += static () => (Fails, AnswerTime) = (false, 0);

    /// <summary>Whether what is asked from now on gets no result.</summary>
    public static bool Fails { get; set; }

    /// <summary>Seconds until whoever asks from now on has an answer.</summary>
    public static double AnswerTime { get; set; }

    /// <summary>Asks a book something, in steps for a routine. Without waiting the answer is there after the first.</summary>
    public static IEnumerator Ask<T>(string locale, Func<HelpBook, T?> question, Action<HelpAnswer<T>> answer) where T : class
    {
        var (fails, end) = (Fails, Clock.RealTime + AnswerTime);
        while (Clock.RealTime < end)
            yield return null;
        var result = fails ? null : question(HelpBook.Open(locale));
        answer(new HelpAnswer<T>(result, result == null ? fails ? "ServiceUnavailable" : "RecordNotFound" : ""));
    }

    /// <summary>The first thing to ask. An application that the service does not know gets an error.</summary>
    public static IEnumerator Connect(string address, string appId, string clientId, string locale, Action<HelpAnswer<HelpSettings>> answer) =>
        Ask(locale, _ => address == "" || appId == "" || clientId == "" ? null : new HelpSettings(address, IsEnabled: true, locale), answer);
}

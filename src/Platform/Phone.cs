using System.Text.RegularExpressions;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Lets the program show itself for one run as on a phone somewhere, with everything that stays quiet on a computer because nobody
/// stands behind it.
/// </summary>
public static partial class Phone
{
    static Phone() => App.Ended += static () => Place = "";

    /// <summary>A country such as "DE", or one with its region, such as "US-CA"; empty on a computer.</summary>
    public static string Place { get; set; } = "";

    public static bool IsShown => Place != "";

    public static string Country => Place.Split('-')[0];

    public static string Region => Place.Split('-') is [_, var region] ? region : "";

    public static bool IsPlace(string text) => PlaceForm().IsMatch(text);

    [GeneratedRegex(@"^[A-Z]{2}(-[A-Z0-9]{1,3})?\z")]
    private static partial Regex PlaceForm();
}

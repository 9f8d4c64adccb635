using System;
using Tervin.Engine;
using Tervin.Platform.Notices;

namespace Velk.Desktop;

/// <summary>What may be said on the command line.</summary>
/// <param name="Program">What the engine is told.</param>
/// <param name="Phone">The place where the game shows itself as on a phone; empty on a computer.</param>
/// <param name="CloudFolder">The folder that the player's computers share from now on; none leaves it as it is.</param>
sealed record Options(AppOptions Program, string Phone, string? CloudFolder = null)
{
    public const string Help = """
        Velk, a word puzzle game.
          --data FOLDER    keep progress there instead of in your own data folder
          --content FOLDER take levels, pictures and texts from there
          --shared FOLDER  go on there with the journey of your other computers (each language has its own); "" for no folder
          --offline        play as if there were no internet
          --phone PLACE    show what is quiet on a computer, such as ads, as on a phone in a place: US, US-CA, DE
          --development    show what helps developers
        Alone:
          velk://…         follow a link
          --keys           list all that is stored, and what of it goes along to another computer
          --register       let the system open velk:// links with this program, and --unregister no longer
        """;

    const string LinkStart = "velk:";

    /// <summary>The chosen options; none, with a word of help, when one is not understood.</summary>
    public static Options? Read(string[] arguments)
    {
        // Any page on the web can send a link, with whatever it likes behind it: beside one, nothing else counts.
        if (Array.Find(arguments, static argument => argument.StartsWith(LinkStart, StringComparison.OrdinalIgnoreCase)) is { } link)
            return new Options(new AppOptions { Request = link }, Phone: "");
        var options = new AppOptions();
        var phone = "";
        string? cloudFolder = null;
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--data" when i + 1 < arguments.Length:
                    options = options with { DataFolder = arguments[++i] };
                    break;
                case "--content" when i + 1 < arguments.Length:
                    options = options with { ContentFolder = arguments[++i] };
                    break;
                case "--shared" when i + 1 < arguments.Length:
                    cloudFolder = arguments[++i];
                    break;
                case "--offline":
                    options = options with { IsOnline = false };
                    break;
                case "--phone" when i + 1 < arguments.Length:
                    phone = arguments[++i];
                    if (!Tervin.Platform.Phone.IsPlace(phone))
                        return Refuse($"--phone {phone}");
                    break;
                case "--development":
                    options = options with { IsDevelopment = true };
                    break;
                case ReminderTimer.ClickedOption when i + 1 < arguments.Length:
                    options = options with { Request = NoticeCenter.RequestFor(arguments[++i]) };
                    break;
                default:
                    return Refuse(arguments[i]);
            }
        }
        return new Options(options, phone, cloudFolder);
    }

    static Options? Refuse(string argument)
    {
        Console.Error.WriteLine($"\"{argument}\" is not understood.\n{Help}");
        return null;
    }
}

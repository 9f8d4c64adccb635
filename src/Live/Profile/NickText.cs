using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>Writes a name in the direction of its own letters, whatever language the game speaks.</summary>
public static class NickText
{
    public static void SetNick(this Label label, string nick)
    {
        var script = ScriptOf(nick);
        label.ApplyRtlState(Localization.GetLanguage());
        label.Text = LabelLocalizationExtensions.Shape(nick, script);
        label.SetDirection(script);
    }

    /// <summary>Turns a field towards what is being written in it.</summary>
    internal static void FollowNick(this TextField field)
    {
        field.Label.ApplyRtlState(Localization.GetLanguage());
        field.Label.SetDirection(ScriptOf(field.Text));
    }

    static void SetDirection(this Label label, Language script) => label.Style = label.Style with { IsRightToLeft = script.IsRtl() };

    /// <summary>A language that is written in the same direction.</summary>
    static Language ScriptOf(string nick) =>
        nick.Any(static letter => letter is >= '\u0600' and <= '\u08FF') ? Language.Arabic
        : nick.Any(static letter => letter is >= '\u0590' and < '\u0600') ? Language.Hebrew
        : Language.English;
}

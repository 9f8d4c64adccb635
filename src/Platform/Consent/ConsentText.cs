using System;

namespace Tervin.Platform;

/// <summary>Writes a player's answer as advertisers read it: numbers of so many bits, one after the other, in letters.</summary>
public static class ConsentText
{
    const int Purposes = 24;
    const int AllPurposes = (1 << 10) - 1;

    /// <summary>The bit at which the purposes begin that the player has agreed to.</summary>
    const int FirstPurpose = 152;

    public static string Write(bool allowsAll, DateTime now)
    {
        var bits = new byte[33];
        var end = 0;
        var time = (long)(now - DateTime.UnixEpoch).TotalMilliseconds / 100;
        Add(2, 6);
        Add(time, 36);
        Add(time, 36);
        // The platform's own number, version and screen.
        Add(300, 12);
        Add(1, 12);
        Add(1, 6);
        AddLetters("EN");
        // Versions of the lists of vendors and of the rules.
        Add(1, 12);
        Add(4, 6);
        // Only for this game, in the usual words, without special features.
        Add(1, 1);
        Add(0, 1);
        Add(0, 12);
        // The ten purposes; what advertisers may do without asking; where the game is from.
        Add(allowsAll ? AllPurposes << (Purposes - 10) : 0, Purposes);
        Add(0, Purposes);
        Add(0, 1);
        AddLetters("DE");
        // No vendors one by one, and no limits on any.
        Add(0, 17);
        Add(0, 17);
        Add(0, 12);
        return Convert.ToBase64String(bits, 0, (end + 7) / 8).TrimEnd('=').Replace('+', '-').Replace('/', '_');

        void Add(long value, int count)
        {
            for (var i = count - 1; i >= 0; i--, end++)
                bits[end / 8] |= (byte)(((value >> i) & 1) << (7 - end % 8));
        }

        void AddLetters(string letters)
        {
            foreach (var letter in letters)
                Add(letter - 'A', 6);
        }
    }

    /// <summary>Whether an answer that was written here allows everything; none when there is no answer.</summary>
    public static bool? AllowsAll(string text)
    {
        if (text == "")
            return null;
        var data = Convert.FromBase64String(text.Replace('-', '+').Replace('_', '/') + new string('=', (4 - text.Length % 4) % 4));
        return (data[FirstPurpose / 8] & (1 << (7 - FirstPurpose % 8))) != 0;
    }
}

/*
 * Lays out JSON text anew, one character at a time and without parsing it: one class adds line
 * breaks and tabs, the other drops blanks. Both pass their characters to a StringTracker of their
 * own, which remembers whether the scan stands inside a string, so that text in quotes is copied
 * unchanged. The tracker depends on seeing the characters in order, none left out and none twice.
 */
using System.Text;

namespace Tervin.Quassel.Tools;

partial class QuasselJson
{
    static class Prettifier
    {
        public static string Execute(string json)
        {
            var text = new StringBuilder(json.Length * 2);
            var strings = new StringTracker();
            var depth = 0;
            foreach (var character in json)
            {
                if (strings.Covers(character))
                {
                    text.Append(character);
                    continue;
                }
                switch (character)
                {
                    // The depth rises before the tabs are added, so the first item stands one
                    // level in; {} becomes a brace, a line with one tab, and a brace on the next.
                    case '{' or '[':
                        text.Append(character).Append('\n').Append('\t', ++depth);
                        break;
                    case '}' or ']':
                        // A stray bracket must not push the rest out of the page.
                        depth = depth == 0 ? 0 : depth - 1;
                        text.Append('\n').Append('\t', depth).Append(character);
                        break;
                    case ',':
                        text.Append(",\n").Append('\t', depth);
                        break;
                    case ':':
                        text.Append(": ");
                        break;
                    default:
                        text.Append(character);
                        break;
                }
            }
            return text.ToString();
        }
    }

    static class Uglifier
    {
        public static string Execute(string json)
        {
            var text = new StringBuilder(json.Length);
            var strings = new StringTracker();
            foreach (var character in json)
            {
                // Covers must stay the first operand: it moves the tracker on and so has to run
                // for blanks too.
                if (strings.Covers(character) || character is not (' ' or '\t' or '\n'))
                    text.Append(character);
            }
            return text.ToString();
        }
    }

    /// <summary>Follows a JSON text and knows which characters belong to a string, its quotes included.</summary>
    struct StringTracker
    {
        bool _isInside;
        bool _isEscaped;

        public bool Covers(char character)
        {
            if (character == '"' && !_isEscaped)
            {
                _isInside = !_isInside;
                return true;
            }
            // Of two backslashes the second is itself escaped and escapes nothing, so in "a\\" the
            // last quote still closes the string.
            _isEscaped = _isInside && !_isEscaped && character == '\\';
            return _isInside;
        }
    }
}

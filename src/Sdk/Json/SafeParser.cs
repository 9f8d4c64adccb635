using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

partial class QuasselJson
{
    /// <summary>
    /// Reads a text leniently: commas may be missing or doubled, words may be capitalised, and what follows the first whole
    /// value is ignored.
    /// </summary>
    internal ref struct SafeParser
    {
        readonly string _json;
        readonly JsonTree _tree;
        int _position;
        int _depth;

        SafeParser(string json, JsonTree tree)
        {
            _json = json;
            _tree = tree;
        }

        enum Token
        {
            /// <summary>
            /// Blanks up to the end of the text, or an unknown word. Kept apart from Null because
            /// None makes an array give up, while null is an ordinary element.
            /// </summary>
            None,
            CurlyOpen,
            CurlyClose,
            SquaredOpen,
            SquaredClose,
            Colon,
            Comma,
            String,
            Number,
            True,
            False,
            Null,
        }

        public static JsonObject Execute(string? json)
        {
            using var tree = Read(json);
            return tree.ToJsonObject(0);
        }

        /// <summary>
        /// The caller owns the tree and must dispose of it; only when parsing throws is that done
        /// here. Null and empty text still yield one Absent node, so there is a root to convert.
        /// </summary>
        public static JsonTree Read(string? json)
        {
            var tree = new JsonTree(json ?? "");
            try
            {
                if (string.IsNullOrEmpty(json))
                {
                    tree.Add(JsonKind.Absent);
                    return tree;
                }
                var parser = new SafeParser(json, tree);
                parser.ParseByToken(parser.NextToken());
                return tree;
            }
            catch
            {
                tree.Dispose();
                throw;
            }
        }

        void ParseByToken(Token token)
        {
            switch (token)
            {
                case Token.CurlyOpen:
                    ParseObject();
                    break;
                case Token.SquaredOpen:
                    ParseArray();
                    break;
                case Token.String:
                    ParseString();
                    break;
                case Token.Number:
                    ParseNumber();
                    break;
                case Token.True:
                    _tree.Add(JsonKind.True);
                    break;
                case Token.False:
                    _tree.Add(JsonKind.False);
                    break;
                // null, unknown words and misplaced punctuation end up as Absent, so that a name
                // in an object still gets a node as its value.
                default:
                    _tree.Add(JsonKind.Absent);
                    break;
            }
        }

        /// <summary>
        /// Names and values are added in turn, each name as a text node right before its value;
        /// DictionaryType relies on this when it takes name + 1 as the value.
        /// </summary>
        void ParseObject()
        {
            var start = Enter(JsonKind.Object);
            while (true)
            {
                var token = NextToken();
                if (token == Token.Comma)
                    continue;
                if (token == Token.CurlyClose)
                {
                    Leave(start);
                    return;
                }
                if (token == Token.None)
                    break;

                ParseString();
                if (NextToken() != Token.Colon)
                    break;
                _position++;
                ParseByToken(NextToken());
            }
            // _position stays where the trouble was found, so a container around this one reads on
            // from there: {"a" 1} stops at the 1.
            GiveUp(start);
        }

        void ParseArray()
        {
            var start = Enter(JsonKind.Array);
            while (true)
            {
                var token = NextToken();
                if (token == Token.Comma)
                    continue;
                if (token == Token.SquaredClose)
                {
                    Leave(start);
                    return;
                }
                // Nothing would ever step over a colon here.
                if (token is Token.None or Token.Colon)
                    break;
                ParseByToken(token);
            }
            GiveUp(start);
        }

        /// <summary>
        /// Steps over the opening bracket and returns the index of the container's node, which must
        /// go to Leave or GiveUp once to keep _depth balanced. The 256th level is still accepted,
        /// the 257th throws.
        /// </summary>
        int Enter(JsonKind kind)
        {
            if (++_depth > DeepestNesting)
                throw new FormatException($"The JSON text is nested deeper than {DeepestNesting} levels.");
            _position++;
            return _tree.Add(kind);
        }

        void Leave(int start)
        {
            _depth--;
            _tree.Close(start);
        }

        void GiveUp(int start)
        {
            _depth--;
            _tree.Withdraw(start);
        }

        void ParseString()
        {
            if (_position == _json.Length)
                throw Truncated();

            // Only the start, the length and whether a backslash occurred are recorded; nothing is
            // decoded here. For "a\"b" at position 0, start is 1, the scan stops at 2, SkipEscape
            // moves to 4, the closing quote is found at 5 and the length is 4.
            var start = ++_position;
            var isEscaped = false;
            while (true)
            {
                var distance = _json.AsSpan(_position).IndexOfAny('"', '\\');
                if (distance < 0)
                {
                    // Without a closing quote the rest of the text counts as the string; an
                    // enclosing container then throws on its next token.
                    _position = _json.Length;
                    _tree.AddText(start, _position - start, isEscaped);
                    return;
                }
                _position += distance;
                if (_json[_position] == '"')
                {
                    _tree.AddText(start, _position++ - start, isEscaped);
                    return;
                }
                isEscaped = true;
                SkipEscape();
            }
        }

        void SkipEscape()
        {
            // Passing the backslash together with the character after it keeps an escaped quote
            // from ending the string. After a backslash at the very end, ParseString treats the
            // string as unclosed.
            _position++;
            if (_position == _json.Length || _json[_position++] != 'u')
                return;
            if (_json.Length - _position < 4)
                throw Truncated();
            for (var end = _position + 4; _position < end; _position++)
            {
                if (!char.IsAsciiHexDigit(_json[_position]))
                    throw new FormatException($"\"{_json[_position]}\" at position {_position} of the JSON text is no hexadecimal digit.");
            }
        }

        void ParseNumber()
        {
            // Most numbers are short and whole.
            var position = _position;
            var isNegative = _json[position] == '-';
            if (isNegative)
                position++;
            var start = position;
            var value = 0L;
            // Eighteen digits cannot overflow a long, so no check is needed. A 19th digit, a point
            // or an exponent is no word break and sends the number, from its unmoved _position, to
            // the slower path: 12.5 stops at the point.
            while (position < _json.Length && position - start < 18 && char.IsAsciiDigit(_json[position]))
                value = value * 10 + (_json[position++] - '0');
            if (position > start && (position == _json.Length || IsWordBreak(_json[position])))
            {
                _position = position;
                _tree.AddInteger(isNegative ? -value : value);
                return;
            }
            ParseNumber(NextWord());
        }

        /// <summary>
        /// Words with a point or exponent become floats, whole ones above long.MaxValue unsigned,
        /// such as 9223372036854775808, and the rest integers; a word that cannot be read, like
        /// 12abc, becomes 0.
        /// </summary>
        readonly void ParseNumber(ReadOnlySpan<char> word)
        {
            var culture = CultureInfo.InvariantCulture;
            if (word is "NaN" or "Infinity" or "-Infinity" || word.ContainsAny('.', 'e', 'E'))
                _tree.AddFloat(double.TryParse(word, NumberStyles.Any, culture, out var real) ? real : 0);
            else if (ulong.TryParse(word, NumberStyles.None, culture, out var large) && large > long.MaxValue)
                _tree.AddUnsigned(large);
            else
                _tree.AddInteger(long.TryParse(word, NumberStyles.Any, culture, out var whole) ? whole : 0);
        }

        /// <summary>
        /// At the very end it throws, but blanks running to the end give None: [1 throws, while [1
        /// followed by a space makes the array give up.
        /// </summary>
        Token NextToken()
        {
            if (_position == _json.Length)
                throw Truncated();
            while (char.IsWhiteSpace(_json[_position]))
            {
                if (++_position == _json.Length)
                    return Token.None;
            }
            switch (_json[_position])
            {
                case '"':
                    return Token.String;
                case ',':
                    _position++;
                    return Token.Comma;
                case '-' or (>= '0' and <= '9'):
                    return Token.Number;
                case ':':
                    return Token.Colon;
                case '[':
                    return Token.SquaredOpen;
                case ']':
                    _position++;
                    return Token.SquaredClose;
                case '{':
                    return Token.CurlyOpen;
                case '}':
                    _position++;
                    return Token.CurlyClose;
                default:
                    return NextWordToken();
            }
        }

        Token NextWordToken()
        {
            var start = _position;
            switch (NextWord())
            {
                case "true" or "True":
                    return Token.True;
                case "false" or "False":
                    return Token.False;
                case "null" or "Null":
                    return Token.Null;
                case "NaN" or "Infinity":
                    // ParseNumber reads the word again, so the position must go back to its start.
                    _position = start;
                    return Token.Number;
                default:
                    return Token.None;
            }
        }

        ReadOnlySpan<char> NextWord()
        {
            var start = _position;
            while (_position < _json.Length && !IsWordBreak(_json[_position]))
                _position++;
            return _json.AsSpan(start, _position - start);
        }

        static bool IsWordBreak(char character) =>
            character is '{' or '}' or '[' or ']' or ',' or ':' or '"' || char.IsWhiteSpace(character);

        static FormatException Truncated() => new("The JSON text ends in the middle of a value.");
    }
}

/*
 * Builds JSON text in a char buffer rented from the shared pool. Execute looks up the JsonType for
 * the runtime type of the value and lets it write itself through Add, AddText, Open and Close;
 * nested values go into the same instance, so _depth counts across them. _length marks the end of
 * the written part, and what lies beyond it in _buffer is leftover. Grow may swap the buffer, so a
 * span taken from it is good only until the next call that adds.
 */
using System;
using System.Buffers;
using System.Globalization;
using System.Reflection;

namespace Tervin.Quassel.Tools;

partial class QuasselJson
{
    /// <summary>Collects the text of one value.</summary>
    internal sealed class Serializer
    {
        static readonly SearchValues<char> Plain = SearchValues.Create(PlainCharacters());

        char[] _buffer = ArrayPool<char>.Shared.Rent(1024);
        int _length;
        int _depth;

        public static string Execute(object? obj, BindingFlags bindingFlags)
        {
            if (obj == null)
                return "null";

            var output = new Serializer();
            try
            {
                JsonTypes.With(bindingFlags).Of(obj.GetType()).WriteAny(output, obj, announceIn: null);
                // The text is copied out before the finally block hands the buffer back, after
                // which other renters may overwrite it.
                return new string(output._buffer, 0, output._length);
            }
            finally
            {
                ArrayPool<char>.Shared.Return(output._buffer);
            }
        }

        public void Add(char character)
        {
            if (_length == _buffer.Length)
                Grow(1);
            _buffer[_length++] = character;
        }

        public void Add(ReadOnlySpan<char> text)
        {
            text.CopyTo(Room(text.Length));
            _length += text.Length;
        }

        public void Add<T>(T number, ReadOnlySpan<char> format = default) where T : ISpanFormattable
        {
            int written;
            // TryFormat fails when the number does not fit, so the buffer grows until it does;
            // _length moves only after success.
            while (!number.TryFormat(_buffer.AsSpan(_length), out written, format, CultureInfo.InvariantCulture))
                Grow(32);
            _length += written;
        }

        /// <summary>Adds a text in quotes, in plain ASCII.</summary>
        public void AddText(ReadOnlySpan<char> text)
        {
            Add('"');
            while (text.Length > 0)
            {
                // Runs of plain characters are copied whole: for a"b that is a, then \" and then
                // b.
                var special = text.IndexOfAnyExcept(Plain);
                if (special < 0)
                    special = text.Length;
                Add(text[..special]);
                if (special == text.Length)
                    break;
                AddEscaped(text[special]);
                text = text[(special + 1)..];
            }
            Add('"');
        }

        /// <summary>Begins a value that holds others.</summary>
        public void Open(char bracket)
        {
            if (++_depth > DeepestNesting)
                throw new InvalidOperationException($"Values lie in each other deeper than {DeepestNesting} levels. Does one hold itself?");
            Add(bracket);
        }

        public void Close(char bracket)
        {
            _depth--;
            Add(bracket);
        }

        void AddEscaped(char character)
        {
            var letter = character switch
            {
                '\b' => 'b',
                '\t' => 't',
                '\n' => 'n',
                '\f' => 'f',
                '\r' => 'r',
                '"' or '\\' => character,
                _ => '\0',
            };
            Add('\\');
            Add(letter == '\0' ? 'u' : letter);
            if (letter == '\0')
                Add((int)character, "x4");
        }

        Span<char> Room(int count)
        {
            if (_buffer.Length - _length < count)
                Grow(count);
            return _buffer.AsSpan(_length);
        }

        void Grow(int count)
        {
            // Doubling keeps growth rare, and the second operand makes one long text fit at once;
            // Rent may return more than asked, never less.
            var larger = ArrayPool<char>.Shared.Rent(Math.Max(_buffer.Length * 2, _length + count));
            _buffer.AsSpan(0, _length).CopyTo(larger);
            ArrayPool<char>.Shared.Return(_buffer);
            _buffer = larger;
        }

        static string PlainCharacters()
        {
            var characters = "";
            for (var character = ' '; character <= '~'; character++)
                characters += character is '"' or '\\' ? "" : character;
            return characters;
        }
    }
}

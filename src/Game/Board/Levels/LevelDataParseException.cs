using System;

namespace Velk.Board.Levels;

/// <summary>Says what is wrong with a level file, and where.</summary>
public sealed class LevelDataParseException(string message) : Exception(message);

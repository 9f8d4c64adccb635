/*
 * Builds a new list on each call from the words of the session's level, with their best-word
 * marks.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Session;

public sealed class LevelWordsProvider : ILevelWordsProvider
{
    [Resolve] readonly LevelSessionTracker _session = null!;

    public IReadOnlyList<LevelWordInfo> GetCurrentLevelWords() =>
        [.. _session.Level.Words.Select(word => new LevelWordInfo(word.Word, word.IsBestWord))];
}

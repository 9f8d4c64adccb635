/*
 * Fills the empty cells of a board from a generator seeded by the level and the grid size. Fill
 * resolves the dictionary key, loads the alphabet and dictionary, asks the subclass for letters
 * and weights, and turns them into a LetterPool with running sums and rare letters. It then
 * shuffles the empty cells and hands them one by one to PlaceLetter. One generator serves first
 * the shuffles and then the draws, so an added, dropped or moved use of it changes the boards of
 * existing levels.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Filling;

/// <summary>
/// Fills a board with letters that the level itself decides: the same level has the same letters everywhere.
/// It avoids second copies of the level's words, words that must never appear, and three equal letters in a row.
/// </summary>
public abstract partial class FillerProviderBase : IFillerProvider
{
    const string FALLBACK_DICT_KEY = "EN";
    const string FallbackAlphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    const int RareLetterCount = 10;
    const int MaxDraws = 100;

    /// <summary>
    /// Each service may be null: without _alphabets the Latin capitals count equally, and without
    /// _languageService the key is EN.
    /// </summary>
    [Resolve(false)] readonly DictionaryService? _dictionary;
    [Resolve(false)] readonly AlphabetService? _alphabets;
    [Resolve(false)] readonly ILanguageService? _languageService;
    bool _warnedMissingKey;

    public virtual void Fill(LevelData level, char[,] grid)
    {
        ArgumentNullException.ThrowIfNull(level);
        ArgumentNullException.ThrowIfNull(grid);
        var cols = grid.GetLength(0);
        var rows = grid.GetLength(1);
        var rng = new PCGRandom(ComputeFillSeed(level, cols, rows));
        var dictKey = ResolveDictKey();
        _alphabets?.Load();
        if (_dictionary is { IsLoaded: false })
            _dictionary.Load(dictKey);

        BuildLetterDistribution(level, dictKey, _alphabets, out var letters, out var weights);
        // An empty pool would break PickWeighted, which reads the last sum.
        if (letters.Length == 0)
            (letters, weights) = (FallbackAlphabet.ToCharArray(), UniformOnes(FallbackAlphabet.Length));
        var pool = new LetterPool(letters, BuildCumulative(weights), ComputeRareLetters(letters, weights, RareLetterCount));
        var index = BuildWordIndex(level.Words);
        foreach (var cell in OrderEmptyCells(grid, cols, rows, rng))
            PlaceLetter(grid, index, pool, cell.X, cell.Y, rng);
    }

    /// <summary>Which letters the level draws from, and how often each comes up.</summary>
    protected abstract void BuildLetterDistribution(
        LevelData level, string dictKey, AlphabetService? alphabets, out char[] letters, out int[] weights);

    /// <summary>The language's letters with their weights; the Latin capitals where no alphabet is known.</summary>
    protected static (char[] Letters, int[] Weights) AlphabetWeights(string dictKey, AlphabetService? alphabets)
    {
        var letters = alphabets?.GetAlphabetOrFallback(dictKey) ?? FallbackAlphabet;
        return (letters.ToCharArray(), alphabets?.GetWeightsOrFallback(dictKey, letters.Length) ?? UniformOnes(letters.Length));
    }

    protected static int[] UniformOnes(int n)
    {
        var ones = new int[Math.Max(n, 0)];
        Array.Fill(ones, 1);
        return ones;
    }

    /// <summary>How often each letter stands in the words, in the order in which the letters first appear.</summary>
    protected static (List<char> Letters, List<int> Counts) AccumulatePlacedFreq(IReadOnlyList<WordPlacement> words)
    {
        var letters = new List<char>();
        var counts = new List<int>();
        foreach (var placement in words)
        {
            foreach (var letter in NormalizeWord(placement.Word))
            {
                // New letters go to the end, so N, O, O, N becomes letters N, O with counts 2, 2.
                // The order matters, because a drawn number is turned into a position in this
                // list.
                var position = letters.IndexOf(letter);
                if (position >= 0)
                {
                    counts[position]++;
                    continue;
                }
                letters.Add(letter);
                counts.Add(1);
            }
        }
        return (letters, counts);
    }

    /// <summary>
    /// Mixes the size, then each word's normalized letters, start and direction in list order.
    /// Changing what goes in, or its order, can reseed every level.
    /// </summary>
    internal static int ComputeFillSeed(LevelData level, int cols, int rows)
    {
        var hash = LastingHash.Start;
        Mix(cols);
        Mix(rows);
        foreach (var placement in level.Words)
        {
            foreach (var letter in NormalizeWord(placement.Word))
                Mix(letter);
            Mix(placement.X);
            Mix(placement.Y);
            Mix((int)placement.Direction);
        }
        // Keeps the low 32 bits, also where overflow checks are on.
        return unchecked((int)hash);

        void Mix(int value) => hash = LastingHash.Add(hash, value);
    }

    /// <summary>
    /// Asks the service first, then its test override, and takes EN when the key is null or empty.
    /// The warning comes once per provider, however often Fill runs.
    /// </summary>
    string ResolveDictKey()
    {
        if (_languageService == null)
            return FALLBACK_DICT_KEY;
        var key = _languageService.Dictionary() ?? (_languageService as ITestDictionaryKeyOverride)?.DictionaryKey;
        if (!string.IsNullOrEmpty(key))
            return key;
        if (!_warnedMissingKey)
            ConsoleLog.Warning("[FillerProvider] No catalog entry for current language; falling back to EN");
        _warnedMissingKey = true;
        return FALLBACK_DICT_KEY;
    }

    /// <summary>
    /// Weights 2, 3, 1 become 2, 5, 6. Weights must not be negative, since PickWeighted searches
    /// rising sums.
    /// </summary>
    static int[] BuildCumulative(int[] weights)
    {
        var sums = new int[weights.Length];
        var sum = 0;
        for (var i = 0; i < weights.Length; i++)
            sums[i] = sum += weights[i];
        return sums;
    }

    /// <summary>
    /// Sorts positions instead of letters, so both arrays stay parallel and unchanged: A, B, C with
    /// weights 5, 1, 3 and k = 2 give B, C. Among equal weights, IntrospectiveSort decides which
    /// letters make the cut.
    /// </summary>
    internal static char[] ComputeRareLetters(char[] letters, int[] weights, int k)
    {
        var positions = new int[letters.Length];
        for (var i = 0; i < positions.Length; i++)
            positions[i] = i;
        IntrospectiveSort.Sort(positions, (a, b) => weights[a].CompareTo(weights[b]));
        var rare = new char[Math.Min(k, positions.Length)];
        for (var i = 0; i < rare.Length; i++)
            rare[i] = letters[positions[i]];
        return rare;
    }

    /// <summary>
    /// Border cells come before interior ones, each group in random order; on an empty 3 by 3 grid
    /// that is 8 cells and then 1. With fewer than three columns or rows, every cell is border.
    /// </summary>
    static List<CellPos> OrderEmptyCells(char[,] grid, int cols, int rows, PCGRandom rng)
    {
        var border = new List<CellPos>();
        var interior = new List<CellPos>();
        for (var y = 0; y < rows; y++)
        {
            for (var x = 0; x < cols; x++)
            {
                if (grid[x, y] != 0)
                    continue;
                var isBorder = x == 0 || x == cols - 1 || y == 0 || y == rows - 1;
                (isBorder ? border : interior).Add(new(x, y));
            }
        }
        rng.Shuffle(border);
        rng.Shuffle(interior);
        border.AddRange(interior);
        return border;
    }
}

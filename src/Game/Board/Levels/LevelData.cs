using System.Collections.Generic;
using System.Collections.ObjectModel;

namespace Velk.Board.Levels;

/// <summary>One level as every mode hands it to the board. It is shared, so nobody changes it.</summary>
public class LevelData
{
    IReadOnlyList<CellPos>? _fillerCells;

    public LevelData(
        int sectionId, int setId, int levelId, int width, int height, string? categoryName, int categoryType, IList<WordPlacement> words)
    {
        SectionId = sectionId;
        SetId = setId;
        LevelId = levelId;
        Width = width;
        Height = height;
        CategoryName = categoryName;
        CategoryType = categoryType;
        Words = new ReadOnlyCollection<WordPlacement>(words);
    }

    /// <summary>The section of a regular level, from 1; 0 for the other modes.</summary>
    public int SectionId { get; }

    public int SetId { get; }

    /// <summary>The level's own number, also the seed of what is random in it.</summary>
    public int LevelId { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The title above the word list; the author for a daily quote.</summary>
    public string? CategoryName { get; }

    public int CategoryType { get; }

    public IReadOnlyList<WordPlacement> Words { get; }

    /// <summary>The cells that no word covers, row by row. Of a thousand levels in the files only the one that is played needs them.</summary>
    public IReadOnlyList<CellPos> FillerCells => _fillerCells ??= ComputeFillerCells(Width, Height, Words);

    public int FillerCellCount => FillerCells.Count;

    static List<CellPos> ComputeFillerCells(int width, int height, IReadOnlyList<WordPlacement> words)
    {
        if (width <= 0 || height <= 0)
            return [];
        var covered = new bool[width, height];
        foreach (var word in words)
        {
            foreach (var (x, y) in word.Cells())
            {
                if (x >= 0 && x < width && y >= 0 && y < height)
                    covered[x, y] = true;
            }
        }
        var free = new List<CellPos>();
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                if (!covered[x, y])
                    free.Add(new(x, y));
            }
        }
        return free;
    }
}

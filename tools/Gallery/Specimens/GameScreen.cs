using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Look;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Gallery.Specimens;

/// <summary>A level as it is played: draw along the letters to find the words of the list.</summary>
sealed class GameScreen : Specimen
{
    // Its words run in all eight directions.
    const int Level = 219;

    public override void Build(Ui ui) => Add(ui);

    /// <summary>The whole screen; some of its words are found already.</summary>
    public static void Add(Ui ui)
    {
        ui.Place(Journey.Here).Rise = 1;
        var screen = ui.Column();
        AddTop(screen);
        AddBoosters(screen);

        var level = new LevelDataLoader().GetLevel(Level);
        var board = new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider().WithServices(new DictionaryService())).Build(level);
        var list = AddWords(screen, level);
        var pill = screen.WordPill(Color.White).At(0, 168);
        screen.Build<PlayedBoard>("Board", (played, _) => played.Show(level, board, list, pill)).At(0, -50);
    }

    static void AddTop(Ui ui)
    {
        ui.Counter(Icons.Coin, "1 250").At(Corner.TopLeft, 16, -30);
        ui.Text("Level", Lettering.Label with { Size = 13 }).At(Corner.Top, 0, -19.5f);
        ui.Text(Level.ToString(), Lettering.LevelNumber).At(Corner.Top, 0, -38);
        ui.RoundButton(Icons.Home, 32).At(Corner.TopRight, -69, -30);
        ui.RoundButton(Icons.Gear, 32).At(Corner.TopRight, -28, -30);
    }

    static void AddBoosters(Ui ui)
    {
        var fireworks = ui.RoundButton(Icons.Fireworks, 48).At(Corner.Bottom, -150.5f, 44);
        ui.Below(fireworks).Badge("3");
        var flip = ui.RoundButton(Icons.Flip, 54).At(Corner.Bottom, -62.5f, 44);
        ui.Below(flip).Badge("2");
        var hint = ui.RoundButton(Icons.Hint, 54).At(Corner.Bottom, 0, 44);
        ui.Below(hint).PriceTag(Icons.Coin, "60");
        var magnet = ui.RoundButton(Icons.Magnet, 54).At(Corner.Bottom, 62.5f, 44);
        ui.Below(magnet).Badge("1");
        var bank = ui.RoundButton(Icons.WordBank, 48, 27).At(Corner.Bottom, 150.5f, 44);
        ui.Corner(bank, Corner.Middle).Ring(41, Hue.Saffron, 0.62f);
    }

    /// <summary>The words in centred rows.</summary>
    static Dictionary<string, ListedWord> AddWords(Ui ui, LevelData level)
    {
        const float gap = 22, step = 25, width = 340;

        var words = level.Words.ToDictionary(word => word.Word, word => ui.ListedWord(word.AccentedDisplay));
        var rowCount = (int)MathF.Ceiling(words.Values.Sum(word => word.Width + gap) / width);
        var rows = words.Values.Chunk((words.Count + rowCount - 1) / rowCount).ToList();
        for (var i = 0; i < rows.Count; i++)
        {
            var left = -(rows[i].Sum(word => word.Width) + gap * (rows[i].Length - 1)) / 2;
            foreach (var word in rows[i])
            {
                word.At(left + word.Width / 2, 231.5f + ((rows.Count - 1) / 2f - i) * step);
                left += word.Width + gap;
            }
        }
        return words;
    }
}

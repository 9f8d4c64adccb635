/*
 * Shows a scrolling list whose rows have different heights and can be opened by a tap. Stories
 * gives DynamicScroll one item per row, with a way to create it, a way to destroy it and its
 * height. Whether a row is open is kept in Stories, and HeightOf derives each height from that.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Scrolling;

namespace Velk.Gallery.Specimens;

/// <summary>Ten thousand rows of different heights; a tap opens one, and the list comes to rest where a row begins.</summary>
sealed class LongRead : Specimen
{
    const float Closed = 46;
    const float Opened = 112;

    public override void Build(Ui ui)
    {
        ui.Parent.Transform.Turns = true;
        var card = ui.Card(345, 600);
        ui = ui.In(card);
        ui.NamePlate("10 000 stories").At(Corner.Top, 0, -8);
        ui = ui.In(ui.Well(321, 550).At(0, -13));
        ui.Build<Stories>("Stories", static (stories, _) => stories.Transform.Fill(8).Turns = true);
    }

    sealed class Stories : Component
    {
        /// <summary>
        /// Kept apart from the row objects, because those are destroyed and created anew and would
        /// forget it.
        /// </summary>
        readonly bool[] _isOpen = new bool[10_000];
        DynamicScroll _list = null!;

        protected override void OnCreated()
        {
            _list = Add<DynamicScroll>();
            _list.ItemSpacing = 6;
        }

        protected override void OnStarted() => _list.SetItems([.. Enumerable.Range(0, _isOpen.Length)
            .Select(i => new DynamicScrollItem(() => Row(i), static row => row.Object.Destroy(), HeightOf(i)))]);

        /// <summary>
        /// Closed rows take 46, 60 and 74 in turn, so index 5 gets 74; an open row is 112 whatever
        /// its index.
        /// </summary>
        float HeightOf(int index) => _isOpen[index] ? Opened : Closed + index % 3 * 14;

        Transform Row(int index)
        {
            var row = new Ui(Object).Form(Palette.Paper, 305, HeightOf(index), 14);
            var ui = new Ui(row.Object);
            ui.Text($"Story {index + 1}", Lettering.Label with { Align = TextAlign.Left }).At(Corner.TopLeft, 16, -23);
            var button = row.Add<Tervin.Palvo.View.Button>();
            button.ButtonClickEvent += () =>
            {
                // The flag turns first, because HeightOf reads it. Then both the row and the list
                // learn the new height; without the second call the list would still reckon with
                // the old one.
                _isOpen[index] = !_isOpen[index];
                row.Transform.SizeDelta = new Vector2(305, HeightOf(index));
                _list.UpdateItemHeight(index, HeightOf(index));
            };
            return row.Transform;
        }
    }
}

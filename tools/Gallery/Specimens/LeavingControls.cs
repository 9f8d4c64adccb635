/*
 * Shows a full-screen button layout whose controls make way and return. Build places the scenery
 * and opens the services with Controls, whose Install registers the layout controller, the factory
 * for the Screen template, the holders at both edges and three events. The template enters its
 * holders in layout.Items under a key, and those keys decide who stays when MakeRoom closes the
 * layout. The events find their column by injection and show themselves on initialization.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Gallery.Specimens;

/// <summary>A screen of buttons with two columns of events. The large button lets all controls leave but the coins; then they come back.</summary>
sealed class LeavingControls : Specimen
{
    static readonly Template<FullscreenButtonLayout> Screen = new("Screen", static (layout, ui) =>
    {
        layout.Transform.Fill();
        layout.TopLeftButtonHolder = AddHolder(LayoutKeys.Currency, Direction.Up, new(0, 1), new(60, -30));
        layout.PrimaryButtonHolder = AddHolder("play", Direction.Down, new(0.5f, 0), new(0, 141));
        layout.LeftButtonListHolder = AddHolder("left", Direction.Left, Vector2.Zero, new(10, 190));
        layout.RightButtonListHolder = AddHolder("right", Direction.Right, Vector2.UnitX, new(-10, 190));

        // Pins an outer object named after the key, then returns its child, which is also what
        // goes into layout.Items together with its direction. Pinning the returned holder instead
        // would mix its place with its movement.
        Transform AddHolder(string key, Direction direction, Vector2 anchor, Vector2 position)
        {
            // What places a holder moves its parent; the holder itself belongs to the movement.
            var place = ui.Inside(key);
            place.Parent.Transform.Pin(anchor, position, Vector2.Zero);
            var holder = place.Inside("Holder").Parent.Transform;
            layout.Items.Add(key, new(holder, direction));
            return holder;
        }
    });

    public override bool IsTranslated => false;

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        ProgramServices.Open(new Controls());
    }

    sealed class Controls : ScriptableObjectInstaller
    {
        public override void Install(Context context)
        {
            // No class here asks for the layout or the events, so NonLazy has to bring them into
            // being.
            context.Register<Layout>().FromNew().ToSelf().To<IFullscreenButtonLayoutController>().NonLazy();
            context.RegisterFactory(Screen).To<IViewSource<FullscreenButtonLayout>>();
            new DoubleEdgedButtonHolderInstaller().Install(context);
            context.Register<Race>().FromNew().NonLazy();
            context.Register<Trail>().FromNew().NonLazy();
            context.Register<Offer>().FromNew().NonLazy();
        }
    }

    sealed class Layout : ButtonLayoutController
    {
        protected override void Build()
        {
            base.Build();
            // Counter and button are built inside the holders, so they travel along when a holder
            // moves.
            new Ui(TopLeftButtonHolder.Object).Counter(Icons.Coin, "1 250");
            new Ui(PrimaryButtonHolder.Object).PrimaryButton(Localization.GetText("PlayText"), Icons.Play, 240, 68).ButtonClickEvent += MakeRoom;
        }

        void MakeRoom()
        {
            // The list names the exception: the currency holder stays, while "play", "left" and
            // "right" go.
            CloseAnimated([LayoutKeys.Currency], null);
            // The way back starts 1.2 seconds after the press and is tied to the view, so that it
            // does not outlast it.
            Tweens.Call(1.2, () => OpenAnimated(null)).TiedTo(view.Object);
        }
    }

    abstract class Event(string icon, Vista vista, int priority, int hoursLeft) : EventButtonController, IInitializable
    {
        public override int Priority => priority;

        protected override string Icon => icon;

        protected override Vista Vista => vista;

        public void Initialize()
        {
            // The hours become a span first: 74 hours are 3 days and 2 hours.
            ShowNote(TimerText.Format(TimeSpan.FromHours(hoursLeft)));
            Show(true);
        }

        /// <summary>
        /// A press takes the button away, and nothing in this class shows it again.
        /// </summary>
        protected override void Press() => Show(false);
    }

    sealed class Race() : Event(Icons.Boat, Vista.Lake, priority: 1, hoursLeft: 9)
    {
        /// <summary>
        /// Race and Trail ask for the left holder and so share a column, where priorities 1 and 2
        /// tell them apart; Offer asks for the right one.
        /// </summary>
        [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;

        protected override IDoubleEdgedButtonHolder Column => _column;
    }

    sealed class Trail() : Event(Icons.Trail, Vista.Meadow, priority: 2, hoursLeft: 74)
    {
        [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;

        protected override IDoubleEdgedButtonHolder Column => _column;
    }

    sealed class Offer() : Event(Icons.GiftBox, Vista.Canyon, priority: 1, hoursLeft: 28)
    {
        [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;

        protected override IDoubleEdgedButtonHolder Column => _column;
    }
}

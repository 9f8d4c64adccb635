/*
 * Runs two tutorials in turn on a game screen. Build opens the services with Lessons, which
 * creates a Teacher for that screen. Refresh keeps requesting runs; BuildModel describes the
 * current lesson, OnRunStarted adds a moving hand if it is about the board, and OnRunCompleted
 * clears up, switches lessons and empties the memory.
 */
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;
using Velk.Board.Views;

namespace Velk.Gallery.Specimens;

/// <summary>Two lessons that take turns: a hand finds a word on the raised board, an arrow points at a raised helper.</summary>
sealed class Lesson : Specimen
{
    public override double Seconds => 1.5;

    public override void Build(Ui ui) => ProgramServices.Open(new Lessons(GameScreen.Add(ui)), typeof(TutorialInstaller));

    sealed class Lessons(GameUILayout screen) : ScriptableObjectInstaller
    {
        /// <summary>
        /// The screen is built before the services open, so it is passed as an argument for the
        /// Teacher's constructor.
        /// </summary>
        public override void Install(Context context) => context.Register<Teacher>().FromNew().WithArguments(screen).NonLazy();
    }

    sealed class Teacher(GameUILayout screen) : BaseTutorial, IRefreshable
    {
        const float Delay = 0.5f;

        [Resolve] readonly ObjectFactory<TutorialHand> _hands = null!;
        [Resolve] readonly TutorialAdmin _memory = null!;
        TutorialHand? _hand;
        /// <summary>
        /// False for the board with the hand, true for the helper with the arrow. It changes only
        /// when a run completes, so the model and the hand agree within a run.
        /// </summary>
        bool _isAboutHelper;

        public override string Key => "gallery";

        public override bool HoistTargetAboveOverlay => true;

        public override void Initialize()
        {
            // Emptied before the base class initializes, so that it does not start from lessons
            // already marked as done.
            _memory.ResetAll();
            base.Initialize();
        }

        public void Refresh() => RequestRun();

        public override void OnRunStarted()
        {
            if (_isAboutHelper)
                return;
            var board = screen.InputHolder.Object.GetInChildren<BoardView>()!;
            _hand = _hands.Spawn(board.MagnetOverlayAnchor);
            var (from, to) = GameScreen.WayOfDrag(board);
            // The hand waits the same 0.5 seconds as the model's start delay, then fades in from
            // nothing.
            _hand.CanvasGroup.FadeTo(1, 0.3).From(0).After(Delay);
            // One round takes 1.6 seconds, 1.2 for the way and 0.4 of rest, and repeats until the
            // hand is destroyed.
            Tweens.Sequence().Append(_hand.Rect.MoveTo(to, 1.2).From(from).With(Eases.InOutSine)).Wait(0.4).Repeat(-1).TiedTo(_hand.Object);
        }

        public override void OnRunCompleted()
        {
            // After a helper lesson the field still holds the hand destroyed earlier, hence the
            // check.
            if (_hand.Exists())
                _hand.Object.Destroy();
            _isAboutHelper = !_isAboutHelper;
            // The gallery teaches again and again.
            _memory.ResetAll();
        }

        public override TutorialDataModel BuildModel() => _isAboutHelper
            ? new()
            {
                Target = screen.BottomMiddleSlot1,
                TextLocalizationKey = "HintTutorialText",
                TextLocation = TutorialTextLocation.Bottom,
                StartDelayInSeconds = Delay,
                NeedsCloseButton = true,
                NeedsTouchBlocker = true,
                Arrow = new(screen.BottomMiddleSlot1, BasicDirection.Down),
            }
            : new()
            {
                Target = screen.InputHolder,
                TextLocalizationKey = "Tutorial1",
                TextFormatArg = GameScreen.DraggedWord,
                TextLocation = TutorialTextLocation.Bottom,
                TextOffset = new(0, -120),
                StartDelayInSeconds = Delay,
                NeedsCloseButton = true,
            };

        /// <summary>
        /// No triggers are needed, because Refresh requests the runs.
        /// </summary>
        protected override void SubscribeTriggers()
        {
        }

        protected override void UnsubscribeTriggers()
        {
        }
    }
}

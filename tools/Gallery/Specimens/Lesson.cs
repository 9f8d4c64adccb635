using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Look;
using Tervin.Trellan.Tutorials;

namespace Velk.Gallery.Specimens;

/// <summary>A lesson over a level: the button it speaks of lies above the dim.</summary>
sealed class Lesson : Specimen
{
    public override double Seconds => 1.5;

    public override void Build(Ui ui)
    {
        GameScreen.Add(ui);
        var button = ui.RoundButton(Icons.Hint, 54).At(0, -289);
        ProgramServices.Open(new Lessons(button.Transform), typeof(TutorialInstaller));
    }

    sealed class Lessons(Transform button) : ScriptableObjectInstaller
    {
        public override void Install(Context context) => context.Register<ButtonLesson>().FromNew().WithArguments(button).NonLazy();
    }

    sealed class ButtonLesson(Transform button) : BaseTutorial, IRefreshable
    {
        int _shown;

        // The gallery teaches it again and again, as if it were always another one.
        public override string Key => $"gallery-{_shown}";

        public override bool HoistTargetAboveOverlay => true;

        public void Refresh() => RequestRun();

        public override void OnRunCompleted() => _shown++;

        public override TutorialDataModel BuildModel() => new()
        {
            Target = button,
            TextLocalizationKey = "MainMenuDpTutorialText",
            TextLocation = TutorialTextLocation.Bottom,
            StartDelayInSeconds = 0.5f,
            NeedsCloseButton = true,
            NeedsTouchBlocker = true,
            Arrow = new(button, BasicDirection.Down),
        };

        protected override void SubscribeTriggers()
        {
        }

        protected override void UnsubscribeTriggers()
        {
        }
    }
}

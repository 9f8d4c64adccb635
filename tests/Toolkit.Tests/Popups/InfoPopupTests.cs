/*
 * Checks the small popups that ask or tell something, built from their real installers in a
 * headless run. A question may carry out its action only through its own button; the other ways of
 * closing it leave the answer count alone. The notices are checked for their words, once when one
 * follows closely on another and once when the caller gives none.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Popups;
using Xunit;

namespace Velk.Tests.Toolkit.Popups;

public sealed class InfoPopupTests
{
    [Fact]
    public void Only_the_button_of_a_question_means_yes()
    {
        using var run = new ToolkitRun();
        var scene = new SceneServices(typeof(AudioInstaller), typeof(HapticsInstaller), typeof(InfoPopupInstaller));
        var question = scene.Get<VisualPopupController>();
        var answers = 0;

        // Both points lie away from the yes button, and a tap on either must close the question
        // without an answer.
        foreach (var tapped in new[] { new Vector2(0, 320), new Vector2(148, 190) })
        {
            Ask();
            run.Host.Tap(tapped);
            run.Host.Run(1);
            Assert.Equal((false, 0), (question.isOpen, answers));
        }
        Ask();
        // Closes through the stack instead of a tap, which may not count as an answer either.
        Assert.True(scene.Get<PopupStack>().CloseTopIfDismissible());
        run.Host.Run(1);
        Assert.Equal((false, 0), (question.isOpen, answers));

        Ask();
        run.Host.Tap(Scenes.Find<VisualPopup>()!.OkButton.Transform.ToWorld(Vector2.Zero));
        run.Host.Run(1);
        Assert.Equal((false, 1), (question.isOpen, answers));

        // Opens the question anew before each way of closing and waits until it can be tapped. The
        // check inside keeps a question that did not open from passing as one that was closed.
        void Ask()
        {
            question.Open(new VisualPopupModel(null, "Sure?", "Everything will be gone.", "Yes", () => answers++));
            run.Host.Run(1);
            Assert.True(question.isOpen);
        }
    }

    [Fact]
    public void A_notice_that_comes_while_the_last_one_leaves_says_its_own_words()
    {
        using var run = new ToolkitRun();
        var notice = new SceneServices(typeof(AudioInstaller), typeof(HapticsInstaller), typeof(InfoPopupInstaller)).Get<SimplePopupController>();
        notice.Open(new SimplePopupModel("First"));
        run.Host.Run(1);
        notice.Close();
        // Far too short for the first notice to have left, so the second one opens while the old
        // view is still in use.
        run.Host.Run(0.05);
        notice.Open(new SimplePopupModel("Second"));
        run.Host.Run(1);
        Assert.Equal("Second", Scenes.Find<SimplePopup>()!.MessageText.Text);
    }

    [Fact]
    public void A_notice_about_the_connection_says_so_by_itself()
    {
        using var run = new ToolkitRun();
        var scene = new SceneServices(typeof(AudioInstaller), typeof(HapticsInstaller), typeof(InfoPopupInstaller));

        scene.Get<NoConnectionPopupController>().Open(new SimplePopupModel());
        run.Host.Run(1);
        // The model brings no text, so the popup looks up its own. The test has no such entry, and
        // the log line shows which key was asked for.
        Assert.Contains("There is no text \"NoConnectionPopupText\" in texts/english.", run.Log);
    }
}

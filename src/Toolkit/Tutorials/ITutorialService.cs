namespace Tervin.Trellan.Tutorials;

/// <summary>Runs one tutorial at a time.</summary>
public interface ITutorialService
{
    bool IsAnyActive { get; }

    /// <summary>Runs the tutorial, unless another one runs or this one was completed.</summary>
    void TryRun(BaseTutorial? tutorial);

    /// <summary>The player has done what the tutorial teaches, whether it is on the screen or not.</summary>
    void Complete(BaseTutorial? tutorial);

    /// <summary>Takes the tutorial off the screen; it may come again.</summary>
    void Hide(BaseTutorial? tutorial);
}

namespace Tervin.Trellan.Tutorials;

/// <summary>The layer above all screens on which tutorials are shown.</summary>
public interface ITutorialOverlay
{
    bool IsOpen { get; }

    int CanvasSortingOrder { get; }

    void Open(TutorialDataModel model);

    void CloseImmediately();
}

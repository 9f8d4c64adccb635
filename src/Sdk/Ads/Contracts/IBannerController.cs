namespace Tervin.Quassel.Monetization;

/// <summary>The strip with an ad at the bottom of the screen.</summary>
public interface IBannerController
{
    bool OnScreen { get; }

    void Create();

    void Destroy();

    void Show();

    void Hide();
}

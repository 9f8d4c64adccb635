using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Leads to a scene that only makers know.</summary>
public sealed class TestSceneChange : Component
{
    public AdminButton ChangeSceneButton { get; set; } = null!;

    public string SceneToLoad { get; set; } = "Test";

    protected override void OnCreated() => ChangeSceneButton.Clicked += () => Scenes.Load(SceneToLoad);
}

using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>What begins once a new scene stands, one thing after the other.</summary>
public sealed class SceneLoadingStream(Scene targetScene, bool skipTransition) : Stream
{
    public override bool IsMultipleUse => true;

    public Scene TargetScene => targetScene;

    public bool SkipTransition => skipTransition;

    /// <summary>Who has the turn when; lower ones come first.</summary>
    public static class Order
    {
        public const int First = int.MinValue;
        public const int Audio = -300;
        public const int EarlySetup = -200;
        public const int Fireworks = -100;
        public const int EnableInteraction = -50;
        public const int SceneReady = 100;
    }
}

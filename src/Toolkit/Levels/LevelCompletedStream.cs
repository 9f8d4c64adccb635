using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Levels;

/// <summary>What happens after the last word, one thing after the other.</summary>
public sealed class LevelCompletedStream : Stream
{
    /// <summary>Whether this level was the last one of its place; known after <see cref="Order.Prepare"/>.</summary>
    public bool LocationCompleted { get; set; }

    /// <summary>The turns of those who follow.</summary>
    public static class Order
    {
        public const int DisableInteraction = int.MinValue;

        /// <summary>The progress is still that of the finished level; who comes later finds the next one.</summary>
        public const int Prepare = -1;

        public const int BoardAnimation = 0;
        public const int EndGameOffer = 1;
        public const int Interstitial = 2;
        public const int SpawnEndGameUI = 3;
        public const int VoyageTransfer = 4;
        public const int ProgressFill = 5;
        public const int Banner = 200;
    }
}

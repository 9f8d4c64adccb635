using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel;

/// <summary>What testers may set instead of the usual. Texts count from the next wheel on.</summary>
public sealed class TestController
{
    [AdminValue(FortuneWheelAdmin.ROOT + "Sequence")]
    public string CustomSequence { get; set; } = "";

    [AdminValue(FortuneWheelAdmin.ROOT + "InitItems")]
    public string CustomInitialItems { get; set; } = "";

    [AdminValue(FortuneWheelAdmin.ROOT + "SkipAds")]
    public bool SkipAds { get; set; }
}

namespace Velk.FortuneWheel;

/// <summary>The wheel as it is without any settings.</summary>
public static class FortuneWheelDefaultConfig
{
    public static Config Build() => new();
}

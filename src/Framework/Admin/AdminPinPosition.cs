namespace Tervin.Palvo.ServiceLocator;

/// <summary>A place in the bar of values that testers keep at hand.</summary>
public enum AdminPinPosition
{
    Left = 0,
    Middle = 1,
    Right = 2,
    None = 3,
}

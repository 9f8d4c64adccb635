namespace Tervin.Palvo.ServiceLocator;

/// <summary>The root of interfaces that group timers.</summary>
public interface ITimer;

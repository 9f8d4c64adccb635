namespace Tervin.Palvo.ServiceLocator;

/// <summary>The root of interfaces that group events, so that one listener can follow all of them.</summary>
public interface IEvent;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Something that happened, told to everyone who follows its type.</summary>
public abstract class Event : IEvent;

using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Levels;

/// <summary>The level is complete.</summary>
public sealed class AllWordsFoundEvent : Event;

/// <summary>Every copy of a bonus round's word is found; the round has steps of its own before the level counts as complete.</summary>
public sealed class BonusWordsFoundEvent : Event;

/// <summary>The time of a bonus round is up.</summary>
public sealed class LevelTimedOutEvent : Event;

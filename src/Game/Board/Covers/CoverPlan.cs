namespace Velk.Board.Covers;

/// <summary>Which letters of a covered word can be read: one flag for each character.</summary>
public sealed record CoverPlan(string Word, bool[] RevealMask);

namespace Velk.Boosters.WordBank;

/// <summary>Where the bank is shown.</summary>
/// <param name="ShowMenuTitle">In the menu, where no words are found.</param>
public sealed record WordBankViewConfig(bool ShowMenuTitle);

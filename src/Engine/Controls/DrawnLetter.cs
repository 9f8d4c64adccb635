namespace Tervin.Engine;

/// <summary>What a text field draws for a letter, or for two that have become one.</summary>
/// <param name="Letter">In the form that its neighbours ask for.</param>
/// <param name="Place">Where in the text it comes from.</param>
/// <param name="RunsLeft">Whether the next letter stands to the left of it.</param>
public readonly record struct DrawnLetter(char Letter, int Place, bool RunsLeft);

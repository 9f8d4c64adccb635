/*
 * Holds the label that the Row template makes and WordList fills.
 */
using Tervin.Engine;

namespace Tervin.Palvo.Example;

public sealed class WordRow : Component
{
    public Label Word { get; set; } = null!;
}

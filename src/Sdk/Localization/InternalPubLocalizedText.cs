/*
 * Puts the publisher's name in place of each "%@" in the text.
 */
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Names the publisher.</summary>
public sealed class InternalPubLocalizedText : InternalLocalizedText
{
    protected override string Text => base.Text.Replace(TextTable.Missing, QuasselData.Instance.PublisherName);
}

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Leaves out the place where other games name something.</summary>
public sealed class InternalPrivacyLocalizedText : InternalLocalizedText
{
    protected override string Text => base.Text.Replace(TextTable.Missing, "");
}

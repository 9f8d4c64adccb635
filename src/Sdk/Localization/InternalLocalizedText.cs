using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Writes a text of the SDK into a label once.</summary>
public class InternalLocalizedText : Component
{
    public Label _text = null!;
    public string _key = "";

    protected virtual string Text => InternalLocalization.GetText(_key);

    protected override void OnCreated()
    {
        _text.Text = Text;
        Destroy();
    }
}

/// <summary>Leaves out the place where other games name something.</summary>
public sealed class InternalPrivacyLocalizedText : InternalLocalizedText
{
    protected override string Text => base.Text.Replace(TextTable.Missing, "");
}

/// <summary>Names the publisher.</summary>
public sealed class InternalPubLocalizedText : InternalLocalizedText
{
    protected override string Text => base.Text.Replace(TextTable.Missing, QuasselData.Instance.PublisherName);
}

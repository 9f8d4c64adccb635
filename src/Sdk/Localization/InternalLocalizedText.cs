using Tervin.Engine;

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

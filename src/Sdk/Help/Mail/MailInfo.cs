namespace Tervin.Quassel.Tools;

/// <summary>A fact that a support mail carries along, under a short label such as "L" for the level.</summary>
public readonly struct MailInfo(string label, string value)
{
    readonly string _label = label;
    readonly string _value = value;

    public string Label => _label;

    public string Value => _value;

    public override string ToString() => $"{Label}: {Value}";
}

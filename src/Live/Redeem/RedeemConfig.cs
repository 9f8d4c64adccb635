namespace Velk.Redeem;

/// <summary>How codes and answers are written.</summary>
public sealed class RedeemConfig
{
    public int CodeLength => 6;

    public char Delimiter => '|';

    public string CodeInvalid => "101";

    public string CodeUsed => "102";
}

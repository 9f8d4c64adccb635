using System;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>A purchase that went through, as it is remembered.</summary>
[JsonSerializable]
public sealed class PurchaseData
{
    public string ProductId = "";
    public string TransactionId = "";

    /// <summary>In US dollars.</summary>
    public float Price;

    /// <summary>In UTC.</summary>
    public DateTime DateTime;
}

using Tervin.Trellan.Envelope;

namespace Velk.RateUs;

/// <summary>Now and then, after a level: how is the journey?</summary>
public static class RateUsFeature
{
    public static readonly Feature Record = new("RateUs")
    {
        IsOn = static toggles => toggles.RateUs,
        EndScreen = [typeof(RateUsInstaller)],
        StoredKeys = new() { Travelling = ["RateUs/*"] },
    };
}

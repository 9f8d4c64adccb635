using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

/// <summary>Brings a stored record together with that of another computer. One that cannot be read counts for nothing.</summary>
public abstract class RecordCombinator<TRecord> : IDataCombinator where TRecord : class
{
    public bool IsCloudChosen { protected get; set; }

    public bool Combine(string? serverValue, string? localValue, out string finalValue, out string reason)
    {
        (finalValue, reason) = ("", "");
        if (string.IsNullOrEmpty(serverValue))
            return false;
        if (string.IsNullOrEmpty(localValue))
        {
            (finalValue, reason) = (serverValue, "No local value.");
            return true;
        }
        if (QuasselJson.DeserializeOrDefault<TRecord>(serverValue) is not { } server)
            return false;
        if (QuasselJson.DeserializeOrDefault<TRecord>(localValue) is not { } local)
        {
            (finalValue, reason) = (serverValue, "Invalid local value.");
            return true;
        }
        var merged = Merge(server, local);
        (finalValue, reason) = (QuasselJson.Serialize(merged), Describe(merged));
        return true;
    }

    protected abstract TRecord Merge(TRecord server, TRecord local);

    /// <summary>What the log says of the result.</summary>
    protected abstract string Describe(TRecord merged);
}

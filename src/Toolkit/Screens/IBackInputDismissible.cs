namespace Tervin.Trellan.General;

/// <summary>Something that the back key can close.</summary>
public interface IBackInputDismissible
{
    /// <summary>Whether it lets itself be closed now.</summary>
    bool DismissibleByBackInput { get; }

    bool IsOpen { get; }

    void CloseFromBackInput();
}

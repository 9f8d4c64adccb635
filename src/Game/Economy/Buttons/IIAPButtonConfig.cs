namespace Velk.Economy.Buttons;

/// <summary>What an <see cref="IAPButtonViewController{TView,TModel}"/> sells.</summary>
public interface IIAPButtonConfig
{
    string GetProductId();

    /// <summary>Whether the player gets it at once; otherwise with the next tap.</summary>
    bool AutoDeliver { get; }

    /// <summary>It is paid for and waits for that tap. The feature keeps this, until the player has what was bought.</summary>
    bool PendingDelivery { get; set; }
}

/// <summary>Hears what happens at the button.</summary>
public interface IIAPButtonCallbacks
{
    void OnButtonClick();

    void OnIAPAttempt(bool success);

    /// <summary>Hands over what was bought, and takes the note that it waits away in the same write.</summary>
    void OnItemDelivered();

    /// <summary>The store is not ready.</summary>
    void OnButtonClickBeforeLoad();
}

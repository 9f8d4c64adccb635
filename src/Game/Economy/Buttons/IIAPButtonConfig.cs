namespace Velk.Economy.Buttons;

/// <summary>What an <see cref="IAPButtonViewController{TView,TModel}"/> sells.</summary>
public interface IIAPButtonConfig
{
    string GetProductId();

    /// <summary>Whether the player gets it at once; otherwise with the next tap.</summary>
    bool AutoDeliver { get; }

    /// <summary>It is paid for and waits for that tap. The feature keeps this.</summary>
    bool PendingDelivery { get; set; }
}

/// <summary>Hears what happens at the button.</summary>
public interface IIAPButtonCallbacks
{
    void OnButtonClick();

    void OnIAPAttempt(bool success);

    void OnItemDelivered();

    /// <summary>The store is not ready.</summary>
    void OnButtonClickBeforeLoad();
}

using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>Shows the text of one key and follows changes of language.</summary>
public abstract class BaseLocalizedText : Component
{
    public string key = "";

    protected abstract void SetText(string value);

    protected abstract string GetText();

    protected override void OnCreated()
    {
        SetText(Localization.GetText(key));
        if (DeveloperData.Instance.AutoLocalization)
            Localization.AddListener(key, SetText);
        else
            Destroy();
    }

    protected override void OnDestroyed() => Localization.RemoveListener(key, SetText);
}

/// <summary>The same over a component that shows text.</summary>
public abstract class BaseLocalizedText<T> : BaseLocalizedText where T : class
{
    public T text = null!;
}

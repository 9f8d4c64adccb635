using System;

namespace Tervin.Palvo.Quassel;

/// <summary>
/// The strip at the screen's bottom that advertising takes. Listeners get its share of the safe height and of the
/// whole height.
/// </summary>
public interface IBottomAreaWrapper
{
    float RelativeSafeHeight { get; }

    void AddListener(Action<float, float> action);

    void RemoveListener(Action<float, float> action);

    void AddPersistentListener(Action<float, float> action);

    void RemovePersistentListener(Action<float, float> action);

    void AddCloseButtonListener(Action action);

    void RemoveCloseButtonListener(Action action);

    void TriggerVisibilityChanged();
}

using System;

namespace Tervin.Palvo.Quassel;

/// <summary>Whether the player may use the administration panel.</summary>
public interface ISuperUserWrapper
{
    bool IsActive();

    void AddAdminActivatedListener(Action listener);

    void RemoveAdminActivatedListener(Action listener);
}

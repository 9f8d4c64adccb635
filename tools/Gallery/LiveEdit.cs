using System;
using System.Reflection.Metadata;
using Tervin.Engine;
using Velk.Gallery;

[assembly: MetadataUpdateHandler(typeof(LiveEdit))]

namespace Velk.Gallery;

/// <summary>Builds the chosen specimen anew when code has been edited, so that <c>dotnet watch</c> shows the change at once.</summary>
sealed class LiveEdit : Component
{
    static volatile bool _isEdited;

    /// <summary>Called by the runtime, on a thread of its own.</summary>
    public static void UpdateApplication(Type[]? types) => _isEdited = true;

    protected override void OnUpdate()
    {
        if (!_isEdited)
            return;
        _isEdited = false;
        Scenes.Load(Scenes.Active.Name);
    }
}

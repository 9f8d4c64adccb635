/*
 * Lets a mere wait be queued like a popup.
 */
using Tervin.Palvo.View;

namespace Tervin.Trellan.General;

/// <summary>Nothing to see.</summary>
public sealed class DelayView
{
    public sealed class Source : IViewSource<DelayView>
    {
        public DelayView Spawn(Tervin.Engine.Transform? parent) => new();

        /// <summary>
        /// Spawn puts nothing under the parent, so nothing needs removing.
        /// </summary>
        public void Despawn(DelayView item)
        {
        }
    }
}

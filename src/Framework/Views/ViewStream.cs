using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.View;

/// <summary>The queue of views that wait for one another.</summary>
public sealed class ViewStream : Stream;

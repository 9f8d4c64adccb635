namespace Tervin.Palvo.View;

/// <summary>The screen that the views of a context are drawn for.</summary>
public enum ReferenceScreen
{
    /// <summary>375 × 667.</summary>
    Standard916 = 0,

    /// <summary>375 × 813.</summary>
    Narrow9195 = 1,
}

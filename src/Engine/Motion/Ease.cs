namespace Tervin.Engine;

/// <summary>How far a movement has come (0 to 1, sometimes a little beyond) at a share of its time.</summary>
public delegate float Ease(float share);

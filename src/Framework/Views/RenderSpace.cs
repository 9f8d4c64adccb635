namespace Tervin.Palvo.View;

/// <summary>Where the canvas of a viewer lies. Those of a camera and of the world need one bound in the context.</summary>
public enum RenderSpace
{
    Overlay = 0,
    Camera = 1,
    World = 2,
}

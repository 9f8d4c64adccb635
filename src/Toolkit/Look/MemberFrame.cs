using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A player's portrait in the frame of their status, whose emblem looks out at the top.</summary>
public sealed class MemberFrame : Component
{
    /// <summary>The ring's width; a frame is scaled as a whole.</summary>
    public const float Size = 62;

    const float PictureSize = 64;
    const float FaceSize = 51.2f;

    Picture _ring = null!;
    Picture _emblem = null!;

    public Picture Face { get; private set; } = null!;

    public void Show(VectorPicture? frame, VectorPicture? portrait)
    {
        _ring.Source = frame?.Layer("ring");
        _emblem.Source = frame?.Layer("emblem");
        Face.Source = portrait;
    }

    internal static MemberFrame Add(Ui ui)
    {
        var frame = ui.Add<MemberFrame>();
        frame.Transform.SizeDelta = new(PictureSize);
        ui = new Ui(frame.Object);
        frame._ring = ui.Add<Picture>("Ring");
        frame._ring.Transform.Fill();
        frame.Face = ui.Add<Picture>("Face");
        frame.Face.Transform.SizeDelta = new(FaceSize);
        frame._emblem = ui.Add<Picture>("Emblem");
        frame._emblem.Transform.Fill();
        return frame;
    }
}

using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A player's picture in a ring; its emblem looks out at the top.</summary>
public sealed class MemberFrame : Component
{
    const float RingSize = 64;

    FrameRank _rank;
    Picture _ring = null!;
    Picture _emblem = null!;

    public Picture Face { get; private set; } = null!;

    public FrameRank Rank
    {
        get => _rank;
        set
        {
            _rank = value;
            var frame = Resources.Load<VectorPicture>($"pictures/frames/{value.ToString().ToLowerInvariant()}");
            _ring.Source = frame?.Layer("ring");
            _emblem.Source = frame?.Layer("emblem");
        }
    }

    internal static MemberFrame Add(Ui ui, FrameRank rank)
    {
        var frame = ui.Add<MemberFrame>();
        frame.Transform.SizeDelta = new(RingSize);
        ui = new Ui(frame.Object);
        frame._ring = ui.Add<Picture>("Ring");
        frame._ring.Transform.Fill();
        frame.Face = ui.Icon(Icons.Profile, 56);
        frame._emblem = ui.Add<Picture>("Emblem");
        frame._emblem.Transform.Fill();
        frame.Rank = rank;
        return frame;
    }
}

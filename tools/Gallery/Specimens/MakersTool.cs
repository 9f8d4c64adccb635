using System.Collections;
using System.Linq;
using System.Numerics;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Overlay;
using Tervin.Trellan.Overlay.Admin;

namespace Velk.Gallery.Specimens;

/// <summary>The panel for whoever builds or tests the game, page by page.</summary>
sealed class MakersTool : Specimen
{
    const float Gap = 16;

    /// <summary>What is pressed to get to each page.</summary>
    static readonly string[][] Pages = [[], ["Ads"], ["Remote"], ["Console"], ["Framework", "Fireworks"], ["Monitor"]];

    public override Vector2 Size => new(Pages.Length * (Screen.Reference.X + Gap) - Gap, Screen.Reference.Y);

    public override bool IsTranslated => false;

    // With the loading of a scene the tool closes, so it opens afterwards.
    public override void Build(Ui ui) => ui.Parent.Add<Opener>();

    static IEnumerator Open(Ui ui)
    {
        Initializer.IsDebug = true;
        ResourceData.Instance.Canvas = OverlayTemplates.Canvas;
        foreach (var member in typeof(Rockets).GetProperties())
            AdminValueRegistry.RegisterMember(member, member.GetCustomAttribute<AdminValueAttribute>()!.Path, null, new Rockets(), ui);
        for (var i = 0; i < Pages.Length; i++)
        {
            var room = ui.Inside("Room").Parent;
            room.Transform.Pin(new Vector2(0.5f), new Vector2((i - (Pages.Length - 1) / 2f) * (Screen.Reference.X + Gap), 0), Screen.Reference);
            var panel = AdminTemplates.Panel.Instantiate(room);
            foreach (var text in Pages[i])
            {
                panel.Object.AllInChildren<AdminButton>().First(button => button.Text == text).Clicked!();
                // A page is filled when it is seen.
                yield return null;
            }
        }
        // In the gallery, whatever lies beside the tool can still be reached.
        foreach (var hold in Scenes.Kept.Roots.SelectMany(static root => root.AllInChildren<Hold>()))
            hold.Enabled = false;
    }

    sealed class Opener : Component
    {
        protected override void OnStarted() => StartRoutine(Open(new Ui(Object)));
    }

    sealed class Rockets
    {
        [AdminValue("Fireworks/Credits")]
        public int Credits { get; set; } = 12;

        [AdminValue("Fireworks/Button Visible")]
        public bool IsVisible { get; set; } = true;

        [AdminValue("Fireworks/Slots Remaining")]
        public int Slots => 3;
    }
}

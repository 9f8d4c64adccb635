using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Play;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class StartTests
{
    [Fact]
    public void A_new_player_begins_with_the_first_level_and_from_then_on_in_the_menu()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        Assert.Equal("Game", Scenes.Active.Name);

        // Escape leads home, the large button back.
        program.Host.Press(Key.Escape);
        program.Host.Run(2);
        Assert.Equal("Menu", Scenes.Active.Name);
        program.Host.Tap(Scenes.Find<PlayButtonView>()!.Button);
        program.Host.Run(2);
        Assert.Equal("Game", Scenes.Active.Name);

        program.Restart();
        program.Host.Run(3);
        Assert.Equal("Menu", Scenes.Active.Name);
        program.Host.Press(Key.Escape);
        Assert.Equal(1, program.Host.Services.Minimizations);

        var complaints = string.Join('\n', program.Lines.Where(line => line.Kind != LogKind.Ordinary));
        Assert.True(complaints == "", complaints);
    }
}

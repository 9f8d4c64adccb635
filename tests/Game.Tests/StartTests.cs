using System.Linq;
using Tervin.Engine;
using Velk.Desktop;
using Velk.Title;
using Xunit;

namespace Velk.Tests.Game;

public sealed class StartTests
{
    [Fact]
    public void The_whole_game_starts_without_a_complaint()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);

        Assert.NotNull(Scenes.Find<TitleScreen>());
        var complaints = string.Join('\n', program.Lines.Where(line => line.Kind != LogKind.Ordinary));
        Assert.True(complaints == "", complaints);
    }
}

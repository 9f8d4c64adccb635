using Tervin.Engine;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class OptionsTests
{
    /// <summary>Any page on the web can send a link, and some systems hand it over as several arguments.</summary>
    [Fact]
    public void Beside_a_link_no_option_counts()
    {
        foreach (var arguments in new string[][] { ["velk://x", "--content", "/tmp"], ["--development", "VELK://x"], ["--shared", "/tmp", "velk://x"], ["--content", "/tmp", "velk://x"] })
        {
            var options = Options.Read(arguments)!;
            Assert.Equal("velk://x", options.Program.Request, ignoreCase: true);
            Assert.Null(options.CloudFolder);
            Assert.Equal(new AppOptions { Request = options.Program.Request }, options.Program);
        }
    }
}

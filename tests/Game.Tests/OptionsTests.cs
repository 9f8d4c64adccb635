/*
 * Hands argument lists to Options.Read and checks that a link overrides whatever stands beside it,
 * and that a mistake gives null and a message on the error stream.
 */
using System;
using System.IO;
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
            // Comparing with options that hold only the request catches anything that slipped
            // through, such as --development.
            Assert.Equal(new AppOptions { Request = options.Program.Request }, options.Program);
        }
    }

    [Theory]
    [InlineData("--phone us", "--phone", "us")]
    [InlineData("--fone", "--fone", "US")]
    public void What_is_wrong_is_named(string wrong, params string[] arguments)
    {
        // Console.Error belongs to the whole process, so the usual writer is kept and put back
        // before the message is checked.
        var (usual, said) = (Console.Error, new StringWriter());
        Console.SetError(said);
        Assert.Null(Options.Read(arguments));
        Console.SetError(usual);
        Assert.StartsWith($"\"{wrong}\" is not understood.", said.ToString());
    }
}

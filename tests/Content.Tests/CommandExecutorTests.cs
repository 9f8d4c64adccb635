/*
 * Runs real shell and Python commands through CommandExecutor and compares what it returns; where
 * the program is missing, the test is skipped.
 */
using System.IO;
using Velk.Commands;
using Xunit;

namespace Velk.Tests.Content;

public sealed class CommandExecutorTests
{
    /// <summary>
    /// Double blanks, quotes and backquotes must all reach the shell. The last line break is cut
    /// off, and the error that cat writes is not returned.
    /// </summary>
    [Theory]
    [InlineData("echo  'two  words'; echo \"$((1 + 1))\" `echo three`", "two  words\n2 three")]
    [InlineData("cat no-such-file", "")]
    public void A_command_reaches_the_shell_as_it_was_written(string command, string output)
    {
        Assert.SkipUnless(File.Exists("/bin/bash"), "There is no shell.");
        Assert.Equal(output, CommandExecutor.ExecuteBashCommand(command));
    }

    [Fact]
    public void A_script_gets_its_arguments_one_by_one_and_tells_why_it_failed()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/python3"), "There is no Python.");
        var script = Path.GetTempFileName();
        try
        {
            File.WriteAllText(script, "import sys\nprint(sys.argv[1:]) if len(sys.argv) > 1 else sys.exit('nothing to do')");
            Assert.Equal("['a b', '$c']\n", CommandExecutor.RunPythonScript(script, "a b", "$c"));
            // Python's sys.exit writes a text to the error stream, so here, unlike with the shell,
            // that stream comes back.
            Assert.Equal("nothing to do\n", CommandExecutor.RunPythonScript(script));
        }
        finally
        {
            File.Delete(script);
        }
    }
}

/*
 * Runs the program against chosen time servers and a host clock the test can move, and checks
 * which time and which country the SDK then reports. Start hands over the server list before the
 * program begins, because the first question is asked during the start. TestServer answers with a
 * time of the test's choice, or fails while it has none. Tests about what is remembered start
 * several runs one after another on the same temporary folder and delete it at the end.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ClockTests
{
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The fraction counts in 2^32ths of a second, so 0x80000000 gives .500. Seconds run from 1900
    /// and wrap at 2^32, so 1 is read as 2036. The second head byte passes from 01 to 0F; 00 and 10
    /// are refused, as are a 1B head and a time of zero.
    /// </summary>
    [Theory]
    [InlineData("1C01", 0xEE000000, 0x80000000, "2026-07-14T00:23:28.500Z")]
    [InlineData("1C0F", 0x00000001, 0, "2036-02-07T06:28:17.000Z")]   // the seconds have run over
    [InlineData("1C01", 0, 0, null)]
    [InlineData("1C00", 0xEE000000, 0, null)]
    [InlineData("1C10", 0xEE000000, 0, null)]
    [InlineData("1B01", 0xEE000000, 0, null)]
    public void A_servers_answer_is_read_or_refused(string head, uint seconds, uint fraction, string? time)
    {
        // Makes 48 bytes: two of head, 38 zeros, then the seconds at byte 40 and the fraction at
        // byte 44, highest byte first.
        var answer = Convert.FromHexString($"{head}{new string('0', 76)}{seconds:X8}{fraction:X8}");

        if (time == null)
            Assert.Throws<InvalidDataException>(() => NetworkTime.Read(answer));
        else
            Assert.Equal(DateTimeOffset.Parse(time).UtcDateTime, NetworkTime.Read(answer));
        // One byte short is refused, even where the whole answer can be read.
        Assert.Throws<InvalidDataException>(() => NetworkTime.Read(answer.AsSpan(..47)));
    }

    [Fact]
    public void The_next_server_is_asked_when_one_fails_and_the_device_clock_no_longer_counts()
    {
        // The first server has no time and throws, so the expected three days can only come from
        // the second.
        var network = new TestServer { Now = Noon.AddDays(3) };
        using var run = Start([new TestServer(), network]);
        Assert.True(DateTimeAPI.IsServerBased);
        Assert.Equal(Noon.AddDays(3), DateTimeAPI.UtcNow);

        run.Host.Frames(60);
        Assert.Equal(Noon.AddDays(3).AddSeconds(1), DateTimeAPI.UtcNow, TimeSpan.FromMilliseconds(1));

        // The player sets the clock, which changes nothing; the computer sleeps, which does.
        run.Host.SetClock(Noon.AddDays(100));
        run.Host.Skip(TimeSpan.FromHours(8));
        run.Host.Run(6);
        // Eight hours of sleep, one second from the 60 frames above and six from Run; the jump of
        // the set clock adds nothing.
        Assert.Equal(Noon.AddDays(3).AddHours(8).AddSeconds(7), DateTimeAPI.UtcNow, TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void The_time_goes_on_when_the_computer_falls_asleep_before_a_frame_hears_of_it()
    {
        // Holds the answer back until Start has returned, so that the sleep falls between the
        // release of the answer and the frame that takes it in. Skip must therefore stay between
        // SetResult and Frames.
        var wire = new TaskCompletionSource();
        using var run = Start([new TestServer { Now = Noon, Wire = wire.Task }]);
        wire.SetResult();
        run.Host.Skip(TimeSpan.FromHours(8));
        run.Host.Frames();
        Assert.Equal(Noon.AddHours(8), DateTimeAPI.UtcNow, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Without_a_network_the_computers_clock_is_read_once_and_confirmed_when_a_server_can_be_asked()
    {
        // It fails until Now is set, so LocalTimeServer answers: that counts as server based, but
        // not as confirmed.
        var network = new TestServer();
        using var run = Start([network, new LocalTimeServer()]);
        Assert.Equal((true, false), (DateTimeAPI.IsServerBased, DateTimeAPI.IsConfirmed));

        run.Host.SetClock(Noon.AddHours(30));
        run.Host.Run(400);
        Assert.Equal(Noon.AddSeconds(400), DateTimeAPI.UtcNow, TimeSpan.FromSeconds(1));

        network.Now = Noon.AddMinutes(-30);
        run.Host.Run(310);
        Assert.True(DateTimeAPI.IsConfirmed);
        // The answer came at some moment within the last 310 seconds and time has gone on since,
        // hence six minutes of tolerance. That is still far from the 30 minutes between the two
        // clocks.
        Assert.Equal(Noon.AddMinutes(-30), DateTimeAPI.UtcNow, TimeSpan.FromMinutes(6));
    }

    [Fact]
    public void Without_an_answer_the_device_clock_counts_and_callers_hear_so()
    {
        using var run = Start([new TestServer()]);
        var calls = 0;
        // The 1 is the wait in seconds: nothing is heard at 0.9, and exactly one call has come at
        // 1.1.
        DateTimeAPI.RequestDateTimeInfoAsync(() => calls++, 1);
        run.Host.Run(0.9);
        Assert.Equal(0, calls);

        run.Host.Run(0.2);
        Assert.Equal((1, false), (calls, DateTimeAPI.IsServerBased));
        Assert.Equal(Clock.UtcNow, DateTimeAPI.UtcNow);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_from_a_journey_finds_the_time_of_where_they_are(bool wasPutAside)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There a program cannot name its own time zone.");
        var home = Environment.GetEnvironmentVariable("TZ");
        var zone = Clock.Home;
        // Home and TZ belong to the whole process and outlast this run, so both are kept here and
        // put back in the finally block.
        Clock.Home = null;
        using var run = Start([new TestServer { Now = Noon }]);
        try
        {
            // In June, noon UTC is two hours earlier than Vienna's time and seven hours later than
            // that of Los Angeles.
            Assert.Equal(("14:00", "05:00"), (TimeIn("Europe/Vienna"), TimeIn("America/Los_Angeles")));
        }
        finally
        {
            TimeIn(home);
            Clock.Home = zone;
        }

        string TimeIn(string? place)
        {
            // The zone changes while the program is away, so only the return can make it notice. A
            // null place removes the variable.
            Away(true);
            Environment.SetEnvironmentVariable("TZ", place);
            Away(false);
            return DateTimeAPI.Now.ToString("HH:mm", CultureInfo.InvariantCulture);
        }

        void Away(bool isAway)
        {
            if (wasPutAside)
                run.Host.Pause(isAway);
            else
                run.Host.Focus(!isAway);
        }
    }

    [Fact]
    public void A_tester_who_travels_in_time_stays_there_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        using (new ProgramRun(folder: folder))
            DateTimeAPI.TimeTravel(TimeSpan.FromHours(5));
        using (new ProgramRun(folder: folder))
            Assert.Equal(Clock.UtcNow.AddHours(5), DateTimeAPI.UtcNow, TimeSpan.FromMilliseconds(1));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_country_is_asked_for_once_a_week_and_trusted_for_a_month()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        // Returns the code, with "?" when it is only a guess and ", not sure" when no recent
        // answer backs it. The callback has to come within the request itself, since no frame runs
        // before the answer is read.
        string? Country(int day, string country)
        {
            using var run = new ProgramRun(folder: folder, now: Noon.AddDays(day), beforeStart: () => DeveloperData.Instance.Country = country);
            var answer = default(LocationData);
            GeoLocation.RequestCountryCodeAsync(location => answer = location, 3);
            return answer.CountryCode + (answer.IsIPBased ? "" : "?") + (GeoLocation.IsConfident() ? "" : ", not sure");
        }

        Assert.Equal("US?, not sure", Country(0, ""));
        Assert.Equal("DE", Country(0, "DE"));
        // Six days after DE was stored nobody asks again, so FR goes unseen. On day 8 the question
        // is put again: without an answer the code is a guess, yet the month is not over. FR,
        // stored on day 8, is 31 days old on day 39.
        Assert.Equal("DE", Country(6, "FR"));
        Assert.Equal("US?", Country(8, ""));
        Assert.Equal("FR", Country(8, "FR"));
        Assert.Equal("US?, not sure", Country(39, ""));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("AT", "AT", true)]
    [InlineData("IV", "US", false)]   // a system without a country
    public void Without_a_setting_the_country_is_that_of_the_computer(string region, string country, bool isKnown)
    {
        using var run = new ProgramRun(region: region);
        var answer = default(LocationData);
        GeoLocation.RequestCountryCodeAsync(location => answer = location, 3);
        // Gives the request its full three seconds, so that the guess for a system without a
        // country has come too.
        run.Host.Run(3);

        Assert.Equal((country, isKnown), (answer.CountryCode, answer.IsIPBased));
    }

    [Fact]
    public void A_place_chosen_for_one_run_beats_the_remembered_one_and_is_forgotten()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        (string?, string?) Place(string phone)
        {
            using var run = new ProgramRun(folder: folder, now: Noon, beforeStart: () => (DeveloperData.Instance.Country, Phone.Place) = ("DE", phone));
            var answer = default(LocationData);
            GeoLocation.RequestCountryCodeAsync(location => answer = location, 3);
            return (answer.CountryCode, answer.Region);
        }

        // The three runs go from left to right on one folder. The last finds DE again, so the
        // phone's place was used but not stored.
        Assert.Equal([("DE", ""), ("US", "CA"), ("DE", "")], [Place(""), Place("US-CA"), Place("")]);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Offline_the_country_is_guessed_when_the_time_is_over()
    {
        using var run = new ProgramRun(isOnline: false, beforeStart: () => QuasselData.Instance.GeoLocationHost = "places.example");
        LocationData? answer = null;
        GeoLocation.RequestCountryCodeAsync(location => answer = location, 3);
        run.Host.Run(2.9);
        Assert.Null(answer);

        run.Host.Run(0.2);
        // The guess comes once the three seconds are over, between 2.9 and 3.1.
        Assert.Equal(new LocationData("US", null, "", false), answer);
    }

    static ProgramRun Start(IReadOnlyList<ITimeServer> servers) => new(now: Noon, beforeStart: () => DateTimeAPI.Servers = servers);

    sealed class TestServer : ITimeServer
    {
        public string Name => "test";

        public DateTime? Now { get; set; }

        /// <summary>
        /// AskAsync waits for this before it answers or fails; by default it is already complete.
        /// </summary>
        public Task Wire { get; init; } = Task.CompletedTask;

        public async Task<byte[]> AskAsync(byte[] question, int milliseconds)
        {
            await Wire.ConfigureAwait(false);
            if (Now is not { } now)
                throw new TimeoutException("Request timed out");
            var answer = await new LocalTimeServer().AskAsync(question, milliseconds);
            // Only whole seconds are shifted. A negative offset wraps: -1800 becomes 2^32 - 1800,
            // and the unchecked addition below then takes 1800 off the seconds at byte 40.
            var offset = unchecked((uint)(int)Math.Round((now - Clock.UtcNow).TotalSeconds));
            var seconds = BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(40));
            BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), unchecked(seconds + offset));
            return answer;
        }
    }
}

/*
 * Checks the monthly points and the status of the voyage, first with worked cases and then with
 * random players over three years. Run starts the voyage's services without the rest of the game,
 * moves the clock with Go, and can End and Start them again like a program that is killed. Points
 * still on their way at such an end go through the static Services.Leftover to Arrivals, which
 * adds them before the voyage begins. Traveller keeps its own sum for each month and compares the
 * service with a plain recount after each round of play.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Velk.Progression.Voyage;
using Xunit;

namespace Velk.Tests.Game.Progression;

public sealed class VoyageTests
{
    [Fact]
    public void A_status_falls_step_by_step_unless_it_is_earned_again_and_can_be_bought_back_for_a_day()
    {
        using var run = new Run(new(2025, 1, 20));
        run.Earn(2600);
        Assert.Equal(["Bronze>Gold Earned", "+2600 2600/2600"], run.TakeNews());
        // A status earned in January holds through February and falls with the first of March.
        Assert.Equal(new DateTime(2025, 3, 1), run.Voyage.NextDropTime);

        run.Go(new(2025, 2, 10));
        run.Earn(1200);
        // 1200 points are enough for Silver but not for Gold, so they do not prolong the Gold of
        // January.
        Assert.Equal(["+1200 1200/3800"], run.TakeNews());
        run.Go(new(2025, 3, 1, 8, 0, 0));
        Assert.Equal((VoyageStatus.Silver, VoyageStatus.Gold), (run.Voyage.Status, run.Voyage.LastMonthStatus));
        Assert.True(run.Voyage.TryGetRecoverOffer(out var offer));
        // Gold takes 2500 points and February had 1200, so 1300 are missing, at two coins each.
        // The clock runs on during the test, so minutes and seconds are cut from the expiry before
        // comparing.
        Assert.Equal(new(VoyageStatus.Gold, 1300, 2600, new(2025, 3, 2, 8, 0, 0)), offer with { ExpiresAt = offer.ExpiresAt.Date.AddHours(offer.ExpiresAt.Hour) });
        Assert.False(run.Voyage.TryRecover());
        run.Inventory.Add<CoinInventoryItem>(3000);
        Assert.True(run.Voyage.TryRecover());
        // 3000 coins less the price of 2600. The offer is used up with that, so the next attempt
        // fails.
        Assert.Equal(400, run.Inventory.Get<CoinInventoryItem>());
        Assert.False(run.Voyage.TryRecover());
        Assert.Equal(["Gold>Silver Dropped", "Silver>Gold Recovered"], run.TakeNews());

        // Months away: each step down is told on its own, and the last one can be bought back.
        run.Go(new(2025, 9, 3));
        Assert.Equal((VoyageStatus.Bronze, VoyageStatus.Bronze, 0L, 3800L), (run.Voyage.Status, run.Voyage.LastMonthStatus, run.Voyage.Monthly, run.Voyage.Lifetime));
        Assert.Equal(["Gold>Silver Dropped", "Silver>Bronze Dropped"], run.TakeNews());
        Assert.True(run.Voyage.TryGetRecoverOffer(out offer));
        // August had no points at all, so the whole 1000 for Silver is missing. Two days later the
        // offer has lapsed.
        Assert.Equal((VoyageStatus.Silver, 1000, 2000), (offer.Tier, offer.Deficit, offer.CoinPrice));
        run.Go(new(2025, 9, 5));
        Assert.False(run.Voyage.TryGetRecoverOffer(out _));
    }

    [Fact]
    public void Points_that_arrive_before_anybody_listens_count_for_the_new_month()
    {
        using var run = new Run(new(2025, 1, 31));
        run.Earn(900);

        run.End();
        run.Go(new(2025, 2, 1));
        // The clock has moved on before the services start, so the 150 points count for February
        // while the lifetime sum goes on from 900.
        run.Start(leftover: 150);

        Assert.Equal((150, 1050), (run.Voyage.Monthly, run.Voyage.Lifetime));
    }

    [Theory]
    [InlineData("2000-01-01")]   // an empty battery
    [InlineData("2025-03-25")]   // a few days behind, in a month that had its last points before
    [InlineData("2025-06-20")]
    [InlineData("2031-01-01")]
    public void A_clock_that_is_wrong_for_a_while_ends_no_month(string wrong)
    {
        using var run = new Run(new(2025, 3, 20));
        run.Earn(2600);
        run.Go(new(2025, 4, 10));
        run.Earn(700);
        run.Go(new(2025, 4, 12));
        run.Earn(100);

        run.Go(DateTime.Parse(wrong));
        run.Earn(150);
        run.End();
        // The services come back an hour after the last correct time, with the wrong date possibly
        // still stored.
        run.Go(new(2025, 4, 12, 1, 0, 0));
        run.Start();

        // April keeps 700 + 100 and the 150 earned under the wrong clock. The Gold of March still
        // falls on 1 May, neither earlier nor later.
        Assert.Equal((VoyageStatus.Gold, 950, new DateTime(2025, 5, 1)), (run.Voyage.Status, run.Voyage.Monthly, run.Voyage.NextDropTime));
        run.Go(new(2025, 5, 2));
        run.Earn(10);
        Assert.Equal((VoyageStatus.Silver, 10), (run.Voyage.Status, run.Voyage.Monthly));
    }

    /// <summary>Players come and go for three years, with clocks that are wrong for an hour and programs that are killed.</summary>
    [Fact]
    public void Points_and_status_agree_with_a_plain_recount()
    {
        const int players = 3;
        var faults = new List<string>();
        // The seeds are fixed, so a player who fails does so again in the next run.
        for (var seed = 0; seed < players; seed++)
            faults.AddRange(new Traveller(seed).Travel());
        Assert.Equal("", string.Join("\n", faults));
    }

    /// <summary>The voyage's services alone, with a clock that can be set.</summary>
    sealed class Run : IDisposable
    {
        /// <summary>
        /// Created by its initializer, and so before the constructor sets the clock and starts the
        /// services.
        /// </summary>
        readonly HeadlessProgram _program = new();
        readonly List<string> _news = [];
        SceneServices _services = null!;

        public Run(DateTime now)
        {
            Go(now);
            Start();
        }

        public VoyageService Voyage => _services.Get<VoyageService>();

        public FinalInventory Inventory => _services.Get<FinalInventory>();

        public void Start(int leftover = 0)
        {
            // Has to be set before the services are created, because Arrivals reads it when it is
            // initialised.
            Services.Leftover = leftover;
            _services = new SceneServices(typeof(Services));
            _services.FollowEvent<VoyageEarnedEvent>(gain => _news.Add($"+{gain.Amount} {gain.Monthly}/{gain.Lifetime}"));
            _services.FollowEvent<VoyageStatusChangedEvent>(change => _news.Add($"{change.OldStatus}>{change.NewStatus} {change.Reason}"));
        }

        public void End() => _services.End();

        /// <summary>
        /// TimeTravel takes a distance, so it is measured from the clock as it stands now,
        /// including earlier travels.
        /// </summary>
        public void Go(DateTime now) => DateExtension.TimeTravel(now - DateExtension.Now);

        public void Earn(int points) => Inventory.Add<VoyageInventoryItem>(points);

        public string[] TakeNews()
        {
            string[] news = [.. _news];
            _news.Clear();
            return news;
        }

        public void Dispose() => _program.Dispose();
    }

    sealed class Services : Installer
    {
        /// <summary>
        /// Static because the installer is handed over as a type, which leaves no instance to give
        /// the number to.
        /// </summary>
        public static int Leftover { get; set; }

        public override void Install(Context context)
        {
            context.Register<PersistentDataManager>().FromNew();
            context.Register<SilentLogger>().FromNew().To<ItemLogger>(FirebaseLogger.Id);
            context.Register<FinalInventory>().FromNew();
            // Nothing asks for Arrivals, so it must be created without being asked. It is
            // registered ahead of the voyage so that its points come first.
            context.Register<Arrivals>().FromNew().NonLazy();
            new VoyageInstaller().Install(context);
        }
    }

    /// <summary>Brings what was on its way when the program ended, before the voyage begins.</summary>
    sealed class Arrivals : IInitializable
    {
        [Resolve] readonly FinalInventory _inventory = null!;

        public void Initialize() => _inventory.Add<VoyageInventoryItem>(Services.Leftover);
    }

    sealed class SilentLogger : ItemLogger
    {
        public override void Log(string id, int diff, int finalAmount, string? reason)
        {
        }
    }

    /// <summary>A player whose points are also counted by hand.</summary>
    sealed class Traveller(int seed)
    {
        readonly Random _random = new(seed);
        /// <summary>
        /// Points by month key, counted by the player's true time and not by the clock the game
        /// sees.
        /// </summary>
        readonly Dictionary<int, long> _months = [];
        DateTime _now = new(2026, 1, 1 + seed % 28, 12, 0, 0);

        public IEnumerable<string> Travel()
        {
            using var run = new Run(_now);
            var first = VoyageLogic.MonthKeyOf(_now);
            var end = _now.AddYears(3);
            var eagerness = _random.Next(5, 120);
            while (_now < end)
            {
                Play(run, eagerness);
                if (_random.Next(40) == 0)
                    PlayWithWrongClock(run, eagerness);
                var month = VoyageLogic.MonthKeyOf(_now);
                var expected = (Recount(first, month), _months.GetValueOrDefault(month));
                if (expected != (run.Voyage.Status, run.Voyage.Monthly))
                {
                    yield return $"player {seed}, {_now}: {run.Voyage.Status} with {run.Voyage.Monthly} instead of {expected}";
                    yield break;
                }
                // About one pause in sixty may last up to a hundred days, long enough to lose
                // several steps at once; the others last from two hours to about eight days.
                _now = _now.AddHours(_random.Next(60) == 0 ? _random.Next(24 * 100) : _random.Next(2, 200));
                run.Go(_now);
            }
        }

        void Play(Run run, int eagerness)
        {
            var month = VoyageLogic.MonthKeyOf(_now);
            for (var level = _random.Next(1, 6); level > 0; level--)
            {
                var points = _random.Next(1, eagerness);
                // Counted before they are earned, since the points must arrive on both ways below,
                // at once or with the next start.
                _months[month] = _months.GetValueOrDefault(month) + points;
                if (_random.Next(20) > 0)
                {
                    run.Earn(points);
                    continue;
                }
                // Killed before the points arrived.
                run.End();
                run.Start(points);
            }
        }

        // What is earned meanwhile belongs to the month in which the clock went wrong.
        void PlayWithWrongClock(Run run, int eagerness)
        {
            run.Go(_random.Next(3) switch
            {
                0 => new DateTime(2000, 1, 1),
                1 => _now.AddDays(_random.Next(1, 1000)),
                _ => _now.AddDays(-_random.Next(1, 300)),
            });
            // Play books the points under _now, which the wrong clock has not touched, so they are
            // expected in the true month.
            Play(run, eagerness);
            _now = _now.AddHours(1);
            run.Go(_now);
        }

        /// <summary>
        /// Works out the status from the monthly sums alone. With 2600 points in January, Gold is
        /// due to fall in March; 1200 in February change nothing, but 1200 in March renew the
        /// Silver it has fallen to until May.
        /// </summary>
        VoyageStatus Recount(int first, int last)
        {
            var (status, falls) = (VoyageStatus.Bronze, 0);
            for (var month = first; month <= last; month = VoyageLogic.AddMonths(month, 1))
            {
                // The fall comes before the month's own points are weighed, so these can renew or
                // raise the lower status at once.
                if (status > VoyageStatus.Bronze && month == falls)
                    (status, falls) = (status - 1, VoyageLogic.AddMonths(month, 1));
                var earned = _months.GetValueOrDefault(month) switch { >= 5000 => 3, >= 2500 => 2, >= 1000 => 1, _ => 0 };
                // Only points worth at least the present status move the date of the fall; lesser
                // ones leave it where it is.
                if (earned > 0 && earned >= (int)status)
                    (status, falls) = ((VoyageStatus)earned, VoyageLogic.AddMonths(month, 2));
            }
            return status;
        }
    }
}

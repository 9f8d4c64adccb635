/*
 * Shows testers the day, suns and found words of the running puzzle, read afresh at each look, and
 * lets them store suns or clear the session by hand.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;

namespace Velk.Modes.Daily;

/// <summary>Lets testers look into the puzzle that is being played.</summary>
public sealed class DailyAdmin
{
    const string ROOT = "Daily/";

    [Resolve] readonly DailySession _day = null!;
    [Resolve] readonly DailySunController _suns = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;

    [AdminValue(ROOT + "Selected Date")]
    public string SelectedDate => _day.SelectedDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    [AdminValue(ROOT + "Suns This Run")]
    public int SunsThisRun => _suns.CollectedCount;

    [AdminValue(ROOT + "Found Words")]
    public int FoundWords => _session.FoundWordsCount;

    [AdminMethod(ROOT + "Persist Current Suns")]
    public void PersistCurrentSuns()
    {
        // Writes the suns alone: unlike a finished puzzle, this records no statistics or
        // completion and sends no events. Without suns it does nothing.
        if (SunsThisRun > 0)
            _data.AddSun(_day.SelectedDate, SunsThisRun);
    }

    [AdminMethod(ROOT + "Clear Session Progress")]
    public void ClearSessionProgress() => _session.Clear();
}

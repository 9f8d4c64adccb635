using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;

namespace Velk.Modes.Daily;

/// <summary>Every day has a place of its own for a puzzle that was begun.</summary>
public sealed class DailyLevelSessionScope : ILevelSessionScope
{
    [Resolve] readonly DailySession _session = null!;

    public string ScopeKey => string.Create(CultureInfo.InvariantCulture, $"DailyLevelSession_{_session.SelectedDate:yyyyMMdd}");
}

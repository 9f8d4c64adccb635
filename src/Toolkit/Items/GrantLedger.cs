using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Trellan.Items;

/// <summary>
/// Remembers what has been given, so that nothing is given twice. The mark and the amounts lie in the same file and reach the
/// disk in one write: a program that is killed in between has given both or neither.
/// </summary>
public sealed class GrantLedger
{
    /// <summary>Enough where whoever gives keeps a note of its own as well: then the marks only bridge the moment until that is on the disk.</summary>
    public const int KeptMarks = 64;

    /// <summary>Gives something, unless that was done before. It is on the disk when this returns.</summary>
    /// <param name="book">Who gives: "purchase", "club". Each has its own marks.</param>
    /// <param name="id">What is given, in a way that never comes again: a transaction, a gift and its day.</param>
    /// <param name="grant">Changes inventories, and what the giver itself keeps.</param>
    /// <param name="keptMarks">How many marks the book has. Where nothing else keeps something from being given again, none may be forgotten.</param>
    /// <returns>Whether it was given now. If not, the giver's own note was lost and has only to be written again.</returns>
    public bool Once(string book, string id, Action grant, int keptMarks = KeptMarks)
    {
        var marks = MarksOf(book);
        if (marks.Contains(id))
            return false;
        PersistentData.SaveTogether(() =>
        {
            Keep(book, marks.TakeLast(keptMarks - 1).Append(id));
            grant();
        });
        return true;
    }

    /// <summary>Whether something is among what was given last.</summary>
    public bool Has(string book, string id) => MarksOf(book).Contains(id);

    /// <summary>Lets something be given again, for testers who begin anew.</summary>
    public void Forget(string book, string id) => Keep(book, MarksOf(book).Where(mark => mark != id));

    /// <summary>The same for all that somebody gives.</summary>
    public void Forget(string book) => Keep(book, []);

    static string[] MarksOf(string book) => Preferences.GetText(KeyOf(book)).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    static void Keep(string book, IEnumerable<string> marks) => Preferences.Set(KeyOf(book), string.Join('\n', marks));

    static string KeyOf(string book) => "Granted." + book;
}

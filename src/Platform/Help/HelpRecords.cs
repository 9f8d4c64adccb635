using System.Collections.Generic;

namespace Tervin.Platform.Help;

/// <summary>What the service tells about itself when somebody connects.</summary>
public sealed record HelpSettings(string Address, bool IsEnabled, string Locale);

public sealed record HelpCategory(long Id, string Name);

/// <summary>A chapter.</summary>
public sealed record HelpSection(long Id, string Name, long CategoryId);

/// <summary>A question and its answer, which is HTML.</summary>
public sealed record HelpArticle(long Id, string Title, string Body, long SectionId, long AuthorId)
{
    public HelpUser? Author { get; init; }
}

public sealed record HelpUser(long Id, string Name);

/// <summary>Articles, and the people whom they mention.</summary>
public sealed record HelpArticles(IReadOnlyList<HelpArticle> Articles, IReadOnlyList<HelpUser> Users);

/// <summary>Either a result, or the reason why there is none.</summary>
public readonly record struct HelpAnswer<T>(T? Result, string Error) where T : class;

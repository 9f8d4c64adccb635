using System.Collections.Generic;
using Tervin.Platform.Help;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>A page of the guide that the reader can come back to.</summary>
abstract record FaqScreenRecord
{
    /// <summary>The contents.</summary>
    public sealed record HelpCenter : FaqScreenRecord;

    /// <summary>A chapter.</summary>
    public sealed record ArticleList(string SectionName, IReadOnlyList<HelpArticle> Articles) : FaqScreenRecord;

    public sealed record Article(HelpArticle Content) : FaqScreenRecord;
}

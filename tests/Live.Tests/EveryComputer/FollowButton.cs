using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;

namespace Velk.Tests.Live;

/// <summary>The answer to the notice that the journey has gone on at another computer.</summary>
static class FollowButton
{
    public static Button? Find() => Scenes.Kept.Roots.SelectMany(static root => root.AllInChildren<Button>())
        .FirstOrDefault(static button => button.Object.GetInChildren<Label>()?.Text == Localization.GetText("computers.news.follow"));
}

using System.Linq;
using Velk.Economy.Shop;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class ShopRowTests
{
    // A letter is a product of its own row, a digit a small one, and a dash is sold elsewhere.
    [Theory]
    [InlineData("", "")]
    [InlineData("--", "")]
    [InlineData("A1234B5", "A 123 4 B 5")]
    [InlineData("1234567", "123 456 7")]
    [InlineData("1-2", "12")]
    [InlineData("A-B12", "A B 12")]
    public void Small_products_share_rows_until_a_large_one_comes(string products, string rows) => Assert.Equal(
        rows,
        string.Join(' ', ShopRowBuilder.Build([.. products], static product => product == '-', char.IsDigit)
            .Select(static row => row is OneThirdRow<char> group ? string.Concat(group.Configs) : $"{((SingleRow<char>)row).Config}")));
}

using System;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class AdminTests : IDisposable
{
    readonly ISuperUserWrapper _before = SuperUser.Wrapper;
    readonly Switch _switch = new();
    readonly Shop _shop = new();
    readonly TestProgram _program;

    public AdminTests()
    {
        SuperUser.Wrapper = _switch;
        _program = new TestProgram(scene: c => c.Register<Shop>().FromInstance(_shop).NonLazy());
    }

    public void Dispose()
    {
        _program.Dispose();
        SuperUser.Wrapper = _before;
    }

    [Fact]
    public void Marked_members_are_offered_once_the_mode_is_on_and_leave_with_their_context()
    {
        Assert.Empty(AdminValueRegistry.MemberData);
        _switch.TurnOn();
        _switch.TurnOn();
        Assert.Equal(["Shop/Day", "Shop/Discount", "Shop/Name"], AdminValueRegistry.MemberData.Values.Select(data => data.Path).Order());
        Assert.Equal(["Shop/Five", "Shop/Two"], AdminMethodRegistry.MethodData.Keys.Order());

        var changes = 0;
        Context.OnContextChange += _ => changes++;
        Scenes.Load("Second");
        _program.Host.Frames();

        Assert.Empty(AdminValueRegistry.MemberData);
        Assert.Empty(AdminMethodRegistry.MethodData);
        Assert.Equal(1, changes);
    }

    [Fact]
    public void Values_are_written_from_what_a_tester_types()
    {
        _switch.TurnOn();

        Assert.True(AdminValueRegistry.TrySetValue(Member("Shop/Discount"), "25"));
        Assert.True(AdminValueRegistry.TrySetValue(Member("Shop/Day"), "Friday"));
        Assert.Throws<FormatException>(() => AdminValueRegistry.TrySetValue(Member("Shop/Discount"), "many"));
        Assert.Throws<ArgumentException>(() => AdminValueRegistry.TrySetValue(Member("Shop/Day"), "friday"));

        Assert.Equal((25, DayOfWeek.Friday), (_shop.Discount, _shop.Day));
        Assert.Equal(25, AdminValueRegistry.GetInstance(Member("Shop/Discount")));
        Assert.Equal(["a", "b"], AdminValueRegistry.GetChoices(Member("Shop/Name"))!.Cast<string>());
    }

    [Fact]
    public void A_button_calls_its_method_with_its_own_arguments()
    {
        _switch.TurnOn();

        AdminMethodRegistry.CallMethod("Shop/Two");
        Assert.Equal(7, AdminMethodRegistry.CallMethod("Shop/Five"));
        Assert.Equal(5, AdminMethodRegistry.GetCurrentArguments("Shop/Five")!["count"]);
        Assert.Null(AdminMethodRegistry.CallMethod("Shop/Nothing"));
    }

    static MemberInfo Member(string path) => AdminValueRegistry.GetMemberByPath(path)!;

    sealed class Shop
    {
        int _sold;

        [AdminValue("Shop/Discount")]
        public int Discount { get; private set; }

        [AdminValue("Shop/Day")]
        public DayOfWeek Day { get; private set; }

        [AdminValue("Shop/Name", new[] { "a", "b" })]
        public string Name { get; private set; } = "a";

        [AdminMethod("Shop/Two", 2)]
        [AdminMethod("Shop/Five", 5)]
        int Sell(int count) => _sold += count;
    }

    sealed class Switch : ISuperUserWrapper
    {
        Action? _activated;
        bool _isOn;

        public bool IsActive() => _isOn;

        public void AddAdminActivatedListener(Action listener) => _activated += listener;

        public void RemoveAdminActivatedListener(Action listener) => _activated -= listener;

        public void TurnOn()
        {
            _isOn = true;
            _activated?.Invoke();
        }
    }
}

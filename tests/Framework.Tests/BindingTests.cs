/*
 * Covers how a binding decides what a look-up returns: the keys it names, the arguments or the
 * template its service is made from, and the errors for wrong use. Start builds a program whose
 * project context holds _speaker as a non-lazy instance and then runs the test's own bindings; the
 * test resolves through _speaker afterwards. A binding that can't deliver fails only when it is
 * resolved, while misuse of the binding calls throws at once.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class BindingTests
{
    readonly Speaker _speaker = new();

    [Fact]
    public void A_service_is_found_under_the_keys_that_its_binding_names()
    {
        using var program = Start(c =>
        {
            c.Register<Shop>().FromNew().To<IShop>();
            // The keys of one binding share one instance. The unnamed Shop above is bound to IShop
            // alone, so asking for Shop without an id gives null.
            c.Register<Shop>("named").FromNew().ToSelf("named").ToSelf("").To<IShop>("named");
        });

        Assert.IsType<Shop>(_speaker.Resolve<IShop>());
        Assert.Null(_speaker.Resolve<Shop>(throwIfNotFound: false));
        Assert.Same(_speaker.Resolve<Shop>("named"), _speaker.Resolve<IShop>("named"));
        Assert.Same(_speaker.Resolve<Shop>("named"), _speaker.Resolve<Shop>(""));
    }

    [Fact]
    public void A_service_is_made_with_the_arguments_that_fit_a_constructor()
    {
        using var program = Start(c =>
        {
            c.Register<Shop>().FromNew().WithArguments("corner", 3);
            // The constructor takes a text and then a number, so 3 doesn't fit the first place and
            // null doesn't fit the second. The message names the type of an argument, or null.
            c.Register<Shop>("wrong").FromNew().WithArguments(3, null);
            c.Register<Shop>("open");
            c.Register<Shop>("none").FromInstance(() => null!);
            // A component needs the scene object it sits on as its argument. Here that is the
            // context's own object, hence the name ProjectContext below.
            c.Register<Worker>().FromNew().WithArguments(c.Object);
            c.Register<Worker>("lost").FromNew();
        });

        Assert.Equal("corner 3", _speaker.Resolve<Shop>().Name);
        Assert.Equal("ProjectContext", _speaker.Resolve<Worker>().Object.Name);
        Fails<ServiceCreationFailureException>(
            "wrong", $"Service '{typeof(Shop)} (wrong)' can't be created with the given ctor arguments: System.Int32, null");
        Fails<IncompleteServiceDefinitionException>(
            "open", $"Initialization method of the service '{typeof(Shop)} (open)' is not defined.");
        Assert.Throws<ServiceCreationFailureException>(() => _speaker.Resolve<Shop>("none"));
        var failure = Assert.Throws<ServiceCreationFailureException>(() => _speaker.Resolve<Worker>("lost"));
        Assert.EndsWith("Use FromNew().WithArguments(sceneObject). Given arguments: (none)", failure.Message);
    }

    [Fact]
    public void A_template_gives_the_service_on_its_root_which_lives_as_long_as_the_context()
    {
        using var program = Start(c =>
        {
            c.Register<Worker>().FromPrefab(new Template<Worker>("Worker"));
            c.Register<Speaker>("missing").FromPrefab(new Template<Worker>("Worker"));
        });

        var worker = _speaker.Resolve<Worker>();
        // An object that belonged to the scene would go with it, so the worker has to survive the
        // frame after this load.
        Scenes.Load("Second");
        program.Host.Frames();

        Assert.True(worker.Exists());
        Assert.Throws<ServiceNotFoundInPrefabException>(() => _speaker.Resolve<Speaker>("missing"));
    }

    [Fact]
    public void Misuse_is_refused_where_it_happens()
    {
        using var program = Start(c =>
        {
            var shop = c.Register<Shop>().FromNew().ToSelf();
            Assert.Throws<ServiceAlreadyRegisteredException>(() => shop.ToSelf());
            Assert.Throws<ServiceNotAssignableException>(() => shop.To<Speaker>());
            Assert.Throws<ArgumentException>(() => c.Register<Shop>());
            Assert.Throws<ServiceTypeException>(() => c.Register<OwnContext>());
        });

        // The asserts above ran while the context was being set up, where an exception can end in
        // the log instead of failing the test, so the log is searched for them.
        Assert.DoesNotContain("Assert", program.Log);
        Assert.Throws<ContextAlreadyInitializedException>(() => RootContextCreator.ProjectContext.Register<int>());
    }

    void Fails<T>(string id, string message) where T : Exception =>
        Assert.Equal(message, Assert.Throws<T>(() => _speaker.Resolve<Shop>(id)).Message);

    TestProgram Start(Action<Context> install) => new(project: c =>
    {
        c.Register<Speaker>().FromInstance(_speaker).NonLazy();
        install(c);
    });

    interface IShop;

    sealed class Shop(string name, int size) : IShop
    {
        public Shop() : this("", 0)
        {
        }

        public string Name => $"{name} {size}";
    }

    sealed class Worker : Component;

    sealed class OwnContext : Context;
}

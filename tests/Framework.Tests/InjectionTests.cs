/*
 * Tests how fields marked with Resolve are filled. Bound services get theirs from the context
 * before Initialize runs, Lazy fields look for a service only when their value is read, and
 * WithServices fills them from given objects without a context.
 */
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class InjectionTests
{
    [Fact]
    public void Marked_fields_are_filled_before_the_service_begins_inherited_ones_too()
    {
        var service = new Derived();
        using var program = new TestProgram(project: c =>
        {
            c.Register<Derived>().FromInstance(service).NonLazy();
            c.Register<string>().FromInstance("plain");
            c.Register<string>("id").FromInstance("named");
        });

        Assert.Equal("plain named none", service.SeenAtStart);
    }

    [Fact]
    public void Two_services_may_know_each_other()
    {
        using var program = new TestProgram(project: c =>
        {
            // Hen needs Egg and Egg needs Hen, so neither can wait for the other to be complete.
            // One Egg in the end shows that its own start reuses the one made for Hen.
            c.Register<Hen>().FromNew().NonLazy();
            c.Register<Egg>().FromNew().NonLazy();
            c.Register<Speaker>().FromNew().NonLazy();
        });

        Assert.DoesNotContain("Exception", program.Log);
        Assert.Equal(1, Egg.Count);
    }

    [Fact]
    public void A_lazy_service_is_looked_for_at_its_first_use()
    {
        var service = new Patient();
        using var program = new TestProgram(project: c =>
        {
            c.Register<Patient>().FromInstance(service).NonLazy();
            c.Register<Speaker>().FromNew();
        });

        Assert.Same(service.Speaker.Value, service.Resolve<Speaker>());
        Assert.Throws<ServiceResolutionException>(() => service.Missing.Value);
        // The read before this one threw and left nothing behind. This one returns null, and that
        // is kept, so the plain Value after it gives null instead of throwing again.
        Assert.Null(service.Missing.GetValue(throwIfNotFound: false));
        Assert.Null(service.Missing.Value);
    }

    [Fact]
    public void A_service_can_be_given_what_it_needs_without_a_context()
    {
        var speaker = new Speaker();

        Assert.Same(speaker, new Patient().WithServices(speaker).Speaker.Value);
        Assert.Throws<System.ArgumentException>(() => new Patient().WithServices("nobody waits for a text"));
    }

    class Base
    {
        /// <summary>
        /// Private in the base class, so a search over the fields of Derived alone would miss it.
        /// </summary>
        [Resolve("id")] readonly string _named = "";

        protected string Named => _named;
    }

    sealed class Derived : Base, IInitializable
    {
        [Resolve] readonly string _plain = "";
        /// <summary>
        /// Begins with a value, so that "none" proves that a missing service overwrites the field
        /// with null.
        /// </summary>
        [Resolve(throwIfNotFound: false)] readonly Speaker? _missing = new();

        public string SeenAtStart { get; private set; } = "";

        public void Initialize() => SeenAtStart = $"{_plain} {Named} {(_missing == null ? "none" : "some")}";
    }

    sealed class Hen
    {
        [Resolve] readonly Egg _egg = null!;

        public Egg Egg => _egg;
    }

    sealed class Egg
    {
        [Resolve] readonly Hen _hen = null!;

        /// <summary>
        /// The count is static and never set back, so the expected 1 holds only while a single test
        /// makes eggs.
        /// </summary>
        public Egg() => Count++;

        public static int Count { get; private set; }

        public Hen Hen => _hen;
    }

    sealed class Patient
    {
        [Resolve] readonly Lazy<Speaker> _speaker = null!;
        [Resolve] readonly Lazy<Hen> _missing = null!;

        public Lazy<Speaker> Speaker => _speaker;

        public Lazy<Hen> Missing => _missing;
    }
}

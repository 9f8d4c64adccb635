using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>For tests and tools, which use a service without a context.</summary>
public static class InjectionExtensions
{
    /// <summary>Fills the marked fields by hand: each service goes wherever it fits. The other fields stay empty.</summary>
    public static T WithServices<T>(this T target, params object[] services) where T : class
    {
        var models = TypeInfoExtensions.GetResolutionModels(target.GetType());
        foreach (var service in services)
        {
            var fitting = Array.FindAll(models, model => model.Fits(service));
            if (fitting.Length == 0)
                throw new ArgumentException($"{target.GetType().Name} has no marked field for a {service.GetType().Name}.", nameof(services));
            foreach (var model in fitting)
                model.Fill(target, service);
        }
        return target;
    }
}

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The root of interfaces that group streams.</summary>
public interface IStream;

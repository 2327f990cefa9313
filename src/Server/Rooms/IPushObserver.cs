namespace Pexlor.Server;

/// <summary>A connection, as its user's grain reaches it.</summary>
public interface IPushObserver : IGrainObserver
{
    Task Push([Immutable] byte[] notice);
}

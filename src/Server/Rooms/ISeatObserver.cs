namespace Pexlor.Server;

/// <summary>A connection, as a room on any machine reaches it.</summary>
public interface ISeatObserver : IGrainObserver
{
    /// <summary>Not one-way: between two machines such calls overtake each other.</summary>
    /// <param name="pass">Names one stay in one room, so that what a former room still sends is known as such.</param>
    /// <param name="notices">In order.</param>
    /// <param name="isLast">The room has hung up.</param>
    Task Deliver(Guid pass, [Immutable] byte[][] notices, bool isLast);
}

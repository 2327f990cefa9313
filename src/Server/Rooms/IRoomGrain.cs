namespace Pexlor.Server;

/// <summary>The room of one name. A pass names one connection's stay in it.</summary>
public interface IRoomGrain : IGrainWithStringKey
{
    /// <summary>Takes a wish for a seat; null when it was granted.</summary>
    Task<Refusal?> Enter(Guid pass, string userId, ISeatObserver observer, [Immutable] byte[] request);

    /// <summary>False when the pass is none of this room's, as after the loss of the machine that held it.</summary>
    Task<bool> Receive(Guid pass, [Immutable] byte[] message);

    Task Drop(Guid pass);
}

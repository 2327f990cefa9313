namespace Pexlor.Server;

/// <summary>A room's end of a connection. One delivery is under way at a time and the rest follow as a batch, so order holds and the room never waits.</summary>
internal sealed class GrainLine(Guid pass, string userId, ISeatObserver observer) : ISeatLine
{
    private readonly List<byte[]> waiting = [];
    private bool isHungUp;
    private bool isDelivering;
    private bool isOver;

    public string UserId => userId;

    public void Send(byte[] notice)
    {
        if (!isOver)
        {
            waiting.Add(notice);
        }
    }

    public void HangUp() => isHungUp = true;

    public void Flush()
    {
        if (!isDelivering)
        {
            _ = DeliverAll();
        }
    }

    // Its continuations are turns of the room's grain, so nothing here needs a lock.
    private async Task DeliverAll()
    {
        isDelivering = true;
        try
        {
            while (!isOver && (waiting.Count > 0 || isHungUp))
            {
                byte[][] batch = [.. waiting];
                waiting.Clear();
                isOver = isHungUp;
                await observer.Deliver(pass, batch, isOver);
            }
        }
        catch (Exception)
        {
            // Going on would leave a hole in the order. The client hears no more, gives the line up, and gets everything again with its rejoin.
            isOver = true;
            waiting.Clear();
        }

        isDelivering = false;
    }
}

namespace Pexlor.Studio;

/// <summary>What unlocks a catalogue picture or a pack, as the tag and the value of its row.</summary>
internal readonly record struct Price(int Tag, int Value)
{
    public static Price Free => default;

    public static Price Video => new(3, 0);

    public static Price Coins(int amount) => new(1, amount);

    public static Price Tickets(int amount) => new(2, amount);
}

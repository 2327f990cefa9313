using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A picture that is built as a small world and then photographed with rays.</summary>
internal abstract class WorldPainting(string name, string title) : Painting
{
    public override string Name => name;

    public override string Title => title;

    public override SKBitmap Paint(int width, int height)
    {
        var world = new World();
        SeedDice(name.Aggregate(17, (seed, letter) => seed * 31 + letter));
        Compose(world);
        SeedDice(null);
        return new Tracer(world, width, height).Expose().Develop(world.Weather);
    }

    protected abstract void Compose(World w);
}

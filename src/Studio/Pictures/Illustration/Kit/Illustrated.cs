namespace Pexlor.Studio.Illustration;

/// <summary>A picture drawn on an easel.</summary>
internal abstract class Illustrated : Painting
{
    public override SKBitmap Paint(int width, int height)
    {
        // Strings hash differently in every run, so the seed is worked out by hand.
        var easel = new Easel(Name.Aggregate(7, (seed, letter) => (seed * 31 + letter) % 1_000_003));
        Draw(easel);
        easel.Varnish();
        using var full = easel.ToBitmap();
        return PictureFiles.Shrink(full, width, height);
    }

    protected abstract void Draw(Easel e);
}

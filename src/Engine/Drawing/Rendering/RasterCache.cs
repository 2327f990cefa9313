namespace Pexlor.Engine;

/// <summary>The rasters in use, and the most recently used others as far as the budget goes.</summary>
internal static class RasterCache
{
    private static readonly Dictionary<RasterKey, Raster> Rasters = [];

    public static long Bytes { get; private set; }

    public static Raster? Find(in RasterKey key)
    {
        if (Rasters.TryGetValue(key, out var raster))
        {
            raster.LastUsed = Renderer.Frame;
        }

        return raster;
    }

    public static Raster Add(in RasterKey key, Raster raster)
    {
        Rasters.Add(key, raster);
        raster.LastUsed = Renderer.Frame;
        Bytes += raster.Bytes;
        return raster;
    }

    public static void Remove(in RasterKey key)
    {
        if (Rasters.Remove(key, out var raster))
        {
            Bytes -= raster.Bytes;
            raster.Dispose();
        }
    }

    public static void RemoveUnusedSince(long frame)
    {
        foreach (var (key, raster) in Rasters)
        {
            if (raster.LastUsed < frame)
            {
                Remove(key);
            }
        }
    }

    /// <summary>Once over the budget, drops the longest unused until a quarter of it is free; never one of this frame.</summary>
    public static void Trim(long budget)
    {
        if (Bytes <= budget)
        {
            return;
        }

        foreach (var key in Rasters.Where(entry => entry.Value.LastUsed < Renderer.Frame).OrderBy(entry => entry.Value.LastUsed).Select(entry => entry.Key).ToList())
        {
            if (Bytes > budget * 3 / 4)
            {
                Remove(key);
            }
        }
    }
}

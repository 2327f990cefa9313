using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Steam and spray: soft round puffs that are laid over whatever lies behind them.</summary>
internal sealed class Mist
{
    private readonly List<(Vector3 Middle, float Radius, float Thickness)> puffs = [];
    private Extent bounds = Extent.Empty;

    public void Add(Vector3 middle, float radius, float thickness)
    {
        puffs.Add((middle, radius, thickness));
        bounds = bounds.With(middle - new Vector3(radius)).With(middle + new Vector3(radius));
    }

    /// <summary>Must be called before the mist is seen from that place.</summary>
    public void SortFrom(Vector3 eye) => puffs.Sort((a, b) => Vector3.Distance(a.Middle, eye).CompareTo(Vector3.Distance(b.Middle, eye)));

    /// <summary>The light of the mist along a ray, and in W the share that it hides.</summary>
    public Vector4 Along(Vector3 from, Vector3 direction, float reach, Vector3 toSun, Weather weather)
    {
        if (puffs.Count == 0 || Vector3.Cross(bounds.Middle - from, direction).Length() > Vector3.Distance(bounds.Middle, bounds.High))
        {
            return Vector4.Zero;
        }

        var seen = Vector4.Zero;
        foreach (var (middle, radius, thickness) in puffs)
        {
            var nearest = Vector3.Dot(middle - from, direction);
            var offset = (from + direction * nearest - middle) / radius;
            if (offset.LengthSquared() >= 1 || nearest - radius > reach)
            {
                continue;
            }

            var billow = Rough(offset * 2.2f + middle);
            var cover = thickness * Ramp(1, 0.35f, offset.Length() * (1 + 0.9f * (1 - billow)) * 0.8f) * Ramp(1, 0.8f, offset.Length());
            var facing = Vector3.Dot(Unit(offset - direction * 0.4f), toSun) + billow - 0.5f;
            var light = weather.Skylight.Light * 0.8f + weather.Sunlight.Light * (0.1f + 0.4f * Ramp(-0.4f, 1, facing));
            seen += new Vector4(light, 1) * ((1 - seen.W) * cover * Ramp(-radius, radius, reach - nearest));
        }

        return seen;
    }
}

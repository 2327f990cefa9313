using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Follows rays from the eye into a world: sun, lamps, one bounce, mirrors, water and haze.</summary>
internal sealed class Tracer(World world, int width, int height)
{
    private const int Samples = 4;
    private const float Endless = 1e5f;

    private readonly Weather weather = world.Weather;
    private readonly Vector3 toSun = world.Weather.ToSun;
    private readonly SkyDome sky = new(world.Weather, world.Through(0.5f, 0.5f), width);
    private readonly LampSet lamps = new(world.Lamps);

    public Film Expose()
    {
        world.Seal();
        world.Mist.SortFrom(world.Eye);
        var film = new Film(width, height);
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                film[x, y] = Pixel(x, y);
            }
        });
        return film;
    }

    private Film.Grain Pixel(int x, int y)
    {
        var grain = new Film.Grain();
        var shift = new Vector4(Hash(x, y, 1), Hash(x, y, 2), Hash(x, y, 3), Fract(x * 0.7549f + y * 0.5698f));
        for (var sample = 0; sample < Samples; sample++)
        {
            // The samples lie on a turned grid, and their luck is spread evenly instead of drawn afresh.
            var direction = world.Through((x + (sample + 0.5f) / Samples) / width,
                (y + Fract(0.375f + sample * 0.5f - sample / 2 * 0.25f)) / height);
            var spread = shift + new Vector4(0.25f, 0.309f, 0.25f, 0.25f) * sample;
            spread -= Vector4.Truncate(spread);
            var luck = new Luck(spread.X, spread.Y, spread.Z, spread.W, Gathers: (sample + x + y) % 2 == 0);
            var distance = Follow(world.Eye, direction, new Vector3(1f / Samples), 0, luck, ref grain);
            grain.Depth += MathF.Log(distance) / Samples;
            if (weather.Beams.Strength > 0)
            {
                grain.Beams += Beam(direction, distance, luck.Sun) / Samples;
            }
        }

        return grain;
    }

    /// <summary>Adds the light that comes back along a ray and returns how far the ray went.</summary>
    private float Follow(Vector3 from, Vector3 direction, Vector3 weight, int depth, Luck luck, ref Film.Grain grain, Touch? medium = null)
    {
        var met = world.Trace(from, direction, Endless, Errand.Sight, out var touch);
        var distance = met ? touch.Distance : Endless;
        if (depth == 0)
        {
            var mist = world.Mist.Along(from, direction, distance, toSun, weather);
            grain.Sharp += weight * mist.AsVector3();
            weight *= 1 - mist.W;
        }

        if (medium is { } water)
        {
            // Red is lost first, whatever the water's own colour.
            var kept = Vector3.Exp(V(-2.2f, -0.85f, -0.8f) * (distance / water.Substance.Clear));
            grain.Sharp += weight * (1 - kept.Y) * water.Colour * OpenLight(from, water.Normal);
            weight *= kept;
        }

        if (!met)
        {
            grain.Sharp += weight * sky.Look(direction);
            return distance;
        }

        var clearness = MathF.Exp(-distance / weather.Visibility);
        grain.Sharp += weight * (1 - clearness) * weather.Haze.Light;
        weight *= clearness;
        if (depth == 0)
        {
            grain.Normal += touch.Normal / Samples;
        }

        var substance = touch.Substance;
        var point = from + direction * distance;
        var lift = touch.FlatNormal * (2e-4f + 4e-5f * (distance + from.Length()));
        var grazing = Pow(1 - Abs(Vector3.Dot(direction, touch.Normal)), 4);
        if (substance.Mirror > 0 && depth < 2)
        {
            var mirrored = Mix(substance.Mirror, Min(0.9f, 0.3f + substance.Mirror * 3), grazing);
            var away = Vector3.Reflect(direction, touch.Normal);
            away = Unit(away + touch.FlatNormal * Max(0, 0.004f - 2 * Vector3.Dot(away, touch.FlatNormal)));
            Follow(point + lift, away, weight * mirrored, depth + 2, luck with { Mirrored = true }, ref grain);
            weight *= 1 - mirrored;
        }

        if (substance.Clear > 0 && depth < 6)
        {
            var bent = Unit(direction - (touch.Normal - touch.FlatNormal) * 0.3f);
            grain.Sharp += weight * weather.Sunlight.Light * Highlight(touch, direction);
            Follow(point - lift, bent, weight, depth + 1, luck, ref grain, touch);
            return distance;
        }

        Shade(touch, point, lift, direction, weight, luck, ref grain);
        if (substance.Gloss > 0 && substance.Mirror == 0)
        {
            var away = Vector3.Reflect(direction, touch.Normal);
            grain.Sharp += weight * weather.Skylight.Light * (substance.Gloss * (0.03f + 0.6f * grazing) * Ramp(-0.1f, 0.4f, away.Y));
        }

        return distance;
    }

    private void Shade(in Touch touch, Vector3 point, Vector3 lift, Vector3 direction, Vector3 weight, Luck luck, ref Film.Grain grain)
    {
        var (side, other) = Across(toSun);
        var onDisc = Around(luck.Sun, weather.SunSize * MathF.Sqrt(luck.Turn));
        var sun = Sunshine(touch, point);
        if (sun != Vector3.Zero)
        {
            var sunny = weight * (touch.Colour * sun + weather.Sunlight.Light * Highlight(touch, direction));
            grain.Sunny += sunny;
            if (!IsShaded(touch, point, lift, Unit(toSun + side * onDisc.X + other * onDisc.Z)))
            {
                grain.Unshaded += Vector3.Sum(sunny);
            }
        }

        // A lamp far brighter than white would swamp its neighbours in the pixel and get a jagged edge.
        var glow = weight * touch.Colour * touch.Substance.Glow;
        grain.Sharp += Vector3.Min(glow, new Vector3(1.5f / Samples));
        grain.Glare += Vector3.Max(glow - new Vector3(1.5f / Samples), Vector3.Zero);

        if (luck.Mirrored)
        {
            grain.Sharp += weight * touch.Colour * (weather.Skylight.Light * 0.6f + lamps.Shine(point, touch.Normal, 0, out _) * 0.7f);
            return;
        }

        grain.Colour += weight * touch.Colour;
        if (!luck.Gathers)
        {
            return;
        }

        var soft = Bounce(touch, point + lift, luck) + Lamplight(point + lift, touch.Normal, luck.Lamp);
        grain.Soft += soft * (weight.Y + 1e-6f);
        grain.SoftWeight += weight.Y + 1e-6f;
    }

    private Vector3 Sunshine(in Touch touch, Vector3 point)
    {
        var facing = Vector3.Dot(touch.Normal, toSun);
        var thin = touch.Substance.Thin;
        var share = facing > 0 ? Mix(facing, MathF.Sqrt(facing), thin) : thin * MathF.Sqrt(-facing);
        return share > 0 ? weather.Sunlight.Light * share * (weather.Dapple?.Invoke(point) ?? 1) : Vector3.Zero;
    }

    private bool IsShaded(in Touch touch, Vector3 point, Vector3 lift, Vector3 toLight)
    {
        // Starting a little towards the sun keeps the facets of round things from shading each other.
        var start = point + (Vector3.Dot(lift, toLight) > 0 || touch.Substance.Thin == 0 ? lift : -lift) * 2 + toLight * lift.Length() * 6;
        return world.Blocks(start, toLight, Endless);
    }

    private float Highlight(in Touch touch, Vector3 direction)
    {
        var gloss = touch.Substance.Gloss;
        return gloss > 0 ? gloss * gloss * 1.3f
            * Pow(Vector3.Dot(touch.Normal, Unit(toSun - direction)), 8 + 170 * gloss * gloss * gloss) : 0;
    }

    private Vector3 Bounce(in Touch touch, Vector3 point, Luck luck)
    {
        var (side, other) = Across(touch.Normal);
        var local = Around(luck.Turn, MathF.Sqrt(luck.Rise), MathF.Sqrt(1 - luck.Rise));
        var direction = side * local.X + touch.Normal * local.Y + other * local.Z;
        if (Vector3.Dot(direction, touch.FlatNormal) < 0)
        {
            direction = Vector3.Reflect(direction, touch.FlatNormal);
        }

        var skylight = weather.Skylight.Light;
        if (!world.Trace(point, direction, 2 + Vector3.Distance(point, world.Eye) * 0.15f, Errand.Bounce, out var next))
        {
            return skylight * (0.9f + 0.35f * direction.Y);
        }

        // Later bounces are guessed: some sky always gets in, and more of it through leaves.
        var there = point + direction * next.Distance;
        var sun = Sunshine(next, there);
        if (sun != Vector3.Zero && IsShaded(next, there, next.FlatNormal * (1e-3f + touch.Distance * 1e-4f), toSun))
        {
            sun = Vector3.Zero;
        }

        return next.Colour * (sun * 0.8f + skylight * 0.6f + new Vector3(Min(next.Substance.Glow, 1.2f)))
            + skylight * (0.1f + 0.3f * next.Substance.Thin);
    }

    private Vector3 Lamplight(Vector3 point, Vector3 normal, float luck)
    {
        var light = lamps.Shine(point, normal, luck, out var lamp);
        if (light.X + light.Z < 0.01f)
        {
            return light;
        }

        var way = lamp.At - point;
        return world.Blocks(point, Unit(way), way.Length() - lamp.Radius) ? light * 0.15f : light;
    }

    private Vector3 OpenLight(Vector3 point, Vector3 normal) =>
        weather.Skylight.Light
            + weather.Sunlight.Light * (Max(0, Vector3.Dot(normal, toSun)) * (world.Blocks(point, toSun, Endless) ? 0.35f : 1));

    private float Beam(Vector3 direction, float distance, float luck)
    {
        var reach = Min(distance, weather.Beams.Reach);
        var point = world.Eye + direction * reach * luck;
        return world.Blocks(point, toSun, Endless)
            ? 0 : weather.Beams.Strength * reach / weather.Beams.Reach * (weather.Dapple?.Invoke(point) ?? 1);
    }

    /// <summary>The chance numbers of one sample. Soft light is dear, so only some samples gather it, and none in a mirror.</summary>
    private readonly record struct Luck(float Rise, float Turn, float Lamp, float Sun, bool Gathers, bool Mirrored = false);
}

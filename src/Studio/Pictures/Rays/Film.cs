/*
 * Holds one Grain per pixel and turns them all into a bitmap. The indexer hands out references, so
 * light is written straight into the grains, which must be filled before Develop runs. Develop
 * evens out the noisy sums with Smooth, joins the kinds of light, spreads the brightest into a
 * glow with Blur, and brings the range down with Tone. Each step fills a new array and leaves its
 * source as it was, since later steps read it again.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>The light gathered for each pixel, and the darkroom that makes a picture of it.</summary>
internal sealed class Film(int width, int height)
{
    private static readonly Vector3 Luminance = new(0.2126f, 0.7152f, 0.0722f);

    private readonly Grain[] grains = new Grain[width * height];

    public ref Grain this[int x, int y] => ref grains[y * width + x];

    public SKBitmap Develop(Weather weather)
    {
        var soft = Smooth(i => new Vector4(grains[i].Soft, grains[i].SoftWeight), width > 1200 ? [1, 2, 3, 6] : [1, 2]);
        // W holds the sum of the unblocked sunlight, so Smooth yields the share that arrived,
        // alike in X, Y and Z. If Sunny sums to 3 and Unshaded is 1.5, half of Sunny is shown.
        var unshaded = Smooth(i =>
            new Vector4(new Vector3(grains[i].Unshaded), Vector3.Sum(grains[i].Sunny)), weather.SunSize > 0.05f ? [1, 2, 1] : [1]);

        // A whole-number division: below a width of 700 the radius is 0 and Blur changes nothing.
        var beams = Blur(Map(i => weather.Sunlight.Light * grains[i].Beams), width / 700);
        var light = Map(i => (grains[i].Sharp + grains[i].Sunny * unshaded[i] + grains[i].Colour * soft[i] + beams[i]) * weather.Exposure);
        // A grain's Glare feeds the glow alone, not the pixel's own light. Only what exceeds 0.8
        // spreads, up to 8 a channel.
        var glare = Map(i => Vector3.Clamp(light[i] + grains[i].Glare - new Vector3(0.8f), Vector3.Zero, new Vector3(8)));
        Vector3[] halo = Blur(glare, width / 300), veil = Blur(glare, width / 60);
        var shown = Map(i => Tone(light[i] + (halo[i] + veil[i] * 1.5f) * weather.Bloom));

        // A little local contrast, as a printer would give it.
        var surround = Blur(shown, width / 110);
        var pixels = new SKColor[grains.Length];
        for (var i = 0; i < pixels.Length; i++)
        {
            var lifted = shown[i] + new Vector3(Math.Clamp(Vector3.Dot(shown[i] - surround[i], Luminance) * 0.25f, -0.025f, 0.025f));
            var level = Vector3.Clamp(lifted, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
            pixels[i] = new SKColor((byte)level.X, (byte)level.Y, (byte)level.Z);
        }

        return new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul) { Pixels = pixels };
    }

    /// <summary>Rolls highlights off softly, mostly keeping their hue, and encodes for the screen.</summary>
    private static Vector3 Tone(Vector3 light)
    {
        // Straight up to 0.5, then a curve that takes over with the same slope and nears 1: an x
        // of 1 gives 0.82, 2 gives 0.98.
        static float Shoulder(float x) => x < 0.5f ? x : 1 - 0.5f * MathF.Exp(1 - 2 * x);
        static float Encode(float x)
        {
            var level = Pow(x, 1 / 2.2f);
            return Mix(level, Ramp(0, 1, level), 0.2f);
        }

        var peak = Max(1e-6f, Max(light.X, Max(light.Y, light.Z)));
        // The first colour scales all channels alike and keeps the hue; the second bends each by
        // itself and drifts towards white. They count equally up to a peak of 1, and from 3 only
        // the second counts.
        var rolled = Mix(light * (Shoulder(peak) / peak),
            V(Shoulder(light.X), Shoulder(light.Y), Shoulder(light.Z)), 0.5f + 0.5f * Ramp(1, 3, peak));
        return V(Encode(rolled.X), Encode(rolled.Y), Encode(rolled.Z));
    }

    /// <summary>
    /// Rows run on several threads at once, so pixel may read shared arrays but must not change
    /// them.
    /// </summary>
    private T[] Map<T>(Func<int, T> pixel)
    {
        var result = new T[grains.Length];
        Parallel.For(0, height, y =>
        {
            for (var i = y * width; i < (y + 1) * width; i++)
            {
                result[i] = pixel(i);
            }
        });
        return result;
    }

    /// <summary>Averages noisy light, given as a sum with its weight in W, among neighbours on the same surface.</summary>
    private Vector3[] Smooth(Func<int, Vector4> weighted, int[] strides)
    {
        var light = strides.Aggregate(Map(weighted), Share);
        // Dividing after the last pass lets heavier sums count for more. Where no weight arrived,
        // the floor gives black instead of NaN.
        return Map(i => light[i].AsVector3() / Max(light[i].W, 1e-12f));
    }

    private Vector4[] Share(Vector4[] light, int stride) => Map(i =>
    {
        ref var middle = ref grains[i];
        int x = i % width, y = i / width;
        var (sum, total) = (Vector4.Zero, 0f);
        for (var row = y - stride; row <= y + stride; row += stride)
        {
            for (var column = x - stride; column <= x + stride; column += stride)
            {
                if ((uint)row >= height || (uint)column >= width)
                {
                    continue;
                }

                ref var other = ref this[column, row];
                // Dividing by the stride allows a slanting surface its steady change of depth.
                // Normals at right angles with a stride of 1 make unlike at least 7, so the weight
                // is at most 1/49.
                var gap = (other.Depth - middle.Depth) * width * 0.06f / stride;
                var unlike = 1 + gap * gap + Vector3.DistanceSquared(other.Normal, middle.Normal) * 3 * stride;
                var weight = 1 / (unlike * unlike);
                sum += light[row * width + column] * weight;
                total += weight;
            }
        }

        return sum / total;
    });

    private Vector3[] Blur(Vector3[] source, int radius)
    {
        for (var pass = 0; pass < 2; pass++)
        {
            source = Smear(Smear(source, radius, height, width, width, 1), radius, width, 1, height, width);
        }

        return source;
    }

    private static Vector3[] Smear(Vector3[] source, int radius, int lines, int lineStride, int length, int stride)
    {
        var result = new Vector3[source.Length];
        Parallel.For(0, lines, line =>
        {
            Vector3 At(int place) => source[line * lineStride + Math.Clamp(place, 0, length - 1) * stride];
            var sum = Vector3.Zero;
            for (var place = -radius; place <= radius; place++)
            {
                sum += At(place);
            }

            for (var place = 0; place < length; place++)
            {
                result[line * lineStride + place * stride] = sum / (2 * radius + 1);
                // Slides the window on by one, so a large radius costs little more. With a radius
                // of 2, leaving place 0 adds place 3 and drops place -2, which At reads from the
                // edge.
                sum += At(place + radius + 1) - At(place - radius);
            }
        });
        return result;
    }

    /// <summary>One pixel. Soft light is kept apart from the colour it falls on, so smoothing it blurs no pattern.</summary>
    internal struct Grain
    {
        public Vector3 Sharp;
        public Vector3 Glare;

        /// <summary>The sunlight if nothing were in its way, and how much of its sum got through.</summary>
        public Vector3 Sunny;
        public float Unshaded;
        public Vector3 Colour;
        public Vector3 Soft;
        public float SoftWeight;
        public Vector3 Normal;
        public float Depth;
        public float Beams;
    }
}

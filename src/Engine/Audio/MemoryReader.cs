using System.Buffers;

namespace Pexlor.Engine;

/// <summary>Reads a sound that is already unpacked. It is kept in 16 bits, since all effects stay in memory.</summary>
internal sealed class MemoryReader : SampleReader
{
    private const float Steps = 32768;

    private readonly ReadOnlyMemory<Frame> sound;
    private int position;

    public MemoryReader(ReadOnlyMemory<Frame> sound, int rate) => (this.sound, Rate) = (sound, rate);

    public override int Rate { get; }

    public override long Frames => sound.Length;

    public static MemoryReader Unpack(SampleReader reader)
    {
        // A damaged file may claim any length, so the claim only spares the usual effect its growing.
        var sound = new ArrayBufferWriter<Frame>((int)Math.Clamp(reader.Frames, 1, 10 * Mixer.Rate));
        var block = new Vector2[1024];
        while (reader.Read(block) is > 0 and var count)
        {
            var room = sound.GetSpan(count);
            for (var i = 0; i < count; i++)
            {
                room[i] = Frame.Of(block[i]);
            }

            sound.Advance(count);
        }

        return new MemoryReader(sound.WrittenMemory, reader.Rate);
    }

    /// <summary>Another reader of the same sound, at its beginning.</summary>
    public MemoryReader Copy() => new(sound, Rate);

    public override int Read(Span<Vector2> frames)
    {
        var next = sound.Span.Slice(position, Math.Min(frames.Length, sound.Length - position));
        for (var i = 0; i < next.Length; i++)
        {
            frames[i] = new Vector2(next[i].Left, next[i].Right) / Steps;
        }

        position += next.Length;
        return next.Length;
    }

    public override void Rewind() => position = 0;

    public readonly record struct Frame(short Left, short Right)
    {
        public static Frame Of(Vector2 samples) => new(Whole(samples.X), Whole(samples.Y));

        private static short Whole(float sample) => float.ConvertToInteger<short>(MathF.Round(sample * Steps));
    }
}

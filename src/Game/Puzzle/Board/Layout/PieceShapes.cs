using System.Collections.Concurrent;

namespace Pexlor;

/// <summary>The packaged piece outlines, which the studio's cutter writes together with the layout documents.</summary>
public static class PieceShapes
{
    /// <summary>Points are stored as whole numbers of this many steps to the board unit.</summary>
    private const float Steps = 32;

    private static readonly ConcurrentDictionary<int, PieceMask[]> Cuts = [];

    static PieceShapes() => Housekeeping.Tidying += Cuts.Clear;

    /// <summary>The mask named "Shapes/" + count + "/MaskTexture/" + number, counted from 1; none for any other path.</summary>
    public static PieceMask? Load(string path) =>
        path.Split('/') is ["Shapes", var count, "MaskTexture", var number]
        && int.TryParse(count, out var pieces)
        && int.TryParse(number, out var piece)
            ? Cuts.GetOrAdd(pieces, Read).ElementAtOrDefault(piece - 1)
            : null;

    private static PieceMask[] Read(int count)
    {
        var file = Path.Combine(Folders.Resources, "Shapes", $"{count}", "Outlines.bin");
        if (!File.Exists(file))
        {
            return [];
        }

        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
        Vector2 ReadPoint() => new Vector2(reader.ReadInt16(), reader.ReadInt16()) / Steps;

        var masks = new PieceMask[count];
        for (var piece = 0; piece < count; piece++)
        {
            var curves = new Vector2[reader.ReadInt16()];
            var min = ReadPoint();
            var max = ReadPoint();
            for (var index = 0; index < curves.Length; index++)
            {
                curves[index] = ReadPoint() - (min + max) / 2;
            }

            masks[piece] = new PieceMask(curves, max - min);
        }

        return masks;
    }
}

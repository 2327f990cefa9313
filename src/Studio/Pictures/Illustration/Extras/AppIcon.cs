/*
 * Draws a jigsaw piece with a landscape on it and stores it as a PNG and as a Windows icon. Write
 * paints the scene on an easel, shrinks it to a square and rounds its corners on a clear ground.
 * WriteForWindows then scales that finished square to each listed size, so both outputs show the
 * same picture.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The game's icon: one bright piece with a little landscape on it. Windows wants it as a file of several sizes.</summary>
internal static class AppIcon
{
    private const int Size = 512;

    /// <summary>
    /// Each size must be at most 256, because the icon's directory has one byte per side.
    /// </summary>
    private static readonly int[] SizesOnWindows = [16, 24, 32, 48, 64, 256];

    public static void Write()
    {
        var e = new Easel(1);
        e.Fill(Sheet, Ink.Down(0, 1080, 0x3F94E8, 0x1B4F9E));
        using (e.At(735, 555, 1, -10))
        {
            // The sockets have to break through the edge to be open: the left one reaches -304,
            // past the side at -290. They are subtracted last, after the knobs and their necks
            // have joined the box.
            var piece = Box(-290, -290, 580, 580, 64) + Circle(0, -368, 96) + Box(-58, -330, 116, 60) + Circle(368, 0, 96) + Box(270, -58, 60, 116)
                - Circle(-212, 0, 92) - Circle(0, 212, 92);
            // The same outline, darker and 30 lower, shows below the piece as its thickness.
            e.Fill(piece.Moved(4, 30), 0xB5600C, Flat.Lifted(30));
            e.Fill(piece, Ink.Down(-460, 120, 0xFFE06A, 0xFFB530, 0xF5802A), Enamel with { Rounding = 13, Lift = 0, Gloss = 0.5f }, () =>
            {
                e.Fill(Circle(70, -70, 120), 0xFFFBE6);
                e.Fill(Ridge(-400, 150, -100, 70, 200, 10, 520, -30), 0x7CC648);
                e.Fill(Ridge(-400, 40, -100, 70, 150, 140, 520, 170), 0x2F9A4C);
            });
        }

        using var full = e.ToBitmap();
        using var square = PictureFiles.Shrink(full, Size, Size);
        using var icon = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(icon);
        // The picture serves as the paint, so filling the rounded rectangle crops it; the corners
        // and a margin of 8 stay clear.
        using var paint = new SKPaint { IsAntialias = true, Shader = square.ToShader() };
        canvas.Clear();
        canvas.DrawRoundRect(new SKRect(8, 8, Size - 8, Size - 8), 110, 110, paint);
        PictureFiles.SavePng(icon, PictureFiles.PathOf("AppIcon.png"));
        WriteForWindows(icon, Path.Combine(Command.ResourceFolder, "..", "AppIcon.ico"));
    }

    private static void WriteForWindows(SKBitmap icon, string path)
    {
        // The pictures are encoded before anything is written, since the directory ahead of them
        // needs their lengths.
        var pictures = Array.ConvertAll(SizesOnWindows, size =>
        {
            using var small = PictureFiles.Shrink(icon, size, size);
            using var png = small.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        });

        using var file = new BinaryWriter(File.Create(path));
        file.Write([0, 0, 1, 0, (byte)SizesOnWindows.Length, 0]);
        // Picture data starts after a header of 6 bytes and an entry of 16 for each size: 102 for
        // six sizes.
        var offset = 6 + 16 * SizesOnWindows.Length;
        foreach (var (size, picture) in SizesOnWindows.Zip(pictures))
        {
            // A side of 256 is written as 0.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(offset);
            offset += picture.Length;
        }

        // This must follow the order of the entries, whose offsets were added up that way.
        foreach (var picture in pictures)
        {
            file.Write(picture);
        }
    }
}

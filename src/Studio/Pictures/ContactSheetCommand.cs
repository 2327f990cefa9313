namespace Pexlor.Studio;

/// <summary>Lays the packaged pictures side by side, six to a row, to judge them as a set.</summary>
internal sealed class ContactSheetCommand : Command
{
    private const int Columns = 6;
    private const int Width = 375;
    private const int Height = 270;
    private const int Gap = 8;

    public override string Name => "contact-sheet";

    public override string Summary => "FILE.jpg [NAME|CATEGORY ...]: one sheet of the packaged pictures";

    public override int Run(string[] args)
    {
        if (args.Length == 0)
        {
            Console.Error.WriteLine(Summary);
            return 2;
        }

        var paintings = PictureIndex.Packaged.Intersect(Painting.Named(args[1..])).ToList();
        int rows = (paintings.Count + Columns - 1) / Columns;
        using var sheet = new SKBitmap(Columns * (Width + Gap) + Gap, rows * (Height + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.White);
        foreach (var (index, painting) in paintings.Index())
        {
            using var picture = SKBitmap.Decode(painting.File);
            using var small = PictureFiles.Shrink(picture, Width, Height);
            using var image = SKImage.FromBitmap(small);
            canvas.DrawImage(image, Gap + index % Columns * (Width + Gap), Gap + index / Columns * (Height + Gap), SKSamplingOptions.Default);
        }

        PictureFiles.SaveJpeg(sheet, args[0], 90);
        return 0;
    }
}

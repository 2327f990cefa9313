using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>A packaged vector drawing from Pictures/Art, by its name without extension ("coin", "chest.gold").</summary>
public sealed class VectorArt
{
    private static readonly Dictionary<string, VectorArt?> Loaded = [];
    private readonly SKPicture picture;

    private VectorArt(SKPicture picture, SKSize size) => (this.picture, Size) = (picture, size);

    public SKSize Size { get; }

    /// <summary>The drawing, or none (and a line in the log) when it is missing or unreadable.</summary>
    public static VectorArt? Find(string name)
    {
        lock (Loaded)
        {
            if (!Loaded.TryGetValue(name, out var art))
            {
                Loaded[name] = art = Read(Path.Combine(Folders.Resources, "Pictures", "Art", name + ".svg"));
            }

            return art;
        }
    }

    /// <summary>Draws it as large as fits in the middle of a rectangle.</summary>
    public void Draw(SKCanvas canvas, SKRect rect)
    {
        var area = rect.AspectFit(Size);
        canvas.Save();
        canvas.Translate(area.Location);
        canvas.Scale(area.Width / Size.Width);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    private static VectorArt? Read(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            var reader = new SvgReader(XElement.Load(file));
            return new VectorArt(reader.Record(), reader.ViewBox.Size);
        }
        catch (Exception error) when (StandIn.IsBadInput(error))
        {
            StandIn.Report($"The drawing {path} cannot be read: {error.Message}");
            return null;
        }
    }
}

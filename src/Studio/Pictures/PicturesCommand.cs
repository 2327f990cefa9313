/*
 * Paints the chosen pictures one after another and reports how plain and how costly each one is.
 * Options are taken out of the arguments first, and what remains is read as names or categories.
 * With a preview folder the results are only saved there; without one they replace the packaged
 * files, and the content that depends on them is renewed once at the end.
 */
using System.Diagnostics;

namespace Pexlor.Studio;

/// <summary>Paints pictures, either as previews into a folder or at full size into the game's resources.</summary>
internal sealed class PicturesCommand : Command
{
    public override string Name => "pictures";

    public override string Summary => "[NAME|CATEGORY ...] [--preview FOLDER] [--width 750]: paints and packages pictures";

    public override int Run(string[] args)
    {
        var names = args.ToList();
        string? folder = TakeOption(names, "--preview");
        int previewWidth = int.Parse(TakeOption(names, "--width") ?? "750");
        int width = folder is null ? Painting.FullWidth : previewWidth;

        foreach (var painting in Painting.Named(names))
        {
            var before = Process.GetCurrentProcess().TotalProcessorTime;
            // The height follows from the full-size shape in whole numbers: a width of 750 gives
            // 750 * 1620 / 2250 = 540.
            using var picture = painting.Paint(width, width * Painting.FullHeight / Painting.FullWidth);
            if (folder is null)
            {
                PictureFiles.SavePuzzle(picture, painting.File);
            }
            else
            {
                PictureFiles.SaveJpeg(picture, Path.Combine(folder, painting.Name + ".jpg"), 92);
            }

            // Counts the time of all threads in the process, saving included, so it can exceed the
            // time on the clock.
            var spent = Process.GetCurrentProcess().TotalProcessorTime - before;
            Console.WriteLine($"{painting.Name,-16}{Uniformity.PlainPiecesInHundred(picture),5:F1} % plain{spent.TotalSeconds,7:F1} processor seconds");
        }

        if (folder is null)
        {
            ContentCommand.Renew();
        }

        return 0;
    }

    /// <summary>
    /// Removes the option together with its value, so that neither is later taken for a picture
    /// name. Returns null if the option is absent and throws if it comes last.
    /// </summary>
    private static string? TakeOption(List<string> args, string option)
    {
        int index = args.IndexOf(option);
        if (index < 0)
        {
            return null;
        }

        string value = args.ElementAtOrDefault(index + 1) ?? throw new ArgumentException($"{option} needs a value.");
        args.RemoveRange(index, 2);
        return value;
    }
}

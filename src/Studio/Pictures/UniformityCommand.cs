/*
 * Decodes the chosen paintings' files, has Uniformity measure them, prints a line for each and
 * returns 1 as the exit code if any exceeds the limit, otherwise 0.
 */
namespace Pexlor.Studio;

/// <summary>Prints the share of plain pieces of every packaged picture and fails if one has too many.</summary>
internal sealed class UniformityCommand : Command
{
    public override string Name => "uniformity";

    public override string Summary => "[NAME|CATEGORY ...]: prints how many pieces in a hundred are plain";

    public override int Run(string[] args)
    {
        bool allPass = true;
        // Paintings without a file are skipped and don't count as failures.
        foreach (var painting in Painting.Named(args).Where(painting => File.Exists(painting.File)))
        {
            using var picture = SKBitmap.Decode(painting.File);
            double plain = Uniformity.PlainPiecesInHundred(picture);
            bool passes = plain <= Uniformity.Limit;
            // Gathers the verdict without stopping, so later pictures are still printed.
            allPass &= passes;
            Console.WriteLine($"{painting.Name,-16}{plain,5:F1} %{new FileInfo(painting.File).Length / 1000,6} kB  {painting.Title}{(passes ? "" : "  TOO PLAIN")}");
        }

        return allPass ? 0 : 1;
    }
}

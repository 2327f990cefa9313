/*
 * Cuts the board once for each plan in CutPlan.All and writes two files from that cut: for the 6 x
 * 4 grid, Xmls/24.xml and Shapes/24/Outlines.bin. Cutter seeds its random numbers with the piece
 * count, so running the command again repeats the cut.
 */
namespace Pexlor.Studio;

/// <summary>Writes the layout document and the outlines of every piece count, both from the same cut.</summary>
internal sealed class CutsCommand : Command
{
    public override string Name => "cuts";

    public override string Summary => "cuts the puzzles: layout documents and piece outlines";

    public override int Run(string[] args)
    {
        var documents = Directory.CreateDirectory(Path.Combine(ResourceFolder, "Xmls")).FullName;
        foreach (var plan in CutPlan.All)
        {
            // Both files keep the order of this list, so the nth PiceName element describes the
            // nth outline.
            var outlines = Cutter.Cut(plan);
            var document = LayoutDocument.Describe(plan, outlines).ToString().ReplaceLineEndings("\n");
            File.WriteAllText(Path.Combine(documents, $"{plan.Count}.xml"), document + "\n");

            var shapes = Directory.CreateDirectory(Path.Combine(ResourceFolder, "Shapes", $"{plan.Count}")).FullName;
            using var writer = new BinaryWriter(File.Create(Path.Combine(shapes, "Outlines.bin")));
            outlines.ForEach(outline => outline.Write(writer));
            Console.WriteLine($"{plan.Count} pieces, {plan.Columns} x {plan.Rows}");
        }

        return 0;
    }
}

/*
 * Runs eight writers one after the other and returns 0 once all have finished; nothing is caught
 * here, so an exception in one leaves the later ones unrun.
 */
namespace Pexlor.Studio.Illustration;

/// <summary>Draws the pictures that are not puzzles.</summary>
internal sealed class ExtrasCommand : Command
{
    public override string Name => "extras";

    public override string Summary => "draws the table backgrounds, the league badges, the flags, the icon, the catalogue's flags and row backgrounds, and the art for own photos and daily puzzles";

    public override int Run(string[] args)
    {
        Backgrounds.Write();
        LeagueBadges.Write();
        Flags.Write();
        AppIcon.Write();
        PhotoFrames.Write();
        PhotoPages.Write();
        DailyCover.Write();
        RowArt.Write();
        return 0;
    }
}

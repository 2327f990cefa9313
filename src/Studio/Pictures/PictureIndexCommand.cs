namespace Pexlor.Studio;

/// <summary>Renews what follows from the packaged pictures without painting any.</summary>
internal sealed class PictureIndexCommand : Command
{
    public override string Name => "picture-index";

    public override string Summary => "writes thumbnails, covers, manifest and English titles of the packaged pictures";

    public override int Run(string[] args)
    {
        PictureIndex.Write();
        return 0;
    }
}

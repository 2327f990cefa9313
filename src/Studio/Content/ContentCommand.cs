namespace Pexlor.Studio;

/// <summary>Renews everything that follows from the packaged pictures, music and string tables, without painting any picture.</summary>
internal sealed class ContentCommand : Command
{
    public override string Name => "content";

    public override string Summary => "writes thumbnails, covers, manifest, titles and the back end's content list";

    public static void Renew()
    {
        PictureIndex.Write();
        NameTable.Write();
        ContentList.Write();
    }

    public override int Run(string[] args)
    {
        Renew();
        return 0;
    }
}

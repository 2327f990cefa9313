namespace Pexlor;

/// <summary>Shows the game's version in the text on its object.</summary>
public sealed class VersionNameDisplayer : Component
{
    protected override void Enable() =>
        Node.Get<Text>()?.setFormattedTextWithID("txt_versionNumber", new TextFormation("###", GameStart.Version));
}

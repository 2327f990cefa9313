namespace Pexlor;

public sealed partial class DataManagerScript
{
    /// <summary>The file names of the started games, newest first.</summary>
    public IEnumerable<string> LastSaveGameNameList => SaveGameFileFinder.Instance.StartedGames.Select(game => game.Name.FileName);
}

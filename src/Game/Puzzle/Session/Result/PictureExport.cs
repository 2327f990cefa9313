namespace Pexlor;

/// <summary>Saves a picture at its own size where the player chooses, and says how that went.</summary>
public static class PictureExport
{
    private const string Extension = ".png";

    /// <param name="picture">Stays its owner's, who need not keep it until the end.</param>
    /// <param name="done">Told whether the file stands.</param>
    public static void Save(Texture picture, Action<bool> done)
    {
        var copy = picture.Copy();
        Platform.Current.AskSavePath(NameFor(picture) + Extension, new FileFilter("PNG", "png"), chosen =>
        {
            if (chosen is null)
            {
                copy.Dispose();
                done(false);
                return;
            }

            // The dialog has asked before replacing the chosen file, but not before replacing one of another name.
            var path = Path.HasExtension(chosen) || File.Exists(chosen + Extension) ? chosen : chosen + Extension;
            MainQueue.Run(() => Write(copy, path), saved =>
            {
                Toast.Show(saved ? "txt_pictureSaved" : "txt_pictureNotSaved", ("###", saved ? Shortened(path) : Path.GetFileName(path)));
                done(saved);
            });
        });
    }

    private static string NameFor(Texture picture)
    {
        var title = PuzzlePictures.TitleOf(picture.Name) ?? picture.Name;
        return string.Concat(title.Split(Path.GetInvalidFileNameChars()));
    }

    // The whole path, for without a dialog the player has not seen the folder.
    private static string Shortened(string path) =>
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) is { Length: > 1 } home && !OperatingSystem.IsWindows() && path.StartsWith(home + '/', StringComparison.Ordinal)
            ? $"~{path[home.Length..]}"
            : path;

    private static bool Write(Texture copy, string path)
    {
        using (copy)
        {
            try
            {
                File.WriteAllBytes(path, copy.EncodePng());
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"The picture could not be saved: {error.Message}");
                return false;
            }
        }
    }
}

namespace Pexlor;

/// <summary>Shares as a desktop does: words and picture go on the clipboard together, and whatever is pasted into takes what it can.</summary>
public static class NativeShareController
{
    private const string DefaultPicture = "Pictures/AppIcon";
    private const int WidestPicture = 1000;

    /// <summary>Shares with the address of the game's own page as the last line, where the settings name one.</summary>
    /// <param name="message">The words to share.</param>
    /// <param name="picture">Stays its owner's; without one, the game's icon is shared.</param>
    /// <param name="notice">The id of the text that tells the player it is done.</param>
    public static void ShareWithImage(string message, Texture? picture = null, string notice = "txt_awardCopied") =>
        Share(FirebaseController.remoteConfig.store_page_url is { Length: > 0 } page ? $"{message}\n{page}" : message, picture, notice);

    /// <summary>Shares the message as it stands.</summary>
    public static void Share(string message, Texture? picture, string notice)
    {
        // The worker gets a copy of its own, since the owner may be gone before it is done.
        var copy = picture?.Copy();
        MainQueue.Run(() => Encode(copy), png =>
        {
            if (png is null || !Platform.Current.CopyPicture(png, message))
            {
                Platform.Current.ClipboardText = message;
            }

            Toast.Show(notice);
        });
    }

    private static byte[]? Encode(Texture? copy)
    {
        using var picture = copy ?? Texture.FromResource(DefaultPicture);
        if (picture is null)
        {
            return null;
        }

        var width = Math.Min(picture.Width, WidestPicture);
        using var small = picture.Scaled(width, width * picture.Height / picture.Width);
        return small.EncodePng();
    }
}

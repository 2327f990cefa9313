namespace Pexlor;

// Photos on their way to friends and back. A status is 1 for success, 0 for a failure and -1 without a connection.
public sealed partial class DataBaseManager
{
    /// <summary>The status, the failure if there was one, the file's path and the link that was handed in.</summary>
    public static event Action<(int Status, BackEndException? Error, string FilePath, string FinalLink)>? OnPhotoUploadedStatus;

    /// <summary>The status, the failure if there was one, the picture, which the listener takes over, and the object's name.</summary>
    public static event Action<(int Status, BackEndException? Error, Texture? Picture, string ImageName)>? OnPhotoDownloadedStatus;

    /// <param name="filePath">The photo.</param>
    /// <param name="fileName">What the link calls it.</param>
    /// <param name="finalLink">The link, which the answer names again.</param>
    public void UploadPhoto(string filePath, string fileName, string finalLink)
    {
        Request(Upload, _ => Report(null), Report);

        async Task<bool> Upload(IBackEnd backEnd)
        {
            if (SafeFile.ReadBytes(filePath) is not { } photo)
            {
                throw new BackEndException(Failure.Refused, "The photo to share cannot be read.");
            }

            await backEnd.Write(Buckets.SharedPuzzles, fileName, photo);
            return true;
        }

        void Report(BackEndException? error) => Runtime.Raise(OnPhotoUploadedStatus, (StatusOf(error), error, filePath, finalLink), this);
    }

    /// <summary>Anybody can put anything there, so it is opened with the same care as a file from the disk.</summary>
    public void DownLoadDynamicLinkImage(string imageName)
    {
        var paper = Theme.Color("paper");
        Download(Buckets.SharedPuzzles, imageName, Decode, picture => Report(null, picture), error => Report(error, null));

        Texture? Decode(byte[] bytes)
        {
            try
            {
                var photo = new PhotoFile(bytes);
                var crop = new PhotoCrop(photo.Size);
                return photo.Draw(crop.ResultSize, crop.Onto(SKRect.Create(crop.ResultSize)), paper);
            }
            catch (PhotoException)
            {
                throw new BackEndException(Failure.Missing, "What the link names is no picture.");
            }
        }

        void Report(BackEndException? error, Texture? picture) => Runtime.Raise(OnPhotoDownloadedStatus, (StatusOf(error), error, picture, imageName), this);
    }

    private static int StatusOf(BackEndException? error) => error is null ? 1 : error.Failure == Failure.Unreachable ? -1 : 0;
}

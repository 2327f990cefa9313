namespace Pexlor;

// Where the photos lie. The folders are made with their first file.
public sealed partial class DataManagerScript
{
    public static string ImageCaptureFolderPath => Path.Combine(Constants.PersistentPath, "CaptureImages");

    public static string ImageCaptureFolderPathThumbnil => Path.Combine(Constants.PersistentPath, "CaptureImagesThumbnil");
}

/*
 * Opens the camera popup or the system's file dialog, both of which end in the cropping screen.
 */
namespace Pexlor;

// The two ways to a photo.
public sealed partial class UserProfile
{
    /// <summary>
    /// Any value but 0 turns the feature off.
    /// </summary>
    public static bool DisableOwnPuzzle => FirebaseController.remoteConfig.ownpuzzle_status != 0;

    public static void LoadImageFromCamera() => StackManager.Instance.SpawnUIScreen(nameof(TakePhotoPopup));

    public static void LoadImageFromGallery()
    {
        // Some desktops leave the game usable beside their dialog.
        var asker = StackManager.Instance.PeekScreen();
        Platform.Current.AskOpenPath(PhotoFile.Formats(LocalizationExtention.GetTextFromID("txt_photoFiles")), path =>
        {
            // The path is null when no file was chosen. A choice is also dropped when another
            // screen has come on top since the dialog was opened.
            if (path is not null && StackManager.Existing?.PeekScreen() == asker)
            {
                DiscoveryCameraScreen.Open(() => PhotoFile.Read(path), Path.GetFileNameWithoutExtension(path));
            }
        }, hasNoDialog: () => Toast.Show("txt_noFileDialog"));
    }
}

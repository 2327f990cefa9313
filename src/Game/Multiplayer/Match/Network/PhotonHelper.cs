using System.Collections;

namespace Pexlor;

/// <summary>Switches between the room service and offline mode, in which one device plays a match for four with computer players.</summary>
public static class PhotonHelper
{
    /// <summary>The disconnect that is heard meanwhile is our own.</summary>
    public static bool isSettingOfflineMode => useOfflinemode && !NetworkManager.Client.InRoom;

    public static bool useOfflinemode => NetworkManager.Client.IsOffline;

    /// <summary>A routine to yield: it ends when the client is ready, or the attempt has failed.</summary>
    public static IEnumerator ConnectAndWait => NetworkManager.DoConnectToPhoton();

    /// <summary>A routine to yield: it frees the seat, and ends in a private room with this player as master.</summary>
    public static IEnumerator SetUpOfflineMode => SetOfflineMode();

    public static void RevertOfflineMode()
    {
        if (useOfflinemode)
        {
            NetworkManager.Disconnect();
            NetworkManager.Connect();
        }
    }

    private static IEnumerator SetOfflineMode()
    {
        NetworkManager.Instance.StopMatchMaking();
        NetworkManager.Client.GoOffline();
        yield return ConnectAndWait;
        NetworkManager.Instance.GetMatchMakingRange();
        NetworkManager.Instance.SetUserDataInPhoton();
        NetworkManager.Instance.JoinRoom(joinToAll: false);
        yield return Wait.Until(() => !isSettingOfflineMode);
    }
}

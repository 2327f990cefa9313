using Pexlor.Rooms;

namespace Pexlor;

/// <summary>A manager that listens to the room service.</summary>
public abstract class PhotonSingleton<T> : Singleton<T> where T : PhotonSingleton<T>, new()
{
    private protected static RoomClient RoomClient => NetworkManager.Client;
}

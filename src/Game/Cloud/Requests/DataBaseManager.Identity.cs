namespace Pexlor;

// The player's id, and whether this is a device of the makers.
public sealed partial class DataBaseManager
{
    internal const string PlayerIdKey = "UserUniqueId";
    private const string TestDeviceKey = "isLocalTestDevice";

    // Each asking would make another player, so all who want the id wait for the same answer.
    private readonly List<Action<RequestStatus>> waitingForId = [];

    /// <summary>Raised, with true, when the id has been fetched, and at the start of the services when it is known.</summary>
    public static event Action<bool>? OnAWSUniqueIdFatched;

    /// <summary>The key of the player's rows in every table; empty until the first has been fetched.</summary>
    public string UniqueId { get; private set; } = "";

    /// <summary>Reports exactly one status: at once when offline or when the id is known, otherwise with the back end's answer.</summary>
    public void FetchUserCognitoId(Action<RequestStatus> callback)
    {
        if (!IsInternetAvailable() || UniqueId.Length > 0)
        {
            callback(IsInternetAvailable() ? RequestStatus.Success : RequestStatus.Exception);
            return;
        }

        waitingForId.Add(callback);
        if (waitingForId.Count == 1)
        {
            Request(backEnd => backEnd.NewId(), OnIdFetched, OnIdRefused);
        }
    }

    /// <summary>A <see cref="Request"/> that needs the player's id, which is fetched first if need be and handed to <paramref name="ask"/>.</summary>
    public void RequestAsPlayer<T>(Func<IBackEnd, string, Task<T>> ask, Action<T> done, Action<BackEndException>? failed = null) => FetchUserCognitoId(status =>
    {
        var id = UniqueId;
        if (status == RequestStatus.Success)
        {
            Request(backEnd => ask(backEnd, id), done, failed);
        }
        else
        {
            Expect(Task.FromException<T>(new BackEndException(Failure.Unreachable, "No Internet")), done, failed);
        }
    });

    /// <summary>Goes on as another player, whose row this device has adopted.</summary>
    public void AdoptId(string id) => Prefs.SetString(PlayerIdKey, UniqueId = id);

    /// <summary>Forgets the player's id, so that the next request that needs one makes a new player.</summary>
    public void RemoveCognitoId()
    {
        UniqueId = "";
        Prefs.DeleteKey(PlayerIdKey);
    }

    /// <summary>False as long as the look-up has not answered.</summary>
    public bool isTestDevice() => Prefs.GetInt(TestDeviceKey, -1) == 1;

    /// <summary>Looks this device up among the makers' own, unless that has been done.</summary>
    public void getLocalTestDeviceStatus(string AdvertisingId)
    {
        if (!Prefs.HasKey(TestDeviceKey))
        {
            Request(backEnd => backEnd.Get(Tables.Devices, new("AdvertiseId", AdvertisingId)), row => Prefs.SetInt(TestDeviceKey, row is null ? 0 : 1));
        }
    }

    private void OnIdFetched(string id)
    {
        if (UniqueId.Length == 0)
        {
            AdoptId(id);
        }

        TellOfId(RequestStatus.Success);
        Runtime.Raise(OnAWSUniqueIdFatched, true, "A handler of the player's id");
    }

    private void OnIdRefused(BackEndException error)
    {
        NoteAccountFailure(error);
        TellOfId(RequestStatus.Exception);
    }

    internal void NoteAccountFailure(BackEndException error)
    {
        ClockWarning.LastFailure = error.Message;
        Greetings.Announce();
    }

    private void TellOfId(RequestStatus status)
    {
        Action<RequestStatus>[] callbacks = [.. waitingForId];
        waitingForId.Clear();
        Array.ForEach(callbacks, callback => Runtime.Guard(() => callback(status), "A request that waited for the player's id"));
    }
}

using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The rooms for two players.</summary>
public class SelectRoomScreen : RoomChoiceScreen
{
    private const string VisitsKey = "UserEnteredInselectRoomScreenCount";
    private const string AskedKey = "AskedEnterNameMultiplayer";
    private const float ReconnectSeconds = 3;

    /// <summary>The cards stand: the moment to add to the screen, as the level tournament's strip does.</summary>
    public static event Action<SelectRoomScreen>? OnOpened;

    public virtual int Players => 2;

    protected virtual int LastUnlockRoom { get => Player.LastUnlockRoom; set => Player.LastUnlockRoom = value; }

    protected static UserProfileData Player => UserProfile.Instance.userData;

    protected override void Wake()
    {
        MatchFlow.Choose(MatchPlan.Present.Mode, Players == 4 ? MultiplayerType.FourPlayer : MultiplayerType.TwoPlayer);
        var first = RoomReach.ShownFirst(Players);
        var reached = LastUnlockRoom = RoomReach.Last(Players);
        if (RoomReach.LastPresented(Players) < reached)
        {
            Prefs.SetInt(RoomReach.PresentedKey(Players), reached);

            // Until the next visit it counts as not reached.
            LastUnlockRoom--;
        }

        Show(MatchRoom.Offered(Players), RoomReach.LastPresented(Players), first?.Index ?? 0, promisesMore: true);
        if (Players == 2 && Prefs.GetInt(VisitsKey) <= 10 && LastUnlockRoom >= 1)
        {
            Invoke(nameof(CallEnterNamePopup), 1);
        }

        if (Players == 2 && MatchPlan.Present.Mode == GameMode.TimeBase)
        {
            Node.Find("Content/Header/Title/Label")!.Get<Text>()!.SetId("txt_race");
        }

        PhotonHelper.RevertOfflineMode();
        NetworkManager.Connect();
        UIAudioController.Instance.ChangeToMenuMusic();
        Runtime.Raise(OnOpened, this, this);
    }

    protected override void Enable() => NetworkManager.OnPhotonDisconnected += Reconnect;

    protected override void Disable() => NetworkManager.OnPhotonDisconnected -= Reconnect;

    protected override void Enter(MatchRoom room) => MatchFlow.Search(new(MatchPlan.Present.Mode, room));

    private void Reconnect(DisconnectCause cause)
    {
        if (cause != DisconnectCause.OwnRequest)
        {
            Invoke(NetworkManager.Connect, ReconnectSeconds);
        }
    }

    /// <summary>A player without a nickname is asked at the first visit, and once more eight visits later.</summary>
    private void CallEnterNamePopup()
    {
        var (visits, wasAsked) = (Prefs.GetInt(VisitsKey), Prefs.GetInt(AskedKey) == 1);
        var asks = !Nickname.IsChosen(Player.UserNickName) && (visits == 8 || !wasAsked);
        if (asks && StackManager.Instance.PeekScreen() != Node)
        {
            return;
        }

        if (asks || wasAsked)
        {
            Prefs.SetInt(VisitsKey, visits + 1);
        }

        if (asks)
        {
            Prefs.SetInt(AskedKey, 1);
            StackManager.Instance.SpawnUIScreen(nameof(EnterName));
        }
    }
}

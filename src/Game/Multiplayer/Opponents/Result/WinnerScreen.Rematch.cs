using System.Collections;

namespace Pexlor;

// Playing again: with somebody new at any moment, or with the same person once both have asked.
public sealed partial class WinnerScreen
{
    private const string DeclineText = "txt_cantplayAgain";

    [Child("Buttons/btn_chat")] private Node ChatButton = null!;
    [Child("Buttons/btn_rematch")] private Node RematchButton = null!;
    [Child("Buttons/btn_play")] private Node PlayButton = null!;

    private bool hasAsked;
    private bool isDeclined;

    /// <summary>Cleared by whoever allows no rematch, such as a competition, while <see cref="OnOpened"/> is raised.</summary>
    public bool OffersRematch { get; set; } = true;

    private bool CanAfford => UserProfile.CanPay(Currency.Coins, Result.Room.Fee);

    /// <summary>The opponent will not play again.</summary>
    public void onCantplayAgain()
    {
        if (!isDeclined && doLeaveRoom)
        {
            isDeclined = true;

            // Should the opponent still be there, they must not wait for an answer.
            NetworkManager.Client.LeaveRoom();

            AdsManager.Instance.ShowAd_Multi(Multi_Ads_Location.cantPlay, isCounted: true);
            Invoke(nameof(ShowDecline), 0.5);
        }
    }

    private void OfferRematch()
    {
        Array.ForEach([RematchButton, PlayButton], ShowPrice);
        PlayButton.ActiveSelf = !DoEnableChestHelpFlow;

        // Four never play again together, but stay in their room for the chat.
        RematchButton.ActiveSelf = OffersRematch && CanAfford && !DoEnableChestHelpFlow && !isAgainstComputer && !Result.Room.IsForFour;
        if (isAgainstComputer || Result.Room.IsForFour)
        {
            return;
        }

        NetworkManager.OnPhotonResponse += NetworkManager_OnPhotonResponse;
        GameController.OnRematchMessageReceived += GameController_OnRematchMessageReceived;
        if (!RematchButton.ActiveSelf)
        {
            // The other side learns at once that there will be none.
            NetworkManager.Client.LeaveRoom();
        }
        else if (Result.gotRematchStatus)
        {
            GameController_OnRematchMessageReceived(GameController.RematchText);
        }
    }

    private void ShowPrice(Node button)
    {
        button.Child("Price")!.ActiveSelf = Result.Room.Fee > 0;
        button.Find("Price/Fee")!.Get<Text>()!.SetFigures($"{Result.Room.Fee:N0}");
    }

    private void ShowDecline()
    {
        if (!RematchButton.ActiveSelf && !hasAsked)
        {
            // Nobody could ask, so nobody declines.
            return;
        }

        chat.OtherPlayerResponse?.Say(DeclineText);
        RematchButton.ActiveSelf = false;

        // The other button takes its place, under a click that may be on its way.
        InputController.Instance.DisableInputForDelay(SkipArea.SecondClickSeconds);
    }

    private IEnumerator onAIPlayerChat()
    {
        yield return Wait.Seconds(1.3);
        foreach (var message in ChatMessage.AfterMatch(Result.Outcome, Math.Abs(Result.Score.PlayerCount - Result.Score.OtherPlayerCount), ResultsSeen == 1, Rng.Shared))
        {
            yield return Wait.Seconds(2);
            chat.OtherPlayerResponse!.Show(message);
        }
    }

    private void OnRematchButtonPressed()
    {
        RematchButton.ActiveSelf = false;
        if (isDeclined || !GameController.Instance.isOtherPlayerConnected)
        {
            onCantplayAgain();
            return;
        }

        hasAsked = true;
        GameController.Instance.AskForRematch();
        chat.PlayerResponse.Say(GameController.RematchText);
        StartWhenAgreed();
    }

    private void GameController_OnRematchMessageReceived(string message)
    {
        Result.gotRematchStatus = true;
        if (!isDeclined)
        {
            chat.OtherPlayerResponse!.Say(GameController.RematchText);
            StartWhenAgreed();
        }
    }

    private void NetworkManager_OnPhotonResponse(NetworkManager.PhotonResponses response)
    {
        if (response is NetworkManager.PhotonResponses.OnDisconnectedFromPhoton or NetworkManager.PhotonResponses.OnRoomLeft
            or NetworkManager.PhotonResponses.OnPhotonPlayerDisconnected)
        {
            onCantplayAgain();
        }
    }

    private void StartWhenAgreed()
    {
        if (hasAsked && Result.gotRematchStatus && doLeaveRoom)
        {
            StartRoutine(StartGameAgain(isRematch: true));
        }
    }

    private void OnPlayButtonPressed()
    {
        if (doLeaveRoom && !CanAfford)
        {
            UserProfile.OfferShop(Currency.Coins, Result.Room.Fee);
        }
        else if (doLeaveRoom)
        {
            StartRoutine(StartGameAgain(isRematch: false));
        }
    }

    private IEnumerator StartGameAgain(bool isRematch)
    {
        doLeaveRoom = false;
        backButton.ActiveSelf = ChatButton.ActiveSelf = !isRematch;
        chat.Hide();
        if (!isRematch)
        {
            NetworkManager.Disconnect();
            NetworkManager.Connect();
        }

        yield return Wait.Seconds(0.5);
        yield return Wait.Until(() => !UserProfile.Instance.isCalledLevelUpScreen);
        var stack = StackManager.Instance;
        stack.CloseAbove(Node);
        stack.Close(Node);
        GameController.Instance.ForgetLastMatch();
        MatchFlow.Search(isRematch ? Result.Session.Plan with { IsRematch = true } : Result.Session.Plan.AgainstAnybody);
    }
}

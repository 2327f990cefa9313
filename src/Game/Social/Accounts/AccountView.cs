namespace Pexlor;

/// <summary>Something that looks different for a player who is signed in.</summary>
public abstract class AccountView : Component
{
    protected static FacebookManager Social => FacebookManager.Instance;

    /// <summary>Whether signing in can still bring the reward.</summary>
    protected static bool IsRewardOpen => Social.meId == FacebookManager.defaultId;

    protected abstract void Show();

    protected override void Enable()
    {
        FacebookManager.OnLoginResponse += OnLoginResponse;
        DataBaseManager.OnConstantsRead += Show;
        Show();
    }

    protected override void Disable()
    {
        FacebookManager.OnLoginResponse -= OnLoginResponse;
        DataBaseManager.OnConstantsRead -= Show;
    }

    protected virtual void OnLoginResponse(bool isLoggedIn) => Show();

    protected static void OnFacebookButton()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (Social.IsUserLoggedIn())
        {
            StackManager.Instance.SpawnUIScreen(nameof(DisconnectFromFacebook));
        }
        else
        {
            Social.Login();
        }
    }
}

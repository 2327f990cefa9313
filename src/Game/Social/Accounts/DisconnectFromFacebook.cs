namespace Pexlor;

/// <summary>Asks before signing out.</summary>
public sealed class DisconnectFromFacebook : Component
{
    private void OnDisconnectButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.Close(Node);
            FacebookManager.Instance.Logout();
        }
    }
}

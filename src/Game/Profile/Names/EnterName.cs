namespace Pexlor;

/// <summary>Asks a player without a nickname for one.</summary>
public sealed class EnterName : NamePopup
{
    protected override string FirstText => UserProfile.Instance.userData.UserNickName;
}

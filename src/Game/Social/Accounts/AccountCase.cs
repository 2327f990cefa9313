namespace Pexlor;

/// <summary>What a sign-in means for the profile on this device.</summary>
public enum AccountCase
{
    /// <summary>The account has a profile, and the one here is a guest's or that account's own: the two are merged.</summary>
    LinkToExisting,

    /// <summary>The account has a profile, and the one here is another account's: it is replaced.</summary>
    SwitchToExisting,

    /// <summary>A guest's profile becomes that of a new account.</summary>
    LinkGuest,

    /// <summary>A new account begins with a blank profile, since the one here is another account's.</summary>
    SwitchToNew,

    /// <summary>The account is the one of before, but no row carries its id.</summary>
    SameWithoutRow,
}

namespace Pexlor;

/// <summary>Whose something is that the game keeps on this computer.</summary>
public enum Owner
{
    /// <summary>Everybody's who plays here. It stays when another account takes over.</summary>
    Computer,

    /// <summary>The player's, and kept nowhere else: it waits here while another account is played.</summary>
    Account,

    /// <summary>Part of the player's profile, and in its row as well or of use to nobody else: it goes when another account takes over.</summary>
    Profile,
}

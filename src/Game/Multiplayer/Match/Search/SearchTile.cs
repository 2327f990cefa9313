/*
 * Shows one seat of the search screen, whose portrait either rolls or stands still. A known player
 * stops the roll and fills in name and level; clearing the tile sets it rolling again and fades
 * the stake out. Once the tile is marked free it stays so, and later stakes and pouring have no
 * effect on it.
 */
namespace Pexlor;

/// <summary>One player on the search screen: portrait, name, level, and the stake that they put in.</summary>
public sealed class SearchTile : Component
{
    private const int Handfuls = 7;

    [Child("txt-UserName")] private Text userName = null!;
    [Child("Level")] private Text level = null!;
    [Child("coinBg")] private Node coinBg = null!;
    [Child("coinBg/Art")] private Node coin = null!;
    [Child("coinBg/Amount")] private Text stake = null!;

    private bool isFree;

    [Child("Roll")]
    public PortraitRoll Roll { get; private set; } = null!;

    public void Show(PublicProfile player)
    {
        Roll.Show(player.Portrait);
        userName.Value = player.Name;
        level.SetId("txt_levelNumber", ("###", $"{player.Record.UserRank}"));
    }

    /// <summary>The player has gone, and the search goes on.</summary>
    public void Clear()
    {
        // Showing a player disabled the roll, so it has to be enabled again to move.
        Roll.Enabled = true;
        userName.SetId("txt_finding");
        level.SetId("txt_oneMoment");
        FadeStake(0);
    }

    public void ShowStake(int coins)
    {
        if (!isFree)
        {
            stake.SetFigures($"{coins:N0}");
        }
    }

    /// <summary>This player pays nothing, whatever the others put in.</summary>
    public void ShowFree()
    {
        isFree = true;
        coin.ActiveSelf = false;
        coinBg.Get<HorizontalLayout>()!.Padding = new(20, 0, 8, 0);
        stake.SetId("txt_roomFree");
    }

    public void FadeStake(float alpha) => coinBg.FadeTo(alpha, 0.25f);

    public void PourInto(Node pot, float seconds)
    {
        for (var i = 0; i < Handfuls && !isFree; i++)
        {
            // Starts are spread over the first part of the time: with 2 seconds, the seven come
            // 0.2 apart, from 0 to 1.2, which leaves the last one time to fly.
            Invoke(Pour, seconds * 0.7f * i / Handfuls);
        }

        void Pour() => Effects.Spawn("stake-to-pot", pot.Parent!, pot.Parent!.FromWorld(coin.WorldPosition))?.Node.GetBelow<ParticleEmitter>()?.Target = pot.Children[0];
    }
}

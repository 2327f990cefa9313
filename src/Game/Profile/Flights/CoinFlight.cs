namespace Pexlor;

/// <summary>Coins or tickets flying to their balance. Only a show: the gain is credited before it starts.</summary>
public sealed class CoinFlight : Component
{
    private const int MostPieces = 9;
    private const float Seconds = 0.35f;
    private const float Gap = 0.045f;
    private const float WidestBulge = 0.9f;

    [Child("Piece")] private Node pattern = null!;

    /// <summary>Flies a gain from an object to the matching balance on <paramref name="screen"/>, if it shows one.</summary>
    public static void Play(Currency currency, int gain, Node from, Node screen, float delay = 0)
    {
        var label = screen.AllBelow<BalanceLabel>().FirstOrDefault(label => label.IsLive && label.Currency == currency);
        if (gain <= 0 || label is null)
        {
            return;
        }

        label.CountIn(gain, delay + Seconds);
        Template.Spawn<CoinFlight>("Profile/CoinFlight", screen).Launch(currency, Math.Min(gain, MostPieces), from, label.Target ?? label.Node, delay);
    }

    private static void Bump(Node target)
    {
        target.Scale = new Vector2(1.18f);
        target.ScaleTo(1, 0.14f);
    }

    private void Launch(Currency currency, int count, Node from, Node target, float delay)
    {
        Sound.Play(currency == Currency.Coins ? "coins" : "ticket", delay: delay);
        for (var i = 0; i < count; i++)
        {
            var piece = pattern.Copy();
            piece.Get<Image>()!.Art = currency == Currency.Coins ? "coin" : "ticket";
            piece.ActiveSelf = false;
            var isLast = i == count - 1;
            var bulge = new Vector2(Rng.Range(-WidestBulge, WidestBulge), Rng.Range(-WidestBulge, 0));
            Tweens.Number(piece, "flight", () => 0, share => piece.WorldPosition = ArcFlight.PointAt(from.WorldPosition, target.WorldPosition, bulge, share), 1, Seconds)
                .After(delay + i * Gap)
                .Eased(Ease.QuadInOut)
                .OnStart(() => piece.ActiveSelf = true)
                .OnComplete(() =>
                {
                    Bump(target);
                    (isLast ? Node : piece).Destroy();
                });
        }
    }
}

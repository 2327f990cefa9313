using System.Collections;

namespace Pexlor;

/// <summary>Five butterflies that land on the finished picture, each stirring up its share of the coins.</summary>
public sealed class ButterflyBlasts : Component
{
    private const int Blasts = 5;
    private const int Kinds = 4;
    private const float Gap = 0.5f;
    private const float CoinFlightSeconds = 0.75f;
    private const float CountSeconds = 0.45f;

    /// <summary>How far from the middle they come in, as a share of the width.</summary>
    private const float Spread = 0.375f;

    /// <summary>Beneath the counter, so that nothing crosses its figures.</summary>
    [Child("Air")] private Node air = null!;
    [Child("coinObject")] private Node coinObject = null!;
    [Child("coinObject/Art")] private Node coinArt = null!;
    [Child("coinObject/Amount")] private Text cointext = null!;

    private float counted;

    /// <summary>One has landed. Tells the share of them that has by now.</summary>
    public event Action<float>? OnLanded;

    /// <summary>A routine that ends when the last coins have been counted.</summary>
    /// <param name="board">The finished board.</param>
    /// <param name="piceHolder">The object whose local coordinates are board units.</param>
    public IEnumerator Release(BoardState board, Node piceHolder, int coins)
    {
        // One piece from each fifth of the width, so that they never crowd one corner.
        var byColumn = board.totalPiecesList.OrderBy(piece => piece._ColumnId).ToList();
        var pieces = Enumerable.Range(0, Blasts).Select(strip => byColumn[Rng.Range(strip * byColumn.Count / Blasts, (strip + 1) * byColumn.Count / Blasts)]).ToArray();
        Rng.Shared.Shuffle(pieces);

        for (var run = 0; run < Blasts - 1; run++)
        {
            StartRoutine(onPuzzleBlastAnimation(run, pieces[run], piceHolder, coins * (run + 1) / Blasts));
            yield return Wait.Seconds(Gap);
        }

        yield return onPuzzleBlastAnimation(Blasts - 1, pieces[^1], piceHolder, coins);
        coinObject.FadeTo(0, 0.3f).After(0.3f);
    }

    private IEnumerator onPuzzleBlastAnimation(int run, PiceDetails piece, Node piceHolder, int coinsSoFar)
    {
        var sounds = GamePlaySounds.instance;
        var kind = run % Kinds + 1;
        var sparkles = Effects.Spawn($"sparkles_{kind}", air, new Vector2(Rng.Range(-Spread, Spread) * Node.Width, Node.Rect.Max.Y + 120))!.Node;
        var butterfly = sparkles.Child("butterfly")!;
        var flight = sparkles.Add<SlerpTest3>();
        butterfly.ActiveSelf = true;
        flight.startAnimation(sparkles.WorldPosition, piceHolder.ToWorld(piece.BodyCentre));
        UIAudioController.Instance.OnPlayAudioOneShot(sounds.magic_flying_butterfly);
        yield return Wait.Seconds(flight.timeToTravel);

        butterfly.ActiveSelf = false;
        var place = Node.FromWorld(piceHolder.ToWorld(piece.BodyCentre));
        Effects.Spawn($"puzzle_blast_{kind}", air, place);
        Runtime.Raise(OnLanded, (run + 1f) / Blasts, this);
        PieceGlow.Show(piceHolder, [piece], strength: 0.6f, seconds: 1);
        UIAudioController.Instance.OnPlayJoin(sounds.Level_Complete_Puzzle_Sound);
        if (coinsSoFar > 0)
        {
            CoinMoveEffect(place);
        }

        yield return Wait.Seconds(CoinFlightSeconds);

        if (coinsSoFar > 0)
        {
            IncrementCoinEffect(coinsSoFar);
        }

        yield return Wait.Seconds(CountSeconds);
    }

    private void CoinMoveEffect(Vector2 from)
    {
        coinObject.FadeTo(1, 0.25f);
        Effects.Spawn("coins-to-counter", air, from)?.Node.Get<ParticleEmitter>()!.Target = coinArt;
    }

    private void IncrementCoinEffect(int total)
    {
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Level_Completes_butterfly_Coins_collect);
        coinArt.Scale = new Vector2(1.2f);
        coinArt.ScaleTo(1, 0.2f);
        Tweens.Number(this, nameof(counted), () => counted, ShowCount, total, CountSeconds).Eased(Ease.Linear);
    }

    private void ShowCount(float coins)
    {
        counted = coins;
        cointext.Value = $"+{MathF.Round(coins)}";
    }
}

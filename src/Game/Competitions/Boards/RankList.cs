using System.Collections;
using System.Numerics;

namespace Pexlor;

/// <summary>The rows of a board. The player's slides from the rank that it had last time, and is pinned below while it is out of sight.</summary>
public sealed class RankList : Component
{
    public const string RowTemplate = "Competitions/Row";

    private const float Pitch = 99;
    private const float Padding = 8;
    private const float PauseBeforeSlide = 0.7f;
    private const float LiftSeconds = 0.15f;

    [Child(".")] private ScrollView view = null!;
    [Child("Viewport/Content")] private Node content = null!;
    [Child("Viewport/Content/Others")] private Node othersParent = null!;
    [Child("Viewport/Content/Own")] private RankRow ownRow = null!;
    [Child("Pinned")] private RankRow pinned = null!;

    /// <summary>Only as many as can be seen; each shows whichever player is due on it.</summary>
    private readonly List<RankRow> pool = [];
    private IReadOnlyList<LeaderboardData> others = [];
    private LeaderboardData? own;
    private int ownIndex;

    /// <summary>Where the player's row is, counted in rows from the top.</summary>
    private float ownPlace;

    /// <summary>A row's gift or portrait was pressed.</summary>
    public event Action<RankRow>? OnRowPressed;

    /// <summary>What its ranks win, where they are shown as gifts.</summary>
    public IReadOnlyList<Payout>? Prizes { get; set; }

    public bool IsSliding { get; private set; }

    /// <param name="rows">In their order, with the player among them.</param>
    /// <param name="rankKey">The preference with the rank that this board showed last.</param>
    /// <param name="slideSeconds">How long a slide over so many ranks takes.</param>
    public void Show(IReadOnlyList<LeaderboardData> rows, string rankKey, Func<int, float> slideSeconds)
    {
        EndSlide();
        (ownIndex, own) = rows.Index().Single(row => row.Item.IsOwn);
        others = [.. rows.Where(row => !row.IsOwn)];
        content.Size = content.Size with { Y = rows.Count * Pitch + Padding };

        var oldRank = Prefs.GetInt(rankKey, own.Rank);
        Prefs.SetInt(rankKey, own.Rank);
        IsSliding = oldRank != own.Rank && own.Rank < Standings.Unranked;
        ownRow.Show(IsSliding ? own with { Rank = oldRank } : own, Prizes);
        pinned.Show(own, Prizes);
        Follow(IsSliding ? Math.Clamp(oldRank - 1, 0, others.Count) : ownIndex);

        // The leaders are shown whenever the player fits on the same page, or is nowhere near.
        if (own.Rank >= Standings.Unranked || (!IsSliding && (ownIndex + 1) * Pitch <= view.ViewLength))
        {
            view.Offset = 0;
            Arrange();
        }

        if (IsSliding)
        {
            StartRoutine(Slide(own, oldRank, slideSeconds(Math.Abs(oldRank - own.Rank))));
        }
    }

    internal void Press(RankRow row) => OnRowPressed?.Invoke(row);

    protected override void Wake() => view.OnScroll += Arrange;

    protected override void Resized() => Arrange();

    protected override void Disable() => EndSlide();

    private static void Put(RankRow row, float place) => row.Node.AnchoredPosition = new Vector2(0, -Padding - place * Pitch - row.Node.Height / 2);

    private IEnumerator Slide(LeaderboardData player, int oldRank, float seconds)
    {
        view.Enabled = false;
        yield return Wait.Seconds(PauseBeforeSlide);
        yield return ownRow.Node.ScaleTo(new Vector2(1.04f, 1.12f), LiftSeconds);
        yield return Tweens.Number(ownRow.Node, "place", () => ownPlace, Pass, ownIndex, seconds).Eased(Ease.SineInOut);
        yield return ownRow.Node.ScaleTo(1, LiftSeconds);

        ownRow.Show(player, Prizes);
        (IsSliding, view.Enabled) = (false, true);
        if (player.Rank < oldRank)
        {
            Sound.Play(player.Rank == 1 ? "level-up" : player.Rank <= 3 ? "reward" : "star");
            Effects.Spawn(player.Rank <= 3 ? "confetti" : "sparkle", Node, Node.FromWorld(ownRow.Node.Find("Avtar")!.WorldPosition), 1.3f);
        }
    }

    private void EndSlide()
    {
        StopAllRoutines();
        Tween.Kill(ownRow.Node);
        ownRow.Node.Scale = Vector2.One;
        (IsSliding, view.Enabled) = (false, true);
    }

    private void Pass(float place)
    {
        if (MathF.Round(place) != MathF.Round(ownPlace))
        {
            Sound.Play("tick");
        }

        Follow(place);
    }

    private void Follow(float place)
    {
        ownPlace = place;
        view.Offset = Math.Clamp((place + 0.5f) * Pitch - view.ViewLength / 2, 0, view.MaxOffset);
        content.AnchoredPosition = content.AnchoredPosition with { Y = view.Offset };
        Arrange();
    }

    private void Arrange()
    {
        if (own is null)
        {
            return;
        }

        while (pool.Count < view.ViewLength / Pitch + 3)
        {
            pool.Add(Template.Spawn<RankRow>(RowTemplate, othersParent));
        }

        var first = Math.Max(0, (int)(view.Offset / Pitch) - 1);
        for (var index = first; index < first + pool.Count; index++)
        {
            var row = pool[index % pool.Count];
            row.Node.ActiveSelf = index < others.Count;
            if (index < others.Count)
            {
                if (!ReferenceEquals(row.Player, others[index]))
                {
                    row.Show(others[index], Prizes);
                }

                // Each steps aside as the player's row passes it.
                Put(row, index + Math.Clamp(index + 1 - ownPlace, 0, 1));
            }
        }

        Put(ownRow, ownPlace);
        pinned.Node.ActiveSelf = !IsSliding && (ownPlace + 1) * Pitch > view.Offset + view.ViewLength;
    }
}

/*
 * Writes the player's records into the statistic cards and builds the table of solved puzzles, one
 * row per puzzle size. DataUpdateInPlace calls ShowRecords and then TotalWinCalculation on each
 * refresh, so both overwrite what is there and can run repeatedly. Cards and rows are found by
 * node name, which ties these names to the template.
 */
namespace Pexlor;

// The cards of the overview, and the table of solved puzzles.
public sealed partial class UserProfilePopup
{
    /// <summary>
    /// Size 15 is put in front so that old wins get a row and count in the totals. A size listed
    /// twice would be summed twice.
    /// </summary>
    private static readonly int[] Sizes = [15, .. PuzzleLayout.PieceCounts];

    [Child("MainContent/Sheet/Records/Viewport/Content")] private Node cards = null!;
    [Child("MainContent/Sheet/Wins/Viewport/Content")] private Node winRows = null!;

    private static void Fill(Node row, int normal, int rotated)
    {
        row.Child("Normal")!.Get<Text>()!.SetFigures($"{normal:N0}");
        row.Child("Rotate")!.Get<Text>()!.SetFigures($"{rotated:N0}");
    }

    private static int Wins(int pieces, bool rotates) => new SolvedPuzzle(pieces, rotates).Wins(Data);

    /// <summary>
    /// First throws when no node below the cards has this name.
    /// </summary>
    private Text Figure(string card) => cards.Tree().First(node => node.Name == card).Child("Value")!.Get<Text>()!;

    private void ShowRecords(ProfileFigures figures)
    {
        Figure("gameWonStatus").SetId("txt_of", ("###", $"{figures.MatchesWon}"), ("@@@", $"{Data.MatchPlayed}"));
        Figure("winPercentageStatus").Value = figures.WinPercentage;
        Figure("totalTimePlayedStatus").Value = figures.TimePlayed;
        Figure("winStrikeStatus").Value = $"{figures.WinStreak}x";
        Figure("longestCombo").Value = $"{figures.LongestCombo}x";
        Count("solved", SolvedPuzzle.WinsOf(Data));
        Figure("longestStreak").Value = $"{Data.LongestStreak}x";
        Count("totalWinnings", Data.WinningCoins);
        Count("piecesBaseModeRecordStatus", figures.PieceModeWins);
        Count("timeBaseModeRecordStatus", figures.TimeModeWins);

        void Count(string card, int count) => Figure(card).SetFigures($"{count:N0}");
    }

    private void TotalWinCalculation()
    {
        foreach (var pieces in Sizes)
        {
            // The first refresh spawns the row and later ones find it by name, so refreshing adds
            // no duplicates.
            var row = winRows.Child($"piece{pieces}") ?? Template.Spawn("Profile/WinRow", winRows, $"piece{pieces}")!;
            row.Child("Size")!.Get<Text>()!.SetId("txt_profilePieces", ("###", $"{pieces}"));
            Fill(row, Wins(pieces, false), Wins(pieces, true));

            // No puzzle has 15 pieces any more; only those who solved one are reminded of it.
            row.ActiveSelf = PuzzleLayout.PieceCounts.Contains(pieces) || Wins(pieces, false) + Wins(pieces, true) > 0;
        }

        // A hidden row for 15 has no wins, so the totals agree with the rows on show.
        Fill(winRows.Child("Total")!, Sizes.Sum(pieces => Wins(pieces, false)), Sizes.Sum(pieces => Wins(pieces, true)));
    }
}

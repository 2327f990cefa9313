using System.Numerics;

namespace Pexlor;

/// <summary>The level event's part in a match: its strip among the rooms, its line in the books, and its show on the result.</summary>
public sealed class LevelEventGuest : Component
{
    private const float AboveTheRooms = 980;

    private static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    private static bool IsAgainstOneStranger(MatchSession match) => match.Plan is { Room.IsForFour: false, Friend: null };

    protected override void Enable()
    {
        SelectRoomScreen.OnOpened += SetLevelTournamentProgress;
        MatchBooks.OnBegun += Begin;
        MatchBooks.OnAnnulled += Annul;
        MatchBooks.OnBooking += Book;
        WinnerScreen.OnOpened += Show;
    }

    protected override void Disable()
    {
        SelectRoomScreen.OnOpened -= SetLevelTournamentProgress;
        MatchBooks.OnBegun -= Begin;
        MatchBooks.OnAnnulled -= Annul;
        MatchBooks.OnBooking -= Book;
        WinnerScreen.OnOpened -= Show;
    }

    private static void SetLevelTournamentProgress(SelectRoomScreen rooms)
    {
        if (Manager.Counts(isAgainstOneStranger: rooms.Players == 2))
        {
            LevelProgressBar.Replace(rooms.Node.Find("Content/Caption")!, rooms.Node);

            // The strip is as high as two lines, and the second has to be read all the same. Among friends there is none.
            rooms.Node.Find("Content/Opponents")?.AnchoredPosition += new Vector2(0, AboveTheRooms);
        }
    }

    private static void Begin(MatchSession match) => Manager.BeginLevel(IsAgainstOneStranger(match));

    private static void Annul(MatchSession match) => Manager.AnnulLevel();

    private static void Book(MatchResult result)
    {
        if (Manager.EndLevel(result.isPlayerWon) is { } level)
        {
            result.Add(level);
        }
    }

    private static void Show(WinnerScreen result)
    {
        // Every level wants a new opponent, or two players could hand each other the event.
        result.OffersRematch &= !Manager.Counts(IsAgainstOneStranger(result.Result.Session));
        result.ShowLevelEvent();
    }
}

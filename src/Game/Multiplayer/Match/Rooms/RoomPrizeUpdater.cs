namespace Pexlor;

/// <summary>A room's card: picture, prize and fee on the front, the rules on the back.</summary>
public sealed class RoomPrizeUpdater : Component
{
    private const float HalfTurnSeconds = 0.13f;

    private static readonly string[] PlaceRules = ["txtPlaceRules1", "txtPlaceRules2", "txtPlaceRules3", "txtPlaceRules4"];

    [Child("Faces")] private Node faces = null!;
    [Child("Faces/roomTitle")] private RoomRibbon ribbon = null!;
    [Child("Faces/35")] private Node front = null!;
    [Child("Faces/35/Cover/Photo")] private Thumbnail photo = null!;
    [Child("Faces/35/Cover/VIPRibbon")] private Node vipRibbon = null!;
    [Child("Faces/35/Pieces/Icon")] private Image piecesIcon = null!;
    [Child("Faces/35/Pieces/Label")] private Text pieces = null!;
    [Child("Faces/35/Prize/txt-PrizeValue")] private Text prizeValue = null!;
    [Child("Faces/35/btn_play/img-Coins")] private Node feeCoin = null!;
    [Child("Faces/35/btn_play/txt-Fee")] private Text enteryFee = null!;
    [Child("Faces/35/btn_play")] private Button play = null!;
    [Child("Faces/35/btn_rules")] private Node info = null!;
    [Child("Faces/Rules")] private Node rules = null!;
    [Child("Faces/Rules/Lines/Line")] private Node linePattern = null!;

    private Action<MatchRoom>? onPressed;

    public MatchRoom Room { get; private set; } = null!;

    public bool ShowsRules { get; private set; }

    public void Show(MatchRoom room, bool isBeyondLevel, Action<MatchRoom> pressed)
    {
        (Room, onPressed) = (room, pressed);
        ribbon.Show(room);
        photo.Show(room.Picture);
        vipRibbon.ActiveSelf = isBeyondLevel;
        piecesIcon.Icon = room.Rotates ? "rotate-right" : "puzzle";
        pieces.SetId(room.Rotates ? "txt_roomPiecesTurned" : "txt_roomPieces", ("###", $"{room.Pieces}"));
        ShowAmount(prizeValue, room.WinnersShare);
        feeCoin.ActiveSelf = room.Fee == room.Stake;
        if (feeCoin.ActiveSelf)
        {
            ShowAmount(enteryFee, room.Fee);
        }
        else
        {
            enteryFee.SetId("txt_roomFree");
        }
    }

    /// <summary>Cards that lie under the middle one show only their picture: it would cut their words in half.</summary>
    public void FadeWords(float alpha)
    {
        ribbon.Node.Group().Alpha = vipRibbon.Group().Alpha = alpha;
        for (var i = 1; i < front.Children.Count; i++)
        {
            front.Children[i].Group().Alpha = alpha;
        }
    }

    /// <summary>The rules can only be turned up in the middle.</summary>
    public void FadeInfo(float alpha) => info.Group().Alpha = alpha;

    /// <summary>A card at the side answers only to a click on its price, which enters the room at once.</summary>
    public bool TryPlay(PointerEvent e)
    {
        var isMeant = play.Node.Rect.Contains(e.In(play.Node));
        if (isMeant)
        {
            play.Press();
        }

        return isMeant;
    }

    /// <summary>The ribbon swells once as the card comes to the middle. It does not go on: a screen at rest draws no frames.</summary>
    public void Highlight()
    {
        ribbon.Node.Scale = Vector2.One;
        ribbon.Node.ScaleTo(1.07f, 0.16f).After(0.1f).Looped(2, backAndForth: true);
    }

    /// <summary>Turns the card over, unless it shows that side already.</summary>
    public void Flip(bool toRules)
    {
        if (ShowsRules == toRules)
        {
            return;
        }

        ShowsRules = toRules;
        if (toRules && linePattern.Parent!.Children.Count == 1)
        {
            WriteRules();
        }

        faces.ScaleTo(new Vector2(0.02f, 1), HalfTurnSeconds).Eased(Ease.QuadIn).OnComplete(() =>
        {
            (front.ActiveSelf, rules.ActiveSelf) = (!toRules, toRules);
            faces.ScaleTo(1, HalfTurnSeconds);
        });
    }

    private static void ShowAmount(Text label, int coins)
    {
        if (MatchRoom.convert(coins) is [.., 'K' or 'M'] shortForm)
        {
            label.Value = shortForm;
        }
        else
        {
            label.SetFigures($"{coins:N0}");
        }
    }

    private void OnRoomButtonPressed() => onPressed?.Invoke(Room);

    private void OnRulesButtonPressed() => Flip(toRules: true);

    private void OnRulesCloseButtonPressed() => Flip(toRules: false);

    private void WriteRules()
    {
        if (Room.IsForFour)
        {
            AddRule("puzzle", "txt_ruleOneBoard");
            foreach (var (index, id) in PlaceRules.Index())
            {
                AddRule($"numeric-{index + 1}-circle", id, Room.GetCoinsValue(index + 1));
            }

            return;
        }

        if (MatchPlan.Present.Mode == GameMode.TimeBase)
        {
            AddRule("puzzle", "txt_ruleOwnBoard");
            AddRule("timer-outline", "txt_ruleFirstWins");
        }
        else
        {
            AddRule("puzzle", "txt_ruleOneBoard");
            AddRule("star", "txt_rulePoints");
            AddRule("flag-checkered", "txt_ruleLastPieces");
        }

        if (Room.Rotates)
        {
            AddRule("rotate-right", "txt_ruleTurned");
        }

        AddRule("trophy", "txt_ruleWinner", Room.Prize);
    }

    private void AddRule(string icon, string textId, int amount = 0)
    {
        var line = linePattern.Copy();
        line.Find("Icon")!.Get<Image>()!.Icon = icon;
        line.Find("Words")!.Get<Text>()!.SetId(textId, ("###", amount.ToString("N0", Localisation.Numbers)));
    }
}

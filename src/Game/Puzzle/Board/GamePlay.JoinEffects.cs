namespace Pexlor;

// What the player hears and sees when pieces meet.
public sealed partial class GamePlay
{
    /// <summary>Effects on pieces are drawn for a cell of this size, and scaled to the puzzle's.</summary>
    private const float EffectCell = 100;

    /// <summary>A long seam sparkles at this many places at most, so that the largest group lands within a frame.</summary>
    private const int MostSparks = 24;

    private static readonly string[] PraiseIds = ["txt_excellent", "txt_awesome", "txt_goodJob"];

    private Effect? satisfaction;
    private Effect? countBadge;

    private float piece_join_scale => Board.Layout.BoxSize.Y / EffectCell;

    private void onPieceJoinAnimation(DropResult drop, JoinScore.Cheer cheer)
    {
        var sounds = GamePlaySounds.instance;

        // In a match only points are worth a fanfare; a small join away from its place merely settles.
        if (Kind.IsMatch && drop is { Locked.Count: 0, Dropped.Count: < 3 })
        {
            Sound.Play("piece-drop");
        }
        else
        {
            UIAudioController.Instance.OnPlayJoin(drop.Dropped.Count switch
            {
                > 3 => sounds.puzzle_Right_place_match_4_Piece,
                3 => sounds.puzzle_Right_place_match_3_Piece,
                _ => drop.PuzzleCompleted ? sounds.puzzle_Right_place_match_Last_Piece : sounds.puzzle_Right_place_match_1_Piece,
            });
        }

        ShowRipple(drop.Piece);
        ShowSparks(drop);

        // A finished part or puzzle has a celebration of its own, which badges would only clutter.
        if (drop.PartCompleted)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(sounds.Section_completed_Sound);
            ShowOverBoard(Board.isPortrait ? "section_complete" : "section_complete_L", Table.VisibleArea.Centre);
        }
        else if (!drop.PuzzleCompleted)
        {
            ShowCheer(cheer, drop.Piece);
        }
    }

    /// <summary>Light runs outwards from the dropped piece over two rings of what it now belongs to.</summary>
    private void ShowRipple(PiceDetails piece)
    {
        bool IsWithIt(PiceDetails? other) => other is not null && (piece._IsFixed ? other._IsFixed : other.Group == piece.Group);

        var beyond = piece._AdjacentPieces.Where(IsWithIt)
            .SelectMany(side => side._AdjacentPieces.Where(next => next._PiceName - side._PiceName == side._PiceName - piece._PiceName));
        PieceGlow.Show(Table.piceHolder, [piece], strength: 0.5f, seconds: 0.32f);
        PieceGlow.Show(Table.piceHolder, [.. piece._AllAdjacentPieces.Where(IsWithIt)], strength: 0.2f, seconds: 0.4f, delay: 0.05f);
        PieceGlow.Show(Table.piceHolder, [.. beyond.Where(IsWithIt)], strength: 0.1f, seconds: 0.4f, delay: 0.1f);
    }

    private void ShowSparks(DropResult drop)
    {
        if (drop.Dropped.Count <= 3)
        {
            foreach (var piece in drop.Dropped.Where(piece => piece._IsFixed || !Kind.IsMatch))
            {
                Effects.Spawn(Kind.IsMatch ? "piece_join_new_blue" : "piece_join_new", Table.piceHolder, piece.BodyCentre, piece_join_scale);
            }

            return;
        }

        var dropped = drop.Dropped.ToHashSet();
        var seams = (from piece in drop.Dropped
                     from neighbour in piece._AdjacentPieces
                     where piece._IsFixed && neighbour._IsFixed && !dropped.Contains(neighbour)
                     select (piece.BodyCentre + neighbour.BodyCentre) / 2).ToList();
        for (var index = 0; index < seams.Count; index += 1 + seams.Count / MostSparks)
        {
            Effects.Spawn("piece_join_4", Table.piceHolder, seams[index], piece_join_scale);
        }

        ShowOverBoard("butterfly-particle", drop.Piece.BodyCentre);
    }

    private void ShowCheer(JoinScore.Cheer cheer, PiceDetails piece)
    {
        var view = Table.VisibleArea;
        var unit = Table.AirLayer.PixelsPerUnit / Table.piceHolder.PixelsPerUnit;
        if (cheer.Streak > 0)
        {
            var beside = piece.BodyCentre + new Vector2(1, -1) * (Board.Layout.BoxSize / 2 + new Vector2(30 * unit));
            var range = cheer.Streak switch { < 3 => "1-2", < 5 => "3-5", < 8 => "5-7", _ => "8-10" };
            ShowCount($"streak_animation_{range}", BoardArea.Around(view.Centre, view.Size - new Vector2(160 * unit)).Clamp(beside), cheer.Streak);
        }

        if (cheer.Combo > 0)
        {
            ShowCount($"combo_animation_{cheer.Combo switch { < 6 => "3-5", < 8 => "5-7", _ => "8-10" }}", view.Centre, cheer.Combo);
        }

        if (cheer.Praise)
        {
            // The words keep to the half of the view in which the player is not working.
            var away = piece.BodyCentre.Y > view.Centre.Y ? view.Min.Y + 110 * unit : view.Max.Y - 110 * unit;
            startSatisfactionAnim(view.Centre with { Y = away });
        }
    }

    private void startSatisfactionAnim(Vector2 point)
    {
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Satisfaction_Appear);
        satisfaction?.Despawn();
        satisfaction = ShowOverBoard("satisfaction", point);
        satisfaction?.Node.GetBelow<Text>()!.setTextWithID(Rng.Pick(PraiseIds));
    }

    private void ShowCount(string effect, Vector2 point, int count)
    {
        countBadge?.Despawn();
        countBadge = ShowOverBoard(effect, point);
        countBadge?.Node.GetBelow<Text>()!.Value = $"{count}x";
    }

    /// <summary>Plays an effect at a point of the board, in its own size whatever the zoom.</summary>
    private Effect? ShowOverBoard(string effect, Vector2 point)
    {
        var shown = Effects.Spawn(effect, Table.AirLayer, Table.AirLayer.FromWorld(Table.piceHolder.ToWorld(point)), Canvas.StageScale);
        shown?.Node.SetAsFirstSibling();
        return shown;
    }

    private void ShowLastPieceTrail(AirPieces air)
    {
        if (Board.UnlockedCount != 1)
        {
            return;
        }

        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Last_Piece_Drag_Magic);
        Effects.Spawn("last_piece_drag_effect", air.Node, scale: piece_join_scale);
    }
}

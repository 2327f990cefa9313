namespace Pexlor.Tests;

/// <summary>Photo files for tests, and the player's way through the screens that make a puzzle of one.</summary>
internal static class TestPhotos
{
    /// <summary>Writes a portrait photo, red above and blue below, and returns its path.</summary>
    public static string WriteFile(int width = 900, int height = 1600)
    {
        using var picture = Texture.Draw(width, height, canvas =>
        {
            using var blue = new SKPaint { Color = SKColors.Blue };
            canvas.Clear(SKColors.Red);
            canvas.DrawRect(0, height / 2f, width, height, blue);
        });
        var path = Path.Combine(Folders.Cache, "portrait.jpg");
        File.WriteAllBytes(path, picture.EncodeJpeg());
        return path;
    }

    public static PhotoName Store(this TestGame game, string label, string stamp = "20240518093012", bool isShared = false)
    {
        PhotoName? stored = null;
        PhotoStore.Save(new(stamp, label, isShared), () => Texture.Draw(1500, 1080, canvas => canvas.Clear(SKColors.Teal)), photo => stored = photo);
        game.Host.RunUntil(() => stored is not null);
        return stored!;
    }

    /// <summary>Drops a photo on the top screen.</summary>
    public static void DropPhoto(this TestGame game, string? path = null)
    {
        Prefs.SetInt("PinchEffectAnimtionDone", 1);
        Input.DropFile(path ?? WriteFile());
        game.Host.Run(0.6);
    }

    /// <summary>From the crop screen to a named photo.</summary>
    public static void NamePhoto(this TestGame game, string name)
    {
        game.Tap("btn_ok");
        game.Host.Type(name);
    }

    /// <summary>Solves the open board, and skips to its result.</summary>
    public static void SolveAndSkip(this TestGame game)
    {
        var board = game.AwaitBoard();
        while (HintChoice.Next(board.Board, Rng.Shared) is { } piece)
        {
            board.PlusPower(piece);
        }

        game.Host.RunUntil(() => TestGame.Top != GamePlay.ScreenName);
        game.Host.Run(6);
    }
}

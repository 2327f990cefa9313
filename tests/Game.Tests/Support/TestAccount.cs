namespace Pexlor.Tests;

/// <summary>Short ways to an account and to friends.</summary>
internal static class TestAccount
{
    public static FacebookManager Social => FacebookManager.Instance;

    /// <summary>Starts on the home; with <paramref name="store"/>, on a back end that other profiles share.</summary>
    public static TestGame Start(string? store = null, bool withFriends = false, string? server = null)
    {
        var game = new TestGame(new GameOptions { Scene = EpisodeScreen.ScreenName }, () =>
        {
            SafeFile.Write(Path.Combine(DataBaseManager.Folder, "settings.txt"), $"{(store is null ? "" : $"STORE = {store}")}\n{(server is null ? "" : $"SERVER = {server}")}");
            SafeFile.Write(RemoteConfig.FileName, $"isFriendChallengEnable = {withFriends}");
            SafeFile.Flush();
        });
        game.Rest();
        return game;
    }

    /// <summary>Lets the services start, and everything be answered and written.</summary>
    public static void Rest(this TestGame game)
    {
        game.Host.Run(3);
        game.Host.RunUntil(() => DataBaseManager.Instance is { IsBusy: false, IsRowInStep: true });
    }

    /// <summary>Signs in without the dialog, and closes what that opens.</summary>
    public static AccountCode SignIn(this TestGame game, string name, AccountCode? code = null)
    {
        Social.handleFacebookLoginResult(new(code ??= AccountCode.New(), name));
        game.Rest();
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(5);
        return code;
    }

    /// <summary>Acts as somebody who exists only in the back end.</summary>
    public static T As<T>(this TestGame game, string accountId, Func<SocialGraph, Task<T>> act) =>
        TestCloud.Ask(game, backEnd => act(new(backEnd, $"sample:{accountId}", accountId)));

    /// <summary>Somebody with an account, who has agreed to be a friend; the player too, unless it is to stay an invitation.</summary>
    public static string AddFriend(this TestGame game, string name, bool isAccepted = true)
    {
        var (id, me) = (AccountCode.New().Id, Social.meId);
        TestCloud.Ask(game, async backEnd => await (await SocialSamples.AddPlayer(backEnd, id, name)).SetTie(me, agrees: true));
        if (isAccepted)
        {
            Social.SetFriendship(id, agrees: true, _ => { });
        }

        Social.RefreshFriends();
        TestCloud.Settle(game);
        return id;
    }

    public static void Fill(string field, string text) => Scene.Find(field)!.Get<TextField>()!.Value = text;
}

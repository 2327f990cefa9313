namespace Pexlor.Benchmarks;

// Accounts, and what others put into the back end for the player.
internal sealed partial class Tourist
{
    private const string OwnCodeKey = "Toured account";

    private static bool IsSignedIn => Hands.Find("AccountCode") is not null;

    /// <summary>Makes an account or takes up one from another computer, or leaves it and comes back, sometimes by way of another one.</summary>
    private void UseAccount()
    {
        Open("btn-settings");
        if (!Prefs.HasKey(OwnCodeKey) && (IsSignedIn || (random.OneIn(2) ? JoinAccount() : SignIn(code: null))) && Follow("AccountCode", "btn_copy"))
        {
            Prefs.SetString(OwnCodeKey, Platform.Current.ClipboardText);
        }
        else if (Prefs.HasKey(OwnCodeKey))
        {
            var code = Prefs.GetString(OwnCodeKey);
            if (random.OneIn(2))
            {
                SignIn(code: null);
            }

            SignIn(code);
        }
    }

    /// <summary>Signs in to an account that the player has made elsewhere. A guest's points of the day and the week must go along.</summary>
    private bool JoinAccount()
    {
        mishaps.End();
        var isGuest = FacebookManager.Instance.meId == FacebookManager.defaultId;
        if (isGuest && GuestRounds.Points == default)
        {
            PlayDailyPuzzle();
            Open("btn-settings");
        }

        var (code, points) = (AccountCode.New(), GuestRounds.Points);
        if (!InBackEnd(backEnd => backEnd.Put(Tables.UserProfile, Elsewhere.RowOf(code))) || !SignIn(code.Reveal()))
        {
            return false;
        }

        // Nobody joins a round in its last hour, so there the points have to wait for the next one.
        if (isGuest && Calendar.UntilMidnight > TimeSpan.FromHours(2))
        {
            hands.WaitUntil(() => GuestRounds.Points.Day >= points.Day && GuestRounds.Points.Week >= points.Week, $"the guest's {points} points", patience: 180);
            tally.Add(points == default ? "accounts joined" : "accounts joined with points");
        }

        return true;
    }

    private void TakeFriendsGift()
    {
        var (social, friend) = (FacebookManager.Instance, AccountCode.New().Id);
        var (player, me) = (DataBaseManager.Instance.UniqueId, social.meId);
        if (Hands.Find("btn-friendsList") is null)
        {
            return;
        }

        var isSent = InBackEnd(async backEnd =>
        {
            var other = await SocialSamples.AddPlayer(backEnd, friend, "Robin");
            await other.SetTie(me, agrees: true);
            await new SocialGraph(backEnd, player, me).SetTie(friend, agrees: true);
            await other.SendRequests([me], AppRequestsData.Gift);
        });
        if (isSent)
        {
            social.GetOtherDataAfterVarification();
            hands.Wait(1);
            Open("btn-friendsList");
            Follow("btn_gifts");
            hands.Wait(1);
            Follow("btn_accept");
            Wander(presses: 3);
        }
    }

    /// <summary>The operator gives coins and tickets, which the next session must bring.</summary>
    private void TakeGrant()
    {
        mishaps.End();
        hands.WaitUntil(() => DataBaseManager.Instance.IsRowInStep, "the row to follow the profile", patience: 120);
        var (player, had) = (DataBaseManager.Instance.UniqueId, Books.Now().Deeds[Entries.Grant]);
        var grant = new RowUpdate(Tables.UserProfile, new("UniqueId", player)) { Add = new() { ["CoinsToAdd"] = 70, ["TicketsToAdd"] = 3 }, IfPresent = true };
        if (InBackEnd(backEnd => backEnd.Update(grant)))
        {
            Mishaps.Pass(TimeSpan.FromHours(1));
            mishaps.BeforePaying();

            // A write that was under way when the computer fell asleep has failed, and the row is left alone for twenty seconds.
            hands.WaitUntil(() => Books.Now().Deeds[Entries.Grant].Times >= had.Times + 73, "the grant", patience: 60);
        }
    }

    /// <summary>False when the back end could not be reached.</summary>
    private bool InBackEnd(Func<IBackEnd, Task> act)
    {
        bool? isDone = null;
        DataBaseManager.Instance.Send(act, done => isDone = done);
        hands.WaitUntil(() => isDone is not null, "the back end", patience: 2 * DataBaseManager.RequestTimeout);
        return isDone == true;
    }

    /// <summary>From the settings and back to them; without a code, to a new account.</summary>
    private bool SignIn(string? code)
    {
        if (IsSignedIn)
        {
            Follow("fbButton", "btn_yes");
            Open("btn-settings");
        }

        if (Follow("fbButton", code is null ? "btn_new" : "btn_code"))
        {
            Hands.Find(code is null ? "Card/Name" : "Card/Code")!.Get<TextField>()!.Value = code ?? $"Robot{random.Next(100)}";
            Follow("btn_signIn");
            MainQueue.WaitForWorkers();
            hands.Wait(2);
        }

        Open("btn-settings");
        return IsSignedIn;
    }
}

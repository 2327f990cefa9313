namespace Pexlor.BackEnd;

/// <summary>A computer player on the boards of a store to which nobody else can come. All about one follows from its number.</summary>
internal sealed record Rival(int Number, string Name)
{
    public const int EachLeague = 12;

    private const string ProfilesName = "Operator_RivalProfiles";
    private const int Portraits = 16;

    private const string Names =
        "Sofia Marco Yuki Ingrid Tomas Amara Louis Priya Emil Noor Clara Mateo Hana Oskar Leila Bruno Freya Kenji Rosa Anton Zara Felix Mira Diego " +
        "Astrid Ravi Elena Hugo Aiko Jonas Lucia Omar Greta Pablo Nadia Sven Chloe Tariq Ida Nico Maya Lars Bianca Kofi Elsa Andre Suki Milan " +
        "Paula Arjun Nora Enzo Lena Idris Vera Joao Mei Henrik Alba Samir Tilda Rafael Anika Otto Carmen Jin Maren Luca Imani Pavel Olive Hassan " +
        "Signe Theo Lina Goran Ayla Victor Runa Dario Esme Kiran Marta Finn Sana Ivo Hazel Chen Dalia Erik Ines Malik Thea Jorge Nina Aron " +
        "Keiko Simon Farah Piet Iris Tiago Asha Nils Flora Emre Wanda Remy Zofia Akira Livia Bjorn Selin Caleb Edda Mario Tessa Yusuf Alma Leon";

    public static IReadOnlyList<Rival> All { get; } = [.. Names.Split(' ').Select((name, number) => new Rival(number, name))];

    public string Id => $"computer-rival-{Number}";

    public int AvtarId => 1 + Number * 7 % Portraits;

    public WeeklyLeague League => WeeklyLeague.All[Number / EachLeague];

    public int Level => League.FirstLevel + Number % 4;

    public static async Task WriteProfiles(OperatorShift shift)
    {
        if (shift.IsEmbedded && await shift.ReadConstant(ProfilesName) != $"{All.Count}")
        {
            await shift.BackEnd.PutMany(Tables.UserProfile, [.. All.Select(rival => rival.Profile())]);
            await shift.WriteConstant(ProfilesName, $"{All.Count}");
        }
    }

    /// <summary>
    /// Draws a field for a round, and what each has scored by now. The final scores fall evenly from <paramref name="best"/> to a twentieth of it,
    /// which leaves a little over a fifth for the middle.
    /// </summary>
    public static IEnumerable<(Rival Rival, double Score)> Field(IEnumerable<Rival> pool, int count, double best, Round round, DateTime now)
    {
        Rival[] drawn = [.. pool];
        var dice = new Random(round.Number * All.Count + drawn[0].Number);
        dice.Shuffle(drawn);
        return [.. drawn.Take(count).Select((rival, place) =>
            (rival, best * Math.Pow(0.05, place / (count - 1.0)) * (0.93 + 0.14 * dice.NextDouble()) * SharePlayed(dice, round.SharePassed(now))))];
    }

    // A rival plays in sittings, one somewhere in each part of the round, so that places change hands.
    private static double SharePlayed(Random dice, double passed)
    {
        const int sittings = 6;
        const double length = 0.3;
        return Enumerable.Range(0, sittings).Average(part => Math.Clamp((passed * sittings - part - (1 - length) * dice.NextDouble()) / length, 0, 1));
    }

    private Row Profile()
    {
        var matches = Level * 9 + Number % 13;
        var wins = matches * (42 + Number * 5 % 23) / 100;
        return new()
        {
            ["UniqueId"] = Id,
            ["UserName"] = Name,
            ["AvtarId"] = AvtarId,
            ["UserRank"] = Level,
            ["CountryCode"] = "GAME",
            ["MatchPlayed"] = matches,
            ["PieceModeWins"] = wins,
            ["WinStrike"] = Number % 3,
            ["WinningCoins"] = wins * League.UsualWin,
            ["TotalPlayedTime"] = matches * 240,
        };
    }
}

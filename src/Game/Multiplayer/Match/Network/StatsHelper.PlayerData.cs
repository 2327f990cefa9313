namespace Pexlor;

public static partial class StatsHelper
{
    /// <summary>One player of the match. Callers get copies.</summary>
    public readonly record struct PlayerData()
    {
        /// <summary>A person's id at the room service, or a computer player's index as text.</summary>
        public string userUID { get; init; } = "";

        public string nikName { get; init; } = "";

        public bool isAi { get; init; }

        /// <summary>The order of arrival, from 0; ranking does not change it.</summary>
        public int position { get; init; }

        /// <summary>A person's number in the room; 0 for a computer player.</summary>
        public int actorNumber { get; init; }

        public int score { get; init; }

        /// <summary>Network times of a person's last five rises, oldest first.</summary>
        public IReadOnlyList<double> timeStampsForLast5Updates { get; init; } = [];

        /// <summary>As the player sent them; <see cref="PlayerProperties.Read"/> makes them safe to show.</summary>
        public IReadOnlyDictionary<string, object>? properties { get; init; }

        /// <summary>The computer player that keeps pace with this person.</summary>
        public string ai_userID { get; init; } = "";

        public string avtarID => properties.Text("AvtarId");

        public string fbID => properties.Text("FacebookId");

        public bool IsLocal => !isAi && !string.IsNullOrEmpty(userUID) && userUID == NetworkManager.Client.UserId;

        public bool isPlayingWithAI => !string.IsNullOrEmpty(ai_userID);
    }
}

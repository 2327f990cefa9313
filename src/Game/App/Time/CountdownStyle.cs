namespace Pexlor;

/// <summary>The ways in which a length of time is written.</summary>
public enum CountdownStyle
{
    /// <summary>"07h 59m 30s", "59m 30s" or "30 sec" in English; "07 : 59 : 30" in other languages.</summary>
    Spelt,

    /// <summary>"167:59:30".</summary>
    Clock,

    /// <summary>As <see cref="Clock"/>, but "3 days left" while more than two days remain.</summary>
    DaysThenClock,

    /// <summary>A round length: "8 h" or "30 s".</summary>
    Round,
}

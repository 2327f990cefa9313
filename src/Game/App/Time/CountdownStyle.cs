namespace Pexlor;

/// <summary>The ways in which a length of time is written.</summary>
public enum CountdownStyle
{
    /// <summary>"07h 59m 30s", "59m 30s" or "30 sec" in English; "07 : 59 : 30" in other languages.</summary>
    Spelt,

    /// <summary>Always three units in English, "02d 07h 33m" or "00h 02m 05s"; "55 : 33 : 20" in other languages.</summary>
    Units,

    /// <summary>As <see cref="Units"/> in English, and as <see cref="Clock"/> in other languages and at the end.</summary>
    UnitsOrClock,

    /// <summary>"167:59:30".</summary>
    Clock,

    /// <summary>As <see cref="Clock"/>, but "3 days left" while more than two days remain.</summary>
    DaysThenClock,

    /// <summary>The same from two days on, and without the day that has been begun.</summary>
    WholeDaysThenClock,

    /// <summary>A round length: "8 h" or "30 s".</summary>
    Round,
}

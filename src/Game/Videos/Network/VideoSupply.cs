namespace Pexlor;

/// <summary>Stands where an ad network would: it supplies the game's own interludes and sends nothing anywhere. The setters make it fail as a network can.</summary>
public sealed class VideoSupply(Component clock)
{
    private int supplied;

    /// <summary>How long a load takes; without any, it is answered inside the call.</summary>
    public float LoadSeconds { get; set; }

    public bool FailsToStart { get; set; }

    public AdLoadError? LoadError { get; set; }

    public bool FailsToShow { get; set; }

    public ConsentStatus Consent { get; set; } = ConsentStatus.NotRequired;

    /// <summary>What every consent form ends with, in place of an answer.</summary>
    public string? FormError { get; set; }

    /// <summary>The player's choice, as it was last passed on.</summary>
    public AdChoice Privacy { get; set; }

    public AdRequest? LastRequest { get; private set; }

    public void Initialize(Action<bool> started) => started(!FailsToStart);

    public void ShowConsentForm(Action<string?> done)
    {
        if (FormError is null && Consent is ConsentStatus.Unknown or ConsentStatus.Required)
        {
            Consent = ConsentStatus.Obtained;
        }

        done(FormError);
    }

    public void Load(AdRequest request, Action<LoadedVideo?, AdLoadError?> done)
    {
        LastRequest = request;
        if (LoadSeconds > 0)
        {
            clock.Invoke(Answer, LoadSeconds);
        }
        else
        {
            Answer();
        }

        void Answer() => done(LoadError is null ? new LoadedVideo(this, $"interlude-{++supplied}") : null, LoadError);
    }
}

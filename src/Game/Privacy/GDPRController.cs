using System.Globalization;

namespace Pexlor;

/// <summary>Keeps the player's consent, their choice about adverts and any request for erasure, here and in their row.</summary>
public sealed partial class GDPRController : Singleton<GDPRController>
{
    public const string PrivacyPolicyVersion = "1.0.0";
    public const string GameName = "PexlorPuzzleVrenn";
    public const string OfferKey = "PersonalizeOfferAcceptSet";
    public const string ConsentKey = "PersionalizeEnabled";

    private const string FlowKey = "GDPRPopupNewFlow";

    private static readonly string[] lstRDPCountry = ["USD"];
    private static readonly string[] lstEuropeCountryCode = ["EUR", "BGN", "CZK", "DKK", "HRK", "HUF", "PLN", "RON", "SEK", "GBP"];

    /// <summary>The event that a link has named; the home reads and clears it.</summary>
    public string myEventName = "";

    private readonly GDPR_Data record = new();

    public static GDPR_Data UserGDPR_Data => Instance.record;

    public static bool HasConsent => Prefs.GetInt(ConsentKey) == 1;

    public bool isRDPUser => record.RDP_User;

    /// <summary>Stores that the terms were accepted.</summary>
    public static void StoreConsent()
    {
        using var step = SafeFile.Together();
        Prefs.SetInt(FlowKey, Prefs.GetInt(FlowKey, 1));
        Array.ForEach([ConsentKey, "GDPRComply", OfferKey], key => Prefs.SetInt(key, 1));
    }

    /// <summary>The id in the form that the player is shown.</summary>
    public static string GetEncryptedUniqueId(string id)
    {
        const string ExtraKey = "EncryptedUIDExtra";
        if (id.Contains(':') && Prefs.GetString(ExtraKey).Length != DisplayId.ExtraLength)
        {
            Prefs.SetString(ExtraKey, DisplayId.DrawExtra());
        }

        return DisplayId.From(id, Prefs.GetString(ExtraKey));
    }

    public void AcceptTerms()
    {
        using var step = SafeFile.Together();
        StoreConsent();
        (record.ConsentReceived, record.ConsentTimeStamp, record.PrivacyPolicyVersion) = (true, GDPR_Data.Stamp(Clock.UtcNow), PrivacyPolicyVersion);
        if (!record.ads_personalized_modified)
        {
            (record.ads_personalized_status, record.ads_personalized_timeStamp) = (true, record.ConsentTimeStamp);
        }

        SetGDPR_Data();
    }

    /// <summary>Takes up what the preferences hold of another player.</summary>
    public void ChangePlayer()
    {
        GetGDPR_Data();
        SetGDPR_Data();
    }

    /// <summary>The player's own choice. It goes to their row now, or with the next load of it.</summary>
    public void ChoosePersonalAdverts(bool areAllowed)
    {
        (record.ads_personalized_status, record.ads_personalized_modified) = (areAllowed, true);
        record.ads_personalized_timeStamp = GDPR_Data.StampAfter(record.ads_personalized_timeStamp, Clock.UtcNow);
        SetGDPR_Data();
        DataBaseManager.Instance.UpdatePersonalizeData();
    }

    /// <summary>Of each matter the later word holds, here or in the row.</summary>
    public void CheckForServerData(UserProfileData row)
    {
        using var step = SafeFile.Together();

        // Accepting the terms on a new device stamps the default, which must not undo what the player chose on another.
        var isOursOnlyTheDefault = row.ads_personalized_modified && !record.ads_personalized_modified;
        if (isOursOnlyTheDefault || (row.ads_personalized_modified == record.ads_personalized_modified && GDPR_Data.IsLater(row.ads_personalized_timeStamp, record.ads_personalized_timeStamp)))
        {
            (record.ads_personalized_modified, record.ads_personalized_status) = (row.ads_personalized_modified, row.ads_personalized_status);
            record.ads_personalized_timeStamp = row.ads_personalized_timeStamp ?? GDPR_Data.Unset;
        }
        else if (record.ads_personalized_modified && (record.ads_personalized_timeStamp, true) != (row.ads_personalized_timeStamp, row.ads_personalized_modified))
        {
            DataBaseManager.Instance.UpdatePersonalizeData();
        }

        if (GDPR_Data.IsLater(row.delete_request_current_timestamp, record.DeleteReqCurretTimeStamp))
        {
            NoteErasure(row.delete_request_status ? row.delete_request_timestamp : null, row.delete_request_current_timestamp!, isAgreedHere: false);
            CheckSoon();
        }

        SetGDPR_Data();
    }

    /// <summary>Takes a link that names an event, and says whether it was one.</summary>
    public bool onDeepLinkActivated(string url)
    {
        var isEvent = url.Split('=') is [_, "PieceEvent", ..];
        myEventName = isEvent ? "PieceEvent" : myEventName;
        return isEvent;
    }

    /// <summary>Which rules the player falls under, by the currency of their region.</summary>
    public void checkCountry(string currencyCode)
    {
        (record.RDP_User, record.GDPR_user) = (lstRDPCountry.Contains(currencyCode), lstEuropeCountryCode.Contains(currencyCode));
        SetGDPR_Data();
    }

    protected override void Wake()
    {
        base.Wake();
        if (Existing == this)
        {
            GetGDPR_Data();
        }
    }

    protected override void Enable() => StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;

    protected override void Start()
    {
        DataBaseManager.Instance.RowKeeper.Join(DataBaseManager.PrivacyShare);
        checkCountry(LocalCurrency());
        FirebaseController.analytics.SetUserProperty(UserProperty.Ads_UserType, record.ads_personalized_status ? "Personalize" : "NonPersonalize");
        FirebaseController.analytics.SetUserProperty(UserProperty.GDPR_UserType, record.GDPR_user ? "GDPRUser" : "NonGDPRUser");
        InvokeRepeating(nameof(WatchErasure), WatchSeconds, WatchSeconds);
    }

    protected override void Disable() => StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;

    private static string LocalCurrency()
    {
        try
        {
            return new RegionInfo(Platform.Current.Region).ISOCurrencySymbol;
        }
        catch (ArgumentException)
        {
            return "USD";
        }
    }

    private void GetGDPR_Data()
    {
        // A consent from before the present popup does not count.
        if (!Prefs.HasKey(FlowKey))
        {
            using var step = SafeFile.Together();
            Prefs.SetInt(FlowKey, Prefs.HasKey(ConsentKey) ? 2 : 1);
            Prefs.DeleteKey(ConsentKey);
        }

        record.ConsentReceived = Prefs.GetInt("ConsentReceived") == 1;
        record.ConsentTimeStamp = Prefs.GetString("ConsentTimeStamp", GDPR_Data.Unset);
        record.GDPR_user = Prefs.GetInt("GDPR_user") == 1;
        record.RDP_User = Prefs.GetInt("RDP_USER") == 1;
        record.ads_personalized_status = Prefs.GetInt("ads_personalized_status", 1) == 1;
        record.ads_personalized_modified = Prefs.GetInt("ads_personalized_modified") == 1;
        record.ads_personalized_timeStamp = Prefs.GetString("ads_personalized_timeStamp", GDPR_Data.Unset);
        record.DeleteReqTime = Prefs.GetString(ErasureRequest.EndKey, GDPR_Data.Unset);
        record.DeleteReqStatus = Erasure.End is not null;
        record.DeleteReqCurretTimeStamp = Prefs.GetString(ErasureRequest.AskedKey, GDPR_Data.Unset);
    }

    private void SetGDPR_Data()
    {
        using var step = SafeFile.Together();
        SetFlag("ConsentReceived", record.ConsentReceived);
        Prefs.SetString("ConsentTimeStamp", record.ConsentTimeStamp);
        SetFlag("GDPR_user", record.GDPR_user);
        SetFlag("RDP_USER", record.RDP_User);
        SetFlag("ads_personalized_status", record.ads_personalized_status);
        SetFlag("ads_personalized_modified", record.ads_personalized_modified);
        Prefs.SetString("ads_personalized_timeStamp", record.ads_personalized_timeStamp);
        GoogleAdMobController.Existing?.SetPersonalizeStatus();

        static void SetFlag(string key, bool isSet) => Prefs.SetInt(key, isSet ? 1 : 0);
    }
}

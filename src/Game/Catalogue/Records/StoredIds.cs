namespace Pexlor;

/// <summary>A set of ids that one preference holds.</summary>
/// <param name="Form">How one id is written, where the separator leads or follows each instead of standing between them.</param>
public sealed record StoredIds(string Key, char Separator = ',', string? Form = null)
{
    /// <summary>The packs of which the player took or removed single pictures, and which therefore do not count as bought.</summary>
    public static StoredIds VipPacks { get; } = new("WhileSubscriptionDownloadedSubCatId", Form: "{0},");

    /// <summary>The packs whose pictures cost nothing and use up nothing.</summary>
    public static StoredIds UncountedPacks { get; } = new("BeforeSubscriptionCatId");

    /// <summary>The free pictures that the player has taken off the lists.</summary>
    public static StoredIds MycollectionDeleteImgName { get; } = new("MycollectionDeleteValue", Form: ",{0}");

    public static StoredIds NewCategories { get; } = new("NewTagCategoryId", Form: ",{0}");

    /// <summary>The categories that have no picture left for a chest.</summary>
    public static StoredIds ExhaustedCategories { get; } = new("CategoryAllImageComplete", '_');

    private string[] Ids => Prefs.GetString(Key, "").Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    public bool Contains(string id) => Ids.Contains(id);

    /// <summary>False when it was there already.</summary>
    public bool Add(string id)
    {
        var isNew = !Contains(id);
        if (isNew)
        {
            Write([.. Ids, id]);
        }

        return isNew;
    }

    public void Remove(string id)
    {
        if (Contains(id))
        {
            Write(Ids.Except([id]));
        }
    }

    public void Clear() => Write([]);

    private void Write(IEnumerable<string> ids) =>
        Prefs.SetString(Key, Form is null ? string.Join(Separator, ids) : string.Concat(ids.Select(id => Form.Replace("{0}", id))));
}

namespace Pexlor;

/// <summary>For each thing that is kept from the cloud, the date that the cloud gave it when the copy was made.</summary>
public static class Freshness
{
    private const string Prefix = DataBaseManager.CopyDatePrefix;

    /// <summary>When the categories or their names changed last.</summary>
    public static string CatalogueDate => Prefs.GetString(DataBaseManager.CatalogueDateKey, "2018-11-22 06:47:29");

    public static bool IsCategoryUpdated(string key, string date) => Prefs.GetString(Prefix + key, "") != Ticks(date);

    /// <summary>To be called only when the copy stands, or in the same saved step.</summary>
    public static void SaveCategoryDate(string key, string date)
    {
        if (IsCategoryUpdated(key, date))
        {
            Prefs.SetString(Prefix + key, Ticks(date));
        }
    }

    private static string Ticks(string date) => $"{date.TryParseDateTime().Ticks}";
}

using System.Xml;
using System.Xml.Linq;

namespace Pexlor;

// The catalogue's two tables, page by page, and the translations of their names.
public sealed partial class DataBaseManager
{
    private const string NamesDateKey = "LocalizationXmlUpdate";

    private bool isFetchingNames;

    /// <summary>Reads the entries of a category or pack, newest first.</summary>
    /// <param name="categoryId">The id of the category or pack.</param>
    /// <param name="pageSize">The most entries of one page.</param>
    /// <param name="takePage">Answers whether it wants more.</param>
    /// <param name="ended">False when a page did not come.</param>
    public void QueryPictures(string categoryId, int pageSize, Func<IEnumerable<DiscoveryData>, bool> takePage, Action<bool> ended) => QueryPages(
        NewestFirst(Tables.Discovery, new("CategoryId", categoryId), pageSize),
        rows => takePage(rows.Select(row => DiscoveryData.From(name => row.Text(name))).Where(entry => entry.IsWhole)),
        ended);

    /// <summary>Puts the kept translations in place, and fetches newer ones when the catalogue has changed.</summary>
    public void DownloadLocalizationFile()
    {
        var date = Freshness.CatalogueDate;
        if ((DiscoveryLocalization.LoadKept() && !Freshness.IsCategoryUpdated(NamesDateKey, date)) || isFetchingNames)
        {
            return;
        }

        isFetchingNames = true;
        Download(Buckets.Localization, DiscoveryLocalization.FileName, ParseNames, Keep, _ => isFetchingNames = false);

        void Keep(XDocument table)
        {
            isFetchingNames = false;
            using (SafeFile.Together())
            {
                XMLParser.SaveXMLLazily(() => table, DiscoveryLocalization.FileName);
                Freshness.SaveCategoryDate(NamesDateKey, date);
            }

            DiscoveryLocalization.Init(table);
        }
    }

    private static XDocument? ParseNames(byte[] bytes)
    {
        try
        {
            using var reader = new StreamReader(new MemoryStream(bytes));
            return XDocument.Parse(reader.ReadToEnd().Trim());
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static RowQuery NewestFirst(string table, RowCondition key, int pageSize) =>
        new(table, key, new RowCondition("OrderNo", 0, ConditionExpression.GreaterThen)) { Index = $"{key.Name}-OrderNo-index", Descending = true, Limit = pageSize };

    private void QueryCategories(int flag, int pageSize, Action<IEnumerable<DiscoveryCategory>> take, Action<bool> ended) => Request(
        backEnd => backEnd.QueryAll(NewestFirst(Tables.Categories, new("PromotedFlag", flag), pageSize)),
        rows =>
        {
            take(rows.Select(row => DiscoveryCategory.From(name => row.Text(name))));
            ended(true);
        },
        _ => ended(false));

    private void QueryPages(RowQuery query, Func<IReadOnlyList<Row>, bool> takePage, Action<bool> ended) => Request(
        backEnd => backEnd.Query(query),
        page =>
        {
            if (takePage(page.Rows) && page.Next is not null)
            {
                QueryPages(query with { Start = page.Next }, takePage, ended);
            }
            else
            {
                ended(true);
            }
        },
        _ => ended(false));
}

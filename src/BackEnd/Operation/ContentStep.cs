using System.Globalization;

namespace Pexlor.BackEnd;

/// <summary>Publishes the packaged content when it has changed.</summary>
internal static class ContentStep
{
    private const string HashName = "Operator_ContentHash";

    private static readonly string[] UpdateDates = ["Discovery_Category_Update", "Discovery_SubCategory_Update", "SpotAdUpdateDateTime"];

    /// <summary>Written once; from then on they belong to whoever edits the table.</summary>
    private static readonly (string Name, string Value)[] FirstConstants =
        [("MultiPlayerImages_Slotno", "0"), ("NoOfMultiplayerImages", "30"), ("NoVideoImageDownloadCoinValue", "75"), ("IsEnableFaceBook", "1")];

    // In this order no row names an object that is not there yet, and no game looks before all is there.
    public static async Task Run(OperatorShift shift)
    {
        var (backEnd, _, content, _) = shift;
        if (await shift.ReadConstant(HashName) == content.Hash)
        {
            return;
        }

        await Task.WhenAll(content.Objects.Select(item => backEnd.Publish(item.Bucket, item.Key, item.File)));
        await Task.WhenAll(content.Rows.Select(item => Set(backEnd, Tables.Named(item.Table), item.Row)));
        await Task.WhenAll(content.Withdrawn.Select(item => backEnd.Delete(item.Table, item.Key)));
        await Task.WhenAll(FirstConstants.Select(constant => shift.WriteConstant(constant.Name, constant.Value, ifAbsent: true)));
        await Task.WhenAll(UpdateDates.Select(name => Raise(shift, name)));
        await shift.WriteConstant(HashName, content.Hash);
    }

    // An update, so that the counters in the row survive.
    private static Task Set(IBackEnd backEnd, TableSchema table, Row row)
    {
        var key = table.KeyOf(row);
        return key.Count == row.Count
            ? backEnd.Put(table.Name, row, ifAbsent: true)
            : backEnd.Update(new(table.Name, key) { Set = row.Only(row.Keys.Except(key.Keys)) });
    }

    // Games look for a later date, so it must rise even when the clock has been set back.
    private static async Task Raise(OperatorShift shift, string name)
    {
        var earliest = DateTime.TryParse(await shift.ReadConstant(name), CultureInfo.InvariantCulture, out var last) ? last.AddSeconds(1) : shift.Now;
        await shift.WriteConstant(name, Tables.TimeText(earliest > shift.Now ? earliest : shift.Now));
    }
}

namespace Pexlor;

/// <summary>The form of a bought picture in the cloud's table.</summary>
internal static class PurchaseRow
{
    public static DiscoveryImageDownload Read(Row row) => new()
    {
        UniqueId = row.Text("UniqueId"),
        Photoid = row.Text("Photoid"),
        CategoryId = row.Text("CategoryId"),
        CategoryName = row.Text("CategoryName"),
        CategoryType = row.Text("CategoryType"),
        ImageName = row.Text("ImageName"),
        IsSubCategory = row.Text("IsSubCategory").IsTrue(),
        SubCategoryId = row.Text("SubCategoryId"),
        SubCatName = row.Text("SubCategoryName", row.Text("SubCatName")),
        Price = new(row.Int("PremiumFlag"), row.Int("PremiumValue")),
        TileTag = row.Int("SubCatePremiumflag"),
        IgnoreInSync = row.Text("IgnoreInSync").IsTrue(),
        IsImageDisplayInDownload = false,
    };

    public static Row Write(string playerId, DiscoveryImageDownload picture)
    {
        var row = new Row
        {
            ["UniqueId"] = playerId,
            ["Photoid"] = picture.Photoid,
            ["CategoryName"] = picture.CategoryName,
            ["CategoryType"] = picture.CategoryType,
            ["CategoryId"] = picture.CategoryId,
            ["IsSubCategory"] = picture.IsSubCategory,
            ["PremiumFlag"] = picture.PremiumFlag,
            ["PremiumValue"] = picture.PremiumValue,
            ["SubCatePremiumflag"] = picture.SubCatePremiumflag,
            ["ImageName"] = picture.ImageName == "" ? "Image" : picture.ImageName,
        };
        if (picture.IsSubCategory)
        {
            row["BundalImgId"] = picture.Photoid;
            row["SubCatName"] = picture.SubCatName == "" ? "NULL" : picture.SubCatName;
            row["IgnoreInSync"] = picture.IgnoreInSync;
        }

        return row.With(new(new Row { ["SubCategoryName"] = picture.SubCatName, ["SubCategoryId"] = picture.SubCategoryId }.Where(pair => pair.Value.Text != "")));
    }
}

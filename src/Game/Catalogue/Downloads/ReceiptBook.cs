using System.Xml.Linq;

namespace Pexlor;

/// <summary>The receipts of all downloads that have not ended well. They are saved with the payment, and so outlive a crash.</summary>
public sealed class ReceiptBook
{
    public const string FileName = "Discovery/Receipts.xml";

    private const string Element = "Receipt";

    private readonly List<Receipt> receipts = [.. CatalogueXml.Read(FileName, Element).Select(Read)];

    public IReadOnlyList<Receipt> All => receipts;

    /// <param name="id">The <see cref="DiscoveryALLDataImageList.Id"/> of a picture or pack.</param>
    public Receipt? Find(string id) => receipts.Find(receipt => receipt.Item.Id == id);

    public void Put(Receipt receipt)
    {
        receipts.RemoveAll(known => known.Item.Id == receipt.Item.Id);
        receipts.Add(receipt);
        Save();
    }

    public void Remove(string id)
    {
        if (receipts.RemoveAll(receipt => receipt.Item.Id == id) > 0)
        {
            Save();
        }
    }

    private static Receipt Read(XElement element) => new(
        new DiscoveryALLDataImageList
        {
            PhotoId = element.Text("PhotoId"),
            PhotoName = element.Text("PhotoName"),
            CategoryId = element.Text("CategoryId"),
            CategoryName = element.Text("CategoryName"),
            CategoryType = element.Text("CategoryType"),
            Kind = element.Text("SubCategoryId") == "" ? PictureKind.Picture : PictureKind.Pack,
            SubCategoryId = element.Text("SubCategoryId"),
            SubCategoryName = element.Text("PhotoName"),
            PuzzleCount = element.Number("PuzzleCount"),
            PremiumValue = element.Number("PremiumValue"),
            OrignalTag = element.Number("OrignalTag"),
        },
        Enum.TryParse<Payment>(element.Text("Took"), out var took) ? took : Payment.Nothing,
        element.Number("Amount"),
        element.Text("Window"))
    {
        Gone = element.Text("Gone").Split(',', StringSplitOptions.RemoveEmptyEntries),
        IsLeft = element.Number("Left") == 1,
    };

    // Enough of a pack to go on with it at the next start; of a picture only the id matters then.
    private static XElement Write(Receipt receipt) => CatalogueXml.Element(
        Element,
        ("Took", receipt.Took),
        ("Amount", receipt.Amount),
        ("Window", receipt.Window),
        ("PhotoId", receipt.Item.PhotoId),
        ("PhotoName", receipt.Item.PhotoName),
        ("CategoryId", receipt.Item.CategoryId),
        ("CategoryName", receipt.Item.CategoryName),
        ("CategoryType", receipt.Item.CategoryType),
        ("SubCategoryId", receipt.Item.IsPack ? receipt.Item.SubCategoryId : ""),
        ("PuzzleCount", receipt.Item.PuzzleCount),
        ("PremiumValue", receipt.Item.PremiumValue),
        ("OrignalTag", receipt.Item.OrignalTag),
        ("Gone", receipt.Gone.Count > 0 ? string.Join(',', receipt.Gone) : null),
        ("Left", receipt.IsLeft ? 1 : null));

    private void Save() => CatalogueXml.Write(FileName, receipts.ToArray().Select(Write));
}

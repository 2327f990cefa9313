namespace Pexlor;

/// <summary>A country's flag; its code on a tag where we have drawn none, and nothing for what is no country code.</summary>
public sealed class CountryFlag : Component
{
    private const string Folder = "country-flag-64x43";

    [Child("Cloth")] private Image cloth = null!;
    [Child("Tag/Label")] private Text letters = null!;

    /// <summary>Two letters, in either case.</summary>
    public string? Code
    {
        get;
        set
        {
            field = value;
            if (IsLive)
            {
                Show();
            }
        }
    }

    protected override void Enable() => Show();

    private void Show()
    {
        var code = Code is { Length: 2 } && Code.All(char.IsAsciiLetter) ? Code.ToUpperInvariant() : null;
        cloth.Node.ActiveSelf = code is not null && Packaged.Find($"Pictures/{Folder}/{code}.svg") is not null;
        letters.Node.Parent!.ActiveSelf = code is not null && !cloth.Node.ActiveSelf;
        letters.Value = code ?? "";
        if (cloth.Node.ActiveSelf)
        {
            cloth.Art = $"../{Folder}/{code}";
        }
    }
}

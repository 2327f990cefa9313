namespace Pexlor;

/// <summary>Lists the software of others that the game is built on; each row leads to its licence.</summary>
public sealed class LicencesScreen : Component
{
    [Child("Sheet/List/Viewport/Content/Licence")] private Node rowTemplate = null!;

    protected override void Wake()
    {
        foreach (var name in LicenceText.Names)
        {
            var row = rowTemplate.Copy();
            row.Name = name;
            row.Child("Label")!.Get<Text>()!.Value = name;
        }
    }

    private void OnOpen(Node row) => StackManager.Instance.SpawnUIScreen<LicenceText>(nameof(LicenceText), text => text.Software = row.Name);
}

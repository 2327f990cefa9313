namespace Pexlor;

/// <summary>Every flag that we have drawn, and a country without one.</summary>
internal static class FlagSamples
{
    [SampleScene("flags")]
    private static void All()
    {
        var grid = StackManager.Instance.SpawnUIScreen("Samples/Flags")!.Find("Sheet/Cloths/Viewport/Content");
        foreach (var code in Packaged.List("Pictures/country-flag-64x43", "*.svg").Select(Path.GetFileNameWithoutExtension).Append("KE"))
        {
            Template.Spawn<CountryFlag>("Widgets/Flag", grid, code, flag => flag.Code = code);
        }
    }
}

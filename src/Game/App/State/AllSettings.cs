namespace Pexlor;

/// <summary>Switches for developers, set in the main scene's template.</summary>
public sealed partial class AllSettings : Singleton<AllSettings>
{
    /// <summary>A press puts a piece into its place instead of taking it.</summary>
    public bool useOnePiecePower { get; set; }

    /// <summary>The board's menu offers the area power.</summary>
    public bool useAreaPower { get; set; }

    /// <summary>The home has a way to the tool that replaces sounds.</summary>
    public bool useSoundReplacement { get; set; }
}

namespace Pexlor;

/// <summary>How a layout document is to be read.</summary>
/// <param name="Flip">The mirror variant of the cut: 0 none, 1 left-right, 2 top-bottom, 3 both.</param>
/// <param name="InParts">The split view; otherwise the whole board is one part.</param>
/// <param name="Suffix">The window shape's document, used where one is packaged.</param>
public readonly record struct LayoutOptions(int Flip = 0, bool InParts = false, string Suffix = "");

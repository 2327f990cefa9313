namespace Pexlor.Studio.Illustration;

/// <summary>An illustration that is given its name and title in one line.</summary>
internal abstract class Drawing(string name, string title) : Illustrated
{
    public override string Name => name;

    public override string Title => title;
}

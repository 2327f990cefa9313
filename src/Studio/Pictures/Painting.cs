namespace Pexlor.Studio;

/// <summary>One puzzle picture. Every subclass is found and packaged; it must paint the same pixels every time.</summary>
internal abstract class Painting
{
    public const int FullWidth = 2250;
    public const int FullHeight = 1620;

    /// <summary>Category and number, as in <c>harbour_3</c>. Saved games are keyed by it, so it never changes.</summary>
    public abstract string Name { get; }

    /// <summary>The English title, in sentence case like every other text of the game.</summary>
    public abstract string Title { get; }

    /// <summary>Whether this picture stands for its category. If none does, the first one is taken.</summary>
    public virtual bool IsCover => false;

    public virtual string File => PictureFiles.PathOf("Puzzles", Name + ".jpg");

    public string Category => Name[..Name.IndexOf('_')];

    public int Number => int.Parse(Name[(Category.Length + 1)..]);

    public string TitleId => $"picture_{Name}";

    public static IReadOnlyList<Painting> All { get; } = typeof(Painting).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Painting)) && !type.IsAbstract)
        .Select(type => (Painting)Activator.CreateInstance(type)!)
        .OrderBy(painting => painting.Name, StringComparer.Ordinal)
        .ToList();

    /// <summary>The paintings with one of these names or categories; all of them if none is given.</summary>
    public static List<Painting> Named(IReadOnlyCollection<string> names)
    {
        if (names.FirstOrDefault(name => !All.Any(painting => painting.AnswersTo(name))) is { } unknown)
        {
            throw new ArgumentException($"There is no picture or category called {unknown}.");
        }

        return All.Where(painting => names.Count == 0 || names.Any(painting.AnswersTo)).ToList();
    }

    public abstract SKBitmap Paint(int width, int height);

    private bool AnswersTo(string name) => name == Name || name == Category;
}

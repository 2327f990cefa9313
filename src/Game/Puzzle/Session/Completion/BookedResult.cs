namespace Pexlor;

/// <summary>What the end of a puzzle or a match has booked, until its result shows it.</summary>
public abstract record BookedResult
{
    private readonly List<object> extras = [];

    /// <summary>Keeps something else that has been booked, such as a chest, for whoever shows it on the result.</summary>
    public void Add(object booked) => extras.Add(booked);

    public T? Find<T>() where T : class => extras.OfType<T>().FirstOrDefault();
}

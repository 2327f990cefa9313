namespace Pexlor;

/// <summary>Brings a list of rows up to date. Rows that stay are the same objects, so that news never take a button from under the pointer.</summary>
internal static class RowList
{
    public static void Show<TItem, TRow>(Node list, string template, IEnumerable<TItem> items, Func<TItem, string> nameOf, Action<TRow, TItem> fill)
        where TRow : Component
    {
        var wanted = items.Select(item => (Name: nameOf(item), Item: item)).ToList();
        list.Children.Where(row => !wanted.Exists(entry => entry.Name == row.Name)).ToList().ForEach(row => row.DestroyNow());
        foreach (var (index, (name, item)) in wanted.Index())
        {
            var row = list.Child(name)?.Get<TRow>() ?? Template.Spawn<TRow>(template, list, name);
            row.Node.SiblingIndex = index;
            fill(row, item);
        }
    }
}

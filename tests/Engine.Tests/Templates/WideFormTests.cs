/*
 * Tests how a template takes on what its Wide elements say when the window grows to 1400 by 1000,
 * and gives it up again at 1000 by 1000. Template.FromText builds the nodes and the Resize of the
 * headless host drives the change. One test compares pictures of the settled tree before and
 * after, one looks for complaints in the host's log, and one follows a scroll list while its
 * columns change.
 */
namespace Pexlor.Engine.Tests;

public sealed class WideFormTests : IDisposable
{
    private readonly HeadlessHost host = new(new HeadlessOptions { Width = 1000, Height = 1000 });

    public void Dispose() => host.Dispose();

    [Fact]
    public void ATemplateChangesItsFormWithTheWindowAndBack()
    {
        var page = Template.FromText("""
            <Node width="800" height="400">
              <Node name="Row" top="0" height="100">
                <GridLayout columns="4" cell="100"/>
                <Wide right="0" width="300"><GridLayout columns="1"/></Wide>
                <Node name="A"/>
                <Node name="B"><Wide into="../../Side" left="0" width="50"/></Node>
                <Node name="C"><Wide into="../../Side"/></Node>
                <Node name="D"/>
              </Node>
              <Node name="Side" active="false" width="200" height="200" scale="2"><Wide active="true" pivot="0 1" scale="1"/></Node>
              <Node name="Strip" left="10" right="10" height="40"><Wide into="../Shelf"/></Node>
              <Node name="Shelf" width="200" height="200"><VerticalLayout expandWidth="true" expandHeight="true"/></Node>
            </Node>
            """);
        var row = page.Child("Row")!;

        // What the wide form does not name is the screen's own affair in both.
        row.Height = 140;
        var narrow = Picture(page);

        host.Resize(1400, 1000);
        Assert.True(Canvas.IsWide);
        // A Wide with "into" moves its node: B and C go to Side in their old order, and only A and
        // D are left for the single column.
        Assert.Equal("A D", string.Join(" ", row.Children.Select(node => node.Name)));
        Assert.Equal("B C", string.Join(" ", page.Child("Side")!.Children.Select(node => node.Name)));
        Assert.Equal((new Vector2(300, 140), 1, true), (row.Size, row.Get<GridLayout>()!.Columns, page.Child("Side")!.ActiveSelf));
        // Strip was 40 high between two edges; in Shelf the vertical layout stretches it over the
        // full 200 by 200.
        Assert.Equal(new Vector2(200, 200), page.Find("Shelf/Strip")!.Size);
        var wide = Picture(page);

        host.Resize(1000, 1000);
        Assert.Equal(narrow, Picture(page));

        // A screen that slept through the change catches up when it wakes.
        page.ActiveSelf = false;
        host.Resize(1400, 1000);
        Assert.Equal(narrow, Picture(page));
        page.ActiveSelf = true;
        Assert.Equal(wide, Picture(page));
    }

    /// <summary>
    /// Each element is read without an exception, and the complaint goes to the log as an error
    /// that names the culprit. In the last two cases the node is held at both opposite sides and
    /// its wide form gives only one, so the side left out is named: a new left asks for "right", a
    /// new top for "bottom".
    /// </summary>
    [Theory]
    [InlineData("<Wide into='../Nowhere'/>", "Nowhere")]
    [InlineData("<Wide name='Other'/>", "name")]
    [InlineData("<Wide><Image color='red'/></Wide>", "Image")]
    [InlineData("<Button/><Wide><Button onClick='Save'/></Wide>", "onClick")]
    [InlineData("<Node left='20' right='30'><Wide left='5'/></Node>", "\"right\"")]
    [InlineData("<Node inset='9'><Wide top='5'/></Node>", "\"bottom\"")]
    public void WhatAWideFormCannotChangeIsNamed(string element, string complaint)
    {
        Template.FromText($"<Node>{element}</Node>");
        Assert.Contains(host.Logged, entry => entry.Level == LogLevel.Error && entry.Message.Contains(complaint));
    }

    [Fact]
    public void AListWhoseColumnsChangeGoesOnShowingWhatItShowed()
    {
        var cells = string.Concat(Enumerable.Range(0, 40).Select(index => $"<Node name='{index}'/>"));
        var list = Template.FromText($"""
            <Node width="50%" height="400">
              <ScrollView content="Content"/>
              <Node name="Content" top="0" height="0" pivot="0.5 1">
                <VerticalLayout spacing="10" expandWidth="true" controlHeight="true"/><SizeFitter height="true"/>
                <Node name="Title" height="90"/>
                <Node name="Cells"><GridLayout cell="200 100" spacing="10"/>{cells}</Node>
              </Node>
            </Node>
            """, Window()).Get<ScrollView>()!;
        host.Step();
        // The title of 90 and a gap of 10 come first, then rows of 110 with their gaps, so this is
        // 25 into the eleventh row. Half of the window, 500, holds two cells of 200, so that row
        // starts with cell 20.
        list.Offset = 100 + 10 * 110 + 25;
        host.Step();
        Assert.Equal("20", AtEdge());

        // More columns put cell 20 in another row, so the offset must change for the same cell to
        // stay at the edge.
        host.Resize(1900, 1000);
        host.Step();
        Assert.Equal("20", AtEdge());
        host.Resize(1000, 1000);
        host.Step();
        Assert.Equal(100 + 10 * 110 + 25, list.Offset, 1f);

        // The extra 1 passes over a cell of which no more than a pixel still shows.
        string AtEdge() => list.Content.Find("Cells")!.Children.First(cell => cell.PixelBounds.Max.Y > list.Node.PixelBounds.Min.Y + 1).Name;
    }

    private static Node Window()
    {
        var window = new Node("Window");
        window.Add(new Canvas { Fit = CanvasFit.Window });
        return window;
    }

    /// <summary>
    /// The layout is settled first, so that the sizes are those of the present form. The root is
    /// left out because the test switches its ActiveSelf and still expects equal pictures.
    /// </summary>
    private static string Picture(Node root)
    {
        Layout.Settle();
        return string.Join('\n', root.Tree().Skip(1).Select(node => $"{node.Name} {node.Width}x{node.Height} {node.LocalPosition} {node.Scale} {node.ActiveSelf}"));
    }
}

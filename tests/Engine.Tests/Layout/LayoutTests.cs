namespace Pexlor.Engine.Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData("<HorizontalLayout padding='10' spacing='5'/>", "10,10,40 55,10,60 120,10,40")]
    [InlineData("<HorizontalLayout align='center' spacing='-10'/>", "40,40,40 70,40,60 120,40,40")]
    [InlineData("<HorizontalLayout spacing='10' expandWidth='true'/>", "0,0,60 70,0,60 140,0,60")]
    [InlineData("<VerticalLayout align='bottom' expandWidth='true'/>", "0,40,200 0,60,200 0,80,200")]
    [InlineData("<GridLayout cell='80 30' spacing='10' align='top'/>", "15,0,80 105,0,80 15,40,80")]
    [InlineData("<GridLayout cell='80 30' rows='2'/>", "0,0,80 0,30,80 80,0,80")]
    [InlineData("<HorizontalLayout enabled='false'/>", "80,40,40 70,40,60 80,40,40")]
    public void GroupsPlaceTheirActiveChildren(string group, string expected)
    {
        using var host = new HeadlessHost();
        var box = Template.FromText($"""
            <Node width="200" height="100">{group}
              <Node width="40" height="20"/><Node width="99" height="99" active="false"/><Node width="60" height="20"/><Node width="40" height="20"/>
            </Node>
            """);
        host.Step();

        var places = box.Children.Where(child => child.IsActive).Select(child => child.Rect.Transformed(child.LocalToWorld));
        Assert.Equal(expected, string.Join(" ", places.Select(place => $"{place.Min.X + 100},{50 - place.Max.Y},{place.Width}")));
    }

    [Fact]
    public void NestedGroupsAndFittersComeToRestWithinOneFrame()
    {
        using var host = new HeadlessHost();
        var list = Template.FromText("""
            <Node width="200" height="0">
              <VerticalLayout expandWidth="true" controlHeight="true" spacing="10"/><SizeFitter height="true"/>
              <Node><LayoutElement preferredHeight="40"/></Node>
              <Node><GridLayout cell="100 50"/><Node/><Node/><Node/></Node>
            </Node>
            """);
        host.Step();
        Assert.Equal(150, list.Height);

        var revision = Scene.Revision;
        host.Step();
        Assert.Equal(revision, Scene.Revision);
    }
}

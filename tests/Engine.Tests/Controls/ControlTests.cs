namespace Pexlor.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private static readonly Vector2 Middle = new(720, 450);

    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ButtonsAndTogglesCallWhatTheTemplateNames()
    {
        var stage = Stage("""
            <Node name="go" top="0" height="90"><Button onClick="Probe.Choose(24)" shortcut="enter"/></Node>
            <Node name="off" top="100" height="90"><Button onClick="Note" interactable="false"/></Node>
            <Node name="switch" top="200" height="90"><Toggle onChange="Switched"/></Node>
            <Node name="pair" top="300" height="90"><ToggleGroup onChange="Choose"/>
              <Node name="a" right="50%"><Toggle isOn="true"/></Node><Node name="b" left="50%"><Toggle/></Node>
            </Node>
            <Node name="popup" active="false"><Image takesPointer="true"/></Node>
            """);
        foreach (var name in new[] { "go", "off", "switch", "b", "b" })
        {
            host.Click(name);
        }

        stage.Find("switch")!.Get<Toggle>()!.IsOn = false;
        host.Press(Key.Enter);
        stage.Find("popup")!.ActiveSelf = true;
        host.Press(Key.Enter);

        Assert.Equal("choose24 switchedTrue choose1 switchedFalse choose24", stage.Get<Probe>()!.Story);
    }

    [Fact]
    public void APressedFaceSinksOverAFewFramesAndNeverSticksHalfway()
    {
        var face = Stage("<Node width='300' height='96'><Image skin='button.green'/><Button/></Node>").GetBelow<Image>()!;
        var depth = Theme.Skin("button.green")["pressed"].Shift;
        Input.Press(Middle);
        host.Step();
        Assert.InRange(face.SkinState!.Shift, 0.1f, depth - 0.1f);

        Tween.Kill(face.Node);
        host.Run(0.2);
        Assert.Equal(depth, face.SkinState.Shift);
    }

    [Fact]
    public void ASliderStepsAndStaysInItsRange()
    {
        var slider = Stage("<Node width='400' height='60'><Slider value='30' min='10' max='50' step='10'/></Node>").GetBelow<Slider>()!;
        Assert.Equal(30, slider.Value);
        host.Click(slider.Node.ToPixels(new Vector2(-90, 0)));
        Assert.Equal(20, slider.Value);
        host.Drag(Middle, new Vector2(1400, 0));
        Assert.Equal(50, slider.Value);
    }

    [Fact]
    public void ADropdownChoosesOnceAndClosesOnEscape()
    {
        var dropdown = Stage("""
            <Node name="drop" width="300" height="60"><Dropdown options="one,two" list="List" item="List/Item"/>
              <Node name="List" top="60" height="200" active="false"><VerticalLayout expandWidth="true"/>
                <Node name="Item" height="60" active="false"><Text/></Node>
              </Node>
            </Node>
            """).GetBelow<Dropdown>()!;
        host.Click("drop");
        host.Click("two");
        Assert.Equal((1, false), (dropdown.Index, dropdown.IsOpen));
        host.Click("drop");
        host.Press(Key.Escape);
        Assert.Equal((1, false), (dropdown.Index, dropdown.IsOpen));
    }

    [Fact]
    public void APressOnTheRimOfAnOpenListLeavesNoShieldBehind()
    {
        var dropdown = Stage("""
            <Node name="drop" width="300" height="60"><Dropdown options="one,two" list="List" item="List/Item"/>
              <Node name="List" top="60" height="300" active="false"><Image takesPointer="true"/><VerticalLayout expandWidth="true"/>
                <Node name="Item" height="60" active="false"><Text/></Node>
              </Node>
            </Node>
            """).GetBelow<Dropdown>()!;
        host.Click("drop");
        host.Click("List");
        host.Click("two");
        Assert.Equal((1, false, null), (dropdown.Index, dropdown.IsOpen, dropdown.Node.Child("Shield")));
    }

    [Fact]
    public void ATextFieldComposesPastesAndEndsBeforeThePressThatLeavesIt()
    {
        var stage = Stage("""
            <Node name="field" width="400" height="80"><TextField label="Label" characterLimit="6"/><Node name="Label"><Text/></Node></Node>
            <Node name="save" top="0" height="90"><Button onClick="Note"/></Node>
            """);
        var (field, probe) = (stage.GetBelow<TextField>()!, stage.Get<Probe>()!);
        field.OnEndEdit += probe.Calls.Add;
        host.Click("field");
        host.Type("Zoe\u0301");
        host.Press(Key.Backspace);
        Input.Compose("にほ");
        host.Press(Key.Backspace);
        Assert.Equal(("Zo", "Zoにほ"), (field.Value, field.Label.Value));
        host.Type("日本");
        host.Press(Key.Left, Modifiers.Shift);
        host.Press(Key.X, Modifiers.Control | Modifiers.Alt);
        host.Press(Key.X, Modifiers.Control);
        host.Press(Key.Home);
        host.Press(Key.V, Modifiers.Control);
        host.Type("\n😀ab");
        host.Click("save");

        Assert.Equal("本😀aZo日 note", probe.Story);
    }

    [Theory]
    [InlineData(Key.Left, Modifiers.Control | Modifiers.Shift, Key.Home, Modifiers.Shift)]
    [InlineData(Key.Down, Modifiers.Control, Key.End, Modifiers.Control)]
    [InlineData(Key.Right, Modifiers.Alt, Key.Right, Modifiers.Control)]
    [InlineData(Key.Backspace, Modifiers.Alt, Key.Backspace, Modifiers.Control)]
    [InlineData(Key.V, Modifiers.Control, Key.V, Modifiers.Control)]
    public void AMacsKeysMoveThroughATextAsItsPlayersAreUsedTo(Key pressed, Modifiers held, Key key, Modifiers modifiers) =>
        Assert.Equal(new KeyEvent(key, modifiers), MacEditing.Translate(new(pressed, held)));

    [Fact]
    public void AListScrollsByWheelKeysBarAndFlingWithinItsEnds()
    {
        var view = List(2000);
        host.Wheel(Middle, -1);
        host.Wheel(Middle, -1);
        Assert.True(view.Velocity > 0);
        AssertRestsAt(300);
        host.Press(Key.End);
        AssertRestsAt(1500);
        host.Click(view.Node.ToPixels(new Vector2(195, 240)));
        AssertRestsAt(0);
        host.Drag(Middle, Middle + new Vector2(0, 150));
        AssertRestsAt(0);
        host.Drag(Middle, Middle - new Vector2(0, 80));
        host.Run(3);
        Assert.InRange(view.Offset, 200, 1000);

        void AssertRestsAt(float offset)
        {
            host.Run(1);
            Assert.Equal(offset, view.Offset);
        }
    }

    [Fact]
    public void AListIsFilledUntilItsViewAndMarginAreCovered()
    {
        var view = List(0);
        view.OnNearEnd += () => view.Content.Height += 100;
        host.Run(1);
        Assert.Equal(1100, view.ContentLength);
    }

    [Fact]
    public void TheBarLightsUpUnderTheMouseAndMovesOnlyForTheLeftButton()
    {
        var view = List(2000);
        var thumb = view.Node.GetBelow<ScrollBar>()!.Thumb.Add(new Image { Skin = "scrollBar" });
        var low = view.Node.ToPixels(new Vector2(195, -240));
        host.Click(low, PointerButton.Right);
        Assert.Equal(("hover", 0), (thumb.State, view.Offset));
        Input.Press(low);
        Input.Move(Middle);
        Assert.Equal("pressed", thumb.State);
        Input.Release(Middle);
        Assert.Equal("normal", thumb.State);
    }

    [Theory]
    [InlineData(Key.PageDown, 450, 0)]
    [InlineData(Key.End, 1500, 0)]
    [InlineData(Key.Right, 0, 150)]
    public void SidewaysRowsLeaveThePagingKeysToTheirListAndTakeNoneWhileOutOfSight(Key key, float listOffset, float rowOffset)
    {
        var view = List(2000);
        var (near, far) = (Row(0), Row(1800));
        host.Step();
        host.Press(key);
        host.Run(1);
        Assert.Equal((listOffset, rowOffset, 0), (view.Offset, near.Offset, far.Offset));

        ScrollView Row(int top) => Template.FromText(
            $"<Node top='{top}' height='100'><ScrollView content='Tiles' horizontal='true'/><Node name='Tiles' width='900'/></Node>", view.Content).Get<ScrollView>()!;
    }

    [Fact]
    public void AFieldCutsWhatCodePutsInAndLetsGoOfTheKeyboardWhenItsScreenIsCovered()
    {
        var stage = Stage("<Node width='400' height='80'><TextField label='Label' characterLimit='5'/><Node name='Label'><Text/></Node></Node>");
        var field = stage.GetBelow<TextField>()!;
        field.Value = "ab\ncdefg";
        field.Focus();
        stage.Group().Interactable = false;
        host.Step();
        host.Type("x");
        Assert.Equal("abcde", field.Value);
    }

    private static Node Stage(string content) => Template.FromText($"<Node><Canvas fit='stage'/><Probe/>{content}</Node>");

    private static ScrollView List(float length) => Stage($"""
        <Node width="400" height="500"><ScrollView content="Rows"/><Mask/>
          <Node name="Rows" top="0" height="{length}"/>
          <Node right="0" width="10"><ScrollBar thumb="Thumb"/><Node name="Thumb"/></Node>
        </Node>
        """).GetBelow<ScrollView>()!;
}

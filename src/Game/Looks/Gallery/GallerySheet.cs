/*
 * Lays out buttons, cards, tabs, controls, frames and drawings at fixed positions on the given
 * sheet, for a look at their states side by side. Build runs one method per section; these walk
 * through state names with Across and place each sample with Put, Skin or Widget, which turn small
 * pieces of template text into nodes. Widgets pass through Freeze, so that the pointer does not
 * change the state on show. Nothing flows, so a section that grows means moving its neighbours by
 * hand.
 */
namespace Pexlor;

/// <summary>Builds the sheet of the gallery: every skin in every state, and all drawings.</summary>
internal sealed class GallerySheet(Node sheet)
{
    /// <summary>
    /// The left column's contents end at 1198, which leaves a gap before this one.
    /// </summary>
    private const float RightColumn = 1280;
    private static readonly string[] Four = ["normal", "hover", "pressed", "disabled"];
    private static readonly string[] Five = ["normal", "hover", "pressed", "selected", "disabled"];

    /// <summary>
    /// Meant to run once per sheet: each call adds a full set of nodes and removes none.
    /// </summary>
    public void Build()
    {
        Buttons();
        Cards();
        Tabs();
        RoundButtons();
        Controls();
        Frames();
        Drawings();
    }

    /// <summary>Holds a control in one state.</summary>
    private static Node Freeze(Node node, string state)
    {
        // A widget without a control, such as a badge, falls back to its own image, and one with
        // neither is left as it is.
        var control = node.Get<Control>();
        // Disabling comes first, so that the state set next has the last word over the control's
        // look.
        control?.Enabled = false;
        (control?.Face ?? node.Get<Image>())?.State = state;
        return node;
    }

    /// <summary>
    /// Needs at least one letter, as an empty word has no first character to read.
    /// </summary>
    private static string Capital(string word) => char.ToUpperInvariant(word[0]) + word[1..];

    /// <summary>
    /// The content is pasted into the template text unescaped, so it has to be well-formed markup,
    /// and words with quotes would break it.
    /// </summary>
    private Node Put(string content, float x, float y, float width, float height) =>
        Template.FromText($"""<Node left="{x}" top="{y}" width="{width}" height="{height}">{content}</Node>""", sheet);

    /// <summary>
    /// The attributes are pasted in as written. A widget for which no state is given is still
    /// frozen, as "normal".
    /// </summary>
    private Node Widget(string name, float x, float y, string attributes = "", string state = "normal") =>
        Freeze(Template.FromText($"""<Include template="Widgets/{name}" left="{x}" top="{y}" pivot="0 1" {attributes} />""", sheet), state);

    /// <summary>
    /// A bare image with words on it and no control, so the state goes into the markup and nothing
    /// has to be frozen.
    /// </summary>
    private Node Skin(string skin, string state, SKRect place, string words, string style = "") =>
        Put($"""<Image skin="{skin}" state="{state}" /><Node inset="8 0"><Text value="{words}" {style} /></Node>""", place.Left, place.Top, place.Width, place.Height);

    private void Heading(string words, float x, float y) => Put($"""<Text value="{words}" style="titleOnSky" align="left" />""", x, y, 500, 56);

    private void Label(string words, float x, float y) => Put($"""<Text value="{words}" style="labelOnSky" align="left" />""", x, y, 200, 30);

    /// <summary>
    /// Puts item i at x + i * step: 190 and 262 give 190, 452, 714 and 976. The strings need not be
    /// states, as badge numbers and names of drawings come this way too. A null labelY leaves out
    /// the captions.
    /// </summary>
    private void Across(string[] states, float x, float step, float? labelY, Action<string, float> put)
    {
        foreach (var (i, state) in states.Index())
        {
            put(state, x + (i * step));
            if (labelY is { } y)
            {
                Label(state, x + (i * step), y);
            }
        }
    }

    private void Buttons()
    {
        Heading("Buttons", 40, 24);
        foreach (var (row, color) in ((string[])["blue", "green", "purple", "orange", "pink", "paper"]).Index())
        {
            Label(Capital(color), 40, 140 + (row * 100));
            // Rows are 100 apart, and only the first carries the captions, which serve the whole
            // column.
            Across(Four, 190, 262, row == 0 ? 88 : null, (state, x) =>
                Widget("Button", x, 122 + (row * 100), $"""color="{color}" icon="play" value="Play" width="236" height="88" """, state));
        }
    }

    private void Cards()
    {
        const string Strong = """style="bodyStrong" """;
        // One texture serves all five picture cards and is not disposed here, because they go on
        // showing it after Build. The chest's rectangle reaches down to 300, so the picture's
        // lower edge at 272 crops it.
        var picture = Texture.Draw(376, 272, canvas =>
        {
            canvas.Clear(Theme.Color("skyMid"));
            VectorArt.Find("chest.gold.open")?.Draw(canvas, new SKRect(0, 20, 376, 300));
        });
        Heading("Cards and tiles", 40, 722);
        Across(Four, 40, 236, 790, (state, x) => Skin("card", state, SKRect.Create(x, 826, 212, 130), "Card", Strong));
        Across(Five, 40, 236, 976, (state, x) => Widget("PictureCard", x, 1018, """width="204" height="152" """, state).GetBelow<RawImage>()!.Texture = picture);
        Heading("List rows", 40, 1204);
        // Five rows side by side would run into the right column, so three stand here and two
        // below. The third place there, 40 + 2 * 392 = 824, goes to the well.
        Across(Five[..3], 40, 392, null, (state, x) => Skin("row", state, SKRect.Create(x, 1270, 374, 108), state));
        Across(Five[3..], 40, 392, null, (state, x) => Skin("row", state, SKRect.Create(x, 1394, 374, 108), state));
        Skin("well", "normal", SKRect.Create(824, 1394, 374, 108), "Well", Strong);
    }

    private void Tabs()
    {
        Heading("Tabs", 40, 1536);
        Put("""<Image skin="tabBar" />""", 40, 1618, 1158, 88);
        Across(Five, 54, 227, null, (state, x) => Widget("Tab", x, 1628, $"""value="{state}" width="221" """, state));
        Put("""<Image skin="segments" />""", 40, 1778, 1158, 88);
        // The bar spans 40 to 1198. Five segments of 224 in steps of 229.5 run from 48 to 1190,
        // which leaves 8 at either end.
        Across(Five, 48, 229.5f, null, (state, x) => Widget("Segment", x, 1786, $"""value="{state}" width="224" """, state));
    }

    private void RoundButtons()
    {
        const float X = RightColumn;
        Heading("Round buttons", X, 24);
        Label("Circle", X, 150);
        Across(Four, X + 110, 122, 86, (state, x) => Widget("RoundButton", x, 118, "", state));
        Label("Close", X, 262);
        Across(Four, X + 118, 122, null, (state, x) => Widget("CloseButton", x, 238, "", state));
        Label("Next", X, 380);
        Across(Four, X + 104, 122, null, (state, x) => Widget("RoundButton", x, 340, """skin="next" icon="arrow-right-bold" width="104" height="104" """, state));
        Label("Badge, tag", X, 490);
        // The strings are the badges' values here, with one, two and three digits to show how the
        // badge copes with its text; the state stays "normal".
        Across(["3", "12", "140"], X + 160, 72, null, (number, x) => Widget("Badge", x, 480, $"""value="{number}" """));
        Widget("Tag", X + 410, 479, """icon="puzzle" value="140" """);
        Heading("Chips", X, 560);
        Across(Four[..2], X, 290, null, (state, x) => Widget("Chip", x, 626, """value="2,450" plus="true" """, state));
        Across(Four[2..], X, 290, null, (state, x) => Widget("Chip", x, 710, """value="2,450" plus="true" """, state));
        Widget("Chip", X, 794, """art="ticket" value="18" plus="true" """);
        Widget("Chip", X + 212, 794, """art="hint" value="12" """);
    }

    private void Controls()
    {
        const float X = RightColumn;
        Heading("Controls", X, 896);
        // "selected" comes second here, unlike in Five, so that the switch that is on stands right
        // beside the one that is off.
        Across(["normal", "selected", .. Four[1..]], X - 6, 122, 962, (state, x) => Widget("Switch", x, 1000, $"""isOn="{state == "selected"}" """, state));
        Across(["normal", "disabled"], X, 306, null, (state, x) => Widget("Slider", x, 1089, """value="0.62" """, state));
        Across(["hover", "pressed"], X, 306, null, (state, x) => Widget("Slider", x, 1163, """value="0.4" """, state));
        // The same digits make the amount and the words: "58" gives 0.58 and "58 %". They have to
        // be two, as "5" would give 0.5 beside "5 %".
        Across(["58", "12"], X, 306, null, (percent, x) => Widget("Progress", x, 1246, $"""amount="0.{percent}" value="{percent} %" """));
        // "focus" is in neither shared list, so the field has its own.
        Across(["normal", "hover", "focus", "disabled"], X, 146, null, (state, x) => Skin("field", state, SKRect.Create(x, 1318, 134, 80), state, """size="25" """));
        Put("""<Image skin="toast" /><Node left="78" width="40"><Image icon="check-circle" /></Node><Node left="54"><Text value="Saved" /></Node>""", X, 1432, 320, 92);
        Widget("Tooltip", X + 356, 1438, """value="Tooltip" """);
    }

    private void Frames()
    {
        const float X = RightColumn;
        Heading("Frames", X, 1536);
        Skin("popup", "normal", SKRect.Create(X, 1652, 276, 214), "Popup", """style="bodyStrong" """);
        // Starts 44 above the popup and overlaps its top edge. Both are centred on X + 138, so a
        // change of one width means moving the ribbon.
        Widget("Ribbon", X + 50, 1608, """value="Title" width="176" """);
        foreach (var (i, state) in ((string[])["normal", "hover", "selected"]).Index())
        {
            // Slots of height 74 in steps of 82 leave gaps of 8. The selected one, at index 2,
            // takes the "label" style in place of "badge".
            Skin("slot", state, SKRect.Create(X + 304, 1626 + (i * 82), 272, 74), $"Chest slot, {state}", $"""style="{(i < 2 ? "badge" : "label")}" """);
        }

        Skin("mat", "normal", SKRect.Create(836, 2060, 220, 130), "Board", """style="bodyStrong" """);
        Skin("tray", "normal", SKRect.Create(1096, 2046, 220, 158), "Tray", """style="badge" """);
        Put("""<Image skin="sheet" /><Node top="0" height="158"><Text value="Sheet" style="bodyStrong" /></Node>""", 1356, 2046, 500, 98);
    }

    private void Drawings()
    {
        // Seven drawings in steps of 92 end at 670, before the portraits that start at 712 on the
        // same line.
        Across(["coin", "ticket", "hint", "star", "medal1", "medal2", "medal3"], 40, 92, null, (art, x) => Put($"""<Image art="{art}" />""", x, 1930, 78, 78));
        Across(["fox", "owl", "cat", "bear", "panda", "rabbit", "frog", "penguin"], 712, 104, null, (art, x) => Widget("Portrait", x, 1922, $"""art="{art}" """));
        // The kind completes the drawing's name, so "gold" becomes "chest.gold"; the open chest is
        // a drawing of its own and is placed separately.
        Across(["wooden", "silver", "gold", "platinum"], 40, 190, null, (kind, x) => Put($"""<Image art="chest.{kind}" />""", x, 2046, 168, 140));
        Put("""<Image art="shield.small" /><Node top="14"><Text value="14" style="badge" size="38" weight="900" /></Node>""", 1570, 1902, 118, 130);
        Put("""<Image art="chest.gold.open" />""", 1712, 1902, 120, 130);
    }
}

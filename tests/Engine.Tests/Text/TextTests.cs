/*
 * Tests text from shaping to editing: how ShapedText picks glyphs, how TextLayout breaks, shrinks
 * and evens lines and places the caret, how TextEdit filters input, and how Text follows
 * Localisation. Widths depend on the fonts, so the tests give them as the measured width of a
 * sample string, through WidthOf, and compare line contents instead of pixels. WidthOf uses the
 * same weight 500 and size 28 as the layouts under test, and the two must stay the same. A
 * headless host lives as long as each test and also collects the log.
 */
namespace Pexlor.Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The sign's place and spacing belong to the language: German puts a no-break space before it,
    /// Turkish puts the sign first.
    /// </summary>
    [Theory]
    [InlineData("en", "66.66%")]
    [InlineData("de", "66,66\u00a0%")]
    [InlineData("tr", "%66,66")]
    public void AShareIsWrittenAsTheLanguageWritesIt(string language, string shown)
    {
        Localisation.Use(language, _ => null);
        Assert.Equal(shown, Localisation.Percent(66.66m));
    }

    /// <summary>
    /// The second value is a sample whose width is the limit. One-letter words such as "i w" go
    /// down with the word after them, but "v" stands alone when "v lese" does not fit. A number
    /// stays with its unit or the word before the colon, a dash does not start a line, and neither
    /// does the Japanese full stop, which takes the character before it along. An opening bracket
    /// does not end a line. A word wider than the line is cut, an empty line is kept, and a space
    /// at the end is dropped.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "one two|three")]
    [InlineData("one\n\ntwo ", "one two", "one||two")]
    [InlineData("a well-known fact", "a well-kno", "a well-|known|fact")]
    [InlineData("a 70-piece puzzle", "a 70-piec", "a|70-piece|puzzle")]
    [InlineData("at 100\u00A0m", "at 100 ", "at|100\u00A0m")]
    [InlineData("left to solve: 15", "left to solve: ", "left to|solve: 15")]
    [InlineData("mmmmm", "mm", "mm|mm|m")]
    [InlineData("jeden kot i w lesie", "jeden kot i w l", "jeden kot|i w lesie")]
    [InlineData("v lese", "v les", "v|lese")]
    [InlineData("나는 이 집", "나는 이 ", "나는 이|집")]
    [InlineData("вот слово — дело", "вот слово ", "вот|слово —|дело")]
    [InlineData("今日は晴れ。明日", "今日は晴れ", "今日は晴|れ。明日")]
    [InlineData("他说：「你好」", "他说：「", "他说：|「你好」")]
    [InlineData("", "m", "")]
    public void LinesBreakWhereTheLanguageAllows(string value, string asWideAs, string expected)
    {
        var layout = new TextLayout(new ShapedText(value, 500), 28, WidthOf(asWideAs));

        Assert.Equal(expected, string.Join('|', Enumerable.Range(0, layout.LineCount).Select(layout.LineText)));
    }

    // The last plane is for private use, so that no font has it; an emoji may be missing too.
    [Theory]
    [InlineData("a\U0010FFFDb", 3)]
    [InlineData("\U0010FFFD\U0010FFFD", 2)]
    [InlineData("1\uFE0F\u20E3 ann", 5)]
    [InlineData("👨‍👩‍👧", 1)]
    public void ACharacterWithoutAFontIsOneDotAndNoEmptyBox(string value, int letters)
    {
        var text = new ShapedText(value, 500);
        // Glyph 0 is what a font gives for a character it lacks. Counting only glyphs with an
        // advance leaves out marks and joiners: the keycap sequence is one letter, which with the
        // space and "ann" makes five.
        Assert.DoesNotContain(text.Glyphs, glyph => glyph.Id == 0);
        Assert.Equal(letters, text.Glyphs.Count(glyph => glyph.Advance > 0));
    }

    /// <summary>
    /// The box is a share of the label's width at size 28. At 0.85 the label just shrinks; at 0.7
    /// it breaks in two at about 0.8 of the size instead of shrinking to 0.7. With a height of 34
    /// there is no room for a second line, so it does shrink to 0.7. At 0.3 even two lines must
    /// shrink further.
    /// </summary>
    [Theory]
    [InlineData(1.0f, 100, 1, 1, 1)]
    [InlineData(0.85f, 100, 1, 0.84f, 0.86f)]
    [InlineData(0.7f, 100, 2, 0.79f, 0.81f)]
    [InlineData(0.7f, 34, 1, 0.65f, 0.71f)]
    [InlineData(0.3f, 100, 2, 0.45f, 0.65f)]
    public void WordsShrinkGentlyThenBreakThenShrinkFurther(float widthShare, float height, int lines, float least, float most)
    {
        var box = new Vector2(WidthOf("Continue playing") * widthShare, height);

        var layout = TextLayout.BestFit(new ShapedText("Continue playing", 500), 28, box, wrap: false);

        Assert.Equal(lines, layout.LineCount);
        Assert.InRange(layout.FontSize / 28, least, most);
        Assert.True(layout.Size.X <= box.X + 0.1f);
    }

    [Theory]
    [InlineData("ギャラリー", 1)]
    [InlineData("デイリーパズルで遊ぶ", 2)]
    public void AShortJapaneseLabelShrinksWhereALongOneBreaks(string words, int lines)
    {
        // Both labels get seven tenths of their width and height enough for two lines, so the
        // different outcome comes from the words alone.
        var box = new Vector2(WidthOf(words) * 0.7f, 100);

        var layout = TextLayout.BestFit(new ShapedText(words, 500), 28, box, wrap: false);

        Assert.Equal(lines, layout.LineCount);
        Assert.True(layout.Size.X <= box.X + 0.1f);
    }

    [Theory]
    [InlineData("2日にギフト", "2日に|ギフト")]
    [InlineData("チケット10枚", "チケット|10枚")]
    public void AWordInKatakanaStaysWholeWhereTheLineCanEndElsewhere(string words, string expected)
    {
        var layout = new TextLayout(new ShapedText(words, 500), 28, WidthOf(words) * 0.8f);

        Assert.Equal(expected, $"{layout.LineText(0)}|{layout.LineText(1)}");
        // Evening the lines out must not move the break into the katakana word, even where that
        // would balance them better.
        Assert.Equal(expected, $"{layout.Evened().LineText(0)}|{layout.Evened().LineText(1)}");
    }

    [Theory]
    [InlineData(Alignment.Center, false, "one two three four five six", "one two three|four five six")]
    [InlineData(Alignment.Left, false, "one two three four five six", "one two three four|five six")]
    [InlineData(Alignment.Left, false, "one two three four five", "one two three|four five")]
    [InlineData(Alignment.Left, true, "one two three four five", "one two three four|five")]
    [InlineData(Alignment.Center, false, "one two three four five\n\nsix\none two three four five", "one two three|four five||six|one two three|four five")]
    public void CentredLinesAreEvenedOutAndOthersLeaveNoWordAloneUnlessItIsTyped(Alignment align, bool isTyped, string words, string expected)
    {
        // The width has room for "one two three four" and a little more, but not for "five".
        // Filling each line would leave "five" alone, so "four" joins it, unless the text is being
        // typed, when words must not jump about. Centred text is balanced within each paragraph,
        // and the empty line stays.
        var node = new Node("Note") { Size = new Vector2(WidthOf("one two three four f"), 300) };

        var lines = node.Add(new Text { Value = words, Size = 28, Weight = 500, Wrap = true, Align = align, IsTyped = isTyped }).Lines;

        Assert.Equal(expected, string.Join('|', Enumerable.Range(0, lines.LineCount).Select(lines.LineText)));
    }

    [Fact]
    public void FiguresAreAllEquallyWide() => Assert.Equal(WidthOf("1,111"), WidthOf("8,000"), tolerance: 0.3);

    [Fact]
    public void ACharacterThatNoFontHasIsABoxAndALogLine()
    {
        // Measuring shapes the text, and that is what writes the log line.
        Assert.True(WidthOf("\U0010FFF0") > 0);
        Assert.Contains(host.Logged, entry => entry.Message.Contains("U+10FFF0"));
    }

    [Fact]
    public void TheCaretFindsItsWayBackAndNeverSplitsALetter()
    {
        var text = new Node("Field") { Size = new Vector2(400, 60) }.Add(new Text { Value = "ae\u0301 😀日 ", Align = Alignment.Left });

        // The sweep covers the whole field, which is 400 wide with its origin in the middle, so
        // the left edge is -200. Index 2 lies between the e and its accent and index 5 inside the
        // emoji's surrogate pair, so neither may come up. The space at the end has a stop of its
        // own, 8.
        var stops = Enumerable.Range(-210, 420).Select(x => text.IndexAt(x)).Distinct();

        Assert.Equal([0, 1, 3, 4, 6, 7, 8], stops);
        Assert.All(stops, index => Assert.Equal(index, text.IndexAt(text.CaretX(index))));
        Assert.Equal(-200, text.CaretX(0));
    }

    /// <summary>
    /// The expected string lists the caret indices from left to right. In the first case the Hebrew
    /// takes indices 3 to 11, which run backwards, with the space between its two words among them,
    /// while the comma and "cd" go on to the right. Digits after Hebrew keep their own order.
    /// Carets at the same place stay in index order, as OrderBy is stable.
    /// </summary>
    [Theory]
    [InlineData("ab שלום עולם, cd", "0 1 2 11 10 9 8 7 6 5 4 3 12 13 14 15 16")]
    [InlineData("שלום", "4 3 2 1 0")]
    [InlineData("אב 12", "1 0 2 3 4 5")]
    public void HebrewRunsToTheLeftWithinTextThatRunsToTheRight(string value, string expected)
    {
        var layout = new TextLayout(new ShapedText(value, 500), 28);
        var carets = Enumerable.Range(0, value.Length + 1).Select(index => layout.Caret(index)).ToList();

        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, carets.Count).OrderBy(index => carets[index].X)));
    }

    [Fact]
    public void ALimitHoldsForAccentsTooAndNothingUnseenIsTaken()
    {
        var edit = new TextEdit { Limit = 5 };
        for (var paste = 0; paste < 3; paste++)
        {
            edit.Insert("a" + new string('\u0301', 1_000_000));
        }

        // Three pastes bring three million accents. Length counts UTF-16 units, so it may pass the
        // limit of 5 letters, but it has to stay small.
        Assert.InRange(edit.Text.Length, 5, 100);
        edit.Set("\u200B\u202Eevil\u202C\0👩\u200D👧");
        // Zero-width, direction and null characters are dropped, yet the joiner between the two
        // emoji stays, since it makes them one letter. The result is nine units long but only five
        // letters.
        Assert.Equal("evil👩\u200D👧", edit.Text);
    }

    [Fact]
    public void AnIdFollowsTheLanguageWithItsPlaceholdersUntilAValueIsSet()
    {
        Localisation.Use("en", _ => "### won @@@");
        var text = new Node("Label", active: false).Add<Text>();
        // The first value contains the second placeholder. It must come out as it is, so the
        // placeholders cannot be replaced one after the other over the whole text.
        text.SetId("won", ("###", "A@@@"), ("@@@", "5"));
        Assert.Equal("A@@@ won 5", text.Value);

        // The node is inactive and still follows the language.
        Localisation.Use("de", _ => "@@@ für ###");
        Assert.Equal("5 für A@@@", text.Value);

        text.Value = "plain";
        Localisation.Use("en", _ => "other");
        Assert.Equal("plain", text.Value);
    }

    /// <summary>
    /// The bracket holds the form for one and the form for the rest. A value that looks like a
    /// bracket itself is shown unchanged, and as it is no number it takes the last form.
    /// </summary>
    [Theory]
    [InlineData("1", "1 day")]
    [InlineData("11", "11 days in a row")]
    [InlineData("[a|b]", "[a|b] days in a row")]
    public void AWordFollowsItsNumber(string value, string expected)
    {
        Localisation.Use("en", _ => "### [day|days in a row]");
        var text = new Node("Label", active: false).Add<Text>();
        text.SetId("days", ("###", value));

        Assert.Equal(expected, text.Value);
    }

    /// <summary>
    /// Each string lists numbers that take the same form. The last digits decide in Russian, so 21
    /// goes with 1 but 11 does not; in Polish 21 belongs to the many, and in Czech and Slovak 22
    /// does too. Romanian goes by the last two digits, so 119 is few and 120 many. Separators must
    /// be read over: 1,002 ends in 2 and 1.000 is a thousand.
    /// </summary>
    [Theory]
    [InlineData("ru", "1 21 1001", "2 4 22 104", "0 5 11 12 14 111 1,000")]
    [InlineData("pl", "1", "2 4 22 104 1,002", "0 5 11 12 14 21 112")]
    [InlineData("cs", "1", "2 4", "0 5 11 21 22 104")]
    [InlineData("sk", "1", "2 4", "0 5 11 21 22 104")]
    [InlineData("ro", "1", "0 2 19 101 119 1.002", "20 21 100 120 1.000")]
    public void SomeLanguagesHaveAThirdFormForSmallNumbers(string language, params string[] numbersOfEachForm)
    {
        Localisation.Use(language, _ => "[one|few|many]");
        var text = new Node("Label", active: false).Add<Text>();
        string FormOf(string number)
        {
            text.SetId("things", ("###", number));
            return text.Value;
        }

        Assert.All(numbersOfEachForm[0].Split(' '), number => Assert.Equal("one", FormOf(number)));
        Assert.All(numbersOfEachForm[1].Split(' '), number => Assert.Equal("few", FormOf(number)));
        Assert.All(numbersOfEachForm[2].Split(' '), number => Assert.Equal("many", FormOf(number)));
    }

    private static float WidthOf(string value) => new TextLayout(new ShapedText(value, 500), 28).Size.X;
}

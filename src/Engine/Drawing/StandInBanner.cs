using System.Diagnostics;

namespace Pexlor.Engine;

/// <summary>The stand-in for an unreadable file that has no place on the screen, such as a sound: a glaring line for a few seconds.</summary>
public sealed class StandInBanner : Component
{
    private const float Seconds = 5;

    /// <summary>Only in a development build. May be called from any thread.</summary>
    [Conditional("DEBUG")]
    public static void Show(string file) => MainQueue.Post(() =>
    {
        var window = new Node(nameof(StandInBanner)) { SurvivesSceneChange = true };
        window.Add(new Canvas { Fit = CanvasFit.Window, Layer = int.MaxValue });
        var line = new Node(file, window).Fill(new Edges(0, 0, 0, Canvas.Height - 56));
        line.Add(new Image { Color = StandIn.Color });
        line.Add(new Text { Value = $"Unreadable: {file}" });
        window.Add<StandInBanner>().Invoke(window.Destroy, Seconds);
    });
}

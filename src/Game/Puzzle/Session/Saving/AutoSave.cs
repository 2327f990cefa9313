using System.Collections;

namespace Pexlor;

/// <summary>Keeps the save of the board it lies on current: after every change, and whenever the game pauses or quits.</summary>
public sealed class AutoSave : Component
{
    /// <summary>Changes that follow each other this closely, as in tidying up, are saved as one.</summary>
    private static readonly Wait SaveDelay = Wait.RealSeconds(0.25);

    private GamePlay game = null!;
    private bool isSaveDue;

    protected override void Enable()
    {
        game = Node.Get<GamePlay>()!;
        game.OnBoardChanged += OnBoardChanged;
        Runtime.Paused += Save;
    }

    protected override void Disable()
    {
        game.OnBoardChanged -= OnBoardChanged;
        Runtime.Paused -= Save;

        // A board closed in any other way than by its exit loses nothing either.
        if (isSaveDue && !game.ExitButtonPressFlag)
        {
            Save();
        }
    }

    private void OnBoardChanged()
    {
        if (isSaveDue)
        {
            return;
        }

        isSaveDue = true;
        StartRoutine(SaveSoon());
    }

    private IEnumerator SaveSoon()
    {
        yield return SaveDelay;
        Save();
    }

    private void Save()
    {
        isSaveDue = false;
        game.SaveGame();
    }
}

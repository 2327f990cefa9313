namespace Pexlor;

/// <summary>The menu button: opens and closes the menu, which does not dim the table. A match goes on meanwhile, unless its only opponent is the computer.</summary>
public sealed class SettingButtonManage : Component
{
    private const float OpeningSeconds = 0.2f;

    [Child("On")] private Node mark = null!;

    public Node SettingsPanel { get; set; } = null!;

    /// <summary>The menu is open.</summary>
    public bool isSettingEnabled => SettingsPanel.ActiveSelf;

    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    public void onSettingButton()
    {
        Game.OnDisableHelp();
        if (isSettingEnabled)
        {
            onSettingDrag();
        }
        else if (!Game.gameComplete)
        {
            Open();
        }
    }

    /// <summary>Closes the menu and its chooser, if they are open.</summary>
    public void onSettingDrag()
    {
        if (!isSettingEnabled)
        {
            return;
        }

        SettingsPanel.ActiveSelf = mark.ActiveSelf = false;
        GameplaySettingManager.SetBackgroundStatus(false);
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Setting_BG_Chang_Whoosh_out);
    }

    public void onExitButton()
    {
        if (Game.Kind.LeaveQuestion is { } question)
        {
            // Whoever stays wants to see the board, on which others may have played on.
            onSettingDrag();
            StackManager.Instance.SpawnUIScreen(question);
            return;
        }

        if (!Game.IsKeptOrAsk("txt_leave", () => Game.onExit()))
        {
            return;
        }

        Game.SaveGame();
        if (UnsavedWork.IsSavedOrAsk("txt_leave", () => Game.onExit()))
        {
            Game.onExit();
        }
    }

    public void onPowerButton()
    {
        Game.Powers.OnPowerButtonPress();
        onSettingDrag();
    }

    public void onPreviewButton() => Game.onPreview();

    private void Open()
    {
        Game.Hand.Cancel();
        LessonPlan.MarkLearnt(LessonPlan.MenuLesson);
        SettingsPanel.ActiveSelf = mark.ActiveSelf = true;
        SettingsPanel.Scale *= 0.92f;
        SettingsPanel.ScaleTo(Game.Bands.ControlScale, OpeningSeconds).Eased(Ease.BackOut);
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Setting_BG_Chang_Whoosh_in);
    }
}

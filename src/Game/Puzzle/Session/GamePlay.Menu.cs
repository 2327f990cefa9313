namespace Pexlor;

// How the menu and the switches that it shares with the tools are tied to this board.
public sealed partial class GamePlay : IBackHandler, INoticeGround
{
    [Child("Tools/Buttons/Menu")] private SettingButtonManage settingButtonManage = null!;
    [Child("Tools/Buttons/Hint")] private Node HintPowerButton = null!;

    public SettingButtonManage Menu => settingButtonManage;

    bool INoticeGround.IsBusy => gameComplete || Menu.isSettingEnabled || isHelpShow;

    /// <summary>Escape closes a lesson, or else works the menu. The board itself stays.</summary>
    bool IBackHandler.OnBackButton()
    {
        if (ShownHelp is not (null or LessonPlan.MenuLesson or LessonPlan.IdleHand))
        {
            OnDisableHelp();
        }
        else if (settingButtonManage.IsLive && TakesMoves)
        {
            settingButtonManage.onSettingButton();
        }

        return false;
    }

    private void BeginMenu()
    {
        // The first puzzle is only about dragging.
        settingButtonManage.Node.ActiveSelf = HintPowerButton.ActiveSelf = !Puzzle.IsTutorial;
        OnTablePressed += settingButtonManage.onSettingDrag;
        OnPlayEnded += settingButtonManage.onSettingDrag;
    }
}

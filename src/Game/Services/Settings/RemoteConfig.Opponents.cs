namespace Pexlor;

// Settings of computer-played opponents.
public sealed partial class RemoteConfig
{
    [Remote("JoinAIPlayerRatio")] public List<int> JoinAIPlayerRatioList = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1];
    [Remote("winstrike_plus_rang_Impossible")] public List<int> winstrike_plus_rang_list_Impossible = [7, 10];
    [Remote("winstrike_plus_rang_Impossible_withLevelTournament")] public List<int> winstrike_plus_rang_list_Impossible_withLevelTournament = [9, 12];
    [Remote("winstrike_plus_rang_Very_Hard")] public List<int> winstrike_plus_rang_list_Very_Hard = [4, 7];
    [Remote("playerPieceStealCount")] public List<int> playerPieceStealCountList = [1, 4];
    [Remote("winstrike_plus_rang_Hard")] public List<int> winstrike_plus_rang_list_Hard = [2, 4];
    [Remote("winstrike_minus_rang")] public List<int> winstrike_minus_rang_list = [-5, -2];
    [Remote] public float invokeTimePlus = 20;
    [Remote] public float applyedOnlySpeed_Plus = 3;
    [Remote] public float applyedOnlySpeed_Minus = 2;
    [Remote("runTimePlayerSpeedMinus_Impossible_lastFive")] public List<float> runTimePlayerSpeedMinus_Impossible_lastFiveList = [2, 2.5f];
    [Remote("runTimePlayerSpeedPlus")] public List<float> runTimePlayerSpeedPlusList = [1, 3];
    [Remote("runTimePlayerSpeedMinus")] public List<float> runTimePlayerSpeedMinusList = [2, 3];
    [Remote("runTimePlayerSpeedMinus_lastFive")] public List<float> runTimePlayerSpeedMinus_lastFiveList = [1.5f, 2.5f];
    [Remote("ImpossibleAISpeed")] public List<float> ImpossibleAISpeedList = [0.5f, 0.8f];
    [Remote("ImpossibleAISlowSpeed")] public List<float> ImpossibleAISlowSpeedList = [1, 2];
    [Remote("VeryHard_12_AISpeed")] public List<float> VeryHard_12_AISpeedList = [1, 1.5f];
    [Remote("VeryHard_12_AISlowSpeed")] public List<float> VeryHard_12_AISlowSpeedList = [1.3f, 3.7f];
    [Remote("VeryHard_11_AISpeed")] public List<float> VeryHard_11_AISpeedList = [1, 1.6f];
    [Remote("VeryHard_11_AISlowSpeed")] public List<float> VeryHard_11_AISlowSpeedList = [1.5f, 4];
    [Remote("VeryHard_10_AISpeed")] public List<float> VeryHard_10_AISpeedList = [1, 1.7f];
    [Remote("VeryHard_10_AISlowSpeed")] public List<float> VeryHard_10_AISlowSpeedList = [1.5f, 4.5f];
    [Remote("Hard_9_AISpeed")] public List<float> Hard_9_AISpeedList = [1, 2];
    [Remote("Hard_9_AISlowSpeed")] public List<float> Hard_9_AISlowSpeedList = [2, 5];
    [Remote("Hard_8_AISpeed")] public List<float> Hard_8_AISpeedList = [1, 2.5f];
    [Remote("Hard_8_AISlowSpeed")] public List<float> Hard_8_AISlowSpeedList = [2, 5.5f];
    [Remote("Hard_7_AISpeed")] public List<float> Hard_7_AISpeedList = [1, 3];
    [Remote("Hard_7_AISlowSpeed")] public List<float> Hard_7_AISlowSpeedList = [2, 6];
    [Remote("Medium_6_AISpeed")] public List<float> Medium_6_AISpeedList = [1, 4];
    [Remote("Medium_6_AISlowSpeed")] public List<float> Medium_6_AISlowSpeedList = [2, 7];
    [Remote("Medium_5_AISpeed")] public List<float> Medium_5_AISpeedList = [1, 5];
    [Remote("Medium_5_AISlowSpeed")] public List<float> Medium_5_AISlowSpeedList = [3, 8];
    [Remote("Medium_4_AISpeed")] public List<float> Medium_4_AISpeedList = [2, 6];
    [Remote("Medium_4_AISlowSpeed")] public List<float> Medium_4_AISlowSpeedList = [4, 9];
    [Remote("Easy_3_AISpeed")] public List<float> Easy_3_AISpeedList = [3, 6];
    [Remote("Easy_2_AISpeed")] public List<float> Easy_2_AISpeedList = [3.5f, 6.5f];
    [Remote("Easy_1_AISpeed")] public List<float> Easy_1_AISpeedList = [4, 7];
    [Remote("VeryEasyAISpeed")] public List<float> VeryEasyAISpeedList = [6, 9];
    [Remote] public List<float> raceAISpeed = [0.545f, 0.72f, 0.79f, 1.145f];
    [Remote] public int AIPlayerCountForFirstTime = 2;
    [Remote("userRenkSpeedManage")] public Dictionary<int, float> userRenkSpeedManageList = new() { [12] = 0.5f, [10] = 0.6f, [8] = 0.7f, [6] = 0.8f, [4] = 0.9f, [2] = 1 };
    [Remote] public int userRenkAIManage = 10;
    [Remote("roomTypeAIManage")] public List<float> roomTypeAIManageList = [1, 1, 1.4f, 1.5f, 2, 1.7f, 2, 2.3f, 2.7f];
    [Remote] public string FourPlayer_70typeBasedSpeed = "9,12;5,8;4,5;2,3;0.5,1";
    [Remote] public string FourPlayer_70progressTriggers = "10,20,40,70,90";
    [Remote] public string FourPlayer_70minimumDifferences = "3,5,8,10,5";
    [Remote] public string FourPlayer_140typeBasedSpeed = "12,18;10,14;8,12;6,9;3,5";
    [Remote] public string FourPlayer_140progressTriggers = "15,30,45,70,90";
    [Remote] public string FourPlayer_140minimumDifferences = "8,12,15,20,10";
    [Remote] public string FourPlayer_280typeBasedSpeed = "10,13;7,10;5,7;3,4;0.5,1";
    [Remote] public string FourPlayer_280progressTriggers = "10,20,40,70,90";
    [Remote] public string FourPlayer_280minimumDifferences = "3,5,8,6,4";
}

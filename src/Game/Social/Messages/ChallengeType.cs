namespace Pexlor;

public enum ChallengeType
{
    SENT,
    ACCEPTED,
    DECLINED,
    ONLINE,
}

namespace Pexlor;

/// <summary>Delayed calls for code that has no component of its own.</summary>
public sealed class WaitAndInvoke : Singleton<WaitAndInvoke>
{
    public static void WaitAndCallBack(float waitTime, Action callback) => Instance.Invoke(callback, waitTime);
}

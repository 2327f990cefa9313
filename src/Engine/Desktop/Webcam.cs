namespace Pexlor.Engine;

/// <summary>An open camera. Its light is on until it is disposed.</summary>
public abstract class Webcam : IDisposable
{
    /// <summary>The player or the system has said no. Until they have answered, there are merely no pictures.</summary>
    public abstract bool IsRefused { get; }

    /// <summary>The newest picture, which the caller disposes; none while there is no new one.</summary>
    public abstract Texture? NextPicture();

    public abstract void Dispose();
}

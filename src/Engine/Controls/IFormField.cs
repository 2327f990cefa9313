namespace Pexlor.Engine;

/// <summary>A control that can be given the keyboard.</summary>
public interface IFormField : ITextReceiver
{
    void Focus();
}

namespace Pexlor.Engine;

/// <summary>Takes keys while nothing covers the middle of its object, those in front first; false passes a key on.</summary>
public interface IKeyHandler
{
    bool OnKey(KeyEvent e);
}

using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Pexlor.Engine;

/// <summary>Lets Skia use the widest instructions that the processor has. Unless asked, it keeps to those that every processor has.</summary>
internal static class VectorRoutines
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "The routines must not be exchanged once any thread has begun to draw or decode.")]
    internal static void Choose()
    {
        try
        {
            SKGraphics.Init();
        }
        catch (TypeInitializationException)
        {
            // A native program runs this before its first line, which is to say what is missing.
        }
    }
}

using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>
/// Hears every move and click as it happens. Asking for the state of the mouse once a frame would miss the tap
/// of a trackpad, which begins and ends within one.
/// </summary>
internal sealed unsafe class Mouse : IDisposable
{
    private const uint Moved = 0x400;
    private const uint Pressed = 0x401;
    private const uint Released = 0x402;
    private const uint WheelTurned = 0x403;
    private const uint WindowChanged = 0x200;
    private const byte PointerLeft = 11;
    private const byte LeftButton = 1;
    private const byte RightButton = 3;

    private readonly Queue<Action<Pointer>> heard = new();
    private readonly GCHandle self;
    private float unitsPerPixel = 1;

    public Mouse()
    {
        self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Hear, GCHandle.ToIntPtr(self));
    }

    /// <summary>Hands on what was heard since the last frame, in its order.</summary>
    public void Tell(Stage stage)
    {
        unitsPerPixel = 1 / stage.PixelsPerUnit;
        while (heard.TryDequeue(out var touch))
            touch(stage.Pointer);
    }

    public void Dispose()
    {
        Sdl.RemoveEventWatch(&Hear, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(nint mouse, Event* happened)
    {
        ((Mouse)GCHandle.FromIntPtr(mouse).Target!).Hear(*happened);
        return 1;
    }

    private void Hear(in Event happened)
    {
        switch (happened.Kind)
        {
            case Moved:
                MoveTo(happened.X, happened.Y);
                break;
            case Pressed or Released when happened.Button is LeftButton or RightButton:
                MoveTo(happened.X, happened.Y);
                var button = happened.Button == LeftButton ? PointerButton.Left : PointerButton.Right;
                heard.Enqueue(happened.Kind == Pressed ? pointer => pointer.Press(button) : pointer => pointer.Release(button));
                break;
            case WheelTurned:
                var notches = happened.WheelY;
                heard.Enqueue(pointer => pointer.TurnWheel(notches));
                break;
            case WindowChanged when happened.WindowEvent == PointerLeft:
                heard.Enqueue(pointer => pointer.Leave());
                break;
        }
    }

    private void MoveTo(int x, int y)
    {
        var place = new Vector2(x, y);
        heard.Enqueue(pointer => pointer.MoveTo(place * unitsPerPixel));
    }

    /// <summary>The parts of the window library's events that are of use here; each kind has its own at these places.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    internal readonly struct Event
    {
        [FieldOffset(0)]
        public readonly uint Kind;

        [FieldOffset(12)]
        public readonly byte WindowEvent;

        [FieldOffset(16)]
        public readonly byte Button;

        [FieldOffset(20)]
        public readonly int X;

        [FieldOffset(24)]
        public readonly int Y;

        [FieldOffset(32)]
        public readonly float WheelY;
    }
}

using System.Runtime.ExceptionServices;
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>Turns the first fault of the game into a page that can be read. A second one, on that page, ends the program.</summary>
internal sealed class FaultGuard(GameHost host)
{
    public bool HasStruck { get; private set; }

    public void Run(Action part)
    {
        try
        {
            part();
        }
        catch (Exception fault)
        {
            Tell(fault);
        }
    }

    public void Tell(Exception fault)
    {
        host.Log.Write(fault.ToString());
        Console.Error.WriteLine(fault);
        if (HasStruck)
            ExceptionDispatchInfo.Throw(fault);
        HasStruck = true;
        host.Stage.Panels.DropAll();
        host.Stage.Scene = null;
        host.Stage.Panels.Show(new CrashPage(host, fault));
    }
}

using System.Text;
using System.Text.Json;
using Mistvale.Life;

namespace Mistvale.Tests.Life;

public class WorldSaveTests
{
    [Fact]
    public void ASavedWorldReadsBackAsItWas()
    {
        var life = TestWorld.Peopled();
        var saved = life.Write();

        using var document = JsonDocument.Parse(saved);
        var again = new WorldReader(TestWorld.Host(), document.RootElement).Read();

        Assert.Equal(Encoding.UTF8.GetString(saved), Encoding.UTF8.GetString(again.Write()));
    }
}

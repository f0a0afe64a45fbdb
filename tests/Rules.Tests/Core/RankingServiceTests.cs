/*
 * Feeds RankingService one fixed reply from a local server and checks which entries come through.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class RankingServiceTests
{
    [Fact]
    public async Task EntriesAreReadPlainOrWrappedUpAndBrokenOnesAreSkipped()
    {
        // The wrapped entry has an m between its parts, but the names hold that letter too: "Tom
        // BramblemRolling Drumm9" must still give Tom Bramble, Rolling Drum and 9.
        await using var server = new SmallServer(SmallServer.Http("""
            {"status":200,"data":["Larkspur|Copper Toll|12",{"entry":"Tom BramblemRolling Drumm9"},{"entry":"Vey"},{"name":"Vey"},"Vey|3",7,null]}
            """));
        using var client = new ServiceClient();
        var configuration = new Configuration { SaveKey = [], TextKey = [], PortableKey = [], Addresses = new ServiceAddresses { Ranking = [server.Address] } };

        var reply = await new RankingService(client, configuration, new Profile()).ReportAsync(new("Larkspur", "Copper Toll", 12));

        Assert.Equal([new("Larkspur", "Copper Toll", 12), new("Tom Bramble", "Rolling Drum", 9)], reply.Value!);
    }
}

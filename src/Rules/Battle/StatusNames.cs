using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>What players call whatever ails, drives or wards somebody.</summary>
public static class StatusNames
{
    extension(StatusKind kind)
    {
        /// <summary>"status.hobble", for its words and its picture.</summary>
        public string WordId => "status." + kind switch
        {
            StatusKind.Cripple => "hobble",
            StatusKind.Confusion => "daze",
            StatusKind.PoisonWard => "clean-blood",
            StatusKind.CrippleWard => "sure-foot",
            StatusKind.WeaknessWard => "firm-hand",
            _ => kind.ToString().ToLowerInvariant(),
        };

        public string Name => Words.Name(kind.WordId);
    }
}

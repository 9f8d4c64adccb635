using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;

namespace Velk.Redeem;

/// <summary>Redeems a code. What the answer gives is the player's before anybody else hears of it.</summary>
public sealed class RedeemService
{
    [Resolve] readonly IRedeemBackend _backend = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RedeemRewardGranter _granter = null!;
    [Resolve] readonly RedeemConfig _config = null!;

    public RedeemConfig Config => _config;

    /// <summary>Calls once with what became of the code; a gift is shown after that.</summary>
    public void Redeem(string code, Action<RedeemResult> onResult)
    {
        // A server may accept a code again later: the gift belongs to this request.
        var request = Guid.NewGuid().ToString("N");
        _backend.Send(
            RedeemRequestBuilder.Build(code, _progress.CurrentLevel, Localization.GetLanguage().ToString()),
            raw => End(RedeemResponseParser.Parse(raw, _config)),
            () => End(RedeemResult.Fail(RedeemError.General)));

        void End(RedeemResult result)
        {
            if (!result.IsSuccess || !_granter.Grant(result, request))
            {
                onResult(result);
                return;
            }
            onResult(result);
            _granter.Show(result);
        }
    }
}

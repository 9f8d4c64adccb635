/*
 * Sends a code to the configured service, or to GiftCodes while the address or the token is empty.
 * Both ways end in the local Answer, which turns a missing or empty answer into onError and hands
 * on anything else unread, so that error numbers such as 101 reach onRaw too.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Velk.Redeem;

/// <summary>Whoever knows the codes.</summary>
public interface IRedeemBackend
{
    /// <summary>Asks once; calls either with the answer or because none came.</summary>
    void Send(IReadOnlyDictionary<string, string> parameters, Action<string> onRaw, Action onError);
}

/// <summary>Asks the service that the settings name. While they name none, a file on this computer answers.</summary>
public sealed class RedeemBackend : IRedeemBackend
{
    const double TimeLimit = 10;

    public void Send(IReadOnlyDictionary<string, string> parameters, Action<string> onRaw, Action onError)
    {
        var settings = QuasselData.Instance;
        if (settings.RedeemAddress == "" || settings.RedeemAccessToken == "")
        {
            GiftCodes.Redeem(parameters["code"], Answer);
            return;
        }
        // Keys and values are escaped, so that a typed "&" becomes "%26" and cannot split the
        // query.
        var query = string.Join('&', parameters.Select(static pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        var request = new WebRequest($"{settings.RedeemAddress.TrimEnd('/')}/useRedeemCode?{query}") { TimeLimit = TimeLimit };
        request.Headers["Access-Token"] = settings.RedeemAccessToken;
        CoroutineManager.Invoke(Exchange(request, Answer));

        void Answer(string? answer)
        {
            if (string.IsNullOrEmpty(answer))
                onError();
            else
                onRaw(answer);
        }
    }

    /// <summary>
    /// Waits for the request as a coroutine; a failed one is passed on as null, which Answer
    /// reports through onError.
    /// </summary>
    static IEnumerator Exchange(WebRequest request, Action<string?> answered)
    {
        yield return request.Send();
        answered(request.Succeeded ? request.Text : null);
    }
}

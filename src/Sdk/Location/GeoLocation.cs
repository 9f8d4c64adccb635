/*
 * Looks up the player's country and region, keeps the answer for the session and stores it in the
 * preferences with its time. GetLocationData answers at once from what is known, while
 * RequestCountryCodeAsync starts the Request coroutine if needed and lets each caller wait with a
 * time limit of its own. The proxy and mobile-data questions use the same Ask, but their answers
 * are not stored. IsIPBased decides throughout whether a place counts as known. All waiting is
 * done in coroutines, which share the static fields.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Finds the player's country by the internet address and remembers it for a while.</summary>
public static class GeoLocation
{
    const string GEOLOCATION_LATEST_KEY = "QZL.LatestConfidentGeoLocation";
    const string GEOLOCATION_LATEST_REGION_KEY = "QZL.LatestConfidentGeoLocationRegion";
    const string GEOLOCATION_REFRESH_KEY = "QZL.GeoLocationRefresh";
    /// <summary>
    /// The three field ids go into the "fields" part of the request and so choose what the service
    /// answers.
    /// </summary>
    const string LOCATION_FIELDS_ID = "2121734";
    const string PROXY_DATA_FIELD_ID = "131072";
    const string MOBILE_DATA_FIELD_ID = "65536";

    /// <summary>
    /// IsIPBased is false, so this is handed out as an answer but does not keep
    /// RequestCountryCodeAsync from looking further.
    /// </summary>
    static readonly LocationData Fallback = new("US", null, "", IsIPBased: false);
    static readonly TimeSpan FreshFor = TimeSpan.FromDays(7);
    static readonly TimeSpan ConfidentFor = TimeSpan.FromDays(30);

    /// <summary>
    /// The default value has IsIPBased false and so means that nothing is known yet.
    /// </summary>
    static LocationData _sessionLocation;
    /// <summary>
    /// Null also means that no such request is under way; the same holds for the mobile-data list.
    /// </summary>
    static Action<bool>? _proxyRequestAction;
    static Action<bool>? _mobileDataRequestAction;

    static GeoLocation() => App.Ended += static () =>
    {
        _sessionLocation = default;
        _proxyRequestAction = _mobileDataRequestAction = null;
        IsRequesting = false;
    };

    public static bool IsRequesting { get; private set; }

    /// <summary>Without a service on the network the computer itself answers.</summary>
    static bool CanAsk => ConnectionListener.Reachable || QuasselData.Instance.GeoLocationHost == "";

    /// <summary>
    /// The time since the last look-up was stored. Without one it is the greatest possible span, so
    /// the place is neither fresh nor confident.
    /// </summary>
    static TimeSpan Age
    {
        get
        {
            if (!Preferences.Has(GEOLOCATION_REFRESH_KEY))
                return TimeSpan.MaxValue;
            // The stored number tells its own time zone; what is no date reads as long ago.
            var refreshed = QuasselJson.Deserialize<DateTime>(Preferences.GetText(GEOLOCATION_REFRESH_KEY));
            return Clock.UtcNow - refreshed.ToUniversalTime();
        }
    }

    /// <summary>The place as far as it is known; "US" when it is not.</summary>
    public static LocationData GetLocationData()
    {
        // While the phone is shown its country goes before anything looked up, and is not stored.
        if (Phone.IsShown)
            return new LocationData(Phone.Country, null, Phone.Region, IsIPBased: true);
        // The preferences are read only while the session has no looked-up place. Once it has one,
        // that stays until the program ends or a new look-up replaces it, even when the seven days
        // run out meanwhile.
        if (!_sessionLocation.IsIPBased && IsFresh())
        {
            var country = Preferences.GetText(GEOLOCATION_LATEST_KEY, "TR");
            _sessionLocation = new LocationData(country, null, Preferences.GetText(GEOLOCATION_LATEST_REGION_KEY), IsIPBased: true);
        }
        return _sessionLocation.IsIPBased ? _sessionLocation : Fallback;
    }

    /// <summary>Whether the last look-up is so recent that no other is needed.</summary>
    public static bool IsFresh() => Age < FreshFor;

    /// <summary>Whether the last look-up still tells more than the device's region.</summary>
    public static bool IsConfident() => Age < ConfidentFor;

    /// <summary>Calls with the place when it has been looked up, or with what is known once the seconds have passed.</summary>
    public static void RequestCountryCodeAsync(Action<LocationData>? callback, int timeout)
    {
        // During a look-up no second one is started; the caller only joins the wait below.
        if (!IsRequesting)
        {
            if (GetLocationData() is { IsIPBased: true } known)
            {
                callback.SafeInvoke(known);
                return;
            }
            // Request has to set IsRequesting before InvokeCallback first tests it, or the wait
            // would end at once with what was known before. Keep this order.
            CoroutineManager.Invoke(Request());
        }
        // Without a callback the look-up still runs, which fills the session and the preferences
        // for later.
        if (callback != null)
            CoroutineManager.Invoke(InvokeCallback(callback, timeout));
    }

    /// <summary>
    /// The first caller starts the request; those who come before its answer join the list and
    /// share it.
    /// </summary>
    public static void IsUsingProxyAsync(Action<bool> callback)
    {
        var isRunning = _proxyRequestAction != null;
        _proxyRequestAction += callback;
        if (!isRunning)
            CoroutineManager.Invoke(RequestField(PROXY_DATA_FIELD_ID, "proxy", static () => TakeAll(ref _proxyRequestAction)));
    }

    public static void IsUsingMobileDataAsync(Action<bool> callback)
    {
        var isRunning = _mobileDataRequestAction != null;
        _mobileDataRequestAction += callback;
        if (!isRunning)
            CoroutineManager.Invoke(RequestField(MOBILE_DATA_FIELD_ID, "mobile", static () => TakeAll(ref _mobileDataRequestAction)));
    }

    /// <summary>
    /// Empties the list before anyone is called, so a callback that asks again starts a new request
    /// instead of joining one that is already over.
    /// </summary>
    static Action<bool>? TakeAll(ref Action<bool>? callbacks)
    {
        var taken = callbacks;
        callbacks = null;
        return taken;
    }

    static IEnumerator InvokeCallback(Action<LocationData> callback, int timeout)
    {
        // Counts real seconds frame by frame. With a timeout of 0 the loop never waits and the
        // callback gets what is known right now.
        for (var elapsed = 0f; elapsed < timeout && IsRequesting; elapsed += Clock.RealDelta)
            yield return null;
        callback(GetLocationData());
    }

    static IEnumerator Request()
    {
        IsRequesting = true;
        // There is no time limit here: the look-up waits for the network as long as it takes,
        // while the callers give up by their own timeouts.
        while (!CanAsk)
            yield return null;

        if (ResourceData.GetStore() == Store.Ostrel)
        {
            // Nothing is asked for this store. "US" is stored with the present time, so it counts
            // as fresh for the next seven days.
            Remember(Fallback);
            IsRequesting = false;
            yield break;
        }

        JsonObject answer = default;
        // The answer comes back through the callback because a coroutine cannot return a value; it
        // stays default when the text could not be parsed.
        yield return Ask(LOCATION_FIELDS_ID, received => answer = received);
        var members = answer.DictValue;
        if (!members.TryGetValue("status", out var status))
            Log.Warning(Tag.CLOUD, "Failed to get geolocation");
        else if (status.StringValue == "success")
            Take(members);
        // Reached after a failed answer too, so that waiting callers go on and a later call can
        // try again.
        IsRequesting = false;
    }

    static void Take(Dictionary<string, JsonObject> answer)
    {
        var country = answer.GetValueOrDefault("countryCode").StringValue;
        var region = answer.GetValueOrDefault("region").StringValue;
        // Without a country nothing is stored, so the earlier place and its time stay as they
        // were.
        if (string.IsNullOrEmpty(country))
        {
            Log.Warning(Tag.CLOUD, "Failed to get geolocation");
            return;
        }
        Remember(new LocationData(country, answer.GetValueOrDefault("continentCode").StringValue, region, IsIPBased: true));
        Log.Info(Tag.CLOUD, $"Geolocation received: {country} - {region}");
    }

    static void Remember(LocationData location)
    {
        _sessionLocation = location;
        Preferences.Set(GEOLOCATION_LATEST_KEY, location.CountryCode ?? "");
        Preferences.Set(GEOLOCATION_LATEST_REGION_KEY, location.Region ?? "");
        // ToBinary keeps the kind of time along with the ticks, which lets Age turn the local time
        // back into UTC.
        Preferences.Set(GEOLOCATION_REFRESH_KEY, Clock.UtcNow.ToLocalTime().ToBinary().ToString(CultureInfo.InvariantCulture));
    }

    static IEnumerator RequestField(string field, string member, Func<Action<bool>?> takeCallbacks)
    {
        while (!CanAsk)
            yield return null;
        JsonObject answer = default;
        yield return Ask(field, received => answer = received);
        // A missing member is only logged; the callbacks are called all the same, with what an
        // empty JsonObject gives, so nobody waits for ever.
        if (!answer.DictValue.TryGetValue(member, out var value))
            Log.Warning(Tag.CLOUD, $"Failed to get {member} status");
        takeCallbacks().SafeInvoke(value.BoolValue);
    }

    static IEnumerator Ask(string fields, Action<JsonObject> callback)
    {
        var settings = QuasselData.Instance;
        // The local answer is the starting text and is used only without a host; otherwise the
        // response replaces it, even when the request failed.
        var text = LocationService.Answer(DeveloperData.Instance.Country);
        if (settings.GeoLocationHost != "")
        {
            var request = new WebRequest($"https://{settings.GeoLocationHost}/json/?fields={fields}&key={settings.GeoLocationKey}");
            yield return request.Send();
            text = request.Text;
        }
        try
        {
            callback(QuasselJson.Deserialize(text));
        }
        catch (FormatException)
        {
            // An answer cut short counts as none.
            callback(default);
        }
    }
}

namespace Tervin.Quassel.Tools;

/// <summary>How the remote configuration wants the cloud's copy to be kept.</summary>
[JsonSerializable]
sealed class UserDataConfig
{
    /// <summary>Whether a copy is kept for this player.</summary>
    [JsonAlias("db_active")]
    public bool dbActive;

    /// <summary>Whether the data go to the makers' server instead of the platform's store.</summary>
    [JsonAlias("server_save")]
    public bool serverSave;

    [JsonAlias("api_url")]
    public string apiUrl = "";

    /// <summary>Minutes after the last upload before an important change goes up.</summary>
    [JsonAlias("primary_cooldown")]
    public int primaryCooldown = 10;

    /// <summary>Minutes after which any change goes up.</summary>
    [JsonAlias("secondary_cooldown")]
    public int secondaryCooldown = 300;

    /// <summary>Days of play before the first change goes up.</summary>
    [JsonAlias("days_before_initial_sync")]
    public int daysBeforeInitialSync = 2;
}

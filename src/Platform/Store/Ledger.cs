using System;
using System.Collections.Generic;
using System.IO;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform.Store;

/// <summary>The store's own book of purchases. It lies beside the player's data, as the store keeps it whatever the game does.</summary>
sealed class Ledger
{
    const string FileName = "test-purchases.json";

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    readonly string _path = Path.Combine(DataFolder.Path, FileName);
    readonly List<StorePurchase> _purchases;

    public Ledger() => _purchases = Read();

    public IReadOnlyList<StorePurchase> Purchases => _purchases;

    /// <summary>The purchase stands in the book, on the disk, before anybody hears of it.</summary>
    public void Write(StorePurchase purchase)
    {
        _purchases.RemoveAll(known => known.TransactionId == purchase.TransactionId);
        // What is used up and delivered is of no further interest.
        if (purchase.IsLasting || !purchase.IsDelivered)
            _purchases.Add(purchase);
        if (DataFolder.IsWritable)
            AtomicFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(_purchases, Readable));
    }

    List<StorePurchase> Read()
    {
        try
        {
            return File.Exists(_path) ? JsonSerializer.Deserialize<List<StorePurchase>>(File.ReadAllBytes(_path)) ?? [] : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            ConsoleLog.Error($"{_path} cannot be used, so earlier test purchases are forgotten: {exception.Message}");
            return [];
        }
    }
}

using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform.Store;

/// <summary>The store's own book of purchases. It lies beside the player's data, as the store keeps it whatever the game does.</summary>
sealed class Ledger
{
    const string FileName = "test-purchases.json";
    const string DamagedSuffix = ".corrupted";

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    readonly string _path = Path.Combine(DataFolder.Path, FileName);
    List<StorePurchase>? _purchases;

    public IReadOnlyList<StorePurchase> Purchases => _purchases ?? [];

    /// <summary>False while the book is out of reach. Nothing can be bought then: a new book in its place would forget what was paid.</summary>
    public bool Open()
    {
        try
        {
            _purchases ??= Read();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ConsoleLog.Error($"{_path} is out of reach, so the store stays closed: {exception.Message}");
            return false;
        }
    }

    /// <summary>The purchase stands in the book, on the disk, before anybody hears of it.</summary>
    public void Write(StorePurchase purchase)
    {
        List<StorePurchase> purchases = [.. Purchases.Where(known => known.TransactionId != purchase.TransactionId)];
        // What is used up and delivered is of no further interest.
        if (purchase.IsLasting || !purchase.IsDelivered)
            purchases.Add(purchase);
        // Goods that were handed over are, whatever the disk says; a purchase that it refuses was never made.
        if (purchase.IsDelivered)
            _purchases = purchases;
        if (DataFolder.IsWritable)
            Save(purchases, isPatient: !purchase.IsDelivered);
        _purchases = purchases;
    }

    // The player waits for the store's answer anyway. That something was delivered can be written down with the next purchase.
    void Save(List<StorePurchase> purchases, bool isPatient)
    {
        var content = JsonSerializer.SerializeToUtf8Bytes(purchases, Readable);
        if (isPatient)
            SavedFiles.Patiently(() => AtomicFile.Write(_path, content));
        else
            AtomicFile.Write(_path, content);
    }

    List<StorePurchase> Read()
    {
        if (SavedFiles.Read(_path) is not { } content)
            return [];
        try
        {
            if (JsonSerializer.Deserialize<List<StorePurchase?>>(content) is { } purchases && !purchases.Contains(null))
                return purchases!;
        }
        catch (JsonException)
        {
            // It is kept like any other that makes no sense.
        }
        if (DataFolder.IsWritable)
            File.Move(_path, _path + DamagedSuffix, overwrite: true);
        ConsoleLog.Error($"{_path} was damaged, so earlier test purchases are forgotten. It is kept beside the new one.");
        SavedFiles.Tell(SavedFileFault.Damaged);
        return [];
    }
}

using System;
using System.Collections.Generic;

namespace Tervin.Platform.Store;

/// <summary>
/// The store of Samsung's devices, as its plug-in speaks to a program. On other devices there is none. Every answer begins with an
/// error record, whose code is 0 when all went well.
/// </summary>
public interface ISamsungStore
{
    void SetOperationMode(bool isTest);

    /// <summary>Asks for the ids of all products that the player owns.</summary>
    void GetOwnedList(Action<SamsungError?, IReadOnlyList<string>> answered);

    /// <summary>Asks what all products cost.</summary>
    void GetProductsDetails(Action<SamsungError?, IReadOnlyList<SamsungProduct>> answered);

    void StartPayment(string productId, string passThroughParameter, Action<SamsungError?, SamsungPurchase> answered);
}

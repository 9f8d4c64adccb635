namespace Tervin.Quassel.Core;

/// <summary>The stores that the program is published in.</summary>
public enum Store
{
    Unknown = -9999,
    Ostrel = -2,
    AppStore = -1,
    PlayStore = 0,
    Amazon = 1,
    Huawei = 2,
    Samsung = 3,
    Xiaomi = 4,
    Oppo = 5,
    RuStore = 6,
}

using System;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>A setting that changes at once, also in the middle of a period.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AlwaysLiveAttribute : Attribute;

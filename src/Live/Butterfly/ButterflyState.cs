namespace Velk.Butterfly;

public enum ButterflyState
{
    /// <summary>There is none.</summary>
    Idle = 0,

    /// <summary>It sits on a word of this level and waits to be found.</summary>
    Catching = 1,

    /// <summary>It was found and rests.</summary>
    Waiting = 2,

    /// <summary>It has flown on and left something.</summary>
    Ready = 3,
}

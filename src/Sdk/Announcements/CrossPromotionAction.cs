using System;

namespace Tervin.Quassel.Monetization;

/// <summary>A reward for trying another program: what it says, and what grants it.</summary>
public sealed record CrossPromotionAction(string ActionText, Action? Action);

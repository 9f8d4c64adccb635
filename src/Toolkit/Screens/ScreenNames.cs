extern alias CommonEvents;

// Not every build of this project mentions a screen.
#pragma warning disable IDE0005
global using ScreenName = CommonEvents::ScreenName;

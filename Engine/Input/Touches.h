#pragma once

namespace engine
{
class TouchDelegate;

/// Offers it each touch from now on. Who is drawn on top is asked first, and if it swallows what it claims, nobody
/// else.
void startTouches(TouchDelegate* delegate, bool swallows);
void stopTouches(TouchDelegate* delegate);
/// Takes all fingers away from whoever holds them, once the running call-back is done. Call it where the player leaves
/// what is on the screen: a second finger there must not open anything any more.
void cancelTouches();
}

#pragma once

namespace engine
{
class TouchDelegate;

/// Offers it each touch from now on. Who is drawn on top is asked first, and if it swallows what it claims, nobody
/// else.
void startTouches(TouchDelegate* delegate, bool swallows);
void stopTouches(TouchDelegate* delegate);
}

/*
 * Reaches the Director's dispatcher for callers that need no priority.
 */
#include "Engine/Input/Touches.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"

namespace engine
{
void startTouches(TouchDelegate* delegate, bool swallows)
{
    Director::instance()->getTouchDispatcher()->addTargetedDelegate(delegate, 0, swallows);
}

void stopTouches(TouchDelegate* delegate)
{
    Director::instance()->getTouchDispatcher()->removeDelegate(delegate);
}

void cancelTouches()
{
    TouchDispatcher& touches = *Director::instance()->getTouchDispatcher();
    const bool isDispatching = touches.isDispatchEvents();
    // Switching off marks held touches for cancelling, and the mark outlasts the next line, which
    // restores the former setting.
    touches.setDispatchEvents(false);
    touches.setDispatchEvents(isDispatching);
}
}

/*
 * Passes the switch for the keyboard state check on to the engine.
 */
#include "Game/Common/Util/InputUtil.h"

#include "Engine/Platform/Surface.h"

void InputUtil::setEnableKeyboardStateCheck(bool enabled)
{
    engine::setEnableKeyboardStateCheck(enabled);
}

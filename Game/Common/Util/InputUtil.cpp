#include "Game/Common/Util/InputUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void InputUtil::setEnableKeyboardStateCheck(bool)
{
    NOT_BUILT_YET;
}

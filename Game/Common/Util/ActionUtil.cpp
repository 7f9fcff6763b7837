#include "Game/Common/Util/ActionUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Action* ActionUtil::runShakeAction(engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

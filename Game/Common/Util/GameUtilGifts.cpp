/*
 * Gives GameUtil's gift functions the definitions that their addresses in the script bindings need
 * in order to link.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameUtil::sendGiftWithMessage(const char*, const char*, const char*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::sendGiftWithGiftType(engine::Array*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::getGiftHistoryWithScriptHandler(const char*, int)
{
    NOT_BUILT_YET;
}

/*
 * Answers both forms of createAction, one taking area data with two strings and the other a web
 * service, with null.
 */
#include "Game/GameState/QMGameStateManager.h"

#include "Engine/Platform/NotBuiltYet.h"

QMAction* QMGameStateManager::createAction(AreaData*, const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is null, so a caller has to test it before following the pointer.
QMAction* QMGameStateManager::createAction(CWebService*)
{
    NOT_BUILT_YET;
    return nullptr;
}

/*
 * Hands out one shared QMGameStateUtil, while its three JSON functions leave the rapidjson objects
 * passed to them unchanged.
 */
#include "Game/GameState/QMGameStateUtil.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

QMGameStateUtil* QMGameStateUtil::instance()
{
    // Built on the first call, and C++ lets only one thread do it. Later calls reach the same
    // holder.
    static Zentik::Lasting<QMGameStateUtil> one;
    return one.get();
}

void QMGameStateUtil::makeActionsJSON(const std::deque<QMAction*>&, rapidjson::Document&)
{
    NOT_BUILT_YET;
}

// A free function, not a member, so calling it needs no QMGameStateUtil object.
void makeDataParam(rapidjson::Document&, rapidjson::Value&)
{
    NOT_BUILT_YET;
}

void makeDataActions(const std::deque<QMAction*>&, rapidjson::Document&, rapidjson::Value&)
{
    NOT_BUILT_YET;
}

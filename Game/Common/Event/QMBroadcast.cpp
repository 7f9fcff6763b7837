#include "Game/Common/Event/QMBroadcast.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMBroadcast::send(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}

void QMBroadcast::alwaysSendMsg(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}

void QMBroadcast::sendScriptCallback(const std::string&, int, engine::Object*)
{
    NOT_BUILT_YET;
}

#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Common/Scripting/CQMLuaService.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMLuaService::executeImageReadyCallBack(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeAddMoneyCallBack(int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeAddLevelCallback(int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeBarnProductChangedCallback(int, int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeSetFarmNameCallback(const std::string&)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeSetPowerCallback(int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeImageLoadFaildCallBack(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnTaskProgress(const QMEvent&)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnActivityProgress()
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnSheepOrderProgress(int, int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeVipPointsChangedCallBack()
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnAvatarMileStoneProgress(const QMEvent&)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeTokenChanged(int, int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeRandomDrop(int, int, int, engine::Node*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeLabBarnProductChangedCallback(int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnUseRainOnMap(float)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeDevelopPointChanged()
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnSubTaskProgressed(int, int, int, int, const std::string&)
{
    NOT_BUILT_YET;
}

void CQMLuaService::executeOnTaskCompleted(int, const std::string&)
{
    NOT_BUILT_YET;
}

void CQMLuaService::clear()
{
    NOT_BUILT_YET;
}

void CQMLuaService::reset()
{
    NOT_BUILT_YET;
}

void CQMLuaService::resetLuaData()
{
    NOT_BUILT_YET;
}

void CQMLuaService::postOpenState()
{
    NOT_BUILT_YET;
}

void CQMLuaService::logPerfStart(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::logPerfStop(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::onLuaError(const char*)
{
    NOT_BUILT_YET;
}

int64_t CQMLuaService::stringToInt64(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

engine::String* CQMLuaService::int64ToCCString(int64_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

int64_t CQMLuaService::addInt64(int64_t, int64_t)
{
    NOT_BUILT_YET;
    return 0;
}

void CQMLuaService::syncRequest(LuaSyncService*)
{
    NOT_BUILT_YET;
}

void CQMLuaService::processWaitingPost()
{
    NOT_BUILT_YET;
}

void CQMLuaService::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

void CQMLuaService::onServiceProcessEnd(LuaSyncService*)
{
    NOT_BUILT_YET;
}

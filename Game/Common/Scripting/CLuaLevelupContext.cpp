/*
 * Ties the level context of a scripted object to its controller and gives it a configuration of
 * its own as soon as it is made. The controller is kept as a plain pointer, which doesn't keep it
 * alive.
 */
#include "Game/Common/Scripting/CLuaLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CLuaConfig::CLuaConfig(CLuaLevelupContext*)
{
    setConfigInt(false);
}

engine::Dictionary* CLuaConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CLuaLevelupContext::CLuaLevelupContext(CLuaLevelupController* controller) : m_controller(controller)
{
    m_config = engine::Ref<CLevelupConfig>::adopt(new CLuaConfig(this));
}

void CLuaLevelupContext::parseLevelupConfig(const char*, int)
{
    NOT_BUILT_YET;
}

void CLuaLevelupContext::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

int CLuaLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CLuaLevelupContext::updateObtainedInfo()
{
    NOT_BUILT_YET;
}

void CLuaLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

/*
 * Holds the level-up state of one guest centre on top of the common CLevelupContext and opens it
 * to scripts. levelup() clears the gathered data and leaves the rest to the callback. The side
 * chosen in updateObtainedInfo() is remembered for isOtherSide().
 */
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

CNpcSystemLevelupContext::CNpcSystemLevelupContext()
{
    m_config->setConfigInt(false);
}

void CNpcSystemLevelupContext::levelup()
{
    // Cleared before the callback, so that whatever onLevelup() starts already finds the data
    // empty.
    clearLevelUpData();
    if (m_dummyAreaBase && m_callback)
        m_callback->onLevelup();
}

void CNpcSystemLevelupContext::updateObtainedInfo(bool limited)
{
    // Has to be set before the refresh, which would otherwise use the side of the previous call.
    // It also stays set for later refreshes without an argument.
    m_isLimited = limited;
    updateObtainedInfo();
}

static const auto binding =
    engine::ScriptClass<CNpcSystemLevelupContext, CLevelupContext>("Game", "CNpcSystemLevelupContext")
        .method("parseLevelupData", engine::overload<const char*, int>(&CNpcSystemLevelupContext::parseLevelupData))
        .method("parseLevelupConfig", engine::overload<const char*, int>(&CNpcSystemLevelupContext::parseLevelupConfig))
        .method("getObtainedMaterial", &CNpcSystemLevelupContext::getObtainedMaterial)
        .method("itemConsumedInLevelUp", &CNpcSystemLevelupContext::itemConsumedInLevelUp)
        .method("addLevelupData", &CNpcSystemLevelupContext::addLevelupData)
        .method("updateAreaBase", &CNpcSystemLevelupContext::updateAreaBase);

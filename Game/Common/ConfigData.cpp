/*
 * Sets up and tears down the settings object, and answers the lookups that need more than a plain
 * read: switches that default to on, and the disabled-action search.
 */
#include "Game/Common/ConfigData.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"

#include <algorithm>

ConfigData::ConfigData() : m_kitchenConfig(new KitchenConfig)
{
    loadNotificationSwitches();
}

// Defined here because deleting m_kitchenConfig needs the full KitchenConfig type.
ConfigData::~ConfigData()
{
    engine::UserDefaults::instance()->flush();
}

// A missing property gives true; a present one gives its own value.
bool ConfigData::isOnUnlessTold(const char* name) const
{
    return !getPropertyByName(name) || getBoolValue(name);
}

bool ConfigData::getIsSnowAccEnabled() const
{
    return isOnUnlessTold("snow_acc");
}

bool ConfigData::getIsQuickLoad() const
{
    return isOnUnlessTold("quickLoad");
}

bool ConfigData::getIsTextureSetEnable() const
{
    return isOnUnlessTold("txt_set");
}

bool ConfigData::hasOGDisabledActions(const std::string& action) const
{
    return std::ranges::find(m_ogDisabledActions, action) != m_ogDisabledActions.end();
}

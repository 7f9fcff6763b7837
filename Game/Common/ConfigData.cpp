#include "Game/Common/ConfigData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Kitchen/KitchenConfig.h"

ConfigData::ConfigData() : m_kitchenConfig(new KitchenConfig) {}

ConfigData::~ConfigData() = default;

void ConfigData::initialize()
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsSnowAccEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

bool ConfigData::getIsQuickLoad() const
{
    NOT_BUILT_YET;
    return false;
}

bool ConfigData::getIsTextureSetEnable() const
{
    NOT_BUILT_YET;
    return false;
}

bool ConfigData::hasOGDisabledActions(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

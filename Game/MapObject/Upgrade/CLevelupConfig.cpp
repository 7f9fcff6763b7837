/*
 * Holds the settings of each level in a dictionary that is made with the object. Lookups give
 * nullptr and the count is 0, so a caller must allow for a level without settings.
 */
#include "Game/MapObject/Upgrade/CLevelupConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

CLevelupConfig::CLevelupConfig() : m_levels(engine::Dictionary::create()) {}

CLevelupConfig::~CLevelupConfig() = default;

void CLevelupConfig::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

engine::Dictionary* CLevelupConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLevelupConfig::addConfig(int, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

engine::Dictionary* CLevelupConfig::getConfig(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLevelupConfig::clear()
{
    NOT_BUILT_YET;
}

int CLevelupConfig::getLevelupCount() const
{
    NOT_BUILT_YET;
    return 0;
}

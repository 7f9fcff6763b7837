/*
 * Holds what an upgrade works with: the level settings and the data of the upgrade under way. Both
 * are made in the constructor, and getLevelupConfig() hands out the first. The checks answer false
 * and the lookups give 0 or nullptr.
 */
#include "Game/MapObject/Upgrade/CLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/Upgrade/CLevelupConfig.h"
#include "Game/MapObject/Upgrade/CLevelupDummyAreaBase.h"

// Both fields are filled before the body runs, so a new context already has a settings object and
// a dictionary. Creating the settings needs the full CLevelupConfig type.
CLevelupContext::CLevelupContext()
    : m_config(engine::Ref<CLevelupConfig>::adopt(new CLevelupConfig)), m_levelupData(engine::Dictionary::create())
{
}

CLevelupContext::~CLevelupContext() = default;

void CLevelupContext::levelup()
{
    NOT_BUILT_YET;
}

void CLevelupContext::parseLevelupData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CLevelupContext::parseLevelupConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int CLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Dictionary* CLevelupContext::getObtainedMaterial()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

void CLevelupContext::clear()
{
    NOT_BUILT_YET;
}

void CLevelupContext::clearLevelUpData()
{
    NOT_BUILT_YET;
}

CLevelupDummyAreaBase* CLevelupContext::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLevelupContext::checkWillLevelup() const
{
    NOT_BUILT_YET;
    return false;
}

bool CLevelupContext::canLevelup() const
{
    NOT_BUILT_YET;
    return false;
}

int CLevelupContext::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

CLevelupConfig* CLevelupContext::getLevelupConfig() const
{
    // The pointer is borrowed: m_config keeps the reference, so callers must not delete it.
    return m_config.get();
}

engine::Dictionary* CLevelupContext::getLevelupConfigByLevel(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

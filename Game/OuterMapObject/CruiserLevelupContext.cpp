/*
 * Prepares the level-up context of the cruiser by giving it a CruiserLevelUpConfig. The other
 * members are the NOT_BUILT_YET macro, with 0, false, null or an empty string after it where a
 * result is due.
 */
#include "Game/OuterMapObject/CruiserLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Dictionary* CruiserLevelUpConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CruiserLevelupContext::CruiserLevelupContext()
{
    // Puts the cruiser's own kind of config behind the general CLevelupConfig reference. The
    // setting on the next line belongs to this object, so replacing m_config later would need the
    // setting to be made again.
    m_config = engine::Ref<CLevelupConfig>::adopt(new CruiserLevelUpConfig);
    m_config->setConfigInt(false);
}

int CruiserLevelupContext::getLevel()
{
    NOT_BUILT_YET;
    return 0;
}

int CruiserLevelupContext::getOrderNumByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

const std::vector<int>* CruiserLevelupContext::unlockComponentsOnLevel(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CruiserLevelupContext::getChangableComponentsByLevel(int, std::vector<int>&) const
{
    NOT_BUILT_YET;
}

std::string CruiserLevelupContext::getLevelupRewardDesc() const
{
    NOT_BUILT_YET;
    return {};
}

bool CruiserLevelupContext::parseLevelRewardData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void CruiserLevelupContext::parseLevelupData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int CruiserLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CruiserLevelupContext::updateObtainedInfo()
{
    NOT_BUILT_YET;
}

void CruiserLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

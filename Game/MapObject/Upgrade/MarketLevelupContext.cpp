/*
 * Sets up the level-up data of the market. A MarketLevelupContext remembers which of two kinds it
 * is and creates its own MarketLevelUpConfig on construction, so the config is in place before any
 * other method can run. The remaining methods are the NOT_BUILT_YET marker with a null or 0
 * result.
 */
#include "Game/MapObject/Upgrade/MarketLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"

MarketLevelUpConfig::MarketLevelUpConfig()
{
    // Set during construction, so a new config starts with this switched off and no caller has to
    // do it.
    setConfigInt(false);
}

engine::Dictionary* MarketLevelUpConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    // Null, so a caller must test the result before using it as a dictionary.
    return nullptr;
}

MarketLevelupContext::MarketLevelupContext(bool normal) : m_isNormal(normal)
{
    // adopt() takes over the object that new has just made, so no separate release is needed. The
    // config is stored under its base type CLevelupConfig.
    m_config = engine::Ref<CLevelupConfig>::adopt(new MarketLevelUpConfig);
}

void MarketLevelupContext::parseLevelupData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int MarketLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void MarketLevelupContext::updateObtainedInfo()
{
    NOT_BUILT_YET;
}

void MarketLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

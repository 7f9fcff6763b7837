/*
 * Prepares the level-up context that the pet house and the pet slots each create for themselves.
 * Its constructor gives it a CPetLevelupConfig, so the general level-up code works with the pet
 * version of the requirements.
 */
#include "Game/OuterMapObject/CPetSystemLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Dictionary* CPetLevelupConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CPetSystemLevelupContext::CPetSystemLevelupContext()
{
    // The reference is typed for the base class but holds a CPetLevelupConfig, so a virtual call
    // to createOneLevelConfigDict() through m_config reaches the override above. The assignment
    // has to come before the next line, which already works on the new object.
    m_config = engine::Ref<CLevelupConfig>::adopt(new CPetLevelupConfig);
    m_config->setConfigInt(false);
}

void CPetSystemLevelupContext::parseLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetSystemLevelupContext::parseLevelupConfig(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetSystemLevelupContext::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

std::string CPetSystemLevelupContext::getLevelupRewardDesc() const
{
    NOT_BUILT_YET;
    return {};
}

int CPetSystemLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CPetSystemLevelupContext::updateObtainedInfo()
{
    NOT_BUILT_YET;
}

void CPetSystemLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

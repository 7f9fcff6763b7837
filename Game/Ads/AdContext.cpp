/*
 * Serves the reminder count and the rewards of video ads, which are looked up by a string key.
 * Nothing is stored by addAdReward, so both getters give 0 for every key.
 */
#include "Game/Ads/AdContext.h"

#include "Engine/Platform/NotBuiltYet.h"

// Does not call reset, so the two have to be kept in step separately.
AdContext::AdContext()
{
    NOT_BUILT_YET;
}

void AdContext::reset()
{
    NOT_BUILT_YET;
}

void AdContext::setCurrentRemindTimes(int)
{
    NOT_BUILT_YET;
}

void AdContext::onReminded()
{
    NOT_BUILT_YET;
}

// The two numbers have the same type, so swapping them compiles without a warning.
void AdContext::addAdReward(const std::string&, int, int)
{
    NOT_BUILT_YET;
}

int AdContext::getRewardTicketId(const std::string&) const
{
    NOT_BUILT_YET;
    return 0;
}

int AdContext::getRewardCount(const std::string&) const
{
    NOT_BUILT_YET;
    return 0;
}

/*
 * Defines the reward's accessors and its helper functions. Each body runs NOT_BUILT_YET and then
 * answers as an empty reward would: 0 for amounts, an empty text, false, or an empty map. The
 * setters drop their argument, so the getters answer the same before and after them.
 */
#include "Game/Task/Reward/RewardsData.h"

#include "Engine/Platform/NotBuiltYet.h"

RewardsData::RewardsData(int)
{
    NOT_BUILT_YET;
}

int RewardsData::getCoins() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setCoins(int)
{
    NOT_BUILT_YET;
}

int RewardsData::getExperience() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setExperience(int)
{
    NOT_BUILT_YET;
}

int RewardsData::getOP() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setOP(int)
{
    NOT_BUILT_YET;
}

// The premium currency, not to be confused with the order points below, which have a getter and
// setter of their own.
int RewardsData::getRewardPoints() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setRewardPoints(int)
{
    NOT_BUILT_YET;
}

// The order points have neither a key in rewardKeys nor a step in the reward chain; the same holds
// for the essence and the clean tickets.
int RewardsData::getOrderPoints() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setOrderPoints(int)
{
    NOT_BUILT_YET;
}

int RewardsData::getGas() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setGas(int)
{
    NOT_BUILT_YET;
}

int RewardsData::getPower() const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::setPower(int)
{
    NOT_BUILT_YET;
}

// From here on the amounts have getters only: RewardsData itself offers no setter for them.
int RewardsData::getFertilizer() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getSuperFertilizer() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getWateringCan() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getSuperWateringCan() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getGreenMystoken() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getYellowMystoken() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getBlueMystoken() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getPurpleMystoken() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getNormalSaw() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getSuperSaw() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getDevelopPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getEssence() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getFluid() const
{
    NOT_BUILT_YET;
    return 0;
}

int RewardsData::getCleanTicket() const
{
    NOT_BUILT_YET;
    return 0;
}

// The text is a string literal and never null, so it can be read at once and must not be freed.
const char* RewardsData::getDescription() const
{
    NOT_BUILT_YET;
    return "";
}

bool RewardsData::getWillShare() const
{
    NOT_BUILT_YET;
    return false;
}

// The map is a local static, because a reference to an ordinary local would dangle once the call
// returns. All rewards share this one empty map, and it outlives them.
const std::map<int, int>& RewardsData::getItems()
{
    NOT_BUILT_YET;
    static std::map<int, int> none;
    return none;
}

// Leaves id and count as the caller set them, so read them only when the result is above 0.
int RewardsData::getItemsId(int&, int&) const
{
    NOT_BUILT_YET;
    return 0;
}

void RewardsData::addRewards()
{
    NOT_BUILT_YET;
}

// On false neither id nor count is written; give them a value first if they are read regardless of
// the result.
bool parseItems(const char*, int&, int&)
{
    NOT_BUILT_YET;
    return false;
}

// Leaves the map as it was, so entries that a caller has already gathered stay in it.
void getAllRewardFromData(RewardsData*, std::map<std::string, int>&)
{
    NOT_BUILT_YET;
}

/*
 * Holds the level-up methods of AirShipTrigger, kept apart from its flight and click methods but
 * sharing the same class and header. The bodies go through NOT_BUILT_YET, and those with a result
 * then return false, 0 or an empty string. The level-up context itself is created in the
 * constructor in AirShipTrigger.cpp.
 */
#include "Game/OuterMapObject/AirShipTrigger.h"

#include "Engine/Platform/NotBuiltYet.h"

void AirShipTrigger::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int AirShipTrigger::getCurrentLevel()
{
    NOT_BUILT_YET;
    return 0;
}

void AirShipTrigger::tryLevelup()
{
    NOT_BUILT_YET;
}

bool AirShipTrigger::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipTrigger::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipTrigger::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipTrigger::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// The number of arguments picks the overload: two ints go to the version above, and a further bool
// comes here. Neither calls the other.
bool AirShipTrigger::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipTrigger::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void AirShipTrigger::onLevelup()
{
    NOT_BUILT_YET;
}

int AirShipTrigger::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string AirShipTrigger::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string AirShipTrigger::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string AirShipTrigger::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

bool AirShipTrigger::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

/*
 * Holds the controller's level-up side: paying for items, raising the level and supplying texts
 * for the level-up view. The spending methods report false and itemConsumedInLevelUp gives 0, so
 * no cost is recorded, and the text getters return empty strings.
 */
#include "Game/BatchProduction/CBatchProducingController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CBatchProducingController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// An overload with one more bool. Giving that bool a default value would make calls with two
// arguments ambiguous.
bool CBatchProducingController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingController::onLevelup()
{
    NOT_BUILT_YET;
}

int CBatchProducingController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The braces build an empty std::string, not a null one, so c_str() on the result is valid.
std::string CBatchProducingController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CBatchProducingController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CBatchProducingController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

// False reports the feature as locked, in agreement with isUnlocked in the context.
bool CBatchProducingController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

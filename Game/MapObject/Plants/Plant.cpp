/*
 * Forms the layer between AreaBase and the two kinds of plant built on it, Seed and Tree. The area
 * record passes from their constructors through Plant to AreaBase, which is built first. Calls
 * come in for harvesting, fertilising, touch and progress, and the queries here give neutral
 * answers: false, 0, null or a default point. Seed and Tree define many of these methods again
 * with the same parameters, so a changed signature has to be changed there as well.
 */
#include "Game/MapObject/Plants/Plant.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// AreaBase is complete before this body runs, but the Seed or Tree part is not built yet. A
// virtual call made from here would therefore not reach a version defined in those classes.
Plant::Plant(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

Plant::~Plant() = default;

void Plant::fertilizeNeigborPlant()
{
    NOT_BUILT_YET;
}

void Plant::fertilizeNeigborPlantWithItem(bool, float)
{
    NOT_BUILT_YET;
}

void Plant::pollinate(MakerUI*)
{
    NOT_BUILT_YET;
}

void Plant::harvest()
{
    NOT_BUILT_YET;
}

// Null is a possible answer, so a caller has to test the pointer before using it.
BubbleAboveArea* Plant::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Plant::fertilizeNormal()
{
    NOT_BUILT_YET;
}

void Plant::fertilizeSuper()
{
    NOT_BUILT_YET;
}

bool Plant::isNeedFertilize()
{
    NOT_BUILT_YET;
    return false;
}

void Plant::onTouchMoved(const AreaItem*)
{
    NOT_BUILT_YET;
}

void Plant::onTouchBegan(const AreaItem*)
{
    NOT_BUILT_YET;
}

int Plant::onTouchEnded(const AreaItem*)
{
    NOT_BUILT_YET;
    return 0;
}

// The Point is returned by value, which needs its full definition and is why Geometry.h is
// included. The empty braces give a default-made Point.
engine::Point Plant::getStatusPosition()
{
    NOT_BUILT_YET;
    return {};
}

int Plant::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

int Plant::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int Plant::remainingLimitedProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

void Plant::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

bool Plant::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Plant::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Plant::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The result is an int and not a bool: 0 reads as false in a condition, but a comparison with true
// would match 1 and no other value.
int Plant::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void Plant::cleanBubble()
{
    NOT_BUILT_YET;
}

void Plant::AreaOnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void Plant::addWebParamsIfInGreenHouse(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

bool Plant::check()
{
    NOT_BUILT_YET;
    return false;
}

void Plant::animateNeighborActivityRewards()
{
    NOT_BUILT_YET;
}

void Plant::cleanNeighborFertilizeData()
{
    NOT_BUILT_YET;
}

void Plant::addCleanPlayerImage(PlayerData*)
{
    NOT_BUILT_YET;
}

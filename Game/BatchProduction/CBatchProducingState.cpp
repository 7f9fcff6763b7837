/*
 * Definitions for one production batch: its identity, machine, products, times and costs. Apart
 * from the defaulted destructor, each body runs the NOT_BUILT_YET macro, and those with a result
 * then return a neutral one: null, false, zero or an empty list. No function here reads its
 * arguments or calls another, so the results don't depend on the order of calls.
 */
#include "Game/BatchProduction/CBatchProducingState.h"

#include "Engine/Platform/NotBuiltYet.h"

CBatchProducingState::CBatchProducingState()
{
    NOT_BUILT_YET;
}

// Defaulted, so nothing beyond the members' and bases' own cleanup happens when a batch is
// destroyed.
CBatchProducingState::~CBatchProducingState() = default;

engine::String* CBatchProducingState::getId() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBatchProducingState::setId(engine::String*)
{
    NOT_BUILT_YET;
}

// The parameter is 64 bits wide, as in setMachineStoredTime, while the time getters below return a
// plain int.
void CBatchProducingState::setStartTime(int64_t)
{
    NOT_BUILT_YET;
}

// Null is a regular answer according to the header, so a caller has to test the result before
// using it.
AreaBase* CBatchProducingState::getAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBatchProducingState::setAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

bool CBatchProducingState::isMatch(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

int CBatchProducingState::calculateCollectInTime()
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getProductIdByProductIndex(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getProductIndexByProductId(int, StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getProductsCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The list is returned by value and is empty, so a loop over it runs zero times. Code that takes
// the first element has to check for that.
std::vector<int> CBatchProducingState::getAllProducts()
{
    NOT_BUILT_YET;
    return {};
}

int CBatchProducingState::getRawMaterialsCount()
{
    NOT_BUILT_YET;
    return 0;
}

std::vector<int> CBatchProducingState::getRawMaterialsByIndex(int)
{
    NOT_BUILT_YET;
    return {};
}

// The vector comes by non-const reference, yet it keeps whatever the caller put in it.
int CBatchProducingState::getMaxPossibleProductCount(int, std::vector<int>&)
{
    NOT_BUILT_YET;
    return 0;
}

// Total, produced and remaining time agree with each other at 0. A caller that divides by the
// total has to guard against zero.
int CBatchProducingState::getTotalTime()
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getProducedTime()
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getRemainingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

float CBatchProducingState::getProgressPercentage()
{
    NOT_BUILT_YET;
    // The integer 0 converts to 0.0f.
    return 0;
}

int CBatchProducingState::getUnitOPCost()
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getOPCost()
{
    NOT_BUILT_YET;
    return 0;
}

int CBatchProducingState::getQuickFinishOPCost()
{
    NOT_BUILT_YET;
    return 0;
}

void CBatchProducingState::checkMachineInWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingState::onMachineMoveIntoWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingState::onMachineMoveOutWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingState::setMachineStoredTime(int64_t)
{
    NOT_BUILT_YET;
}

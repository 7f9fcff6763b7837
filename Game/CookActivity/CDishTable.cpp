/*
 * Defines a building on top of ConstructableBuilding, with one static CANeighborData that its
 * instances share. Apart from the defaulted destructor, each body consists of NOT_BUILT_YET, and
 * the functions with a result then return an empty one: null, false, 0 or a default-constructed
 * handler. Callers of create() and getInstanceIfExist() have to accept null.
 */
#include "Game/CookActivity/CDishTable.h"

#include "Engine/Platform/NotBuiltYet.h"

// Static storage is zeroed before the constructor runs clear(), so the flag starts as false and
// the numbers as 0 even where clear() leaves them alone.
CANeighborData CDishTable::sm_neighborData;

CDishTable* CDishTable::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CDishTable* CDishTable::getInstanceIfExist()
{
    NOT_BUILT_YET;
    return nullptr;
}

CDishTable::CDishTable(AreaData* record) : ConstructableBuilding(record)
{
    NOT_BUILT_YET;
}

CDishTable::~CDishTable() = default;

bool CDishTable::init()
{
    NOT_BUILT_YET;
    return false;
}

void CDishTable::onEnter()
{
    NOT_BUILT_YET;
}

void CDishTable::onExit()
{
    NOT_BUILT_YET;
}

void CDishTable::onTappedInNeighbor()
{
    NOT_BUILT_YET;
}

void CDishTable::onTappedInHome()
{
    NOT_BUILT_YET;
}

void CDishTable::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

bool CDishTable::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CDishTable::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CDishTable::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

int CDishTable::updateStatus()
{
    NOT_BUILT_YET;
    return 0;
}

void CDishTable::requestUpdate(const char*)
{
    NOT_BUILT_YET;
}

void CDishTable::onRequestUpdateDone(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool CDishTable::checkAndShowErrorMsg(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void CDishTable::onEatNeighborDishFinished()
{
    NOT_BUILT_YET;
}

void CDishTable::getRewarList(std::vector<CollectRewardData>&)
{
    NOT_BUILT_YET;
}

void CDishTable::onBubbleTouched(engine::Object*)
{
    NOT_BUILT_YET;
}

void CDishTable::showNewStageTag(bool)
{
    NOT_BUILT_YET;
}

void CDishTable::preloadUI(float)
{
    NOT_BUILT_YET;
}

void CDishTable::internalOpenUI(float)
{
    NOT_BUILT_YET;
}

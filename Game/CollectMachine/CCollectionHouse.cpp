/*
 * Serves one shared gallery building and answers its scene, touch and progress calls with
 * constants. The registering half of the class has its own source file, and both halves work on
 * the same object.
 */
#include "Game/CollectMachine/CCollectionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CCollectionHouse* CCollectionHouse::sharedInstance()
{
    // One static holder serves all calls, so callers share the same building and must not delete
    // the pointer.
    static Zentik::Lasting<CCollectionHouse> one;
    return one.get();
}

// Register mode is already off here, through the default in the class.
CCollectionHouse::CCollectionHouse()
{
    NOT_BUILT_YET;
}

CCollectionHouse::~CCollectionHouse() = default;

bool CCollectionHouse::init()
{
    NOT_BUILT_YET;
    return false;
}

void CCollectionHouse::onEnter()
{
    NOT_BUILT_YET;
}

void CCollectionHouse::onExit()
{
    NOT_BUILT_YET;
}

// By the usual ccTouch convention, false leaves the touch unclaimed.
bool CCollectionHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectionHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCollectionHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CCollectionHouse::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectionHouse::openUI()
{
    NOT_BUILT_YET;
}

double CCollectionHouse::getProgressPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int CCollectionHouse::getRemainingTime()
{
    NOT_BUILT_YET;
    return 0;
}

void CCollectionHouse::onTappedInNeighbor()
{
    NOT_BUILT_YET;
}

void CCollectionHouse::onTappedInHome()
{
    NOT_BUILT_YET;
}

void CCollectionHouse::refreshStatus()
{
    NOT_BUILT_YET;
}

void CCollectionHouse::focusAndUpgradeBuilding()
{
    NOT_BUILT_YET;
}

// The data object is not read or kept, so it may be released after the call.
void CCollectionHouse::parseNeighborData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

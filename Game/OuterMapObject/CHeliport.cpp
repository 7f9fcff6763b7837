/*
 * Gives access to one shared CHeliport through sharedInstance(). The other members, apart from the
 * defaulted destructor, consist of the NOT_BUILT_YET macro, followed by a plain false where a
 * result is due.
 */
#include "Game/OuterMapObject/CHeliport.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/OuterMapObject/OrderRequest.h"
#include "Library/Util/Lasting.h"

CHeliport* CHeliport::sharedInstance()
{
    // A function-local static is constructed when control first reaches it, and C++ makes that
    // construction happen once even if several threads arrive together. Later calls skip the
    // construction and get their pointer from the same holder, so state set through one caller's
    // pointer is seen by the others.
    static Zentik::Lasting<CHeliport> one;
    return one.get();
}

void CHeliport::purgeInstance()
{
    NOT_BUILT_YET;
}

CHeliport::~CHeliport() = default;

bool CHeliport::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CHeliport::initSkin()
{
    NOT_BUILT_YET;
    return false;
}

void CHeliport::updateHeliport(int)
{
    NOT_BUILT_YET;
}

bool CHeliport::isLocked()
{
    NOT_BUILT_YET;
    return false;
}

void CHeliport::setBindingTile(int)
{
    NOT_BUILT_YET;
}

bool CHeliport::openHeliport()
{
    NOT_BUILT_YET;
    return false;
}

bool CHeliport::clickInGuide(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void CHeliport::playStatusAnimation()
{
    NOT_BUILT_YET;
}

void CHeliport::createHelicopter()
{
    NOT_BUILT_YET;
}

void CHeliport::helicopterCome()
{
    NOT_BUILT_YET;
}

void CHeliport::helicopterOff()
{
    NOT_BUILT_YET;
}

void CHeliport::removeHelicopter()
{
    NOT_BUILT_YET;
}

void CHeliport::requestGetNewOrder(int, int)
{
    NOT_BUILT_YET;
}

void CHeliport::requestFinishOrder(int)
{
    NOT_BUILT_YET;
}

void CHeliport::requestCancelOrder(int)
{
    NOT_BUILT_YET;
}

void CHeliport::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

void CHeliport::onEnter()
{
    NOT_BUILT_YET;
}

void CHeliport::onExit()
{
    NOT_BUILT_YET;
}

void CHeliport::setHide(bool)
{
    NOT_BUILT_YET;
}

bool CHeliport::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

bool CHeliport::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool CHeliport::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool CHeliport::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void CHeliport::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void CHeliport::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void CHeliport::onFeatureUnlock()
{
    NOT_BUILT_YET;
}

void CHeliport::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CHeliport::sendOrderRequest(HELI_ORDER_REQUEST_TYPE, int, int)
{
    NOT_BUILT_YET;
}

void CHeliport::getReward()
{
    NOT_BUILT_YET;
}

void CHeliport::scheduleUpdateAirport()
{
    NOT_BUILT_YET;
}

void CHeliport::unscheduleUpdateAirport()
{
    NOT_BUILT_YET;
}

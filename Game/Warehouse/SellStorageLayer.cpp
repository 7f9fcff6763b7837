/*
 * Gives the members of SellStorageLayer bodies that run the NOT_BUILT_YET marker and, where a
 * result is due, return false or 0. The bodies do not call one another, and the arguments are
 * unnamed, so neither the StoreData nor the AreaBase handed in is kept. The destructor is the
 * exception: it is defaulted and carries no marker.
 */
#include "Game/Warehouse/SellStorageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

SellStorageLayer::SellStorageLayer()
{
    NOT_BUILT_YET;
}

SellStorageLayer::~SellStorageLayer() = default;

void SellStorageLayer::setStoreData(StoreData*)
{
    NOT_BUILT_YET;
}

void SellStorageLayer::setAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

// False is the failure answer of an init method, so a caller has to test it before using the
// layer.
bool SellStorageLayer::init(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void SellStorageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::onExit()
{
    NOT_BUILT_YET;
}

bool SellStorageLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SellStorageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SellStorageLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool SellStorageLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void SellStorageLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// The 0 is a plain constant: it does not depend on what was passed to setStoreData or init.
int SellStorageLayer::getSellPrice()
{
    NOT_BUILT_YET;
    return 0;
}

void SellStorageLayer::updatePrice()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::doSell()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::onClose()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void SellStorageLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void SellStorageLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void SellStorageLayer::finishedShow()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::hideFinished()
{
    NOT_BUILT_YET;
}

void SellStorageLayer::onCoinFlyFinish()
{
    NOT_BUILT_YET;
}

/*
 * Answers calls with fixed results: apart from the defaulted destructor, the methods here consist
 * of the NOT_BUILT_YET marker and, where a value is due, a null, false or zero. They read and
 * change no members, so the order of calls makes no difference to what they return.
 */
#include "Game/ProductionHouse/ProductionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

// The area data is ignored and the result is null, so a caller has to check it before use.
ProductionHouse* ProductionHouse::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ProductionHouse::inProducing()
{
    NOT_BUILT_YET;
    return false;
}

int ProductionHouse::getRemainingTime()
{
    NOT_BUILT_YET;
    return 0;
}

ProductionHouse::~ProductionHouse() = default;

// Returns false just as inProducing and producingFinished do, so the three answers together tell
// nothing about the state of a house.
bool ProductionHouse::noProducing()
{
    NOT_BUILT_YET;
    return false;
}

bool ProductionHouse::producingFinished()
{
    NOT_BUILT_YET;
    return false;
}

void ProductionHouse::startProducing()
{
    NOT_BUILT_YET;
}

void ProductionHouse::getProducingData()
{
    NOT_BUILT_YET;
}

void ProductionHouse::removeProducingData()
{
    NOT_BUILT_YET;
}

void ProductionHouse::updateProducingData()
{
    NOT_BUILT_YET;
}

void ProductionHouse::setQuickenStatus(bool)
{
    NOT_BUILT_YET;
}

void ProductionHouse::onEnter()
{
    NOT_BUILT_YET;
}

void ProductionHouse::onExit()
{
    NOT_BUILT_YET;
}

void ProductionHouse::openUI()
{
    NOT_BUILT_YET;
}

void ProductionHouse::update(bool)
{
    NOT_BUILT_YET;
}

void ProductionHouse::rotateObject()
{
    NOT_BUILT_YET;
}

void ProductionHouse::onMovedOutFromWarehouse()
{
    NOT_BUILT_YET;
}

// The result is false wherever the touch lies, as neither argument is looked at.
bool ProductionHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ProductionHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ProductionHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ProductionHouse::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

double ProductionHouse::getProgressPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int ProductionHouse::getOpForQuicken()
{
    NOT_BUILT_YET;
    return 0;
}

void ProductionHouse::onQuickenBarClicked()
{
    NOT_BUILT_YET;
}

void ProductionHouse::onProducingFinished()
{
    NOT_BUILT_YET;
}

void ProductionHouse::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void ProductionHouse::innerBlink(bool)
{
    NOT_BUILT_YET;
}

void ProductionHouse::showProducingStatusUI(bool)
{
    NOT_BUILT_YET;
}

void ProductionHouse::changeProducingStatusUI(bool)
{
    NOT_BUILT_YET;
}

void ProductionHouse::destroyProducingStatusUI()
{
    NOT_BUILT_YET;
}

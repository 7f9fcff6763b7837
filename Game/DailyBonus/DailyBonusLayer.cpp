/*
 * Defines the daily bonus panel and the free function isGotBonus(). Apart from the defaulted
 * destructor, each body runs the NOT_BUILT_YET marker. Those with a result then return false, null
 * or an empty string, and no argument is read.
 */
#include "Game/DailyBonus/DailyBonusLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

DailyBonusLayer::DailyBonusLayer()
{
    NOT_BUILT_YET;
}

DailyBonusLayer::~DailyBonusLayer() = default;

// The result is false for whatever node is passed, and the node itself is left untouched.
bool DailyBonusLayer::initWithNode(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusLayer::onEnter()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::onExit()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::afterShow()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::close()
{
    NOT_BUILT_YET;
}

bool DailyBonusLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

engine::MenuItem* DailyBonusLayer::getBtnOK() const
{
    NOT_BUILT_YET;
    // Callers have to test for null before they use the button.
    return nullptr;
}

void DailyBonusLayer::refreshDay(int)
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::refreshLayer()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::onShow()
{
    NOT_BUILT_YET;
}

bool DailyBonusLayer::tryToRenew()
{
    NOT_BUILT_YET;
    return false;
}

void DailyBonusLayer::getTodayReward(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::onTodayClaimed()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::show()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::hide()
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::afterHide()
{
    NOT_BUILT_YET;
}

// The name comes back empty and the point keeps the value the caller gave it.
std::string DailyBonusLayer::getIconNameByType(const std::string&, engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

void DailyBonusLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void DailyBonusLayer::onRemoveMaskLayer()
{
    NOT_BUILT_YET;
}

// A free function outside the class, so it has no access to a panel's state and can work only from
// its two numbers.
bool isGotBonus(int, int)
{
    NOT_BUILT_YET;
    return false;
}

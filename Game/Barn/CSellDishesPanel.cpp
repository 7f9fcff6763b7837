/*
 * Defines the panel for selling dishes: setup, rewards, number changes, touches, the sell button
 * and the script callback. The members are independent here, with no call from one to another.
 * Those with a result give null, false or an empty handler, and the arguments go unread.
 */
#include "Game/Barn/CSellDishesPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is the result, so check it before calling a setter on the panel.
CSellDishesPanel* CSellDishesPanel::create(engine::Array*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CSellDishesPanel::CSellDishesPanel()
{
    NOT_BUILT_YET;
}

CSellDishesPanel::~CSellDishesPanel() = default;

bool CSellDishesPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSellDishesPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::onExit()
{
    NOT_BUILT_YET;
}

// Separate from close, which is the name a CPanel is closed by; neither calls the other here.
void CSellDishesPanel::closeThis()
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::close()
{
    NOT_BUILT_YET;
}

bool CSellDishesPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The callback is an int, not a function pointer, as with setSelectHandler on CPartSelectPanel.
void CSellDishesPanel::setScriptCallback(int)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::addReward(int, int, const char*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setShowLeftArrow(bool)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool CSellDishesPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CSellDishesPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// {} makes a default handler, and it is the same for each name asked about.
engine::MenuHandler CSellDishesPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Compare the name by its characters, since equal text may sit at different addresses.
void CSellDishesPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setupDishes(engine::Array*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setSellNum(int)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::updateDishNums()
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::updateDishReward()
{
    NOT_BUILT_YET;
}

// The index is unsigned, so a negative one wraps: -1 becomes 4294967295 with 32 bits. One upper
// bound check therefore covers both ends. The same holds for setIcon and setRewardVisible.
void CSellDishesPanel::setRewardNum(unsigned int, int)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setIcon(unsigned int, engine::Sprite*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::setRewardVisible(unsigned int, bool)
{
    NOT_BUILT_YET;
}

// With false as the answer, a caller that asks first takes its path for nothing chosen.
bool CSellDishesPanel::hasDishChoosed() const
{
    NOT_BUILT_YET;
    return false;
}

void CSellDishesPanel::onButtonSell(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::executeScriptCallback(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void CSellDishesPanel::showBonusTip(engine::Touch*)
{
    NOT_BUILT_YET;
}

// Null, not an empty array, so check before iterating.
engine::Array* CSellDishesPanel::createTipNodes()
{
    NOT_BUILT_YET;
    return nullptr;
}

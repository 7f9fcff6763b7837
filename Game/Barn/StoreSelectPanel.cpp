/*
 * Covers the panel for setting a count between limits, with buttons, price label, icon and two
 * outlets for the result: a StoreCellMini delegate and a script callback given as an int. The
 * bodies hold NOT_BUILT_YET, so limits, current value and callbacks are not stored and the order
 * of the setters has no effect. Methods with a result give nullptr, false or a default handler.
 */
#include "Game/Barn/StoreSelectPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

// The three int parameters are easy to mix up, since the compiler accepts them in any order. The
// result is nullptr and needs a check.
StoreSelectPanel* StoreSelectPanel::create(ProduceData*, int, int, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreSelectPanel::StoreSelectPanel()
{
    NOT_BUILT_YET;
}

// Defaulted in this source, so members are destroyed where their full types can be seen.
StoreSelectPanel::~StoreSelectPanel() = default;

// A false result means that the panel must not be used as if it were set up.
bool StoreSelectPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void StoreSelectPanel::onEnter()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::onExit()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::closeThis()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::close()
{
    NOT_BUILT_YET;
}

// False leaves the back button to whoever asked.
bool StoreSelectPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The type is StoreCellMini itself and not an interface, so another kind of cell cannot receive
// the panel's result this way.
void StoreSelectPanel::setDelegate(StoreCellMini*)
{
    NOT_BUILT_YET;
}

// The callback is a plain int, so the compiler cannot tell it from a count or a limit.
void StoreSelectPanel::setScriptCallback(int)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setProduceData(ProduceData*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setMaxValue(int)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setMinValue(int)
{
    NOT_BUILT_YET;
}

// The limits come in through setMaxValue and setMinValue, so this call cannot judge the range from
// its own arguments.
void StoreSelectPanel::setCurValue(int, bool)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::updateAllNums()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::hideAddMenuItem()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::addArrowToSellButton()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setShowLeftArrow(bool)
{
    NOT_BUILT_YET;
}

// An unclaimed touch: under cocos2d rules neither ccTouchMoved nor ccTouchEnded comes after it.
bool StoreSelectPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void StoreSelectPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Returns a default-built handler for any name, so no button is tied to onCloseButton,
// onButtonSell, onButtonAdd or onButtonChangeSelNum through this call.
engine::MenuHandler StoreSelectPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void StoreSelectPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::onCloseButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::onButtonSell(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::onButtonAdd(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::onButtonChangeSelNum(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::updatePrice()
{
    NOT_BUILT_YET;
}

void StoreSelectPanel::updateLabelMax()
{
    NOT_BUILT_YET;
}

// Passes back no result, so the caller cannot learn from it whether a script ran.
void StoreSelectPanel::excuteScriptCallback(int, int)
{
    NOT_BUILT_YET;
}

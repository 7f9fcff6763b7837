/*
 * Covers the panel for picking an amount of one product: creation, touches, slider, price, icon
 * and closing. The bodies hold NOT_BUILT_YET, with nullptr or false where a result is due, so the
 * setters leave no trace and may run in any order. What a caller has to watch are the null from
 * create and the two forms of setIconImage.
 */
#include "Game/Barn/StorePanelLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/SceneType.h"

// Returns nullptr for any product and limits. Two int, two string and two bool parameters stand
// side by side, so the compiler will not notice if a pair is swapped.
StorePanelLayer* StorePanelLayer::create(ProduceData*, int, int, const char*, const char*, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

StorePanelLayer::StorePanelLayer()
{
    NOT_BUILT_YET;
}

// Defaulted out of line, which lets the class keep pointers to types that only this source needs
// in full.
StorePanelLayer::~StorePanelLayer() = default;

bool StorePanelLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void StorePanelLayer::onEnter()
{
    NOT_BUILT_YET;
}

void StorePanelLayer::onExit()
{
    NOT_BUILT_YET;
}

// Declines the touch, so by the cocos2d convention no move or end follows for it.
bool StorePanelLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void StorePanelLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

// False tells the caller that the panel did not take the back button.
bool StorePanelLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void StorePanelLayer::setProduceData(ProduceData*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setSlideMax(int)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setSlideValue(int)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::checkoutRareSeedLimitValue()
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setButtonText(const char*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setButtonScheme(MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setTradePrice(int)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::UpdatePrice()
{
    NOT_BUILT_YET;
}

// This overload and the one for a sprite both take a pointer, so a bare setIconImage(nullptr) is
// ambiguous and does not compile. Cast the null to the wanted type.
void StorePanelLayer::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::setIconImage(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::finishedShow()
{
    NOT_BUILT_YET;
}

void StorePanelLayer::hideFinished()
{
    NOT_BUILT_YET;
}

void StorePanelLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void StorePanelLayer::onStoreProductChanged(int, SceneType)
{
    NOT_BUILT_YET;
}

/*
 * Defines the lifecycle, touch, purchase, currency and panel entry points of ShopLayer. The bodies
 * hold NOT_BUILT_YET and, where a result is due, a fixed one: null, false or a value-initialised
 * object. They don't read their arguments or call one another, so no order of calls among them
 * matters here. Callers should be ready for the null and false results, beginning with create.
 */
#include "Game/Store/ShopLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Store/ShopConfigImp.h"
#include "Game/Store/ShopListLayer.h"

// Returns null without constructing a layer or calling init, whatever the arguments, so the result
// has to be tested before it is added to a scene or used.
ShopLayer* ShopLayer::create(int, int, int, bool, bool, bool, const char*, bool, engine::Array*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShopLayer::ShopLayer()
{
    NOT_BUILT_YET;
}

ShopLayer::~ShopLayer() = default;

// Takes the same parameter list as create, so a change to one signature has to be carried over to
// the other. The result is false for every input.
bool ShopLayer::init(int, int, int, bool, bool, bool, const char*, bool, engine::Array*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::onEnter()
{
    NOT_BUILT_YET;
}

void ShopLayer::onExit()
{
    NOT_BUILT_YET;
}

void ShopLayer::close()
{
    NOT_BUILT_YET;
}

// False for every call, so a caller that reads the result as "handled" goes on to its own handling
// of the back button.
bool ShopLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// Under the cocos2d-x touch protocol, whose method names these are, false declines the touch, and
// the moved, ended and cancelled calls for it then don't follow.
bool ShopLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ShopLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ShopLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// A value-initialised ShopType, which for an enum is the one with value 0, so the result says
// nothing about the arguments given to create.
ShopType ShopLayer::getShopType()
{
    NOT_BUILT_YET;
    return {};
}

void ShopLayer::updateClassesCount()
{
    NOT_BUILT_YET;
}

// Null on every call; test it before reaching for the list through this layer.
// getItemListContainer behaves the same way.
ShopListLayer* ShopLayer::getShopListLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* ShopLayer::getItemListContainer()
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopLayer::setNodeVisible(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void ShopLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// Returns a value-initialised handler for every selector name, so no name is tied to menuCallback
// here.
engine::MenuHandler ShopLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void ShopLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void ShopLayer::updateCellById(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::flyCellToGiftbox(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::onBuyMaterial(int, AreaBase*)
{
    NOT_BUILT_YET;
}

// False for every id, and as a const method it leaves the layer's own state alone.
bool ShopLayer::isBuyingDesiredObj(int) const
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::updateDiscountInfo()
{
    NOT_BUILT_YET;
}

void ShopLayer::setShopListTouchEnabled(bool)
{
    NOT_BUILT_YET;
}

void ShopLayer::setClassListTouchEnabled(bool)
{
    NOT_BUILT_YET;
}

void ShopLayer::switchShop()
{
    NOT_BUILT_YET;
}

void ShopLayer::showToMysGuide(float)
{
    NOT_BUILT_YET;
}

void ShopLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void ShopLayer::goldChanged(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::moneyChanged(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::onActivityUpdate()
{
    NOT_BUILT_YET;
}

void ShopLayer::onBuyMysticalGift(int)
{
    NOT_BUILT_YET;
}

bool ShopLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::initCellSize()
{
    NOT_BUILT_YET;
}

void ShopLayer::initTabBtnArr()
{
    NOT_BUILT_YET;
}

void ShopLayer::initTabLabelArr()
{
    NOT_BUILT_YET;
}

void ShopLayer::initDispResource()
{
    NOT_BUILT_YET;
}

void ShopLayer::initDispNode(engine::Node*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// Null for each ShopResType, so code that sets a text has to test the label first.
engine::Label* ShopLayer::getDispLabel(ShopResType)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopLayer::initRefreshPanel()
{
    NOT_BUILT_YET;
}

void ShopLayer::initSwitchShopArea()
{
    NOT_BUILT_YET;
}

void ShopLayer::initRoof()
{
    NOT_BUILT_YET;
}

void ShopLayer::serilizeIndexAndNum()
{
    NOT_BUILT_YET;
}

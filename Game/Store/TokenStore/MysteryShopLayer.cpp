/*
 * Runs NOT_BUILT_YET in every body except the defaulted destructor, with the parameters left
 * unnamed. Creation yields null and init() yields false, and the lookups for cells, labels, nodes
 * and buttons yield null as well. Methods without a result leave nothing for the caller to test.
 */
#include "Game/Store/TokenStore/MysteryShopLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Store/ShopLayer.h"

// The result is null, so check it before adding the layer to a scene or calling a method on it.
MysteryShopLayer* MysteryShopLayer::create(int, int, int, bool, bool, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

MysteryShopLayer::MysteryShopLayer()
{
    NOT_BUILT_YET;
}

MysteryShopLayer::~MysteryShopLayer() = default;

// Takes three flags where create() takes four, so the two argument lists do not match one to one.
// False is the result for all arguments.
bool MysteryShopLayer::init(int, int, int, bool, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

void MysteryShopLayer::onEnter()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::onExit()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::close()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::reloadMysteryShop()
{
    NOT_BUILT_YET;
}

// Returns an empty literal and not null, so the result can be used as a C string without a null
// check. The literal lives for the whole program and must not be freed or written to.
const char* MysteryShopLayer::getMysShopTypeById(int)
{
    NOT_BUILT_YET;
    return "";
}

void MysteryShopLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

// The window type and the argument count choose between this and the overload below; a window that
// reports a checkbox flag as a third argument reaches the other one.
void MysteryShopLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::switchClasses(int, int)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::updateClassesCount()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::refreshView()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::setShopListTouchEnabled(bool)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::switchShop()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::checkToTurnCell(engine::Touch*)
{
    NOT_BUILT_YET;
}

// Null is the result for every index, so the cell must be checked before it is used.
engine::TableViewCell* MysteryShopLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns a bool as well as being an update method; the result is false.
bool MysteryShopLayer::updateLockHint()
{
    NOT_BUILT_YET;
    return false;
}

void MysteryShopLayer::updateRefreshTimes()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::popRefreshAlert()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::doRefresh(bool)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::requestRefresh()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::playRefreshAnim()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::refreshAnimDone()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::refreshAdsBtn()
{
    NOT_BUILT_YET;
}

// The result is null, so a caller that wants to show, hide or enable the button must test it
// first.
engine::MenuItemSprite* MysteryShopLayer::getAdsBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MysteryShopLayer::onViewAdsBtn(engine::Object*)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::onAdsFinish(int)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::addVipAddButton()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::onOpenVipButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initMysteryStatus()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::tokenChanged(int, int)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::updateMysteryCountingDownLabel(float)
{
    NOT_BUILT_YET;
}

// Null is the result; test it before adding children or moving the node.
engine::Node* MysteryShopLayer::getCountingDownNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Label* MysteryShopLayer::getDispLabel(ShopResType)
{
    NOT_BUILT_YET;
    return nullptr;
}

void MysteryShopLayer::showGuideLayer(float, bool)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::onBtnMysteryTips()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initClassesNames()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initRefreshPanel()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initSwitchShopArea()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initRoof()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::initCheckBox()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::serilizeIndexAndNum()
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::retrieveData(int, int)
{
    NOT_BUILT_YET;
}

void MysteryShopLayer::setItemViewList()
{
    NOT_BUILT_YET;
}

// Its results would travel only through the four references, which are unnamed here and so stay as
// the caller left them. Uninitialised pointers passed in are still uninitialised afterwards, so
// set all four before the call.
void MysteryShopLayer::getTabNumAndKeyAtIndex(int, const char*&, const char*&, const char*&, int&)
{
    NOT_BUILT_YET;
}

bool MysteryShopLayer::isTypeCellLocked(int)
{
    NOT_BUILT_YET;
    return false;
}

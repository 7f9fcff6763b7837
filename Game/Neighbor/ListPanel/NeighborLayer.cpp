/*
 * The main group of NeighborLayer methods: creation, table and touch callbacks, list refreshes and
 * script hooks. Apart from the defaulted destructor, the bodies hold the NOT_BUILT_YET marker and
 * give null, false, zero or a default Point or Size where a value is due. They share no state and
 * do not call each other. Sorting, searching and sweeping for the same class live in two further
 * source files.
 */
#include "Game/Neighbor/ListPanel/NeighborLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

NeighborLayer* NeighborLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Scene* NeighborLayer::scene()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Three ints in a row are easy to swap without a compiler error. They are not handed to
// initForSpecialGift, which takes no arguments.
NeighborLayer* NeighborLayer::createForSpecialGift(int, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

NeighborLayer::NeighborLayer()
{
    NOT_BUILT_YET;
}

// Defaulted out of line, which makes this file the place where the members' types have to be
// complete.
NeighborLayer::~NeighborLayer() = default;

bool NeighborLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// Separate from init: neither calls the other, so a caller picks one path.
bool NeighborLayer::initForSpecialGift()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::tableViewTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

void NeighborLayer::tableViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void NeighborLayer::tableCellShown(engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::onEnter()
{
    NOT_BUILT_YET;
}

void NeighborLayer::onExit()
{
    NOT_BUILT_YET;
}

// False gives up the touch, and under the cocos2d convention the moved, ended and cancelled
// handlers are then skipped for it.
bool NeighborLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::close()
{
    NOT_BUILT_YET;
}

bool NeighborLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::fillUp()
{
    NOT_BUILT_YET;
}

// Ints and pointers convert silently to bool, so a misplaced argument still compiles.
void NeighborLayer::reloadNeighborList(bool, bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::scrollNeighborListToTop(bool)
{
    NOT_BUILT_YET;
}

// Zero is also a valid cell position, so the result does not tell the first cell from no cell.
int NeighborLayer::getCurrentNeighborCellIdx() const
{
    NOT_BUILT_YET;
    return 0;
}

// A default Point is an ordinary value, not a sign that the cell is absent.
engine::Point NeighborLayer::getAddNeighborCellPos() const
{
    NOT_BUILT_YET;
    return {};
}

engine::Size NeighborLayer::cellSizeForTable() const
{
    NOT_BUILT_YET;
    return {};
}

void NeighborLayer::gameStateParseFinished()
{
    NOT_BUILT_YET;
}

void NeighborLayer::showLoadingAnimation()
{
    NOT_BUILT_YET;
}

void NeighborLayer::removeMaskLayer()
{
    NOT_BUILT_YET;
}

void NeighborLayer::showGuideTips()
{
    NOT_BUILT_YET;
}

void NeighborLayer::hideToolsUnuseful()
{
    NOT_BUILT_YET;
}

engine::Node* NeighborLayer::getGiftPanel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes an int and returns nothing, so the caller gets no word on whether the command was
// accepted.
void NeighborLayer::registerGiftClickCmd(int)
{
    NOT_BUILT_YET;
}

// The spelling of this name and of excuteScriptHandler is part of the interface; a change has to
// reach the declaration and each caller.
void NeighborLayer::registerScrpitHandlerForSendGift(int)
{
    NOT_BUILT_YET;
}

// False is returned for any event string, null included, since the argument is not read.
bool NeighborLayer::excuteScriptHandler(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::setNeighborViewTab(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::onChangeMiyouTab(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::refreshNeighborList(double)
{
    NOT_BUILT_YET;
}

// Has no link to refreshNeighborList or reloadNeighborList; calling it does not set off either.
void NeighborLayer::fetchedNeighborList()
{
    NOT_BUILT_YET;
}

void NeighborLayer::onLoginedFacebook(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::updateFacebookConnect()
{
    NOT_BUILT_YET;
}

bool NeighborLayer::isFirstTimeOpenTheLayer()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

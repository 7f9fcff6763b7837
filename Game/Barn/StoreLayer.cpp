/*
 * Holds the core of the store window: its life cycle, touch entry points, CCB binding hooks, tabs
 * and table data source. The bodies consist of NOT_BUILT_YET plus a neutral result where one is
 * due, so no call depends on an earlier one and no member is read or written. Other StoreLayer
 * methods are defined in the search, selling and limited-tab sources, and a method may have its
 * body in only one of them. Geometry.h is needed because Point and Size are returned by value,
 * which takes complete types.
 */
#include "Game/Barn/StoreLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Yields nullptr for any arguments. Callers must check the pointer before they add the window to a
// scene or call it.
StoreLayer* StoreLayer::create(int, const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreLayer::StoreLayer()
{
    NOT_BUILT_YET;
}

// Defaulted in the source rather than in the class, so the destruction of the members is compiled
// here, where their full types can be included.
StoreLayer::~StoreLayer() = default;

// False reports failure, which matches the null pointer from create.
bool StoreLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::onEnter()
{
    NOT_BUILT_YET;
}

void StoreLayer::onExit()
{
    NOT_BUILT_YET;
}

void StoreLayer::close()
{
    NOT_BUILT_YET;
}

void StoreLayer::afterShow()
{
    NOT_BUILT_YET;
}

bool StoreLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// By the cocos2d touch convention false declines the touch, and a targeted layer then gets no
// ccTouchMoved or ccTouchEnded for it.
bool StoreLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StoreLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StoreLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The empty braces build a default MenuHandler, so no method of this class is offered for any
// selector name.
engine::MenuHandler StoreLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler StoreLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False says that the named node was not bound. Code that relies on a bound member must not take
// the binding for granted.
bool StoreLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::setCurrentTab(int)
{
    NOT_BUILT_YET;
}

// Returns 0. In tabNames that is the position of "All", the first of nine entries numbered 0 to 8.
int StoreLayer::chooseTabByProducer()
{
    NOT_BUILT_YET;
    return 0;
}

void StoreLayer::switchTab(int)
{
    NOT_BUILT_YET;
}

void StoreLayer::updateTabsStatus(int, int)
{
    NOT_BUILT_YET;
}

void StoreLayer::switchBarnView()
{
    NOT_BUILT_YET;
}

void StoreLayer::initTableViewCellSize()
{
    NOT_BUILT_YET;
}

bool StoreLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::addBarnLabel()
{
    NOT_BUILT_YET;
}

void StoreLayer::setBarnSubLabelString(int)
{
    NOT_BUILT_YET;
}

void StoreLayer::updateMessageLabel()
{
    NOT_BUILT_YET;
}

// The point passed in has no influence: the result is a default-built Point.
engine::Point StoreLayer::calculateContentOffset(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

void StoreLayer::prepareStoreData()
{
    NOT_BUILT_YET;
}

engine::Size StoreLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// A null cell is consistent only with a row count of zero. If numberOfCellsInTableView reported
// rows, a table would ask for cells and get nullptr.
engine::TableViewCell* StoreLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Keep this in step with tableCellAtIndex: indexes run from 0 to count - 1, so a count of 0 leaves
// no valid index to ask for.
unsigned int StoreLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void StoreLayer::onCloseButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onTabButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onSwitchView(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onTouchTipsHelp(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onTouchGotoLabBarn(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::showArrowGuideLayer()
{
    NOT_BUILT_YET;
}

void StoreLayer::openSellPanel()
{
    NOT_BUILT_YET;
}

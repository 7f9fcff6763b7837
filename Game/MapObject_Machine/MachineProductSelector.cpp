/*
 * Holds the method bodies of the product selector, a table of cells driven by an
 * IMachineProductSelectorController. The constructor keeps the controller; beyond that the bodies
 * are the NOT_BUILT_YET marker, with false, 0, null or an empty value where a result is due. The
 * methods for the table, the scroll view and the layout loader are called from outside, and none
 * of them calls another here.
 */
#include "Game/MapObject_Machine/MachineProductSelector.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject_Machine/IMachineProductSelectorController.h"

MachineProductSelector* MachineProductSelector::create(IMachineProductSelectorController*)
{
    NOT_BUILT_YET;
    // Null, so callers must test the result before adding the selector to a scene.
    return nullptr;
}

// The controller is stored before the body runs, so the body can already use m_controller.
MachineProductSelector::MachineProductSelector(IMachineProductSelectorController* controller) : m_controller(controller)
{
    NOT_BUILT_YET;
}

// Members clean up after themselves; the controller is not deleted by hand.
MachineProductSelector::~MachineProductSelector() = default;

bool MachineProductSelector::init()
{
    NOT_BUILT_YET;
    // False for each selector, so a creator that checks init() takes it as a failure.
    return false;
}

engine::Sprite* MachineProductSelector::createStarSprite(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

void MachineProductSelector::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

int MachineProductSelector::getCurrentSelectIndex()
{
    NOT_BUILT_YET;
    // 0 is also the index of the first cell, so this result can't be read as "nothing selected".
    return 0;
}

engine::Point MachineProductSelector::getSpecifyCellPosition(int)
{
    NOT_BUILT_YET;
    return {};
}

void MachineProductSelector::unfocusOnOptionArea()
{
    NOT_BUILT_YET;
}

int MachineProductSelector::getProductIdByCellIndex(int)
{
    NOT_BUILT_YET;
    return 0;
}

int MachineProductSelector::getMaterialIdByCellIndex(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Gives a whole list by value, where getMaterialIdByCellIndex() gives a single id. The list is
// empty here, so a loop over it does nothing, but front() on it would be undefined.
std::vector<int> MachineProductSelector::getAllMaterialIdsByCellIndex(int)
{
    NOT_BUILT_YET;
    return {};
}

void MachineProductSelector::onEnter()
{
    NOT_BUILT_YET;
}

void MachineProductSelector::onExit()
{
    NOT_BUILT_YET;
}

void MachineProductSelector::close()
{
    NOT_BUILT_YET;
}

bool MachineProductSelector::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // Independent of the touch and its place.
    return false;
}

void MachineProductSelector::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool MachineProductSelector::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // The object, the name and the node are not read, so no member is assigned from a layout here.
    return false;
}

engine::Size MachineProductSelector::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    // Built from empty braces, without a look at the table, so it doesn't vary from table to
    // table.
    return {};
}

// The index is unsigned here, while the selector's own cell methods take an int. A negative int
// passed on to this one would turn into a very large index.
engine::TableViewCell* MachineProductSelector::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int MachineProductSelector::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    // With 0 cells there is no valid index to ask tableCellAtIndex() for, which agrees with the
    // null it returns. The two have to change together: a count above 0 needs real cells.
    return 0;
}

void MachineProductSelector::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::tableViewDidEndMoving(engine::TableView*)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::scrollViewAnimatedScrollEnd(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

// Gives a bool, like initMenuItems(), addCCBI() and initTableView() below, so a caller can stop at
// the first step that fails.
bool MachineProductSelector::addMachineName()
{
    NOT_BUILT_YET;
    return false;
}

bool MachineProductSelector::initMenuItems()
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelector::addMachineMasteryOfLockInfo()
{
    NOT_BUILT_YET;
}

bool MachineProductSelector::addCCBI()
{
    NOT_BUILT_YET;
    return false;
}

bool MachineProductSelector::initTableView()
{
    NOT_BUILT_YET;
    return false;
}

// The table comes as an argument and is not read, so a null table makes no difference here.
void MachineProductSelector::moveCellToCenter(engine::TableView*, int, bool)
{
    NOT_BUILT_YET;
}

int MachineProductSelector::whichCellWillBeMovedToCenter(engine::TableView*)
{
    NOT_BUILT_YET;
    // As with getCurrentSelectIndex(), 0 is a real cell index and not a sign for "none".
    return 0;
}

void MachineProductSelector::selectProductByCellIndex(int)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::updateProductName(int)
{
    NOT_BUILT_YET;
}

// Takes a float like a timed update, but doesn't read it.
void MachineProductSelector::updateLeftTime(float)
{
    NOT_BUILT_YET;
}

void MachineProductSelector::focusOnOptionArea()
{
    NOT_BUILT_YET;
}

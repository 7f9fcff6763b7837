/*
 * Defines the methods of the task column: its cells, its table view and their animations. The
 * bodies hold the NOT_BUILT_YET marker, and those with a result end in zero or null.
 */
#include "Game/Task/UI/CTaskTableLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CTaskTableLayer::CTaskTableLayer(const engine::Point&, float)
{
    NOT_BUILT_YET;
}

CTaskTableLayer::~CTaskTableLayer() = default;

void CTaskTableLayer::reload()
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::setVisiblity(Visibility)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::resetNewTasks(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::resetSubTaskCompleted(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::allCellProgressBarAction()
{
    NOT_BUILT_YET;
}

// Zero agrees with the null from getCell: a loop from 0 up to the count doesn't run and asks for
// no cell.
int CTaskTableLayer::getCellCount() const
{
    NOT_BUILT_YET;
    return 0;
}

// Null for any index, so callers that don't go by the count have to test it.
CTaskTableViewCell* CTaskTableLayer::getCell(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int CTaskTableLayer::countCompletedSubTask(const std::string&) const
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskTableLayer::setCompletedSubTask(const std::string&)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::onCellTapped(CTaskTableViewCell*)
{
    NOT_BUILT_YET;
}

// The result can be null; test it before scrolling.
engine::ScrollView* CTaskTableLayer::getScrollView() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// In cocos2d-x, visit draws a node and its children once a frame, so work added here is paid for
// on each frame.
void CTaskTableLayer::visit()
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::setupTableView(bool)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::setupCell(CTaskTableViewCell*, int)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::setTableViewPosAndAction(bool)
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::addArrow()
{
    NOT_BUILT_YET;
}

void CTaskTableLayer::startCollapseAnimation()
{
    NOT_BUILT_YET;
}

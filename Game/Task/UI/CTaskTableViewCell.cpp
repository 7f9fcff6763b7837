/*
 * Defines the methods of a single story cell: its icon, progress ring, time labels and touches.
 * The task index and the state are kept in the header with inline accessors, and no body here
 * writes them. A new cell starts with index 0 and TaskCellStateNone.
 */
#include "Game/Task/UI/CTaskTableViewCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is the only result, so test it before setTableLayer or setTaskIndex.
CTaskTableViewCell* CTaskTableViewCell::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTaskTableViewCell::CTaskTableViewCell()
{
    NOT_BUILT_YET;
}

CTaskTableViewCell::~CTaskTableViewCell() = default;

void CTaskTableViewCell::setTableLayer(CTaskTableLayer*)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::setIsLimitedStoryCell(bool)
{
    NOT_BUILT_YET;
}

StoryData* CTaskTableViewCell::getStoryData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Zero is the only result, so it doesn't tell one cell from another.
int CTaskTableViewCell::getTaskId() const
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskTableViewCell::clearState()
{
    NOT_BUILT_YET;
}

// The parameter is unnamed in the header too: its value plays no part, and a direct call may pass
// anything.
void CTaskTableViewCell::update(float)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::updateProgressBar(const std::string&)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::progressBarAnimation()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::progressBarAniForEntering()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addRemainTimeLabelOfLimitedStory()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addReaminTimeLabelOfTimeMachine()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addRemainTimeLabelWithDays(int)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::onEnter()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::onExit()
{
    NOT_BUILT_YET;
}

bool CTaskTableViewCell::isOutOfBounds()
{
    NOT_BUILT_YET;
    return false;
}

// False leaves the touch unclaimed, so by the cocos2d-x convention the moved and ended events
// don't follow.
bool CTaskTableViewCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskTableViewCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::setupIcon(const char*)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addBackGroundProgress()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addProgressBar(engine::Node*, int, bool)
{
    NOT_BUILT_YET;
}

// The header only forward-declares ProgressTimer, so code that uses the timer needs the full class
// included.
void CTaskTableViewCell::progressBarSparkling(engine::ProgressTimer*, float, float)
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::addStateArrow()
{
    NOT_BUILT_YET;
}

void CTaskTableViewCell::onCellTapped()
{
    NOT_BUILT_YET;
}

/*
 * The larger share of the base cell's methods, from creation and touch handling to the separate
 * init steps. Apart from the defaulted destructor, they hold the NOT_BUILT_YET marker and return
 * false, null or an empty result where one is due. init and initWithNeighborData do not call the
 * init steps, and the setters keep nothing, so the getters answer the same before and after them.
 */
#include "Game/Neighbor/ListPanel/NeighborCellBase.h"

#include "Engine/Platform/NotBuiltYet.h"

NeighborCellBase::NeighborCellBase()
{
    NOT_BUILT_YET;
}

// Defaulted out of line, so the members' destructors are instantiated in this file and need their
// types complete here.
NeighborCellBase::~NeighborCellBase() = default;

bool NeighborCellBase::init()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::setNeighborData(PlayerData*)
{
    NOT_BUILT_YET;
}

// The method is const but hands out a non-const label pointer, which is null here; test it before
// changing the label.
engine::Label* NeighborCellBase::getNameLabel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void NeighborCellBase::setNameLabel(engine::Label*)
{
    NOT_BUILT_YET;
}

void NeighborCellBase::setNeighborLayer(NeighborLayer*)
{
    NOT_BUILT_YET;
}

// A second way to initialise beside init. It does not call init or setNeighborData, and gives
// false for a null player and a real one alike.
bool NeighborCellBase::initWithNeighborData(PlayerData*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::onEnter()
{
    NOT_BUILT_YET;
}

void NeighborCellBase::onExit()
{
    NOT_BUILT_YET;
}

// False means the touch is not claimed, so under the cocos2d convention for targeted touches the
// two handlers below get no call for it.
bool NeighborCellBase::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighborCellBase::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The variable name arrives as a C string: compare its characters, not the pointer, when matching
// it to a member.
bool NeighborCellBase::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::setRemoveButtonVisible(bool)
{
    NOT_BUILT_YET;
}

// This and canSweep are const queries with a fixed answer of false, so cell data has no influence
// on them.
bool NeighborCellBase::isNeedAddNpcToNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::canSweep() const
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::updateSweepingMode()
{
    NOT_BUILT_YET;
}

void NeighborCellBase::toggleSweeping(engine::Object*)
{
    NOT_BUILT_YET;
}

bool NeighborCellBase::initNameLabel()
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::initAvatar()
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::initLevel()
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::initIslandFarmIcon()
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborCellBase::initRemoveBtn()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellBase::initOutGlow()
{
    NOT_BUILT_YET;
}

bool NeighborCellBase::initPropertiesIcon()
{
    NOT_BUILT_YET;
    return false;
}

// The name is returned by value. A pointer taken from it with c_str() dies with the temporary at
// the end of the statement, so keep the string itself if it is needed longer.
std::string NeighborCellBase::getNeighborName() const
{
    NOT_BUILT_YET;
    return {};
}

void NeighborCellBase::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void NeighborCellBase::menuBuddyIconTouch(engine::Object*)
{
    NOT_BUILT_YET;
}

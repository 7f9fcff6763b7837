/*
 * Defines the close friend panel: creation, selection, sending, layout callbacks, table cells and
 * the setup steps. The constructor does real work, passing the layout to QMLayer and keeping the
 * preferred id. The remaining members, apart from the defaulted destructor, run NOT_BUILT_YET and
 * return null or false where a result is due.
 */
#include "Game/Neighbor/Adding/CAddCloseFriendLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CAddCloseFriendLayer* CAddCloseFriendLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes the same kind of id as the constructor, where null is allowed and means no preference.
CAddCloseFriendLayer* CAddCloseFriendLayer::createWithPreferId(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A null id becomes an empty one, so later code need not test for null, but it also cannot tell
// null from an empty id. The base class is built first; layoutFile can be used that early because
// it is a static constant and not part of the object.
CAddCloseFriendLayer::CAddCloseFriendLayer(const char* preferredUid)
    : QMLayer(layoutFile, true, "CAddCloseFriendLayer"), m_preferredUid(preferredUid ? preferredUid : "")
{
}

CAddCloseFriendLayer::~CAddCloseFriendLayer() = default;

bool CAddCloseFriendLayer::isNeighborSelected(const std::string&) const
{
    NOT_BUILT_YET;
    // False for whatever id is asked, as selectNeighbor records nothing.
    return false;
}

void CAddCloseFriendLayer::selectNeighbor(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::sendCloseFriendRequest()
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::onAddCloseFriendResponse(bool)
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::onExit()
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::close()
{
    NOT_BUILT_YET;
}

void CAddCloseFriendLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CAddCloseFriendLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::TableViewCell* CAddCloseFriendLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    // Null means that no cell is supplied for the index.
    return nullptr;
}

bool CAddCloseFriendLayer::initMask()
{
    NOT_BUILT_YET;
    // This and the setup steps below each have a bool result of their own, so a failure can be
    // traced to the mask, panel, menu, title, data or list.
    return false;
}

bool CAddCloseFriendLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CAddCloseFriendLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

bool CAddCloseFriendLayer::initTitle()
{
    NOT_BUILT_YET;
    return false;
}

bool CAddCloseFriendLayer::initDataSource()
{
    NOT_BUILT_YET;
    return false;
}

bool CAddCloseFriendLayer::initNeighborList()
{
    NOT_BUILT_YET;
    return false;
}

void CAddCloseFriendLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

/*
 * Defines the core of AreaBase, a Node tied to an AreaData record. The constructor stores the
 * record, which canUseMaterial() later reads. Position, size, visibility, hiding and the enter and
 * exit events run the NOT_BUILT_YET marker and then go on to Node, so the base class still sees
 * them. The getters return value-initialised objects, 0, false or nullptr.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Map/MapPosition.h"
#include "Game/MapObject/AreaData.h"

// Keeps the record as given and does not test it for null. canUseMaterial() follows m_areaData
// without a check, so the record must be valid by then. Both members are set before the body runs.
AreaBase::AreaBase(AreaData* record) : m_areaData(record), m_ownerScene(SceneTypeDefault)
{
    NOT_BUILT_YET;
}

AreaBase::~AreaBase() = default;

int AreaBase::getId() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getObjectId() const
{
    NOT_BUILT_YET;
    return 0;
}

AreaBaseDimention AreaBase::getDimention() const
{
    NOT_BUILT_YET;
    return {};
}

AreaBaseDimention AreaBase::getDimentionForCollison() const
{
    NOT_BUILT_YET;
    return {};
}

AreaBaseRect AreaBase::getRect() const
{
    NOT_BUILT_YET;
    return {};
}

MapPosition AreaBase::getPosAtServerMap() const
{
    NOT_BUILT_YET;
    return {};
}

// Does not change what getPosAtServerMap() returns: that getter gives a value-initialised position
// in any case.
void AreaBase::setPosAtServerMap(const MapPosition&)
{
    NOT_BUILT_YET;
}

MapPosition AreaBase::getPosAtLocalMap() const
{
    NOT_BUILT_YET;
    return {};
}

void AreaBase::setPosAtLocalMap(const MapPosition&)
{
    NOT_BUILT_YET;
}

bool AreaBase::isInLockedTile()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::setPosition(const engine::Point& position)
{
    NOT_BUILT_YET;
    // The Node:: prefix picks the base version directly. A plain setPosition(position) would come
    // back to this override and recurse without end; with no call at all, Node would not receive
    // the new position.
    Node::setPosition(position);
}

void AreaBase::setContentSize(const engine::Size& size)
{
    NOT_BUILT_YET;
    Node::setContentSize(size);
}

void AreaBase::setVisible(bool visible)
{
    NOT_BUILT_YET;
    Node::setVisible(visible);
}

void AreaBase::setHide(bool hide)
{
    NOT_BUILT_YET;
    // Passed on separately from setVisible(), so hiding and visibility reach Node through two
    // different calls.
    Node::setHide(hide);
}

void AreaBase::setPriority(int)
{
    NOT_BUILT_YET;
}

void AreaBase::objectMoved(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::finalizePosition(const MapPosition&, int)
{
    NOT_BUILT_YET;
}

void AreaBase::rotateObject()
{
    NOT_BUILT_YET;
}

void AreaBase::removeFromMapArea()
{
    NOT_BUILT_YET;
}

void AreaBase::setIsFloating(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::onEnter()
{
    NOT_BUILT_YET;
    // Keep this call when adding work here, since the base class gets its enter event through it.
    Node::onEnter();
}

void AreaBase::onExit()
{
    NOT_BUILT_YET;
    // The counterpart of the call in onEnter(); keep the two paired so that Node sees both events.
    Node::onExit();
}

void AreaBase::pause()
{
    NOT_BUILT_YET;
}

void AreaBase::resume()
{
    NOT_BUILT_YET;
}

void AreaBase::setUnderConstruction(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::onMovedToWarehouse()
{
    NOT_BUILT_YET;
}

void AreaBase::onMovedOutFromWarehouse()
{
    NOT_BUILT_YET;
}

bool AreaBase::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::useSpineResource() const
{
    NOT_BUILT_YET;
    return false;
}

engine::Size AreaBase::getBaseSpriteSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Size AreaBase::getObjectSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point AreaBase::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point AreaBase::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point AreaBase::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

void AreaBase::delayRemove(float)
{
    NOT_BUILT_YET;
}

void AreaBase::doRemoveFromMap()
{
    NOT_BUILT_YET;
}

// Takes and returns void*, so the compiler checks no types on either side; the result is nullptr.
void* AreaBase::AreaBaseDump(void*)
{
    NOT_BUILT_YET;
    return nullptr;
}

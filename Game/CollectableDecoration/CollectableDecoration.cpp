/*
 * The map object side of a collectable decoration: stage entry and exit, touches, clicks at home
 * and at a neighbour's, the bubble and the state. Apart from handing the record to Ornament, the
 * bodies carry NOT_BUILT_YET. Queries answer false or null, and nothing here moves
 * m_decorationState from its initial value.
 */
#include "Game/CollectableDecoration/CollectableDecoration.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes to the Ornament base, which is built before this class's own members.
CollectableDecoration::CollectableDecoration(AreaData* record) : Ornament(record)
{
    NOT_BUILT_YET;
}

CollectableDecoration::~CollectableDecoration() = default;

void CollectableDecoration::onEnter()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::onExit()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::rotateObject()
{
    NOT_BUILT_YET;
}

bool CollectableDecoration::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CollectableDecoration::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CollectableDecoration::isCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

void CollectableDecoration::newSetIconImage(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::objectDetached()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::AreaOnClickedInNeighbor()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::AreaOnClickedAtHome()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// Null here, so a caller must test the bubble before using it.
BubbleAboveArea* CollectableDecoration::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Virtual, so a subclass can name a cleaner. Null stands for none.
PlayerData* CollectableDecoration::getCleanPlayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CollectableDecoration::downlaodRewardIco()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::initDecorationState(CollectableDecorationData*)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::setDecorationState(int)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::showCleanEffectPanel(bool, const char*)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::setAnimationVisibleFalse()
{
    NOT_BUILT_YET;
}

/*
 * Two layers, one for an icon and one for a panel, that do not refer to each other. Apart from the
 * defaulted destructor, the bodies hold the NOT_BUILT_YET marker and give null, false or an empty
 * menu handler where a value is due. The lifecycle, touch and animation callbacks keep no state,
 * so none of them prepares the way for another.
 */
#include "Game/Neighbor/NeighborDriftBottle.h"

#include "Engine/Platform/NotBuiltYet.h"

// The point is not passed on to init, and the result is null, so test it before adding it to a
// parent.
DriftBottleIconLayer* DriftBottleIconLayer::create(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool DriftBottleIconLayer::init(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// Takes the text ready-made as a C string. tick does not call this, so passing time does not
// change the text by itself.
void DriftBottleIconLayer::setCountingDown(const char*)
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::close()
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::onEnter()
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::onExit()
{
    NOT_BUILT_YET;
}

// The touch is not claimed, so by the cocos2d convention the moved and ended handlers receive
// nothing for it.
bool DriftBottleIconLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void DriftBottleIconLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::updateStatus(bool)
{
    NOT_BUILT_YET;
}

void DriftBottleIconLayer::setPrepared(bool)
{
    NOT_BUILT_YET;
}

// The float is not added up anywhere, so no time passes between one call and the next as far as
// this layer knows.
void DriftBottleIconLayer::tick(float)
{
    NOT_BUILT_YET;
}

NeighborDriftBottleLayer::NeighborDriftBottleLayer()
{
    NOT_BUILT_YET;
}

// Defaulted out of line; members that hold forward-declared types need the full types in this
// file.
NeighborDriftBottleLayer::~NeighborDriftBottleLayer() = default;

bool NeighborDriftBottleLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborDriftBottleLayer::onEnter()
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::onExit()
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// False for any variable name, which by the CocosBuilder convention means that the node was not
// taken.
bool NeighborDriftBottleLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// An empty handler stands for no match. The selector name is not compared, so any menu item gets
// the same answer.
engine::MenuHandler NeighborDriftBottleLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Does not call populatePlayers, so the two are separate steps.
void NeighborDriftBottleLayer::fetchedRandomPlayers()
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::initTitle()
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::addNeighbour(int)
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::playThrowAnim(int)
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::playCCBAnim(const char*)
{
    NOT_BUILT_YET;
}

// Does not loop over populateOnePlayer; that method has to be called by itself.
void NeighborDriftBottleLayer::populatePlayers()
{
    NOT_BUILT_YET;
}

void NeighborDriftBottleLayer::populateOnePlayer(engine::Node*, PlayerData*)
{
    NOT_BUILT_YET;
}

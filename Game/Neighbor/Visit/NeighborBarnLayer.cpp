/*
 * A layer with separate appear, scale and disappear steps that do not call each other. Apart from
 * the defaulted destructor, the bodies hold the NOT_BUILT_YET marker and give null, false or a
 * default Point where a value is due.
 */
#include "Game/Neighbor/Visit/NeighborBarnLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

NeighborBarnLayer* NeighborBarnLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

NeighborBarnLayer::NeighborBarnLayer()
{
    NOT_BUILT_YET;
}

NeighborBarnLayer::~NeighborBarnLayer() = default;

bool NeighborBarnLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborBarnLayer::onEnter()
{
    NOT_BUILT_YET;
}

void NeighborBarnLayer::onExit()
{
    NOT_BUILT_YET;
}

// The finished sequence is named by a C string, which is not compared, so the end of one animation
// does not start the next.
void NeighborBarnLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool NeighborBarnLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborBarnLayer::barnAppear()
{
    NOT_BUILT_YET;
}

void NeighborBarnLayer::barnScale()
{
    NOT_BUILT_YET;
}

void NeighborBarnLayer::barnDisappear()
{
    NOT_BUILT_YET;
}

void NeighborBarnLayer::setReplaceWithGiftBoxIcon()
{
    NOT_BUILT_YET;
}

// The Point is returned by value, so changing it does not move the icon.
engine::Point NeighborBarnLayer::getBarnIconPosition() const
{
    NOT_BUILT_YET;
    return {};
}

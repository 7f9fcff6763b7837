/*
 * Provides the sliding tool chooser as a Node that takes touches and moves an icon. A SlideState
 * and an int describe it when it is made, and a point can be turned back into a SlideState.
 * Getters give out nodes for the icon, the two fertilisers and the harvest, and any of them may be
 * null. The enter and exit calls go on to Node.
 */
#include "Game/MapObject/Popups/SlideTool.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/SlideState.h"

// Has the same two arguments as init(). A constructor returns nothing, so init() is the place
// where a failure can be reported.
SlideTool::SlideTool(SlideState, int)
{
    NOT_BUILT_YET;
}

SlideTool::~SlideTool() = default;

void SlideTool::onEnter()
{
    NOT_BUILT_YET;
    // The base call makes the Node itself enter the scene and has its partner in onExit().
    Node::onEnter();
}

void SlideTool::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

bool SlideTool::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SlideTool::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SlideTool::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SlideTool::setTouchDownPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void SlideTool::setIconPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void SlideTool::resetIconPosition()
{
    NOT_BUILT_YET;
}

// SlideState is returned by value, which is why its header is included here. The empty braces give
// its value-initialised state.
SlideState SlideTool::getTouchedArea(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

void SlideTool::hideBack()
{
    NOT_BUILT_YET;
}

void SlideTool::setFertDispLabel(SlideState, int, bool)
{
    NOT_BUILT_YET;
}

// Null is a possible result here and in the three getters below, so check before reading a
// position or changing visibility.
engine::Node* SlideTool::getIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* SlideTool::getSuperFert()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* SlideTool::getNormalFert()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* SlideTool::getHarvestNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SlideTool::recurSetVisible(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

// Same argument list as the constructor; keep the two in step. The bool has to be checked, since
// false is a possible result.
bool SlideTool::init(SlideState, int)
{
    NOT_BUILT_YET;
    return false;
}

void SlideTool::onUpdateProgress(float)
{
    NOT_BUILT_YET;
}

// Two ints of the same type, so swapping them is not caught by the compiler.
void SlideTool::updatePlantProgress(int, int)
{
    NOT_BUILT_YET;
}

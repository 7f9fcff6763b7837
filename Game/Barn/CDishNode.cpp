/*
 * Defines a node for one dish, with setters for number, icon and event handler, a touch test and a
 * callback for downloaded images. The touch test answers false for each point.
 */
#include "Game/Barn/CDishNode.h"

#include "Engine/Platform/NotBuiltYet.h"

CDishNode::CDishNode(int)
{
    NOT_BUILT_YET;
}

CDishNode::~CDishNode() = default;

void CDishNode::bindLayer(engine::Node*)
{
    NOT_BUILT_YET;
}

void CDishNode::setEventHandler(const engine::MenuHandler&)
{
    NOT_BUILT_YET;
}

void CDishNode::setDishNum(int)
{
    NOT_BUILT_YET;
}

void CDishNode::setIconImage(const std::string&)
{
    NOT_BUILT_YET;
}

bool CDishNode::isTouchInside(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void CDishNode::onEnter()
{
    NOT_BUILT_YET;
}

void CDishNode::onExit()
{
    NOT_BUILT_YET;
}

// Three C strings of one type: their order isn't checked by the compiler, and text needed after
// the call has to be copied.
void CDishNode::onInternetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

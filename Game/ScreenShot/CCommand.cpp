/*
 * Defines a command that is built from a node and an array, while redo and undo take no arguments
 * and return nothing.
 */
#include "Game/ScreenShot/CCommand.h"

#include "Engine/Platform/NotBuiltYet.h"

CCmdAddNode::CCmdAddNode(engine::Node*, engine::Array*)
{
    NOT_BUILT_YET;
}

void CCmdAddNode::redo()
{
    NOT_BUILT_YET;
}

void CCmdAddNode::undo()
{
    NOT_BUILT_YET;
}

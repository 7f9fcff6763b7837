/*
 * Returns null whatever the nodes and numbers, and leaves both nodes as they were.
 */
#include "Game/Neighbor/ListPanel/MergeTwoNodes.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Node* MergeTwoNodes(engine::Node*, engine::Node*, float, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

/*
 * The lookup answers null for any root and any tag.
 */
#include "Game/Map/NodeByTag.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Node* getNodeByTag(engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

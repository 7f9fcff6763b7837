/*
 * Makes a node that adds no drawing of its own.
 */
#include "Engine/Render/DrawNode.h"

namespace engine
{
DrawNode* DrawNode::create()
{
    return make<DrawNode>();
}
}

/*
 * Creates the node and stores its blending; the flag set with it is never cleared, so a choice by
 * hand lasts.
 */
#include "Engine/Skeleton/SkeletonNode.h"

namespace engine
{

SkeletonNode* SkeletonNode::create()
{
    return make<SkeletonNode>();
}

bool SkeletonNode::init()
{
    return true;
}

void SkeletonNode::setBlendFunc(const BlendFunc& blend)
{
    m_blend = blend;
    m_isBlendOwn = true;
}

}

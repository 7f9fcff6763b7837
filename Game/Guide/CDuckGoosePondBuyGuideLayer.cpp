/*
 * Guide layer for buying a duck or goose pond, chosen by a DuckGoosePondGuideType and reporting
 * through a delegate. The type is accepted by both the factory and the constructor, but neither
 * stores it, so the two kinds behave alike here.
 */
#include "Game/Guide/CDuckGoosePondBuyGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CDuckGoosePondBuyGuideLayer* CDuckGoosePondBuyGuideLayer::create(DuckGoosePondGuideType)
{
    NOT_BUILT_YET;
    return nullptr;
}

CDuckGoosePondBuyGuideLayer::CDuckGoosePondBuyGuideLayer(DuckGoosePondGuideType)
{
    NOT_BUILT_YET;
}

CDuckGoosePondBuyGuideLayer::~CDuckGoosePondBuyGuideLayer() = default;

// The pointer is neither kept nor owned, so the delegate may be destroyed independently of this
// layer.
void CDuckGoosePondBuyGuideLayer::setDelegate(DuckGoosePondAnimationDelegate*)
{
    NOT_BUILT_YET;
}

// The bool is the only sign of whether the node was added, and it is false.
bool CDuckGoosePondBuyGuideLayer::addAnmitionNode()
{
    NOT_BUILT_YET;
    return false;
}

void CDuckGoosePondBuyGuideLayer::runAnimations()
{
    NOT_BUILT_YET;
}

void CDuckGoosePondBuyGuideLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CDuckGoosePondBuyGuideLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void CDuckGoosePondBuyGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CDuckGoosePondBuyGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CDuckGoosePondBuyGuideLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CDuckGoosePondBuyGuideLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

/*
 * Plays the "start" sequence of a loaded layout and takes the node off its parent when that ends.
 * The end is reported through the animation manager's delegate, which is set only while the node
 * is on stage, so it should be added to a parent before the sequence runs out.
 */
#include "Game/UI/Fx/CFireworkNode.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstring>

CFireworkNode* CFireworkNode::create()
{
    return engine::make<CFireworkNode>();
}

bool CFireworkNode::init()
{
    engine::AnimationManager* animations = nullptr;
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayoutFromCache("fireworks0.ccbi", this, &animations);
    if (!Node::init() || !layout || !animations)
        return false;
    // Held from here on, as playing, entering and leaving all use it without a check.
    m_animations = animations;
    for (Node* const centred : {static_cast<Node*>(this), layout})
    {
        centred->setIgnoreAnchor(false);
        centred->setAnchorPoint({0.5f, 0.5f});
    }
    layout->setPosition(0, 0);
    addChild(layout);
    return true;
}

// The delay counts only if `now` is false.
void CFireworkNode::playFirework(bool now, int delay)
{
    if (now)
        playFireworkNow();
    else
        scheduleOnce({this, &CFireworkNode::playFireworkNow}, static_cast<float>(delay));
}

void CFireworkNode::playFireworkNow(float)
{
    m_animations->runAnimationsForSequenceNamed("start");
}

void CFireworkNode::onEnter()
{
    Node::onEnter();
    m_animations->setDelegate(this);
}

void CFireworkNode::onExit()
{
    // The manager must not keep calling a node that has left the stage.
    m_animations->setDelegate(nullptr);
    Node::onExit();
}

void CFireworkNode::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences may end without removing the node.
    if (!std::strcmp(name, "start"))
        removeFromParent();
}

static const auto binding = engine::ScriptClass<CFireworkNode, engine::Node>("Game", "CFireworkNode")
                                .function("create", &CFireworkNode::create)
                                .method("playFirework", &CFireworkNode::playFirework)
                                .method("playFireworkNow", &CFireworkNode::playFireworkNow, 0);

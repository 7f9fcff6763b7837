/*
 * Ties a layer's place in the touch dispatcher to its life on stage: it registers in onEnter()
 * when touch is on, and is removed in onExit(). A change of the switch, the priority or the mode
 * reaches the dispatcher at once while the layer is on stage; off stage it is only stored, and
 * acts at the next entry.
 */
#include "Engine/Scene/Layer.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"

namespace engine
{
Layer* Layer::create()
{
    return make<Layer>();
}

Layer::Layer()
{
    setIgnoreAnchor(true);
    setAnchorPoint({0.5f, 0.5f});
}

Layer::~Layer() = default;

bool Layer::init()
{
    setContentSize(Director::instance()->getWindowSize());
    return Node::init();
}

void Layer::onEnter()
{
    Node::onEnter();
    // Entering the children may have taken this layer off stage again; registering now would leave
    // the dispatcher with a delegate whose onExit() is already over.
    if (m_touchEnabled && isOnStage())
        registerWithTouchDispatcher();
}

void Layer::onExit()
{
    Director::instance()->getTouchDispatcher()->removeDelegate(this);
    Node::onExit();
}

void Layer::setTouchEnabled(bool enabled)
{
    if (enabled == m_touchEnabled)
        return;
    m_touchEnabled = enabled;
    if (!isOnStage())
        return;
    if (enabled)
        registerWithTouchDispatcher();
    else
        Director::instance()->getTouchDispatcher()->removeDelegate(this);
}

void Layer::setTouchPriority(int priority)
{
    if (priority == m_touchPriority)
        return;
    m_touchPriority = priority;
    registerAgain();
}

void Layer::setTouchMode(TouchMode mode)
{
    if (mode == m_touchMode)
        return;
    m_touchMode = mode;
    registerAgain();
}

/// Without leaving first: a touch that the layer holds must still end for it.
void Layer::registerAgain()
{
    if (m_touchEnabled && isOnStage())
        registerWithTouchDispatcher();
}

void Layer::registerWithTouchDispatcher()
{
    TouchDispatcher* const dispatcher = Director::instance()->getTouchDispatcher();
    if (m_touchMode == TouchMode::OneByOne)
        dispatcher->addTargetedDelegate(this, m_touchPriority, true);
    else
        dispatcher->addAllAtOnceDelegate(this, m_touchPriority);
}

bool Layer::ccTouchBegan(Touch*, Event*)
{
    return true;
}
}

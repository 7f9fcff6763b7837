/*
 * Keeps the scene tree, and carries entering, the end of the transition and leaving down through
 * it. Overrides of onEnter(), onExit() and cleanup() may move nodes about, so the functions here
 * look at the parent and the stage flags again after such calls, and hold references to nodes they
 * still need. Lists of children are kept sorted on insertion, not before drawing. Actions and
 * timers live in the director's services with the node as their target, and pause when it stops
 * running.
 */
#include "Engine/Scene/Node.h"

#include "Engine/Action/ActionManager.h"
#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"

namespace engine
{
namespace
{
constexpr const char* logTag = "Node";

Node* asNode(Object* child)
{
    return static_cast<Node*>(child);
}
}

Node* Node::create()
{
    return make<Node>();
}

Node::Node() = default;

Node::~Node()
{
    m_actions.reset();
    if (!m_children)
        return;
    for (Object* object : *m_children)
    {
        // What others still hold leaves the stage properly, unless it has gone to another parent.
        Node* const child = asNode(object);
        // The link to the parent is weak and may read null while this node dies; null counts as
        // still belonging here.
        const Node* const parent = child->getParent();
        if (child->m_entered && (!parent || parent == this))
            child->onExit();
    }
}

bool Node::init()
{
    return true;
}

// Life on stage

void Node::onEnter()
{
    if (m_entered)
        return;
    // Set before the children's turn, since enterChild() does nothing under a parent that is off
    // stage.
    m_entered = true;
    setRunning(true);
    if (!m_children)
        return;
    for (Object* child : *m_children)
        enterChild(asNode(child));
}

// Brings a child up to the state of its parent, so it serves a whole tree that enters as well as a
// single late child. One added after the transition has ended gets both calls at once.
void Node::enterChild(Node* child)
{
    if (!m_entered || child->getParent() != this)
        return;
    if (!child->m_entered)
        child->onEnter();
    // It may have left, alone or with its parent, before its base heard of the entry.
    const Node* const parent = child->getParent();
    // For instance, an override removes the child from its parent and then calls Node::onEnter():
    // detach() found it off stage, so no exit followed, and the flag went up afterwards. The exit
    // here takes it back.
    if (child->m_entered && !(parent && parent->m_entered))
        child->onExit();
    if (m_finishedEntering && child->m_entered && !child->m_finishedEntering && child->getParent() == this)
        child->onEnterTransitionDidFinish();
}

void Node::onEnterTransitionDidFinish()
{
    m_finishedEntering = true;
    if (!m_children)
        return;
    for (Object* child : *m_children)
        enterChild(asNode(child));
}

void Node::onExit()
{
    if (!m_entered)
        return;
    // Cleared first, so a child that is added while the others leave isn't brought on stage.
    m_entered = false;
    m_finishedEntering = false;
    setRunning(false);
    if (!m_children)
        return;
    for (Object* object : *m_children)
    {
        Node* const child = asNode(object);
        if (child->m_entered && child->getParent() == this)
            child->onExit();
    }
}

void Node::setRunning(bool running)
{
    m_running = running;
    if (running)
        resumeAll();
    else
        pauseAll();
}

// The tree

void Node::addChild(Node* child)
{
    if (child)
        addChild(child, child->m_zOrder, child->m_tag);
}

void Node::addChild(Node* child, int z)
{
    if (child)
        addChild(child, z, child->m_tag);
}

void Node::addChild(Node* child, int z, int tag)
{
    if (!child)
        return;
    // The walk starts at this node, so adding a node to itself is refused too. In a ring, a walk
    // up the parents would not end.
    for (const Node* above = this; above; above = above->getParent())
        if (above == child)
        {
            logLine(LogLevel::Error, logTag, "A node can't be added below itself");
            return;
        }

    // The former parent's list may hold the last reference, and detach() takes the child out of
    // it.
    const Ref<Node> keep = child;
    const Ref<Node> self = this;
    if (Node* const former = child->getParent())
    {
        logLine(LogLevel::Info, logTag, "A child (tag %d) moves to another parent", child->m_tag);
        former->detach(child, false);
        // Its exit may have taken it elsewhere already.
        if (child->getParent())
            return;
    }
    child->m_zOrder = z;
    child->m_tag = tag;
    static unsigned arrivals = 0;
    // A node that is added again counts as the newest, and goes after its equals in z.
    child->m_arrival = ++arrivals;
    insertSorted(child);
    // Must come before enterChild(), which passes over a child whose parent isn't this node.
    child->m_parent = this;
    Director::instance()->getActionManager()->settleAll(child);
    enterChild(child);
}

// A binary search for the first sibling that doesn't come before the child. With z 0, 0, 5 and a
// new child of z 0, index 1 comes before it and index 2 doesn't, so it goes in at 2.
void Node::insertSorted(Node* child)
{
    if (!m_children)
        m_children = Ref<Array>::adopt(new Array);
    const auto isBehind = [child](const Node* other)
    {
        return other->m_zOrder != child->m_zOrder ? other->m_zOrder < child->m_zOrder
                                                  : other->m_arrival < child->m_arrival;
    };
    int low = 0;
    int high = m_children->count();
    while (low < high)
    {
        const int middle = (low + high) / 2;
        if (isBehind(asNode(m_children->objectAtIndex(middle))))
            low = middle + 1;
        else
            high = middle;
    }
    m_children->insertObject(child, low);
}

void Node::removeChild(Node* child, bool cleanup)
{
    if (child && child->getParent() == this)
        detach(child, cleanup);
}

void Node::removeChildByTag(int tag)
{
    removeChildByTag(tag, true);
}

void Node::removeChildByTag(int tag, bool cleanup)
{
    if (Node* const child = childByTag(tag))
        removeChild(child, cleanup);
}

void Node::removeAllChildren(bool cleanup)
{
    if (!m_children)
        return;
    const Ref<Node> self = this;
    // The loop walks this copy, while a child's m_parent still names this node until detach()
    // clears it. A child that a sibling's exit has moved away is skipped.
    const Ref<Array> children = Array::create(m_children);
    m_children->removeAll();
    for (Object* child : *children)
        if (asNode(child)->getParent() == this)
            detach(asNode(child), cleanup);
}

void Node::removeFromParent(bool cleanup)
{
    if (Node* const parent = getParent())
        parent->removeChild(this, cleanup);
}

void Node::detach(Node* child, bool cleanup)
{
    const Ref<Node> keep = child;
    const Ref<Node> self = this;
    if (child->m_entered)
        child->onExit();
    // Its exit may have taken this node off stage and back on, and the child with it.
    if (child->m_entered && child->getParent() == this)
        child->onExit();
    // Or it has taken the child elsewhere already.
    if (child->getParent() != this)
        return;
    if (cleanup)
        child->cleanup();
    if (child->getParent() != this)
        return;
    child->m_parent = nullptr;
    m_children->removeObject(child);
}

void Node::cleanup()
{
    stopAllActions();
    unscheduleAll();
    if (!m_children)
        return;
    for (Object* child : *m_children)
        asNode(child)->cleanup();
}

// Looks at direct children only. Tags start as -1, so -1 finds the first child that was given no
// tag.
Node* Node::childByTag(int tag) const
{
    const int count = getChildCount();
    for (int i = 0; i < count; ++i)
    {
        Node* const child = asNode(m_children->objectAtIndex(i));
        if (child->m_tag == tag)
            return child;
    }
    return nullptr;
}

Array* Node::getChildren() const
{
    if (!m_children)
        m_children = Ref<Array>::adopt(new Array);
    return m_children;
}

int Node::getChildCount() const
{
    return m_children ? m_children->count() : 0;
}

void Node::setZOrder(int z)
{
    if (m_zOrder == z)
        return;
    m_zOrder = z;
    Node* const parent = getParent();
    if (!parent)
        return;
    const Ref<Node> keep = this;
    const int index = parent->m_children->indexOf(this);
    // A parent that lets go of all its children has emptied the list before.
    if (index < 0)
        return;
    // Out of the list first: the binary search needs the others to be sorted. The arrival number
    // stays, so a node added first and raised from z 0 to 1 stands before a later one of z 1.
    parent->m_children->removeAt(index);
    parent->insertSorted(this);
}

// Running

Action* Node::runAction(Action* action)
{
    // While the node isn't running, the action is added paused, and waits for setRunning(true).
    Director::instance()->getActionManager()->add(action, this, !m_running);
    return action;
}

Action* Node::actionByTag(int tag) const
{
    return Director::instance()->getActionManager()->actionByTag(this, tag);
}

int Node::getRunningActionCount() const
{
    return Director::instance()->getActionManager()->getActionCount(this);
}

void Node::stopAction(Action* action)
{
    if (action && action->getTarget() == this)
        Director::instance()->getActionManager()->remove(action);
}

void Node::stopActionsByTag(int tag)
{
    Director::instance()->getActionManager()->removeByTag(this, tag);
}

void Node::stopAllActions()
{
    Director::instance()->getActionManager()->removeAll(this);
}

void Node::schedule(const Callback<float>& function, float interval)
{
    schedule(function, interval, Scheduler::forever, 0);
}

void Node::schedule(const Callback<float>& function, float interval, unsigned repeat, float delay)
{
    Director::instance()->getScheduler()->schedule(function, interval, repeat, delay, !m_running);
}

void Node::scheduleOnce(const Callback<float>& function, float delay)
{
    schedule(function, 0, 0, delay);
}

void Node::unschedule(const Callback<float>& function)
{
    Director::instance()->getScheduler()->unschedule(function);
}

void Node::unscheduleAll()
{
    Director::instance()->getScheduler()->unscheduleAll(this);
}

void Node::scheduleUpdate(int priority)
{
    Director::instance()->getScheduler()->scheduleUpdate(this, priority, !m_running);
}

void Node::unscheduleUpdate()
{
    Director::instance()->getScheduler()->unscheduleUpdate(this);
}

// Leaves m_running as it is: after a pause by hand, new actions and timers are still handed over
// as not paused, and the next entry on stage resumes all.
void Node::pauseAll()
{
    Director::instance()->getActionManager()->pause(this);
    Director::instance()->getScheduler()->pauseTarget(this);
}

void Node::resumeAll()
{
    Director::instance()->getActionManager()->resume(this);
    Director::instance()->getScheduler()->resumeTarget(this);
}

// What owners keep

void Node::setUserObject(Object* object)
{
    m_userObject = object;
}

std::string Node::getCacheInfo() const
{
    // The string is allocated when it is first set; until then it reads as empty.
    return m_cacheInfo ? *m_cacheInfo : std::string();
}

void Node::setCacheInfo(const std::string& info)
{
    m_cacheInfo = std::make_unique<std::string>(info);
}
}

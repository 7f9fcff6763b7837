/*
 * Steps the actions of all nodes once a frame. Each node owns its NodeActions, and m_running
 * points to those that have something to do and aren't paused; join() and leave() keep that list
 * and m_slot in agreement. update() walks the list, and step() starts, advances and removes the
 * entries of one node. Call-backs may add, remove or pause in the middle of a walk, so removal
 * then leaves an empty place, which is closed once the walk is over.
 */
#include "Engine/Action/ActionManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"

#include <algorithm>

namespace engine
{
NodeActions::NodeActions(ActionManager& manager, Node& node) : m_manager(manager), m_node(node) {}

NodeActions::~NodeActions()
{
    // m_running holds plain pointers, so a dying list has to take itself out.
    m_manager.leave(*this);
}

void ActionManager::add(Action* action, Node* target, bool paused)
{
    if (!action || !target)
        return;
    // The entry that remove() empties may hold the last reference to the action.
    const Ref<Action> keep = action;
    remove(action);

    if (!target->m_actions)
        target->m_actions = std::make_unique<NodeActions>(*this, *target);
    NodeActions& actions = *target->m_actions;
    const Director* const director = Director::instance();
    if (actions.m_entries.empty())
        actions.m_paused = paused;
    // What input starts has been seen at rest in the frame that it belongs to; its time runs from there. Anything else
    // begins with its first step, however long the frame took that started it.
    actions.m_entries.push_back({keep, director->getFrameNumber(), false, !director->isInFrame()});
    action->setTarget(target);
    action->settle(target);
    if (!actions.m_paused)
        join(actions);
}

void ActionManager::join(NodeActions& actions)
{
    if (actions.m_slot >= 0 || actions.m_entries.empty())
        return;
    actions.m_slot = static_cast<int>(m_running.size());
    m_running.push_back(&actions);
}

void ActionManager::leave(NodeActions& actions)
{
    if (actions.m_slot < 0)
        return;
    // Emptied, not erased: erasing would shift the slots of the others and upset the index of a
    // walk in progress.
    m_running[static_cast<size_t>(actions.m_slot)] = nullptr;
    m_hasGaps = true;
    actions.m_slot = -1;
}

Action* ActionManager::actionByTag(const Node* target, int tag) const
{
    if (!target || !target->m_actions)
        return nullptr;
    for (const NodeActions::Entry& entry : target->m_actions->m_entries)
        if (entry.action && entry.action->getTag() == tag)
            return entry.action;
    return nullptr;
}

int ActionManager::getActionCount(const Node* target) const
{
    if (!target || !target->m_actions)
        return 0;
    const auto& entries = target->m_actions->m_entries;
    return static_cast<int>(std::ranges::count_if(entries, [](const auto& entry) { return entry.action.get(); }));
}

void ActionManager::remove(Action* action)
{
    const Node* const target = action ? action->getTarget() : nullptr;
    if (!target || !target->m_actions)
        return;
    NodeActions& actions = *target->m_actions;
    for (size_t i = 0; i < actions.m_entries.size(); ++i)
        if (actions.m_entries[i].action.get() == action)
            return removeAt(actions, i);
}

void ActionManager::removeByTag(Node* target, int tag)
{
    removeIf(target, [tag](const Action& action) { return action.getTag() == tag; });
}

void ActionManager::removeAll(Node* target)
{
    removeIf(target, [](const Action&) { return true; });
}

/// What a stopping action starts anew stays.
template <class Test> void ActionManager::removeIf(Node* target, Test test)
{
    if (!target || !target->m_actions || target->m_actions->m_entries.empty())
        return;
    std::vector<Ref<Action>> found;
    for (const NodeActions::Entry& entry : target->m_actions->m_entries)
        if (entry.action && test(*entry.action))
            found.push_back(entry.action);
    // The copies outlast changes to the entries. An earlier stop() may already have removed one of
    // these actions, which then has no target any more.
    for (const Ref<Action>& action : found)
        if (action->getTarget() == target)
            remove(action);
}

void ActionManager::removeAt(NodeActions& actions, size_t index)
{
    NodeActions::Entry& entry = actions.m_entries[index];
    const Ref<Action> action = entry.action;
    // Read before tidy(), which may erase the entry that the reference points to.
    const bool hasStarted = entry.hasStarted;
    // Emptied before stop(), so that call-backs in there no longer find the action.
    entry.action = nullptr;
    if (!actions.m_walked)
        tidy(actions);
    // An action that never started gets no stop() and just loses its target.
    if (hasStarted)
        action->stop();
    else
        action->setTarget(nullptr);
}

void ActionManager::tidy(NodeActions& actions)
{
    std::erase_if(actions.m_entries, [](const auto& entry) { return !entry.action; });
    if (actions.m_entries.empty())
        leave(actions);
}

void ActionManager::settleAll(Node* top)
{
    settle(top);
    if (!top->getChildCount())
        return;
    for (Object* child : *top->getChildren())
        settleAll(static_cast<Node*>(child));
}

void ActionManager::settle(Node* target)
{
    if (!target->m_actions)
        return;
    for (const NodeActions::Entry& entry : target->m_actions->m_entries)
        if (entry.action)
            entry.action->settle(target);
}

void ActionManager::pause(Node* target)
{
    if (!target->m_actions)
        return;
    target->m_actions->m_paused = true;
    leave(*target->m_actions);
    settle(target);
}

void ActionManager::resume(Node* target)
{
    if (!target->m_actions)
        return;
    target->m_actions->m_paused = false;
    join(*target->m_actions);
    settle(target);
}

bool ActionManager::isPaused(const Node* target) const
{
    return target && target->m_actions && target->m_actions->m_paused;
}

void ActionManager::update(float dt)
{
    if (m_walking)
        return;
    m_walking = true;
    // Nodes that join during the walk land behind this count and wait for the next update.
    const size_t count = m_running.size();
    for (size_t i = 0; i < count; ++i)
        if (m_running[i])
            step(*m_running[i], dt);
    m_walking = false;

    if (!m_hasGaps)
        return;
    m_hasGaps = false;
    // Closes the gaps and renumbers: when slot 1 of 0, 1 and 2 was left, the list in slot 2 moves
    // to 1.
    std::erase(m_running, nullptr);
    for (size_t i = 0; i < m_running.size(); ++i)
        m_running[i]->m_slot = static_cast<int>(i);
}

void ActionManager::step(NodeActions& actions, float dt)
{
    // A call-back may let go of the node, and its list would die with it in the middle of the
    // loop.
    const Ref<Node> keep = &actions.m_node;
    const unsigned frame = Director::instance()->getFrameNumber();
    const size_t count = actions.m_entries.size();
    actions.m_walked = true;
    for (size_t i = 0; i < count && !actions.m_paused; ++i)
    {
        NodeActions::Entry& entry = actions.m_entries[i];
        if (!entry.action || entry.frame == frame)
            continue;
        const Ref<Action> action = entry.action;
        // Added within a frame, an action gets 0 in its first step and dt from the second on;
        // added between frames, it gets dt at once.
        const float time = entry.hasTime ? dt : 0;
        entry.hasTime = true;
        if (!entry.hasStarted)
        {
            entry.hasStarted = true;
            action->startWithTarget(keep);
        }
        // Looks the entry up again, as startWithTarget() may have added actions and moved the
        // vector, or removed this very action.
        if (actions.m_entries[i].action == action)
            action->step(time);
        if (actions.m_entries[i].action == action && action->isDone())
            removeAt(actions, i);
    }
    actions.m_walked = false;
    tidy(actions);
}
}

#pragma once

#include "Engine/Action/Action.h"

#include <vector>

namespace engine
{
class ActionManager;

/// The running actions of one node, which owns this list.
class NodeActions
{
public:
    NodeActions(ActionManager& manager, Node& node);
    ~NodeActions();
    NodeActions(const NodeActions&) = delete;
    NodeActions& operator=(const NodeActions&) = delete;

private:
    friend class ActionManager;

    struct Entry
    {
        Ref<Action> action; ///< null: removed while the list was walked
        unsigned frame;     ///< in which it was added
        bool hasStarted;
        bool hasTime; ///< the next step counts the frame's time
    };

    ActionManager& m_manager;
    Node& m_node;
    std::vector<Entry> m_entries;
    int m_slot = -1; ///< in the manager; -1 while nothing is to be done
    bool m_paused = false;
    bool m_walked = false;
};

/// Steps the running actions of all nodes.
class ActionManager : public Object
{
public:
    /// Node::runAction() is the usual way. An action that runs already is stopped first.
    /// `paused` matters for a node's first action only; later ones are paused when the others are.
    void add(Action* action, Node* target, bool paused);

    Action* actionByTag(const Node* target, int tag) const;
    int getActionCount(const Node* target) const;
    void remove(Action* action);
    void removeByTag(Node* target, int tag);
    void removeAll(Node* target);
    void pause(Node* target);
    void resume(Node* target);
    bool isPaused(const Node* target) const;
    /// To be called when a node has a new parent, for the actions of the node and of everything below it.
    void settleAll(Node* top);

    /// One frame. The director calls it.
    void update(float dt) override;

private:
    friend class NodeActions;

    void settle(Node* target);
    void join(NodeActions& actions);
    void leave(NodeActions& actions);
    void step(NodeActions& actions, float dt);
    template <class Test> void removeIf(Node* target, Test test);
    void removeAt(NodeActions& actions, size_t index);
    void tidy(NodeActions& actions);

    std::vector<NodeActions*> m_running; ///< null: left while the list was walked
    bool m_walking = false;
    bool m_hasGaps = false;
};
}

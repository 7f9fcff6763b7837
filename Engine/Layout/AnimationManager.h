#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <string>
#include <vector>

namespace engine
{

class Action;
class Array;
class Node;
struct LayoutPlan;

/// Hears when a sequence of a layout has ended, or a looping one has ended a round.
struct AnimationDelegate
{
    virtual ~AnimationDelegate() = default;

    virtual void completedAnimationSequenceNamed(const char* name) = 0;
};

/// Plays the named sequences of one layout on its nodes. Runs one sequence at a time, on the clock of the root node:
/// it waits while the root is off stage.
class AnimationManager : public Object
{
public:
    struct Sequence
    {
        std::string name;
        float duration; ///< seconds
    };

    AnimationManager();
    ~AnimationManager() override;

    /// Replaces the running sequence; the same name starts again. An unknown name does nothing.
    /// The nodes first move for `tween` seconds from where they are to the first keys.
    void runAnimationsForSequenceNamed(const char* name, float tween = 0);
    /// The one that the layout starts by itself, if it has one.
    void runAutoPlaySequence();
    void stop();

    /// Empty when none runs, and already so when the delegate hears of the end.
    const std::string& getRunningSequence() const;
    bool hasSequence(const char* name) const;
    const std::vector<Sequence>& getSequences() const;

    Object* getOwner() const;
    void setOwner(Object* owner);
    AnimationDelegate* getDelegate() const;
    void setDelegate(AnimationDelegate* delegate);
    Node* getRootNode() const;
    void setRootNode(Node* root);

    /// While on, time and reports go on and the nodes are left alone.
    void setFakeMode(bool fake);

    /// The keys of one node as ordinary actions, which run on any node. The flag has no effect.
    Array* getActionsByName(const char* sequence, bool flag, Node* node);
    Action* getActionNodeByName(const char* sequence, Node* node, bool flag);

    /// Leaves the node to the caller from now on.
    void removeNodeFromSequence(Node* node);

    /// True once the layout caches or textures were purged; `reload` looks the keyed pictures up again.
    bool isStale() const;
    void reload();

    // For copying a layout: what its file says about the node with this id.

    bool sequenceEmpty(const std::string& layout, int nodeId) const;

    /// Who gets the node as a member: 0 nobody, 1 the root node, 2 the owner.
    int getNodeTarget(const std::string& layout, int nodeId, std::string& member) const;

    /// Whom to ask for the node's handler: the same numbers.
    int getNodeEvent(const std::string& layout, int nodeId, std::string& handler) const;

    /// Animates this node as the file says for its id.
    void addAniNodeIndex(Node* node);

    std::string layoutName;
    std::string loadingPath;
    std::string documentControllerName;
    int autoPlaySequence = -1; ///< index into getSequences(); -1 = none

    /// The layout that the manager plays. The reader sets it before there are nodes.
    void setPlan(std::shared_ptr<const LayoutPlan> plan);

    /// The layout caches were purged: every manager made so far is stale.
    static void outdateAll();

    void update(float dt) override;

private:
    struct State;

    void show(bool all);
    void endRound();

    std::unique_ptr<State> m;
};

}

/*
 * Plays the sequences of a layout on its nodes. addAniNodeIndex collects the properties that have
 * tracks, runAnimationsForSequenceNamed chooses the track for each of them and asks the scheduler
 * for updates, and update advances the time and lets show write the values that changed. Nodes and
 * channels point into the plan, which the state shares, so a plan must be there before a node can
 * be added. The root node keeps its manager alive through keptManagers. Tracks can also be handed
 * out as actions, which run without the manager.
 */
#include "Engine/Layout/AnimationManager.h"

#include "Engine/Action/Action.h"
#include "Engine/Action/Flow.h"
#include "Engine/Base/Array.h"
#include "Engine/Layout/LayoutPlan.h"
#include "Engine/Layout/LayoutValue.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scene/Scheduler.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace engine
{

namespace
{

using Property = LayoutTrack::Property;

// A picture that was looked up. isOfSheet says that the frame cache has this very frame under the
// name, so isStale can compare it again later.
struct Picture
{
    Ref<SpriteFrame> frame;
    bool isOfSheet = false;
};
using Pictures = std::unordered_map<std::string, Picture>;

// Counts the calls of outdateAll. A manager whose own number differs is stale.
unsigned purges = 0;

/// The managers that living root nodes keep.
using Kept = std::unordered_multimap<const Object*, Ref<AnimationManager>>;

Kept& keptManagers()
{
    // Made on first use, together with the forgetter that erases a root's managers. It is never
    // deleted, so it can still be used while static objects are destroyed.
    static auto* const kept = []
    {
        Object::setForgetter(Keeper::Layouts, [](Object* root) { keptManagers().erase(root); });
        return new Kept;
    }();
    return *kept;
}

LayoutValue valueAt(const LayoutTrack& track, float time, float scale, const std::string& sheet, Pictures& pictures)
{
    const LayoutKey* key = nullptr;
    LayoutValue value{layoutNumbersAt(track, time, key), {}};
    if (track.property == Property::Position)
    {
        // Positions are scaled from the plan's units: 10 at a scale of 2 becomes 20.
        for (float& number : value.numbers)
            number *= scale;
    }
    if (track.property != Property::Picture)
        return value;
    // Looks a name up once. A picture that is not found is remembered as null too, until reload
    // clears the list.
    const auto [entry, isNew] = pictures.try_emplace(key->picture);
    Picture& picture = entry->second;
    if (isNew)
    {
        picture.frame = findLayoutPicture(key->picture, sheet);
        picture.isOfSheet = picture.frame && SpriteFrameCache::instance()->frame(key->picture) == picture.frame;
    }
    value.picture = picture.frame;
    return value;
}

/// The keys of one property as an action for any node.
class TrackAction : public IntervalAction
{
public:
    // The track lies inside the plan, so the action shares the plan and stays usable when the
    // manager is gone.
    bool init(std::shared_ptr<const LayoutPlan> plan, const LayoutTrack& track, const std::string& sheet)
    {
        m_plan = std::move(plan);
        m_track = &track;
        m_sheet = sheet;
        // Lasts until the last key, which can be shorter than the sequence. The track must have at
        // least one key.
        return initWithDuration(track.keys.back().time);
    }

    void update(float t) override
    {
        // t is a share of the duration: 0.5 of 2 seconds asks for the value at second 1.
        applyLayoutValue(getTarget(), m_track->property,
                         valueAt(*m_track, t * getDuration(), m_plan->scale, m_sheet, m_pictures));
    }

private:
    std::shared_ptr<const LayoutPlan> m_plan;
    const LayoutTrack* m_track = nullptr; ///< in the plan
    std::string m_sheet;
    Pictures m_pictures;
};

/// What the file says of a property, else what the node has. Copies of a layout don't carry everything over.
LayoutValue homeOf(const LayoutNode& source, Property property, Node* node)
{
    if (property == Property::Visible && source.visible)
        return {{*source.visible ? 1.f : 0.f}, {}};
    if (property == Property::Rotation && source.rotation)
        return {{*source.rotation}, {}};
    if (property == Property::Opacity && source.opacity)
        return {{float(*source.opacity)}, {}};
    // Reads the node as it is at this moment, so it has to happen before a sequence changes the
    // property.
    return readLayoutValue(node, property);
}

/// One property that the layout animates on a node.
struct Channel
{
    Property property = Property::Position;
    const LayoutTrack* track = nullptr; ///< of the present sequence; null when it leaves the property alone
    LayoutValue home;                   ///< as the file has it
    LayoutValue start;                  ///< when the present sequence began
    LayoutValue shown;
};

// The node is held weakly: animating does not keep it alive, and show passes over one that has
// died.
struct AnimatedNode
{
    Weak<Node> node;
    const LayoutNode* source = nullptr; ///< in the plan
    std::vector<Channel> channels;
};

}

struct AnimationManager::State
{
    std::shared_ptr<const LayoutPlan> plan;
    std::vector<Sequence> sequences;
    std::vector<AnimatedNode> nodes;
    Pictures pictures;
    Weak<Object> owner;
    Weak<AnimationDelegate> delegate;
    Weak<Node> root;
    int sequence = -1; ///< the last one that was started
    float time = 0;    ///< in the sequence; below 0 while the nodes move to its first keys
    float tween = 0;
    bool isPlaying = false;
    bool isFake = false;
    unsigned purges = engine::purges;

    /// A node of any layout. It lives as long as the holder.
    const LayoutNode* find(const std::string& layout, int nodeId, std::shared_ptr<const LayoutPlan>& holder) const
    {
        // The result points into the plan, so the caller must keep the holder for as long as it
        // uses the node.
        holder = plan && plan->name == layout ? plan : LayoutPlan::find(layout);
        return holder ? holder->node(nodeId) : nullptr;
    }

    int indexOf(const char* name) const
    {
        // A null name matches no sequence and gives -1.
        const auto found = std::find_if(sequences.begin(), sequences.end(),
                                        [name](const Sequence& sequence) { return name && sequence.name == name; });
        return found == sequences.end() ? -1 : static_cast<int>(found - sequences.begin());
    }

    LayoutValue valueOf(const AnimatedNode& animated, const Channel& channel)
    {
        const float moment = std::max(0.f, time);
        const LayoutValue value = channel.track
                                      ? valueAt(*channel.track, moment, plan->scale, animated.source->sheet, pictures)
                                      : channel.home;
        // Below 0 the start values blend into those of the first moment. With a tween of 0.5 the
        // time starts at -0.5, which gives a share of 0; at -0.25 it is 1 - 0.25 / 0.5 = 0.5,
        // halfway. Time is negative only after a tween above 0, so the division holds.
        return time < 0 ? mixLayoutValues(channel.property, channel.start, value, 1 + time / tween) : value;
    }
};

AnimationManager::AnimationManager() : m(std::make_unique<State>()) {}
AnimationManager::~AnimationManager() = default;

void AnimationManager::setPlan(std::shared_ptr<const LayoutPlan> plan)
{
    layoutName = plan->name;
    autoPlaySequence = plan->document.autoSequence;
    m->sequences.clear();
    for (const LayoutSequence& sequence : plan->document.sequences)
        m->sequences.push_back({sequence.name, sequence.duration});
    // Moved last, since the lines above still read from it. The plan must not be null.
    m->plan = std::move(plan);
}

void AnimationManager::runAnimationsForSequenceNamed(const char* name, float tween)
{
    const int index = m->indexOf(name);
    // An unknown name leaves the present sequence running.
    if (index < 0)
        return;

    m->sequence = index;
    m->isPlaying = true;
    m->tween = std::max(0.f, tween);
    m->time = -m->tween;
    for (AnimatedNode& animated : m->nodes)
    {
        Node* const node = animated.node;
        for (Channel& channel : animated.channels)
        {
            const auto& tracks = animated.source->tracks;
            const auto track =
                std::find_if(tracks.begin(), tracks.end(),
                             [&](const LayoutTrack& candidate)
                             { return candidate.sequence == index && candidate.property == channel.property; });
            // A property without a track in this sequence goes back to its home value instead of
            // staying where the last sequence left it.
            channel.track = track == tracks.end() ? nullptr : &*track;
            // Taken from the node itself, so a change in the middle of another sequence blends
            // from what is on the screen.
            if (node && m->tween > 0)
                channel.start = readLayoutValue(node, channel.property);
        }
    }
    Director::instance()->getScheduler()->scheduleUpdate(this);
    // Writes everything, because the node may have been changed by others since its value was last
    // noted as shown.
    show(true);
}

void AnimationManager::runAutoPlaySequence()
{
    const auto& sequences = m->sequences;
    // An index outside the list, such as -1, starts nothing.
    if (autoPlaySequence >= 0 && static_cast<size_t>(autoPlaySequence) < sequences.size())
        runAnimationsForSequenceNamed(sequences[static_cast<size_t>(autoPlaySequence)].name.c_str());
}

void AnimationManager::stop()
{
    m->isPlaying = false;
    Director::instance()->getScheduler()->unscheduleUpdate(this);
}

void AnimationManager::update(float dt)
{
    // Setters and the delegate may drop the last reference to the manager, which is still needed
    // after them.
    const Ref<AnimationManager> self(this);
    const Ref<Node> root(m->root.get());
    // The time stands still while the root is not running, and goes on from there afterwards.
    if (!root || !root->isRunning())
        return;

    m->time += dt;
    if (m->time >= m->sequences[static_cast<size_t>(m->sequence)].duration)
        endRound();
    else
        show(false);
}

void AnimationManager::endRound()
{
    // A copy, because the delegate may start another sequence or set a new plan while it still
    // reads the name.
    const Sequence sequence = m->sequences[static_cast<size_t>(m->sequence)];
    // A loop keeps what went past the end: 2.3 in a sequence of 2 goes on at 0.3. A duration of 0
    // is handled apart, as fmod by 0 gives no number.
    if (m->plan->document.sequences[static_cast<size_t>(m->sequence)].loop)
        m->time = sequence.duration > 0 ? std::fmod(m->time, sequence.duration) : 0;
    else
    {
        m->time = sequence.duration;
        // Stops before the delegate is told, so a sequence that it starts in the call-back keeps
        // running.
        stop();
    }
    show(false);

    const Ref<AnimationDelegate> delegate(m->delegate.get());
    // A loop reports here too, once for each update that passes its end.
    if (delegate)
        delegate->completedAnimationSequenceNamed(sequence.name.c_str());
}

/// Setters may be overridden and change the list of nodes, so nothing in it is held across one.
void AnimationManager::show(bool all)
{
    // In fake mode the time runs on and nothing is written; leaving the mode writes the present
    // values at once.
    if (m->isFake || m->sequence < 0)
        return;
    for (size_t i = 0; i < m->nodes.size(); ++i)
    {
        const Ref<Node> node(m->nodes[i].node.get());
        // Both sizes are read again for each step, since the setter before may have removed nodes.
        for (size_t j = 0; node && i < m->nodes.size() && j < m->nodes[i].channels.size(); ++j)
        {
            Channel& channel = m->nodes[i].channels[j];
            const LayoutValue value = m->valueOf(m->nodes[i], channel);
            if (!all && value == channel.shown)
                continue;
            // Noted before the setter runs, as the channel may be gone after it.
            channel.shown = value;
            applyLayoutValue(node, channel.property, value);
        }
    }
}

const std::string& AnimationManager::getRunningSequence() const
{
    static const std::string none;
    return m->isPlaying ? m->sequences[static_cast<size_t>(m->sequence)].name : none;
}

bool AnimationManager::hasSequence(const char* name) const
{
    return m->indexOf(name) >= 0;
}

const std::vector<AnimationManager::Sequence>& AnimationManager::getSequences() const
{
    return m->sequences;
}

Object* AnimationManager::getOwner() const
{
    return m->owner;
}

void AnimationManager::setOwner(Object* owner)
{
    m->owner = owner;
}

AnimationDelegate* AnimationManager::getDelegate() const
{
    return m->delegate;
}

void AnimationManager::setDelegate(AnimationDelegate* delegate)
{
    m->delegate = delegate;
}

Node* AnimationManager::getRootNode() const
{
    return m->root;
}

void AnimationManager::setRootNode(Node* root)
{
    // The entry erased below may hold the last reference to this manager.
    const Ref<AnimationManager> self(this);
    Kept& kept = keptManagers();
    // Without a former root the range is empty, because null is never entered as a key.
    const auto [first, last] = kept.equal_range(m->root.get());
    const auto own = std::find_if(first, last, [this](const Kept::value_type& entry) { return entry.second == this; });
    if (own != last)
        kept.erase(own);

    m->root = root;
    if (!root)
        return;
    root->markKept(Keeper::Layouts);
    kept.emplace(root, this);
}

void AnimationManager::setFakeMode(bool fake)
{
    if (m->isFake == fake)
        return;
    m->isFake = fake;
    show(true);
}

// Finds the tracks by the node's id in the plan, so the node need not have been added to this
// manager. An unknown sequence, a null node or an id that the plan lacks gives an empty array.
Array* AnimationManager::getActionsByName(const char* sequence, bool /*flag*/, Node* node)
{
    Array* const actions = Array::create();
    const int index = m->indexOf(sequence);
    const LayoutNode* const source = m->plan && node ? m->plan->node(node->getNodeId()) : nullptr;
    if (index < 0 || !source)
        return actions;
    for (const LayoutTrack& track : source->tracks)
    {
        if (track.sequence == index)
            actions->addObject(make<TrackAction>(m->plan, track, source->sheet));
    }
    return actions;
}

Action* AnimationManager::getActionNodeByName(const char* sequence, Node* node, bool flag)
{
    const Array* const actions = getActionsByName(sequence, flag, node);
    // Null instead of an empty action when nothing is animated; otherwise the tracks run side by
    // side.
    return actions->count() > 0 ? Parallel::create(actions) : nullptr;
}

void AnimationManager::removeNodeFromSequence(Node* node)
{
    std::erase_if(m->nodes, [node](const AnimatedNode& animated) { return animated.node.get() == node; });
}

bool AnimationManager::isStale() const
{
    // Pictures from elsewhere cannot be compared with the cache; they become stale through
    // outdateAll alone.
    const auto isOutdated = [](const Pictures::value_type& entry)
    { return entry.second.isOfSheet && SpriteFrameCache::instance()->frame(entry.first) != entry.second.frame; };
    return m->purges != purges || std::any_of(m->pictures.begin(), m->pictures.end(), isOutdated);
}

void AnimationManager::reload()
{
    m->purges = purges;
    // Forces a new look-up of the pictures. If no sequence was ever started, show writes nothing
    // and they are found when one is.
    m->pictures.clear();
    show(true);
}

void AnimationManager::outdateAll()
{
    ++purges;
}

bool AnimationManager::sequenceEmpty(const std::string& layout, int nodeId) const
{
    std::shared_ptr<const LayoutPlan> holder;
    const LayoutNode* const node = m->find(layout, nodeId, holder);
    // A layout or node that cannot be found counts as empty.
    return !node || node->tracks.empty();
}

int AnimationManager::getNodeTarget(const std::string& layout, int nodeId, std::string& member) const
{
    std::shared_ptr<const LayoutPlan> holder;
    const LayoutNode* const node = m->find(layout, nodeId, holder);
    // For an unknown node the result is None and member keeps what it held.
    return static_cast<int>(node ? splitLayoutName(node->member, member) : LayoutTarget::None);
}

int AnimationManager::getNodeEvent(const std::string& layout, int nodeId, std::string& handler) const
{
    std::shared_ptr<const LayoutPlan> holder;
    const LayoutNode* const node = m->find(layout, nodeId, holder);
    return static_cast<int>(node ? splitLayoutName(node->selector, handler) : LayoutTarget::None);
}

void AnimationManager::addAniNodeIndex(Node* node)
{
    // Without a plan, the first node added fetches it by layoutName. If there is none, the node is
    // left out.
    if (!m->plan)
    {
        const auto plan = LayoutPlan::find(layoutName);
        if (!plan)
            return;
        setPlan(plan);
    }
    const LayoutNode* const source = m->plan->node(node->getNodeId());
    if (!source)
        return;

    AnimatedNode animated{node, source, {}};
    for (const LayoutTrack& track : source->tracks)
    {
        const auto isKnown = [&](const Channel& channel) { return channel.property == track.property; };
        // One channel serves all sequences: tracks for Position in sequences 0 and 1 make a single
        // channel, and its track is chosen when a sequence starts. A node added while one is
        // playing therefore shows its home values until the next start.
        if (std::any_of(animated.channels.begin(), animated.channels.end(), isKnown))
            continue;
        Channel channel;
        channel.property = track.property;
        channel.home = homeOf(*source, track.property, node);
        animated.channels.push_back(std::move(channel));
    }
    m->nodes.push_back(std::move(animated));
}

}

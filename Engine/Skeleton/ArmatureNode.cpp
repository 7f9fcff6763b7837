/*
 * Shows an armature as a tree of nodes and plays its animations. Building makes one ArmatureBone
 * for each bone of the data and one holder node for each slot, filled with sprites or further
 * armatures. Each update then runs in a fixed order: advance moves the time and collects events,
 * pose places the bones and dresses their slots, tell calls the listeners, and an animation asked
 * for by a cue begins last. Bones and slots point into the skeleton's data, so its vectors must
 * not change while an armature uses them.
 */
#include "Engine/Skeleton/ArmatureNode.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/ArmatureFactory.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{

constexpr size_t maximumNesting = 8;   ///< armatures in armatures
constexpr size_t mostArmatures = 1000; ///< inside one

void place(Node* node, const ArmatureTransform& transform)
{
    // Armature data has y pointing down, while nodes have it pointing up.
    node->setPosition(transform.position.x, -transform.position.y);
    node->setRotationX(transform.skew.x);
    node->setRotationY(transform.skew.y);
    node->setScaleX(transform.scale.x);
    node->setScaleY(transform.scale.y);
}

/// Files may hold any number, or none.
int toLevel(float zOrder)
{
    constexpr float highest = 1e6f;
    // The order of the arguments matters for NaN: this way max answers -highest, while swapped it
    // would pass the NaN on to the cast. The limits also keep the cast within the range of int.
    return static_cast<int>(std::min(highest, std::max(-highest, zOrder)));
}

uint8_t colored(const ArmatureFrame& frame, size_t component)
{
    // A factor of 0.5 with an offset of 20 gives 147.5, which is rounded to 148. The clamp keeps
    // bright sums from wrapping round in the byte.
    const float value = 255 * frame.colorFactor[component] + frame.colorOffset[component];
    return static_cast<uint8_t>(std::lround(std::clamp(value, 0.f, 255.f)));
}

void blend(Sprite& sprite, const std::string& mode)
{
    // "add" keeps the sprite's own source factor, so only the picture behind stays at full
    // strength. Other names leave the sprite's blending untouched.
    if (mode == "add")
        sprite.setBlendFunc({sprite.getBlendFunc().source, GL_ONE});
    else if (mode == "multiply")
        sprite.setBlendFunc({GL_DST_COLOR, GL_ONE_MINUS_SRC_ALPHA});
    else if (mode == "screen")
        sprite.setBlendFunc({GL_ONE, GL_ONE_MINUS_SRC_COLOR});
}

}

Node* ArmatureBone::getDisplay() const
{
    return m_slots.empty() ? nullptr : m_slots.front().shown.get();
}

void ArmatureBone::setDisplay(Node* display)
{
    if (m_slots.empty())
        return;
    // The holder carries the bone's place already, so the replacement sits at its origin.
    if (display)
        display->setPosition(Point());
    // Null gives the slot back to the displays of the file. Index 0 then holds until the next pose
    // picks the one that the frame names.
    m_slots.front().replacement = display;
    show(m_slots.front(), 0);
}

std::vector<ArmatureNode*> ArmatureBone::getArmatures() const
{
    std::vector<ArmatureNode*> armatures;
    for (const Slot& slot : m_slots)
    {
        // Goes through all displays, not just the shown one, so hidden armatures keep up with the
        // animation. Displays that could not be made are null and drop out in the cast.
        for (const Ref<Node>& display : slot.displays)
        {
            if (auto* const armature = dynamic_cast<ArmatureNode*>(display.get()))
                armatures.push_back(armature);
        }
    }
    return armatures;
}

void ArmatureBone::show(Slot& slot, int display)
{
    // A replacement wins over any index, even one below 0, which otherwise empties the slot.
    const bool isKnown = display >= 0 && static_cast<size_t>(display) < slot.displays.size();
    const Ref<Node> next = slot.replacement ? slot.replacement
                           : isKnown        ? slot.displays[static_cast<size_t>(display)]
                                            : nullptr;
    if (next == slot.shown)
        return;
    if (slot.shown)
        slot.holder->removeChild(slot.shown, false);
    slot.shown = next;
    if (next)
        slot.holder->addChild(next);
}

ArmatureNode* ArmatureNode::create(ArmatureSkeleton* skeleton, ArmatureAtlas* atlas, const std::string& name)
{
    auto* const armature = new ArmatureNode;
    return autoreleased(armature, armature->build(skeleton, atlas, name));
}

bool ArmatureNode::build(ArmatureSkeleton* skeleton, ArmatureAtlas* atlas, const std::string& name)
{
    static std::vector<const ArmatureData*> around; ///< the armatures that this one is built for
    static size_t built;                            ///< with the outermost of them
    // Both statics are shared by all nested builds, so armatures must be built on one thread. The
    // outermost call finds around empty and starts the count at 0. Depth alone would not bound the
    // work: ten armatures in each of eight levels would already make millions.
    built = around.empty() ? 0 : built + 1;
    if (built == mostArmatures)
        logLine(LogLevel::Error, "Skeleton", "%s has far too many armatures inside", around.front()->name.c_str());
    const bool isWithinLimits = around.size() < maximumNesting && built < mostArmatures;
    m_data = skeleton && atlas && isWithinLimits ? skeleton->armature(name) : nullptr;
    // Data that is being built further out already would contain itself without end. Such a
    // display stays null, and the rest of the armature is still built.
    if (!m_data || std::find(around.begin(), around.end(), m_data) != around.end())
        return false;
    m_skeleton = skeleton;
    m_atlas = atlas;
    setCascadeOpacity(true);
    for (const ArmatureBoneData& data : m_data->bones)
    {
        // m_bones keeps the order of the data, so that boneIndex and parentIndex fit both lists.
        m_bones.push_back(std::make_unique<ArmatureBone>());
        m_bones.back()->m_data = &data;
        m_bones.back()->m_transform = data.transform;
    }

    // Pushed only after the last early return, so that each push meets its pop below.
    around.push_back(m_data);
    for (const ArmatureSlotData& data : m_data->slots)
    {
        ArmatureBone::Slot slot;
        slot.data = &data;
        slot.holder = ColorNode::create();
        slot.holder->setCascadeOpacity(true);
        addChild(slot.holder, toLevel(data.zOrder));
        // A display that fails is still added as null, since frames choose displays by index.
        for (const ArmatureDisplayData& display : data.displays)
            slot.displays.push_back(makeDisplay(display, atlas, data.blendMode));
        // The index needs no check: settle rejects a skeleton with a slot whose bone is unknown.
        m_bones[static_cast<size_t>(data.boneIndex)]->m_slots.push_back(std::move(slot));
    }
    around.pop_back();
    pose();
    scheduleUpdate();
    return true;
}

Ref<Node> ArmatureNode::makeDisplay(const ArmatureDisplayData& data, ArmatureAtlas* atlas, const std::string& blendMode)
{
    const Ref<Node> display(data.isArmature ? create(m_skeleton, atlas, data.name)
                                            : ArmatureFactory::createDisplay(data.name, *atlas, data.pivot));
    if (display)
        place(display, data.transform);
    // A nested armature is no sprite and gets no blend mode from here; its own slots bring theirs.
    if (auto* const sprite = dynamic_cast<Sprite*>(display.get()))
        blend(*sprite, blendMode);
    return display;
}

void ArmatureNode::gotoAndPlay(const std::string& name, float fadeIn, float duration, float rounds, unsigned /*layer*/,
                               const std::string& /*group*/, const std::string& /*fadeOutMode*/,
                               bool /*displayControl*/, bool /*pauseFadeOut*/, bool /*pauseFadeIn*/)
{
    const ArmatureAnimationData* const animation = m_data->animation(name);
    if (!animation)
        return;
    for (const auto& bone : m_bones)
    {
        // The fade starts from the transform as last shown, so breaking off another fade midway
        // makes no jump.
        bone->m_start = bone->m_transform;
        for (ArmatureNode* armature : bone->getArmatures())
            armature->follow(name);
    }
    // The first animation has nothing to fade from and starts at once. Later a negative argument
    // means the file's own value.
    m_fadeIn = !m_animation ? 0 : fadeIn < 0 ? animation->fadeIn : fadeIn;
    m_animation = animation;
    m_movement = name;
    // An animation of 2 seconds asked to last 4 runs at 0.5; without a duration, a stretch of 2
    // gives the same.
    m_speed = duration > 0 ? animation->duration / duration : 1 / animation->stretch;
    // Negative rounds take the file's number, 0 plays for ever, and fractions are cut off. The cap
    // keeps the cast in range.
    m_roundsLeft = rounds < 0 ? std::max(0, animation->rounds) : static_cast<int>(std::min(rounds, 1e6f));
    m_elapsed = 0;
    m_time = 0;
    m_isPlaying = true;
    m_isNew = true;
    // Drops what a cue asked for earlier: a direct call wins.
    m_next.clear();
    pose();
}

/// An armature inside another one plays the same animation, or else its first.
void ArmatureNode::follow(const std::string& name)
{
    // An armature that lacks the animation but is playing something else goes on with it.
    if (m_data->animation(name))
        gotoAndPlay(name);
    else if (!m_isPlaying && !m_data->animations.empty())
        gotoAndPlay(m_data->animations.front().name);
}

void ArmatureNode::update(float dt)
{
    // A listener may let go of the last other reference to this armature, which is still used
    // after tell.
    const Ref<ArmatureNode> self(this);
    if (!m_isPlaying)
        return;
    std::vector<ArmatureEvent> events;
    advance(dt * m_timeScale, events);
    pose();
    tell(events);
    // Unless a listener has begun another one.
    if (!m_next.empty())
        gotoAndPlay(std::exchange(m_next, {}));
}

void ArmatureNode::perform(const ArmatureCue& cue, std::vector<ArmatureEvent>& events)
{
    if (!cue.event.empty())
        events.push_back({cue.bone.empty() ? "frameEvent" : "boneFrameEvent", m_movement, cue.event, cue.bone});
    if (!cue.sound.empty())
        events.push_back({"sound", m_movement, cue.sound, cue.bone});
    if (cue.action.empty())
        return;
    // An animation that went over to itself would never get beyond that moment.
    if (cue.bone.empty() && cue.action != m_movement)
        m_next = cue.action;
    else if (const ArmatureBone* const shown = bone(cue.bone))
        for (ArmatureNode* const armature : shown->getArmatures())
            armature->gotoAndPlay(cue.action);
}

void ArmatureNode::advance(float dt, std::vector<ArmatureEvent>& events)
{
    const auto add = [&](const char* type) { events.push_back({type, m_movement, {}, {}}); };
    const auto addMoments = [&](float from, float to)
    {
        for (const ArmatureCue& cue : m_animation->cues)
        {
            // Takes cues after from and up to to, both ends given in animation time; a start of -1
            // lets those at 0 in.
            if (cue.time <= to && (cue.time > from || (cue.time == 0 && from <= 0)))
                perform(cue, events);
        }
    };
    if (m_isNew)
        add("start");
    const float before = m_isNew ? -1 : m_time;
    m_isNew = false;
    // The fade runs on the time before m_speed is applied, so a slowed animation fades in no
    // slower.
    m_elapsed += dt;
    m_time += dt * m_speed;

    const float duration = m_animation->duration;
    // With a duration of 1, a step from 0.9 to 1.1 first takes the cues up to 1, then reports the
    // end of the round, and then takes those from 0 to 0.1.
    addMoments(before, std::min(m_time, duration));
    if (m_time < duration)
        return;
    // An animation without length ends here too, which keeps the zero out of fmod below.
    if (m_roundsLeft == 1 || duration <= 0)
    {
        // Stops exactly at the end, so that the last pose stays on show.
        m_time = duration;
        m_isPlaying = false;
        add("complete");
        return;
    }
    // 0 stays 0 and so goes on for ever; 3 becomes 2, and at 1 the branch above ends the
    // animation.
    m_roundsLeft = std::max(0, m_roundsLeft - 1);
    m_time = std::fmod(m_time, duration);
    add("loopComplete");
    addMoments(-1, m_time);
}

void ArmatureNode::pose()
{
    // 0.05 seconds into a fade of 0.2 gives 0.25. Without a fade the comparison fails, which
    // avoids a division by zero.
    const float faded = m_elapsed < m_fadeIn ? m_elapsed / m_fadeIn : 1;
    for (const auto& bone : m_bones)
    {
        const ArmatureFrame* frame = nullptr;
        ArmatureTransform own = bone->m_data->transform;
        if (m_animation && m_animation->frames.contains(bone->getName()))
        {
            const std::vector<ArmatureFrame>& frames = m_animation->frames.at(bone->getName());
            frame = &armatureFrameAt(frames, m_time);
            own = armatureTransformAt(frames, m_time);
        }
        bone->m_transform = faded < 1 ? bone->m_start.towards(own, faded) : own;
        const int parent = bone->m_data->parentIndex;
        // Relies on parents standing first in m_bones: the parent's m_place is already that of
        // this pose.
        bone->m_place =
            parent < 0 ? bone->m_transform : m_bones[static_cast<size_t>(parent)]->m_place.apply(bone->m_transform);
        dress(*bone, frame);
    }
}

/// Without a frame a bone is hidden, but before the first animation all are seen.
void ArmatureNode::dress(ArmatureBone& bone, const ArmatureFrame* frame)
{
    static const ArmatureFrame atRest;
    const bool isSeen = frame ? frame->visible : !m_animation;
    const ArmatureFrame& look = frame ? *frame : atRest;
    for (ArmatureBone::Slot& slot : bone.m_slots)
    {
        place(slot.holder, bone.m_place);
        slot.holder->setVisible(isSeen && bone.m_isVisible);
        bone.show(slot, look.display);
        // Added before the fraction is cut off, so 0.5 and 0.5 make level 1.
        const int z = toLevel(slot.data->zOrder + look.zOrder);
        if (z != slot.holder->getZOrder())
            slot.holder->setZOrder(z);
        if (slot.holder->getOpacity() != colored(look, 3))
            slot.holder->setOpacity(colored(look, 3));
        // A replacement keeps its own color, but place, visibility and opacity reach it through
        // the holder.
        if (auto* const shown = dynamic_cast<ColorProtocol*>(slot.replacement ? nullptr : slot.shown.get()))
            shown->setColor({colored(look, 0), colored(look, 1), colored(look, 2)});
    }
}

/// Listeners may change the list of listeners, so copies are called. Who takes the armature off stage hears no more.
void ArmatureNode::tell(const std::vector<ArmatureEvent>& events)
{
    const bool isOnStage = isRunning();
    for (const ArmatureEvent& event : events)
    {
        const auto found = m_listeners.find(event.type);
        if (found == m_listeners.end())
            continue;
        const std::map<std::string, Listener> listeners = found->second;
        for (const auto& [key, listener] : listeners)
        {
            // Someone removed by an earlier listener is skipped, while someone added meanwhile is
            // not in the copy and hears only later events. Comparing with the state at the start
            // lets an armature that was off stage all along report as well.
            if (isRunning() == isOnStage && listener && m_listeners[event.type].contains(key))
                listener(this, event);
        }
    }
}

std::vector<std::string> ArmatureNode::getAnimationNames() const
{
    std::vector<std::string> names;
    for (const ArmatureAnimationData& animation : m_data->animations)
        names.push_back(animation.name);
    return names;
}

ArmatureBone* ArmatureNode::bone(const std::string& name) const
{
    const int index = m_data->boneIndex(name);
    return index < 0 ? nullptr : m_bones[static_cast<size_t>(index)].get();
}

void ArmatureNode::addListener(const std::string& type, const std::string& key, Listener listener)
{
    // A second listener with the same type and key replaces the first.
    m_listeners[type][key] = std::move(listener);
}

void ArmatureNode::removeListener(const std::string& type, const std::string& key)
{
    m_listeners[type].erase(key);
}

bool ArmatureNode::hasListener(const std::string& type) const
{
    const auto found = m_listeners.find(type);
    // Removing the last listener leaves an empty map behind, so finding the type is not enough.
    return found != m_listeners.end() && !found->second.empty();
}

}

#pragma once

#include "Engine/Scene/ColorNode.h"
#include "Engine/Skeleton/ArmatureData.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine
{

class ArmatureNode;

/// Something that happened in an armature. Types are "start", "loopComplete" (a round has ended, and another begins),
/// "complete" (the last one has ended), and what the file has at a moment: "frameEvent", "boneFrameEvent" and "sound".
struct ArmatureEvent
{
    std::string type;
    std::string animation;
    std::string name; ///< of the event or sound in the file
    std::string bone; ///< where the file has it; empty = the whole armature
};

/// A bone of an armature and what its slots show.
class ArmatureBone
{
public:
    const std::string& getName() const { return m_data->name; }
    Point getPosition() const { return m_data->transform.position; } ///< at rest, y down

    /// What the first slot shows, or null.
    Node* getDisplay() const;
    /// Shows this node there from now on, whatever the animation says. Its scale is kept.
    void setDisplay(Node* display);

    bool isVisible() const { return m_isVisible; }
    void setVisible(bool visible) { m_isVisible = visible; }

    /// The armatures that the slots can show.
    std::vector<ArmatureNode*> getArmatures() const;

private:
    friend class ArmatureNode;

    struct Slot
    {
        const ArmatureSlotData* data = nullptr;
        Ref<ColorNode> holder;           ///< a child of the armature; moves with the bone
        std::vector<Ref<Node>> displays; ///< as in the data; null where the atlas lacks a picture
        Ref<Node> replacement;
        Ref<Node> shown; ///< in the holder
    };

    void show(Slot& slot, int display);

    const ArmatureBoneData* m_data = nullptr;
    std::vector<Slot> m_slots;
    ArmatureTransform m_transform; ///< in the parent's space
    ArmatureTransform m_start;     ///< when the present animation began
    ArmatureTransform m_place;     ///< in the armature's space
    bool m_isVisible = true;
};

/// Shows one armature and plays its animations, one at a time. Its files are XML or binary; what comes as JSON with a
/// text atlas is a SkeletonAnimation.
class ArmatureNode : public ColorNode
{
public:
    /// Null when the skeleton has no armature of that name.
    static ArmatureNode* create(ArmatureSkeleton* skeleton, ArmatureAtlas* atlas, const std::string& name);

    /// Negative times and rounds stand for those of the file; 0 rounds play for ever. The animation replaces the one
    /// before on every layer, so what follows the rounds has no effect.
    void gotoAndPlay(const std::string& animation, float fadeIn = -1, float duration = -1, float rounds = -1,
                     unsigned layer = 0, const std::string& group = "", const std::string& fadeOutMode = "",
                     bool displayControl = true, bool pauseFadeOut = true, bool pauseFadeIn = true);
    void setTimeScale(float scale) { m_timeScale = scale; }
    std::vector<std::string> getAnimationNames() const;

    /// The animation started last; empty = none.
    const std::string& getMovementID() const { return m_movement; }

    const std::vector<std::unique_ptr<ArmatureBone>>& getBones() const { return m_bones; }
    ArmatureBone* bone(const std::string& name) const;

    /// One listener for each type and key.
    using Listener = std::function<void(Node*, const ArmatureEvent&)>;
    void addListener(const std::string& type, const std::string& key, Listener listener);
    void removeListener(const std::string& type, const std::string& key);
    bool hasListener(const std::string& type) const;

    void update(float dt) override;

private:
    bool build(ArmatureSkeleton* skeleton, ArmatureAtlas* atlas, const std::string& name);
    Ref<Node> makeDisplay(const ArmatureDisplayData& data, ArmatureAtlas* atlas, const std::string& blendMode);
    void follow(const std::string& name);
    void advance(float dt, std::vector<ArmatureEvent>& events);
    void perform(const ArmatureCue& cue, std::vector<ArmatureEvent>& events);
    void pose();
    void dress(ArmatureBone& bone, const ArmatureFrame* frame);
    void tell(const std::vector<ArmatureEvent>& events);

    Ref<ArmatureSkeleton> m_skeleton;
    Ref<ArmatureAtlas> m_atlas;
    const ArmatureData* m_data = nullptr;               ///< in the skeleton
    const ArmatureAnimationData* m_animation = nullptr; ///< likewise; null before the first
    std::vector<std::unique_ptr<ArmatureBone>> m_bones; ///< in the order of the data
    std::map<std::string, std::map<std::string, Listener>> m_listeners;
    std::string m_movement;
    std::string m_next; ///< the animation that the present one goes over to
    float m_timeScale = 1;
    float m_elapsed = 0;  ///< seconds since the start, for fading in
    float m_time = 0;     ///< in the present round
    float m_speed = 1;    ///< the file's seconds for each one of ours
    float m_fadeIn = 0;   ///< seconds
    int m_roundsLeft = 0; ///< 0 = for ever
    bool m_isPlaying = false;
    bool m_isNew = false; ///< hasn't told its start yet
};

}

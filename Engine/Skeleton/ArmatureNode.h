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

/// Something that happened in an armature: its type, the animation, and the name that the file gives a frame's event.
struct ArmatureEvent
{
    std::string type; ///< "start", "complete", "loopComplete", "fadeIn", "fadeInComplete", "animationFrameEvent", …
    std::string animation;
    std::string name;
};

/// A bone of an armature and what its slots show.
class ArmatureBone
{
public:
    std::string name;
    Point position; ///< at rest, y down

    /// The node that the bone's first slot shows, or null.
    Node* getDisplay() const;
    void setDisplay(Node* display);
    void setVisible(bool visible);

    /// The armatures that the bone's slots can show.
    const std::vector<Ref<ArmatureNode>>& getArmatures() const;

private:
    friend class ArmatureNode;
    Ref<Node> m_holder;
    Ref<Node> m_display;
    std::vector<Ref<ArmatureNode>> m_armatures;
    bool m_visible = true;
};

/// Shows one armature and plays its animations.
class ArmatureNode : public ColorNode
{
public:
    /// Negative times and rounds stand for those of the file.
    void gotoAndPlay(const std::string& animation, float fadeIn = -1, float duration = -1, float rounds = -1,
                     unsigned layer = 0, const std::string& group = "", const std::string& fadeOutMode = "",
                     bool displayControl = true, bool pauseFadeOut = true, bool pauseFadeIn = true);
    void setTimeScale(float scale);
    std::vector<std::string> getAnimationNames() const;

    /// The animation started last; empty = none.
    const std::string& getMovementID() const;

    const std::vector<std::unique_ptr<ArmatureBone>>& getBones() const;
    ArmatureBone* bone(const std::string& name) const;

    using Listener = std::function<void(Node*, const ArmatureEvent&)>;
    void addListener(const std::string& type, const std::string& key, Listener listener);
    void removeListener(const std::string& type, const std::string& key);
    bool hasListener(const std::string& type) const;

    void update(float dt) override;

private:
    friend class ArmatureFactory;

    Ref<ArmatureSkeleton> m_skeleton;
    Ref<ArmatureAtlas> m_atlas;
    std::vector<std::unique_ptr<ArmatureBone>> m_bones;
    std::map<std::string, std::map<std::string, Listener>> m_listeners;
    std::string m_movement;
    float m_timeScale = 1;
};

}

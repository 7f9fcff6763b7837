#pragma once

#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptHandler.h"

#include <map>
#include <string>

namespace engine
{
class ArmatureBone;
class ArmatureNode;
class String;
struct ArmatureEvent;
}

/// Shows one armature and lets scripts play and dress it. Without an armature it does nothing.
class QMAnimationBone : public engine::Node
{
public:
    /// Null without a skeleton's name.
    static QMAnimationBone* create(const char* skeleton, const char* atlas);
    /// Where the armature's files lie, null when they are nowhere.
    static const char* getAvailableBonePath(const char* name);
    static void loadTextureAltas(const char* file, const char* name);

    QMAnimationBone();
    ~QMAnimationBone() override;
    using engine::Node::init;
    bool init(const char* skeleton, const char* atlas, int mode);

    void setAnimationTimeScale(float scale);
    void playAnimation(const char* name, float fadeInTime, float duration, float loop, unsigned layer,
                       const char* group, const char* fadeOutMode, bool displayControl, bool pauseFadeOut,
                       bool pauseFadeIn);
    bool containAnimation(const char* name) const;
    /// The names as a list, ["idle","run"].
    engine::String* getAnimationList() const;

    /// What the bone shows, null for none. The second is the one named "box".
    engine::Node* getNode(const char* bone) const;
    engine::Node* getBoxNode() const;
    /// Bones of armatures within this one count too.
    void setBoneTexture(const char* bone, const char* texture, const char* atlas);
    engine::Node* setBoneTexture(const char* bone, engine::Node* node);
    void setBoneVisible(const char* bone, bool visible);
    void setAllChildrentOpacity(unsigned char opacity);

    /// One function for each kind of event.
    void registerScriptEventHandler(const char* type, int handler);
    void unregisterScriptEventHandler(const char* type);
    void unregisterAllScriptHandler();
    void onEventHandler(engine::Node* node, const engine::ArmatureEvent& event);

private:
    engine::ArmatureBone* findBone(const char* name) const;

    engine::Weak<engine::ArmatureNode> m_armature; ///< a child
    engine::ArmatureBone* m_box = nullptr;         ///< the armature's
    std::map<std::string, engine::ScriptHandler> m_handlers;
};

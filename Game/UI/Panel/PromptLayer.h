#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

/// The base of small panels that ask or tell something. Their layout comes and goes with the sequences "open" and
/// "close", and its close button says "onMenuClose".
class PromptLayer : public CBaseLayer,
                    public engine::MemberAssigner,
                    public engine::SelectorResolver,
                    public engine::AnimationDelegate
{
public:
    PromptLayer(const char* layout, const LayoutMembers& members);
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    /// Takes the panel off the farm.
    virtual void leave() = 0;
    template <class T = engine::Node> T* getMember(const char* name) const { return m_members.get<T>(name); }

private:
    const char* m_layout;
    LayoutMembers m_members;
    engine::Ref<engine::AnimationManager> m_animations;
};

/*
 * Declares the layer that asks the player to share, built on CBaseLayer and three interfaces from
 * the layout code. Through these the layout hands over nodes by name, asks for menu handlers by
 * name and reports finished animations. The texts sit in protected strings with an init method for
 * each, so CFeedRewardReceiverLayer can reuse them.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

// A forward declaration is enough because this header uses the config only through a pointer; code
// that reads the config must include its header.
class CFeedRewardConfig;

/// Asks the player to share something.
class CFeedRewardLayer : public CBaseLayer,
                         public engine::MemberAssigner,
                         public engine::SelectorResolver,
                         public engine::AnimationDelegate
{
public:
    CFeedRewardLayer();
    ~CFeedRewardLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool respondToBackBtn() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Answers with an empty handler for any target and name, so control events in the layout get
    // no handler from this class or from a subclass that does not override it.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    /// The parameter goes into the text, where that has a place for it.
    void setFeedRewardConfig(const CFeedRewardConfig* config, const char* parameter);
    void rewardFlyToGiftBox();

protected:
    // Not virtual, so a subclass that wants another action for its button needs a method of its
    // own, as CFeedRewardReceiverLayer has with onMenuItemOk().
    void onMenuItemShare(engine::Object* sender);
    void initTitle();
    void initDescription();
    void initConfirmLabel();

    // The texts are owned by the layer. The class declares no member for the config itself, so
    // whatever is needed later must be kept in these strings.
    std::string m_title;
    std::string m_description;
    std::string m_confirmText;
};

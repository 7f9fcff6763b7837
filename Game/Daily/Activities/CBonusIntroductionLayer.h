/*
 * Declares the bonus panel, which serves as its own layout binder, animation delegate and download
 * listener. The layout hands it nodes and asks it for menu handlers, the animation manager tells
 * it when a sequence ends, and the rows report their choice through cellSelect.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

namespace engine
{
class ScrollView;
}

/// Panel that presents the free bonuses and starts one.
class CBonusIntroductionLayer : public CBaseLayer,
                                public engine::MemberAssigner,
                                public engine::SelectorResolver,
                                public engine::AnimationDelegate,
                                public engine::has_slots
{
public:
    CBonusIntroductionLayer();
    ~CBonusIntroductionLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    void onMenuItemClose(engine::Object* sender) override;
    void internetImageReady(const char* path, const char* name, const char* group) override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // The empty handler means that no control in the layout is bound to this panel; its buttons
    // work through the menu selector.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    void cellSelect(int index);

private:
    void initIconView();
    void initMenu();
    void menuCallback(engine::Object* sender);
    void reloadImage();
    void loadImage(const std::string& path);

    LayoutMembers m_nodes{"picNode", "scrollNode", "attendBtn"};
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::ScrollView> m_list;
    // Set once by onMenuItemClose and never reset; from then on menuCallback ignores taps.
    bool m_isClosing = false;
    // Index of the chosen bonus in the activity context, or -1 until a row has been selected.
    int m_selected = -1;
};

/*
 * Declares the board that shows the loading announcement and the hooks through which its layout
 * and animations call back. The layout hands over nodes and asks for menu handlers by name, and
 * the end of an animation sequence opens the web page or closes the board.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Menu;
class MenuItemSprite;
class MenuItemToggle;
}

/// A panel with the announcement page shown during loading.
class CLoadingNoticeBoard : public CBaseLayer,
                            public engine::MemberAssigner,
                            public engine::SelectorResolver,
                            public engine::AnimationDelegate
{
public:
    static CLoadingNoticeBoard* create();
    CLoadingNoticeBoard();
    ~CLoadingNoticeBoard() override;
    bool init() override;

    // Removes the board at once, without a closing animation.
    void close() override;
    bool respondToBackBtn() override;
    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void addWebView();
    void onMenuContinue(engine::Object* sender);
    void onMenuJump(engine::Object* sender);
    // Empty because the choice is read from m_notToday when the board leaves the stage.
    void onMenuNotDisplayForToday(engine::Object*) {}

private:
    void addTitle();
    void addButtons();
    void addCheckBox();

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Node> m_title;
    engine::Ref<engine::Node> m_page; ///< where the web view shows it
    engine::Ref<engine::MenuItemSprite> m_continueButton;
    engine::Ref<engine::MenuItemSprite> m_jumpButton;
    // Made by addCheckBox() and held by the menu; null when no check box was added.
    engine::Weak<engine::MenuItemToggle> m_notToday;
    // The menu of the continue button, which also takes the check box.
    engine::Weak<engine::Menu> m_menu;
};

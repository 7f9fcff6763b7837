#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Session/Application/IForcePostCallback.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}

class CursorTextField;

/// The settings panel. The farm scene opens and closes it.
class NewSettingLayer : public CBaseLayer,
                        public engine::has_slots,
                        public engine::MemberAssigner,
                        public engine::SelectorResolver,
                        public engine::AnimationDelegate,
                        public QMAlertWindowDelegate,
                        public IForcePostCallback
{
public:
    /// Null when the layout is missing.
    static NewSettingLayer* create();
    NewSettingLayer();
    ~NewSettingLayer() override;
    bool init() override;

    /// From 1.
    void onSwitchTab(int tab);
    void hideCommunity(bool hide);
    void updateVisitRewardUnReadPot();
    void updateHelpMsgCount();
    /// Loads the game anew in the language.
    void setLangCallback(const std::string& language);
    /// Deletes what was downloaded, and ends the game.
    static void cleanCache();
    /// False: there is none, and the support panel opens in its place.
    static bool showHelpShiftLayer() { return false; }
    static void showHelpShiftConversation() {}

    /// The accounts that the farm can be bound to.
    void showPlatformPanel();
    void loginSNS();

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void onForcePostFinished(int code, bool isSaved) override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    // The customer service's way to another player's farm

    void showCSPanel();
    void onCSMenuPressed(engine::Object* sender);

    void initSettingButtons();
    void initAccountButton();
    void initSnowButton();
    void initLoginInfo();
    void initPrivacyButtons();
    void initFarmId();
    void initLabels();
    void initHelpBadge();
    void onMenuPressed(engine::Object* sender);
    void toggleSnow();
    void showPrivacy();
    void leavePublisher();
    void showGameCenter();
    void onGameCenterLoginFinished();

    void onAccountButton();
    /// The farm that belongs to the first kind of account.
    void loadFirstAccount();
    void confirmLogout();
    void logout();
    void onUserAuth(bool succeeded);

private:
    /// The tag of an alert.
    enum Question
    {
        AsksToClean = 1,
        AsksToLogOut = 2
    };
    /// The player may leave it without an answer.
    void ask(const char* text, const char* button, Question tag);
    void cleanAfterWait(float);
    engine::MenuItemSprite* getButton(const char* name) const;
    void moveX(const char* name, float x);

    static inline int m_nCurrentTabIndex = 1; ///< the next panel opens on it

    LayoutMembers m_nodes;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Sprite> m_helpBadge;
    engine::Weak<engine::Label> m_helpCount;
    float m_versionScale = 0; ///< of the version label at rest, once it was touched
    engine::Weak<engine::Layer> m_supportTool;
    engine::Weak<CursorTextField> m_passportField;
};

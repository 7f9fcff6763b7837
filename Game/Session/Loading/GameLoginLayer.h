#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Session/Loading/SplashDecorated.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Label;
class Menu;
class MenuItemSprite;
class Scene;
class Sprite;
}

/// The log-in panel of the Chinese edition, where the player signs in through the publisher's account service.
class GameLoginLayer : public engine::Layer,
                       public engine::has_slots,
                       public QMAlertWindowDelegate,
                       public SplashDecorated
{
public:
    /// A standalone panel brings its own background; the other one stands over the loading scene.
    static engine::Scene* scene(bool standalone);
    static GameLoginLayer* create();
    GameLoginLayer();
    ~GameLoginLayer() override;
    bool init() override;

    void showButtons(bool visible);
    void setButtonsEnable(bool enabled);
    void showLoginButtons();
    void addNodes();
    void addVersionLabel();
    void showAlert(const char* message, const char* button, const char* otherButton, int tag);

    void onAppResume();
    void onUserAuth(bool authorised);
    void onResponsePrivacy();
    void onSplashDismiss() override;
    void onSplashReady(SplashAble* splash) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void refreshLightloadingFlag(float);
    void onCheckInitStatus(float);
    void onMenuPressed(engine::Object* sender);
    void onAgreePrivacy(engine::Object* sender);

private:
    void addButton(engine::Menu* menu, int loginType, engine::Sprite* normal, engine::Sprite* pressed, float x);
    void addAgreement(engine::Menu* menu);

    bool m_isStandalone = false;
    bool m_hasTouchMoved = false;
    engine::Node* m_agreementLine = nullptr; ///< this and the next three on one channel only
    engine::Label* m_privacyLink = nullptr;
    engine::Label* m_userAgreementLink = nullptr;
    engine::MenuItemSprite* m_agreementBox = nullptr;
};

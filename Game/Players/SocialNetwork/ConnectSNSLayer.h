#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Menu;
class MenuItem;
}

/// Invites the player to connect the game with a social platform.
class ConnectSNSLayer : public CBaseLayer, public engine::has_slots
{
public:
    /// Over the farm. Null when it can't be built. The last text isn't used.
    static ConnectSNSLayer* show(kSNSPlatform platform, const char* extra);
    static ConnectSNSLayer* create(kSNSPlatform platform, const std::string& text, const char* extra);
    ConnectSNSLayer();
    ~ConnectSNSLayer() override;
    using CBaseLayer::init;
    bool init(kSNSPlatform platform, const std::string& text, const char* extra);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void onMenuItemClose(engine::Object* sender) override;

    void login();
    bool needLogin() const;
    void hideCloseButton();
    /// The panel that shows while the platform connects will have no close button either.
    void setWillHideConnectingCloseBtn(bool hides) { m_willHideConnectingCloseBtn = hides; }

    /// A log-in has ended.
    void onLogin(bool success);
    void onSlideClosed(engine::Node* slide);

protected:
    void onMenuPressed(engine::Object* sender);
    void takeTouches(float);

private:
    void initConnectButton();
    void showIntroduction();
    engine::MenuItem* getButton(int tag) const;

    kSNSPlatform m_platform = kSNSPlatformNull;
    engine::Ref<engine::Menu> m_menu;
    bool m_willHideConnectingCloseBtn = false;
};

#pragma once

#include "Engine/Base/Signal.h"
#include "Game/SocialNetwork/CSNSManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// Invites the player to connect the game with a social platform.
class ConnectSNSLayer : public CBaseLayer, public engine::has_slots
{
public:
    /// Over the farm. Null when it can't be built. The text isn't shown.
    static ConnectSNSLayer* show(kSNSPlatform platform, const char* extra);
    static ConnectSNSLayer* create(kSNSPlatform platform, const std::string& text, const char* extra);
    ConnectSNSLayer();
    ~ConnectSNSLayer() override;

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void onMenuItemClose(engine::Object* sender) override;

    void login();
    bool needLogin() const;
    void hideCloseButton();
    void setWillHideConnectingCloseBtn(bool hides);

    /// A log-in has ended.
    void onLogin(bool success);
    void onSlideClosed(engine::Node* slide);

protected:
    using CBaseLayer::init;
    bool init(kSNSPlatform platform, const std::string& text, const char* extra);
    void onMenuPressed(engine::Object* sender);
};

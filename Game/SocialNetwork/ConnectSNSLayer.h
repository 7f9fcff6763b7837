#pragma once

#include "Game/SocialNetwork/CSNSManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Invites the player to connect the game with a social platform.
class ConnectSNSLayer : public CBaseLayer
{
public:
    /// Over the farm. Null when it can't be built.
    static ConnectSNSLayer* show(kSNSPlatform platform, const char* text);

    void hideCloseButton();
    void setWillHideConnectingCloseBtn(bool hides);
};

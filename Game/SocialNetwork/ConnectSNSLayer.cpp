#include "Game/SocialNetwork/ConnectSNSLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/SocialNetwork/CSNSManager.h"

ConnectSNSLayer* ConnectSNSLayer::show(kSNSPlatform, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ConnectSNSLayer::hideCloseButton()
{
    NOT_BUILT_YET;
}

void ConnectSNSLayer::setWillHideConnectingCloseBtn(bool)
{
    NOT_BUILT_YET;
}

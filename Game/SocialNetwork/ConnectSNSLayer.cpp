/*
 * Runs NOT_BUILT_YET in each body but the defaulted destructor. Methods with a result then give
 * null or false, so no layer comes out of show() or create().
 */
#include "Game/SocialNetwork/ConnectSNSLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/SocialNetwork/CSNSManager.h"

// Null is a normal answer that the header announces, so a caller has to test the pointer before it
// calls hideCloseButton() or login() on it.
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

ConnectSNSLayer* ConnectSNSLayer::create(kSNSPlatform, const std::string&, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

ConnectSNSLayer::ConnectSNSLayer()
{
    NOT_BUILT_YET;
}

ConnectSNSLayer::~ConnectSNSLayer() = default;

void ConnectSNSLayer::onEnter()
{
    NOT_BUILT_YET;
}

void ConnectSNSLayer::onExit()
{
    NOT_BUILT_YET;
}

bool ConnectSNSLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void ConnectSNSLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void ConnectSNSLayer::login()
{
    NOT_BUILT_YET;
}

bool ConnectSNSLayer::needLogin() const
{
    NOT_BUILT_YET;
    return false;
}

void ConnectSNSLayer::onLogin(bool)
{
    NOT_BUILT_YET;
}

void ConnectSNSLayer::onSlideClosed(engine::Node*)
{
    NOT_BUILT_YET;
}

// The header's using-declaration keeps the CBaseLayer::init overloads visible beside this one.
// Without it, declaring this three-argument init would hide them.
bool ConnectSNSLayer::init(kSNSPlatform, const std::string&, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void ConnectSNSLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

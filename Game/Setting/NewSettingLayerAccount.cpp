/*
 * Account entry points of the settings panel, for login, the account button and logout, each
 * consisting of NOT_BUILT_YET alone.
 */
#include "Game/Setting/NewSettingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void NewSettingLayer::loginSNS()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onAccountButton()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::confirmLogout()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::logout()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onUserAuth(bool)
{
    NOT_BUILT_YET;
}

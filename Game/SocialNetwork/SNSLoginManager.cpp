/*
 * Hands out one shared login manager through instance(). The other methods run NOT_BUILT_YET, and
 * the queries among them then answer false or an empty string.
 */
#include "Game/SocialNetwork/SNSLoginManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

// The holder is a function-local static, set up on the first call and shared by later ones. It is
// local to this function, so no other method can name it or replace it.
SNSLoginManager* SNSLoginManager::instance()
{
    static Zentik::Lasting<SNSLoginManager> one;
    return one.get();
}

void SNSLoginManager::purgeInstance()
{
    NOT_BUILT_YET;
}

SNSLoginManager::SNSLoginManager()
{
    NOT_BUILT_YET;
}

SNSLoginManager::~SNSLoginManager() = default;

bool SNSLoginManager::accountMgrEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

bool SNSLoginManager::isLogin() const
{
    NOT_BUILT_YET;
    return false;
}

void SNSLoginManager::loginSNS()
{
    NOT_BUILT_YET;
}

std::string SNSLoginManager::getCurrentSNSPlatform() const
{
    NOT_BUILT_YET;
    return {};
}

void SNSLoginManager::removeScriptCallback(int)
{
    NOT_BUILT_YET;
}

void SNSLoginManager::onAuthenticated(bool)
{
    NOT_BUILT_YET;
}

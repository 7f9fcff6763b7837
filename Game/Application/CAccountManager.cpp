#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/CAccountManager.h"

#include "Engine/Platform/NotBuiltYet.h"

CAccountManager::CAccountManager()
{
    NOT_BUILT_YET;
}

CAccountManager::~CAccountManager()
{
    NOT_BUILT_YET;
}

void CAccountManager::startTrial(bool)
{
    NOT_BUILT_YET;
}

void CAccountManager::loadFarm(const std::string&)
{
    NOT_BUILT_YET;
}

// Not reached from onTokenExpired, which doesn't call it.
void CAccountManager::reauthorize(const std::string&)
{
    NOT_BUILT_YET;
}

void CAccountManager::onTokenExpired(bool)
{
    NOT_BUILT_YET;
}

void CAccountManager::onProcessMultiBind()
{
    NOT_BUILT_YET;
}

// Ignores the outcome passed in, so failure doesn't lead to showAuthorizeFailed.
void CAccountManager::onUserAuth(bool)
{
    NOT_BUILT_YET;
}

void CAccountManager::showAuthorizeFailed(const std::string&)
{
    NOT_BUILT_YET;
}

void CAccountManager::reloadGameByNewAccount(bool)
{
    NOT_BUILT_YET;
}

void CAccountManager::guideFacebookLogin()
{
    NOT_BUILT_YET;
}

void CAccountManager::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CAccountManager::parseConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

const std::vector<std::string>& CAccountManager::getSupportedAccounts()
{
    NOT_BUILT_YET;
    // Static because the method returns a reference, which must outlive the call. It is built
    // once, on first use, and shared by all callers; being const and empty, it makes their loops
    // run zero times.
    static const std::vector<std::string> none{};
    return none;
}

bool CAccountManager::isGameCenter(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CAccountManager::isGooglePlay(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CAccountManager::isHuawei(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CAccountManager::isFacebookSupported()
{
    NOT_BUILT_YET;
    return false;
}

std::string CAccountManager::getAccountBtnImg(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

// False for any account, the empty string included.
bool CAccountManager::isTrialAccount(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

std::string CAccountManager::getChannelAlias()
{
    NOT_BUILT_YET;
    return {};
}

void CAccountManager::setChannelAlias(const std::string&)
{
    NOT_BUILT_YET;
}

void CAccountManager::resetChannelParams()
{
    NOT_BUILT_YET;
}

void CAccountManager::addChannelParam(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// Empty even after addChannelParam or setupChannelParams.
std::string CAccountManager::getChannelParams() const
{
    NOT_BUILT_YET;
    return {};
}

void CAccountManager::setupChannelParams(const std::string&)
{
    NOT_BUILT_YET;
}

// 0 whether or not setLastLoginTime was called, so it can't be read as a first login.
int CAccountManager::getLastLoginTime()
{
    NOT_BUILT_YET;
    return 0;
}

void CAccountManager::setLastLoginTime(int)
{
    NOT_BUILT_YET;
}

void CAccountManager::connectAccount()
{
    NOT_BUILT_YET;
}

void CAccountManager::testGameCenter()
{
    NOT_BUILT_YET;
}

void CAccountManager::beginChange()
{
    NOT_BUILT_YET;
}

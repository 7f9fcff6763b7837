/*
 * Makes up the concrete service that QMSToraviService::getInstance() hands out as a base pointer,
 * so virtual calls for channel, login and purchase made through that pointer arrive here. The
 * bodies consist of the NOT_BUILT_YET marker and leave their arguments unread. Those with a result
 * add a neutral one: channel 0, empty texts and not logged in.
 */
#include "Payment/CQMSToraviServiceAndroid.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMSToraviServiceAndroid::initialize()
{
    NOT_BUILT_YET;
}

int CQMSToraviServiceAndroid::getChannelId()
{
    NOT_BUILT_YET;
    // The service's interface defines 0 as having no channel, so it must not be taken for the id
    // of a real one.
    return 0;
}

std::string CQMSToraviServiceAndroid::getChannelName()
{
    NOT_BUILT_YET;
    return {};
}

std::string CQMSToraviServiceAndroid::getUserInfo()
{
    NOT_BUILT_YET;
    return {};
}

void CQMSToraviServiceAndroid::showPrivacyWindow()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::showUserServiceWindow()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::showUserCenter()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::showGuestLimitedWindow()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::showRealNameAuthWindow()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::onMinorOnlineRestrictionsCloseGame()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::onTrialTimeOutShowLogin()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::loadProducts()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::logUserInfoUpdateSdk(const std::string&, const std::string&, int, int, bool)
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::login()
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::logout()
{
    NOT_BUILT_YET;
}

bool CQMSToraviServiceAndroid::isLoggedIn()
{
    NOT_BUILT_YET;
    return false;
}

void CQMSToraviServiceAndroid::setLoginType(int)
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::doPurchase(int, const std::string&)
{
    NOT_BUILT_YET;
}

void CQMSToraviServiceAndroid::setGuid()
{
    NOT_BUILT_YET;
}

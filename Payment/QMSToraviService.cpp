/*
 * Creates the shared account-and-payment service and defines the base class's calls for login,
 * privacy, real names and answers. getInstance() builds the Android class but returns the base
 * type, so callers depend on the base alone while virtual calls reach the Android overrides. The
 * remaining bodies hold the NOT_BUILT_YET marker, with false as the result where one is needed.
 */
#include "Payment/QMSToraviService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"
#include "Payment/CQMSToraviServiceAndroid.h"
#include "Payment/CRumService.h"

QMSToraviService::QMSToraviService() = default;

QMSToraviService::~QMSToraviService() = default;

QMSToraviService* QMSToraviService::getInstance()
{
    // This is the one place that picks the platform's class. The object is set up at the first
    // call and shared by all callers, so none of them may delete the pointer.
    static Zentik::Lasting<CQMSToraviServiceAndroid> service;
    return service.get();
}

void QMSToraviService::initialize()
{
    NOT_BUILT_YET;
}

void QMSToraviService::setLoginType(int)
{
    NOT_BUILT_YET;
}

void QMSToraviService::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void QMSToraviService::startService()
{
    NOT_BUILT_YET;
}

void QMSToraviService::stopService()
{
    NOT_BUILT_YET;
}

void QMSToraviService::setupProductInfo()
{
    NOT_BUILT_YET;
}

void QMSToraviService::setPrivacyAgreed(bool, bool)
{
    NOT_BUILT_YET;
}

void QMSToraviService::privacyResponse(int)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::isRealNameIdentified()
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::setRealNameSucceed()
{
    NOT_BUILT_YET;
}

void QMSToraviService::tryShowRealNameAuth()
{
    NOT_BUILT_YET;
}

void QMSToraviService::checkAndShowMinorOnlineRestrictionAlert()
{
    NOT_BUILT_YET;
}

void QMSToraviService::logUserInfoUpdate()
{
    NOT_BUILT_YET;
}

void QMSToraviService::enterGame(bool)
{
    NOT_BUILT_YET;
}

void QMSToraviService::showAlert(const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void QMSToraviService::addResponse(int, bool, const std::string&)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::hasReponse()
{
    NOT_BUILT_YET;
    return false;
}

bool QMSToraviService::getResponse(int&, bool&, std::string&)
{
    NOT_BUILT_YET;
    // None of the three references has been written at this point, so a caller may read them only
    // after a true result.
    return false;
}

void QMSToraviService::onUpdateService(float)
{
    NOT_BUILT_YET;
}

void QMSToraviService::parseChineseUser(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::parseUser(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::parseHuaweiUser(const std::string&)
{
    NOT_BUILT_YET;
}

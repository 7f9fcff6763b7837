#include "Payment/QMSToraviService.h"

#include "Engine/Platform/NotBuiltYet.h"

QMSToraviService* QMSToraviService::getInstance()
{
    static QMSToraviService service;
    return &service;
}

void QMSToraviService::initialize()
{
    NOT_BUILT_YET;
}

int QMSToraviService::getChannelId()
{
    NOT_BUILT_YET;
    return 0;
}

std::string QMSToraviService::getChannelName()
{
    NOT_BUILT_YET;
    return {};
}

void QMSToraviService::login()
{
    NOT_BUILT_YET;
}

void QMSToraviService::logout()
{
    NOT_BUILT_YET;
}

bool QMSToraviService::isLoggedIn()
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::tryShowRealNameAuth()
{
    NOT_BUILT_YET;
}

void QMSToraviService::doPurchase(int, const std::string&)
{
    NOT_BUILT_YET;
}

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

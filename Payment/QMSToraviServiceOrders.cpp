#include "Payment/QMSToraviService.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMSToraviService::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void QMSToraviService::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void QMSToraviService::addOrder(const QMSPurchaseOrder&)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::getOrder(const std::string&, QMSPurchaseOrder&)
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::removeOrder(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::updateOrder(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::updateOrder(const std::string&, int)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::verifyOrder(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::updateOrderVerification()
{
    NOT_BUILT_YET;
}

void QMSToraviService::onTransactionFinished(bool, const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::showPurchaseFailedTips(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::checkIssueOrder()
{
    NOT_BUILT_YET;
}

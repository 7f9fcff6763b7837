/*
 * Common base of the store handlers: the constructor records which store a handler stands for, and
 * the other methods are the shared calls for alerts, store answers, product lookup and prices.
 * Beside the NOT_BUILT_YET marker, those with a result return a neutral one, such as false for no
 * answer and null for no product.
 */
#include "Payment/CPaymentInterface.h"
#include "Engine/Platform/NotBuiltYet.h"

// The other fields start from the defaults in the class, so a new handler has IAPStatusAnswered as
// its status.
CPaymentInterface::CPaymentInterface(IAPStore store) : m_storeType(store) {}

CPaymentInterface::~CPaymentInterface() = default;

void CPaymentInterface::init()
{
    NOT_BUILT_YET;
}

void CPaymentInterface::showAlert(const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void CPaymentInterface::showAlertError(float)
{
    NOT_BUILT_YET;
}

void CPaymentInterface::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CPaymentInterface::showLoading(const char*)
{
    NOT_BUILT_YET;
}

void CPaymentInterface::hideLoading()
{
    NOT_BUILT_YET;
}

void CPaymentInterface::addIAPResponse(IAPResponse)
{
    NOT_BUILT_YET;
}

bool CPaymentInterface::getIAPResponse(IAPResponse&)
{
    NOT_BUILT_YET;
    // The reference is left as the caller set it, so its content counts only after a true result.
    return false;
}

void CPaymentInterface::onUpdateIAP(float)
{
    NOT_BUILT_YET;
}

const char* CPaymentInterface::getProductId(StoreData*, IAPStore)
{
    NOT_BUILT_YET;
    return "";
}

StoreData* CPaymentInterface::findProduct(const std::string&, IAPStore)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreData* CPaymentInterface::findProduct(engine::Array*, const std::string&, IAPStore)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CPaymentInterface::getProductIds(IAPStore)
{
    NOT_BUILT_YET;
    return {};
}

void CPaymentInterface::updatePrices()
{
    NOT_BUILT_YET;
}

void CPaymentInterface::safeSetString(std::string&, const char*)
{
    NOT_BUILT_YET;
}

std::string CPaymentInterface::toString(int)
{
    NOT_BUILT_YET;
    return {};
}

/*
 * Sets up the shared store handler with Huawei's Java class and texts, and passes that class's
 * purchases and prices on to it.
 */
#include "Game/Offers/Payment/CHuaweiInAppHandler.h"

#include "Game/Offers/Payment/StoreEntryPoints.h"

CHuaweiInAppHandler::CHuaweiInAppHandler()
    : CStoreInAppHandler({IAPStoreHuawei, "com/zentik/meadowrun/huaweiInapp/HuaweiPayment",
                          "PAY_CONENCTING_HUAWEI_LOADING_TEXT", "purchase_failed_huawei_account_configured_error"})
{
}

// The name spells out the Java package, class and method. The unnamed text before the payload
// isn't used but belongs to the Java signature.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_huaweiInapp_HuaweiPayment_CAwardCurrencyToUser(
    JNIEnv* environment, jclass, jstring product, jint status, jboolean success, jstring order, jstring,
    jstring payload)
{
    passPurchase<CHuaweiInAppHandler>(environment, product, status, success, order, payload);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_huaweiInapp_HuaweiPayment_localizedCurrencyCallback(
    JNIEnv* environment, jclass, jstring prices)
{
    passPrices<CHuaweiInAppHandler>(environment, prices);
}

/*
 * Sets up the shared store handler for Google Play and receives the calls of its Java helper. Both
 * entry points only pass their arguments on, with this class as the template argument.
 */
#include "Game/Offers/Payment/CGoogleInAppHandler.h"

#include "Game/Offers/Payment/StoreEntryPoints.h"

CGoogleInAppHandler::CGoogleInAppHandler()
    : CStoreInAppHandler({IAPStoreGoogle, "com/zentik/meadowrun/googleInapp/GoogleIabHelper",
                          "PAY_CONENCTING_GOOGLE_PLAY_LOADING_TEXT", "purchase_failed_account_configured_error"})
{
}

// JNI finds the function by this name, so it must change together with the Java package, class or
// method.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_googleInapp_GoogleIabHelper_CAwardCurrencyToUser(
    JNIEnv* environment, jclass, jstring product, jint status, jboolean success, jstring order, jstring,
    jstring payload)
{
    passPurchase<CGoogleInAppHandler>(environment, product, status, success, order, payload);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_googleInapp_GoogleIabHelper_localizedCurrencyCallback(
    JNIEnv* environment, jclass, jstring prices)
{
    passPrices<CGoogleInAppHandler>(environment, prices);
}

/*
 * Ties the shared Java video provider to Huawei's controller class, which is given no credentials
 * here. Requests and playing are inherited, and the two exported functions pass its answers on to
 * the provider in use.
 */
#include "Game/Offers/Ads/CHuaweiAdAndroidImpl.h"

#include "Engine/Platform/Java.h"

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/sdk/huaweiAd/SdkHuaweiAdController";

CHuaweiAdAndroidImpl::CHuaweiAdAndroidImpl() : CJavaVideoProvider(javaClass) {}
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_huaweiAd_SdkHuaweiAdController_updateVideoStatus(JNIEnv*, jclass, jboolean available)
{
    Zentik::CJavaVideoProvider::onVideoStatus(available);
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_huaweiAd_SdkHuaweiAdController_rewardUserOnVideoFinished(JNIEnv*, jclass)
{
    Zentik::CJavaVideoProvider::onVideoWatched();
}

/*
 * Names ironSource's controller class to the shared Java video provider, which does the requesting
 * and playing. The exported functions are what that class calls back, and they forward the status
 * and the end of a video.
 */
#include "Game/Offers/Ads/CIronSourceAndroidImpl.h"

#include "Engine/Platform/Java.h"

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/sdk/ironsource/SdkIronSourceController";

CIronSourceAndroidImpl::CIronSourceAndroidImpl() : CJavaVideoProvider(javaClass) {}
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_ironsource_SdkIronSourceController_updateVideoStatus(JNIEnv*, jclass, jboolean available)
{
    Zentik::CJavaVideoProvider::onVideoStatus(available);
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_ironsource_SdkIronSourceController_rewardUserOnVideoFinished(JNIEnv*, jclass)
{
    Zentik::CJavaVideoProvider::onVideoWatched();
}

/*
 * Hands Yomob's id and key to its Java class and leaves requests and playing to the shared Java
 * video provider. The two exported functions carry the status and the end of a video back to the
 * provider in use.
 */
#include "Game/Offers/Ads/CYomobAndroidImpl.h"

#include "Engine/Platform/Java.h"

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/sdk/yomob/SdkYomobController";

CYomobAndroidImpl::CYomobAndroidImpl(const char* appId, const char* key) : CJavaVideoProvider(javaClass)
{
    // Without a key no credentials are sent.
    if (key && engine::java::getEnvironment())
        engine::java::run(javaClass, "createNewCredentials", appId, key);
}
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_yomob_SdkYomobController_updateVideoStatus(JNIEnv*, jclass, jboolean available)
{
    Zentik::CJavaVideoProvider::onVideoStatus(available);
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_yomob_SdkYomobController_rewardUserOnVideoFinished(JNIEnv*, jclass)
{
    Zentik::CJavaVideoProvider::onVideoWatched();
}

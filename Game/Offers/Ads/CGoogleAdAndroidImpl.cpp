/*
 * Gives the ad unit to Google's Java class and hands its two answers, the video's status and its
 * end, to CJavaVideoProvider, which looks up the provider in use.
 */
#include "Game/Offers/Ads/CGoogleAdAndroidImpl.h"

#include "Engine/Platform/Java.h"

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/GoogleAdService";

CGoogleAdAndroidImpl::CGoogleAdAndroidImpl(const char* adUnitId) : CJavaVideoProvider(javaClass)
{
    if (engine::java::getEnvironment())
        engine::java::run(javaClass, "setAdUnitId", adUnitId);
}
}

// JNI finds this function by its name, which has to match the Java package, class and method.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_GoogleAdService_updateVideoStatus(JNIEnv*, jclass,
                                                                                              jboolean available)
{
    Zentik::CJavaVideoProvider::onVideoStatus(available);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_GoogleAdService_rewardUserOnVideoFinished(JNIEnv*, jclass)
{
    Zentik::CJavaVideoProvider::onVideoWatched();
}

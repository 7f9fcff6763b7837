/*
 * Connects Fyber's Java class to the shared Java video provider: the credentials go out in the
 * constructor, and the two exported functions bring back the availability and the end of a video.
 * m_isRequestStarted is held from refreshStatus until an answer reaches setIsAdAvailable, and
 * further requests in between are dropped.
 */
#include "Game/Offers/Ads/CFyberAndroidImpl.h"

#include "Engine/Platform/Java.h"

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/FyberPublisher";

CFyberAndroidImpl::CFyberAndroidImpl(const char* appId, const char* user, const char* appToken)
    : CJavaVideoProvider(javaClass)
{
    if (engine::java::getEnvironment())
        engine::java::run(javaClass, "createNewCredentials", appId, user, appToken);
}

void CFyberAndroidImpl::refreshStatus()
{
    if (m_isRequestStarted)
        return;
    m_isRequestStarted = true;
    CJavaVideoProvider::refreshStatus();
}

void CFyberAndroidImpl::setIsAdAvailable(bool available)
{
    // A refusal clears the flag as well, or refreshStatus would never ask again.
    m_isRequestStarted = false;
    CJavaVideoProvider::setIsAdAvailable(available);
}
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_FyberPublisher_updateVideoStatus(JNIEnv*, jclass,
                                                                                             jboolean available)
{
    Zentik::CJavaVideoProvider::onVideoStatus(available);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_FyberPublisher_rewardUserOnVideoFinished(JNIEnv*, jclass)
{
    Zentik::CJavaVideoProvider::onVideoWatched();
}

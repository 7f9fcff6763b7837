/*
 * Requests and plays videos through the Java class that a subclass names, and passes Java's
 * answers to the delegate. The answers don't say which provider they are for, so both callbacks
 * take the one in use from AdCenter.
 */
#include "Game/Offers/Ads/CJavaVideoProvider.h"

#include "Engine/Platform/Java.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Session/Application/GameApplication.h"

namespace Zentik
{
void CJavaVideoProvider::play()
{
    getApp()->setPerformResumeLightLoad(false);
    if (engine::java::getEnvironment())
        engine::java::run(m_javaClass, "play");
}

void CJavaVideoProvider::refreshStatus()
{
    if (engine::java::getEnvironment())
        engine::java::run(m_javaClass, "requestVideo");
}

void CJavaVideoProvider::onVideoStatus(bool available)
{
    // The cast gives null for a provider outside this family, such as CVungleAndroidImpl, and the
    // answer is dropped.
    auto* const provider = dynamic_cast<CJavaVideoProvider*>(AdCenter::instance()->getVideoAdProvider());
    if (!provider)
        return;
    // Stored before the delegate is told, so that isReady already agrees inside onAdReady.
    provider->setIsAdAvailable(available);
    if (available && provider->getDelegate())
        provider->getDelegate()->onAdReady();
}

void CJavaVideoProvider::onVideoWatched()
{
    IVideoAdProvider* const provider = AdCenter::instance()->getVideoAdProvider();
    if (provider && provider->getDelegate())
        provider->getDelegate()->onAdFinished({});
}
}

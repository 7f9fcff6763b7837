/*
 * Video ad provider for Android that keeps the app string in m_appId. Its isReady gives false
 * whatever play, stop and refreshStatus were called before, so a caller that asks first does not
 * go on to play.
 */
#include "Game/Ads/CVungleAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CVungleAndroidImpl::CVungleAndroidImpl(const char* appId) : m_appId(appId)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CVungleAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CVungleAndroidImpl::stop()
{
    NOT_BUILT_YET;
}

void CVungleAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}

bool CVungleAndroidImpl::isReady() const
{
    NOT_BUILT_YET;
    return false;
}
}

/*
 * Video ad provider for Android that keeps the first of its three construction strings in m_appId
 * and ignores the other two, while playing and refreshing run NOT_BUILT_YET.
 */
#include "Game/Ads/CFyberAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CFyberAndroidImpl::CFyberAndroidImpl(const char* appId, const char*, const char*) : m_appId(appId)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CFyberAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CFyberAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}
}

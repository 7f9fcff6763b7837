/*
 * Video ad provider for Android that keeps the first construction string in m_appId and ignores
 * the second, leaving play and refreshStatus without effect on it.
 */
#include "Game/Ads/CYomobAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CYomobAndroidImpl::CYomobAndroidImpl(const char* appId, const char*) : m_appId(appId)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CYomobAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CYomobAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}
}

/*
 * Video ad provider for Android that keeps its construction string in m_id, while playing and
 * refreshing run NOT_BUILT_YET.
 */
#include "Game/Ads/CHuaweiAdAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CHuaweiAdAndroidImpl::CHuaweiAdAndroidImpl(const char* id) : m_id(id)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CHuaweiAdAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CHuaweiAdAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}
}

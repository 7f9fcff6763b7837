/*
 * Gives the provider its constructor, which keeps the ad unit in m_adUnitId, and its play and
 * refresh methods, which leave both status flags alone.
 */
#include "Game/Ads/CGoogleAdAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CGoogleAdAndroidImpl::CGoogleAdAndroidImpl(const char* adUnitId) : m_adUnitId(adUnitId)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CGoogleAdAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CGoogleAdAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}
}

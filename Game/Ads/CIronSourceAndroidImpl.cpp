/*
 * Video ad provider for Android that stores the given string in m_id before its body runs; play
 * and refreshStatus do not read it.
 */
#include "Game/Ads/CIronSourceAndroidImpl.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CIronSourceAndroidImpl::CIronSourceAndroidImpl(const char* id) : m_id(id)
{
    NOT_BUILT_YET;
}
}

namespace Zentik
{
void CIronSourceAndroidImpl::play()
{
    NOT_BUILT_YET;
}

void CIronSourceAndroidImpl::refreshStatus()
{
    NOT_BUILT_YET;
}
}

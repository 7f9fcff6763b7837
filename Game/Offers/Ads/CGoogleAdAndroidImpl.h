/*
 * Declares the Google provider, which adds just an ad unit to what CJavaVideoProvider does.
 */
#pragma once

#include "Game/Offers/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of Google.
class CGoogleAdAndroidImpl : public CJavaVideoProvider
{
public:
    explicit CGoogleAdAndroidImpl(const char* adUnitId);
};
}

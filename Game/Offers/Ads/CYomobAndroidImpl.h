#pragma once

#include "Game/Offers/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of Yomob.
class CYomobAndroidImpl : public CJavaVideoProvider
{
public:
    /// The key may be null.
    CYomobAndroidImpl(const char* appId, const char* key);
};
}

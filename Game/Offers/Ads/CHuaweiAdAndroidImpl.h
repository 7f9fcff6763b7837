#pragma once

#include "Game/Offers/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of Huawei.
class CHuaweiAdAndroidImpl : public CJavaVideoProvider
{
public:
    CHuaweiAdAndroidImpl();
};
}

#pragma once

#include "Game/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of Huawei.
class CHuaweiAdAndroidImpl : public CJavaVideoProvider
{
public:
    CHuaweiAdAndroidImpl();
};
}

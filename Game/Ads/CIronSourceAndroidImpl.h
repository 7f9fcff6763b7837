#pragma once

#include "Game/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of ironSource.
class CIronSourceAndroidImpl : public CJavaVideoProvider
{
public:
    CIronSourceAndroidImpl();
};
}

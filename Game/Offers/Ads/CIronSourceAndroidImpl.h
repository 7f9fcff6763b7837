#pragma once

#include "Game/Offers/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of ironSource.
class CIronSourceAndroidImpl : public CJavaVideoProvider
{
public:
    CIronSourceAndroidImpl();
};
}

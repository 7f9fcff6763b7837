#pragma once

#include "Library/Util/CSingleton.h"

/// Decides when ads are offered, plays them and pays the rewards.
class AdCenter : public Zentik::CSingleton<AdCenter>
{
public:
    /// The game pauses.
    void cancelAllAd();
    /// And comes back.
    void restart() {}
};

#pragma once

#include "Game/Offers/Ads/CJavaVideoProvider.h"

namespace Zentik
{
/// Rewarded videos of Fyber, which takes one question at a time.
class CFyberAndroidImpl : public CJavaVideoProvider
{
public:
    /// The player's name there may be null.
    CFyberAndroidImpl(const char* appId, const char* user, const char* appToken);
    void refreshStatus() override;
    void setIsAdAvailable(bool available) override;

private:
    bool m_isRequestStarted = false;
};
}

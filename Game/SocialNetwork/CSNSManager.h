#pragma once

#include "Framework/SocialNetwork/ISNSDelegate.h"

/// Social platforms. Servers and scripts know the numbers.
enum kSNSPlatform : int
{
    kSNSPlatformNull = 0,
    kSNSPlatformFacebook = 1,
    kSNSPlatformTango = 2,
    kSNSPlatformGameCenter = 3,
    kSNSPlatformGoogle = 4,
    kSNSPlatformWindows = 5,
    kSNSPlatformAmazon = 6,
    kSNSPlatformZentik = 7,
    kSNSPlatformQihoo = 8,
    kSNSPlatformXiaomi = 9,
    kSNSPlatformWandoujia = 10,
    kSNSPlatformQQ = 11,
    kSNSPlatformWeixin = 12
};

/// The game's link to the social platform.
class CSNSManager
{
public:
    static constexpr kSNSPlatform CURRENT_SNS_PLATFORM = kSNSPlatformWeixin;

    virtual ~CSNSManager() = default;

    /// Once.
    void init();
    /// 1 logged in, 0 known but logged out, -1 never seen.
    int getLoginStatus();
    void logout();
    /// Before a reload: ends a log-in that was only tried.
    void exitCheck();
    const Zentik::SNSUser& getCurrentSNSUser() const { return m_currentSNSUser; }

private:
    Zentik::SNSUser m_currentSNSUser;
};

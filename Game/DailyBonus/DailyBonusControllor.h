#pragma once

#include "Engine/Base/Signal.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <string>

class GetDailyBonusPackData;

/// Claims the daily bonus and restores a broken login streak.
class DailyBonusControllor : public Zentik::IWebRequestDelegate
{
public:
    static DailyBonusControllor* sharedDailyBonusControllor();

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    bool claimDailyBonus(int day);
    void addRewardByType(const std::string& type, int amount, int id);
    void requestDailyBonus(int day);
    void requestDailyBonusPack();
    static bool isNumber(const std::string& text);
    /// False gives the old streak up. The caller has checked that the player can pay.
    void renewContinueDays(bool confirm);
    void onRequestFinished(GetDailyBonusPackData* request);

    engine::Signal<bool> requestFinished; ///< whether the package of the fifth day came
};

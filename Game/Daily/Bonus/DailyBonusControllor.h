#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Bonus/GetDailyBonusPackData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <string>

/// Claims the daily bonus and restores a broken login streak.
class DailyBonusControllor : public Zentik::IWebRequestDelegate
{
public:
    static DailyBonusControllor* sharedDailyBonusControllor();

    // Hear of the package while the game loads. The request has dealt with its answer by then.

    void onWebRequestSuccessed(Zentik::CWebRequestBase*) override {}
    void onWebRequestFailed(Zentik::CWebRequestBase*) override {}

    /// Pays the day's reward once. Each fifth day's package comes from the server, and counts as claimed only then.
    bool claimDailyBonus(int day);
    /// Whether a day's reward is known to the game.
    static bool isPaidHere(int day);
    /// What today pays, being that day of the streak.
    static BonusData getReward(int day);
    void addRewardByType(const std::string& type, int amount, int id);
    void requestDailyBonus(int day);
    void requestDailyBonusPack();
    static bool isNumber(const std::string& text);
    /// What the old streak costs. Without a currency when it can't be bought.
    static PayMethod getRenewalPrice();
    /// False gives the old streak up.
    void renewContinueDays(bool confirm);
    /// Takes the waiting overlay away and opens the package, whatever panel is there by then.
    void onRequestFinished(GetDailyBonusPackData* request);

    engine::Signal<bool> requestFinished; ///< whether the package of the fifth day came

private:
    engine::Weak<GetDailyBonusPackData> m_request; ///< that is on its way
};

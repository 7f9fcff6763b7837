/*
 * Pays the daily bonus and settles a broken streak, with the state kept in the shared
 * DailyBonusContext. claimDailyBonus splits on isPaidHere: a known reward is added at once and
 * then reported, while a fifth day's package is requested and counts only when onRequestFinished
 * hears that it was granted. A renewal charges the price for the missed days, joins the old streak
 * to the new one and clears the gap.
 */
#include "Game/Daily/Bonus/DailyBonusControllor.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>

namespace
{
DailyBonusContext& bonus()
{
    return *DailyBonusContext::sharedDailyBonusContext();
}

void openPackage()
{
    if (!GameScene::hasInstance())
        return;
    if (CLuckyPackageLayer* const package = CLuckyPackageLayer::create(0, 1))
        GameScene::sharedInstance()->addChild(package, BIG_ZORDER);
}
}

DailyBonusControllor* DailyBonusControllor::sharedDailyBonusControllor()
{
    static Zentik::Lasting<DailyBonusControllor> one;
    return one.get();
}

// The reward of the day

bool DailyBonusControllor::isPaidHere(int day)
{
    BonusData special;
    // Day 7 leaves 2, so it is paid here. Day 10 leaves 0 and is paid here only in the newcomers'
    // series or with a special reward.
    return day % DailyBonusContext::daysOfBlock || bonus().getNewBonusLeftDays() > 0 ||
           bonus().getSpecialBonus(day, special);
}

BonusData DailyBonusControllor::getReward(int day)
{
    BonusData reward = bonus().getTodayBonus();
    // A special reward replaces the day's own, also in the newcomers' series; with none, reward
    // stays as it was.
    bonus().getSpecialBonus(day, reward);
    return reward;
}

bool DailyBonusControllor::claimDailyBonus(int day)
{
    if (bonus().getIsDailyBonusGot())
        return true;
    if (isPaidHere(day))
    {
        const BonusData reward = getReward(day);
        addRewardByType(reward.getType(), reward.getAmount(), reward.getId());
    }
    requestDailyBonus(day);
    return true;
}

bool DailyBonusControllor::isNumber(const std::string& text)
{
    return !text.empty() && QMUtils::isNumber(text);
}

void DailyBonusControllor::addRewardByType(const std::string& type, int amount, int id)
{
    if (type == "ticket")
        GlobalData::instance()->changeTokenData(id, amount);
    else
        payReward(type, amount, "dailybonus_add_reward");
    if (IconNodeUtil::getIconType(type.c_str()) == IconType_RC)
        getApp()->getEventCenter()->sigRCAdded(amount);
}

void DailyBonusControllor::requestDailyBonus(int day)
{
    constexpr int countedAs = 1; ///< by the tasks
    // requestDailyBonusPack leaves the claimed flag to the answer; for other days it is set below
    // without waiting for one.
    if (!isPaidHere(day))
        return requestDailyBonusPack();
    saveFarmAction("getDailyBonusReward", {{"time_zone_offset", std::to_string(QMUtils::getSecondsFromGMT())}},
                   countedAs);
    bonus().setIsDailyBonusGot(true);
}

// The package of the fifth day

void DailyBonusControllor::requestDailyBonusPack()
{
    if (m_request)
        return;
    m_request = new GetDailyBonusPackData;
    m_request->setNextDelegate(this);
    QMGameStateController::instance()->syncWebService(m_request.get());
}

void DailyBonusControllor::onRequestFinished(GetDailyBonusPackData* request)
{
    // Cleared first, so that a listener of requestFinished can ask again after a refusal, which
    // leaves the bonus unclaimed.
    m_request = nullptr;
    CLoadingScreen::dismiss();
    if (request->isGranted())
    {
        bonus().setIsDailyBonusGot(true);
        getApp()->getEventCenter()->sigGameEvent(QMEvent("getDailyBonusReward", "1"));
        openPackage();
    }
    requestFinished(request->isGranted());
}

// A broken streak

PayMethod DailyBonusControllor::getRenewalPrice()
{
    BonusData price;
    if (!bonus().getContinueCost(bonus().getLoginGapDays(), price))
        return {};
    return getPriceToPay({getUserPropertyTypeByKey(price.getType().c_str()), price.getAmount()});
}

void DailyBonusControllor::renewContinueDays(bool confirm)
{
    if (confirm)
    {
        const PayMethod price = getRenewalPrice();
        // Without a price, or when the payment fails, nothing changes and the gap stays for
        // another try.
        if (price.currency == kPropertyInvaild || !pay(price))
            return;
        // A streak of 1 and an old one of 12 make 13. The sum is taken in 64 bits because two ints
        // could overflow.
        bonus().setContinuousDay(nearestInt(int64_t{bonus().getContinuousDay()} + bonus().getLastContinuousDay()));
        bonus().setMaxContinuousDay(std::max(bonus().getMaxContinuousDay(), bonus().getContinuousDay()));
    }
    else
        bonus().setLastContinuousDay(0);
    // Has to come after the price is read, since getRenewalPrice looks it up by the gap. With no
    // gap left the player is not asked again.
    bonus().setLoginGapDays(0);
    saveFarmAction("renewDailyBonus", {{"confirm", confirm ? "true" : "false"}});
}

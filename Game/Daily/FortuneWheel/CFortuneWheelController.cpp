/*
 * Keeps the player's progress on the fortune wheel and reports each step to the server. In a
 * round, wheelEndMoving counts a spin and leaves its reward open, fortuneWheelGotReward hands that
 * reward out once, and buySpinTime sells a further spin at the price of the next stage. The spin
 * count ties these together, for it is also the number of the stage whose reward is due. The
 * script supplies stages and deadline, and scheduleUpdate has a new wheel requested once that
 * deadline is reached. The sharing calls keep no state here and just send requests.
 */
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Daily/FortuneWheel/FortuneWheelRequests.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/OuterMap/FortuneWheel.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/IOpenGraphService.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Global/CIocContainer.h"

#include <algorithm>

namespace
{
constexpr const char* clickGuideKey = "HAVE_SHOW_FORTUNE_WHEEL_CLICK_REWARD";

void send(CWebService* request)
{
    QMGameStateController::instance()->syncWebService(request);
}

const std::string& getOwnUid()
{
    return GlobalData::instance()->getPlayerData()->getUid();
}

/// Whose farm the player visits. Empty for none.
std::string getHostUid()
{
    const PlayerData* const host = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    return host ? host->getUid() : "";
}

std::string text(const char* value)
{
    // A std::string must not be built from a null pointer, so null becomes an empty string before
    // it goes into a request.
    return value ? value : "";
}
}

CFortuneWheelController::CFortuneWheelController() = default;

CFortuneWheelController::~CFortuneWheelController() = default;

// The wheel, as its script has it from the server

void CFortuneWheelController::clearFortuneWheelData()
{
    m_stages.clear();
    m_allItems.clear();
    m_deadline = 0;
    m_spinTimes = 0;
    // Without this, a timer set for the old deadline would still go off after the wheel's data is
    // gone.
    engine::Director::instance()->getScheduler()->unschedule({this, &CFortuneWheelController::updateWheel});
}

void CFortuneWheelController::addWheelData(int stage, const WheelData& data)
{
    // A copy is stored, and data already held for the same stage is replaced.
    m_stages[stage] = data;
}

WheelData* CFortuneWheelController::getWheelData(int stage)
{
    const auto found = m_stages.find(stage);
    // The number must also lie within the count of stages, which suits stages stored from 1
    // without a gap: with only 1 and 3 stored the count is 2, so asking for 3 gives null. The
    // pointer leads into the map; it stays good while other stages are added and ends with
    // clearFortuneWheelData.
    return stage >= 1 && stage <= static_cast<int>(m_stages.size()) && found != m_stages.end() ? &found->second
                                                                                               : nullptr;
}

void CFortuneWheelController::setAllItems(int itemId)
{
    // Ids of zero or less and ids already in the list are dropped, so the script may report an
    // item once for each stage it appears on.
    if (itemId > 0 && !std::ranges::count(m_allItems, itemId))
        m_allItems.push_back(itemId);
}

int CFortuneWheelController::getRewardedTimes() const
{
    // A spin counts once its reward is claimed, and only the last one can still be open: 2 spins
    // give 2 when claimed and 1 while the reward waits. Before the first spin the flag says
    // nothing, hence the plain 0.
    return m_spinTimes > 0 ? m_spinTimes - (m_haveGotReward ? 0 : 1) : 0;
}

bool CFortuneWheelController::getHaveShowClickGuide()
{
    return ServerStoredData::instance()->getBoolAndCheckLocal(clickGuideKey, false);
}

void CFortuneWheelController::setHaveShowClickGuide(bool shown)
{
    ServerStoredData::instance()->setBoolForKey(clickGuideKey, shown);
    engine::UserDefaults::instance()->flush();
}

void CFortuneWheelController::scheduleUpdate()
{
    // Subtracted as integers before the cast, because a float holds whole numbers exactly only up
    // to 16777216, which is too coarse for a server time. A deadline that has already passed gives
    // a negative rest and sets no timer, while one that falls on this very second still does.
    const int64_t left = m_deadline - getServerSeconds(); // rounded up: before its time the server has no new wheel
    if (left >= 0)
        engine::Director::instance()->getScheduler()->schedule({this, &CFortuneWheelController::updateWheel},
                                                               static_cast<float>(left));
}

void CFortuneWheelController::updateWheel(float)
{
    // The script sets the time anew with each wheel. Until one comes, the server is asked now and then.
    constexpr float secondsUntilNextTry = 60;
    // The next try is set up before the request goes out, so it stands whatever becomes of the
    // request. clearFortuneWheelData takes it off.
    engine::Director::instance()->getScheduler()->schedule({this, &CFortuneWheelController::updateWheel},
                                                           secondsUntilNextTry);
    send(new RequestRefreshWheel);
}

// Spinning

int CFortuneWheelController::buySpinTime(int& cost)
{
    // The first spin is free and there is none after the third, so only two counts lead to a
    // purchase: after 1 spin the price is that of stage 2, after 2 spins that of stage 3.
    const WheelData* const next = m_spinTimes == 1 || m_spinTimes == 2 ? getWheelData(m_spinTimes + 1) : nullptr;
    if (!next)
        return SpinNotForSale;
    // Filled in before the checks below, so the caller knows the price even when the purchase
    // fails; the panel needs it to tell the player what is short.
    cost = next->getRCCost();
    if (m_haveBoughtSpin)
        return SpinNotForSale;
    // The flag and the save action follow only when the money is really gone, so a failed payment
    // leaves the state as it was and can be tried again.
    if (!GlobalData::instance()->deductMoney(cost, true))
        return SpinTooExpensive;
    m_haveBoughtSpin = true;
    buySpinTimeSaveAction(cost);
    return SpinBought;
}

void CFortuneWheelController::wheelEndMoving()
{
    // Counted first, for the new number is what gets saved: the very first spin is reported with
    // spin_time 1. Clearing the two flags opens the reward of this stage and makes the next spin
    // one that must be paid for.
    ++m_spinTimes;
    m_haveGotReward = false;
    m_haveBoughtSpin = false;
    fortuneWheelEndMovingSaveAction(m_spinTimes);
    controllers()->getAchievementController()->onAchievementUpdate(QMEvent("getWheelSpin", "wheeltimes"));
}

void CFortuneWheelController::fortuneWheelGotReward()
{
    // Pays once for each spin: a second call finds the flag set and gives nothing until
    // wheelEndMoving clears it.
    if (m_haveGotReward)
        return;
    m_haveGotReward = true;
    m_isRcReward = false;
    // The spin count names the stage just played, so after the second spin the reward is taken
    // from stage 2. With no such stage the id falls back to 0.
    const WheelData* const stage = getWheelData(m_spinTimes);
    const int rewardId = stage ? stage->getRewardId() : 0;
    const StoreData* const item = GlobalData::instance()->getStoreData(rewardId);
    // Goods go into the gift box as one piece, whereas currency is paid out at once in the
    // quantity its store entry gives. Only a currency of the kind "rc" sets the flag that later
    // tells the panel where the icon flies.
    if (item && item->getType() != "currency")
        CGiftService::instance()->addGift(rewardId, 1, false, "lucky_wheel_reward");
    else if (item)
    {
        payReward(item->getKind(), item->getQuantity(), "lucky_wheel_reward");
        m_isRcReward = item->getKind() == "rc";
    }

    // Also for an item that only the server knows: without it, there would be no next stage.
    fortuneWheelGotRewardSaveAction();
    // Friends hear of top tier rewards only, and only where the container has a service for it.
    auto* const friends = getApp()->getIocContainer()->getInstance<IOpenGraphService>();
    if (friends && item && stage->getLevelOfItemId(rewardId) == WheelData::topTier)
        friends->postForFortuneWheelReward(rewardId);
}

void CFortuneWheelController::buySpinTimeSaveAction(int)
{
    saveFarmAction("useSpinRc");
}

void CFortuneWheelController::fortuneWheelEndMovingSaveAction(int spinTimes)
{
    saveFarmAction("getWheelSpin", {{"spin_time", std::to_string(spinTimes)}});
}

void CFortuneWheelController::fortuneWheelGotRewardSaveAction()
{
    saveFarmAction("getWheelReward", nullptr, 1);
}

// The building on the map

FortuneWheel* CFortuneWheelController::getWheelInstance() const
{
    return m_wheel.get();
}

void CFortuneWheelController::setWheelInstance(FortuneWheel* building)
{
    // The Ref keeps the building alive until another one, or null, is set here.
    m_wheel = building;
}

void CFortuneWheelController::BlinkIfNeed()
{
    if (!m_wheel)
        return;
    // The building flickers as long as the free first spin is unused.
    if (m_spinTimes == 0)
        m_wheel->startFlicker();
    else
        m_wheel->stopFlicker();
}

void CFortuneWheelController::updateShareBubble(bool shown)
{
    if (m_wheel)
        m_wheel->updateShareBubble(shown);
}

// Rewards for close friends

void CFortuneWheelController::shareLuckyWheelReward(const char* cost, const char* rewardKey, const char* shareIndex)
{
    send(new RequestLuckyWheelShare(getOwnUid(), text(cost), text(rewardKey), text(shareIndex)));
}

void CFortuneWheelController::removeLuckyWheelShare(const char* shareIndex)
{
    send(new RequestLuckyWheelRemoveShare(getOwnUid(), text(shareIndex)));
}

void CFortuneWheelController::buyLuckyWheelShare(const char* shareIndex)
{
    const std::string host = getHostUid();
    // Both are needed: the player must be on a neighbour's farm, and that neighbour's id must be
    // known. Otherwise nothing is sent.
    if (GlobalData::instance()->isNeighbor() && !host.empty())
        send(new RequestLuckyWheelBuyShare(getOwnUid(), host, text(shareIndex)));
}

void CFortuneWheelController::getLuckyWheelShareReward(const char* shareIndex)
{
    send(new RequestLuckyWheelGetShareReward(getOwnUid(), text(shareIndex)));
}

void CFortuneWheelController::requestLuckyWheelShareData()
{
    // On a visit the shares of the farm's owner are asked for, at home the player's own.
    send(new RequestLuckyWheelShareData(GlobalData::instance()->isNeighbor() ? getHostUid() : getOwnUid()));
}

// The static initializer registers the class when the program starts. Scripts find the methods by
// these strings, so a method may be renamed in C++ as long as its string stays. Note that
// IsRcReward is the setter and getIsRcReward the getter.
static const auto binding =
    engine::ScriptClass<CFortuneWheelController>("Game", "CFortuneWheelController")
        .method("clearFortuneWheelData", &CFortuneWheelController::clearFortuneWheelData)
        .method("addWheelData", &CFortuneWheelController::addWheelData)
        .method("getWheelData", &CFortuneWheelController::getWheelData)
        .method("getDeadline", &CFortuneWheelController::getDeadline)
        .method("setDeadline", &CFortuneWheelController::setDeadline)
        .method("getSpinTimes", &CFortuneWheelController::getSpinTimes)
        .method("setSpinTimes", &CFortuneWheelController::setSpinTimes)
        .method("GetHaveGotReward", &CFortuneWheelController::GetHaveGotReward)
        .method("setHaveGotReward", &CFortuneWheelController::setHaveGotReward)
        .method("getHaveBoughtSpin", &CFortuneWheelController::getHaveBoughtSpin)
        .method("setHaveBoughtSpin", &CFortuneWheelController::setHaveBoughtSpin)
        .method("getIsRcReward", &CFortuneWheelController::getIsRcReward)
        .method("IsRcReward", &CFortuneWheelController::IsRcReward)
        .method("getUnlockShareLevel", &CFortuneWheelController::getUnlockShareLevel)
        .method("setUnlockShareLevel", &CFortuneWheelController::setUnlockShareLevel)
        .method("setAllItems", &CFortuneWheelController::setAllItems)
        .method("getAllItems", &CFortuneWheelController::getAllItems)
        .method("getRewardedTimes", &CFortuneWheelController::getRewardedTimes)
        .method("getHaveShowClickGuide", &CFortuneWheelController::getHaveShowClickGuide)
        .method("setHaveShowClickGuide", &CFortuneWheelController::setHaveShowClickGuide)
        .method(
            "buySpinTime",
            [](CFortuneWheelController& controller, int)
            {
                // Scripts may hand in a variable for the cost.
                int cost = 0;
                // A script can't receive a value through a C++ reference, so the cost comes back
                // as a second result. It stays 0 when there is no next stage.
                const int result = controller.buySpinTime(cost);
                return std::tuple(result, cost);
            },
            0)
        .method("wheelEndMoving", &CFortuneWheelController::wheelEndMoving)
        .method("fortuneWheelGotReward", &CFortuneWheelController::fortuneWheelGotReward)
        .method("buySpinTimeSaveAction", &CFortuneWheelController::buySpinTimeSaveAction)
        .method("fortuneWheelEndMovingSaveAction", &CFortuneWheelController::fortuneWheelEndMovingSaveAction)
        .method("fortuneWheelGotRewardSaveAction", &CFortuneWheelController::fortuneWheelGotRewardSaveAction)
        .method("scheduleUpdate", &CFortuneWheelController::scheduleUpdate)
        .method("updateWheel", &CFortuneWheelController::updateWheel)
        .method("getWheelInstance", &CFortuneWheelController::getWheelInstance)
        .method("setWheelInstance", &CFortuneWheelController::setWheelInstance)
        .method("BlinkIfNeed", &CFortuneWheelController::BlinkIfNeed)
        .method("updateShareBubble", &CFortuneWheelController::updateShareBubble)
        .method("shareLuckyWheelReward", &CFortuneWheelController::shareLuckyWheelReward)
        .method("removeLuckyWheelShare", &CFortuneWheelController::removeLuckyWheelShare)
        .method("buyLuckyWheelShare", &CFortuneWheelController::buyLuckyWheelShare)
        .method("getLuckyWheelShareReward", &CFortuneWheelController::getLuckyWheelShareReward)
        .method("requestLuckyWheelShareData", &CFortuneWheelController::requestLuckyWheelShareData);

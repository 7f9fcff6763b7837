/*
 * Runs the clocks of the offers on one scheduled callback that ticks once a second.
 * startPromotionCountDown works out the time left and marks an offer as counted,
 * promotionCountDown takes the seconds off and updates the HUD, and stopPromotionCountDown clears
 * the mark and drops the callback once no offer is counted. The special offer has no seconds of
 * its own: it is measured against m_specialEndTime, an absolute server time. That time comes from
 * a search through the running offers for the one that ends next, which also supplies the type and
 * index for the popup.
 */
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Text/Label.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/CStoreItemPromotionContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Session/Application/ABTestController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

namespace
{
engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}

/// When the package that players put together themselves ends, as the scripts know it.
int getDiyDeadline(int fallback)
{
    CQMLuaService& scripts = *getApp()->getLuaService();
    // The fallback is for when scripts can't be asked. Both callers pass -1, which they read as no
    // offer.
    if (!scripts.getEnabled() || !getApp()->getFeatureManager()->getFeature("discountdata"))
        return fallback;
    // The function leaves its answer in a script table instead of returning it, so it has to run
    // before the table is read.
    CLuaHelper::executeGlobalFunction("discountdata/controller.lua", "getDiyDeadLine");
    return scripts.getIntValueFromLuaTable("PromotionController", "m_diyDeadLine", 0);
}
}

CPromotionController::~CPromotionController()
{
    // The scheduler was given this object's address, and a tick after destruction would call into
    // freed memory.
    scheduler().unschedule({this, &CPromotionController::promotionCountDown});
}

int64_t CPromotionController::getFourNovicePromotionCountTimes()
{
    // Nobody counts them while the HUD shows another offer.
    if (!m_fourNovice.isActive)
        resetFourNoviceValideTime();
    return m_fourNovice.secondsLeft;
}

int64_t CPromotionController::getPackageNovicePromotionCountTimes()
{
    // Reads the stored seconds as they stand, without the refresh that
    // getFourNovicePromotionCountTimes does for an offer nobody counts.
    return isNovicePackageAvailable() ? m_novicePackage.secondsLeft : m_fourNovice.secondsLeft;
}

// Begin and end

CPromotionController::CountDown* CPromotionController::getCountDown(PromotionType type)
{
    // The special offer is absent here because it is kept as an end time, so callers with an
    // arbitrary type must be ready for null.
    switch (type)
    {
    case kRCPromotion:
        return &m_rcDiscount;
    case kPackageNovicePromotion:
        return &m_novicePackage;
    case kFourNovicePromotion:
        return &m_fourNovice;
    case kPackagePromotion:
        return &m_packages;
    default:
        return nullptr;
    }
}

void CPromotionController::startPromotionCountDown(PromotionType type)
{
    const int64_t now = getServerSeconds();
    switch (type)
    {
    case kRCPromotion:
        // An end time of 1000 at server time 940 leaves 60 seconds. With less than one second
        // left, the method returns before it schedules anything.
        m_rcDiscount.secondsLeft = static_cast<int64_t>(DiscountData::sharedInstance()->getEndTime()) - now;
        if (m_rcDiscount.secondsLeft < 1)
            return;
        m_rcDiscount.isActive = true;
        break;
    case kPackageNovicePromotion:
        m_novicePackage.isActive = isNovicePackageAvailable();
        if (!m_novicePackage.isActive)
            return;
        // A package with a time limit runs to its own end. Any other starts with the seconds left
        // in the round for new players, and from then on the two counts go down separately.
        if (const CSalePackage* const package = m_salePackages->getNovicePackage();
            package->isNovicePackageTimeLimited())
            m_novicePackage.secondsLeft = package->getEndTime() - now;
        else
            m_novicePackage.secondsLeft = m_fourNovice.secondsLeft;
        break;
    case kFourNovicePromotion:
        // Nothing is computed here: the seconds of the round must already be in place, and a round
        // at 0 or -1 is not counted.
        m_fourNovice.isActive = isNovicePromotionAvailable() && m_fourNovice.secondsLeft > 0;
        break;
    case kPackagePromotion:
        m_packages.secondsLeft = m_salePackages->getLatestDeadline() - now;
        if (m_packages.secondsLeft < 1)
            return;
        m_packages.isActive = true;
        break;
    case kRcTreePromotion:
        return;
    case kSpecialPromotion:
        // Depends on m_promotionType, so the offer has to be chosen before its countdown is
        // started.
        m_isSpecialCounted = m_promotionType == kSpecialPromotion || m_promotionType == kBonusDiscountPromotion;
        if (m_isSpecialCounted)
            m_specialEndTime = getSpecialPromotionEndTime();
        break;
    default:
        break;
    }
    scheduler().schedule({this, &CPromotionController::promotionCountDown}, 1);
}

void CPromotionController::stopPromotionCountDown(PromotionType type)
{
    // The mark has to go first, since isCountingDown below would otherwise still find this offer
    // and keep the callback alive.
    if (CountDown* const count = getCountDown(type))
        count->isActive = false;
    else if (type == kSpecialPromotion)
        m_isSpecialCounted = false;
    if (!isCountingDown())
        scheduler().unschedule({this, &CPromotionController::promotionCountDown});
}

bool CPromotionController::isCountingDown() const
{
    return m_rcDiscount.isActive || m_packages.isActive || m_novicePackage.isActive || m_fourNovice.isActive ||
           m_isSpecialCounted;
}

// Each second

void CPromotionController::promotionCountDown(float)
{
    countPackages();
    // The chain stops at the first offer that has just ended, so those behind it wait for the next
    // tick. The special offer loses no time by that, as it is compared with the server's clock.
    if (countRCDiscount() || countNoviceOffer(kPackageNovicePromotion) || countNoviceOffer(kFourNovicePromotion))
        return;
    countSpecialOffer();
}

bool CPromotionController::countDown(CountDown& count)
{
    // Negative seconds mean that no round is running, so they are left alone. A count of 1 goes to
    // 0 and answers true, and one already at -1 answers false.
    if (!count.isActive || count.secondsLeft < 0)
        return false;
    --count.secondsLeft;
    return true;
}

void CPromotionController::countPackages()
{
    if (!countDown(m_packages))
        return;
    if (m_packages.secondsLeft < 1)
    {
        // Stopped before the button is updated, so the package count is no longer marked as active
        // by then.
        stopPromotionCountDown(kPackagePromotion);
        updatePromotionBtnAfterPurchase();
    }
    // Also runs on the last second, when the text is empty and so clears the label.
    if (HUDLayer* const hud = hudOnScreen())
        hud->updatePackageDiscountLabel(getDiscountRemainTime(kPackagePromotion));
}

bool CPromotionController::countRCDiscount()
{
    if (!countDown(m_rcDiscount))
        return false;
    HUDLayer* const hud = hudOnScreen();
    if (m_rcDiscount.secondsLeft < 1)
    {
        stopPromotionCountDown(kRCPromotion);
        if (hud)
            hud->updateRCPromotionLabel();
        // The shop is told whether or not the HUD is on screen.
        GameScene::sharedInstance()->updateShopLayerForRCPromotion(true);
        if (hud)
            hud->closeRCPromotionLayer(true);
        return true;
    }
    // The counter starts at 0, so the first tick already plays the animation. With an interval of
    // 300 it then plays on every 300th tick, and a changed interval applies only after the current
    // wait is over.
    if (--m_secondsToReminder < 1)
    {
        if (hud)
            hud->runAnimation();
        m_secondsToReminder = m_promotionNotifyInterval;
    }
    return false;
}

bool CPromotionController::countNoviceOffer(PromotionType type)
{
    // Dereferenced without a check, so only types for which getCountDown has an entry may be
    // passed.
    CountDown& count = *getCountDown(type);
    if (!countDown(count))
        return false;
    HUDLayer* const hud = hudOnScreen();
    if (count.secondsLeft >= 1)
    {
        if (hud)
            hud->updateNoviceDiscountLabel(getDiscountRemainTime(type));
        return false;
    }
    stopPromotionCountDown(type);
    if (hud)
        hud->closeNovicePromotionLayer();
    updatePromotionBtnAfterPurchase();
    return true;
}

void CPromotionController::countSpecialOffer()
{
    if (!m_isSpecialCounted)
        return;
    HUDLayer* const hud = hudOnScreen();
    const int64_t now = getServerSeconds();
    // The search for the next end may call scripts, so it runs only once the known end is reached
    // and not on every tick.
    if (now >= m_specialEndTime)
    {
        // Another offer may take its place.
        m_specialEndTime = getSpecialPromotionEndTime();
        if (hud && m_specialEndTime > now)
            hud->setSpecialPromotionIcon();
    }
    engine::Label* const label = hud ? hud->getSpecialPromotionTimeLabel() : nullptr;
    // Compares with the end time as it may just have been renewed; only if that has passed too
    // does the countdown stop below.
    if (now < m_specialEndTime)
    {
        if (label)
            label->setString(getDiscountRemainTime(kSpecialPromotion));
        return;
    }
    stopPromotionCountDown(kSpecialPromotion);
    if (label)
        label->removeFromParent();
    if (hud)
        hud->setPromotionBtn(kInvaildPromotion);
}

std::string CPromotionController::getDiscountRemainTime(PromotionType type)
{
    int64_t left = 0;
    // The discount on packs gets no text here, even while it is being counted.
    if (type == kSpecialPromotion)
        left = m_specialEndTime - getServerSeconds();
    else if (const CountDown* const count = type == kRCPromotion ? nullptr : getCountDown(type))
        left = count->secondsLeft;
    return left < 1 ? "" : getClockText(left);
}

// Which special offer ends next

void CPromotionController::compareEndTime(PromotionType& type, int64_t& remaining, int64_t& deadline,
                                          PromotionType otherType, int64_t otherRemaining, int64_t otherDeadline)
{
    // What never ends comes last.
    const bool isSooner =
        otherRemaining >= 1 ? remaining < 1 || remaining > otherRemaining : otherDeadline == 0 && deadline < 0;
    // Values below 1 in remaining mean that no timed offer is held yet. With 500 seconds held, an
    // offer with 200 replaces it, while one with 500 does not. An end of 0 stands for no end, and
    // is taken only while deadline is still negative.
    if (!isSooner)
        return;
    type = otherType;
    remaining = otherRemaining;
    deadline = otherDeadline;
}

void CPromotionController::getSpecialPromotionNearestDeadline(PromotionType& type, int64_t& deadline, int& index)
{
    const int64_t now = getServerSeconds();
    // The index is written only for a sale package or a lucky package that is found, so it has a
    // meaning only together with those two types.
    type = kInvaildPromotion;
    deadline = -1;
    ABTestController& tests = *controllers()->getABTestController();
    const std::string group =
        tests.isABTestOpen("qms_novice_discount") ? tests.getAbTestGroup("qms_novice_discount") : "";
    // Groups a and b are shown the self-made package alone, and c and d the bonus discount alone.
    // Neither pair reaches the comparison below.
    if (group == "a" || group == "b")
    {
        const int64_t end = getDiyDeadline(-1);
        if (end >= now)
        {
            deadline = end;
            type = kDiyPackagePromotion;
        }
        return;
    }
    if (group == "c" || group == "d")
    {
        CLuaHelper::Values answers;
        CLuaHelper::executeGlobalFunction("bonus_discount/controller.lua", "bonus_discount_getBonusEndTime", answers,
                                          1);
        if (!answers.empty())
            deadline = CLuaHelper::getIntValue(answers[0]);
        // With an end of 900 at time 1000 the type stays invalid, although deadline keeps the 900.
        if (deadline >= now)
            type = kBonusDiscountPromotion;
        return;
    }

    int64_t remaining = -1;
    int found = -1;
    if (m_salePackages->isThereValidPackage())
    {
        deadline = m_salePackages->getNearestDeadLine(found);
        if (found >= 0)
        {
            remaining = deadline - now;
            type = kPackagePromotion;
            index = found;
        }
    }
    const auto compare = [&](PromotionType other, int64_t end)
    { compareEndTime(type, remaining, deadline, other, end - now, end); };
    // The tree has no end, hence the 0. It is taken only if no deadline has been found so far, and
    // a timed offer compared later replaces it.
    if (isRcTreePromotionValid())
        compare(kRCPromotion, 0);
    if (m_luckyPackages->isValid())
    {
        const int64_t end = m_luckyPackages->getNearestDeadLine(found);
        if (found >= 0)
            compare(kLuckyPackagePromotion, end);
        // The type can be this one only if the comparison above was won, so the index of a losing
        // lucky package is not passed on.
        if (type == kLuckyPackagePromotion)
            index = found;
    }
    if (isNovicePackageAvailable())
        compare(kPackageNovicePromotion, m_salePackages->getNovicePackage()->getEndTime());
    // Only the negative fallback is left out; a 0 from the scripts would count as an offer without
    // end.
    if (const int end = getDiyDeadline(-1); end >= 0)
        compare(kDiyPackagePromotion, end);
}

int64_t CPromotionController::getSpecialPromotionEndTime()
{
    int64_t deadline = -1;
    int index = -1;
    // Stores the type in m_specialType as a side effect, while the index is dropped.
    getSpecialPromotionNearestDeadline(m_specialType, deadline, index);
    return deadline;
}

void CPromotionController::getPopPromotionTypeAndIndex()
{
    int64_t deadline = -1;
    // Has to run before getPopPromotionTypeName and getPopPromotionIndex, which only return what
    // is stored here.
    getSpecialPromotionNearestDeadline(m_popType, deadline, m_popIndex);
}

/*
 * Decides which promotion the player is offered, and what the HUD and the script panels show of
 * it. autoChoosePromotion weighs the player's level, the test group and the checks of the offer
 * contexts and Lua scripts, and stores its choice in m_promotionType, which the button update and
 * the panel launch read later. The offer for the first purchases runs in timed rounds, whose begin
 * and last showing lie in UserDefaults and so outlast a restart. Some checks do more than answer:
 * they may start a round, store a time or run a script.
 */
#include "Game/Offers/Promotion/CPromotionController.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPackagePromotionLayer.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/CStoreItemPromotionContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Session/Application/ABTestController.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* feature = "discountdata";
constexpr const char* offersScript = "discountdata/controller.lua";
constexpr const char* roundBeginKey = "FOUR_NOVICE_PROMOTION_BEGIN_TIME";
constexpr const char* lastShowKey = "FOUR_NOVICE_PROMOTION_LAST_SHOW";

// True only when Lua is switched on and the feature exists. The methods that test it leave the
// scripts alone otherwise.
bool hasFeature()
{
    return getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature(feature);
}
}

CPromotionController::CPromotionController()
    : m_storeItem(std::make_unique<CStoreItemPromotionContext>()),
      m_firstTimes(std::make_unique<CFirstTimesPurchasePromotionContext>()),
      m_salePackages(std::make_unique<CSalePackageContext>()),
      m_singleItem(std::make_unique<CSingleItemPromotionContext>()),
      m_luckyPackages(std::make_unique<CAllLuckyPackageContexts>())
{
    // The contexts are built in the initializer list, so they exist before the first purchase
    // signal can arrive.
    CQMEventCenter& events = *getApp()->getEventCenter();
    events.sigPurchasedSuccessfully.connect(this, &CPromotionController::onPurchasedSuccessfully);
    events.sigPurchasedDiySuccessfully.connect(this, &CPromotionController::onPurchasedDiySuccessfully);
}

void CPromotionController::storeTime(const char* key, double time)
{
    engine::UserDefaults::instance()->setDouble(key, time);
    // Written out at once, so that the time is not lost if the game ends soon after.
    engine::UserDefaults::instance()->flush();
}

// What the HUD shows

int CPromotionController::getRCPromotionWillPopup()
{
    constexpr int firstLevelWithPopup = 5;
    // The result is 1 for the first discount, 2 for a running one and 0 for none. While the first
    // discount applies it hides the other, even if its own flag or the level gives 0.
    if (DiscountData::sharedInstance()->getIsFirstDiscount())
        return m_isFirstPromotionPopup && playerLevel() >= firstLevelWithPopup ? 1 : 0;
    return m_isRCPromotionPopup && DiscountData::sharedInstance()->isNowDiscounting() ? 2 : 0;
}

// Uses the same numbers as getRCPromotionWillPopup, but with flags of its own and without a level.
int CPromotionController::getRCPromotionWillShowIcon()
{
    if (DiscountData::sharedInstance()->getIsFirstDiscount())
        return m_isFirstPromotionIcon ? 1 : 0;
    return m_isRCPromotionIcon && DiscountData::sharedInstance()->isNowDiscounting() ? 2 : 0;
}

engine::Sprite* CPromotionController::getSpeicialPromotionIcon()
{
    const auto getPicture = [this]
    {
        // A type listed here settles the picture. For the others, the first valid offer in the
        // order below decides, and the last line has a picture even when none is valid, so a name
        // is always returned.
        switch (m_specialType)
        {
        case kRCPromotion:
            return "special_sale8.png";
        case kPackageNovicePromotion:
            return "special_sale6.png";
        case kPackagePromotion:
            return "special_sale4.png";
        case kLuckyPackagePromotion:
            return "special_sale10.png";
        case kDiyPackagePromotion:
        case kBonusDiscountPromotion:
            return "special_sale2.png";
        default:
            break;
        }
        if (ifDiyPromotionValid())
            return "special_sale2.png";
        if (m_salePackages->isThereValidPackage())
            return "special_sale4.png";
        if (isRcTreePromotionValid())
            return "special_sale8.png";
        return m_luckyPackages->isValid() ? "special_sale10.png" : "special_sale6.png";
    };
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(getPicture());
}

std::string CPromotionController::getSpeicialPromotionString()
{
    return Zentik::localized(m_specialType == kRCPromotion ? "rc_tree_desc" : "discount_icon");
}

void CPromotionController::updatePromotionBtnAfterPurchase()
{
    HUDLayer* const hud = hudOnScreen();
    const bool isForNewPlayers = m_promotionType == kPackageNovicePromotion || m_promotionType == kFourNovicePromotion;
    // Only while steps remain: with 4 steps and 2 bought the rate is refreshed, with 4 bought it
    // is not.
    if (isForNewPlayers && hud && m_firstTimes->getPromotionCount() > m_purchasedTimes)
        hud->setNovicePromotionRateLabel();
    // While a package can still be bought, the button stays as it is and no new choice is made.
    if (m_promotionType == kPackagePromotion && m_salePackages->isThereValidPackage())
        return;
    // Kept because autoChoosePromotion overwrites the type, and the HUD needs both the old and the
    // new one.
    const PromotionType before = m_promotionType;
    autoChoosePromotion();
    if (hud)
        hud->updatePromotionBtn(before, m_promotionType);
}

// What is on offer

PromotionType CPromotionController::autoChoosePromotion()
{
    constexpr int firstLevelWithOffers = 4;
    // Starts from no offer, so a low level, an unknown group or a failed check ends with this
    // value.
    m_promotionType = kInvaildPromotion;
    if (playerLevel() < firstLevelWithOffers)
        return m_promotionType;
    const std::string group = controllers()->getABTestController()->getAbTestGroup("qms_novice_discount");
    // Group "default" tries the special offers, then the one for first purchases; "e" has only the
    // latter, "a" and "b" the diy offer, "c" and "d" the bonus discount. The group is tested first
    // in each condition, because isNovicePromotionAvailable can start a new round and must not run
    // for players of other groups.
    if (group == "default" && getIfSpecialPromotionValid())
        m_promotionType = kSpecialPromotion;
    else if ((group == "default" || group == "e") && isNovicePromotionAvailable())
        m_promotionType = kFourNovicePromotion;
    else if ((group == "a" || group == "b") && ifDiyPromotionValid())
        m_promotionType = kSpecialPromotion;
    else if ((group == "c" || group == "d") && ifBonusDiscountValid())
        m_promotionType = kBonusDiscountPromotion;
    return m_promotionType;
}

// Null unless the offer covers this item and is still valid, so the result can be used without a
// second check.
CSingleItemPromotionContext* CPromotionController::findItemOffer(int itemId) const
{
    CSingleItemPromotionContext* const offer = m_singleItem.get();
    return offer && offer->isSingleItemPromotion(itemId) && offer->isValidPromotion() ? offer : nullptr;
}

bool CPromotionController::ifDiyPromotionValid()
{
    if (!hasFeature())
        return false;
    // The script leaves its answer in a table instead of returning it, so it has to run before the
    // value is read.
    CLuaHelper::executeGlobalFunction(offersScript, "getDiyValid");
    return getApp()->getLuaService()->getBoolValueFromLuaTable("PromotionController", "m_diyValid", false);
}

bool CPromotionController::ifBonusDiscountValid()
{
    return hasFeature() && CLuaHelper::askBool("bonus_discount/controller.lua", "bonusDiscount_isValid");
}

bool CPromotionController::checkPromotionWithinLua()
{
    return CLuaHelper::askBool(offersScript, "PromotionController_isPromotionValid");
}

bool CPromotionController::isInBGroup()
{
    return CLuaHelper::askBool(offersScript, "PromotionController_isInBGroup");
}

bool CPromotionController::isNovicePromotionAvailable()
{
    constexpr int firstLevel = 3;
    if (!m_firstTimes->getPromotionCount())
        return false;
    // Brings secondsLeft up to date, and may begin a new round, before it is tested.
    resetFourNoviceValideTime();
    if (m_fourNovice.secondsLeft < 1)
        return false;
    // After the first purchase the level no longer counts, only whether steps remain.
    return m_purchasedTimes > 0 ? m_firstTimes->getPromotionCount() > m_purchasedTimes : playerLevel() >= firstLevel;
}

bool CPromotionController::isNovicePackageAvailable()
{
    // This package is meant for players without a purchase, so one purchase rules it out before it
    // is looked up.
    CSalePackage* const package = m_purchasedTimes > 0 ? nullptr : m_salePackages->getNovicePackage();
    return package && package->isValid() && !package->isNovicePackageExpired();
}

bool CPromotionController::isPackagePromotionAvailable()
{
    constexpr int firstLevel = 6;
    // A player who has bought before gets packages at every level, others from level 6.
    return m_salePackages->isThereValidPackage() && (m_purchasedTimes > 0 || playerLevel() >= firstLevel);
}

bool CPromotionController::isPackagePromotionAvailable(int packageId)
{
    CSalePackage* const package = m_salePackages->getPackageById(packageId);
    return package && package->isValidPackage();
}

bool CPromotionController::getIfSpecialPromotionValid()
{
    return ifDiyPromotionValid() || m_salePackages->isThereValidPackage() || isRcTreePromotionValid() ||
           m_luckyPackages->isValid() || checkPromotionWithinLua() || isNovicePackageAvailable();
}

bool CPromotionController::isPromotionValid()
{
    // Players in group B do not get the full list of packages counted, but a tagged package counts
    // for them, too.
    return isRcTreePromotionValid() || m_luckyPackages->isValid() || isNovicePackageAvailable() ||
           (!isInBGroup() && CPackagePromotionLayer::getSaleList(true)) || CPackagePromotionLayer::getSaleList(false) ||
           checkPromotionWithinLua();
}

// The offer for the first purchases comes in rounds, with a pause between them

void CPromotionController::resetFourNoviceValideTime()
{
    // A round lasts m_fourNoviceCountTime seconds and the pause m_fourNoviceCycleTime. With 100
    // and 50, 30 seconds after the begin leave 70, after 120 the pause gives -1, and from 150 on a
    // new round begins now with 100 left. With nothing stored the begin reads as 0, so the time
    // past is the clock value itself.
    const int64_t now = engine::Clock::seconds();
    const int64_t past = now - static_cast<int64_t>(getFourNovicePromotionBeginDate());
    int64_t& left = m_fourNovice.secondsLeft;
    left = -1;
    // Leaves -1 when all steps are bought, when the clock lies before the stored begin, or when a
    // length is below 1 and no round could be reckoned.
    if (m_firstTimes->getPromotionCount() <= m_purchasedTimes || past < 0 || m_fourNoviceCountTime < 1 ||
        m_fourNoviceCycleTime < 1)
        return;
    if (past < m_fourNoviceCountTime)
        left = m_fourNoviceCountTime - past;
    else if (past >= m_fourNoviceCountTime + m_fourNoviceCycleTime)
    {
        setFourNovicePromotionBeginDate(static_cast<double>(now));
        left = m_fourNoviceCountTime;
    }
}

// True at most once in a round and its pause together. With 100 and 50 seconds, a showing at
// second 1000 allows the next from 1151 on. A true result stores the time at once, so ask only
// when the panel will really be shown.
bool CPromotionController::isAutoShowFourNovicePromotion()
{
    if (!isNovicePromotionAvailable() || m_fourNoviceCycleTime <= 0)
        return false;
    const int64_t now = engine::Clock::seconds();
    if (now - static_cast<int64_t>(getFourNovicePromotionLastShowDate()) <=
        m_fourNoviceCountTime + m_fourNoviceCycleTime)
        return false;
    setFourNovicePromotionLastShowDate(static_cast<double>(now));
    return true;
}

double CPromotionController::getFourNovicePromotionBeginDate()
{
    return engine::UserDefaults::instance()->getDouble(roundBeginKey, 0);
}

void CPromotionController::setFourNovicePromotionBeginDate(double time)
{
    storeTime(roundBeginKey, time);
}

double CPromotionController::getFourNovicePromotionLastShowDate()
{
    return engine::UserDefaults::instance()->getDouble(lastShowKey, 0);
}

void CPromotionController::setFourNovicePromotionLastShowDate(double time)
{
    storeTime(lastShowKey, time);
}

// The panels that scripts draw

void CPromotionController::onCallSPecialPromotionLayer()
{
    // The bonus discount has a feature of its own, while the other types share one panel. A
    // feature that is missing or switched off launches nothing.
    Zentik::CFeature* const panel = getApp()->getFeatureManager()->getFeature(
        m_promotionType == kBonusDiscountPromotion ? "bonus_discount" : feature);
    if (getApp()->getLuaService()->getEnabled() && panel && panel->getEnabled())
        panel->launch(nullptr);
}

void CPromotionController::closeDiscountLayer()
{
    if (hasFeature())
        CLuaHelper::executeGlobalFunction("discountdata/PromotionLayerImp.lua", "closePromotionLayer");
}

void CPromotionController::discountLayerPageChanged()
{
    if (hasFeature())
        CLuaHelper::executeGlobalFunction("discountdata/PromotionLayerImp.lua", "promotionLayerPageChanged");
}

// More than a question: each call that returns true also runs the script that sets up the
// promotion icon.
bool CPromotionController::isLuaEnabled()
{
    if (!hasFeature())
        return false;
    CLuaHelper::executeGlobalFunction("discountdata/promotionIcon.lua", "initPromotionIconController");
    return true;
}

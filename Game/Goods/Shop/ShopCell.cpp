/*
 * Builds one cell of the shop window for an item and keeps it current while it is shown.
 * setShopData() clears the cell, works out the offer once into m_offer, and then adds the contents
 * with the button, the lock and the promotion, in that order, because the later steps change what
 * the earlier ones made. When a timer finds that a theme's time or a promotion is over,
 * showOffer() builds the whole cell again. The picture comes on its own path: at once from
 * startDownloadCall(), later through internetImageReady(), or as a model through setModel().
 */
#include "Game/Goods/Shop/ShopCell.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// Parts of the body, which the window's layout has.
enum BodyTag
{
    TagBackground = CellBackground,
    TagIconFrame = CellIconFrame,
    TagLimitText = 6,
    TagBaseMark = 8,
    TagPartMark = 9,
    TagConstructionMark = 10,
    TagCollectableMark = CellCollectableMark,
    TagBanner = 12,
    TagBannerText = 13,
    TagClock = 17,
    TagInfoButton = 100,
    TagLimitedBackground = 111,
    TagOwnedCount = 552,
    TagMoreToRead = 554,
    TagThemeTime = 100861
};
constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B red{255, 0, 0};
constexpr engine::Color3B grey{118, 118, 118};
constexpr engine::Color3B darkGreen{0, 102, 0};

CFontManager* fonts()
{
    return CFontManager::shareFontManager();
}

CShopController* shop()
{
    return controllers()->getShopController();
}

/// What the script of the farm themes says. False when it is silent.
bool isThemeSaid(const char* question, int themeId)
{
    CLuaHelper::Values results;
    // Anything but one single result counts as no answer, and so as false.
    return ShopCell::dispatch(question, {themeId}, results, 1) == 1 && CLuaHelper::getBoolValue(results[0]);
}

bool isCurrencyPack(const ShopData& item)
{
    // The catalogue's kind is compared exactly, so both spellings are listed.
    const std::string kind = item.getKind();
    return kind == "rc" || kind == "RC" || kind == "coins" || kind == "Coins";
}

CSingleItemPromotionContext* singlePromotion(int itemId)
{
    return controllers()->getPromotionController()->findItemOffer(itemId);
}
}

ShopCell* ShopCell::create()
{
    return engine::make<ShopCell>();
}

ShopCell::ShopCell() = default;

ShopCell::~ShopCell() = default;

bool ShopCell::init()
{
    return TableViewCell::init();
}

void ShopCell::onEnter()
{
    TableViewCell::onEnter();
    auto& downloaded = getApp()->getEventCenter()->imageResourceDownloaded;
    // Disconnecting first keeps a cell that enters again from being connected twice and told
    // twice.
    downloaded.disconnect(this);
    downloaded.connect(this, &ShopCell::internetImageReady);
    if (m_icon)
        m_icon->setVisible(true);
    fetchModel();
}

void ShopCell::onExit()
{
    m_isAsked = false; // the offer may have ended under the question
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

ShopData* ShopCell::getShopData() const
{
    return m_shopData;
}

ShopLayer* ShopCell::getShopLayer() const
{
    return m_shopLayer.get();
}

void ShopCell::setShopLayer(ShopLayer* window)
{
    m_shopLayer = window;
}

Sprite* ShopCell::getIconImage() const
{
    return m_icon.get();
}

MenuItemLabelImage* ShopCell::getBuyBtn() const
{
    return m_buyBtn.get();
}

LimitConfig* ShopCell::getLimitConfig()
{
    // Null for an empty cell, so callers check the result before reading it.
    return m_shopData ? shop()->getLimitedShopItemContext()->getLimitConfig(m_shopData->getId()) : nullptr;
}

// Building the cell

void ShopCell::setShopData(ShopData* item, ShopLayer* window)
{
    // showOffer() passes the cell's own item, so it is held here until the cell has taken it
    // again.
    const engine::Ref<ShopData> keep(item);
    resetShopCell();
    m_shopData = item;
    m_shopLayer = window;
    // Must follow the reset, which empties the offer. The steps below read it and do not work it
    // out again.
    if (item)
        m_offer = offerOf(*item);
    // Without a window or an item the cell stays empty, and m_body stays null. Methods that can be
    // called from outside the building check for that.
    Node* const body = window && item ? addCellBody(this, window->getShopCell(), m_anchorPoints) : nullptr;
    if (!body)
        return;
    m_body = body;
    createShopCell();
    addLockFeature();
    addPromotionFeature();
}

void ShopCell::showOffer()
{
    // The reset leaves the item and the window in place, so they can be passed in again. The
    // picture went with the old children and setShopData() does not fetch one, hence the two calls
    // that follow.
    setShopData(m_shopData, getShopLayer());
    startDownloadCall();
    fetchModel();
}

void ShopCell::resetShopCell()
{
    // The timers belong to the old contents. Stopped here, they run again only if the new contents
    // start them.
    unschedule({this, &ShopCell::countingDownForSingleItemPromotion});
    unschedule({this, &ShopCell::updateThemeCountDown});
    removeAllChildren();
    // The pointers are cleared along with the children, so that no later call works on parts of
    // the old body.
    m_body = nullptr;
    m_icon = nullptr;
    m_buyBtn = nullptr;
    m_timeText = nullptr;
    m_buyingItem.reset();
    m_specialDealType = SpecialDealNone;
    m_offer = {};
    m_isMapLimitReached = false;
    m_isLimitAlertShown = false;
    m_isAsked = false;
}

Node* ShopCell::showPart(int tag, const Point* place)
{
    // The layout may lack a part, in which case nothing is shown and the caller gets null. Without
    // a place, the part stays where the layout put it.
    Node* const part = m_body->childByTag(tag);
    if (!part)
        return nullptr;
    part->setVisible(true);
    if (place)
        part->setPosition(*place);
    return part;
}

void ShopCell::createShopCell()
{
    // Needed before addInstanceCount(), which chooses the history to count by it.
    m_specialDealType = shop()->getSpecialDealType(m_shopData);
    const LimitConfig* const limit = getLimitConfig();
    showPart(limit && limit->limitDuration > 0 ? TagLimitedBackground : TagBackground);
    addItemName(m_body, m_shopData->getName());
    addOwnedCount();
    addDescription();
    if (m_shopData->isConstructible())
        showPart(TagConstructionMark, &m_anchorPoints[1]);
    if (m_shopData->getType() == "decorations" &&
        controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(m_shopData->getId()))
        showPart(TagCollectableMark, &m_anchorPoints[3]);
    addPreviewButton();
    addInstanceCount();
    // addInstanceCount() has just settled this. Where the map is full there is no button, and
    // m_buyBtn stays null.
    if (!m_isMapLimitReached)
        createBuyBtn();
    if (m_shopData->getIsCombinableBase())
        showPart(TagBaseMark, &m_anchorPoints[2]);
    else if (m_shopData->getIsCombinableChild())
        showPart(TagPartMark, &m_anchorPoints[2]);
    addLandmarkPoints();
    addBookQuality();
}

void ShopCell::addOwnedCount()
{
    const int id = m_shopData->getId();
    if (currentScene() != SceneTypeDefault || m_shopData->getType() == "seeds" ||
        ShopConfigImp::sharedConfigImp()->isDiscountDeco(id))
        return;
    // Counts those standing on the main farm together with those waiting in the gift box.
    const int count = GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(id) +
                      CGiftService::instance()->getGiftItemCountById(id, false);
    if (Label* const label = ::addOwnedCount(m_body, count))
        label->setTag(TagOwnedCount);
}

/// A currency pack says what it is; anything else has a sign that there is more to read.
void ShopCell::addDescription()
{
    const std::string description = m_shopData->getDesc();
    if (m_shopData->getType() == "currency" && !description.empty())
    {
        addCellText(m_body, description, fonts()->getSubStatNumberFont(), {0.5f, 0.35f}, {0.9f, 0.2f});
        return;
    }
    // An item that can be flipped gets the sign even without a description.
    if (description.empty() && !isFlipIconNeeded(m_shopData))
        return;
    constexpr float signScale = 0.8f;
    const Size& size = m_body->getContentSize();
    Sprite* const sign = makeSprite("store_button2.png");
    sign->setScale(signScale);
    sign->setPosition(isFlipIconNeeded(m_shopData) ? m_anchorPoints[0] : Point(size.width * 0.35f, size.height * 0.7f));
    m_body->addChild(sign, 1, TagMoreToRead);
}

bool ShopCell::hasMoreToRead() const
{
    // Asks the sign itself and not the item, so a cell whose sign addLockFeature() has hidden
    // answers no.
    const Node* const sign = m_body ? m_body->childByTag(TagMoreToRead) : nullptr;
    return sign && sign->isVisible();
}

/// Some decorations do more when they stand together. The scripts know which, and show it.
void ShopCell::addPreviewButton()
{
    // The layout already has the button inside the holder; it is just shown and given its target
    // here.
    if (!CLuaHelper::askBool("discountdata/controller.lua", "checkIsCombineDecorationWithAnimation",
                             {m_shopData->getId()}))
        return;
    const Node* const holder = showPart(TagInfoButton, &m_anchorPoints[1]);
    if (auto* const button = holder ? dynamic_cast<engine::MenuItem*>(holder->childByTag(1)) : nullptr)
        button->setTarget({this, &ShopCell::onBtnTips});
}

/// How many of those that the player may have.
void ShopCell::addInstanceCount()
{
    // A maximum of 0 means that there is no limit to show.
    if (m_shopData->getMaximumInstancesAllowed() == 0)
        return;
    const int id = m_shopData->getId();
    const int owned = GlobalData::instance()->getItemOwnedCount(m_shopData);
    int count = 0;
    int limit = 0;
    const SpecialDealContext* const deals = shop()->getSpecialDealContext();
    // The numbers come from the first source that applies: the limit of a special deal, the limit
    // of an offer, or else what the player owns against the item's maximum.
    if (m_specialDealType != SpecialDealNone && deals->getBuyLimitTimes(id) >= 1)
    {
        limit = deals->getBuyLimitTimes(id);
        count = m_specialDealType == SpecialDealDaily ? deals->getDailyHistory(id) : deals->getWeeklyHistory(id);
        const int most = m_shopData->getMaximumInstancesAllowed();
        // The deal still has some left but the map takes no more. With 1 of 3 bought and 5 of 5
        // owned this is true; with 3 of 3 bought it is false, and the cell shows "3/3".
        m_isMapLimitReached = count < limit && most >= 1 && owned >= most;
    }
    else if (!LimitPromotionController::isOfferItself(*m_shopData) ||
             !LimitPromotionController::getInstance()->getItemGotAndLimit(id, count, limit))
    {
        // Also reached when the offer gives no numbers, so both values are set afresh.
        count = owned;
        limit = m_shopData->getMaximumInstancesAllowed();
    }
    if (limit < 1)
        return;
    // The count with its limit replaces the plain number that addOwnedCount() put there earlier.
    if (Node* const ownedCount = m_body->childByTag(TagOwnedCount))
        ownedCount->setVisible(false);
    if (m_isMapLimitReached)
    {
        addCellText(m_body, getApp()->getLocalizationManager()->getStringWithInt("letter_mapLimit_num", owned),
                    fonts()->getBodyTextFont(false), {0.5f, 0.2f}, {0.9f, 0.31f});
        return;
    }
    CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
    if (m_offer.isSoldOut())
        font.color = grey;
    addCellText(m_body, std::to_string(count) + "/" + std::to_string(limit), font, {0.5f, 0.32f}, {0.9f, 0.12f});
}

void ShopCell::addLandmarkPoints()
{
    const int points = m_shopData->getMaxUpDevPoint();
    if (points < 1)
        return;
    Sprite* const icon = makeSprite("icon_dpadd_02.png");
    icon->setPosition(m_anchorPoints[2]);
    m_body->addChild(icon);
    CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
    font.color = darkGreen;
    addCellText(m_body, "+" + std::to_string(points), font, {0.8f, 0.45f}, {0.35f, 0.12f});
}

void ShopCell::addBookQuality()
{
    // The type is tested first, so the script is asked about stove books alone.
    CLuaHelper::Values results;
    if (m_shopData->getType() != "stovebook" ||
        !CLuaHelper::executeGlobalFunction("stove/controller.lua", "getMaxBookQuality", {m_shopData->getId()}, results,
                                           1) ||
        results.empty())
        return;
    constexpr float hatScale = 0.4f;
    const Size& size = m_body->getContentSize();
    for (int i = 0; i < CLuaHelper::getIntValue(results[0]); ++i)
    {
        // The first picture has no number and the next is number 2: a quality of 3 shows
        // stove_hat.png, stove_hat2.png and stove_hat3.png. Each stands 0.3 of its scaled height
        // above the last, so hats 50 high are 6 apart.
        const std::string name = i ? "stove_hat" + std::to_string(i + 1) + ".png" : "stove_hat.png";
        Sprite* const hat = makeSprite(name.c_str());
        hat->setScale(hatScale);
        hat->setPosition(size.width * 0.26f,
                         size.height / 2 + static_cast<float>(i) * 0.3f * hatScale * hat->getContentSize().height);
        m_body->addChild(hat);
    }
}

// The button

void ShopCell::createBuyBtn()
{
    m_buyBtn = addBuyButton(m_body, chooseButtonFace(), {this, &ShopCell::onMenuItemBuy});
}

BuyButtonFace ShopCell::chooseButtonFace()
{
    // Goes from the strongest reason to the weakest: sold out hides the price of whatever it is,
    // themes have words of their own, a price in real money comes next, and the game's currencies
    // last.
    if (m_offer.isSoldOut())
        return {"button_gray3.png",
                Zentik::localized(m_offer.refusal == Refusal::Learnt ? "stove_store_learnt" : "fish_market_sold_out"),
                nullptr, 1, false};
    if (m_shopData->getType() == "farm_theme")
        return chooseThemeFace();
    if (const std::string localPrice = m_shopData->getCurrencyPrice(); !localPrice.empty())
        return {"button_blue5.png", localPrice};

    const std::string text = std::to_string(m_offer.price.price);
    switch (m_offer.price.currency)
    {
    case kPropertyCoins:
        return {"button_green2.png", text, "icon_coins3.png", 0.6f};
    case kPropertyRc:
        return {"button_blue5.png", text, "icon_rc.png", 0.7f};
    case kPropertyTradeCurrency:
        return {"button_blue5.png", text, "icon_tc.png", 0.7f};
    // A currency without a face of its own is shown as 0 coins.
    default:
        return {"button_green2.png", "0", "icon_coins3.png", 0.6f};
    }
}

BuyButtonFace ShopCell::chooseThemeFace()
{
    const int id = m_shopData->getId();
    const int current = GameScene::sharedInstance()->getCurrThemeID();
    const bool isDefault = m_shopData->getKind() == "default";
    // No theme in use is told as 0, and that is when the default one is on.
    const bool isUsed = isDefault ? current == 0 : current == id;
    const bool isOwned = isDefault || isThemeSaid("isOwned", id);
    const bool isTrying = isThemeSaid("isTrying", id);
    const bool isOffered = m_offer.refusal != Refusal::Over;
    // Also entered when the script is silent, since no answer reads as false.
    // updateThemeCountDown() then finds no time left and hides the clock again.
    if (!isThemeSaid("isExpired", id))
    {
        const Size& size = m_body->getContentSize();
        const Point clock(size.width * 0.2f, size.height * 0.36f);
        Label* const time = addCellText(m_body, "", fonts()->getBodyTextFont(false), {0.3f, 0.36f}, {0.65f, 0.12f});
        time->setAnchorPoint({0, 0.5f});
        time->setTag(TagThemeTime);
        showPart(TagClock, &clock);
        // Scheduled before the first call, because that call stops the timer itself if no time is
        // left.
        schedule({this, &ShopCell::updateThemeCountDown}, 1);
        updateThemeCountDown();
    }
    // An owned theme that is not in use gets the words for changing to it. One in use, or on trial
    // without being owned, gets "scene_use".
    if (isUsed || isOwned || isTrying)
        return {"button_green2.png", Zentik::localized(isUsed || !isOwned ? "scene_use" : "store_paint_button"),
                nullptr, 1, isOffered};
    return {"button_blue5.png", Zentik::localized("scene_preview"), "icon_fangdajing_2.png", 0.5f, isOffered};
}

void ShopCell::updateThemeCountDown(float passed)
{
    // Rebuilding runs through the whole cell, so it is held until this method is done.
    const engine::Ref<ShopCell> keep(this);
    auto* const time = m_body ? dynamic_cast<Label*>(m_body->childByTag(TagThemeTime)) : nullptr;
    if (!time || !m_shopData)
        return unschedule({this, &ShopCell::updateThemeCountDown});
    CLuaHelper::Values results;
    // No answer from the script counts as no time left.
    const int seconds =
        dispatch("getThemeLeftTime", {m_shopData->getId()}, results, 1) == 1 ? CLuaHelper::getIntValue(results[0]) : 0;
    if (seconds > 0)
        return time->setString(getClockText(seconds));
    unschedule({this, &ShopCell::updateThemeCountDown});
    time->setVisible(false);
    if (Node* const clock = m_body->childByTag(TagClock))
        clock->setVisible(false);
    // Nothing has passed when chooseThemeFace() calls this during the building. Going on to
    // showOffer() from there would build the cell again and come back here without end.
    if (passed <= 0)
        return;
    showOffer(); // it ended before the player's eyes
}

// What keeps the player from buying it

void ShopCell::addLockFeature()
{
    auto* const texts = getApp()->getLocalizationManager();
    const char* reason = nullptr;
    // These three refusals can be lifted by playing on, so they get a panel that names what is
    // needed. Other refusals leave the reason null and are shown by the button.
    if (m_offer.refusal == Refusal::Level)
        reason = texts->getStringWithInt("level_needed", m_shopData->getUnlockLevel());
    else if (m_offer.refusal == Refusal::DevelopPoints)
        reason = texts->getStringWithInt("sf_dp_unlock", m_shopData->getUnlockDevelopPoints());
    else if (m_offer.refusal == Refusal::ResortLevel)
        reason = texts->getStringWithInt("resort_store_lock", m_shopData->getResortLevel());
    if (!reason)
        return;
    // There is no button when the map is full.
    if (m_buyBtn)
        m_buyBtn->setEnabled(false);
    // Hiding the sign also makes hasMoreToRead() answer no for a locked cell.
    for (const int tag : {TagInfoButton, TagMoreToRead})
        if (Node* const sign = m_body->childByTag(tag))
            sign->setVisible(false);
    Node* const panel = showCellLock(m_body);
    if (!panel)
        return;
    addCellText(panel, Zentik::localized("level_requires"), fonts()->getLimitTextFont(false), {0.5f, 0.7f},
                {0.9f, 0.35f});
    CFontManager::fontConfig font = fonts()->getLimitLevelFont(false);
    font.color = white;
    addCellText(panel, reason, font, {0.5f, 0.32f}, {0.9f, 0.4f});
}

// Promotions

void ShopCell::addPromotionFeature()
{
    const int id = m_shopData->getId();
    const std::string kind = m_shopData->getKind();
    const int quantity = m_shopData->getQuantity();
    // The piggy bank goes before the other promotions and is shown as double: a quantity of 100
    // gives "100 +100" and "+100%".
    if ((kind == "rc" || kind == "RC") && PiggyBankController::instance()->isPiggyBankItem(id))
        return decorateWithPromotionUI(kind, quantity, quantity * 2, 100);
    CSingleItemPromotionContext* const promotion = singlePromotion(id);
    // Items that are not currency have no quantity to raise. They show the time of their own
    // promotion, or else the signs of a limited sale.
    if (!isCurrencyPack(*m_shopData))
    {
        if (promotion)
            return setupForSingleItemPromotion();
        setupForLimitation();
        return setupForLimitDuration();
    }
    // 120 raised by 25 percent gives 120 + 3000 / 100 = 150. The product is taken in 64 bits, as
    // 30000000 * 100 would not fit in an int.
    const auto raised = [quantity](int percent) { return nearestInt(quantity + int64_t{quantity} * percent / 100); };
    if (promotion)
    {
        decorateWithPromotionUI(kind, quantity, raised(promotion->getDiscountRate()), promotion->getDiscountRate());
        // m_timeText stays null on this path, so the timer shows no clock and just rebuilds the
        // cell when the promotion ends.
        return schedule({this, &ShopCell::countingDownForSingleItemPromotion}, 1);
    }
    DiscountData* const discount = DiscountData::sharedInstance();
    DiscountData::DiscountInfo info;
    // The first discount hides the general one, which must also be running and have an entry for
    // this item.
    if (discount->getIsFirstDiscount())
        decorateWithPromotionUI(kind, quantity, raised(discount->getFirstDiscountRate()),
                                discount->getFirstDiscountRate());
    else if (discount->infoNum() > 0 && !discount->hasDiscountExpired() && discount->queryDiscountInfo(id, info))
        decorateWithPromotionUI(info.kind, info.quantity, info.newQuantity, info.discount);
}

/// "100 +20 Gems", and the percentage in the corner.
void ShopCell::decorateWithPromotionUI(const std::string& kind, int base, int total, int rate)
{
    if (rate == 0)
        return;
    constexpr int fontSize = 10;
    constexpr engine::Color3B orange{213, 48, 0};
    // Takes the last word of the kind. Without a space rfind() gives npos, and adding 1 wraps to
    // 0, so the whole kind is taken.
    const std::string word = kind.substr(kind.rfind(' ') + 1);
    const char* const currency = word == "coins" || word == "Coins" ? Zentik::localized("GAME_NORMAL_CURRENCY")
                                 : word == "rc" || word == "RC"     ? Zentik::localized("GAME_PREMIUM_CURRENCY")
                                                                    : "???";
    addRightTopBanner("+" + std::to_string(rate) + "%");
    // The label shows the difference and not the total: a base of 100 and a total of 120 read as
    // "100 +20".
    addCellText(m_body, std::to_string(base) + " +" + std::to_string(total - base) + " " + currency,
                fonts()->getFont("GillSans", fontSize, orange), {0.5f, 0.35f}, {0.94f, 0.12f})
        ->setTag(TagLimitText);
}

void ShopCell::addRightTopBanner(const std::string& text)
{
    constexpr int fontSize = 12;
    constexpr int bannerZ = 10;
    constexpr engine::Color3B outline{128, 0, 0};
    if (Node* const banner = showPart(TagBanner))
        banner->setZOrder(bannerZ);
    Node* const holder = showPart(TagBannerText);
    if (!holder)
        return;
    // One above the banner, or its picture would cover the text.
    holder->setZOrder(bannerZ + 1);
    if (Label* const label = addCaption(holder, text, fonts()->getFont("Futura-CondensedExtraBold", fontSize, white)))
        label->enableStroke(outline, 2);
}

void ShopCell::setupForLimitation()
{
    LimitConfig* const limit = getLimitConfig();
    if (!limit || limit->duration <= 0)
        return;
    addRightTopBanner(Zentik::localized("shop_promotion_sale"));
    constexpr int fontSize = 8;
    // A sold out item keeps the banner but no longer counts the days.
    if (!m_offer.isSoldOut())
        addCellText(
            m_body,
            getApp()->getLocalizationManager()->getStringWithInt("shop_counting_down", shop()->getRemainingDays(limit)),
            fonts()->getFont(fonts()->getSubStatNumberFont().fontFile, fontSize, red), {0.5f, 0.76f}, {0.9f, 0.1f});
}

void ShopCell::setupForLimitDuration()
{
    const LimitConfig* const limit = getLimitConfig();
    // The layout's text serves as a marker: the new text takes its position, and without it
    // nothing is shown.
    const Node* const place = m_body->childByTag(TagLimitText);
    if (!limit || limit->limitDuration <= 0 || !place)
        return;
    showPart(TagClock);
    addCellText(m_body, QMUtils::getDaysOrHoursString(m_shopData, false), fonts()->getSubStatNumberFont(), {},
                {0.6f, 0.12f})
        ->setPosition(place->getPosition());
}

void ShopCell::setupForSingleItemPromotion()
{
    addRightTopBanner(Zentik::localized("shop_promotion_sale"));
    CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
    font.color = red;
    m_timeText = addCellText(m_body, "00:00:00", font, {0.5f, 0.35f}, {0.9f, 0.12f});
    // The first tick comes a second later, so the time is also written directly below, in place of
    // the zeros.
    schedule({this, &ShopCell::countingDownForSingleItemPromotion}, 1);
    countingDownForSingleItemPromotion();
}

void ShopCell::countingDownForSingleItemPromotion(float)
{
    const engine::Ref<ShopCell> keep(this);
    // Looked up again on each tick, as the promotion may be gone by then. A missing one counts as
    // ended and leads to a rebuilt cell.
    const CSingleItemPromotionContext* const promotion = m_shopData ? singlePromotion(m_shopData->getId()) : nullptr;
    const int seconds = promotion ? secondsUntil(promotion->getEndTime()) : 0;
    if (seconds <= 0)
        return showOffer();
    if (m_timeText)
        m_timeText->setString(getTimeLeftText(seconds));
}

// The icon

void ShopCell::startDownloadCall()
{
    if (!m_shopData || !m_body)
        return;
    if (m_icon)
        m_icon->setVisible(false);
    // Removes the sign of an earlier call, so that repeated calls do not pile them up.
    FX::delWaittingAnimation(m_body);
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(m_shopData->getId(), false, "item", 3);
    // A path means that the picture can be shown now. Otherwise the waiting sign stays until
    // internetImageReady() brings it.
    if (path && *path)
        return setIconImage(path);
    const Size& size = m_body->getContentSize();
    FX::addWaittingAnimation(m_body, size.width * 0.5f, size.height * 0.6f);
}

void ShopCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The event tells of other items' pictures too, so the name is compared with the item's id.
    // atoi() stops at the first character that is no digit: "1234.png" gives 1234.
    if (!path || !name || !m_shopData || !m_body || std::atoi(name) != m_shopData->getId())
        return;
    setIconImage(path);
    FX::delWaittingAnimation(m_body);
}

void ShopCell::setIconImage(const char* path)
{
    const Node* const frame = m_body ? m_body->childByTag(TagIconFrame) : nullptr;
    if (!frame)
        return;
    // The cell has one icon at a time, and a picture may arrive when an earlier one is already
    // there.
    if (m_icon)
        m_icon->removeFromParent();
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size& room = frame->getContentSize();
    const Size size = icon->getContentSize();
    // The smaller ratio makes the whole picture fit: 200 by 100 in a frame of 100 by 80 gives 0.5
    // and not 0.8. Sizes below 1 count as 1, which rules out a division by zero.
    icon->setScale(std::min(room.width / std::max(1.f, size.width), room.height / std::max(1.f, size.height)));
    icon->setPosition(frame->getPosition());
    // These decorations are shown as a model by setModel(), so their flat picture stays hidden.
    icon->setVisible(!ShopConfigImp::sharedConfigImp()->isDiscountDeco(m_shopData->getId()));
    m_body->addChild(icon);
    m_icon = icon;
}

void ShopCell::fetchModel()
{
    // The same test as in setModel(), so a model is fetched just for items that will show one.
    if (m_shopData && ShopConfigImp::sharedConfigImp()->isDiscountDeco(m_shopData->getId()))
        getDownloadManager()->startProcess(this, m_shopData);
}

void ShopCell::setModel()
{
    constexpr int modelTag = 553;
    const Node* const frame = m_body ? m_body->childByTag(TagIconFrame) : nullptr;
    StoreData* const item = m_shopData ? GlobalData::instance()->getStoreData(m_shopData->getId()) : nullptr;
    if (!frame || !item || !ShopConfigImp::sharedConfigImp()->isDiscountDeco(item->getId()))
        return;
    FX::delWaittingAnimation(m_body);
    // The tag finds the model of an earlier call, which would otherwise stay under the new one.
    m_body->removeChildByTag(modelTag);
    const auto record = engine::Ref<AreaData>::adopt(createAreaData(item));
    if (record)
    {
        record->setStringValue("collect_type", ""); // it gives nothing in the shop
        record->setGalleryMode(true);
    }
    AreaBase* const model = record ? AreaBaseManager::sharedInstance(currentScene())->objFactory(record) : nullptr;
    // Without a record or a model the method ends here, before the icon is touched.
    if (!model)
        return;
    model->setInteractEnabled(false);
    if (m_icon)
        m_icon->setVisible(false);
    Point centre;
    const Size size = GameUtil::getCCNodeSize(model, centre);
    const Size& room = frame->getContentSize();
    const Size& body = m_body->getContentSize();
    // Takes the mean of both ratios, so unlike the icon a model may reach beyond the frame: 200 by
    // 100 in a room of 100 by 100 gives (0.5 + 1) / 2 = 0.75, and it is drawn 150 wide.
    model->setScale((room.width / std::max(1.f, size.width) + room.height / std::max(1.f, size.height)) / 2);
    model->setPosition(body.width / 2, body.height * 0.4f);
    m_body->addChild(model, 0, modelTag);
}

void ShopCell::flyToGiftbox()
{
    flyToGiftBox(m_icon);
}

/*
 * Keeps the column of offers, the discount badges, the collect story icon and the marks on the
 * shop's button in step with the promotion, mission and shop controllers. setPromotionBtn turns a
 * promotion type into what the column shows: specialBtn2, a separate button found by
 * HUDTag::specialPromotion, or nothing. It then moves the story icon out of the way. specialBtn2
 * is the anchor of the column, so even while hidden its position, size and parent are used to
 * place the others. Texts and marks are updated in place when they exist and built when they
 * don't, so the methods can be called repeatedly.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/ActionUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupUI.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int newItemsTag = 23; ///< of the badge on the shop's button
// Z-order of the labels added to a button's icon, high enough to draw over its other pictures.
constexpr int frontOfButton = 100;
}

// The column of offers. Below the button stands the icon of the collect stories.

void HUDLayer::placeCollectStoryIcon()
{
    // Needs specialBtn2, which setPromotionBtn has checked by then. With no offer the story icon
    // stays where it is, so updatePromotionBtn can animate it from there.
    const bool hasOffer = specialBtn2->isVisible() || getSpecialPromotionBtn();
    if (collectStoryIcon && hasOffer)
        collectStoryIcon->setPosition(getPlaceBelowOffer());
}

// Works for a hidden specialBtn2 too. The factor 1.2 leaves a gap of a fifth of the height: a
// button 80 high at y 400 gives y 304.
Point HUDLayer::getPlaceBelowOffer() const
{
    return specialBtn2->getPosition() - Point(0, 1.2f * specialBtn2->getContentSize().height);
}

// Passing kInvaildPromotion means "choose one", not "show none"; the offers are hidden only when
// the automatic choice finds nothing either. A type that no branch handles leaves the buttons as
// they are.
void HUDLayer::setPromotionBtn(int type)
{
    if (!specialBtn2 || !specialBtn3)
        return;
    if (type == kInvaildPromotion)
        type = promotions().autoChoosePromotion();
    // Both types share the button that is built on demand, while the novice offer uses the fixed
    // specialBtn2.
    if (type == kSpecialPromotion || type == kBonusDiscountPromotion)
        setSpecialPromotionBtn();
    else if (type == kFourNovicePromotion)
    {
        specialBtn2->setVisible(true);
        specialBtn3->setVisible(false);
        promotions().startPromotionCountDown(kFourNovicePromotion);
        setNovicePromotionRateLabel();
        // The special button stands at almost the same height as specialBtn2, so one left from an
        // earlier type must go.
        cleanSpecialPromotionBtn();
    }
    else if (type == kInvaildPromotion)
        setInvaildPromtionBtn();
    // Comes last because it looks at which button the branches above left in place.
    placeCollectStoryIcon();
}

// With no offer before, newType is ignored and the promotions choose for themselves. When the new
// type is kInvaildPromotion, the story icon glides for two seconds to the place of specialBtn2.
void HUDLayer::updatePromotionBtn(int oldType, int newType)
{
    setPromotionBtn(oldType == kInvaildPromotion ? kInvaildPromotion : newType);
    if (!collectStoryIcon || !specialBtn2)
        return;
    if (oldType == kInvaildPromotion)
    {
        const bool isFree = !getSpecialPromotionBtn() && !specialBtn2->isVisible();
        // placeCollectStoryIcon has already handled a visible offer. This also moves the icon when
        // a promotion is set but no button shows it yet, keeping the place above free.
        if (!isFree || promotions().getPromotionType() != kInvaildPromotion)
            collectStoryIcon->setPosition(getPlaceBelowOffer());
    }
    else if (newType == kInvaildPromotion)
        collectStoryIcon->runAction(
            engine::Ease::create(engine::MoveTo::create(2, specialBtn2->getPosition()), engine::Curve::ElasticOut));
}

void HUDLayer::setInvaildPromtionBtn()
{
    // The fixed buttons are only hidden, since the column is still measured from them. The special
    // button is removed and built anew when needed.
    hud::show(specialBtn2, false);
    hud::show(specialBtn3, false);
    cleanSpecialPromotionBtn();
}

void HUDLayer::setSpecialPromotionBtn()
{
    // Clearing first means a repeated call replaces the special button instead of adding a second
    // one with the same tag. If the creation then gives up, the column stays empty.
    setInvaildPromtionBtn();
    createSpecialPromotionBtn();
}

void HUDLayer::createSpecialPromotionBtn()
{
    // The gift box is required because it supplies the horizontal position, and specialBtn2
    // because it supplies the height and the parent.
    if (!specialBtn2 || !giftBoxBtn || !promotions().isPromotionValid())
        return;
    Sprite* const picture = hud::textures()->spriteWithFrameNameSafe("HUDpanelui_Discount.png");
    engine::MenuItemSprite* const button =
        engine::MenuItemSprite::create(picture, nullptr, nullptr, {this, &HUDLayer::menuCallback});
    button->setScale(0.9f);
    Node* const column = specialBtn2->getParent();
    // The gift box has another parent, so its position goes through world space before its x can
    // be used in the column.
    const Point giftBox = giftBoxBtn->getParent()->convertToWorldSpace(giftBoxBtn->getPosition());
    button->setPosition(column->convertToNodeSpace(giftBox).x,
                        specialBtn2->getPosition().y - getApp()->getGraphicsContext()->adjustedX(1));
    // No member keeps this button; the tag is how getSpecialPromotionBtn finds it again.
    column->addChild(button, 0, HUDTag::specialPromotion);

    // A player without a stored time gets 0, a day long past, so the button shakes for them.
    const auto lastTap =
        static_cast<int64_t>(engine::UserDefaults::instance()->getDouble("last_hud_promotion_tip_time", 0));
    // The button shakes only if the stored time is not from the current day by the server's clock.
    if (CTreeWarehouseLevelupUI::isSameDay(getServerSeconds(), lastTap))
        return;
    ActionUtil::runShakeAction(button);
    promotionBtnShaking = true;
}

Node* HUDLayer::getSpecialPromotionBtn()
{
    // Searches the parent of specialBtn2, which is where createSpecialPromotionBtn adds the
    // button. Null means that no special offer is on display.
    return specialBtn2 ? specialBtn2->getParent()->childByTag(HUDTag::specialPromotion) : nullptr;
}

void HUDLayer::cleanSpecialPromotionBtn()
{
    if (Node* const button = getSpecialPromotionBtn())
        button->removeFromParent();
}

void HUDLayer::setSpecialPromotionIcon()
{
    constexpr int iconTag = 9090;
    // The cast of a null button gives null, so a missing button and one of another type both end
    // in the return below.
    const auto* const button = dynamic_cast<engine::MenuItemSprite*>(getSpecialPromotionBtn());
    Node* const image = button ? button->getNormalImage() : nullptr;
    if (!image)
        return;
    // Removed before the new icon is known, so a promotion without an icon doesn't keep the
    // previous one.
    image->removeChildByTag(iconTag);
    if (Sprite* const icon = promotions().getSpeicialPromotionIcon())
    {
        const engine::Size& size = image->getContentSize();
        // Fractions of the button's picture: on one of 100 by 100 the icon sits at 53, 61.5.
        icon->setPosition(0.53f * size.width, 0.615f * size.height);
        icon->setScale(0.75f);
        image->addChild(icon, 0, iconTag);
    }
}

// Texts on the offers

void HUDLayer::setNovicePromotionRateLabel()
{
    Node* const icon = specialBtn2 ? specialBtn2->childByTag(HUDTag::buttonIcon) : nullptr;
    if (!icon)
        return;
    // Stays empty when the novice package is available or no promotion is current. An existing
    // label is then blanked rather than removed.
    std::string text;
    ShopData* const offer = promotions().isNovicePackageAvailable()
                                ? nullptr
                                : promotions().getFirstTimesPurchasePromotionContext()->getCurrentPromotion();
    // A rate of 30 is shown as "30%".
    if (offer)
        text = std::to_string(offer->getDiscountRate()) + "%";
    // The label is built once; later calls change only its text and keep font, place and tilt.
    if (novicePromotionRateLabel)
        return novicePromotionRateLabel->setString(text);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    const engine::Size& size = specialBtn2->getContentSize();
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor({255, 0, 0});
    // The label is a child of the icon, but its place is measured by the size of the whole button.
    label->setPosition(0.32f * size.width, 0.68f * size.height);
    label->setRotation(-10);
    icon->addChild(label, frontOfButton);
    novicePromotionRateLabel = label;
}

void HUDLayer::updateNoviceDiscountLabel(const std::string& text)
{
    constexpr int captionTag = 1;
    if (!specialBtn2 || !specialBtn2->isVisible() || hud::isInGuide())
        return;
    Node* const icon = specialBtn2->childByTag(HUDTag::buttonIcon);
    // Until the first countdown is written, the icon may carry a caption with this tag. It is
    // taken away so the two texts don't overlap.
    if (!noviceDiscountLabel && icon)
        icon->removeChildByTag(captionTag);
    writeTimeLeft(specialBtn2, noviceDiscountLabel, text);
}

// Unlike the novice countdown, this is written while the button is hidden or a guide runs.
void HUDLayer::updatePackageDiscountLabel(const std::string& text)
{
    writeTimeLeft(specialBtn3, packageDiscountLabel, text);
}

// Shared by both countdowns. The label comes by reference, so the one made here is remembered by
// the caller's member and reused by the next call.
void HUDLayer::writeTimeLeft(const Item& button, engine::Weak<engine::Label>& label, const std::string& text)
{
    // The font size was fitted to the first text and isn't computed again for later ones.
    if (label)
        return label->setString(text);
    Node* const icon = button ? button->childByTag(HUDTag::buttonIcon) : nullptr;
    if (!icon)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(10);
    const engine::Size& size = button->getContentSize();
    // Shrinks the font until the text fits in 85 percent of the button's width, so 85 on a button
    // 100 wide.
    const int fitting =
        getApp()->getUIContext()->autofitString(text.c_str(), 0.85f * size.width, font.fontFile, font.size);
    engine::Label* const made = engine::Label::create(text, font.fontFile, static_cast<float>(fitting));
    made->setColor({0, 0, 0});
    made->setPosition(0.56f * size.width, 0.2f * size.height);
    icon->addChild(made, frontOfButton);
    label = made;
}

void HUDLayer::closeNovicePromotionLayer()
{
    removeChildByTag(HUDTag::novicePromotionLayer);
}

void HUDLayer::closeRCPromotionLayer(bool expired)
{
    // The script is told in both cases whether the promotion ran out; the message to the player
    // appears only when it did.
    CLuaHelper::executeGlobalFunction("rc_coin_purchase/data.lua", "closePromotionLayerAndCleanData", {expired});
    if (expired)
        CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"));
}

// Discounts on the counters of coins and premium currency

void HUDLayer::updateRCPromotionLabel()
{
    if (!coinDiscountBadge || !rcDiscountBadge)
        return;
    DiscountData& discount = *DiscountData::sharedInstance();
    // Used as a number, not just a flag: zero hides both badges, other values allow them, and 2
    // also starts the countdown at the end.
    const int shown = promotions().getRCPromotionWillShowIcon();
    // Ties each badge to its own discount and to the number getDiscountRate expects, 1 for coins
    // and 2 for the other currency. The controller reports the absence of a discount, hence the
    // negation.
    const struct
    {
        Node* badge;
        bool isDiscounted;
        int type;
    } badges[] = {{coinDiscountBadge.get(), !discount.bNoCoinsDiscount(), 1},
                  {rcDiscountBadge.get(), !discount.bNoRCDiscount(), 2}};
    for (const auto& [badge, isDiscounted, type] : badges)
    {
        badge->setVisible(shown && isDiscounted);
        if (!badge->isVisible())
            continue;
        // Otherwise each update would put another label on top of the last.
        badge->removeAllChildren();
        const engine::Size& size = badge->getContentSize();
        // A rate of 50 reads "+50%".
        engine::Label* const label =
            engine::Label::create("+" + std::to_string(discount.getDiscountRate(type)) + "%",
                                  CFontManager::shareFontManager()->getStatNumberFont(10).fontFile,
                                  getApp()->getGraphicsContext()->adjustedFontSize(10));
        label->setPosition(0.6f * size.width, 0.5f * size.height);
        label->setRotation(3);
        badge->addChild(label);
    }
    if (shown == 2)
        promotions().startPromotionCountDown(kRCPromotion);
}

void HUDLayer::runAnimation()
{
    // A badge that is missing or isn't a Sprite becomes null here and is skipped by
    // startShakeAnimation.
    for (Node* const badge : {coinDiscountBadge.get(), rcDiscountBadge.get()})
        startShakeAnimation(dynamic_cast<Sprite*>(badge));
}

void HUDLayer::startShakeAnimation(Sprite* sprite)
{
    if (!sprite)
        return;
    engine::Array* const turns = engine::Array::create();
    // These relative turns add up to 90 degrees, and the last one of -90 brings the sprite back to
    // its starting angle. If one is changed, the sum must stay 90 or the badge ends tilted. The
    // whole takes 8 times 0.5 plus 2, so 6 seconds, with the 0 as a short rest.
    for (const float degrees : {170.f, -140.f, 70.f, -20.f, 16.f, -9.f, 3.f, 0.f})
        turns->addObject(engine::RotateBy::create(0.5f, degrees));
    turns->addObject(engine::RotateBy::create(2, -90));
    sprite->runAction(engine::Sequence::create(turns));
}

// Collect stories

bool HUDLayer::setCollectStoryMenu()
{
    constexpr const char* picture = "/images/task_special/limit_icon_hd.png";
    CTLMissionController* const missions = controllers()->getTLMissionController();
    std::vector<StoryData> stories;
    missions->getContext()->limiteCollectStorysShowing(stories);
    // An empty list is no obstacle if the context still wants the entry shown.
    if (!specialBtn2 || collectStoryIcon || (stories.empty() && !missions->getContext()->shouldShowEntry()))
        return false;
    missions->startCountCollectStory();
    // The first folder that has the picture wins, and the second is tried only when the first
    // lacks it.
    for (const std::string& folder : {QMUtils::getResourcePath(), QMUtils::getAppropriateResourcePath()})
    {
        const std::string path = folder + picture;
        if (!engine::Files::exists(path))
            continue;
        engine::MenuItemImage* const icon =
            engine::MenuItemImage::create(path, path, "", {this, &HUDLayer::menuCallback});
        // Only an entirely empty column lets the story icon take the offer's own place.
        const bool isAlone = !specialBtn2->isVisible() && !specialBtn3->isVisible() && !getSpecialPromotionBtn();
        icon->setPosition(isAlone ? specialBtn2->getPosition() : getPlaceBelowOffer());
        specialBtn2->getParent()->addChild(icon, 0, HUDTag::collectStory);
        // Paired with unsetup in removeCollectStoryMenu.
        setup(icon, path.c_str(), true, 0, 0);
        collectStoryIcon = icon;
        return true;
    }
    // Reached when neither folder has the picture; the story countdown has been started all the
    // same.
    return false;
}

void HUDLayer::removeCollectStoryMenu()
{
    engine::Node* const icon = collectStoryIcon;
    if (!icon)
        return;
    // Comes before the removal, which may destroy the icon. The cast relies on setCollectStoryMenu
    // having stored a menu item.
    unsetup(static_cast<engine::MenuItemSprite*>(icon));
    icon->removeFromParent();
    collectStoryIcon = nullptr;
}

engine::Node* HUDLayer::getCollectStoryBtn()
{
    return specialBtn2 ? specialBtn2->getParent()->childByTag(HUDTag::collectStory) : nullptr;
}

// Doesn't measure collectStoryIcon itself. It gives the lower right corner of the banner's horn
// during a visit, or else of specialBtn2, in the HUD's own coordinates, and the origin when there
// is neither.
Point HUDLayer::getCollectStoryIconPos()
{
    const auto* const banner = dynamic_cast<NeighbourRewardBanner*>(childByTag(HUDTag::neighbourRewardBanner));
    Node* const horn = GlobalData::instance()->isNeighbor() && banner ? banner->getHornButton() : nullptr;
    Node* const reference = horn ? horn : specialBtn2.get();
    return reference ? convertToNodeSpace(reference->convertToWorldSpace({reference->getContentSize().width, 0}))
                     : Point();
}

void HUDLayer::highlightCollectStoryIcon()
{
    if (!collectStoryIcon)
        return;
    // A pulse still running would fight with the new one, and its scale would be left over, so
    // both are reset first.
    collectStoryIcon->stopAllActions();
    collectStoryIcon->setScale(1);
    // Shrinks to 0.9, grows to 1.1 and returns to 1, in 0.8 seconds altogether.
    collectStoryIcon->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(0.2f, 0.9f), engine::ScaleTo::create(0.4f, 1.1f), engine::ScaleTo::create(0.2f, 1)}));
}

// Marks on the shop's button

void HUDLayer::checkShopGuide()
{
    // Reset before the checks, so that a visit never leaves an old value for onFreshInMysteryShop
    // to read.
    firstMysteryUnlockPending = false;
    if (hud::isVisit() || !GlobalData::instance()->isMyFarm())
        return;
    // Pending from the unlock of the store until the server's data record that it was shown.
    firstMysteryUnlockPending = CGuideService::sharedInstance()->isFeatureUnlocked("mystery_store") &&
                                !ServerStoredData::instance()->getBoolForKey("shown_first_unlock_mystery", false);
    showShopNews(firstMysteryUnlockPending);
}

void HUDLayer::onFreshInMysteryShop(const std::string&, bool)
{
    LimitPromotionController& limited = *LimitPromotionController::getInstance();
    // An unlock not yet shown keeps the mark on, whatever the limited promotion says.
    showShopNews(firstMysteryUnlockPending || (limited.hasPromotion() && limited.ifNeedRedPoint()));
}

void HUDLayer::initShopRedPoint()
{
    // Uses the same tag as showShopNews, so both steer one mark and the later call decides.
    setRedPointOnMenu(shopBtn, CMysteryStoreController::getInstance()->isFreshInMysteryShop(), HUDTag::shopNews);
}

void HUDLayer::showShopNews(bool hasNews)
{
    // A machine upgrader not yet bought keeps the mark on even when the caller has no news.
    setRedPointOnMenu(shopBtn, hasNews || controllers()->getShopController()->checkHasMachineUpgraderBaseNotBought(),
                      HUDTag::shopNews);
}

void HUDLayer::addUnlockItemsTip(int count)
{
    constexpr int zOrder = 103;
    if (!shopBtn)
        return;
    // An existing badge gets the new number in place. If it can't take it, the code below replaces
    // the badge.
    if (auto* const badge = dynamic_cast<engine::Sprite*>(shopBtn->childByTag(newItemsTag));
        badge && FX::setMsgNumTip(badge, count))
        return;
    removeUnlockItemsTip();
    // No badge may come back for a count, and then the button stays bare since the old one is
    // already gone.
    if (engine::Sprite* const badge = FX::createMsgNumTip(count))
    {
        const engine::Size& size = shopBtn->getContentSize();
        badge->setPosition(0.88f * size.width, 0.88f * size.height);
        shopBtn->addChild(badge, zOrder, newItemsTag);
    }
}

void HUDLayer::removeUnlockItemsTip()
{
    if (shopBtn)
        shopBtn->removeChildByTag(newItemsTag);
}

void HUDLayer::onVipLevelUp(int, int)
{
    // A purchase may be confirmed while the player visits someone.
    showCalendarIcon(GlobalData::instance()->isMyFarm() && !hud::isInGuide() &&
                     controllers()->getCalendarController()->needShowCalendarIcon());
    // Asks the promotions to choose again instead of naming a type.
    setPromotionBtn(kInvaildPromotion);
}

/*
 * Builds and runs the page that sells the tree: three pictures with captions, an old price under a
 * line, and the new price. Each method asks the promotion controller for the setting again and the
 * shop for the pack, so nothing shown is tied to a stored copy of either. initWithRootNode checks
 * that both exist before it calls the two building steps, which use them unchecked. Prices and
 * pictures that arrive later come in through setNewPrice, setOldPrice and internetImageReady.
 * Buying takes two steps: buy asks for confirmation, and clickedButtonAtIndex starts the purchase.
 */
#include "Game/Offers/Promotion/CRcTreePromotionLayer.h"

#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
/// Children of the root.
enum Tag
{
    // The first of partCount tags in a row, as is FirstText: pictures use 2 to 4 and texts 8 to
    // 10. A fourth part would make the texts run into NewPrice at 11.
    FirstPicture = 2,
    FirstText = 8,
    NewPrice = 11,
    StrikeLine = 13
};
constexpr int partCount = 3;
constexpr engine::Color3B orange{255, 102, 0};

// What all harvests bring together, without the reward paid at purchase: 30 harvests of 10 give
// 300.
int getCollectedTotal(const RcTreeSetting& setting)
{
    return setting.getCollectTimes() * setting.getCollectRCEveryTime();
}

std::string withGems(const std::string& price, int gems)
{
    return price + " " + std::to_string(gems) + " " + localized("GAME_PREMIUM_CURRENCY");
}

/// What one of the three parts of the offer says.
std::string describePart(int part, const RcTreeSetting& setting)
{
    const bool isNew = promotions().isNewRCTree();
    const StoreData* const item = GlobalData::instance()->getStoreData(setting.getProductId());
    const std::string name = item ? item->getName() : "";
    const std::string reward = std::to_string(setting.getRCReward());
    if (part == 0)
        return isNew ? Zentik::getFilledText("rctree_pannel_4", {name, reward}) : getOfferText("rctree_pannel_1", name);
    if (part == 1)
        return Zentik::getFilledText("rctree_pannel_2", {std::to_string(setting.getCollectRCEveryTime()),
                                                         std::to_string(setting.getCollectTimes())});
    // For a new tree the last part sums up everything: a reward of 100 and 30 harvests of 10 make
    // 400.
    return isNew ? getOfferText("rctree_pannel_5", std::to_string(setting.getRCReward() + getCollectedTotal(setting)))
                 : localized("rctree_pannel_3");
}

Label* makePrice(const std::string& text, float size)
{
    Label* const label = Label::create(text, CFontManager::shareFontManager()->getBodyTextFont(true).fontFile,
                                       getApp()->getGraphicsContext()->adjustedFontSize(size));
    label->setColor(orange);
    return label;
}
}

CRcTreePromotionLayer* CRcTreePromotionLayer::getInstance()
{
    // Scripts may hold on to it until the end.
    static auto* const page = new CRcTreePromotionLayer;
    // Null while the offer is not valid, so callers have to check on each call. The page object is
    // made on the first call whatever the answer.
    return promotions().isRcTreePromotionValid() ? page : nullptr;
}

// Building

bool CRcTreePromotionLayer::initWithRootNode(Node* root, Node* parent, bool autoPop)
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    // The base class comes first, since the steps below look up their places under the root. The
    // setting and the pack are checked here because those steps dereference them.
    if (!PromotionPage::initWithRootNode(root, parent, autoPop) || !setting || !setting->isDateValid() ||
        !getShownPack())
        return false;
    setPackageItemPanel();
    setPriceLabel();
    return true;
}

void CRcTreePromotionLayer::setPackageItemPanel()
{
    constexpr int zOrder = 999;
    const RcTreeSetting& setting = *promotions().getRcTreeSetting();
    for (int i = 0; i < partCount; ++i)
    {
        if (Node* const area = getPart(FirstPicture + i))
        {
            const Size& size = area->getContentSize();
            // Picture names count from 1 while i counts from 0: product 5001 has "5001_1.png" to
            // "5001_3.png". internetImageReady takes the same form apart, so the two must change
            // together.
            const std::string name = std::to_string(setting.getProductId()) + "_" + std::to_string(i + 1) + ".png";
            placePromotionPicture(area, getApp()->getResourceManager()->loadResourceForRcTree(name.c_str()),
                                  {0.8f * size.width, 0.8f * size.height}, {size.width / 2, size.height / 2}, zOrder);
        }
        addCaption(getPart(FirstText + i), describePart(i, setting),
                   CFontManager::shareFontManager()->getBodyTextFont(false));
    }
}

void CRcTreePromotionLayer::setPriceLabel()
{
    Node* const area = getPart(NewPrice);
    if (!area)
        return;
    const RcTreeSetting& setting = *promotions().getRcTreeSetting();
    const ShopData& pack = *getShownPack();
    // The shop's ready-made text serves when the pack has no numeric amount. An amount of at least
    // the float epsilon replaces it with symbol and two decimals, so "$" and 4.99 become "$4.99".
    std::string price = pack.getCurrencyPrice();
    if (pack.getCurrency() >= std::numeric_limits<float>::epsilon())
    {
        char amount[32];
        std::snprintf(amount, sizeof amount, "%.2f", static_cast<double>(pack.getCurrency()));
        price = pack.getCurrencySymbol() + amount;
    }
    price += " =";

    // The label goes into the root beside the line, not into it, so it can take over the line's
    // position unchanged. Raising the line to 1 draws it over the label, which has the default
    // order. Without the line no old price is made.
    if (Node* const line = getPart(StrikeLine))
    {
        Label* const oldPrice = makePrice(withGems(price, setting.getOriginRcNum()), 13);
        oldPrice->setPosition(line->getPosition());
        getRoot()->addChild(oldPrice);
        line->setZOrder(1);
        m_oldPrice = oldPrice;
    }
    // A reward of 100 and 30 harvests of 10 are shown as 400.
    Label* const newPrice = makePrice(withGems(price, setting.getRCReward() + getCollectedTotal(setting)), 20);
    newPrice->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    area->addChild(newPrice);
    m_newPrice = newPrice;
}

void CRcTreePromotionLayer::setNewPrice(const char* text)
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    if (text && setting)
        PromotionPage::setNewPrice(withGems(std::string(text) + " =", getCollectedTotal(*setting)).c_str());
}

// The text is the bare price; the equals sign and the original amount are added here, so "$4.99"
// with 500 starts as "$4.99 = 500". Null text or a missing setting leaves the label alone.
void CRcTreePromotionLayer::setOldPrice(const char* text)
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    if (text && setting)
        PromotionPage::setOldPrice(withGems(std::string(text) + " =", setting->getOriginRcNum()).c_str());
}

void CRcTreePromotionLayer::internetImageReady(const char* path, const char* name, const char* kind)
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    // A null name becomes an empty view, in which no underscore is found, so the test below
    // returns before atoi could read a null pointer.
    const std::string_view resource = name ? name : "";
    const size_t middle = resource.find('_');
    if (!setting || middle == std::string_view::npos || !kind || kind != std::string_view("rctree") ||
        std::atoi(name) != setting->getProductId())
        return;
    // In "5001_2.png" the first atoi stops at the underscore and gives 5001; this one reads 2,
    // which makes part 1.
    const int part = std::atoi(name + middle + 1) - 1;
    // Guards the tag: "5001_9.png" would give part 8, and text without a number gives -1.
    Node* const area = part >= 0 && part < partCount ? getPart(FirstPicture + part) : nullptr;
    if (!area)
        return;
    const Size& size = area->getContentSize();
    placePromotionPicture(area, path, size, {size.width / 2, size.height / 2}, 1);
}

// What the panel asks

std::string CRcTreePromotionLayer::getTitleString()
{
    return localized("rctree_pannel_title");
}

int CRcTreePromotionLayer::getTimeLeft()
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    // Start 1000, duration 500 and server time 1200 leave 300 seconds. An offer that has run out
    // gives 0 instead of a negative number.
    return setting ? static_cast<int>(
                         std::max<int64_t>(0, setting->getStartTime() + setting->getDuration() - getServerSeconds()))
                   : 0;
}

std::string CRcTreePromotionLayer::getTimeString()
{
    constexpr int hour = 3600;
    constexpr int day = 24 * hour;
    if (!promotions().getRcTreeSetting())
        return {};
    const int left = getTimeLeft();
    const int minutes = left % hour / 60;
    char text[64];
    // Up to 259199 seconds the hours simply run past 24, as in "71:59:59"; from 259200 on, days
    // are split off. Padding is with blanks, not zeros, so 3661 seconds read "1: 1: 1".
    if (left < 3 * day)
        std::snprintf(text, sizeof text, "%d:%2d:%2d", left / hour, minutes, left % 60);
    else
        std::snprintf(text, sizeof text, "%d Day:%2d:%2d:%2d", left / day, left % day / hour, minutes, left % 60);
    return text;
}

// Buying

ShopData* CRcTreePromotionLayer::getShownPack()
{
    const RcTreeSetting* const setting = promotions().getRcTreeSetting();
    // The same lookup as in isRcTreePromotionValid, so a page just handed out by getInstance has a
    // pack. It is null without a setting or when the shop has no such gift.
    return setting ? controllers()->getShopController()->getShopDataForType(setting->getStoreIAP(), "gift") : nullptr;
}

std::string CRcTreePromotionLayer::getPurchaseConfirmMsg()
{
    const ShopData* const pack = getShownPack();
    return getOfferText("packer_makesure", pack ? pack->getCurrencyPrice() : "");
}

void CRcTreePromotionLayer::buy()
{
    ask(getPurchaseConfirmMsg());
}

void CRcTreePromotionLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Button 0 confirms; any other answer leaves the page open and buys nothing.
    if (index != 0)
        return;
    CPromotionController::closeDiscountLayer();
    // The pack is looked up again here, so the one bought is the one current at the confirmation.
    promotions().purchaseSpecialRC(getShownPack());
    reportPurchase("rctree");
}

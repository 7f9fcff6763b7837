/*
 * Fills a promotion page with the one sale package for new players and carries out its purchase.
 * initWithRootNode takes the package from the context into m_package, then adds the badge, items,
 * prices and sparkles to nodes of the layout found by tag. Icons that arrive later are placed by
 * internetImageReady. Buying takes two steps: buy asks for confirmation, and clickedButtonAtIndex
 * starts the purchase on the right answer. The static queries go to the context directly and so
 * work without a page having been set up.
 */
#include "Game/Offers/Promotion/CNovicePromotionPackageLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Text/Captions.h"

#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
/// Children of the root. The items' slots come first.
enum Tag
{
    Sparkles = 3,
    Description = 5,
    OldPrice = 6,
    NewPrice = 7,
    Discount = 8
};
constexpr int slotCount = 4;
constexpr int frontZOrder = 999;
constexpr engine::Color3B orange{255, 102, 0};
constexpr engine::Color3B brown{104, 49, 0};

// Asks the context each time and may return null. The static queries use it because m_package is
// filled only in initWithRootNode.
CSalePackage* getPackage()
{
    return promotions().getSalePackageContext()->getNovicePackage();
}

// Strips blanks only, not tabs or line breaks: "  now " becomes "now", and a text of nothing but
// blanks becomes empty. The result points into the given text, which must outlive it.
std::string_view trimmed(std::string_view text)
{
    const size_t first = text.find_first_not_of(' ');
    return first == std::string_view::npos ? "" : text.substr(first, text.find_last_not_of(' ') - first + 1);
}

/// From -1 to 1.
float anyOffset()
{
    return engine::Random::between(-1, 1);
}

void addSparkle(Node& area, int index)
{
    using engine::RepeatForever;
    using engine::ScaleTo;
    using engine::Sequence;
    constexpr int zOrder = 5;
    constexpr uint8_t opacity = 30;
    // Gives 2.5 to 3.5 seconds.
    const auto anyTime = [] { return 3 - 0.5f * anyOffset(); };
    // Both times are drawn once and shared by the scaling and the fading below, so that a star
    // grows while it appears and shrinks while it vanishes. Separate draws would let the two drift
    // apart.
    const float growing = anyTime();
    const float shrinking = anyTime();
    const Size& size = area.getContentSize();
    engine::Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("star_ani0.png");
    // Spreads the stars over two columns and two rows, each moved a little at random. Index 3 is
    // column 1, row 1, so its centre before the shift is 0.75 of the width and 0.75 of the height.
    star->setPosition((static_cast<float>(index / 2) * 0.5f + 0.25f + 0.1f * anyOffset()) * size.width,
                      (static_cast<float>(index % 2) * 0.3f + 0.45f + 0.15f * anyOffset()) * size.height);
    star->setColor({220, 240, 200});
    // Starts at a scale between 0.1 and 0.4. The loop below then swings between a large scale of
    // 0.8 to 1 and a small one of 0.2 to 0.4.
    star->setScale(0.4f - 0.3f * engine::Random::between(0, 1));
    star->setOpacity(opacity);
    star->runAction(
        RepeatForever::create(Sequence::create({ScaleTo::create(growing, 1 - 0.2f * engine::Random::between(0, 1)),
                                                ScaleTo::create(shrinking, 0.3f - 0.1f * anyOffset())})));
    // Turns by up to 15 degrees a second, in either direction.
    star->runAction(RepeatForever::create(engine::RotateBy::create(1, 15 * anyOffset())));
    star->runAction(
        RepeatForever::create(Sequence::create({engine::FadeIn::create(growing), engine::FadeOut::create(shrinking)})));
    area.addChild(star, zOrder);
}
}

CNovicePromotionPackageLayer* CNovicePromotionPackageLayer::getInstance()
{
    // Scripts may hold on to it until the end.
    static auto* const page = new CNovicePromotionPackageLayer;
    // The page object is made once and kept, but handed out only while the package is available.
    // Callers must test for null at each call and not rely on an earlier answer.
    return promotions().isNovicePackageAvailable() ? page : nullptr;
}

int64_t CNovicePromotionPackageLayer::getLongestEndTime()
{
    const CSalePackage* const package = getPackage();
    // 0 can mean no package as well as a package without an end. ifHasNoTimeLimited tells the two
    // apart.
    return package ? package->getEndTime() : 0;
}

bool CNovicePromotionPackageLayer::ifHasNoTimeLimited()
{
    const CSalePackage* const package = getPackage();
    return package && package->getEndTime() == 0;
}

// Building

bool CNovicePromotionPackageLayer::initWithRootNode(Node* root, Node* parent, bool autoPop)
{
    // Fetched anew at each set-up, because the single page object is used again and would
    // otherwise keep the package of an earlier showing. It comes before the base call so that
    // queries made during that call find the new one.
    m_package = getPackage();
    if (!PromotionPage::initWithRootNode(root, parent, autoPop) || !m_package)
        return false;
    addDiscountInfoLabel();
    setPackageItemPanel();
    setPriceLabel();
    addCaption(getPart(Description), localized("specialdeal_content"),
               CFontManager::shareFontManager()->getPanelTitleFont(25, false));
    // Has to follow setPriceLabel, which creates the label to be struck through.
    strikeOldPrice(m_oldPrice.get());
    addSparkles();
    return true;
}

void CNovicePromotionPackageLayer::addDiscountInfoLabel()
{
    Node* const area = getPart(Discount);
    if (!area)
        return;
    DiscountBadge look;
    look.rotation = -12;
    area->setPosition(-98, -80);
    addDiscountBadge(area, m_package->getDiscountRate(), look);
}

void CNovicePromotionPackageLayer::setPackageItemPanel()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // Stops at whichever is smaller, so items beyond the fourth are not shown and spare slots stay
    // empty.
    for (int i = 0; i < slotCount && i < m_package->getItemCount(); ++i)
    {
        const int id = m_package->getItem(i)->storeId;
        Node* const slot = getPart(i);
        if (!slot)
            continue;
        const Size& size = slot->getContentSize();
        placePromotionPicture(slot, getApp()->getResourceManager()->loadResourceForItemIcon(id),
                              {0.8f * size.width, 0.8f * size.height}, {0.5f * size.width, 0.66f * size.height},
                              frontZOrder);
        // An id without store data keeps its picture but gets no name.
        const StoreData* const item = GlobalData::instance()->getStoreData(id);
        if (!item)
            continue;
        // The text is first fitted to 1.6 slot widths and then boxed into 0.95, so that a long
        // name can wrap instead of shrinking to one line. For a slot 100 wide that means 160 and
        // 95.
        Label* const name = makePromotionText(item->getType() == "currency" ? item->getDesc() : item->getName(),
                                              font.fontFile, 10, 1.6f * size.width, {6, 85, 0});
        name->setDimensions({0.95f * size.width, 0.4f * size.height});
        name->setPosition(0.5f * size.width, -0.1f * size.height);
        slot->addChild(name, frontZOrder);
    }
}

void CNovicePromotionPackageLayer::setPriceLabel()
{
    constexpr int labelTag = 1;
    // Null for a package with another pay type; both price areas then stay empty.
    ShopData* const pack = getShownPack();
    if (!pack)
        return;
    const std::string currency = pack->getCurrencySymbol();
    if (Node* const area = getPart(NewPrice))
    {
        const Size& size = area->getContentSize();
        Label* const price =
            makePromotionText(getPriceText(currency, pack->getCurrency()),
                              CFontManager::shareFontManager()->getBodyTextFont(true).fontFile, 18, size.width, orange);
        price->setPosition(size.width / 2, size.height / 2);
        area->addChild(price, 0, labelTag);
        // This label and m_oldPrice are members of the base class, so code there can reach them
        // too.
        m_newPrice = price;
    }
    const int rate = m_package->getDiscountRate();
    // Works back from the sale price: 6 at a rate of 40 gives 6 / (1 - 0.4) = 10. From 100 upwards
    // the divisor would be zero or negative, so 0 is used instead.
    const double old = rate < 100 ? static_cast<double>(pack->getCurrency()) / (1 - rate / 100.0) : 0;
    addOldPrice(getPart(OldPrice), getPriceText(currency, old));
}

/// The sentence around the price has another colour.
void CNovicePromotionPackageLayer::addOldPrice(Node* area, const std::string& price)
{
    // Marks where the price goes in the localized sentence. The sentence is cut there, so that the
    // price gets a label of its own that can be coloured and struck through.
    constexpr std::string_view token = "%@";
    constexpr const char* key = "specialdeal_price";
    if (!area)
        return;
    const char* const font = CFontManager::shareFontManager()->getBodyTextFont(true).fontFile;
    const float gap = getApp()->getGraphicsContext()->adjustedScale(2);
    const int largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(15));
    // Measured on the whole sentence with the price filled in, since the separate labels have to
    // share the width of the area.
    const int size =
        getApp()->getUIContext()->autofitString(getOfferText(key, price), area->getContentSize().width, font, largest);
    float x = 0;
    // Sets the labels in a row: each one moves x on by its width and the gap. Empty text adds no
    // label and no gap, so a sentence may begin or end with the price.
    const auto add = [&](std::string_view text, int fontSize, const engine::Color3B& color) -> Label*
    {
        if (text.empty())
            return nullptr;
        Label* const label = Label::create(std::string(text), font, static_cast<float>(fontSize));
        label->setColor(color);
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(x, area->getContentSize().height / 2);
        area->addChild(label);
        x += label->getContentSize().width + gap;
        return label;
    };
    const std::string_view sentence = localized(key);
    const size_t place = sentence.find(token);
    const bool hasPlace = place != std::string_view::npos;
    // Blanks next to the price are trimmed because the gap does the spacing. "Was %@ before"
    // becomes "Was", the price and "before"; a sentence without the token shows the price alone.
    add(hasPlace ? trimmed(sentence.substr(0, place)) : "", size, brown);
    m_oldPrice = add(price, size + 1, orange);
    add(hasPlace ? trimmed(sentence.substr(place + token.size())) : "", size, brown);
}

void CNovicePromotionPackageLayer::addSparkles()
{
    constexpr int count = 4;
    if (Node* const area = getPart(Sparkles))
        for (int i = 0; i < count; ++i)
            addSparkle(*area, i);
}

void CNovicePromotionPackageLayer::internetImageReady(const char* path, const char* name, const char* kind)
{
    if (!m_package || !path || !name || !kind || kind != std::string_view("item"))
        return;
    // The picture is named after its item, so the digits in the name lead back to the slot.
    const int id = std::atoi(name);
    for (int i = 0; i < slotCount && i < m_package->getItemCount(); ++i)
    {
        if (m_package->getItem(i)->storeId != id)
            continue;
        if (Node* const slot = getPart(i))
        {
            const Size& size = slot->getContentSize();
            placePromotionPicture(slot, path, {0.6f * size.width, 0.6f * size.height},
                                  {0.5f * size.width, 0.66f * size.height}, 1);
        }
        return;
    }
}

// What the panel asks

std::string CNovicePromotionPackageLayer::getTitleString()
{
    return localized("specialdeal_title");
}

bool CNovicePromotionPackageLayer::isTimeLimited()
{
    // An end time of 0 stands for an offer without an end and so does not count as limited.
    return m_package && m_package->getEndTime() > 0;
}

int CNovicePromotionPackageLayer::getTimeLeft()
{
    return m_package ? secondsUntil(m_package->getEndTime()) : 0;
}

bool CNovicePromotionPackageLayer::isPurchaseTimesLimited()
{
    return m_package && m_package->isPurchaseTimeLimited();
}

int CNovicePromotionPackageLayer::getPurchaseTimes()
{
    // What is left of the allowance: 5 allowed and 2 bought gives 3. It means something only while
    // isPurchaseTimesLimited is true.
    return m_package ? m_package->getPurchaseableTimes() - m_package->getPurchasedTimes() : 0;
}

// Buying

ShopData* CNovicePromotionPackageLayer::getShownPack()
{
    return m_package && m_package->getPaymentInfo().getPayType() == PayTypeCurrency
               ? m_package->getPaymentInfo().getShopData()
               : nullptr;
}

std::string CNovicePromotionPackageLayer::getPurchaseConfirmMsg()
{
    const ShopData* const pack = m_package ? m_package->getPaymentInfo().getShopData() : nullptr;
    return getOfferText("packer_makesure", pack ? pack->getCurrencyPrice() : "");
}

void CNovicePromotionPackageLayer::buy()
{
    // Only asks the player. The purchase waits for clickedButtonAtIndex, and without shop data
    // there is not even a question.
    if (m_package && m_package->getPaymentInfo().getShopData())
        ask(getPurchaseConfirmMsg());
}

void CNovicePromotionPackageLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Index 0 is the button that confirms; other answers leave the offer as it was.
    if (index != 0)
        return;
    CPromotionController::closeDiscountLayer();
    // m_package can still be used after the layer has closed, because this page object is never
    // deleted and holds its own reference.
    promotions().purchaseSalePackage(m_package);
    reportPurchase("novice_package");
}

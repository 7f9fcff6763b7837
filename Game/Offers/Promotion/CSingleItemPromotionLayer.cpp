/*
 * Shows the single-item offer with its prices, picture and countdown, and lets the player buy it.
 * init loads the layout and adds the fixed texts; onEnter listens for downloaded images, starts
 * the clock and draws the item. What is shown comes from the promotion context, which also does
 * the buying. Taps arrive in menuCallback and are told apart by tag: a purchase in money starts at
 * once, another one waits for a confirmation window. The close button, the back button, the end of
 * the offer and a confirmed sale all lead to willClose.
 */
#include "Game/Offers/Promotion/CSingleItemPromotionLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/ItemOfferPurchase.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
/// Nodes of the content, and the menu beside it.
enum Tag
{
    // These numbers have to match the tags in the layout, since findNode looks the nodes up by
    // them.
    Product = 1,
    Discount = 2,
    Title = 3,
    Prices = 4,
    TimeTip = 5,
    CountDown = 6,
    Buttons = 10,
    CloseButton = 11,
    BuyButton = 12,
    TipsButton = 13
};
// Marks the label inside a digit box so that showDigits finds it again. It may equal Title, as it
// is looked up under another parent.
constexpr int digitTag = 3;
// By this clickedButtonAtIndex knows the confirmation window.
constexpr int confirmationTag = 1;
constexpr engine::Color3B brown{155, 75, 15};
constexpr engine::Color3B red{255, 0, 0};
constexpr engine::Color3B blue{0, 109, 158};
}

// The context is fetched once and then used without a test for null, so the controller must have
// one before the panel is made.
CSingleItemPromotionLayer::CSingleItemPromotionLayer()
    : m_context(controllers()->getPromotionController()->getSingleItemPromotionContext())
{
}

CSingleItemPromotionLayer::~CSingleItemPromotionLayer()
{
    unloadTextureSheet("NovicePromotion");
    unloadTextureSheet("shopUI");
}

// Building

bool CSingleItemPromotionLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    Node* const layout = getApp()->getLayoutManager()->loadCCBLayout("SingleItemPromotion.ccb",
                                                                     {this, &CSingleItemPromotionLayer::menuCallback});
    // Looked up before the layout is attached, so a layout without this node fails init early.
    m_content = findNode(layout, {0});
    if (!m_content)
        return false;
    addChild(layout);
    // addTextOnBtn searches below getPanel, so this has to come before it, just as m_content must
    // be set before anything that calls getPart.
    setPanel(layout);
    addTitle();
    addDiscountInfoLabel();
    addTimeTip();
    addPriceLabel();
    initTimeNode();
    addTextOnBtn();
    return true;
}

Node* CSingleItemPromotionLayer::getPart(int tag) const
{
    // Null when the layout lacks the tag, so callers that use the node themselves test it first.
    return findNode(m_content.get(), {tag});
}

void CSingleItemPromotionLayer::addTitle()
{
    addGreenTitle(getPart(Title), localized("single_promotion_title"));
}

void CSingleItemPromotionLayer::addDiscountInfoLabel()
{
    DiscountBadge look;
    look.width = 0.8f;
    addDiscountBadge(getPart(Discount), m_context->getDisplayDiscountRate(), look);
}

void CSingleItemPromotionLayer::addTimeTip()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {255, 255, 255};
    addCaption(getPart(TimeTip), localized(m_context->getDuration() > 0 ? "lucky_offer_des" : "single_promotion_timer"),
               font);
}

void CSingleItemPromotionLayer::addPriceLabel()
{
    // Heights are shares of the area. In one that is 100 high the two words stand at 50 and 95,
    // paired with the price rows at shares of 0.25 and 0.75.
    constexpr float newHeight = 0.25f;
    constexpr float oldHeight = 0.75f;
    Node* const area = getPart(Prices);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    const char* const font = CFontManager::shareFontManager()->getItemNameFont(18).fontFile;
    const auto addWord = [&](const char* key, float fontSize, float height)
    {
        Label* const word = makePromotionText(localized(key), font, fontSize, size.width, brown);
        word->setPosition(0.5f * size.width, height * size.height);
        area->addChild(word);
    };
    addWord("single_new_price", 14, 0.5f);
    addWord("single_old_price", 12, 0.95f);
    const OfferIcons icons = getOfferIcons(*m_context);
    addPriceRow(*area, m_context->getNewPrice(), icons.newPrice, 18, newHeight, 5, red);
    // The old price is drawn first, because what addPriceRow returns tells strikePriceRow what to
    // cross out. Both need the same height, or the line would miss the number.
    strikePriceRow(*area, addPriceRow(*area, m_context->getOldPrice(), icons.oldPrice, 14, oldHeight, 3, blue),
                   oldHeight);
}

void CSingleItemPromotionLayer::addTextOnBtn()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(14);
    // The cast gives null both for a missing node and for one that isn't a sprite button; the
    // caption is then left out.
    if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(findNode(getPanel(), {Buttons, BuyButton})))
        menuItemAddFontAndSelected("single_promotion_button", font.fontFile, font.size, button, true, true);
}

void CSingleItemPromotionLayer::setTipsBtnVisible(bool visible)
{
    if (Node* const button = findNode(getPanel(), {Buttons, TipsButton}))
        button->setVisible(visible);
}

// The item

void CSingleItemPromotionLayer::displayProduct()
{
    Node* const area = getPart(Product);
    if (!area)
        return;
    // onEnter calls this each time the layer comes in, so without clearing, the text and picture
    // would pile up.
    area->removeAllChildren();
    const Size& size = area->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(13));
    font.color = brown;
    Label* const text = makeCaption(m_context->getDesc(), font, {0.9f * size.width, 0.3f * size.height});
    text->setPosition(0.5f * size.width, 0.18f * size.height);
    area->addChild(text);
    // Shows what the resource manager has for the item now; a picture that is downloaded later
    // comes in through internetImageReady.
    showPicture(getApp()->getResourceManager()->loadResourceForSingleItemPromotionIcon(m_context->getItemStoreId()));
}

void CSingleItemPromotionLayer::showPicture(const char* path)
{
    if (Node* const area = getPart(Product))
    {
        const Size& size = area->getContentSize();
        placePromotionPicture(area, path, {0.9f * size.width, 0.7f * size.height},
                              {0.5f * size.width, 0.65f * size.height}, 0);
    }
}

void CSingleItemPromotionLayer::internetImageReady(const char* path, const char* name, const char*)
{
    // Other images may be reported too, so the name has to fit: item 1205 waits for
    // "1205_promotion.png". The test for null comes first, since a std::string must not be
    // compared with a null pointer.
    if (name && std::to_string(m_context->getItemStoreId()) + "_promotion.png" == name)
        showPicture(path);
}

// The float is the time that the scheduler passes to its callbacks, not an opacity. The value set
// is fixed at 120 of 255, about 47 %, and only a sprite gets it.
void CSingleItemPromotionLayer::setItemPanelOpacity(float)
{
    constexpr uint8_t opacity = 120;
    if (auto* const area = dynamic_cast<engine::Sprite*>(getPart(Product)))
        area->setOpacity(opacity);
}

// The time that is left

void CSingleItemPromotionLayer::initTimeNode()
{
    // The box at index 0 has tag 1, and so on. One that the layout lacks stays null, and
    // showDigits passes over it.
    for (size_t i = 0; i < m_digitBoxes.size(); ++i)
        m_digitBoxes[i] = findNode(getPart(CountDown), {static_cast<int>(i) + 1});
}

void CSingleItemPromotionLayer::initRemainTime()
{
    constexpr int day = 86400;
    constexpr int mostDays = 99; ///< that the counter can show
    const int left = secondsUntil(m_context->getEndTime());
    // The offer can also end before its time, for instance when the player's level leaves the
    // range, so validity is asked at each tick.
    if (left <= 0 || !m_context->isValidPromotion())
        return timeOver();
    // With 93784 seconds left this gives 1 day, 2 hours, 3 minutes and 4 seconds. From 100 days
    // on, the days stay at 99 while the other units go on counting.
    const int units[] = {std::min(left / day, mostDays), left % day / 3600, left % 3600 / 60, left % 60};
    for (size_t i = 0; i < std::size(units); ++i)
    {
        // Each unit fills two neighbouring digits, tens first, so the example above becomes 0 1 0
        // 2 0 3 0 4. This works since no unit exceeds 99, and m_digits needs room for all eight.
        m_digits[2 * i] = units[i] / 10;
        m_digits[2 * i + 1] = units[i] % 10;
    }
    showDigits();
}

void CSingleItemPromotionLayer::showDigits()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    for (size_t i = 0; i < m_digits.size(); ++i)
    {
        Node* const box = m_digitBoxes[i].get();
        if (!box)
            continue;
        const std::string digit = std::to_string(m_digits[i]);
        // The label is made once for a box and then just gets a new text, as this runs every
        // second.
        if (auto* const label = dynamic_cast<Label*>(box->childByTag(digitTag)))
        {
            label->setString(digit);
            continue;
        }
        Label* const label = Label::create(digit, font.fontFile, static_cast<float>(font.size));
        label->setColor(blue);
        label->setPosition(box->getContentSize().width / 2, box->getContentSize().height / 2);
        box->addChild(label, 0, digitTag);
    }
}

void CSingleItemPromotionLayer::updateRemainTime(float)
{
    initRemainTime();
}

void CSingleItemPromotionLayer::timeOver()
{
    // Not yet while the panel comes in: the first second is soon over. And not when it closes since the item is sold.
    if (!m_hasEntered || willBeClosed())
        return;
    CGameMapHelper::showTopTipMessage(localized("single_promotion_stop"));
    // Stops the clock, so that it doesn't go on ticking while the panel closes.
    unschedule({this, &CSingleItemPromotionLayer::updateRemainTime});
    willClose();
}

// Coming and going

void CSingleItemPromotionLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CSingleItemPromotionLayer::internetImageReady);
    // Fills the digits at once, since the first scheduled update comes a second later.
    initRemainTime();
    schedule({this, &CSingleItemPromotionLayer::updateRemainTime}, 1);
    scheduleOnce({this, &CSingleItemPromotionLayer::setItemPanelOpacity}, 0.4f);
    displayProduct();
    willShow();
    // Set after initRemainTime has run, so on the first entry an offer that is already over
    // doesn't close the panel there. The first tick does it.
    m_hasEntered = true;
}

void CSingleItemPromotionLayer::onExit()
{
    // The counterpart to the connection in onEnter; without it a finished download would still
    // reach a layer that is off the scene.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    CBaseLayer::onExit();
}

void CSingleItemPromotionLayer::close()
{
    // This may drop the last reference to the layer, so nothing that uses its members may follow.
    removeFromParent();
}

bool CSingleItemPromotionLayer::respondToBackBtn()
{
    willClose();
    return true;
}

// Buttons

void CSingleItemPromotionLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    // Taps are dropped while the panel closes, so that a sold or finished offer can't be bought on
    // the way out.
    if (!button || willBeClosed())
        return;
    if (button->getTag() == CloseButton)
        willClose();
    else if (button->getTag() == BuyButton)
        onBuyButtonClicked();
    else if (button->getTag() == TipsButton)
        onTipsButtonClicked();
}

void CSingleItemPromotionLayer::onTipsButtonClicked()
{
    launchLuckyPackageTips();
}

void CSingleItemPromotionLayer::onBuyButtonClicked()
{
    constexpr int zOrder = 20;
    if (m_context->getPayType() == CSingleItemPromotionContext::ItemPayMoney)
    {
        // The panel stays open whatever the answer, as the payment goes on outside it. No price is
        // asked for, since the money path doesn't report one.
        m_context->buyPromotionItem(nullptr);
        return;
    }
    // Nothing is paid yet. The window gets this layer and reports the choice to
    // clickedButtonAtIndex.
    QMAlertWindow* const window =
        QMAlertWindow::create(localized("single_discount_confirm"), this, localized("OK"), localized("cancel"));
    window->showIcon(IconType_Item, m_context->getItemStoreId());
    addChild(window, zOrder, confirmationTag);
}

void CSingleItemPromotionLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // The tests run from left to right and buyOffer comes last, so it is reached only for button 0
    // of the confirmation window while the panel isn't closing. If the purchase fails, the panel
    // stays open for another try.
    if (index != 0 || !window || window->getTag() != confirmationTag || willBeClosed() || !buyOffer(*m_context))
        return;
    willClose();
}

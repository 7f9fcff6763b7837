/*
 * Builds and runs a popup that sells the current first-purchase offer. init fetches the offer,
 * loads the layout and fills in title, discount and prices, while the product, the clock and the
 * start animation wait for onEnter. As long as the layer is on the scene, a tick each second
 * renews the clock and closes the layer once the time has run out. A tap on either button goes to
 * menuCallback, which buys if asked to and then closes. m_isInQueue decides which way the layer
 * leaves the screen.
 */
#include "Game/Offers/Promotion/CNovicePromotionLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <cmath>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
/// Nodes of the content.
enum Tag
{
    Product = 1,
    Discount = 2,
    Title = 3,
    NewPrice = 4,
    CountDown = 5,
    OldPrice = 6,
    Description = 7,
    Now = 8,
    // Parent of the two buttons below. getButton goes from the content through this tag to theirs,
    // so the layout must nest them the same way.
    Buttons = 10,
    CloseButton = 11,
    BuyButton = 12
};

constexpr engine::Color3B shadowOrange{212, 104, 25};
constexpr engine::Color3B yellow{250, 238, 13};
constexpr engine::Color3B blue{0, 109, 158};
constexpr engine::Color3B darkRed{137, 34, 17};

CFontManager::fontConfig getBoldFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(true);
}

// The default anchor centres the text on place. The label belongs to area afterwards, so callers
// may drop the result or hold it weakly.
Label* addText(Node& area, const std::string& text, const CFontManager::fontConfig& font, const engine::Point& place,
               const engine::Point& anchor = {0.5f, 0.5f})
{
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setAnchorPoint(anchor);
    label->setPosition(place.x, place.y);
    area.addChild(label);
    return label;
}
}

CNovicePromotionLayer* CNovicePromotionLayer::create()
{
    return engine::make<CNovicePromotionLayer>();
}

CNovicePromotionLayer::~CNovicePromotionLayer()
{
    for (const char* const sheet : {"NovicePromotion", "dailybonus", "order"})
        unloadTextureSheet(sheet);
}

// Building

bool CNovicePromotionLayer::init()
{
    // The offer is fetched before anything is built, because the discount, price and product steps
    // read m_promotion without a test.
    if (!CBaseLayer::init() || !getPromotionInfo())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    // m_animations is handed over here to be filled along with the layout. onEnter and onExit rely
    // on it without a test.
    m_content = findNode(addPanelLayout(*this, "discountNoviceFour.ccbi", m_animations), {0});
    // The buttons are looked up inside m_content, so it is tested first. A layout that lacks
    // either button makes init fail.
    if (!m_content || !setupMenuItem())
        return false;
    addTitle();
    addDiscountInfoLabel();
    addPriceLabel();
    getApp()->getAudioService()->playEffect("openSpecialPanel.mp3");
    return true;
}

Node* CNovicePromotionLayer::getPart(int tag) const
{
    return findNode(m_content.get(), {tag});
}

engine::MenuItemSprite* CNovicePromotionLayer::getButton(int tag) const
{
    return dynamic_cast<engine::MenuItemSprite*>(findNode(m_content.get(), {Buttons, tag}));
}

bool CNovicePromotionLayer::getPromotionInfo()
{
    // Held by a Ref, so the offer stays alive for as long as the layer, even if the context moves
    // on to another one.
    m_promotion = promotions().getFirstTimesPurchasePromotionContext()->getCurrentPromotion();
    return m_promotion;
}

void CNovicePromotionLayer::addTitle()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    addGreenTitle(getPart(Title), localized("4TimePaymentPanel_title"), 40);
    if (Node* const area = getPart(Description))
    {
        const CFontManager::fontConfig font = fonts->getPanelTitleFont(28, false);
        const Size& size = area->getContentSize();
        Label* const text = makePromotionText(localized("four_time_des"), font.fontFile, 13, size.width, font.color);
        text->setPosition(size.width / 2, size.height / 2);
        area->addChild(text);
    }
}

void CNovicePromotionLayer::addDiscountInfoLabel()
{
    addDiscountBadge(getPart(Discount), m_promotion->getDiscountRate());
}

void CNovicePromotionLayer::addPriceLabel()
{
    addOldPrice();
    if (m_promotion->getDiscountRate() != 0)
        addNewPrice();
}

void CNovicePromotionLayer::addOldPrice()
{
    constexpr float gap = 5;
    Node* const area = getPart(OldPrice);
    if (!area)
        return;
    CFontManager::fontConfig font = getBoldFont();
    Label* const was = addText(*area, localized("4TimePaymentPanel_was"), font, {0, 0}, {0, 0});
    const int rate = m_promotion->getDiscountRate();
    // Outside 1 to 99 there is no old price to work out: 100 would divide by zero and more would
    // give a negative price. m_oldPrice then stays null.
    if (rate <= 0 || rate >= 100)
        return;
    // Works back from the sale price. A price of 5 at a rate of 75 gives 5 * 100 / 25 = 20.
    const float price = m_promotion->getCurrency() * 100 / static_cast<float>(100 - rate);
    font.color = blue;
    // Starts behind the caption at a whole coordinate: a caption 42.6 wide gives floor(47.6) = 47.
    // The label is kept so that it can be struck through later.
    m_oldPrice = addText(*area, getPriceText(m_promotion->getCurrencySymbol(), price), font,
                         {std::floor(was->getContentSize().width + gap), 0}, {0, 0});
}

void CNovicePromotionLayer::addNewPrice()
{
    CFontManager::fontConfig font = getBoldFont();
    if (Node* const area = getPart(Now))
        addText(*area, localized("4TimePaymentPanel_now"), font,
                {area->getContentSize().width / 2, area->getContentSize().height / 2});
    Node* const area = getPart(NewPrice);
    if (!area)
        return;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const Size& size = area->getContentSize();
    const std::string price = m_promotion->getCurrencyPrice();
    font.size = static_cast<int>(graphics.adjustedFontSize(30));
    font.color = shadowOrange;
    // The price is drawn twice to give it a shadow. The orange copy goes in first so that the
    // yellow one covers it. In an area 40 high the shadow sits at 24 less one adjusted unit, the
    // text at 20.
    addText(*area, price, font, {size.width / 2, 0.6f * size.height - graphics.adjustedY(1)});
    font.color = yellow;
    addText(*area, price, font, {size.width / 2, size.height / 2});
}

bool CNovicePromotionLayer::setupMenuItem()
{
    engine::MenuItemSprite* const buy = getButton(BuyButton);
    engine::MenuItemSprite* const close = getButton(CloseButton);
    if (!buy || !close)
        return false;
    const char* const text = localized("4TimePaymentPanel_btn");
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(14);
    // Finds a font size at which the caption keeps to 80 percent of the button, so 160 on a button
    // 200 wide. Translations differ in length, so a fixed size could spill over the edge.
    const int size =
        getApp()->getUIContext()->autofitString(text, 0.8f * buy->getContentSize().width, font.fontFile, font.size);
    menuItemAddFontAndSelected(text, font.fontFile, size, buy, true, true);
    // Both buttons share one callback, which tells them apart by tag.
    for (engine::MenuItemSprite* const button : {buy, close})
        button->setTarget({this, &CNovicePromotionLayer::menuCallback});
    return true;
}

std::string CNovicePromotionLayer::getProductImageName()
{
    // The picture follows the number of purchases made so far: after two of them it is
    // special_rcsale2.png. A frame is needed for each number that can occur.
    return "special_rcsale" + std::to_string(promotions().getPurchasedTimes()) + ".png";
}

void CNovicePromotionLayer::displayProduct()
{
    Node* const area = getPart(Product);
    // onEnter can run more than once for the same layer. The flag keeps the quantity and the
    // picture from being added again.
    if (!area || m_isProductShown)
        return;
    m_isProductShown = true;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(18));
    font.color = darkRed;
    const Size& size = area->getContentSize();
    addText(*area, std::to_string(m_promotion->getQuantity()) + " " + localized("GAME_PREMIUM_CURRENCY"), font,
            {size.width / 2, 0.15f * size.height});
    engine::Sprite* const picture =
        getApp()->getTextureManager()->spriteWithFrameNameSafe(getProductImageName().c_str());
    picture->setPosition(size.width / 2, 0.6f * size.height);
    area->addChild(picture);
}

// The time that is left

void CNovicePromotionLayer::addCountTime()
{
    Node* const area = getPart(CountDown);
    // Here the label itself serves as the flag: while it exists, entering again adds no second
    // clock.
    if (!area || m_countDown)
        return;
    m_countDown = addCaption(area, getClockText(promotions().getFourNovicePromotionCountTimes()),
                             CFontManager::shareFontManager()->getButtonFont(13));
}

void CNovicePromotionLayer::setCountTimeText(float)
{
    // The time left is read afresh at each tick and not counted down here, so a late tick does no
    // harm. Zero is still shown; the layer closes only when the value drops below it.
    const int64_t seconds = promotions().getFourNovicePromotionCountTimes();
    if (seconds < 0)
        return close();
    if (m_countDown)
        m_countDown->setString(getClockText(seconds));
}

// Coming and going

void CNovicePromotionLayer::setShowInQueue(bool inQueue)
{
    // Besides hiding the mask, the flag selects the way out in close and is reported as
    // if_auto_pop on a purchase. Passing false does not bring a hidden mask back.
    m_isInQueue = inQueue;
    if (inQueue && getMask())
        getMask()->setVisible(false);
}

void CNovicePromotionLayer::onEnter()
{
    CBaseLayer::onEnter();
    displayProduct();
    schedule({this, &CNovicePromotionLayer::setCountTimeText}, 1);
    // Set before the sequence runs, so that its end reaches completedAnimationSequenceNamed, which
    // has the old price struck through.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("start");
    addCountTime();
}

void CNovicePromotionLayer::onExit()
{
    // Mirrors onEnter, so that neither a tick nor the end of an animation reaches a layer that has
    // left the scene.
    unschedule({this, &CNovicePromotionLayer::setCountTimeText});
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CNovicePromotionLayer::completedAnimationSequenceNamed(const char* name)
{
    // The string_view makes this a comparison of characters. Two plain char pointers would be
    // compared by address.
    if (name == std::string_view("start"))
        showNoSpriteAnimition();
}

void CNovicePromotionLayer::showNoSpriteAnimition()
{
    strikeOldPrice(m_oldPrice.get());
}

void CNovicePromotionLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!button || willBeClosed())
        return;
    // Marks the layer before acting, so that a further tap is turned away by the test above and a
    // quick double tap does not buy twice.
    setWillClosed();
    if (button->getTag() == BuyButton)
    {
        promotions().purchaseSpecialRC(m_promotion);
        QMGameStateController::instance()->addBIEvent(
            "pre_pay",
            actionParameters(
                {{"action", "pay_2"}, {"if_first", "True"}, {"if_auto_pop", m_isInQueue ? "True" : "False"}}));
    }
    if (getMask())
        getMask()->willClose();
    // Comes last, because leaving the parent or the queue may destroy the layer, and the steps
    // above still need its members.
    close();
}

void CNovicePromotionLayer::close()
{
    playClick();
    // A queued layer has to leave through the queue manager, which keeps track of it; otherwise it
    // just leaves its parent. The buttons, the back key and the expired clock all end up here.
    if (m_isInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}

bool CNovicePromotionLayer::respondToBackBtn()
{
    close();
    return true;
}

/*
 * Shows the valid lucky packages as leaves that scroll sideways, one offer to a page. Building
 * takes sizes and places from a template in the layout and fills m_leaves, whose order is that of
 * the pages. Each turn of a page ends in setCurrentRoot, which updates the arrows, the price
 * labels and the panel. A leaf keeps only the ids of its offer, so the offer is looked up again
 * whenever it is needed. Buying asks first and goes on in clickedButtonAtIndex.
 */
#include "Game/Offers/Promotion/CLuckyPackagePromotionLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/ItemOfferPurchase.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
/// Children of the root, and of the template for leaves.
enum Tag
{
    Template = 0,
    Product = 1,
    Discount = 2,
    Prices = 4,
    Description = 5,
    Buttons = 10,
    NextButton = 11,
    PreviousButton = 12,
    TipsButton = 13,
    // The leaf of page 3 has the tag 103, clear of the tags above.
    FirstLeaf = 100
};

constexpr engine::Color3B brown{155, 75, 15};
constexpr engine::Color3B orange{255, 102, 0};

CAllLuckyPackageContexts& offers()
{
    return *controllers()->getPromotionController()->getLuckyPackageContexts();
}

std::vector<CLuckyPackageContext*> getValidOffers()
{
    // Collected anew at each call, as an offer can become invalid while the page exists.
    std::vector<CLuckyPackageContext*> valid;
    offers().getValidContexts(valid);
    return valid;
}

/// An empty node, or a picture's frame, in the place of a part of the template.
template <class T> T* putInPlaceOf(T* node, Node& original, Node& parent)
{
    node->setContentSize(original.getContentSize());
    node->setAnchorPoint(original.getAnchorPoint());
    node->setPosition(original.getPosition());
    // The copy takes over the tag as well, by which getProductArea later finds the frame in its
    // leaf.
    parent.addChild(node, 0, original.getTag());
    return node;
}

void showPicture(Node& area, const char* path)
{
    const Size& size = area.getContentSize();
    placePromotionPicture(&area, path, {0.9f * size.width, 0.7f * size.height},
                          {0.5f * size.width, 0.65f * size.height}, 0);
}
}

CLuckyPackagePromotionLayer* CLuckyPackagePromotionLayer::getInstance()
{
    // Scripts may hold on to it until the end.
    static auto* const page = new CLuckyPackagePromotionLayer;
    // The page itself is never deleted, but callers get it only while at least one offer is valid.
    return offers().isValid() ? page : nullptr;
}

int64_t CLuckyPackagePromotionLayer::getLongestEndTime()
{
    // Counts valid offers only. 0 means that there are none, or none with an end.
    int64_t longest = 0;
    for (const CLuckyPackageContext* const offer : getValidOffers())
        longest = std::max(longest, offer->getEndTime());
    return longest;
}

bool CLuckyPackagePromotionLayer::ifHasNoTimeLimited()
{
    const std::vector<CLuckyPackageContext*> valid = getValidOffers();
    // An end time of 0 stands for an offer without a limit.
    return std::any_of(valid.begin(), valid.end(),
                       [](const CLuckyPackageContext* offer) { return offer->getEndTime() == 0; });
}

// Building

bool CLuckyPackagePromotionLayer::initWithRootNode(Node* root, Node* parent, bool autoPop)
{
    // The one page object is built again for each new root, so the leaves of the last build, with
    // their label pointers, must go first.
    m_leaves.clear();
    m_page = 0;
    if (!PromotionPage::initWithRootNode(root, parent, autoPop))
        return false;
    // The template is needed for the size of every leaf, so without it there is no page.
    Node* const leaf = getPart(Template);
    if (!leaf)
        return false;
    const Size& size = leaf->getContentSize();
    CPageScrollView* const pages = CPageScrollView::create();
    pages->setViewSize(size);
    pages->setDirection(engine::ScrollDirection::Horizontal);
    pages->setAnchorPoint({0, 0});
    pages->setPosition(0, 0);
    pages->setPageWidth(size.width);
    leaf->addChild(pages);
    m_pages = pages;
    if (Node* const discount = leaf->childByTag(Discount))
        discount->setVisible(false);

    for (CLuckyPackageContext* const offer : getValidOffers())
        addPage(static_cast<int>(m_leaves.size()), *offer);
    // The layout may lack some of these buttons; the cast then gives null and they are passed
    // over.
    for (const int tag : {NextButton, PreviousButton, TipsButton})
        if (auto* const button = dynamic_cast<engine::MenuItem*>(findNode(root, {Buttons, tag})))
            button->setTarget({this, &CLuckyPackagePromotionLayer::menuCallBack});
    // Must follow the leaves, because the button may have to go into the first one.
    addTipsButton();
    addDescLabel();
    if (!m_leaves.empty())
    {
        pages->setCurrPage(0, false);
        // A single leaf cannot be dragged.
        pages->enableMove(m_leaves.size() > 1);
    }
    // Set after the first page is chosen, so that the setup does not call back into this page.
    // setCurrentRoot then brings arrows, prices and panel up to date once.
    pages->setDelegate(this);
    setCurrentRoot();
    return true;
}

void CLuckyPackagePromotionLayer::addPage(int page, CLuckyPackageContext& offer)
{
    const Size& size = getPart(Template)->getContentSize();
    // Entered before anything can fail, so that the index in m_leaves stays the page number even
    // if the background is missing. The labels are null until addPrices sets them.
    m_leaves.push_back({offer.getPromotionId(), offer.getItemStoreId(), nullptr, nullptr});
    m_pages->setPageNum(page + 1);
    // The content grows with each leaf: at a width of 300, page 2 makes it 900 wide and its
    // background starts at 600.
    m_pages->setContentSize({size.width * static_cast<float>(page + 1), size.height});
    Node* const background =
        engine::NineSliceSprite::createWithFrameName(page % 2 ? "panel_Whitebackplane7.png" : "store_whiteback_3.png");
    if (!background)
        return;
    background->setContentSize(size);
    background->setAnchorPoint({0, 0});
    background->setPosition(size.width * static_cast<float>(page), 0);
    m_pages->addChild(background, 0, FirstLeaf + page);
    addPrices(*background, offer);
    addProduct(*background, page, offer);
}

void CLuckyPackagePromotionLayer::addPrices(Node& background, CLuckyPackageContext& offer)
{
    // Shares of the area's height: in one of 100, the new price is at 25 and its caption at 50,
    // the old price at 75 and its caption at 95.
    constexpr float newHeight = 0.25f;
    constexpr float oldHeight = 0.75f;
    Node* const original = findNode(getRoot(), {Template, Prices});
    if (!original)
        return;
    Node& area = *putInPlaceOf(Node::create(), *original, background);
    const Size& size = area.getContentSize();
    const char* const font = CFontManager::shareFontManager()->getItemNameFont(18).fontFile;
    const auto addWord = [&](const char* key, float fontSize, float height)
    {
        Label* const word = makePromotionText(localized(key), font, fontSize, size.width, brown);
        word->setPosition(0.5f * size.width, height * size.height);
        area.addChild(word);
    };
    addWord("single_new_price", 14, 0.5f);
    addWord("single_old_price", 12, 0.95f);

    const OfferIcons icons = getOfferIcons(offer);
    // This is the entry that addPage has just made, so addPrices must run before the next leaf is
    // added.
    Leaf& leaf = m_leaves.back();
    leaf.newPrice = addPriceRow(area, offer.getNewPrice(), icons.newPrice, 20, newHeight, 5, orange).label;
    const PriceRow oldPrice = addPriceRow(area, offer.getOldPrice(), icons.oldPrice, 14, oldHeight, 3, orange);
    leaf.oldPrice = oldPrice.label;
    strikePriceRow(area, oldPrice, oldHeight);
}

void CLuckyPackagePromotionLayer::addProduct(Node& background, int page, CLuckyPackageContext& offer)
{
    Node* const original = findNode(getRoot(), {Template, Product});
    auto* const frame = original ? engine::NineSliceSprite::createWithFrameName("farmbeauty_panel10.png") : nullptr;
    if (!frame)
        return;
    // Gives the frame the template's size, from which the places of text and picture below are
    // worked out.
    putInPlaceOf(frame, *original, background);
    frame->setColor(page % 2 ? engine::Color3B{255, 175, 151} : engine::Color3B{255, 206, 255});
    const Size& size = frame->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(13));
    font.color = brown;
    Label* const text = makeCaption(offer.getDesc(), font, {0.9f * size.width, 0.3f * size.height});
    text->setPosition(0.5f * size.width, 0.18f * size.height);
    frame->addChild(text);
    // A picture that arrives later is put into the same frame by internetImageReady.
    showPicture(*frame, getApp()->getResourceManager()->loadResourceForSingleItemPromotionIcon(offer.getItemStoreId()));
}

void CLuckyPackagePromotionLayer::addTipsButton()
{
    auto* menu = dynamic_cast<engine::Menu*>(getPart(Buttons));
    // Used only if the layout has no menu of its own. The button then belongs to the first leaf
    // and scrolls away with it.
    Node* const area = getProductArea(0);
    if (!menu && area)
    {
        menu = engine::Menu::create();
        menu->setPosition(0, area->getContentSize().height);
        area->addChild(menu, 0, Buttons);
    }
    if (!menu)
        return;
    // A button from the layout is kept and has its target already; a new one gets the same
    // callback and tag, so menuCallBack treats both alike.
    Node* button = menu->childByTag(TipsButton);
    if (!button)
    {
        engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe("message_tips.png");
        const Size size = picture->getContentSize();
        button = engine::MenuItemSprite::create(picture, nullptr, nullptr,
                                                {this, &CLuckyPackagePromotionLayer::menuCallBack});
        button->setPosition(0.2f * size.width, -0.2f * size.height);
        menu->addChild(button, 0, TipsButton);
    }
    button->setVisible(true);
}

void CLuckyPackagePromotionLayer::addDescLabel()
{
    Node* const area = getPart(Description);
    if (!area)
        return;
    CFontManager* const fonts = CFontManager::shareFontManager();
    const Size& size = area->getContentSize();
    CFontManager::fontConfig font = fonts->getStatNumberFont(10);
    font.size = fonts->getFontSize(13);
    font.color = {153, 51, 0};
    // The text may be taller than its area: at a height of 20 it has 52, spread around the middle.
    Label* const text = makeCaption(localized("lucky_offer_des"), font, {size.width, 2.6f * size.height});
    text->setPosition(size.width / 2, size.height / 2);
    area->addChild(text);
}

Node* CLuckyPackagePromotionLayer::getProductArea(int page) const
{
    // Goes from the scrolled container to the leaf and on to its frame. Null before the pages are
    // built, for a page that does not exist, and for a leaf without a frame.
    return m_pages ? findNode(m_pages->getContainer(), {FirstLeaf + page, Product}) : nullptr;
}

void CLuckyPackagePromotionLayer::internetImageReady(const char* path, const char* name, const char*)
{
    // The picture for item 1234 is named "1234_promotion.png". The search goes on after a match,
    // as several offers may sell the same item. A null name matches nothing.
    for (size_t i = 0; name && i < m_leaves.size(); ++i)
        if (std::to_string(m_leaves[i].storeId) + "_promotion.png" == name)
            if (Node* const area = getProductArea(static_cast<int>(i)))
                showPicture(*area, path);
}

// Turning pages

CLuckyPackageContext* CLuckyPackagePromotionLayer::getOffer(int page) const
{
    if (page < 0 || page >= static_cast<int>(m_leaves.size()))
        return nullptr;
    // Compares both ids, as neither alone need tell two offers apart. All packages are searched,
    // not just the valid ones, so an offer that expires while on show is still found. One that has
    // left the list gives null.
    const Leaf& leaf = m_leaves[static_cast<size_t>(page)];
    for (const auto& offer : offers().getAllPackages())
        if (offer->getPromotionId() == leaf.promotionId && offer->getItemStoreId() == leaf.storeId)
            return offer.get();
    return nullptr;
}

void CLuckyPackagePromotionLayer::setUpButton(int tag, bool enabled)
{
    if (auto* const button = dynamic_cast<engine::MenuItem*>(findNode(getRoot(), {Buttons, tag})))
    {
        // An arrow that leads nowhere is hidden as well as disabled.
        button->setEnabled(enabled);
        button->setVisible(enabled);
    }
}

void CLuckyPackagePromotionLayer::setCurrentRoot()
{
    const int count = static_cast<int>(m_leaves.size());
    // Without leaves the upper bound would be -1, below the lower one, which std::clamp does not
    // allow; hence the inner max. With three leaves the page lies between 0 and 2, and on page 2
    // only the arrow back remains.
    m_page = m_pages ? std::clamp(m_pages->getCurrPage(), 0, std::max(0, count - 1)) : 0;
    setUpButton(PreviousButton, m_page > 0);
    setUpButton(NextButton, m_page + 1 < count);
    if (m_leaves.empty())
        return;
    // The current price labels must be those of the leaf in view before the panel hears of the
    // change.
    m_newPrice = m_leaves[static_cast<size_t>(m_page)].newPrice;
    m_oldPrice = m_leaves[static_cast<size_t>(m_page)].oldPrice;
    CPromotionController::discountLayerPageChanged();
}

void CLuckyPackagePromotionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // Told for each step of a moving page; the panel need only know of a new one.
    if (m_pages && m_pages->getCurrPage() != m_page)
        setCurrentRoot();
}

void CLuckyPackagePromotionLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    // Done even if the page is the same as before, so that arrows and panel fit the place where
    // the movement ended.
    setCurrentRoot();
}

void CLuckyPackagePromotionLayer::menuCallBack(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!button || !m_pages)
        return;
    // Tips leave the page where it is, so this returns before the part that turns pages.
    if (button->getTag() == TipsButton)
        return onTipsButtonClicked();
    if (button->getTag() == NextButton)
        m_pages->nextPage();
    else if (button->getTag() == PreviousButton)
        m_pages->prePage();
    setCurrentRoot();
}

void CLuckyPackagePromotionLayer::onTipsButtonClicked()
{
    if (const CLuckyPackageContext* const offer = getCurrentOffer())
        launchLuckyPackageTips(offer->getItemStoreId());
}

void CLuckyPackagePromotionLayer::showDesiredItem(int itemId)
{
    if (!m_pages)
        return;
    const auto found =
        std::find_if(m_leaves.begin(), m_leaves.end(), [itemId](const Leaf& leaf) { return leaf.storeId == itemId; });
    // Jumps without a movement. An item that is not on any leaf leads to the first page.
    m_pages->setCurrPage(found == m_leaves.end() ? 0 : static_cast<int>(found - m_leaves.begin()), false);
    setCurrentRoot();
}

// What the panel asks

std::string CLuckyPackagePromotionLayer::getTitleString()
{
    return localized("single_promotion_title");
}

bool CLuckyPackagePromotionLayer::isTimeLimited()
{
    const CLuckyPackageContext* const offer = getCurrentOffer();
    // An offer that is gone counts as unlimited, just like one whose end time is 0.
    return offer && offer->getEndTime() > 0;
}

int CLuckyPackagePromotionLayer::getTimeLeft()
{
    const CLuckyPackageContext* const offer = getCurrentOffer();
    // Means something only while isTimeLimited() holds, since an unlimited offer has no end to
    // count down to.
    return offer ? secondsUntil(offer->getEndTime()) : 0;
}

bool CLuckyPackagePromotionLayer::isPurchaseTimesLimited()
{
    const CLuckyPackageContext* const offer = getCurrentOffer();
    return offer && offer->isPurchaseTimeLimited();
}

int CLuckyPackagePromotionLayer::getPurchaseTimes()
{
    const CLuckyPackageContext* const offer = getCurrentOffer();
    // What is left to buy: 5 allowed and 3 bought give 2. Ask isPurchaseTimesLimited() first.
    return offer ? offer->getPurchaseableTimes() - offer->getPurchasedTimes() : 0;
}

// Buying

ShopData* CLuckyPackagePromotionLayer::getShownPack()
{
    CLuckyPackageContext* const offer = getCurrentOffer();
    const StoreData* const item = offer ? offer->getPromotionStoreData() : nullptr;
    // Only items of the type "currency" have a pack in the shop; for others the answer is null.
    return item && item->getType() == "currency" ? controllers()->getShopController()->getShopData(item->getId())
                                                 : nullptr;
}

std::string CLuckyPackagePromotionLayer::getPurchaseConfirmMsg()
{
    CLuckyPackageContext* const offer = getCurrentOffer();
    return getOfferText("packer_makesure", offer ? offer->getNewPrice() : "");
}

void CLuckyPackagePromotionLayer::buy()
{
    // Only asks. The purchase follows when the player's answer reaches clickedButtonAtIndex.
    ask(localized("single_discount_confirm"));
}

void CLuckyPackagePromotionLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Looked up when the answer comes, as the offer may have gone since the question. Only the
    // button with index 0 buys.
    CLuckyPackageContext* const offer = getCurrentOffer();
    if (index != 0 || !offer)
        return;
    CPromotionController::closeDiscountLayer();
    // The offer belongs to the controller's list, not to this page.
    buyOffer(*offer);
    reportPurchase("lucky_package");
}

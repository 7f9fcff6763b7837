/*
 * Shows sale packages as pages of a scroll view, one package to a page, with the discount and the
 * prices of the page in view. initWithRootNode has createListView pick the packages and fill the
 * pages, then adds the badge and the price labels. After a turn by timer, finger or request,
 * updateUI takes m_package anew from the current page, and discount, prices, time left, purchase
 * limit and buying all read that one field. The timer starts when the page becomes visible and
 * stops when it is hidden, dragged, closed, bought from or at its last leaf.
 */
#include "Game/Offers/Promotion/CPackagePromotionLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Offers/Promotion/CPackagePromotionCell.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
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
/// Children of the root.
enum Tag
{
    Discount = 1,
    PageArea = 2,
    OldPrice = 4,
    NewPrice = 5,
    // This button and the next one are looked up by way of Buttons, not directly under the root.
    PreviousButton = 7,
    NextButton = 8,
    PageCounter = 9,
    Buttons = 10
};

constexpr const char* script = "discountdata/controller.lua";
constexpr int cellsPerPage = 3;
constexpr float secondsPerPage = 6;
constexpr engine::Color3B blue{0, 109, 158};
constexpr engine::Color3B orange{255, 102, 0};

/// A page is 29 parts wide: three cells of 9, with one part between them.
constexpr float partsOfPage = 29;
constexpr float partsOfCell = 9;

// Adding and updating the badge both take this style, so that a changed rate is drawn like the
// first one.
const DiscountBadge badge{14, 12, 0.8f, -20, {255, 255, 255}, {0.45f, 0.65f}, {0.55f, 0.4f}};

engine::Array* getValidPackages()
{
    return promotions().getSalePackageContext()->getValidPackageList();
}

// The index must lie within the list, and the entry must be a CSalePackage, since the cast does
// not check it.
CSalePackage& packageAt(const engine::Array& packages, int index)
{
    return *static_cast<CSalePackage*>(packages.objectAtIndex(index));
}

// Pages lie side by side, so each one shifts its cells by a page width. With a width of 290 and no
// margin, the cells of page 0 get x 10, 100 and 190, and those of page 1 get 300, 390 and 480.
float getCellX(float pageWidth, int page, int cell, float margin)
{
    return margin + pageWidth * static_cast<float>(page) +
           pageWidth / partsOfPage * (partsOfCell * static_cast<float>(cell) + 1);
}

std::string getGemText(int amount)
{
    return std::to_string(amount) + " " + localized("GAME_PREMIUM_CURRENCY");
}

Label* addText(Node& area, const std::string& text, const CFontManager::fontConfig& font, float size,
               const engine::Color3B& color, const engine::Point& anchor, const engine::Point& place)
{
    Label* const label = Label::create(text, font.fontFile, size);
    label->setColor(color);
    label->setAnchorPoint(anchor);
    label->setPosition(place.x, place.y);
    area.addChild(label);
    return label;
}
}

// Which packages show

CPackagePromotionLayer::CPackagePromotionLayer()
{
    for (const char* const sheet : {"shopUI.plist", "packagePromotion.plist"})
        getApp()->getTextureManager()->loadTextureSheet(sheet);
}

CPackagePromotionLayer::~CPackagePromotionLayer()
{
    // The scheduled callback is bound to this object, so it has to be taken off before the object
    // goes.
    stopAutoPlay(true);
    for (const char* const sheet : {"shopUI", "packagePromotion", "rating", "ExpandUI", "beautyshop", "Kitchen"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
}

// The list is tested on every call, so even a page made earlier is not handed out while there is
// no list. This page keeps m_showAll at false and therefore shows just the tagged package.
CPackagePromotionLayer* CPackagePromotionLayer::getInstance()
{
    if (!getValidPackages())
        return nullptr;
    // Scripts may hold on to it until the end.
    static auto* const page = new CPackagePromotionLayer;
    return page;
}

CPackagePromotionLayer* CPackagePromotionLayer::create(bool showAll)
{
    // Asked only to learn whether there is anything to show. createListView asks again when the
    // page is built, as the packages may have changed by then.
    if (!getSaleList(showAll))
        return nullptr;
    auto* const page = new CPackagePromotionLayer;
    page->m_showAll = showAll;
    return page;
}

// With showAll the result is the valid packages outside the test list, otherwise just the tagged
// one. With valid ids 3, 5 and 8, of which 5 is tagged and 8 is in the test list, showAll gives 3
// and 5, and without it only 5 is left. An empty result becomes null, so callers need a single
// test.
engine::Array* CPackagePromotionLayer::getSaleList(bool showAll)
{
    engine::Array* const valid = getValidPackages();
    const int tagged = valid ? getTaggedPackageId() : -1;
    if (!valid || (tagged == -1 && !showAll))
        return nullptr;
    engine::Array* const shown = engine::Array::create();
    for (engine::Object* const package : *valid)
    {
        const int id = static_cast<CSalePackage*>(package)->getId();
        if (showAll ? !isInABTestList(id) : id == tagged)
            shown->addObject(package);
    }
    return shown->count() ? shown : nullptr;
}

int CPackagePromotionLayer::getTaggedPackageId()
{
    return CLuaHelper::askInt(script, "PromotionController_getTaggedPackageId", {}, -1);
}

bool CPackagePromotionLayer::isInABTestList(int packageId)
{
    return CLuaHelper::askBool(script, "PromotionController_isInABTestList", {packageId});
}

int64_t CPackagePromotionLayer::getLongestEndTime()
{
    return promotions().getSalePackageContext()->getLatestDeadline();
}

bool CPackagePromotionLayer::ifHasNoTimeLimited()
{
    const engine::Array* const packages = getValidPackages();
    // An end time of 0 marks a package without a deadline, and one such package is enough. A
    // missing list gives false.
    for (int i = 0; packages && i < packages->count(); ++i)
        if (packageAt(*packages, i).getEndTime() == 0)
            return true;
    return false;
}

// Building

bool CPackagePromotionLayer::initWithRootNode(Node* root, Node* parent, bool autoPop)
{
    // Should the page be built again, no earlier timer may run on, and taps may restart the
    // turning once more.
    stopAutoPlay(false);
    m_turnsByItself = true;
    if (!PromotionPage::initWithRootNode(root, parent, autoPop))
        return false;
    // Has to come first, because it sets m_package, from which the badge and the price labels take
    // their numbers.
    createListView(0);
    addDiscountInfoLabel();
    addPriceLabel();
    return true;
}

void CPackagePromotionLayer::createListView(int packageId)
{
    // Cleared before anything can return early. When there is no list, m_package stays null and
    // the getters fall back to their defaults.
    m_cells.clear();
    m_package = nullptr;
    m_packages = getSaleList(m_showAll);
    Node* const area = getPart(PageArea);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    CPageScrollView* const pages = CPageScrollView::create();
    pages->setViewSize(size);
    pages->setDirection(engine::ScrollDirection::Horizontal);
    pages->setAnchorPoint({0.5f, 0.5f});
    pages->setPosition(0, 0);
    area->addChild(pages);
    m_pages = pages;
    if (!m_packages)
        return;

    const int count = m_packages->count();
    int current = 0;
    // The content is one view width per package, so three packages on a view 290 wide need 870.
    pages->setContentSize({size.width * static_cast<float>(count), size.height});
    for (int i = 0; i < count; ++i)
    {
        addPage(packageAt(*m_packages, i), i);
        // When no package has the wanted id, current stays 0 and the first page opens.
        if (packageAt(*m_packages, i).getId() == packageId)
            current = i;
    }
    pages->setPageNum(count);
    pages->setPageWidth(size.width);
    // The cast gives null when a node is missing or is no menu item.
    pages->setFlipPageBtn(dynamic_cast<engine::MenuItem*>(findNode(getRoot(), {Buttons, PreviousButton})),
                          dynamic_cast<engine::MenuItem*>(findNode(getRoot(), {Buttons, NextButton})));
    addPageCounter();
    // The page must be set before chooseCurrentPackage, which reads it back from the scroll view.
    // The delegate comes last, so that scrolling during this setup does not call back into a
    // half-built page.
    pages->setCurrPage(current, false);
    pages->updateUI();
    chooseCurrentPackage();
    pages->setDelegate(this);
}

void CPackagePromotionLayer::addPage(const CSalePackage& package, int page)
{
    const Size size = m_pages->getViewSize();
    // Items past the third get no cell, so showDesiredItem does not find them either.
    const int count = std::min(package.getItemCount(), cellsPerPage);
    // Centres a page that is not full. On a width of 300, one item gets a margin of 100, two get
    // 50 and three get 0.
    const float margin = (size.width - size.width / cellsPerPage * static_cast<float>(count)) / 2;
    for (int i = 0; i < count; ++i)
    {
        CPackagePromotionCell* const cell = CPackagePromotionCell::create();
        // A cell that could not be made leaves its place empty, together with the plus before it.
        // The others keep their places, since x depends on i.
        if (!cell)
            continue;
        if (i > 0)
            addPlusMark(page, i, margin);
        const PackageItem& item = *package.getItem(i);
        cell->setContentSize({partsOfCell * size.width / partsOfPage, size.height});
        cell->setPosition(getCellX(size.width, page, i, margin), 0);
        cell->setPrmotionCellData(item.storeId, item.count, page);
        m_pages->addChild(cell, 0, page + 1);
        // The list outlives the nodes it points to weakly, so scrollViewTouchEnd tests each node
        // before use.
        m_cells.push_back({cell, item.storeId, page});
    }
}

void CPackagePromotionLayer::addPlusMark(int page, int cell, float margin)
{
    constexpr float scale = 0.5f;
    const Size size = m_pages->getViewSize();
    engine::Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("special_image_plus.png");
    mark->setScale(scale);
    // Moves the mark left of the cell by half its drawn width: a picture 40 wide is drawn 20 wide
    // and set 10 to the left.
    mark->setPosition(getCellX(size.width, page, cell, margin) - mark->getContentSize().width * scale / 2,
                      0.4f * size.height);
    m_pages->addChild(mark, 1, 0);
}

void CPackagePromotionLayer::addPageCounter()
{
    Node* const area = getPart(PageCounter);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    const int fontSize = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(10));
    // The text only holds the place. The scroll view keeps the label, and updateUI has it written
    // anew through updatePageLabel.
    m_pages->setPageLabel(addCaption(
        area, "0/0", {CFontManager::shareFontManager()->getSubStatNumberFont().fontFile, fontSize, {255, 255, 255}},
        {size.width / 2, size.height / 2}, size.width));
}

void CPackagePromotionLayer::addDiscountInfoLabel()
{
    // Without a package the badge starts with a rate of 0.
    m_discount = addDiscountBadge(getPart(Discount), m_package ? m_package->getDiscountRate() : 0, badge);
}

void CPackagePromotionLayer::updateDiscountInfoLabel()
{
    if (m_package)
        updateDiscountBadge(m_discount.get(), m_package->getDiscountRate(), badge);
}

// Prices

void CPackagePromotionLayer::addPriceLabel()
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    CFontManager* const fonts = CFontManager::shareFontManager();
    const CFontManager::fontConfig wordFont = fonts->getItemNameFont(13);
    const CFontManager::fontConfig numberFont = fonts->getStatNumberFont(10);
    const float gap = graphics.adjustedScale(10);
    if (Node* const area = getPart(OldPrice))
    {
        const Size& size = area->getContentSize();
        const engine::Point middle{size.width / 2, size.height / 2};
        // The word is anchored at its right end and the amount at its left, so both grow away from
        // the middle whatever their length. In an area 200 wide with a gap of 10, the word ends at
        // 90 and the amount starts at 100.
        addText(*area, localized("4TimePaymentPanel_was"), wordFont, static_cast<float>(wordFont.size), blue, {1, 0.5f},
                {middle.x - gap, middle.y});
        m_oldPrice = addText(*area, "", numberFont, graphics.adjustedFontSize(13), orange, {0, 0.5f}, middle);
    }
    if (Node* const area = getPart(NewPrice))
    {
        const Size& size = area->getContentSize();
        addText(*area, localized("4TimePaymentPanel_now"), wordFont, graphics.adjustedFontSize(15), blue, {1, 0.5f},
                {size.width / 2 - gap, size.height / 2});
        m_newPrice = addText(*area, "", numberFont, graphics.adjustedFontSize(18), orange, {0, 0.5f},
                             {size.width / 2, 0.55f * size.height});
    }
    updatePriceLabel();
}

void CPackagePromotionLayer::updatePriceLabel()
{
    // Both labels are needed: if one area is missing from the layout, neither amount is written.
    if (!m_newPrice || !m_oldPrice || !m_package)
        return;
    std::string newPrice;
    std::string oldPrice;
    getPrice(newPrice, oldPrice);
    setNewPrice(newPrice.c_str());
    setOldPrice(oldPrice.c_str());
}

// The new price is what the player pays, and the old one is worked out backwards from the discount
// rate. Both strings are emptied first, so without a package or shop data they come back empty,
// with false.
bool CPackagePromotionLayer::getPrice(std::string& newPrice, std::string& oldPrice)
{
    newPrice.clear();
    oldPrice.clear();
    if (!m_package)
        return false;
    const int rate = m_package->getDiscountRate();
    // The part of the old price that is still paid: a rate of 20 gives 0.8, so 80 gems now were
    // 100 before. From 100 up the share is 1, which avoids dividing by zero or less and makes both
    // prices equal.
    const double share = rate < 100 ? 1 - rate / 100.0 : 1;
    const PaymentInfo& payment = m_package->getPaymentInfo();
    if (payment.getPayType() == PayTypeRC)
    {
        newPrice = getGemText(payment.getRCPrice());
        // The division may end a hair below a whole number. Narrowing to float turns
        // 99.99999999999999 into 100 before the cast to int cuts off the fraction, which would
        // otherwise cost one gem.
        oldPrice = getGemText(static_cast<int>(static_cast<float>(payment.getRCPrice() / share)));
        return true;
    }
    // The store's own text serves as the new price. The old one is built from code and amount:
    // 4.99 in USD at a rate of 50 gives "USD 9.98", or "USD 9,98" when the new price contains a
    // comma.
    if (const ShopData* const pack = payment.getShopData())
    {
        newPrice = pack->getCurrencyPrice();
        oldPrice = engine::String::createWithFormat("%s %.2f", pack->getCurrencyCode().c_str(),
                                                    static_cast<double>(pack->getCurrency()) / share)
                       ->text();
        // As the store writes its prices.
        if (newPrice.find(',') != std::string::npos)
            std::replace(oldPrice.begin(), oldPrice.end(), '.', ',');
    }
    return false;
}

// Null for a package paid in gems, as well as when no package is chosen.
ShopData* CPackagePromotionLayer::getShownPack()
{
    return m_package && m_package->getPaymentInfo().getPayType() != PayTypeRC
               ? m_package->getPaymentInfo().getShopData()
               : nullptr;
}

// Turning pages

void CPackagePromotionLayer::setVisible(bool visible)
{
    // The timer follows visibility, so a hidden page does not turn unseen.
    PromotionPage::setVisible(visible);
    if (visible)
        startAutoPlay();
    else
        stopAutoPlay(false);
}

void CPackagePromotionLayer::startAutoPlay()
{
    // A single page has nothing to turn to, so no timer is started.
    if (m_pages && m_pages->getPageNum() > 1)
        engine::Director::instance()->getScheduler()->schedule({this, &CPackagePromotionLayer::nextPage},
                                                               secondsPerPage);
}

// Unscheduling happens either way. With forGood the flag is cleared as well, so that a tap on a
// cell does not start the timer again.
void CPackagePromotionLayer::stopAutoPlay(bool forGood)
{
    engine::Director::instance()->getScheduler()->unschedule({this, &CPackagePromotionLayer::nextPage});
    if (forGood)
        m_turnsByItself = false;
}

void CPackagePromotionLayer::nextPage(float)
{
    // The scroll view is held weakly and may be gone, in which case the timer has nothing left to
    // do.
    if (!m_pages)
        return stopAutoPlay(true);
    m_pages->nextPage();
    updateUI();
    // The turning does not wrap around. With three pages, starting at the first, the timer turns
    // twice and then ends.
    if (m_pages && m_pages->getCurrPage() == m_pages->getPageNum() - 1)
        stopAutoPlay(true);
}

// When the list, the scroll view or the entry is missing, m_package keeps its former value.
void CPackagePromotionLayer::chooseCurrentPackage()
{
    if (engine::Object* const package =
            m_packages && m_pages ? m_packages->objectAtIndex(m_pages->getCurrPage()) : nullptr)
        m_package = static_cast<CSalePackage*>(package);
}

void CPackagePromotionLayer::updateUI()
{
    // Must run before the rest, which reads m_package.
    chooseCurrentPackage();
    updateDiscountInfoLabel();
    updatePriceLabel();
    if (m_pages)
        m_pages->updatePageLabel();
    tellPrice();
}

void CPackagePromotionLayer::showDesiredItem(int itemId)
{
    if (!m_pages)
        return;
    // The first cell with this item wins, so an item sold in several packages opens the earliest
    // page. An unknown item opens page 0.
    const auto found =
        std::find_if(m_cells.begin(), m_cells.end(), [itemId](const Cell& cell) { return cell.itemId == itemId; });
    m_pages->setCurrPage(found == m_cells.end() ? 0 : found->page, false);
    updateUI();
}

void CPackagePromotionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // The pages that turn by themselves scroll, too.
    if (m_pages && m_pages->isTouchMove())
        stopAutoPlay(true);
}

void CPackagePromotionLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    updateUI();
}

void CPackagePromotionLayer::scrollViewTouchEnd(const engine::Point& point)
{
    // A drag is not a tap, so it turns no cell and goes on to updateUI, as does a tap that hits
    // none.
    if (m_pages && !m_pages->isTouchMove())
        for (const Cell& cell : m_cells)
        {
            if (!cell.node || !cell.node->containsPointToTurn(point))
                continue;
            cell.node->startTurn();
            // Gives the player the full time to read the back. With six seconds a page, a tap at
            // second 5 moves the next turn from second 6 to 11. The flag keeps a timer that was
            // ended for good from coming back here.
            if (m_turnsByItself)
            {
                stopAutoPlay(false);
                startAutoPlay();
            }
            return;
        }
    updateUI();
}

void CPackagePromotionLayer::preClose()
{
    stopAutoPlay(true);
    // m_package is left in place, so the getters still answer for the last package shown.
    m_packages = nullptr;
}

// What the panel asks

void CPackagePromotionLayer::setTitle(const char* title)
{
    // Null leaves the former title.
    if (title)
        m_title = title;
}

std::string CPackagePromotionLayer::getTitleString()
{
    return m_title.empty() ? localized("packer_title") : m_title;
}

bool CPackagePromotionLayer::isTimeLimited()
{
    return m_package;
}

int CPackagePromotionLayer::getTimeLeft()
{
    return m_package ? secondsUntil(m_package->getEndTime()) : 0;
}

bool CPackagePromotionLayer::isPurchaseTimesLimited()
{
    return m_package && m_package->isPurchaseTimeLimited();
}

int CPackagePromotionLayer::getPurchaseTimes()
{
    // What is left to buy: 3 allowed and 1 bought gives 2.
    return m_package ? m_package->getPurchaseableTimes() - m_package->getPurchasedTimes() : 0;
}

// Buying

std::string CPackagePromotionLayer::getPurchaseConfirmMsg()
{
    std::string newPrice;
    std::string oldPrice;
    getPrice(newPrice, oldPrice);
    return getOfferText("packer_makesure", newPrice);
}

void CPackagePromotionLayer::buy()
{
    // The page must not turn while the player is being asked, or the answer would count for
    // another package.
    stopAutoPlay(true);
    updateUI(); // the page may still be sliding
    if (!m_package)
        return;
    const PaymentInfo& payment = m_package->getPaymentInfo();
    // Only a price in gems is checked against what the player has; when that check fails, no
    // question is asked. The answer arrives in clickedButtonAtIndex.
    if (payment.getPayType() != PayTypeRC || checkFunds({kPropertyRc, payment.getRCPrice()}))
        ask(getPurchaseConfirmMsg());
}

// Index 0 confirms the question that buy asked. Another answer changes nothing, and the timer
// stays stopped.
void CPackagePromotionLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index != 0)
        return;
    // The panel drops its pages as it closes.
    const engine::Ref<CSalePackage> package = m_package;
    CPromotionController::closeDiscountLayer();
    promotions().purchaseSalePackage(package);
    reportPurchase("package");
}

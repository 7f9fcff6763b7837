/*
 * Shows one product that can be traded for bait and carries out its trade. The visible nodes are
 * copied from a model on the first refresh; states set earlier are kept in flags and applied then.
 * A short tap opens the number panel, whose OK comes back to tradeBaits, while holding the cell
 * trades at once. Each change goes through the shared trader first, and then count label, remove
 * button and parent panel follow. A cell with no units left is disabled until a trade is taken
 * back.
 */
#include "Game/Fishing/Panels/CFishingBaitTradeCell.h"

#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <cmath>

using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr engine::Color3B green = {6, 85, 0};
// Lets addRemoveButton see whether the menu is already there, and unTrade find it again.
constexpr int removeMenuTag = 20160316;
// Serves both the shrinking and the hold timer, so the cell reaches its smallest size just as the
// hold takes effect.
constexpr float pressTime = 0.3f;

enum Part : int
{
    PartBackground = 1,
    PartIcon = 3,
    PartCount = 4,
    PartName = 5,
    PartTradeFor = 6,
    PartFavouriteMenu = 7
};
constexpr int favouriteButton = 8;
}

CFishingBaitTradeCell* CFishingBaitTradeCell::create(CBaitTradeItem* item, const Size& size, CPageScrollView* pageView,
                                                     Node* model)
{
    return engine::make<CFishingBaitTradeCell>(item, size, pageView, model);
}

CFishingBaitTradeCell::CFishingBaitTradeCell() = default;

CFishingBaitTradeCell::~CFishingBaitTradeCell() = default;

// Item, product data and model are required, and later code uses the item and its data unchecked.
// The page view may be null, but then the cell accepts no touch.
bool CFishingBaitTradeCell::init(CBaitTradeItem* item, const Size& size, CPageScrollView* pageView, Node* model)
{
    if (!Node::init() || !item || !item->getProductData() || !model)
        return false;
    m_item = item;
    m_pages = pageView;
    m_model = model;
    // Trades made before this cell existed are taken over, so addNodes can offer their removal.
    m_tradedCount = item->getTradeCount();
    setContentSize(size);
    return true;
}

// The position counts as the middle of the cell, as its nodes are centred there. At scroll offset
// -200, x 130 and width 100 the middle is -70 and the right edge -20, so the cell is out. One that
// just touches the border is still in.
bool CFishingBaitTradeCell::isOutOfBounds()
{
    if (!m_pages)
        return false;
    const float middle = m_pages->getContentOffset().x + getPositionX();
    const float reach = getContentSize().width / 2;
    return middle + reach < 0 || middle - reach > m_pages->getViewSize().width;
}

// Builds the nodes at the first call; later calls change nothing.
void CFishingBaitTradeCell::refresh()
{
    if (!m_nodes && m_model)
        addNodes();
}

void CFishingBaitTradeCell::addNodes()
{
    constexpr float iconShare = 0.35f;
    Node* const nodes = MObjectUtils::copyCCNode(m_model.get());
    m_nodes = nodes;
    nodes->setVisible(true);
    nodes->setAnchorPoint({0.5f, 0.5f});
    nodes->setPosition(0, 0);
    addChild(nodes);

    if (Node* const holder = nodes->childByTag(PartIcon))
    {
        IconNode* const icon = IconNode::create(getContentSize() * iconShare);
        icon->setIcon(IconType_Item, m_item->getProductData()->getIconItemId());
        icon->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
        holder->addChild(icon);
        m_icon = icon;
    }
    addTexts();
    if (auto* const like = dynamic_cast<engine::MenuItem*>(findNode(nodes, {PartFavouriteMenu, favouriteButton})))
        like->setTarget({this, &CFishingBaitTradeCell::onTouchFavourite});
    // Shows a flag that may have been set before there was a button to show it on.
    setIsFavourite(m_isFavourite);
    if (m_tradedCount > 0)
        addRemoveButton();
    // Colours the background for a cell that was disabled before its nodes existed, or by addTexts
    // just now.
    if (m_isDisabled)
        disableCell();
}

void CFishingBaitTradeCell::addTexts()
{
    CFontManager& fonts = *CFontManager::shareFontManager();
    const float width = getContentSize().width;
    // Places a caption by its share of the holder's width, halfway up. The result is null if the
    // layout lacks the part, which is why m_countLabel is tested before use.
    const auto addText = [this](Part part, const std::string& text, const CFontManager::fontConfig& font, float x,
                                float mostWidth, const engine::Color3B& color) -> engine::Label*
    {
        Node* const holder = m_nodes->childByTag(part);
        if (!holder)
            return nullptr;
        const Size& size = holder->getContentSize();
        return addCaption(holder, text, {font.fontFile, font.size, color}, {x * size.width, 0.5f * size.height},
                          mostWidth);
    };
    addText(PartName, m_item->getProductData()->getName(), fonts.getItemNameFont(10), 0.5f, 0.6f * width,
            {137, 34, 17});
    m_countLabel = addText(PartCount, "x", fonts.getSubStatNumberFont(), 0.5f, 0.36f * width, green);
    CFontManager::fontConfig caption = fonts.getBodyTextFont(false);
    caption.size = static_cast<int>(hud::adjusted(9));
    addText(PartTradeFor, localized("Fishing_make"), caption, 0.3f, 0.4f * width, {155, 75, 15});
    addText(PartTradeFor, " " + std::to_string(m_item->getTradeFor()), fonts.getSubStatNumberFont(), 0.8f, 0.4f * width,
            green);
    updateCountLabel();
}

void CFishingBaitTradeCell::setParentLayer(CFishingBaitTradeLayer* panel)
{
    m_panel = panel;
}

CBaitTradeItem* CFishingBaitTradeCell::getTradeItem() const
{
    return m_item.get();
}

// Trading

void CFishingBaitTradeCell::addRemoveButton()
{
    if (childByTag(removeMenuTag))
        return;
    // A fresh sprite per call, as the normal and the pressed state each need their own.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_cutbait.png"); };
    engine::Menu* const menu = engine::Menu::create();
    // Measured from the middle of the drawing: at width 100 the button sits 37 to the side, 13
    // short of the edge.
    menu->setPosition(0.37f * getContentSize().width, 0.37f * getContentSize().height);
    menu->addChild(
        engine::MenuItemSprite::create(picture(), picture(), nullptr, {this, &CFishingBaitTradeCell::unTrade}));
    addChild(menu, 100, removeMenuTag);
}

// The count replaces the former trade and isn't added to it. If 2 units were traded and the panel
// returns 5, the 2 are taken back, 5 are traded and "-3" sinks into the barrel.
void CFishingBaitTradeCell::tradeBaits(int count)
{
    const int formerCount = m_tradedCount;
    // Comes first so that the trader judges the new count with the former baits out of the barrel.
    unTrade();
    // A full barrel leaves nothing to choose, and the player hears why.
    CFishingBaitTrader& trader = *fishing().getTrader();
    // With 0 chosen and room for at least one more unit, taking back the former trade was all
    // there was to do.
    if (count < 1 && trader.fits(trader.getTradedBaitCount() + m_item->getTradeFor()))
        return;
    // The former trade is already undone here, so a refusal doesn't bring it back.
    if (!trader.tryTrade(m_item.get(), count))
        return tellBarrelIsFull();
    addRemoveButton();
    m_tradedCount += count;
    updateCountLabel();
    if (m_panel)
        m_panel->updateBaitMadeCount();
    if (count > formerCount)
        sinkIntoBarrel(count - formerCount);
}

void CFishingBaitTradeCell::sinkIntoBarrel(int count)
{
    CFishingScene* const scene = CFishingScene::getInstance();
    engine::Sprite* const picture = m_icon ? m_icon->getIcon() : nullptr;
    if (!scene || !m_panel || !picture)
        return;
    // The animation runs inside the panel, so the barrel's place is converted to the panel's
    // coordinates.
    const engine::Point barrel = m_panel->convertToNodeSpace(scene->getBaitBarrelPos());
    FX::moveDownAndDisappear(m_panel.get(), picture, barrel + engine::Point(0, hud::adjusted(50)),
                             ("-" + std::to_string(count)).c_str());
}

void CFishingBaitTradeCell::tellBarrelIsFull()
{
    CFishingContext& context = fishingContext();
    // A refusal alone doesn't mean that the barrel is full. With 18 of 20 baits, a product that
    // makes 3 is refused while one that makes 2 still fits, so the other cells are disabled only
    // at the maximum.
    if (m_panel &&
        context.getCurrBaitCount() + fishing().getTrader()->getTradedBaitCount() >= context.getMaxBaitCount())
        m_panel->disableAllCell();
    const bool canGrow = CFishingBaitTradeLayer::canBarrelGrow();
    // The cell listens to the answer only if the barrel can grow; otherwise the alert just
    // informs.
    QMAlertWindow* const alert =
        QMAlertWindow::create(localized(canGrow ? "fish_bait_reach_limit_vip" : "fish_bait_reach_limit"),
                              canGrow ? this : nullptr, localized(canGrow ? "yes_button" : "OK"), localized("cancel"));
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER);
}

void CFishingBaitTradeCell::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index == AlertButtonOk)
        CFishingBaitTradeLayer::showHowBarrelGrows();
}

// Serves as the remove button's callback and as the first step of tradeBaits. If the trader
// refuses, count and button stay as they are.
void CFishingBaitTradeCell::unTrade(engine::Object*)
{
    if (!fishing().getTrader()->tryUnTrade(m_item.get(), m_tradedCount))
        return;
    removeChildByTag(removeMenuTag);
    m_tradedCount = 0;
    enableCell();
    if (!m_panel)
        return;
    m_panel->enableAllCell(); // there is room again
    m_panel->updateBaitMadeCount();
}

// Disables the cell when nothing is left but never enables it; that is up to enableCell.
void CFishingBaitTradeCell::updateCountLabel()
{
    const int left = m_item->getRemainingTradeCount();
    if (m_countLabel)
    {
        m_countLabel->setString("x" + std::to_string(left));
        m_countLabel->setColor(left > 0 ? green : engine::Color3B{255, 0, 0});
    }
    if (left <= 0)
        disableCell();
}

void CFishingBaitTradeCell::disableCell()
{
    m_isDisabled = true;
    setBackgroundColor({192, 192, 185});
}

void CFishingBaitTradeCell::enableCell()
{
    m_isDisabled = false;
    setBackgroundColor({255, 255, 255});
    // Has the last word: a cell with no units left is disabled again at once, even when the panel
    // enables all cells.
    updateCountLabel();
}

void CFishingBaitTradeCell::setBackgroundColor(const engine::Color3B& color)
{
    // The colour is set through the interface, so the background may be any kind of node that
    // supports it.
    if (auto* const background = dynamic_cast<engine::ColorProtocol*>(findNode(m_nodes.get(), {PartBackground})))
        background->setColor(color);
}

// Favourites

void CFishingBaitTradeCell::setIsFavourite(bool favourite)
{
    m_isFavourite = favourite;
    auto* const like = dynamic_cast<engine::MenuItem*>(findNode(m_nodes.get(), {PartFavouriteMenu, favouriteButton}));
    if (like)
        favourite ? like->selected() : like->unselected();
}

void CFishingBaitTradeCell::onTouchFavourite(engine::Object*)
{
    playClick();
    const int product = m_item->getProductData()->getId();
    setIsFavourite(!m_isFavourite);
    if (m_isFavourite)
        fishing().addFavoriteFishBait(product);
    else
        fishing().removeFavoriteFishBait(product);
    // Told last, when the list of favourites already holds the change.
    if (m_panel)
        m_panel->changeFavorite();
}

// Touches

void CFishingBaitTradeCell::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void CFishingBaitTradeCell::onExit()
{
    stopTouches(this);
    Node::onExit();
}

// True while the touch can still become a tap or a hold: 20 points to the side are allowed, 21 are
// not.
bool CFishingBaitTradeCell::isPressing(engine::Touch* touch) const
{
    // While a finger is down, the pages only tell of a fast drag. In a slow one the cell stays below the finger.
    constexpr float farthest = 20; ///< points to the side
    return m_pages && !m_pages->isTouchMove() &&
           std::abs(touch->getLocation().x - touch->getStartLocation().x) <= farthest &&
           m_pages->getViewRectOfPageView().contains(touch->getLocation()) &&
           containsTouchLocation(touch, m_nodes.get());
}

bool CFishingBaitTradeCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Stands before the tests below, so a touch beside the cell or on a disabled one closes the
    // sort panel too.
    if (m_panel)
        m_panel->closeSortPanel();
    // A disabled cell takes no press, so a product that is traded completely can be changed only
    // by its remove button. The view test keeps out cells that are scrolled out of sight.
    if (m_isDisabled || !m_pages || !m_pages->getViewRectOfPageView().contains(touch->getLocation()) ||
        !containsTouchLocation(touch, m_nodes.get()))
        return false;
    runAction(engine::ScaleTo::create(pressTime, 0.8f));
    m_wasHeld = false;
    schedule({this, &CFishingBaitTradeCell::scheduleTradeBait}, pressTime);
    return true;
}

void CFishingBaitTradeCell::scheduleTradeBait(float)
{
    // The timer would repeat; stopping it here gives one trade per hold.
    unschedule({this, &CFishingBaitTradeCell::scheduleTradeBait});
    // Keeps ccTouchEnded from opening the number panel after the hold has traded.
    m_wasHeld = true;
    tradeBaits(1);
}

// Ends the press in every case. The shrinking is stopped first, as it would work against the
// growing; the timer is stopped so that no trade follows once the finger has gone.
void CFishingBaitTradeCell::letGo()
{
    unschedule({this, &CFishingBaitTradeCell::scheduleTradeBait});
    stopAllActions();
    runAction(engine::ScaleTo::create(pressTime, 1));
}

void CFishingBaitTradeCell::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // A finger that strays cancels the hold for good, but ccTouchEnded tests afresh, so coming
    // back before release can still count as a tap.
    if (!isPressing(touch))
        letGo();
}

void CFishingBaitTradeCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Runs before the tests, so the cell regains its size however the touch ends.
    letGo();
    if (m_wasHeld || !isPressing(touch) || !m_panel)
        return;
    playClick();
    const ProduceData& product = *m_item->getProductData();
    // Passes the cell along so that OK in the number panel can call its tradeBaits.
    m_panel->showBaitSelectPanel(product.getId(), product.getNum(), m_item->getTradeFor(), m_tradedCount, this);
}

void CFishingBaitTradeCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    letGo();
}

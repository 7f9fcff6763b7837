/*
 * Lets the player choose a fish for a boosted catch from a strip that scrolls sideways, and shows
 * what the boost costs. init() loads the layout, which fills m_nodes, and then builds the costs
 * and the strip from the given item. Scrolling makes the choice: the cell in the middle of the
 * view sets m_fishId. confirm() merely records the decision and starts the closing animation; when
 * that ends, close() starts the fishing or clears the boost. Whether the item is a hook or a float
 * decides the costs, and goods from the barn are asked for a float alone.
 */
#include "Game/Fishing/Panels/CFishingBoostSelectFishLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishCell.h"
#include "Game/Fishing/Panels/FishOfHook.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr engine::Color3B brown = {137, 34, 17};
constexpr engine::Color3B green = {6, 85, 0};
constexpr int cellsInView = 5;
// Integer division gives 2: two empty places before the first fish let it reach the middle. The
// count in view must stay odd, or no cell would be centred.
constexpr int cellsBeforeMiddle = cellsInView / 2;
// Seconds for a short move to the middle, and the least time for a longer one.
constexpr float settleTime = 0.2f;

// Cancel and ok are expected as tags of the layout's own items, while the kitchen tag is given in
// addKitchenButton(). menuCallback() tells the buttons apart by these alone.
enum Button : int
{
    ButtonCancel = 0,
    ButtonOk = 1,
    ButtonKitchen = 20171226
};

CFontManager::fontConfig getTextFont()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = brown;
    return font;
}

/// With its left edge at the place.
Label* addNumber(Node* area, const std::string& text, const Point& place)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    Label* const label =
        addCaption(area, text, {font.fontFile, font.size, green}, place, area ? area->getContentSize().width : 0);
    // Anchored at the left, so a longer number grows to the right and its start stays put.
    if (label)
        label->setAnchorPoint({0, 0.5f});
    return label;
}
}

CFishingBoostSelectFishLayer* CFishingBoostSelectFishLayer::create(StoreData* item)
{
    return engine::make<CFishingBoostSelectFishLayer>(item);
}

CFishingBoostSelectFishLayer::CFishingBoostSelectFishLayer() = default;

CFishingBoostSelectFishLayer::~CFishingBoostSelectFishLayer()
{
    // The manager is reference counted and may outlive the panel, so it must not keep a pointer to
    // it. It is null when init() failed before storing it.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    unloadTextureSheet("beautyshop");
}

bool CFishingBoostSelectFishLayer::init(StoreData* item)
{
    if (!CBaseLayer::init() || !item)
        return false;
    // Stored first, because getHook(), getFloat() and the building steps below all read m_item.
    m_item = item;
    for (const char* const sheet : {"beautyshop.plist", "allpanel.plist"})
        loadTextureSheet(sheet);
    engine::AnimationManager* animations = nullptr;
    // During this call the loader reaches back into onAssignCCBMemberVariable() and
    // onResolveCCBCCMenuItemSelector(). Nodes can therefore be looked up in m_nodes only after it.
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("FishBoost.ccbi"), this, &animations, true);
    if (!root || !animations)
        return false;
    m_animations = animations;
    addMask();
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    setPanel(root);

    addItemIcon(m_nodes.get("hookNode"), m_item->getId());
    addTexts();
    addCosts();
    if (getFloat())
        addAdditionalCost();
    addFishStrip();
    // The arrows are mere signs that more fish lie on that side; updateArrow() shows and hides
    // them, and they take no taps.
    for (const char* const arrow : {"leftBtn", "rightBtn"})
        if (auto* const button = m_nodes.get<MenuItemSprite>(arrow))
            button->setEnabled(false);
    if (auto* const ok = m_nodes.get<MenuItemSprite>("okBtn"))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("fishing_boost_button", font.fontFile, font.size, ok, true, true);
    }
    return true;
}

CFishhook* CFishingBoostSelectFishLayer::getHook() const
{
    // The cast doubles as the type test: null means the item is no hook, and then addCosts() shows
    // no chances.
    return dynamic_cast<CFishhook*>(m_item.get());
}

CFishFloat* CFishingBoostSelectFishLayer::getFloat() const
{
    return dynamic_cast<CFishFloat*>(m_item.get());
}

bool CFishingBoostSelectFishLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CFishingBoostSelectFishLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // A selector with another name gets an empty handler.
    if (std::string_view(name) == "menuCallback")
        return {this, &CFishingBoostSelectFishLayer::menuCallback};
    return {};
}

// What it takes

void CFishingBoostSelectFishLayer::addItemIcon(Node* holder, int itemId)
{
    if (!holder)
        return;
    IconNode* const icon = IconNode::create(holder->getContentSize());
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
    holder->addChild(icon);
}

void CFishingBoostSelectFishLayer::addTexts()
{
    const bool isNet = getFloat();
    const std::string intro =
        isNet ? localized("net_boost_intro")
              : getApp()->getLocalizationManager()->getStringWithString("fishing_boost_des", m_item->getName().c_str());
    addCaption(m_nodes.get("tipNode"), intro, getTextFont(), engine::HorizontalAlignment::Left);
    addCaption(m_nodes.get("useLabelNode"), localized(isNet ? "fishnet_boost_peruse" : "fishing_boost_peruse"),
               getTextFont(), engine::HorizontalAlignment::Left);
}

void CFishingBoostSelectFishLayer::addCosts()
{
    addItemIcon(m_nodes.get("baitIconNode"), FishingItemIds::bait);
    CFishhook* const hook = getHook();
    // A hook has one fixed price. For a float the price counts per catch, so 5 possible catches at
    // 3 bait each show "x15". An item of neither type shows "x0".
    int bait = hook ? hook->getBoostBaitCost() : 0;
    if (CFishFloat* const fishFloat = getFloat())
        bait = fishingContext().getNetFishingCanGetNumber() * fishFloat->getBoostBaitCost();
    if (Node* const area = m_nodes.get("baitCountNode"))
        addNumber(area, "x" + std::to_string(bait),
                  {0.05f * area->getContentSize().width, 0.5f * area->getContentSize().height});

    Node* const chanceIcon = m_nodes.get("chanceIconNode");
    Node* const chanceArea = m_nodes.get("chanceCountNode");
    hud::show(chanceIcon, hook);
    hud::show(chanceArea, hook);
    if (!hook || !chanceIcon || !chanceArea)
        return;
    IconNode* const casts = IconNode::create(chanceIcon->getContentSize());
    casts->setIconSpriteFrame("fish_time0_0.png");
    casts->setPosition(chanceIcon->getContentSize().width / 2, chanceIcon->getContentSize().height / 2);
    chanceIcon->addChild(casts);
    addNumber(chanceArea, "x" + std::to_string(hook->getBoostChanceCost()),
              {0.2f * chanceArea->getContentSize().width, 0.5f * chanceArea->getContentSize().height});
}

/// A further line: what the barn must give, what it has, and a way to the kitchen when that is too little.
void CFishingBoostSelectFishLayer::addAdditionalCost()
{
    // Fills the two members that the barn check, the ok button and close() use later. An item id
    // of 0 or less means there is nothing further to pay, and no line is added.
    getFloat()->getBoostAdditional(m_additionalItem, m_additionalCount);
    Node* const caption = m_nodes.get("useLabelNode");
    const Node* const baitIcon = m_nodes.get("baitIconNode");
    if (!caption || !baitIcon || m_additionalItem <= 0)
        return;
    const float lineHeight = hud::adjusted(20);
    // Moves the existing cost line up to make room. The caption is moved as well, so the new line,
    // placed one line height below it, ends up at the caption's former height.
    for (const char* const name :
         {"useLabelNode", "baitIconNode", "chanceIconNode", "baitCountNode", "chanceCountNode"})
        if (Node* const node = m_nodes.get(name))
            node->setPositionY(node->getPositionY() + lineHeight);
    Node* const line = Node::create();
    line->setContentSize({hud::adjusted(200), lineHeight});
    line->setPosition(caption->getPositionX() - hud::adjusted(30), caption->getPositionY() - lineHeight);
    caption->getParent()->addChild(line);

    float x = 0;
    // Lays out the line from left to right: x is the right edge of what has been placed so far,
    // and the gap comes before the node. The scale counts, so a picture 40 wide at scale 0.5 moves
    // x on by 20.
    const auto place = [&](Node* node, float gap)
    {
        x += hud::adjusted(gap);
        node->setAnchorPoint({0, 0.5f});
        node->setPosition(x, lineHeight / 2);
        // Captions and numbers were attached to the line when they were made; the icon holder and
        // the barn picture were not.
        if (!node->getParent())
            line->addChild(node);
        x += node->getContentSize().width * node->getScale();
    };
    const CFontManager::fontConfig font = getTextFont();
    place(addCaption(line, localized("fishnet_boost_addition"), font, {}, line->getContentSize().width), 0);
    Node* const holder = Node::create();
    holder->setContentSize(baitIcon->getContentSize());
    addItemIcon(holder, m_additionalItem);
    place(holder, 6);
    place(addNumber(line, "x" + std::to_string(m_additionalCount), {}), 6);
    Node* const barn = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_barn.png");
    barn->setScale(0.5f);
    place(barn, 30);
    m_barnCount = addNumber(line, "0", {});
    // Writes the real stock over the "0" before the label is placed. Otherwise x would advance by
    // the width of one digit, and the kitchen button could overlap a longer number.
    updateOkButton();
    place(m_barnCount.get(), 12);
    // Decided once, while the panel is being built. When the stock is filled up later, the button
    // stays and just the ok button and the hand are updated.
    if (isAdditionalItemMissing())
        addKitchenButton(line, x + hud::adjusted(20));
}

void CFishingBoostSelectFishLayer::addKitchenButton(Node* line, float x)
{
    // Makes a new sprite at each call, since the three states of the button need a node each and a
    // node can have only one parent.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_jia.png"); };
    MenuItemSprite* const plus =
        MenuItemSprite::create(picture(), picture(), picture(), {this, &CFishingBoostSelectFishLayer::menuCallback});
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(x, line->getContentSize().height / 2);
    menu->addChild(plus, 0, ButtonKitchen);
    line->addChild(menu);
    GuideHand* const hand = GuideHand::create();
    plus->addChild(hand, BIGGER_ZORDER);
    hand->pointAt(middleOf(*plus), GuideHand::Direction::Up);
    // The hand waits out of sight until confirm() finds the goods short.
    hand->setVisible(false);
    m_guideHand = hand;
}

bool CFishingBoostSelectFishLayer::isAdditionalItemMissing() const
{
    // Exactly enough is enough: with 3 needed, a stock of 2 is missing and a stock of 3 is not.
    // Without an additional item the answer is false, so a hook is not held up here.
    return m_additionalItem > 0 &&
           controllers()->getBarnController()->getProductCount(m_additionalItem) < m_additionalCount;
}

void CFishingBoostSelectFishLayer::updateOkButton()
{
    // The label exists only when addAdditionalCost() built its line, but the button is refreshed
    // either way.
    if (m_barnCount)
        m_barnCount->setString(std::to_string(controllers()->getBarnController()->getProductCount(m_additionalItem)));
    if (auto* const ok = m_nodes.get<MenuItemSprite>("okBtn"))
        ok->setGrayMode(isAdditionalItemMissing());
    if (!isAdditionalItemMissing())
        hud::show(m_guideHand.get(), false);
}

void CFishingBoostSelectFishLayer::onProductChanged(int, SceneType)
{
    // Which product changed does not matter, as the stock is read afresh.
    if (m_additionalItem > 0)
        updateOkButton();
}

// The strip of fish

float CFishingBoostSelectFishLayer::getCellWidth() const
{
    // Needs the strip, so addFishStrip() stores m_strip before it asks for the width.
    return m_strip->getViewSize().width / cellsInView;
}

void CFishingBoostSelectFishLayer::addFishStrip()
{
    Node* const area = m_nodes.get("scrollNode");
    const std::vector<int> fishIds = getFishOfHook(m_item.get());
    if (!area || fishIds.empty())
        return;
    const Size& size = area->getContentSize();
    engine::ScrollView* const strip = engine::ScrollView::create(size);
    strip->setDirection(engine::ScrollDirection::Horizontal);
    strip->setDelegate(this);
    area->addChild(strip);
    m_strip = strip;
    const float width = getCellWidth();
    // One view width plus one cell for each fish after the first lets both ends reach the middle.
    // In a view 500 wide with 7 fish, cells are 100 wide and the content is 1100. The first cell
    // stands at 200, the last at 800, and the lowest offset of -600 brings the last one to 200 as
    // well.
    strip->setContentSize({size.width + width * static_cast<float>(fishIds.size() - 1), size.height});
    float x = width * cellsBeforeMiddle;
    for (const int id : fishIds)
    {
        CFishCell* const cell = CFishCell::create(id, {width, size.height});
        cell->setPosition(x, 0);
        strip->addChild(cell);
        m_cells.emplace_back(cell);
        x += width;
    }
}

CFishCell* CFishingBoostSelectFishLayer::getCurrCell(float x)
{
    if (m_cells.empty())
        return nullptr;
    // From here x is measured from the left edge of the view, not of the content.
    if (x < 0)
        x = m_strip->getViewSize().width / 2;
    // The offset is zero or negative as the strip moves left, so adding it to a cell's position
    // gives its place in the view. With cells 100 wide, the first at 200 and an offset of -300,
    // the middle at 250 finds the fourth cell, which covers 200 to 300.
    const float offset = m_strip->getContentOffset().x;
    if (x < offset + m_cells.front()->getPositionX())
        return m_cells.front().get();
    // Cells are in order from left to right, so the first whose right edge reaches x is the one.
    // Beyond either end the outermost cell is returned, not null.
    for (const auto& cell : m_cells)
        if (x <= offset + cell->getPositionX() + getCellWidth())
            return cell.get();
    return m_cells.back().get();
}

void CFishingBoostSelectFishLayer::setCurrentCell(int fishId)
{
    for (const auto& cell : m_cells)
        if (cell->getFishId() == fishId)
        {
            moveToMiddle(*cell, settleTime);
            // Forgetting the id makes updateFishName() write the caption again even for the same
            // fish. An id that is not in the strip leaves everything as it was.
            m_fishId = 0;
            updateFishName();
            return;
        }
}

void CFishingBoostSelectFishLayer::moveToMiddle(const CFishCell& cell, float seconds)
{
    // The wanted offset puts the cell's left edge two cell widths into the view. A cell at 500
    // with a width of 100 needs 200 - 500 = -300.
    m_strip->setContentOffsetInDuration({getCellWidth() * cellsBeforeMiddle - cell.getPositionX(), 0}, seconds);
}

void CFishingBoostSelectFishLayer::updateFishName()
{
    const CFishCell* const cell = getCurrCell(-1);
    Node* const area = m_nodes.get("nameNode");
    // Runs at every step of a scroll, so an unchanged fish must not rebuild the caption.
    if (!cell || cell->getFishId() == m_fishId)
        return;
    // Set before the checks below: the choice counts for close() even when there is no place for
    // the name.
    m_fishId = cell->getFishId();
    const StoreData* const fish = GlobalData::instance()->getStoreData(m_fishId);
    if (!area || !fish)
        return;
    area->removeAllChildren();
    addCaption(area, fish->getName(), getTextFont());
}

void CFishingBoostSelectFishLayer::updateArrow()
{
    const float half = m_strip->getViewSize().width / 2;
    const float offset = m_strip->getContentOffset().x;
    // In a view 500 wide an arrow needs at least 250 of hidden strip on its side. With 100 wide
    // cells at rest, the left one is missing at an offset of -200 and shown at -300.
    hud::show(m_nodes.get("leftBtn"), -offset >= half);
    hud::show(m_nodes.get("rightBtn"), offset - m_strip->getMinContainerOffset().x >= half);
}

void CFishingBoostSelectFishLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // The strip can report movement before addFishStrip() has stored it, and onEnter() calls this
    // even when there is no strip.
    if (!m_strip)
        return;
    // Marks the current touch as a drag, so that scrollViewTouchEnd() won't take it for a tap.
    m_isStripMoved = true;
    updateFishName();
    updateArrow();
}

void CFishingBoostSelectFishLayer::scrollViewDidEndMoving(engine::ScrollView* view)
{
    scrollViewDidScroll(view);
    // A strip let go between two cells is drawn on until the cell under the middle is centred.
    if (const CFishCell* const cell = m_strip ? getCurrCell(-1) : nullptr)
        moveToMiddle(*cell, settleTime);
}

void CFishingBoostSelectFishLayer::scrollViewTouchBegan(const Point& point)
{
    m_isStripMoved = false;
    // Nobody tells when the phone takes a touch away.
    if (m_pressedCell)
        m_pressedCell->clickOver();
    m_pressedCell = nullptr;
    if (!m_strip)
        return;
    const Point place = m_strip->convertToNodeSpace(point);
    // Just the upper part of the strip, as high as a cell is wide, reacts to taps.
    if (place.y <= m_strip->getViewSize().height - getCellWidth())
        return;
    // Negative values are raised to 0 because getCurrCell() would read them as a request for the
    // middle cell.
    m_pressedCell = getCurrCell(std::max(place.x, 0.f));
    if (m_pressedCell)
        m_pressedCell->click();
}

void CFishingBoostSelectFishLayer::scrollViewTouchEnd(const Point&)
{
    CFishCell* const cell = m_pressedCell.get();
    // Cleared before the early returns, so the next touch does not release this cell a second
    // time.
    m_pressedCell = nullptr;
    if (!cell)
        return;
    cell->clickOver();
    if (m_isStripMoved)
        return;
    const float distance =
        std::abs(m_strip->getContentOffset().x + cell->getPositionX() - cellsBeforeMiddle * getCellWidth());
    // Farther cells take longer. With cells 100 wide, a neighbour is 100 away and takes 0.2 * 100
    // / 50 = 0.4 seconds, and the next one 0.8. The lower bound keeps a cell near the middle from
    // jumping.
    moveToMiddle(*cell, std::max(settleTime, settleTime * distance / (getCellWidth() / 2)));
}

// Coming and going

void CFishingBoostSelectFishLayer::onEnter()
{
    CBaseLayer::onEnter();
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
    getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &CFishingBoostSelectFishLayer::onProductChanged);
    // Nothing has scrolled yet, so this call sets the first fish, its name and the arrows.
    scrollViewDidScroll(m_strip.get());
    // When a boost is already set, the strip moves to its fish instead of staying at the first.
    if (fishingContext().getIsFishBoosting())
        setCurrentCell(fishingContext().getBoostFishId());
}

void CFishingBoostSelectFishLayer::onExit()
{
    getApp()->getEventCenter()->sigStoreProductChanged.disconnect(this);
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CFishingBoostSelectFishLayer::completedAnimationSequenceNamed(const char* name)
{
    // The panel goes only once its closing animation has ended. After any other sequence "idle" is
    // started, and as "idle" itself ends here too, it repeats.
    if (std::string_view(name) == "close")
        close();
    else
        m_animations->runAnimationsForSequenceNamed("idle");
}

void CFishingBoostSelectFishLayer::menuCallback(engine::Object* sender)
{
    // While the closing animation runs, buttons are still there; ignoring them keeps a second tap
    // from confirming a cancelled panel.
    if (willBeClosed())
        return;
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case ButtonCancel:
        return willClose(0);
    case ButtonOk:
        return confirm();
    case ButtonKitchen:
        hud::show(m_guideHand.get(), false);
        return CFishingScene::openKitchen(m_additionalItem);
    default:
        return;
    }
}

void CFishingBoostSelectFishLayer::confirm()
{
    // Checked here again, whatever the look of the ok button. The panel stays open, and the hand
    // points to the kitchen.
    if (isAdditionalItemMissing())
    {
        if (TipUiUtils* const tip = TipUiUtils::getTip(localized("fishnet_boost_lackitem")))
            GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
        return hud::show(m_guideHand.get(), true);
    }
    // Must be set before closing starts, since close() reads it to tell a confirmed panel from a
    // cancelled one.
    m_isConfirmed = true;
    willClose(0);
}

bool CFishingBoostSelectFishLayer::respondToBackBtn()
{
    if (!willBeClosed())
        willClose(0);
    // The key counts as handled even during closing, so it is not passed on. Leaving this way is a
    // cancel.
    return true;
}

void CFishingBoostSelectFishLayer::willClose(float)
{
    // Sets the state that willBeClosed() reports, which blocks further taps; close() follows
    // through completedAnimationSequenceNamed().
    setWillClosed();
    getMask()->willClose();
    m_animations->runAnimationsForSequenceNamed("close");
}

void CFishingBoostSelectFishLayer::close()
{
    // Without a fishing scene even a confirmed choice ends in the other branch and the boost is
    // cleared.
    CFishingScene* const scene = CFishingScene::getInstance();
    if (m_isConfirmed && scene)
    {
        scene->boostStartFishing(m_fishId);
        // The sea may refuse the net: then the barn keeps its goods.
        if (m_additionalItem > 0 && m_additionalCount > 0 && fishingContext().isNetFishing())
            controllers()->getBarnController()->deductProductFromStore(m_additionalItem, m_additionalCount);
    }
    else
    {
        fishingContext().setIsFishBoosting(false);
        fishingContext().setBoostFishId(0);
    }
    // Comes last, as the parent may hold the final reference and the panel's members may be gone
    // afterwards.
    removeFromParent();
}

/*
 * Shows a horizontal strip of tiles from which the player picks the road or pond item to lay. init
 * asks the map's roads editor which kind is being edited, builds a tile per item and selects a
 * starting one. Icons that are not at hand arrive later through the download signal and pass
 * through the same setItemIcon. A tap runs from ccTouchBegan to ccTouchEnded and ends in
 * setItemChecked, which hands the choice to RoadController. Tiles, their icons and their info
 * buttons carry the item id as tag and are looked up by it.
 */
#include "Game/Farm/Map/Roads/HUDRoadsEditPanel.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Map/Roads/HUDRoadsPopTip.h"
#include "Game/Farm/Map/Roads/InfoCell.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Map/Roads/RoadsEditWarningUI.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>
#include <cstdlib>

using engine::Node;
using engine::Size;

namespace
{
// Sizes here are still to be passed through hud::adjusted. Five tiles of 60 fill the strip width
// of 300, so tileSize, stripWidth and tilesInView have to change together.
constexpr float tileSize = 60;
constexpr float stripHeight = 70;
constexpr float stripWidth = 300;
constexpr int tilesInView = 5;
constexpr float checkedScale = 1.5f;
constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B lockedTint{100, 100, 100};

namespace Tag
{
// Numbers may repeat where the parents differ: right and infoMenu are both 2, one inside the arrow
// menu, the other inside a tile. close, left and right also reach onMenuPressed, which takes other
// numbers for item ids, so an item id must not equal one of them.
constexpr int close = 0;
constexpr int left = 1;
constexpr int right = 2;
constexpr int infoMenu = 2;
constexpr int count = 10;
constexpr int strip = 100;
constexpr int tip = 20160627;
constexpr int arrows = 20160628;
constexpr int lock = 20161013;
}

RoadController& roads()
{
    return *RoadController::sharedInstance();
}

engine::Sprite* picture(const char* frame)
{
    return hud::textures()->spriteWithFrameNameSafe(frame);
}

// Null while no map is on screen, so callers test the result.
GameMapRoadsEditor* editor()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getRoadsEditor() : nullptr;
}

bool isUsable(int itemId)
{
    return roads().isRoadsEnabled(itemId) && !RoadPieces::isSoldOut(itemId);
}

std::vector<int> itemsOf(RoadsEditState state)
{
    // Ponds have a fixed pair of items, while roads are asked of RoadController. A state that is
    // neither gives an empty list, on which init fails.
    if (state == RoadsEditPonds)
        return {39999, 40002};
    std::vector<int> items;
    if (state != RoadsEditRoads)
        return items;
    roads().getRoadsObjectItemIds(items);
    // Sold-out items move to the end and both groups keep their order: with 2 sold out, 1, 2, 3, 4
    // becomes 1, 3, 4, 2.
    std::stable_partition(items.begin(), items.end(), [](int itemId) { return !RoadPieces::isSoldOut(itemId); });
    return items;
}

void addLock(Node* tile)
{
    // updateLabelNumber may ask for the lock repeatedly; this keeps it to one per tile.
    if (tile->childByTag(Tag::lock))
        return;
    const Size size = tile->getContentSize();
    engine::Sprite* const lock = picture("panelui_lock.png");
    lock->setScale(0.5f);
    lock->setPosition(0.8f * size.width, 0.15f * size.height);
    tile->addChild(lock, 1, Tag::lock);
}

void runEased(Node* node, float scale)
{
    constexpr float seconds = 0.5f;
    // An earlier scaling that is still running would otherwise go on pulling the node towards its
    // old size.
    node->stopAllActions();
    node->runAction(engine::Ease::create(engine::ScaleTo::create(seconds, scale), engine::Curve::BackOut));
}
}

HUDRoadsEditPanel* HUDRoadsEditPanel::create()
{
    return engine::make<HUDRoadsEditPanel>();
}

HUDRoadsEditPanel::HUDRoadsEditPanel() = default;
HUDRoadsEditPanel::~HUDRoadsEditPanel() = default;

bool HUDRoadsEditPanel::init()
{
    GameMapRoadsEditor* const roadsEditor = editor();
    if (!Node::init() || !roadsEditor)
        return false;
    // Without items there is nothing to select, and m_itemIds.front() below relies on the list not
    // being empty.
    m_itemIds = itemsOf(roadsEditor->getRoadsEditState());
    if (m_itemIds.empty())
        return false;

    const int count = static_cast<int>(m_itemIds.size());
    const Size content(hud::adjusted(tileSize * static_cast<float>(count)), hud::adjusted(stripHeight));
    // The view shrinks to the content when there are few tiles: three give 180 for both, seven
    // give a content of 420 behind a view of 300.
    const Size view(std::min(hud::adjusted(stripWidth), content.width), content.height);
    engine::ScrollView* const strip = engine::ScrollView::create(-128, true);
    // Has to be set before the loop below, since fetchIcon reaches its tile through getTile, which
    // looks inside this strip.
    m_scrollView = strip;
    engine::Layer* const container = engine::Layer::create();
    container->setAnchorPoint({0.5f, 0.5f});
    strip->setContainer(container);
    strip->setViewSize(view);
    strip->setContentSize(content);
    strip->setDirection(engine::ScrollDirection::Horizontal);
    strip->setDelegate(this);
    addChild(strip, 1, Tag::strip);
    // Positions are tile centres: 30, 90, 150 and so on before adjusting.
    float x = tileSize / 2;
    for (const int itemId : m_itemIds)
    {
        Node* const tile = createItemPanel(itemId);
        tile->setPosition(hud::adjusted(x), hud::adjusted(25));
        container->addChild(tile, 0, itemId);
        // Comes after addChild, because setItemIcon looks the tile up by tag and gives up when it
        // is not in the container yet.
        fetchIcon(itemId);
        x += tileSize;
    }

    const float width = engine::Director::instance()->getWindowSize().width;
    // Both button methods place their buttons by the panel's content size, so it is set before
    // they run.
    setContentSize({width, view.height});
    setAnchorPoint({0.5f, 0.5f});
    strip->setIgnoreAnchor(false);
    strip->setAnchorPoint({0, 0});
    const bool hasNotch = getApp()->getGraphicsContext()->isIphoneX();
    strip->setPosition((width - view.width) / 2, hasNotch ? hud::adjusted(15) : 0);
    addCloseButton();
    if (count > tilesInView)
        addLeftRightButton();

    const int working = roadsEditor->getWorkingItemId();
    // An unusable working item is searched for as 0, which getTile also treats as no item; the
    // first item is then selected instead.
    const auto found = std::find(m_itemIds.begin(), m_itemIds.end(), isUsable(working) ? working : 0);
    if (found == m_itemIds.end())
    {
        setItemChecked(m_itemIds.front());
        return true;
    }
    setItemChecked(working);
    const int place = static_cast<int>(found - m_itemIds.begin()) + 1;
    // Scrolls just far enough to bring the selected tile in at the right end. As seventh tile it
    // needs an offset of -(7 - 5) * 60 = -120, which leaves tiles three to seven in view.
    if (place > tilesInView)
        strip->setContentOffsetInDuration(
            {hud::adjusted(-static_cast<float>(place - tilesInView) * tileSize), strip->getContentOffset().y}, 0.7f);
    return true;
}

void HUDRoadsEditPanel::addCloseButton()
{
    const char* const frame = "farmbeauty_button01.png";
    // Each state of the button gets its own sprite, since a node can have only one parent.
    engine::MenuItemSprite* const button = engine::MenuItemSprite::create(
        picture(frame), picture(frame), picture(frame), {this, &HUDRoadsEditPanel::onMenuPressed});
    menuItemSelected(button);
    button->setPosition(getContentSize().width - hud::adjusted(30), 0.4f * hud::adjusted(stripHeight));
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, the button's position counts in the panel's own coordinates.
    menu->setPosition(0, 0);
    menu->addChild(button, 0, Tag::close);
    addChild(menu, 1);
}

void HUDRoadsEditPanel::addLeftRightButton()
{
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    addChild(menu, 1, Tag::arrows);
    const Size view = m_scrollView->getViewSize();
    // Distance of each arrow from the panel's middle: for a full view of 300 it is 150 + 15 = 165.
    const float beside = view.width / 2 + hud::adjusted(15);
    for (const auto& [tag, side] : {std::pair(Tag::left, -1.f), std::pair(Tag::right, 1.f)})
    {
        const char* const frame = "kitchenbutton_1.png";
        engine::MenuItemSprite* const arrow = engine::MenuItemSprite::create(
            picture(frame), picture(frame), picture(frame), {this, &HUDRoadsEditPanel::onMenuPressed});
        // One picture serves both arrows: the left one keeps it as it is with a scale of 1, the
        // right one mirrors it with -1.
        arrow->setScaleX(-side);
        arrow->setPosition(getContentSize().width / 2 + side * beside, 0.45f * view.height);
        menu->addChild(arrow, 0, tag);
    }
    // The strip starts at its left end; scrollViewDidScroll shows this arrow once the offset is no
    // longer zero.
    setLeftMenuVisible(false);
}

void HUDRoadsEditPanel::setLeftMenuVisible(bool visible)
{
    // The arrow menu exists only for more than five items, and scrolling may be reported before it
    // is added, so a missing menu is passed over.
    if (Node* const menu = childByTag(Tag::arrows))
        menu->childByTag(Tag::left)->setVisible(visible);
}

void HUDRoadsEditPanel::setRightMenuVisible(bool visible)
{
    if (Node* const menu = childByTag(Tag::arrows))
        menu->childByTag(Tag::right)->setVisible(visible);
}

// Tiles

Node* HUDRoadsEditPanel::getTile(int itemId) const
{
    // An id of 0 stands for no item, as m_checkedItemId does before the first selection, and must
    // not be used as a tag.
    return m_scrollView && itemId > 0 ? m_scrollView->getContainer()->childByTag(itemId) : nullptr;
}

// Builds a tile without its icon, which fetchIcon adds once the tile is in the strip. The caller
// sets the tile's position and tag.
Node* HUDRoadsEditPanel::createItemPanel(int itemId)
{
    engine::Sprite* const tile = picture("panel_Whitebackplane3.png");
    const Size size = tile->getContentSize();
    addCountLabel(tile, itemId, true);

    const char* const frame = "store_button2.png";
    engine::MenuItemSprite* const info = engine::MenuItemSprite::create(picture(frame), picture(frame), picture(frame),
                                                                        {this, &HUDRoadsEditPanel::onMenuPressed});
    info->setPosition(0, 0);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0.9f * size.width, 0.9f * size.height);
    // The item id as tag is how onMenuPressed learns which item's bubble to open.
    menu->addChild(info, 0, itemId);
    tile->addChild(menu, BIGGER_ZORDER, Tag::infoMenu);
    if (isUsable(itemId))
        return tile;

    tile->setColor(lockedTint);
    // The count label comes from addCountLabel in dark green and turns white on the darkened tile.
    if (auto* const label = dynamic_cast<engine::Label*>(tile->childByTag(Tag::count)))
        label->setColor(white);
    addLock(tile);
    return tile;
}

// Replaces the tile's label, so it serves both for building and for updating. A priced item shows
// its stock, such as "x12" for 12 pieces; one with a price of 0 or less shows the text for free
// items instead.
void HUDRoadsEditPanel::addCountLabel(Node* tile, int itemId, bool fewer)
{
    const int price = controllers()->getShopController()->getItemPrice(itemId, fewer).price;
    const std::string text = price > 0 ? "x" + std::to_string(roads().getRoadsExistNumber(itemId))
                                       : Zentik::localized("lab_skill_reset_free");
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor({0, 102, 0});
    const Size size = tile->getContentSize();
    label->setPosition(0.5f * size.width, 0.2f * size.height);
    tile->removeChildByTag(Tag::count);
    tile->addChild(label, 2, Tag::count);
}

// The lock follows the stock only for an enabled item whose time limit has run out: with 3 pieces
// left it is unlocked, with 0 it is locked. For other items just the number changes.
void HUDRoadsEditPanel::updateLabelNumber(int itemId)
{
    Node* const tile = getTile(itemId);
    if (!tile)
        return;
    addCountLabel(tile, itemId, false);
    if (roads().isOutOfTimeLimited(itemId) && roads().isRoadsEnabled(itemId))
        setItemUnlockStatus(itemId, roads().getRoadsExistNumber(itemId) > 0);
}

void HUDRoadsEditPanel::setItemUnlockStatus(int itemId, bool unlocked)
{
    Node* const tile = getTile(itemId);
    if (!tile)
        return;
    // The icon may still be loading; setItemIcon sets its grey mode when it arrives.
    if (Node* const icon = tile->childByTag(itemId))
        icon->setGrayMode(!unlocked);
    if (unlocked)
        return tile->removeChildByTag(Tag::lock);
    addLock(tile);
}

// Icons, which may have to be fetched

void HUDRoadsEditPanel::fetchIcon(int itemId)
{
    // A null or empty path shows the waiting animation, until internetImageReady brings the path
    // of the downloaded picture.
    setItemIcon(itemId, getApp()->getResourceManager()->loadResourceForItemIcon(itemId, true, "item", 3));
}

// Runs at first with whatever path is known and again after a download, so the old icon and the
// waiting animation are cleared before either is added anew.
void HUDRoadsEditPanel::setItemIcon(int itemId, const char* path)
{
    Node* const tile = getTile(itemId);
    if (!tile)
        return;
    const Size size = tile->getContentSize();
    tile->removeChildByTag(itemId);
    FX::delWaittingAnimation(tile);
    if (!path || !*path)
    {
        // The animation shrinks with tiles narrower than 65 and is never enlarged: a width of 52
        // gives 52 / 65 = 0.8.
        FX::addWaittingAnimation(tile, size.width / 2, size.height / 2, std::min(1.f, size.width / hud::adjusted(65)));
        return;
    }
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    // The icon takes up 80 percent of the tile's width: a picture 100 wide on a tile of 50 gets
    // 0.8 * 50 / 100 = 0.4. The lower bound of 1 prevents a division by zero.
    const float scale = 0.8f * size.width / std::max(1.f, icon->getContentSize().width);
    // scaleIcons works from this resting scale; reading the icon's current one would add up the
    // enlargement from one selection to the next.
    m_iconScales[itemId] = scale;
    icon->setScale(scale);
    // Anchored at its lower edge, the icon grows upwards when it is selected and its foot stays in
    // place.
    icon->setAnchorPoint({0.5f, 0});
    icon->setPosition(0.5f * size.width, 0.2f * size.height);
    icon->setGrayMode(!isUsable(itemId));
    tile->addChild(icon, 0, itemId);
    // An icon that arrives after its item was selected missed scaleIcons and has to be enlarged
    // here: 0.4 becomes 0.6.
    if (itemId != m_checkedItemId)
        return;
    runEased(icon, checkedScale * scale);
    icon->setBlink(true);
}

// The signal reports downloads for other items too. The id comes as text in the second argument;
// null or text without a leading number gives 0. An id without a tile here is dropped by
// setItemIcon.
void HUDRoadsEditPanel::internetImageReady(const char* path, const char* itemId, const char*)
{
    const int id = itemId ? std::atoi(itemId) : 0;
    if (roads().isRoadsObjectItemId(id) || roads().isPondObjectItemId(id))
        setItemIcon(id, path);
}

void HUDRoadsEditPanel::setItemChecked(int itemId)
{
    GameMapRoadsEditor* const roadsEditor = editor();
    // The editor is told before RoadController gets the new item, and only on a real change;
    // tapping the selected item again skips this step.
    if (itemId != m_checkedItemId && roadsEditor)
        roadsEditor->tickBuyRoadsCancel();
    m_checkedItemId = itemId;
    // Ponds and roads have separate current items in RoadController, so selecting one kind leaves
    // the other's setter uncalled.
    if (roads().isPondObjectItemId(itemId))
        roads().setCurrentPondEditItemId(itemId);
    else
        roads().setCurrentRoadsEditItemId(itemId);
    // Needs the new m_checkedItemId, by which it tells the icon to enlarge from those to shrink.
    scaleIcons();

    GameScene* const scene = GameScene::sharedInstance();
    if (HUDLayer* const hudLayer = scene->getHUDLayer2())
        hudLayer->highLightRoadsEditButton(HUDTag::roadsRoad);
    // Null while an earlier hint is still there, so quick changes of item do not stack hints.
    if (InfoCell* const info = InfoCell::create(Zentik::localized("start_placing_road")))
    {
        const Size window = engine::Director::instance()->getWindowSize();
        info->setPosition(0.5f * window.width, 0.23f * window.height);
        scene->addChild(info, BIGGER_ZORDER);
    }
}

// Goes over the whole strip, so the icon selected before shrinks back in the same pass. Tiles
// whose icon is still loading are skipped.
void HUDRoadsEditPanel::scaleIcons()
{
    for (const int itemId : m_itemIds)
    {
        Node* const tile = getTile(itemId);
        auto* const icon = tile ? dynamic_cast<engine::Sprite*>(tile->childByTag(itemId)) : nullptr;
        if (!icon)
            continue;
        const auto scale = m_iconScales.find(itemId);
        const bool isChecked = itemId == m_checkedItemId;
        runEased(icon, (isChecked ? checkedScale : 1) * (scale == m_iconScales.end() ? 1 : scale->second));
        icon->setBlink(isChecked);
    }
}

// Touches

void HUDRoadsEditPanel::onEnter()
{
    Node::onEnter();
    setPreTouchOrder(1);
    startTouches(this, false);
    // Paired with onExit: connected only while the panel is in the scene, it gets no picture after
    // leaving it.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &HUDRoadsEditPanel::internetImageReady);
}

void HUDRoadsEditPanel::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    Node::onExit();
}

// Returns 0 for a touch between tiles or on a tile's info button, so that asking for information
// does not also select the item.
int HUDRoadsEditPanel::getTouchedItemId(engine::Touch* touch)
{
    for (const int itemId : m_itemIds)
    {
        Node* const tile = getTile(itemId);
        if (!tile || !containsTouchLocation(touch, tile))
            continue;
        const Node* const menu = tile->childByTag(Tag::infoMenu);
        return containsTouchLocation(touch, menu->childByTag(itemId)) ? 0 : itemId;
    }
    return 0;
}

bool HUDRoadsEditPanel::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Tiles scrolled out of view still lie beside the strip, so a touch must first fall inside the
    // visible box. The box is in the panel's coordinates, hence the conversion.
    if (!m_scrollView || !m_scrollView->getBoundingBox().contains(convertToNodeSpace(touch->getLocation())))
        return false;
    m_moved = false;
    m_touchedItemId = getTouchedItemId(touch);
    return m_touchedItemId != 0;
}

void HUDRoadsEditPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // A single move turns the touch into scrolling, after which ccTouchEnded selects nothing.
    m_moved = true;
}

void HUDRoadsEditPanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_moved || m_touchedItemId == 0)
        return;
    // An item not yet enabled names the level that unlocks it, even if it is sold out as well; one
    // that is enabled but sold out shows the time limit text.
    const bool isUnlocked = roads().isRoadsEnabled(m_touchedItemId);
    if (isUnlocked && !RoadPieces::isSoldOut(m_touchedItemId))
        return setItemChecked(m_touchedItemId);
    const char* const reason = isUnlocked ? Zentik::localized("time_limited_path")
                                          : getApp()->getLocalizationManager()->getStringWithInt(
                                                "Level_feature_subtitle", roads().getRoadsUnlockLevel(m_touchedItemId));
    QMAnimation::showAnimatedLabel(reason, touch->getLocation(), white, GameScene::sharedInstance());
}

// Offset 0 is the left end. The right end is view width minus content width, such as 300 - 420 =
// -120, and each arrow disappears at its own end.
void HUDRoadsEditPanel::scrollViewDidScroll(engine::ScrollView* view)
{
    const float x = view->getContentOffset().x;
    setLeftMenuVisible(x != 0);
    setRightMenuVisible(x != view->getViewSize().width - view->getContentSize().width);
}

// Buttons

void HUDRoadsEditPanel::onMenuPressed(engine::Object* sender)
{
    auto* const button = dynamic_cast<Node*>(sender);
    if (!button)
        return;
    constexpr float scrollSeconds = 0.5f;
    const int tag = button->getTag();
    // Buttons made here share this handler and differ by tag: a few fixed numbers, otherwise the
    // item id of an info button.
    switch (tag)
    {
    case Tag::close:
        return exitAndReturnToRoadsEditMainUI();
    case Tag::left:
    case Tag::right:
        // An arrow goes all the way to its end, not one tile on. The vertical offset is kept as it
        // is.
        if (m_scrollView)
            m_scrollView->setContentOffsetInDuration(
                {tag == Tag::left ? 0 : m_scrollView->getViewSize().width - m_scrollView->getContentSize().width,
                 m_scrollView->getContentOffset().y},
                scrollSeconds);
        setLeftMenuVisible(tag == Tag::right);
        return setRightMenuVisible(tag == Tag::left);
    case HUDTag::roadEditorWarning:
        if (RoadsEditWarningUI* const window = RoadsEditWarningUI::create())
            GameScene::sharedInstance()->addChild(window, BIGGER_ZORDER);
        return;
    default:
        break;
    }
    // The old bubble goes first, so at most one hangs on the panel.
    removeInfoNode();
    HUDRoadsPopTip* const tip = HUDRoadsPopTip::create(tag);
    if (!tip)
        return;
    const Size size = button->getContentSize();
    // The button sits inside the scrolling strip and the bubble on the panel, so the button's
    // middle is taken through world coordinates. The bubble does not scroll along.
    tip->setPosition(convertToNodeSpace(button->convertToWorldSpace({size.width / 2, size.height / 2})));
    addChild(tip, 10, Tag::tip);
}

void HUDRoadsEditPanel::removeInfoNode()
{
    removeChildByTag(Tag::tip);
}

void HUDRoadsEditPanel::exitAndReturnToRoadsEditMainUI()
{
    // The HUD or removeFromParent may drop the last reference to the panel; this one keeps it
    // alive until the method ends.
    const engine::Ref<Node> keep(this);
    if (GameMapRoadsEditor* const roadsEditor = editor())
        roadsEditor->tickBuyRoadsCancel();
    if (HUDLayer* const hudLayer = hudOnScreen())
        hudLayer->returnToRoadsEditMainUI();
    removeFromParent();
}

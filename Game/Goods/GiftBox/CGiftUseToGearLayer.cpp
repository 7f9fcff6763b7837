/*
 * Shows a panel with a horizontal strip of areas that can take a gift or a bought material, and
 * passes the chosen one to the gift box or the shop. init builds the panel, onEnter adds the strip
 * and calls fillTable, which a derived layer can replace; what fillTable reads, such as m_giftId,
 * has to be set before that. Each cell keeps its choice as the button's user object and its item
 * id as its tag. A press reads the first, a picture that arrives later finds its cells by the
 * second.
 */
#include "Game/Goods/GiftBox/CGiftUseToGearLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/CLuaLevelupController.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// The path to a button runs cell, TagFrame, TagCellMenu, TagButton. The cells themselves are
// tagged with item ids instead.
enum Tag
{
    TagClose = 0,
    TagPanel = 1,
    TagButton = 2, ///< in a cell
    TagFrame = 3,
    TagCellMenu = 4,
    TagCloseMenu = 5
};

constexpr int cellsInView = 3;
constexpr const char* emptyCell = "panel_Whitebackplane0.png";

float cellSide()
{
    return adjusted(60);
}

/// A cell's picture with a copy of the icon.
Sprite* makeFace(const char* frame, Sprite* icon, uint8_t opacity)
{
    Sprite* const face = makeSprite(frame);
    if (!icon)
        return face;
    const Size& room = face->getContentSize();
    const Size& size = icon->getContentSize();
    // A node can have just one parent, but both faces of a button show the icon, so each gets a
    // copy and the icon passed in stays free.
    Sprite* const copy = Sprite::create(icon->getDisplayFrame());
    // Shrinks to fit but doesn't enlarge, then takes 0.1 off as a margin. An icon of 200 by 125 in
    // a room of 100 by 100 gives 0.5 - 0.1 = 0.4, that is 80 by 50; one that fits already is shown
    // at 0.9.
    copy->setScale(std::min({1.0f, room.width / size.width, room.height / size.height}) - 0.1f);
    copy->setPosition(room.width / 2, room.height / 2);
    copy->setOpacity(opacity);
    face->addChild(copy);
    return face;
}

// Works for cells built by createCell alone: no step of the path is checked for null.
MenuItemSprite* getButton(Node* cell)
{
    return static_cast<MenuItemSprite*>(cell->childByTag(TagFrame)->childByTag(TagCellMenu)->childByTag(TagButton));
}
}

CGiftUseToGearLayer* CGiftUseToGearLayer::create()
{
    return engine::make<CGiftUseToGearLayer>();
}

// Counterpart of what init loads.
CGiftUseToGearLayer::~CGiftUseToGearLayer()
{
    unloadTextureSheet("warehouse_panel.plist");
    unloadTexture("panel_black5.png");
}

bool CGiftUseToGearLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    loadTextureSheet("warehouse_panel.plist");
    const Size window = engine::Director::instance()->getWindowSize();
    addChild(MaskLayer::shade());

    Sprite* const panel = getApp()->getTextureManager()->spriteWithFileNameSafe("panel_black5.png");
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel, 0, TagPanel);
    // onEnter hangs the strip on getPanel, so this has to be set by then.
    setPanel(panel);
    const Size& size = panel->getContentSize();

    MenuItemSprite* const close =
        MenuItemSprite::create(makeSprite("button_close.png"), makeSprite("button_close_bl.png"), nullptr,
                               {this, &CGiftUseToGearLayer::onMenuPressed});
    // The cells' buttons share onMenuPressed; this tag is how it tells the close button from them.
    close->setTag(TagClose);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(close);
    menu->setPosition(0.96f * size.width, 0.95f * size.height);
    panel->addChild(menu, 0, TagCloseMenu);
    m_closeMenu = menu;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    engine::Label* const title = engine::Label::create(Zentik::localized("giftbox_use_to_gear_title"), font.fontFile,
                                                       static_cast<float>(font.size));
    title->setColor(font.color);
    title->setPosition(0.6f * size.width, 0.7f * size.height);
    panel->addChild(title);
    m_title = title;
    return true;
}

void CGiftUseToGearLayer::setTitle(const char* title)
{
    if (m_title && title)
        m_title->setString(title);
}

// Coming and going

void CGiftUseToGearLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Connected here and disconnected in onExit, so a finished download doesn't reach a layer that
    // has left the scene.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CGiftUseToGearLayer::internetImageReady);

    // Made anew at each entry, as onExit removes it.
    engine::ScrollView* const strip = engine::ScrollView::create();
    strip->setDirection(engine::ScrollDirection::Horizontal);
    strip->setPreTouchOrder(1); // else its buttons keep the finger that scrolls
    strip->setDelegate(this);
    strip->setAnchorPoint({0, 0});
    strip->setPosition(adjusted(90), adjusted(12.5f));
    strip->setViewSize({cellsInView * cellSide(), cellSide()});
    engine::NineSliceSprite* const shelf = makeNineSlice(emptyCell); // the panel's picture is no ground for others
    shelf->setContentSize({cellsInView * cellSide(), cellSide() - adjusted(4)});
    // The strip is placed by its lower left corner and the shelf by its middle, hence the added
    // halves.
    shelf->setPosition(strip->getPosition() + Point(strip->getViewSize().width / 2, cellSide() / 2));
    getPanel()->addChild(shelf);
    getPanel()->addChild(strip);
    m_strip = strip;
    // Needs m_strip, because showCells adds the cells to it.
    fillTable();

    // Until the panel has settled, nothing takes a touch but the panel itself.
    startTouches(this, true);
}

void CGiftUseToGearLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    if (m_strip)
        m_strip->removeFromParent();
    CBaseLayer::onExit();
}

// Claims the touch, and the empty handlers below let it pass without effect.
bool CGiftUseToGearLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void CGiftUseToGearLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CGiftUseToGearLayer::ccTouchEnded(engine::Touch*, engine::Event*) {}

void CGiftUseToGearLayer::ccTouchCancelled(engine::Touch*, engine::Event*) {}

// Tells a scroll from a tap, so a finger that lifts over a cell after scrolling doesn't choose it.
bool CGiftUseToGearLayer::isScrollMoved()
{
    return m_strip && m_strip->isScrollXMoved(true);
}

void CGiftUseToGearLayer::close()
{
    // The list takes touches again once this layer is gone. The parent has to be asked before
    // removeFromParent cuts the tie.
    if (const auto* const giftBox = dynamic_cast<CGiftBoxFreeGiftLayer*>(getParent()))
        giftBox->getGiftListViewImp()->setUserInteractionEnabled(true);
    // May drop the last reference to this layer, which is why the press handlers hold one of their
    // own.
    removeFromParent();
}

// The strip

void CGiftUseToGearLayer::fillGearList()
{
    std::vector<AreaBase*> targets;
    CGameMapHelper::getMaterialTargets(m_giftId, targets);
    engine::Array* const scripted = engine::Array::create();
    CLuaLevelupController::fillGearList(scripted, m_giftId);
    // assign replaces the old list, so a second entry doesn't show the areas twice.
    m_candidates.assign(targets.begin(), targets.end());
    // The cast isn't checked: the script side has to fill the array with AreaBase objects and
    // nothing else.
    for (engine::Object* const object : *scripted)
        m_candidates.emplace_back(static_cast<AreaBase*>(object));
}

void CGiftUseToGearLayer::fillTable()
{
    fillGearList();
    std::vector<Node*> cells;
    for (const engine::Ref<AreaBase>& candidate : m_candidates)
        cells.push_back(createCell(candidate.get()));
    showCells(cells);
}

void CGiftUseToGearLayer::showCells(const std::vector<Node*>& cells)
{
    const float side = cellSide();
    const int count = static_cast<int>(cells.size());
    // The content is at least as wide as the view, so that a few cells can be centred in it.
    m_strip->setContentSize({std::max(count, cellsInView) * side, side});
    // With a side of 60, one cell starts at (3 - 1) * 60 / 2 = 60 and two start at 30. From three
    // on they start at 0, and more than that can be scrolled.
    float x = count < cellsInView ? (cellsInView - count) * side / 2 : 0;
    for (Node* const cell : cells)
    {
        cell->setPosition(x, 0);
        m_strip->addChild(cell);
        x += side;
    }
    // Without cells a text fills the strip. It has no TagFrame child, which internetImageReady has
    // to allow for.
    if (!cells.empty())
        return;
    engine::Label* const empty =
        engine::Label::create(Zentik::localized("giftbox_use_to_gear_empty"),
                              CFontManager::shareFontManager()->getItemDescriptionFont().fontFile,
                              getApp()->getGraphicsContext()->adjustedFontSize(12));
    empty->setPosition(cellsInView * side / 2, side / 2);
    m_strip->addChild(empty);
}

Sprite* CGiftUseToGearLayer::loadIcon(int itemId)
{
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(itemId, false, "item", 3);
    // Null tells createCell that there is no picture yet; the cell then waits for
    // internetImageReady.
    return path ? Sprite::create(path) : nullptr;
}

Node* CGiftUseToGearLayer::createCell(AreaBase* area)
{
    const int itemId = area->getId();
    // A feature level-up takes its icon or name from its callback instead of the item's picture.
    if (!area->m_areaData->getBoolValue("is_feature_levelup"))
        return createCell(itemId, loadIcon(itemId), area);
    const auto* const feature = dynamic_cast<CLevelupDummyAreaBase*>(area);
    // If the cast fails or there is no callback, the cell is still made, with the blank picture
    // and no caption.
    const IFeatureLevelupCallback* const callback = feature ? feature->getFeatureLevelupCallback() : nullptr;
    const std::string icon = callback ? callback->getIconName() : "";
    constexpr const char* nothing = "blink.png"; // the name stands there
    // The blank picture is passed instead of null, because null would start the waiting animation
    // for an icon that isn't coming.
    Node* const cell = createCell(itemId, icon.empty() ? Sprite::create(nothing) : makeSprite(icon.c_str()), area);
    if (callback && icon.empty())
        addCaption(cell->childByTag(TagFrame), callback->getName(false),
                   CFontManager::shareFontManager()->getItemNameFont(12));
    return cell;
}

Node* CGiftUseToGearLayer::createCell(int itemId, Sprite* icon, engine::Object* choice)
{
    Node* const cell = engine::Node::create();
    // internetImageReady compares this tag with the id of the downloaded picture.
    cell->setTag(itemId);
    Sprite* const frame = makeSprite(emptyCell);
    // The cell takes the size of the pressed picture, with the frame in its middle, so that a
    // press doesn't spill over into the neighbours.
    const Size larger = makeSprite("panel_Whitebackplane0_0.png")->getContentSize();
    frame->setPosition(larger.width / 2, larger.height / 2);
    cell->setContentSize(larger);
    cell->addChild(frame, 0, TagFrame);

    // Made with one plain image; setIcon below puts in the real normal and pressed faces.
    MenuItemSprite* const button =
        MenuItemSprite::create(makeSprite(emptyCell), nullptr, nullptr, {this, &CGiftUseToGearLayer::onMenuPressed});
    button->setTag(TagButton);
    // The choice is an AreaBase here and an Integer in CGiftUseToCombineLayer, so each
    // onMenuPressed has to cast to its own kind.
    button->setUserObject(choice);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    const Size& room = frame->getContentSize();
    menu->setPosition(room.width / 2, room.height / 2);
    frame->addChild(menu, 0, TagCellMenu);

    if (!icon)
        FX::addWaittingAnimation(frame, room.width / 2, room.height / 2, 1, 1);
    // Comes last because setIcon finds the button through the tagged nodes added above.
    setIcon(cell, icon ? icon : getApp()->getTextureManager()->spriteWithFileNameSafe("test.png"));
    return cell;
}

// Replaces both faces, so it serves for a new cell as well as for one whose picture has just
// arrived.
void CGiftUseToGearLayer::setIcon(Node* cell, Sprite* icon)
{
    constexpr uint8_t pressedOpacity = 180;
    MenuItemSprite* const button = getButton(cell);
    button->setNormalImage(makeFace(emptyCell, icon, 255));
    Sprite* const pressed = makeFace("panel_Whitebackplane0_0.png", icon, pressedOpacity);
    const Size& size = button->getContentSize();
    const Size& larger = pressed->getContentSize();
    button->setSelectedImage(pressed);
    // Centres the pressed face on the button: 100 against 110 gives -5, so it sticks out by 5 on
    // each side.
    pressed->setPosition((size.width - larger.width) / 2, (size.height - larger.height) / 2);
}

void CGiftUseToGearLayer::internetImageReady(const char* file, const char* itemId, const char*)
{
    // A missing name, id or strip, or a file that gives no sprite, leaves the cells as they are.
    Sprite* const icon = file && itemId && m_strip ? Sprite::create(file) : nullptr;
    if (!icon)
        return;
    const int id = std::atoi(itemId);
    // The loop doesn't stop at the first match, because several areas can share an item id. One
    // icon does for all of them, as setIcon copies it.
    for (engine::Object* const child : *m_strip->getContainer()->getChildren())
    {
        auto* const cell = static_cast<Node*>(child);
        Node* const frame = cell->childByTag(TagFrame);
        // Skips the text of an empty strip, which has no frame, and cells of other items.
        if (!frame || cell->getTag() != id)
            continue;
        FX::delWaittingAnimation(frame);
        setIcon(cell, icon);
    }
}

// The choice

int CGiftUseToGearLayer::findGift() const
{
    return CGiftService::instance()->getIndexById(std::to_string(m_giftId));
}

void CGiftUseToGearLayer::onMenuPressed(engine::Object* sender)
{
    auto* const button = static_cast<Node*>(sender);
    if (button->getTag() == TagClose)
        return willClose();
    // Holds the area through the calls below, which may change the map. A button without an
    // AreaBase gives null and is ignored.
    const engine::Ref<AreaBase> target(dynamic_cast<AreaBase*>(button->getUserObject()));
    if (isScrollMoved() || !target)
        return;

    // Keeps this layer alive to the end, even if the gift box or the shop removes it during the
    // call.
    const engine::Ref<CGiftUseToGearLayer> self(this);
    if (m_isGiftBox)
    {
        // The gift may have been used up while the panel was open; the press then does nothing and
        // the panel stays.
        if (findGift() < 0)
            return;
        if (const auto* const giftBox = dynamic_cast<CGiftBoxFreeGiftLayer*>(getParent()))
            giftBox->getGiftListViewImp()->onUseToGearORFriendTreeConfirmed(std::to_string(m_giftId), target);
        else
            engine::reportAssertion(__FILE__, __func__, __LINE__, "not opened by the gift box");
    }
    else if (auto* const shop = dynamic_cast<ShopLayer*>(getParent()))
        shop->onBuyMaterial(m_giftId, target);
    else
        engine::reportAssertion(__FILE__, __func__, __LINE__, "not opened by the shop");
    // Reached after a wrong parent too: that is reported, but the panel doesn't stay open.
    close();
}

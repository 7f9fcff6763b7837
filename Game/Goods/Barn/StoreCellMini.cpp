/*
 * Draws a small barn tile with its icon, the number left in stock and, once some are chosen, a
 * frame, the chosen number and a cross that drops the choice. The tile stores no choice of its
 * own: a new number goes to the window through addSellProduct, and updateStatus reads it back with
 * getCurrSelectNum to redraw the parts. init must have built those parts before goods are set,
 * because updateStatus uses them unchecked.
 */
#include "Game/Goods/Barn/StoreCellMini.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Color3B;
using engine::Label;
using engine::MenuItemSprite;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int backgroundTag = 1;
constexpr int countTag = 2045;
constexpr Color3B darkBrown{153, 51, 0};

// The background hangs from its top left corner, so places on the tile have a negative y. With a
// tile of 100 by 100 and adjusted(13) giving 13, the icon sits at (36, -52).
Point iconPlace(const Size& tile)
{
    return {0.36f * tile.width, adjusted(13) - 0.65f * tile.height};
}

Point countPlace(const Size& tile)
{
    return {0.36f * tile.width, adjusted(6) - tile.height};
}
}

StoreCellMini* StoreCellMini::create(StoreLayer* window)
{
    StoreCellMini* const cell = engine::make<StoreCellMini>();
    if (cell)
        cell->setStoreLayer(window);
    return cell;
}

StoreCellMini::StoreCellMini()
{
    m_isClassical = false;
}

bool StoreCellMini::init()
{
    if (!TableViewCell::init())
        return false;
    Sprite* const background = makeSprite("barn_panel6.png");
    const bool isPad = getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad;
    background->setAnchorPoint({0, 1});
    background->setPosition(-adjusted(3), adjusted(isPad ? 4.4f : 3));
    addChild(background, 0, backgroundTag);
    m_background = background;
    const Size size = background->getContentSize();
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    setIgnoreAnchor(true);

    Sprite* const badge = makeSprite("barn_panel5.png");
    badge->setPosition(countPlace(size));
    addChild(badge, 1);

    MenuItemSprite* const cancel =
        MenuItemSprite::create(makeSprite("barn_button_cancel.png"), makeSprite("barn_button_cancel.png"),
                               makeSprite("barn_button_cancel.png"), {this, &StoreCellMini::onMenuCancelSelect});
    menuItemSelected(cancel);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(cancel);
    menu->setPosition(0, adjusted(11) - 0.3f * size.height);
    addChild(menu, 100);
    m_cancelMenu = menu;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    Label* const count = Label::create("0", font.fontFile, static_cast<float>(font.size));
    count->setColor(darkBrown);
    count->setPosition(countPlace(size));
    addChild(count, 2, countTag);
    m_countLabel = count;
    Label* const selected = Label::create("88888", font.fontFile, static_cast<float>(font.size));
    selected->setAnchorPoint({1, 0.5f});
    selected->setPosition(0.89f * size.width, menu->getPositionY());
    addChild(selected, 100);
    m_selectedLabel = selected;

    // Runs last because it needs the parts made above; it also replaces the text 88888.
    updateStatus();
    return true;
}

void StoreCellMini::setStoreData(ProduceData* goods)
{
    m_produceData = goods;
    updateStatus();
}

void StoreCellMini::updateCountLabel(int count)
{
    // Of 10 in the barn with 3 chosen, the tile shows 7.
    m_countLabel->setString(std::to_string(count - getCurrSelectNum()));
}

void StoreCellMini::updateStatus()
{
    if (m_produceData)
        updateCountLabel(m_produceData->getNum());
    const int chosen = getCurrSelectNum();
    m_cancelMenu->setVisible(chosen);
    m_background->setVisible(chosen);
    m_selectedLabel->setVisible(chosen);
    m_selectedLabel->setString(std::to_string(chosen));
}

void StoreCellMini::setIconImage(const char* path)
{
    Sprite* const icon = path ? Sprite::create(path) : nullptr;
    if (!icon)
        return;
    const Size& picture = icon->getContentSize();
    const float side = adjusted(30);
    // The shorter side is scaled to fit and the longer one may reach beyond it: with a side of 30,
    // a picture of 60 by 90 gets the scale 0.5 and becomes 30 by 45.
    icon->setScale(side / (picture.width > picture.height ? picture.height : picture.width));
    icon->setPosition(iconPlace(getContentSize()));
    addChild(icon, 3);
    m_icon = icon;
    removeWaittingIcon();
}

void StoreCellMini::addWaittingIcon()
{
    const Point place = iconPlace(getContentSize());
    FX::addWaittingAnimation(this, place.x, place.y, 1, 3);
}

void StoreCellMini::removeWaittingIcon()
{
    FX::delWaittingAnimation(this);
}

// Choosing how many to sell

void StoreCellMini::setSelectNumAndUpdateStatue(int count, bool light)
{
    if (!m_produceData || !m_storeLayer)
        return;
    // A request above the stock chooses none rather than all: 12 out of 10 becomes 0. The window
    // must have the number before either branch redraws, since the tiles show what is stored
    // there.
    m_storeLayer->addSellProduct(m_produceData, count > m_produceData->getNum() ? 0 : count);
    if (light)
    {
        updateStatus();
        m_storeLayer->lightUpdateSelect();
    }
    else
        m_storeLayer->updateSelect(false);
}

void StoreCellMini::sellNumAndUpdateStatue(int count)
{
    if (m_produceData && m_storeLayer && count <= m_produceData->getNum())
        m_storeLayer->sellItems(m_produceData, count);
}

void StoreCellMini::onMenuCancelSelect(engine::Object*)
{
    setSelectNumAndUpdateStatue(0, false);
}

// Touches

bool StoreCellMini::isTouched(const engine::Point& point)
{
    // The background is a child of the tile, so its box is in the tile's own space and the point
    // must be converted first.
    return m_background && m_background->getBoundingBox().contains(convertToNodeSpace(point));
}

bool StoreCellMini::isCrossTouched(engine::Touch* touch) const
{
    // The menu is hidden when nothing is chosen and must then not catch touches. Its first child
    // is the cross, the one item init adds.
    return m_cancelMenu->isVisible() &&
           containsTouchLocation(touch, static_cast<engine::Node*>(m_cancelMenu->getChildren()->first()));
}

void StoreCellMini::onTouchBegin(const engine::Point& point)
{
    if (m_icon && isTouched(point))
        m_icon->setColor({100, 100, 100});
}

void StoreCellMini::onTouchEnd(const engine::Point&)
{
    // Not tied to the touched place, so that the icon turns bright again when the finger has left
    // the tile.
    if (m_icon)
        m_icon->setColor({255, 255, 255});
}

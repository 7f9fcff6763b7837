/*
 * Builds a strip of icons for the ways to add neighbours, with one invisible menu item across it
 * that opens the add-neighbour panel. The constructor just stores the title options; makeInstance
 * loads the sheets, reads the layout and fills the method area, so a dock made without create
 * stays empty until makeInstance is called. The icons themselves don't react, and the handler
 * doesn't ask which was tapped.
 */
#include "Game/Players/Neighbours/Adding/AddNeighborDock.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
enum Area : int
{
    AreaTitle = 1,
    AreaMethods = 2
};
}

AddNeighborDock* AddNeighborDock::create(bool showTitle, bool colorTitle)
{
    auto* const dock = new AddNeighborDock(showTitle, colorTitle);
    return engine::autoreleased(dock, dock->makeInstance());
}

AddNeighborDock::AddNeighborDock(bool showTitle, bool colorTitle) : m_showsTitle(showTitle), m_colorsTitle(colorTitle)
{
}

AddNeighborDock::~AddNeighborDock()
{
    for (const char* const sheet : {"neighbourAddDock", "menu"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
}

AddNeighborDock* AddNeighborDock::makeInstance()
{
    // Loaded before the layout and the icons, so the frames in these sheets are there when they
    // are asked for.
    for (const char* const sheet : {"neighbourAddDock.plist", "menu.plist"})
        getApp()->getTextureManager()->loadTextureSheet(sheet);
    Node* const root =
        init() ? getApp()->getLayoutManager()->loadCCBILayout("neighbor2.ccbi", this, nullptr, true) : nullptr;
    m_methodHolder = root ? root->childByTag(AreaMethods) : nullptr;
    // Without the method area there is nothing to fill, and null tells create that building
    // failed. A missing title area only drops the title.
    if (!m_methodHolder)
        return nullptr;
    addChild(root);
    setContentSize(root->getContentSize());

    if (Node* const title = m_showsTitle ? root->childByTag(AreaTitle) : nullptr)
    {
        CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
        if (!m_colorsTitle)
            font.color = {255, 255, 255};
        addCaption(title, Zentik::localized("neighbor_add_dock_title"), font);
    }
    initMethodCell();
    return this;
}

void AddNeighborDock::initMethodCell()
{
    constexpr int wholeDockTag = 10666;
    const Size size = m_methodHolder->getContentSize();
    const std::vector<AddNeighborPlace> places = placeAddNeighborMethods(size.width);
    const float scale = places.size() == 3 ? 0.6f : 1;
    m_methodHolder->setScale(scale);
    for (const AddNeighborPlace& place : places)
    {
        Node* const cell = createMethodCell(*place.info);
        // Undoes the holder's scale, so a squeezed holder brings the icons closer together without
        // making them smaller.
        cell->setScale(1 / scale);
        cell->setPosition(place.x, size.height / 2);
        m_methodHolder->addChild(cell);
    }

    // Wherever the dock is tapped, it opens the same panel.
    Node* const nothing = Node::create();
    // An empty node as the item's picture draws nothing but gives the item the size of the whole
    // area to tap.
    nothing->setContentSize(size);
    engine::MenuItemSprite* const item =
        engine::MenuItemSprite::create(nothing, nullptr, nullptr, {this, &AddNeighborDock::onMenuPressed});
    item->setPosition(size.width / 2, size.height / 2);
    engine::Menu* const menu = engine::Menu::create();
    menu->setContentSize(size);
    // Needed for the anchor to count in placing the menu, so that its middle meets the area's
    // middle.
    menu->setIgnoreAnchor(false);
    menu->setAnchorPoint({0.5f, 0.5f});
    menu->setPosition(size.width / 2, size.height / 2);
    menu->addChild(item);
    m_methodHolder->addChild(menu, 0, wholeDockTag);
}

Node* AddNeighborDock::createMethodCell(const AddNeighborInfo& info)
{
    const float side = getApp()->getGraphicsContext()->adjustedScale(60);
    const float iconSide = getApp()->getGraphicsContext()->adjustedScale(45);
    Node* const cell = Node::create();
    cell->setContentSize({side, side});
    cell->setAnchorPoint({0.5f, 0.5f});
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(info.iconFrame);
    const Size size = icon->getContentSize();
    // The smaller ratio makes the whole icon fit without distortion: at an icon side of 45, a 90
    // by 60 frame gets 0.5 and shows as 45 by 30.
    icon->setScale(std::min(iconSide / size.width, iconSide / size.height));
    icon->setPosition(side / 2, side / 2);
    cell->addChild(icon);
    return cell;
}

void AddNeighborDock::onMenuPressed(engine::Object*)
{
    GameScene::sharedInstance()->showAddNeighborLayer();
}

/*
 * Shows the road warnings in a window with a scrolling list, where a row's button moves the camera
 * to the place concerned and closes the window. The warnings sit in a list shared by all windows
 * and filled through static calls, so it can change with or without a window open. init loads the
 * layout and sets up the table, which then asks for its cells; each WarningMsgCell fills a copy of
 * the layout's row. Closing normally runs an animation first, and the window is removed when that
 * ends.
 */
#include "Game/Farm/Map/Roads/RoadsEditWarningUI.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "engine-additions/NodeClone.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
constexpr engine::Color3B brown{153, 51, 0};

/// Nodes of the layout.
namespace Tag
{
// Numbers may repeat, as with mask and title, because they are looked up under different parents.
constexpr int mask = 1;
constexpr int body = 0;
constexpr int title = 1;
constexpr int row = 2;
constexpr int closeMenu = 3;
constexpr int close = 30;
constexpr int table = 4;
constexpr int rowText = 21;
constexpr int rowMenu = 22;
constexpr int rowButton = 220;
}

const char* textOf(RoadsWarningType type)
{
    // Gives keys for localized, not finished text. NpcIsolated is served by the default, so a new
    // type without a case would show its text.
    switch (type)
    {
    case HelipadNotConnected:
        return "helipad_not_connected";
    case PetHouseNotConnected:
        return "pethouse_not_connected";
    case PetHouseHelipadNotJoined:
        return "pet_heli_not_connected";
    case PetIsolated:
        return "pet_isolated_tip";
    default:
        return "npc_isolated_tip";
    }
}

/// What the warning is about; null when it is nothing in particular.
Node* placeOf(RoadsWarningType type)
{
    // Looked up afresh at each call, so a row doesn't hold on to a node that may leave the map.
    // PetHouseHelipadNotJoined falls to the default and gets null, which matches the button that
    // initCell hides for it.
    GameMap* const map = mapOnScreen();
    switch (type)
    {
    case HelipadNotConnected:
        return map ? map->getSpecifiedIndexObjects(0, RoadPieces::helipadId) : nullptr;
    case PetHouseNotConnected:
        return map ? map->getSpecifiedIndexObjects(0, RoadPieces::petHouseId) : nullptr;
    case PetIsolated:
        return RoadController::sharedInstance()->getIsolatedPetNode();
    case NpcIsolated:
        return RoadController::sharedInstance()->getIsolatedNpcNode();
    default:
        return nullptr;
    }
}

CFontManager::fontConfig brownFont(CFontManager::fontConfig font, float size)
{
    font.size = CFontManager::shareFontManager()->getFontSize(size);
    font.color = brown;
    return font;
}
}

void RoadsEditWarningUI::addWarningType(RoadsWarningType type)
{
    // Keeps a type from being listed twice. Adding it again moves it to the end, which the table
    // shows first.
    removeWarningType(type);
    m_vecWarnings.push_back(type);
}

void RoadsEditWarningUI::removeWarningType(RoadsWarningType type)
{
    std::erase(m_vecWarnings, type);
}

RoadsEditWarningUI* RoadsEditWarningUI::create()
{
    return engine::make<RoadsEditWarningUI>();
}

bool RoadsEditWarningUI::init()
{
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        Node::init() ? getApp()->getLayoutManager()->loadCCBILayout("Warning.ccbi", this, &animations, true) : nullptr;
    m_body = root ? root->childByTag(Tag::body) : nullptr;
    // The body is required; the row, the close button and the table area may be absent from the
    // layout.
    if (!m_body)
        return false;
    m_animations = animations;
    // Needed for closing: completedAnimationSequenceNamed removes the window after the "close"
    // sequence.
    if (m_animations)
        m_animations->setDelegate(this);
    // The negative order puts the mask behind the panel.
    addChild(MaskLayer::create(), -1, Tag::mask);
    const Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);

    // This row is just the pattern for cloneEmptyNode, which makes its copies visible again.
    if (Node* const row = m_body->childByTag(Tag::row))
        row->setVisible(false);
    const Node* const menu = m_body->childByTag(Tag::closeMenu);
    if (auto* const close = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(Tag::close)) : nullptr)
        close->setTarget({this, &RoadsEditWarningUI::onMenuPressed});
    addCaption(m_body->childByTag(Tag::title), Zentik::localized("road_warning_title"),
               brownFont(CFontManager::shareFontManager()->getPanelTitleFont(28, false), 16));

    Node* const area = m_body->childByTag(Tag::table);
    // Without a place for the table the window still opens, with its title but no list.
    if (!area)
        return true;
    m_table = engine::TableView::create(this, area->getContentSize());
    m_table->setTableDelegate(this);
    m_table->setDirection(engine::ScrollDirection::Vertical);
    m_table->setFillOrder(engine::FillOrder::TopDown);
    m_table->setupIndicators(true, {255, 251, 229, 200});
    m_table->setHorizontalIndicator(false);
    m_table->setPosition(0, 0);
    area->addChild(m_table);
    m_table->reloadData();
    return true;
}

void RoadsEditWarningUI::onEnter()
{
    Node::onEnter();
    addToInspector();
}

void RoadsEditWarningUI::onExit()
{
    removeFromInspector();
    // An animation that ends later must not call back into a window that has left the scene.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    Node::onExit();
}

bool RoadsEditWarningUI::respondToBackBtn()
{
    closePanel();
    return true;
}

void RoadsEditWarningUI::closePanel()
{
    // The mask starts to close together with the panel. With animations the window lives on until
    // the sequence ends; without them it goes at once, so callers shouldn't use it after this
    // call.
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(Tag::mask)))
        mask->willClose();
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("close");
    else
        removeFromParent();
}

void RoadsEditWarningUI::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences end here too and must leave the window in place. A null name counts as
    // empty, since a string_view can't be made from null.
    if (std::string_view(name ? name : "") == "close")
        removeFromParent();
}

void RoadsEditWarningUI::onMenuPressed(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (button && button->getTag() == Tag::close)
        closePanel();
}

// Rows

Node* RoadsEditWarningUI::cloneEmptyNode()
{
    // Null without a body or a copy, which makes the cell's initCell fail.
    Node* const row = m_body ? NodeClone::cloneNodes(m_body->childByTag(Tag::row)) : nullptr;
    if (!row)
        return nullptr;
    row->setVisible(true);
    row->setPosition(0, 0);
    return row;
}

unsigned RoadsEditWarningUI::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(m_vecWarnings.size());
}

Size RoadsEditWarningUI::cellSizeForTable(engine::TableView*)
{
    return {hud::adjusted(315), hud::adjusted(47)};
}

engine::TableViewCell* RoadsEditWarningUI::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // The newest warning comes first: of three, index 0 shows element 2. The bound is checked
    // because the shared list may have shrunk since the table asked for its count.
    return index < m_vecWarnings.size() ? WarningMsgCell::create(m_vecWarnings[m_vecWarnings.size() - 1 - index], this)
                                        : nullptr;
}

WarningMsgCell* WarningMsgCell::create(RoadsWarningType type, RoadsEditWarningUI* window)
{
    auto* const cell = new WarningMsgCell;
    // Both fields must be set before initCell, which takes the row from the window and the text
    // from the type.
    cell->m_type = type;
    cell->m_window = window;
    return engine::autoreleased(cell, cell->initCell());
}

bool WarningMsgCell::initCell()
{
    Node* const row = m_window ? m_window->cloneEmptyNode() : nullptr;
    if (!row)
        return false;
    const Size size = row->getContentSize();
    row->setPosition(size.width / 2, size.height / 2);
    addChild(row);
    const Node* const menu = row->childByTag(Tag::rowMenu);
    if (auto* const button = menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(Tag::rowButton)) : nullptr)
    {
        button->setTarget({this, &WarningMsgCell::onMenuPressed});
        // That warning concerns two buildings, so there is no single place to go to.
        button->setVisible(m_type != PetHouseHelipadNotJoined);
        addCaption(button, Zentik::localized("task_plow"), CFontManager::shareFontManager()->getButtonFont(13));
    }
    addCaption(row->childByTag(Tag::rowText), Zentik::localized(textOf(m_type)),
               brownFont(CFontManager::shareFontManager()->getItemDescriptionFont(), 13),
               engine::HorizontalAlignment::Left);
    return true;
}

void WarningMsgCell::onMenuPressed(engine::Object*)
{
    // If the place is gone by now, the press just closes the window.
    if (Node* const place = placeOf(m_type))
        sceneMoveToNode(place, 0.5f, 0.5f, 0.5f, 0);
    if (m_window)
        m_window->closePanel();
}

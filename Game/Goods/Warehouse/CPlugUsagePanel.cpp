/*
 * Shows where the pieces of one item are in use: how many stand free on the ground, how many are
 * attached to bases, and a scrolling grid of those bases. init counts the pieces first, because
 * the captions and the grid read the totals. A tap on a cell finds its base again by the object id
 * kept as the cell's tag. Showing and closing follow the "open" and "close" animations, whose ends
 * call afterShow and close.
 */
#include "Game/Goods/Warehouse/CPlugUsagePanel.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
void addIcon(Node* holder, int itemId)
{
    // A null holder is skipped, so callers can pass on nodes without a check.
    if (!holder)
        return;
    const Size& size = holder->getContentSize();
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(size.width / 2, size.height / 2);
    holder->addChild(icon);
}
}

CPlugUsagePanel* CPlugUsagePanel::create(int itemId)
{
    auto* const panel = new CPlugUsagePanel(itemId);
    return engine::autoreleased(panel, panel->init());
}

CPlugUsagePanel::CPlugUsagePanel(int itemId) : itemId(itemId) {}

CPlugUsagePanel::~CPlugUsagePanel() = default;

bool CPlugUsagePanel::init()
{
    if (!CPanel::init())
        return false;
    const Size window = engine::Director::instance()->getWindowSize();
    setIgnoreAnchor(false);
    setAnchorPoint({0.5f, 0.5f});
    setPosition(window.width / 2, window.height / 2);
    addChild(MaskLayer::node());
    // Loading the layout fills m_nodes through onAssignCCBMemberVariable, so it must come before
    // the texts and the grid.
    if (!addPanelLayout(*this, "warehouse_panel01.ccbi", m_animations, false))
        return false;
    getItemCount();
    // An item without store data gets no texts, yet the grid is still built and the panel still
    // opens.
    if (GlobalData::instance()->getStoreData(itemId))
    {
        initTitle();
        initOnMapInfo();
        initCombineInfo();
    }
    initBaseScrollView();
    return true;
}

void CPlugUsagePanel::getItemCount()
{
    std::vector<AreaBase*> pieces;
    CGameMapHelper::getAreasById(itemId, pieces);
    for (AreaBase* const piece : pieces)
    {
        // Pieces lying in a warehouse have another place type and count in neither total.
        if (piece->m_areaData->getPlaceType() != placeOnGround)
            continue;
        if (!piece->isObjectAttached())
        {
            ++freeCount;
            continue;
        }
        ++attachedCount;
        // One entry for each attached piece, so a base with two of them appears twice in the grid.
        baseOids.push_back(controllers()->getCombineController()->getBaseItemOid(piece->getObjectId()));
    }
}

// Texts

void CPlugUsagePanel::initTitle()
{
    addCaption(m_nodes.get("textNode1"), Zentik::localized("warehouse_plug_occupied"),
               CFontManager::shareFontManager()->getBodyTextFont(true));
}

void CPlugUsagePanel::initOnMapInfo()
{
    addCount("iconNode1", "countNode1", "textNode2", "warehouse_plug_ground", freeCount);
}

void CPlugUsagePanel::initCombineInfo()
{
    addCount("iconNode2", "countNode2", "textNode3", "warehouse_plug_base", attachedCount);
}

// Fills one row of the panel: icon, number and a sentence. The text argument is a localization key
// that has the count put into it.
void CPlugUsagePanel::addCount(const char* iconNode, const char* countNode, const char* textNode, const char* text,
                               int count)
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    addIcon(m_nodes.get(iconNode), itemId);
    addCaption(m_nodes.get(countNode), "x" + std::to_string(count), fonts->getSubStatNumberFont());
    addCaption(m_nodes.get(textNode), getApp()->getLocalizationManager()->getStringWithInt(text, count),
               fonts->getBodyTextFont(false), engine::HorizontalAlignment::Left);
}

// The bases

void CPlugUsagePanel::initBaseScrollView()
{
    constexpr int columns = 3;
    Node* const holder = m_nodes.get("scrollNode");
    Node* const cellTemplate = m_nodes.get("cellTemplate");
    // The template is only a pattern to copy, so it is hidden even when there are no bases to
    // show.
    if (cellTemplate)
        cellTemplate->setVisible(false);
    // Without a scroll view ccTouchBegan accepts no touches.
    if (baseOids.empty() || !holder || !cellTemplate)
        return;
    const Size& view = holder->getContentSize();
    const Size& cell = cellTemplate->getContentSize();
    engine::ScrollView* const scroll = engine::ScrollView::create(view);
    scroll->setDirection(engine::ScrollDirection::Vertical);
    holder->addChild(scroll);
    m_scrollView = scroll;

    // Rounds up: 7 bases give (7 + 2) / 3 = 3 rows. The tenth of a cell added below leaves a small
    // margin.
    const int rows = (static_cast<int>(baseOids.size()) + columns - 1) / columns;
    const float needed = (static_cast<float>(rows) + 0.1f) * cell.height;
    scroll->setTouchEnabled(needed >= view.height);
    // Never lower than the view, because rows are placed from the top down and a few of them would
    // otherwise sit at the bottom.
    const float height = std::max(needed, view.height);
    scroll->setContentSize({view.width, height});
    // The y axis points up, so the smallest offset is the one that shows the first row.
    scroll->setContentOffset(scroll->getMinContainerOffset());

    // Spreads the spare width over the columns: a view of 330 with cells of 100 gives 30 / 3 + 100
    // = 110, so cells start at 0, 110 and 220.
    const float step = (view.width - columns * cell.width) / columns + cell.width;
    for (int i = 0; i < static_cast<int>(baseOids.size()); ++i)
    {
        const int oid = baseOids[static_cast<size_t>(i)];
        AreaBase* const base = CGameMapHelper::getAreaByObjId(oid);
        // The index still moves on, so a base that is not found leaves a gap in the grid.
        if (!base)
            continue;
        Node* const copy = makeBaseCell(cellTemplate, *base);
        // With cells 100 high and a height of 310, the first row lies at 310 - 105 = 205 and the
        // third at 310 - 305 = 5.
        copy->setPosition(step * static_cast<float>(i % columns),
                          height - (static_cast<float>(i / columns) + 1.05f) * cell.height);
        // The tag carries the object id, which ccTouchEnded reads to find the base.
        scroll->addChild(copy, 0, oid);
    }
}

Node* CPlugUsagePanel::makeBaseCell(Node* cellTemplate, AreaBase& base)
{
    constexpr int nameTag = 0;
    constexpr int iconTag = 1;
    constexpr int textSize = 12;
    Node* const cell = MObjectUtils::copyCCNode(cellTemplate);
    // The template is hidden by now, so the copy is shown explicitly.
    cell->setVisible(true);
    addCaption(cell->childByTag(nameTag), base.m_areaData->getName(),
               CFontManager::shareFontManager()->getItemNameFont(textSize));
    addIcon(cell->childByTag(iconTag), base.getId());
    return cell;
}

// Touches: a tap on a base leads to it

bool CPlugUsagePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // A second finger is refused while the first is still down.
    if (!m_scrollView || m_isTouching)
        return false;
    m_isTouching = true;
    m_hasMoved = false;
    return true;
}

void CPlugUsagePanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any movement makes the touch a drag, and ccTouchEnded then opens nothing.
    m_hasMoved = true;
}

void CPlugUsagePanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_isTouching = false;
    // Cells scrolled out of view must not answer, so the tap has to lie inside the visible
    // rectangle.
    if (m_hasMoved || !m_scrollView || !m_scrollView->getViewRect().contains(touch->getLocation()))
        return;
    for (engine::Object* const object : *m_scrollView->getContainer()->getChildren())
    {
        auto* const cell = static_cast<Node*>(object);
        // The base is looked up afresh, since it may have gone after the grid was built; the tap
        // then does nothing.
        AreaBase* const base =
            containsTouchLocation(touch, cell) ? CGameMapHelper::getAreaByObjId(cell->getTag()) : nullptr;
        if (base)
            return GameScene::sharedInstance()->showFocusAreaBaseLayer(base, 0);
    }
}

void CPlugUsagePanel::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // Without this reset ccTouchBegan would refuse all later touches.
    m_isTouching = false;
}

// Coming and going

void CPlugUsagePanel::onEnter()
{
    CPanel::onEnter();
    startTouches(this, false);
    // Set before the animation starts, as its end has to be reported for afterShow to run.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void CPlugUsagePanel::onExit()
{
    stopTouches(this);
    // Keeps the animations from calling a panel that has left the scene.
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
}

void CPlugUsagePanel::onMenuItemClose(engine::Object*)
{
    // Ignored until the panel has been shown, and again once it is closing, so "close" runs only
    // once.
    if (!hasShowed() || willBeClosed())
        return;
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
}

bool CPlugUsagePanel::respondToBackBtn()
{
    // Takes the same way as the close button; the key counts as handled even if closing was
    // ignored.
    onMenuItemClose(nullptr);
    return true;
}

void CPlugUsagePanel::completedAnimationSequenceNamed(const char* name)
{
    // A string_view must not be built from null, so a missing name becomes an empty one and
    // matches neither sequence.
    const std::string_view sequence = name ? name : "";
    if (sequence == "open")
        afterShow();
    else if (sequence == "close")
        close();
}

engine::MenuHandler CPlugUsagePanel::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Only the close button is bound; other names get an empty handler.
    if (target == this && std::string_view(name) == "onMenuItemClose")
        return {this, &CPlugUsagePanel::onMenuItemClose};
    return {};
}

bool CPlugUsagePanel::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

/*
 * Shows the lifted objects as a horizontal strip of cells, one per item id, beside a vertical list
 * of category tabs. Opening it collects the categories present and picks a tab, then
 * refreshTemporyUI reads that category's records from the editor into m_cells. A tap on a cell
 * hands its item to the editor as a floating object; a turn of the tabs rebuilds the cells. The
 * cells point to nodes that the strip owns, so m_cells has entries only while m_strip exists, and
 * refresh relies on that.
 */
#include "Game/Farm/Map/Editor/MapEditPanel.h"

#include "Engine/Input/Touch.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Editor/GameMapEditTypeCell.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Node;
using engine::Ref;
using engine::Size;
using engine::Sprite;
using Zentik::localized;
using namespace MapEditor;

namespace
{
// Nodes of the layout
constexpr int areaPanel = 131;
constexpr int nameHolder = 132;
constexpr int cellTemplate = 133;
// Of a cell
constexpr int selectedMark = 1332;
constexpr int unusedMark = 1333;
constexpr int developmentMark = 1334;
constexpr int collectionMark = 1335;
constexpr int iconHolder = 1336;
constexpr int countHolder = 1337;

// Nodes that come in code
constexpr int tabHighlight = 21;
constexpr int titleTag = 22;
constexpr int countTag = 15547;
constexpr int iconTag = 54265;
constexpr int guideHand = 20161122;

// The offsets are built on three: setTemporyTypeSelected adds 2 and tableViewDidEndMoving adds 1
// to reach the middle row, so they have to change along with this.
constexpr int visibleTabs = 3;
constexpr engine::Color3B green{0, 102, 0};

/// By category. The names are also keys and parts of picture names.
constexpr const char* tabNames[] = {"All",   "Farming",   "Trees",       "Animals",
                                    "Gears", "Buildings", "Decorations", "Special"};

engine::Label* makeLabel(const std::string& text, float size)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const label = engine::Label::create(text, font.fontFile, adjusted(size));
    label->setColor(green);
    return label;
}

void show(Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}
}

// Opening and closing

void MapEditPanel::showTemporyArea(int category)
{
    // The strip may be open already, when just another category is wanted. Then nothing is
    // animated or lifted again.
    if (!m_isStripShown)
    {
        m_animations->runAnimationsForSequenceNamed("anim1");
        m_lift = adjusted(85);
        moveControls();
    }
    // The tabs come first, as they settle m_selectedCategory, by which refreshTemporyUI asks for
    // records.
    initTemporyTypeView(category);
    refreshTemporyUI();
    m_isStripShown = true;
    LandscapeDispManager::sharedInstance()->setSpecialPos(true);
}

void MapEditPanel::hideTemporyArea()
{
    if (std::exchange(m_isStripShown, false))
    {
        m_animations->runAnimationsForSequenceNamed("open");
        m_lift = 0;
        moveControls();
        // The cells go before the strip, because they point to its children. With m_cells empty,
        // refresh has nothing to loop over and doesn't reach the null m_strip.
        m_cells.clear();
        if (const Ref<engine::ScrollView> strip = std::exchange(m_strip, nullptr))
            strip->removeFromParent();
        updateTemporySelect(0);
        setMainButtonEnabled(true, saveButton);
    }
    LandscapeDispManager::sharedInstance()->setSpecialPos(false);
}

// Tabs

float MapEditPanel::tabWidth() const
{
    return adjusted(60);
}

float MapEditPanel::tabHeight() const
{
    return adjusted(25);
}

void MapEditPanel::collectCategories()
{
    std::vector<AreaData*> records;
    if (m_editor)
        m_editor->getTemporaryAreaBases(records, MapEditCategoryAll);
    // The first entry is preset, so m_categories has at least one tab even with nothing lifted. A
    // tab is a position in m_categories, not a category: records of types 2 and 6 give {0, 2, 6},
    // so category 6 is tab 2. Types have to be valid indexes of tabNames.
    bool isPresent[std::size(tabNames)] = {true};
    for (const AreaData* const record : records)
        isPresent[m_editor->getMapAreaBaseType(record->getId())] = true;
    m_categories.clear();
    for (size_t i = 0; i < std::size(tabNames); ++i)
        if (isPresent[i])
            m_categories.push_back(static_cast<int>(i));
}

void MapEditPanel::initTemporyTypeView(int category)
{
    collectCategories();
    // An index can stand for another category now, so the cached cells can't be kept.
    m_tabs.clear();
    addTypeList();
    // The first tab, once chosen, stays chosen whatever category is asked for. If the category has
    // no tab, the old index stays and is clamped later.
    const auto found = std::find(m_categories.begin(), m_categories.end(), category);
    if (m_selectedTab != 0 && found != m_categories.end())
        m_selectedTab = static_cast<int>(found - m_categories.begin());
    // The member becomes -1 while its value is passed on. Otherwise setTemporyTypeSelected would
    // find the tab unchanged and return before it marked the new cells and set the title.
    setTemporyTypeSelected(std::exchange(m_selectedTab, -1), false);
}

void MapEditPanel::addTypeList()
{
    Node* const panel = find(areaPanel);
    if (!panel)
        return;
    if (m_typeList)
        m_typeList->removeFromParent();
    // Added just once and left at mid-height, while the list scrolls over it. After the turn by 90
    // degrees, the X scale acts on its height and the Y scale on its width.
    if (!panel->childByTag(tabHighlight))
    {
        Sprite* const highlight = getApp()->getTextureManager()->spriteWithFrameNameSafe("select_panel2.png");
        highlight->setPosition(tabWidth() / 2, panel->getContentSize().height / 2);
        highlight->setRotation(90);
        highlight->setScaleX(0.4f);
        highlight->setScaleY(2.5f);
        highlight->setOpacity(120);
        panel->addChild(highlight, 0, tabHighlight);
    }
    const Size window(std::trunc(tabWidth()), tabHeight() * visibleTabs);
    m_typeList = engine::TableView::create(this, window);
    m_typeList->setTableDelegate(this);
    m_typeList->setTouchPriority(0, true);
    m_typeList->setDirection(engine::ScrollDirection::Vertical);
    m_typeList->setFillOrder(engine::FillOrder::TopDown);
    m_typeList->setPosition(0, 0);
    m_typeList->reloadData();
    panel->addChild(m_typeList, 1);
}

// Scrolls even when the tab is unchanged, so that a drag which ends between two tabs snaps into
// place. For 8 tabs the lowest offset is 3 - 8 = -5 tab heights, with tab 0 at the top. Tab 4 gets
// 4 - 8 + 2 = -2, three rows further, so tab 3 is at the top and tab 4 in the middle. Tab 0 gets
// -6, which leaves an empty row above it.
void MapEditPanel::setTemporyTypeSelected(int tab, bool animated)
{
    const int count = static_cast<int>(m_categories.size());
    const int chosen = std::clamp(tab, 0, count - 1);
    // In the middle of the three that show.
    if (m_typeList)
        m_typeList->setContentOffset({0, tabHeight() * static_cast<float>(chosen - count + 2)}, animated);
    if (std::exchange(m_selectedTab, chosen) == chosen)
        return;
    m_selectedCategory = m_categories[static_cast<size_t>(chosen)];
    for (const auto& [index, cell] : m_tabs)
        cell->setIsSelected(index == chosen, count);
    Node* const panel = find(areaPanel);
    if (!panel)
        return;
    panel->removeChildByTag(titleTag);
    const char* const key = m_selectedCategory == MapEditCategoryAll ? "barn_tab1" : tabNames[m_selectedCategory];
    engine::Label* const title = makeLabel("-" + std::string(localized(key)) + "-", 14);
    title->setAnchorPoint({0, 1});
    title->setPosition(tabWidth(), panel->getContentSize().height);
    panel->addChild(title, 2, titleTag);
}

Size MapEditPanel::cellSizeForTable(engine::TableView*)
{
    return {tabWidth(), tabHeight()};
}

unsigned MapEditPanel::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(m_categories.size());
}

engine::TableViewCell* MapEditPanel::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    if (index >= m_categories.size())
        return nullptr;
    const int tab = static_cast<int>(index);
    // Each tab's cell is made once and kept here, where setTemporyTypeSelected can reach it to
    // change its look.
    Ref<GameMapEditTypeCell>& cell = m_tabs[tab];
    if (!cell)
    {
        cell = Ref<GameMapEditTypeCell>::adopt(
            new GameMapEditTypeCell(tabNames[m_categories[index]], 0, cellSizeForTable(table)));
        cell->setIndex(tab);
        cell->setIsSelected(tab == m_selectedTab, static_cast<int>(m_categories.size()));
    }
    return cell;
}

/// The player has turned to another kind of objects.
void MapEditPanel::chooseTab(int tab)
{
    // Kept because the next call changes m_selectedTab. The strip goes back to its start only for
    // a new tab, while the selection is dropped in either case.
    const int before = m_selectedTab;
    setTemporyTypeSelected(tab, true);
    updateTemporySelect(0);
    refreshTemporyUI();
    if (m_strip && m_selectedTab != before)
        m_strip->setContentOffset({});
}

void MapEditPanel::tableCellTouched(engine::TableView*, engine::TableViewCell* cell)
{
    playClick();
    if (const auto* const tab = dynamic_cast<GameMapEditTypeCell*>(cell))
        chooseTab(tab->getIndex());
}

void MapEditPanel::tableViewDidEndMoving(engine::TableView* table)
{
    // Reverses the offset of setTemporyTypeSelected: the distance from the lowest offset gives the
    // top row, and the chosen tab is the one after it. With 8 tabs of height 25 and an offset of
    // -55, it is 70 above -125, which rounds to row 3 and picks tab 4. A pull far beyond the first
    // tab gives 0 instead of a negative index.
    const float fromTop = table->getContentOffset().y - table->getMinContainerOffset().y;
    const int top = static_cast<int>(std::lround(fromTop / tabHeight()));
    chooseTab(top < -1 ? 0 : std::min(top + 1, static_cast<int>(m_tabs.size()) - 1));
}

// The strip

void MapEditPanel::addStrip()
{
    auto* const panel = dynamic_cast<engine::NineSliceSprite*>(find(areaPanel));
    if (!panel || m_strip)
        return;
    const float height = panel->getContentSize().height;
    panel->setPreferredSize({engine::Director::instance()->getWindowSize().width, height});
    m_strip = engine::ScrollView::create({panel->getContentSize().width - tabWidth(), height});
    m_strip->setTouchPriority(0, true);
    m_strip->setTouchEnabled(true);
    m_strip->setDirection(engine::ScrollDirection::Horizontal);
    m_strip->setPosition(tabWidth() - adjusted(5), 0);
    panel->addChild(m_strip);
}

/// Only what is in sight is drawn, and gets its icon, which may be a file to read.
void MapEditPanel::refresh()
{
    // A cell's place in the view is its position plus the scroll offset. At an offset of -100, a
    // cell 60 wide at 50 spans -50 to 10 and shows, but one at 30 ends at -10 and is hidden.
    // hasIcon is set even if the picture has yet to come, as internetImageReady can add it later.
    for (auto& [itemId, cell] : m_cells)
    {
        const float left = cell.node->getPositionX() + m_strip->getContentOffset().x;
        const bool isInSight = left < m_strip->getViewSize().width && left + cell.node->getContentSize().width > 0;
        cell.node->setVisible(isInSight);
        if (isInSight && !std::exchange(cell.hasIcon, true))
            addIcon(itemId);
    }
}

void MapEditPanel::refreshTemporyUI()
{
    std::vector<AreaData*> records;
    if (m_editor)
        m_editor->getTemporaryAreaBases(records, m_selectedCategory);
    setMainButtonEnabled(
        records.empty() || !m_editor->isInCurrentMirror() || m_editor->isLoadingCollisionCheckEditMode(), saveButton);
    if (!records.empty())
        addStrip();
    if (!m_strip)
        return;
    // The cells are rebuilt, but their nodes are reused. If 3, 5 and 9 were shown and the records
    // are 5, 5 and 12, then 5 keeps its node with a count of 2, 12 gets a new one, and 3 and 9
    // stay in former and are removed.
    std::map<int, tempCellNodeInfo> former = std::exchange(m_cells, {});
    for (const AreaData* const record : records)
        if (const auto found = m_cells.find(record->getId()); found != m_cells.end())
            ++found->second.count;
        else
            addCell(record->getId(), former);
    for (const auto& [itemId, cell] : former)
        cell.node->removeFromParent();
    if (records.empty())
        return;
    float width = 0;
    for (auto& [itemId, cell] : m_cells)
    {
        describeCell(cell);
        width += cell.node->getContentSize().width;
    }
    m_strip->setContentSize({width, m_strip->getViewSize().height});
    const float window = m_strip->getViewSize().width;
    constexpr float scrollSeconds = 0.3f;
    // Fewer cells can leave a gap at the right end. With a window of 400, cells of 490 in all and
    // an offset of -150, they end at 340, so the strip glides to 400 - 490 = -90.
    if (width > window && width + m_strip->getContentOffset().x < window)
        m_strip->setContentOffsetInDuration({window - width, 0}, scrollSeconds);
}

Node* MapEditPanel::getNewTempCell()
{
    return GameUtil::deepCopyFromNode(find(cellTemplate));
}

/// After each placed object most cells stay as they were.
void MapEditPanel::addCell(int itemId, std::map<int, tempCellNodeInfo>& former)
{
    tempCellNodeInfo cell;
    if (const auto known = former.extract(itemId))
    {
        // Brings shownCount and hasIcon along, so an unchanged count isn't drawn again and the
        // icon isn't loaded again.
        cell = known.mapped();
        cell.node->removeChildByTag(guideHand);
        show(cell.node->childByTag(selectedMark), false);
    }
    else
    {
        cell.node = getNewTempCell();
        if (!cell.node)
            return;
        cell.node->setAnchorPoint({});
        m_strip->addChild(cell.node);
    }
    cell.count = 1;
    cell.itemId = itemId;
    cell.isSelected = false;
    const Size size = cell.node->getContentSize();
    // This item isn't in m_cells yet, so the size is the number of cells to its left: the third
    // one stands at two widths.
    cell.node->setPosition(size.width * static_cast<float>(m_cells.size()), size.height * 0.18f);
    m_cells[itemId] = cell;
}

void MapEditPanel::addIcon(int itemId)
{
    constexpr int soil = 1;
    if (itemId == soil)
        return addImageToTempCell(QMUtils::getAvailableResourcePath("1/soil_1.png").c_str(), itemId);
    addImageToTempCell(getApp()->getResourceManager()->loadResourceForItemIcon(itemId, true), itemId);
}

void MapEditPanel::describeCell(tempCellNodeInfo& cell)
{
    // A new cell has a shownCount of 0 and a count of at least 1, so its first pass fills it;
    // later ones only follow a changed count.
    if (std::exchange(cell.shownCount, cell.count) == cell.count)
        return;
    if (Node* const holder = cell.node->childByTag(countHolder))
    {
        engine::Label* const count = makeLabel("x" + std::to_string(cell.count), 13);
        count->setAnchorPoint({1, 0.5f});
        count->setPosition(middleOf(*holder));
        holder->removeChildByTag(countTag);
        holder->addChild(count, 0, countTag);
    }
    show(cell.node->childByTag(collectionMark),
         controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(cell.itemId));
    if (const StoreData* const item = GlobalData::instance()->getStoreData(cell.itemId))
    {
        show(cell.node->childByTag(developmentMark), item->getMaxUpDevPoint() > 0);
        show(cell.node->childByTag(unusedMark), false);
    }
}

void MapEditPanel::addImageToTempCell(const char* path, int itemId)
{
    // Looked up by id, because a picture may arrive through internetImageReady after its cell is
    // gone. It is then dropped.
    const auto found = m_cells.find(itemId);
    Node* const holder = found == m_cells.end() ? nullptr : found->second.node->childByTag(iconHolder);
    if (!holder)
        return;
    holder->removeChildByTag(iconTag);
    const Size size = holder->getContentSize();
    // Without a path the waiting animation shows until a later call brings one.
    if (!path || !*path)
    {
        FX::addWaittingAnimation(holder, size.width / 2, size.height / 2, size.width / adjusted(65));
        return;
    }
    FX::delWaittingAnimation(holder);
    Sprite* const icon = Sprite::create(path);
    if (!icon)
        return;
    // Fits the picture to the holder's width: 100 wide in a holder of 50 is scaled by 0.5. The
    // minimum of 1 avoids a division by zero.
    icon->setScale(size.width / std::max(1.0f, icon->getContentSize().width));
    icon->setPosition(middleOf(*holder));
    holder->addChild(icon, 0, iconTag);
}

void MapEditPanel::internetImageReady(const char* path, const char* itemId, const char*)
{
    if (path && itemId)
        addImageToTempCell(path, std::atoi(itemId));
}

// Touches

bool MapEditPanel::onTouchTemporyArea(engine::Touch* touch)
{
    if (!m_isStripShown || !m_strip || !m_strip->getViewRect().contains(touch->getLocation()))
        return false;
    for (auto& [itemId, cell] : m_cells)
        if (containsTouchLocation(touch, cell.node))
        {
            playClick();
            selectCell(cell);
            return true;
        }
    for (auto& [itemId, cell] : m_cells)
    {
        cell.isSelected = false;
        show(cell.node->childByTag(selectedMark), false);
    }
    return false;
}

void MapEditPanel::selectCell(tempCellNodeInfo& chosen)
{
    constexpr engine::Color3B premium{90, 197, 255};
    constexpr engine::Color3B usual{126, 255, 0};
    const int itemId = chosen.itemId;
    const bool isSelected = !chosen.isSelected;
    chosen.node->removeChildByTag(guideHand);
    for (auto& [otherId, cell] : m_cells)
    {
        cell.isSelected = isSelected && otherId == itemId;
        show(cell.node->childByTag(selectedMark), cell.isSelected);
    }
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (auto* const mark = dynamic_cast<Sprite*>(chosen.node->childByTag(selectedMark)); mark && item)
        mark->setColor(item->getRpPrice() >= 1 ? premium : usual);
    updateTemporySelect(itemId);
    // Keeps the editor alive through both calls. Neither chosen nor m_cells is used after them, so
    // the editor may have the strip rebuilt meanwhile.
    const Ref<GameMapEditLayer> editor(m_editor.get());
    if (itemId == 0 || !editor)
        return;
    editor->setDragSelectMode(MapEditMode::Normal);
    editor->addFloatingObject(itemId);
}

void MapEditPanel::updateTemporySelect(int itemId)
{
    constexpr int inFront = 100;
    Node* const holder = find(nameHolder);
    if (!holder)
        return;
    holder->setZOrder(inFront);
    holder->removeAllChildren();
    m_selectedItemId = itemId;
    const StoreData* const item = itemId == 0 ? nullptr : GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    engine::Label* const name = engine::Label::create(item->getName(), font.fontFile, static_cast<float>(font.size));
    name->setAnchorPoint({0.5f, 1});
    name->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height);
    name->setColor({155, 75, 15});
    holder->addChild(name);
}

void MapEditPanel::playTouchGuideAnimation()
{
    // The map is ordered by id, while positions follow the records, so the leftmost cell has to be
    // searched for. The hand's tag lets selectCell and addCell take it off again.
    const auto first = std::min_element(m_cells.begin(), m_cells.end(),
                                        [](const auto& a, const auto& b)
                                        { return a.second.node->getPositionX() < b.second.node->getPositionX(); });
    if (first == m_cells.end())
        return;
    Node& cell = *first->second.node;
    GuideHand* const hand = GuideHand::create();
    cell.addChild(hand, BIGGER_ZORDER, guideHand);
    hand->pointAt(middleOf(cell), GuideHand::Direction::Up);
}

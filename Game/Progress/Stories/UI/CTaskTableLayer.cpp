/*
 * Builds and takes down the HUD's column of story icons. A reload throws the whole column away:
 * setupTableView works out how many rows fit, puts the special cells on this layer and the normal
 * ones into a clipped scroll view, then slides them out from the anchor. Icons are drawn late,
 * when scrolling brings them near. Arrows and the place for the guides follow once the list has
 * come to rest, since they are measured from final positions. Marks from resetNewTasks and
 * resetSubTaskCompleted show at the next build, so they must be set before reload.
 */
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskTableViewCell.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cmath>

using engine::MoveTo;
using engine::Point;

namespace
{
constexpr float cellScale = 0.85f;
constexpr float moveSeconds = 0.2f;
constexpr float restOfARow = 0.08f; ///< the list is a little higher than its rows
constexpr int upArrowTag = 50;
constexpr int downArrowTag = 51;
constexpr int collapseTag = 52;
constexpr int firstListZOrder = 100;

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

float cellWidth()
{
    return graphics().adjustedX(50 * cellScale);
}

// 56 * 0.85 = 47.6 units before the screen's own scale. Rows, positions and scroll offsets are
// reckoned in it, so addCell must give its cells the same 56.
float rowHeight()
{
    return graphics().adjustedScale(56 * cellScale);
}

float roundedCorner()
{
    return graphics().adjustedScale(static_cast<float>(graphics().getScreenRoundedRectangleOffset()));
}

/// Cut off above and below alone: what its cells say stands beside them.
class TaskList : public engine::ScrollView
{
public:
    // The strip is worked out at each draw because the list moves while it slides out. Push and
    // pop must stay paired, or the cut would reach what is drawn next.
    void visit() override
    {
        const Point corner = convertToWorldSpace({});
        const engine::Rect rows(0, corner.y, engine::Director::instance()->getWindowSize().width, getViewSize().height);
        setViewTouchRect(rows);
        engine::gl::pushScissor(rows);
        ScrollView::visit();
        engine::gl::popScissor();
    }
};

std::set<int> asSet(const std::vector<int>& ids)
{
    return {ids.begin(), ids.end()};
}

/// How many columns there are, for the last one lets go of their sheets. When farms change places, there are two.
int columns = 0;

void moveTo(engine::Node* node, const Point& start, const Point& end, bool animated)
{
    node->setPosition(animated ? start : end);
    if (animated)
        node->runAction(MoveTo::create(moveSeconds, end));
}
}

// Takes stock of the subtasks already finished, so that the first ring of a running story doesn't
// take old progress for new.
CTaskTableLayer::CTaskTableLayer(const Point& point, float height)
    : m_anchor(point.x, point.y - 0.65f * rowHeight()), m_maxHeight(height)
{
    ++columns;
    getApp()->getTextureManager()->loadTextureSheet("ProgressBar.plist");
    setCanAddToBatch(false);
    for (const StoryData& story : CTaskService::instance()->getCurrStories())
        setCompletedSubTask(story.id);
}

CTaskTableLayer::~CTaskTableLayer()
{
    removeScrollView();
    // While farms change places the count goes from 2 to 1 and the sheets stay for the new column.
    // The cells load easterCountDown for their labels of days left.
    if (--columns > 0)
        return;
    for (const char* const sheet : {"ProgressBar", "easterCountDown"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
}

// Both countdowns stop first, and setupCell starts them again for a story that needs them, so one
// whose story has gone stays off. A collapsed column makes no cells and leaves them off too.
void CTaskTableLayer::reload()
{
    CTaskService::instance()->stopTimeMachineCountting();
    CTaskService::instance()->stopStarrySkyCountting();
    setupTableView(true);

    CTLMissionController* const missions = controllers()->getTLMissionController();
    const bool hasMissions = missions->getContext()->countAvailableLimitedStory() > 0;
    if (!hasMissions)
        missions->stopCounting();
    else if (!m_hasStartedMissions)
    {
        m_hasStartedMissions = true;
        missions->startCounting();
    }
}

void CTaskTableLayer::reloadOnScreen()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    if (hud->getTaskTableLayer())
        hud->getTaskTableLayer()->reload();
    hud->updateTaskCount();
}

// Collapsing animates first and clears the column at the end; expanding builds it straight away.
// Setting the same value again doesn't restart the animation.
void CTaskTableLayer::setVisiblity(Visibility visibility)
{
    if (visibility == m_visibility)
        return;
    m_visibility = visibility;
    if (visibility == VisibilityCollapse)
        startCollapseAnimation();
    else
        setupTableView(true);
}

// Replaces the earlier marks instead of adding to them. A mark lasts until its story is tapped or
// the column has collapsed, while the wish to scroll is used up by the next list.
void CTaskTableLayer::resetNewTasks(const std::vector<int>& storyIds)
{
    m_newStories = asSet(storyIds);
    m_highlight = Highlight::New;
}

void CTaskTableLayer::resetSubTaskCompleted(const std::vector<int>& storyIds)
{
    m_progressedStories = asSet(storyIds);
    m_highlight = Highlight::Progressed;
}

void CTaskTableLayer::allCellProgressBarAction()
{
    for (const auto& cell : m_cells)
        cell->progressBarAniForEntering();
}

int CTaskTableLayer::getCellCount() const
{
    return m_scrollView ? static_cast<int>(m_cells.size()) : 0;
}

CTaskTableViewCell* CTaskTableLayer::getCell(int index) const
{
    return index >= 0 && index < getCellCount() ? m_cells[static_cast<size_t>(index)].get() : nullptr;
}

int CTaskTableLayer::countCompletedSubTask(const std::string& storyId) const
{
    const auto found = m_completedSubTasks.find(storyId);
    return found == m_completedSubTasks.end() ? -1 : found->second;
}

void CTaskTableLayer::setCompletedSubTask(const std::string& storyId)
{
    int total = 0;
    m_completedSubTasks[storyId] = CTaskService::instance()->getFinishedSubTaskNum(std::atoi(storyId.c_str()), total);
}

// The marks are forgotten, so the next build gives the cell its plain state.
void CTaskTableLayer::onCellTapped(CTaskTableViewCell* cell)
{
    m_newStories.erase(cell->getTaskId());
    m_progressedStories.erase(cell->getTaskId());
}

engine::ScrollView* CTaskTableLayer::getScrollView() const
{
    return m_scrollView.get();
}

void CTaskTableLayer::setVisible(bool visible)
{
    Layer::setVisible(visible);
    if (m_scrollView)
        m_scrollView->setVisible(visible);
}

void CTaskTableLayer::scrollViewDidScroll(engine::ScrollView*)
{
    drawCellsInSight();
    if (!m_scrollView || !m_upArrow || !m_downArrow)
        return;
    // With 10 stories and 4 rows in sight the offset runs from -6 rows at the top to 0 at the
    // bottom. The up arrow shows from -5.5 on, and the down arrow goes once the offset is above
    // -0.5.
    const float offset = m_scrollView->getContentOffset().y;
    const float half = 0.5f * rowHeight();
    const bool isAtBottom = -offset < half;
    m_downArrow->setVisible(!isAtBottom);
    m_upArrow->setVisible(isAtBottom || offset >= m_scrollView->getMinContainerOffset().y + half);
}

void CTaskTableLayer::setupTableView(bool animated)
{
    // Stops the pending end of a collapse. It would otherwise wipe the marks of a column expanded
    // in the meantime and build it a second time.
    stopActionsByTag(collapseTag);
    removeScrollView();
    if (!animated)
    {
        m_newStories.clear();
        m_progressedStories.clear();
    }
    m_upArrow = nullptr;
    m_downArrow = nullptr;
    removeAllChildren();
    m_cells.clear();
    if (m_visibility == VisibilityCollapse)
        return;

    HUDLayer* const hud = hudOnScreen();
    m_hudOffset = hud ? hud->getHudLayerOffsetY() : 0;
    CTLMissionContext* const missions = controllers()->getTLMissionController()->getContext();
    const std::vector<int> order = missions->reorderStorys();
    std::vector<StoryData> normal;
    missions->normalStorys(normal);
    m_normalCount = static_cast<int>(normal.size());
    // The special stories must come first in the order, since addCell tells them apart by place
    // alone.
    m_specialCount = static_cast<int>(order.size()) - m_normalCount;
    const int rows = static_cast<int>(std::floor((hud ? hud->spaceForTaskList() : m_maxHeight) / rowHeight()));
    // Reward buttons and special cells take their rows first. With 7 rows, 1 button and 2 special
    // cells, 4 are left: of 6 normal stories 4 show and 2 are scrolled to. When no row is left the
    // list still gets one, unless it has no stories.
    const int rowsLeft = rows - (hud ? hud->getRewardButtonNum() : 0) - m_specialCount;
    m_visibleCount = std::min(m_normalCount, std::max(1, rowsLeft));

    // The extra 0.08 is in the view and the content alike, so the way to scroll is a whole number
    // of rows: 10 stories with 4 in sight give 6.
    const float height = rowHeight() * (static_cast<float>(m_visibleCount) + restOfARow);
    m_scrollView = engine::make<TaskList>();
    m_scrollView->setTouchPriority(0, true); // Its cells get their touches all the same, the farm doesn't.
    m_scrollView->setDelegate(this);
    m_scrollView->setDirection(engine::ScrollDirection::Vertical);
    m_scrollView->setViewSize({cellWidth(), height});
    m_scrollView->setContentSize({cellWidth(), rowHeight() * (static_cast<float>(m_normalCount) + restOfARow)});
    m_scrollView->setClippingToBounds(false);
    m_scrollView->setBounceable(false);
    addChild(m_scrollView.get());

    for (const int taskIndex : order)
        addCell(taskIndex, animated);
    setTableViewPosAndAction(animated);
}

// The place is the number of cells made before, so the order of calls decides where a cell goes.
// Special cells hang on this layer and don't scroll. List cells are placed from the top of the
// content: the first half a row down, the third 2.5 rows. Animated cells start together, 0.3 of a
// row down.
void CTaskTableLayer::addCell(int taskIndex, bool animated)
{
    const int place = static_cast<int>(m_cells.size());
    const bool isSpecial = place < m_specialCount;
    CTaskTableViewCell* const cell = CTaskTableViewCell::create();
    cell->setScale(cellScale);
    cell->setContentSize({graphics().adjustedX(50), graphics().adjustedScale(56)});
    cell->setAnchorPoint({});
    cell->setIsLimitedStoryCell(isSpecial);
    m_cells.emplace_back(cell);
    if (isSpecial)
    {
        const float top = m_anchor.y - m_hudOffset;
        addChild(cell, -1);
        moveTo(cell, {m_anchor.x, top - 0.3f * rowHeight()},
               {m_anchor.x + roundedCorner(), top - (static_cast<float>(place) + 0.5f) * rowHeight()}, animated);
    }
    else
    {
        const float contentHeight = m_scrollView->getContentSize().height;
        const float row = static_cast<float>(place - m_specialCount) + 0.5f;
        // The falling z order lets a cell lie over the ones below it in the list.
        m_scrollView->addChild(cell, firstListZOrder - place, 0);
        moveTo(cell, {0.5f * cellWidth(), contentHeight - 0.3f * rowHeight()},
               {0.5f * cellWidth(), contentHeight - row * rowHeight()}, animated);
    }
    setupCell(cell, taskIndex);
}

void CTaskTableLayer::setupCell(CTaskTableViewCell* cell, int taskIndex)
{
    cell->setTableLayer(this);
    // The index must be that of a running story and be set before the id is read, because the cell
    // gets its id from it.
    cell->setTaskIndex(taskIndex);
    const int id = cell->getTaskId();
    CTaskService* const tasks = CTaskService::instance();
    if (tasks->getStoryData(id)->isTimeMachineStory())
        tasks->startTimeMachineCountting();
    if (tasks->getStoryData(id)->isStarrySkyStory())
        tasks->startStarrySkyCountting();
    // A story in both sets shows its progress, not that it is new.
    cell->setState(m_progressedStories.contains(id) ? TaskCellStateProgress
                   : m_newStories.contains(id)      ? TaskCellStateNew
                                                    : TaskCellStateNone);
}

/// The column is made anew with each step of a story. Most of a long one is never scrolled to, and each icon is a file.
void CTaskTableLayer::drawCellsInSight()
{
    if (!m_scrollView || m_cells.empty())
        return;
    // The height scrolled out above the view. With 2 special cells, 10 normal ones, 4 in sight and
    // an offset of -3.5 rows, 6 - 3.5 = 2.5 rows are hidden, so places 4 to 9 are drawn.
    const float hidden =
        m_scrollView->getContentSize().height - m_scrollView->getViewSize().height + m_scrollView->getContentOffset().y;
    const int first = m_specialCount + static_cast<int>(std::floor(hidden / rowHeight()));
    // One row is to spare, so rounding of the hidden height can't leave a visible cell undrawn.
    const int last = first + m_visibleCount + 1;
    for (int place = 0; place < static_cast<int>(m_cells.size()); ++place)
        if (place < m_specialCount || (place >= first && place <= last))
            m_cells[static_cast<size_t>(place)]->drawOnce();
}

void CTaskTableLayer::setTableViewPosAndAction(bool animated)
{
    const bool isAllVisible = m_visibleCount == m_normalCount;
    const float x = m_anchor.x - 0.5f * cellWidth() + roundedCorner();
    // The list's position is its lower edge, so its height is taken off to put its top at the
    // anchor. It comes to rest below the special cells, 9 units lower if the upper arrow needs
    // room.
    const float closed = m_anchor.y - m_hudOffset - m_scrollView->getViewSize().height;
    const float roomForArrow = isAllVisible ? 0 : graphics().adjustedScale(9);
    const Point end(x, closed - rowHeight() * static_cast<float>(m_specialCount) - roomForArrow);
    m_scrollView->setPosition(animated ? Point(x, closed) : end);
    // The arrows take their place from the list's own, so they must wait for the end of the slide.
    if (animated)
        m_scrollView->runAction(engine::Sequence::create(
            {MoveTo::create(moveSeconds, end), engine::CallFunction::create({this, &CTaskTableLayer::comeToRest})}));
    else
        comeToRest();

    // A list that scrolls begins at its top, which is the smallest offset, until a marked story
    // moves it.
    m_scrollView->setContentOffset(
        {0, isAllVisible ? m_scrollView->getMaxContainerOffset().y : m_scrollView->getMinContainerOffset().y});
    if (!isAllVisible)
        scrollToHighlight();
    m_highlight = Highlight::None;
    drawCellsInSight();
}

/// The first marked story goes to the top of the list.
void CTaskTableLayer::scrollToHighlight()
{
    const TaskCellState wanted = m_highlight == Highlight::New          ? TaskCellStateNew
                                 : m_highlight == Highlight::Progressed ? TaskCellStateProgress
                                                                        : TaskCellStateNone;
    const auto first = m_cells.begin() + m_specialCount;
    const auto found = std::find_if(first, m_cells.end(), [=](const auto& cell) { return cell->getState() == wanted; });
    // Without a highlight the wanted state is the plain one, which would match the first unmarked
    // cell, so it is ruled out.
    if (wanted == TaskCellStateNone || found == m_cells.end())
        return;
    // Counts the found row too. With 10 stories and 4 in sight, the third has 8 rows from itself
    // down: 4.08 - 8 = -3.92 rows. The ninth would give 2.08 and is held at 0, the bottom.
    const float rowsBelow = static_cast<float>(m_cells.end() - found);
    const float offset = m_scrollView->getViewSize().height - rowHeight() * rowsBelow;
    m_scrollView->setContentOffset(
        {0, std::trunc(std::min(0.f, std::max(m_scrollView->getMinContainerOffset().y, offset)))});
}

void CTaskTableLayer::comeToRest()
{
    addArrow();
    if (m_cells.empty())
        return;
    // After a scroll to a marked story the first cell may still be undrawn, and without an icon it
    // has no place to give to the guides.
    m_cells.front()->drawOnce();
    m_cells.front()->showPlaceToGuides();
}

void CTaskTableLayer::addArrow()
{
    if (m_visibleCount >= m_normalCount || !m_scrollView)
        return;
    constexpr float scale = 0.7f;
    const auto add = [&](int tag, float y)
    {
        engine::Sprite* const arrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_quest.png");
        arrow->setPosition(m_anchor.x + roundedCorner(), y);
        arrow->setScale(scale);
        arrow->setVisible(false);
        addChild(arrow, firstListZOrder, tag);
        return arrow;
    };
    const float top = m_anchor.y - m_hudOffset - rowHeight() * static_cast<float>(m_specialCount);
    m_upArrow = add(upArrowTag, top - graphics().adjustedScale(3));
    // The barn's button may begin right below the list.
    HUDLayer* const hud = hudOnScreen();
    const engine::Node* const barn = hud ? hud->getBtnOnHud(HUDTag::barn) : nullptr;
    const float lowest = barn ? barn->getBoundingBox().maxY() + graphics().adjustedScale(4) : 0;
    m_downArrow = add(downArrowTag, std::max(lowest, m_scrollView->getPosition().y - graphics().adjustedScale(6)));
    m_upArrow->setScaleY(-scale);
    // Both arrows are made hidden; this call decides which of them show.
    scrollViewDidScroll(m_scrollView.get());
}

// Sends the cells back to where addCell lets them start and the list back up. With nothing to
// move, the column is cleared at once.
void CTaskTableLayer::startCollapseAnimation()
{
    if (m_cells.empty() || !m_scrollView)
        return finishCollapse();
    const float top = m_anchor.y - m_hudOffset;
    const float contentHeight = m_scrollView->getContentSize().height;
    int place = 0;
    for (const auto& cell : m_cells)
    {
        const bool isSpecial = place++ < m_specialCount;
        cell->clearState();
        cell->runAction(
            MoveTo::create(moveSeconds, isSpecial ? Point(m_anchor.x, top - 0.3f * rowHeight())
                                                  : Point(0.5f * cellWidth(), contentHeight - 0.3f * rowHeight())));
    }
    m_scrollView->runAction(
        MoveTo::create(moveSeconds, {m_anchor.x - 0.5f * cellWidth(), top - m_scrollView->getViewSize().height}));
    // The wait runs on this layer under a tag, so that setupTableView can stop it if the column is
    // built again before it ends.
    auto* const end = engine::Sequence::create(
        {engine::Delay::create(moveSeconds), engine::CallFunction::create({this, &CTaskTableLayer::finishCollapse})});
    end->setTag(collapseTag);
    runAction(end);
}

void CTaskTableLayer::finishCollapse()
{
    setupTableView(false);
}

void CTaskTableLayer::removeScrollView()
{
    if (!m_scrollView)
        return;
    // Cut before the list is let go, so that a list still held elsewhere can't call a column that
    // is gone.
    m_scrollView->setDelegate(nullptr);
    m_scrollView->removeFromParent();
    m_scrollView = nullptr;
}

#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"

#include <map>
#include <set>
#include <string>
#include <vector>

namespace engine
{
class Sprite;
}

class CTaskTableViewCell;

/// Whether the task column shows its stories.
enum Visibility : int
{
    VisibilityExpand = 0,
    VisibilityCollapse = 1
};

/// The column of story icons on the HUD: missions, then stories that end with time, then all others in a list.
class CTaskTableLayer : public engine::Layer, public engine::ScrollViewDelegate, public engine::has_slots
{
public:
    /// Collapsed at first. The height is what it may fill while there is no HUD.
    CTaskTableLayer(const engine::Point& point, float height);
    ~CTaskTableLayer() override;

    void reload();
    /// The column of the farm's HUD and the number of its stories, if there is one.
    static void reloadOnScreen();
    Visibility getVisibility() const { return m_visibility; }
    void setVisiblity(Visibility visibility);
    /// The next reload marks these stories and brings the first into sight.
    void resetNewTasks(const std::vector<int>& storyIds);
    void resetSubTaskCompleted(const std::vector<int>& storyIds);
    void allCellProgressBarAction();

    int getCellCount() const;
    /// May be null.
    CTaskTableViewCell* getCell(int index) const;
    /// How many subtasks of a story were complete when last counted; -1 for an unknown one.
    int countCompletedSubTask(const std::string& storyId) const;
    void setCompletedSubTask(const std::string& storyId);
    void onCellTapped(CTaskTableViewCell* cell);
    /// Null while nothing is shown.
    engine::ScrollView* getScrollView() const;

    void setVisible(bool visible) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView*) override {}

protected:
    void setupTableView(bool animated);
    void setupCell(CTaskTableViewCell* cell, int taskIndex);
    void setTableViewPosAndAction(bool animated);
    void drawCellsInSight();
    void comeToRest();
    void addArrow();
    void startCollapseAnimation();

private:
    /// What the next list brings into sight.
    enum class Highlight
    {
        None,
        Progressed,
        New
    };

    void addCell(int taskIndex, bool animated);
    void scrollToHighlight();
    void finishCollapse();
    void removeScrollView();

    engine::Point m_anchor;
    float m_maxHeight;
    float m_hudOffset = 0; ///< how far the HUD's own buttons move the column down
    Visibility m_visibility = VisibilityCollapse;
    Highlight m_highlight = Highlight::None;
    bool m_hasStartedMissions = false;

    std::vector<engine::Ref<CTaskTableViewCell>> m_cells;
    int m_specialCount = 0; ///< cells above the list
    int m_normalCount = 0;
    int m_visibleCount = 0; ///< normal cells that show without scrolling
    engine::Ref<engine::ScrollView> m_scrollView;
    engine::Ref<engine::Sprite> m_upArrow;
    engine::Ref<engine::Sprite> m_downArrow;

    std::set<int> m_newStories;
    std::set<int> m_progressedStories;
    std::map<std::string, int> m_completedSubTasks; ///< by story, as last shown
};

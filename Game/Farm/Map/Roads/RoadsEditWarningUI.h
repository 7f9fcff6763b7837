#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

#include <vector>

/// What can be wrong with the farm's roads.
enum RoadsWarningType : int
{
    HelipadNotConnected = 1,
    PetHouseNotConnected = 2,
    PetHouseHelipadNotJoined = 3,
    PetIsolated = 4,
    NpcIsolated = 5
};

/// The window that lists what is wrong with the farm's roads.
class RoadsEditWarningUI : public engine::Node,
                           public engine::AnimationDelegate,
                           public engine::TableViewDataSource,
                           public engine::TableViewDelegate,
                           public CActionToSysBar
{
public:
    /// Each type stands in the list once. The last one added shows first.
    static void addWarningType(RoadsWarningType type);
    static void removeWarningType(RoadsWarningType type);
    static void clearWarningType() { m_vecWarnings.clear(); }
    static bool hasWaring() { return !m_vecWarnings.empty(); }

    static RoadsEditWarningUI* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void closePanel();
    /// A copy of the layout's row.
    engine::Node* cloneEmptyNode();

    void completedAnimationSequenceNamed(const char* name) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}

protected:
    void onMenuPressed(engine::Object* sender);

    static inline std::vector<RoadsWarningType> m_vecWarnings;

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::TableView> m_table;
    engine::Weak<engine::Node> m_body; ///< of the layout
};

/// One warning, with a button that leads to the place.
class WarningMsgCell : public engine::TableViewCell, public engine::has_slots
{
public:
    static WarningMsgCell* create(RoadsWarningType type, RoadsEditWarningUI* window);
    bool initCell();

protected:
    void onMenuPressed(engine::Object* sender);

    RoadsWarningType m_type = HelipadNotConnected;
    engine::Weak<RoadsEditWarningUI> m_window;
};

#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Goods/Warehouse/WarehouseCell.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Scroll/ScrollViewDelegateEx.h"

#include <array>
#include <string>
#include <vector>

class StoreData;

namespace engine
{
class Label;
class MenuItem;
}

/// The window in which the player browses the four warehouses.
class WarehousePanelLayer : public Zentik::CPanel,
                            public engine::AnimationDelegate,
                            public engine::MemberAssigner,
                            public engine::SelectorResolver,
                            public engine::TableViewDataSource,
                            public ScrollViewDelegateEx
{
public:
    /// The side tabs. The decoration warehouse has the first three: all, decorations and upgraders.
    enum mainWarhouseType : int
    {
        WarehouseTabAll = 0,
        WarehouseTabAnimals = 1,
        WarehouseTabGears = 2,
        WarehouseTabCollectables = 3,
        WarehouseTabBuildings = 4,
        WarehouseTabDecorations = 5
    };

    /// The parts of one side tab.
    struct mainWarehouseTabNode
    {
        engine::Weak<engine::Node> node;
        engine::Weak<engine::MenuItem> button;
        engine::Weak<engine::Node> sign; ///< shows its state

        void initTabSign();
        bool validCheck() const;
        void setDisplaySign(const std::string& frame);
    };

    /// An item to point at, or 0.
    static WarehousePanelLayer* create(int itemId);
    /// The open window, or null.
    static WarehousePanelLayer* getSavedWarehouseLayer();
    /// The player places something from the window on the map.
    static bool isPuttingThingsToGround();
    static void setPuttingThingsToGround(bool placing);

    WarehousePanelLayer();

    using Zentik::CPanel::init;
    bool init(int itemId);
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;

    /// The player has confirmed the sale. Appends the ids of what was sold.
    void sellStorage(StoreData* item, int count, std::vector<int>& objectIds, int coins);
    /// Another panel over it has closed.
    void resumeLayer();
    void deleteData(StoreData* item);
    void reloadWarehouseData();
    void resortLayer();
    bool isScrollMoved();

    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void menuCallback(engine::Object* sender);
    void initTab();
    void initWarhouseTabs(WarehouseType type);
    void warehouseChanged(WarehouseType type);
    void resetTableView();
    void resetData(int tab, WarehouseType type);
    void updateMachineUpgraderMenus(int tab);
    void showGuideLayer();

private:
    bool initCaptions();
    void initList();
    static bool hasTab(int tab, WarehouseType type);
    void showTabs();
    void updateCapacity();
    bool isOnTab(int itemId, int tab, WarehouseType type) const;
    void showEmptyState(bool isEmpty);

    int m_focusId = 0; ///< an item to point at
    std::vector<WarehouseEntry> m_entries;
    int m_columnCount = 1;
    engine::Size m_rowSize;
    engine::Rect m_rowArea;
    bool m_showsUpgraders = false; ///< and no other decorations
    bool m_isGuideShown = false;

    LayoutMembers m_nodes;
    std::array<mainWarehouseTabNode, 6> m_tabs;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::TableView> m_table;
    engine::Weak<engine::Label> m_capacity;
    engine::Weak<engine::Node> m_emptyState;
};

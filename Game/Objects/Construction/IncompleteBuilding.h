#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Objects/Construction/MaterialPanelLayout.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Dictionary;
class Label;
class NineSliceSprite;
}
struct EventConfig;
class AreaBase;
class IncompleteBuildingCell;

/// The panel with the materials that an object under construction still needs.
class IncompleteBuilding : public CBaseLayer,
                           public engine::ScrollViewDelegate,
                           public engine::has_slots,
                           public QMAlertWindowDelegate
{
public:
    explicit IncompleteBuilding(AreaBase* object);
    ~IncompleteBuilding() override;
    /// The panel that opened last, null when it is gone.
    static IncompleteBuilding* getSavedIncompleteBuilding() { return savedIncompleteBuilding; }

    /// Called with the object's item id when it is finished.
    void setBuildCompleteFunc(const engine::Callback<int>& function);
    /// Null without an event for the item.
    EventConfig* getEventConfig() const { return m_eventConfig; }
    void askFriend(int itemId, int count);

    /// Some material has arrived. True when the object is complete; a purchase is then saved here.
    bool checkForCompleteBuilding(int itemId, int, bool isAfterPurchase);
    bool checkIsCompleted();
    /// Bits for the currencies of what is missing: 1 premium, 2 trade, 4 any other.
    int checkPriceType();
    /// Everything that is missing can be paid for.
    bool checkCanSkipByRc();
    int getTotalRemainingPrice();
    void spendRCToComplete();
    void buildingCompletedAction();
    /// Friends have finished the warehouse.
    void completeWarehouse();

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    void addCellsBackground();
    void addHead();
    void addQuestionMark();
    void addEventDescription();
    /// Empty when the event is over.
    std::string getLeftTimeString();
    void updateTimeLabel(float);
    void updateCompleteButton();
    void save(const char* type, const char* method, engine::Dictionary* parameters = nullptr);
    void menuCallBack(engine::Object* sender);
    void rcBarMenuCallback(engine::Object* sender);

    static inline IncompleteBuilding* savedIncompleteBuilding = nullptr;

    MaterialPanelLayout m_layout;
    engine::Weak<AreaBase> m_area;
    bool m_wasUnderConstruction = false; ///< when the panel opened, as the level
    int m_level = 1;
    std::vector<engine::Ref<IncompleteBuildingCell>> m_cells;
    engine::Callback<int> m_buildCompleteFunc;

    EventConfig* m_eventConfig = nullptr; ///< the item owns it
    engine::Weak<engine::Label> m_timeLabel;
    engine::Weak<engine::NineSliceSprite> m_cellsBackground;
};

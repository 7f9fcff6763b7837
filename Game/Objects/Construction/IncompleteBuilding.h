#pragma once

#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"

namespace engine
{
class NineSliceSprite;
}
struct EventConfig;

/// The panel with what an object under construction still needs. Visitors can send materials there.
class IncompleteBuilding : public IncompleteLevelUpUI
{
public:
    explicit IncompleteBuilding(AreaBase* object);
    ~IncompleteBuilding() override;
    /// The panel that opened last, null when it is gone.
    static IncompleteBuilding* getSavedIncompleteBuilding() { return savedIncompleteBuilding; }

    /// Called with the object's item id when it is finished.
    void setBuildCompleteFunc(const engine::Callback<int>& function) { m_buildCompleteFunc = function; }
    const engine::Callback<int>& getBuildCompleteFunc() const { return m_buildCompleteFunc; }
    /// Null without an event for the item.
    EventConfig* getEventConfig() const { return m_eventConfig; }

    void askFriend(int itemId, int count) override;
    bool checkForCompleteBuilding(int itemId, int count, bool isAfterPurchase) override;
    void updateMenuItem() override;
    void buildingCompletedAction() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}

protected:
    /// The event explains itself.
    void showGuide() override;

private:
    void addCellsBackground();
    void addHead();
    void addQuestionMark();
    void addEventDescription();
    /// Empty when the event is over.
    std::string getLeftTimeString();
    void updateTimeLabel(float);

    static inline IncompleteBuilding* savedIncompleteBuilding = nullptr;

    engine::Callback<int> m_buildCompleteFunc;

    EventConfig* m_eventConfig = nullptr; ///< the item owns it
    engine::Weak<engine::Label> m_timeLabel;
    engine::Weak<engine::NineSliceSprite> m_cellsBackground;
};

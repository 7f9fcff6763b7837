#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <vector>

namespace engine
{
class Event;
class Label;
class Object;
class Sprite;
class Touch;
}
class AreaBase;
class CBatchProducingCell;
class CBatchProducingState;
class QMAlertWindow;

/// Drawer at the bottom of the screen that lists the batches. While it is up, a tap on a producer is about its batch.
class CBatchProducingLayer : public engine::Layer,
                             public QMAlertWindowDelegate,
                             public engine::ScrollViewDelegate,
                             public engine::has_slots
{
public:
    static constexpr int flyingProducerTag = 5000102; ///< the picture on its way into a cell
    static constexpr const char* featureName = "batch_producing";

    // For the one in the HUD, if there is one

    static CBatchProducingLayer* getInstance();
    static CBatchProducingLayer* create();
    static void show();
    static void restore();
    static void hide();
    static void updateUIOnLevelup();
    static void onBatchProducibleTapped(AreaBase* producer);
    static void onBatchProducibleStored(CBatchProducingState* state);
    static void onBatchProducibleMovingOutFromWarehouse(CBatchProducingState* state);
    static void showLevelupLayer();

    CBatchProducingLayer();
    ~CBatchProducingLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    bool isShowing() const { return m_isShowing; }

    void batchProducingSchedule(bool on);
    void onBatchProducingStarted(CBatchProducingState* state);
    /// The batch is collected.
    void removeState();
    void updateLightningBtn();
    void updateIndicator(int = 0);
    void enableAllUI(float = 0);
    /// In the world.
    engine::Point getLevelupPosition();
    void focusState(CBatchProducingState* state);
    void focusCell(CBatchProducingCell* cell);

    // The drawer under the finger

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;

private:
    /// Nodes of the layout.
    enum Part : int
    {
        ListFrame = 0,
        ListArea = 1,
        Handle = 2,
        BadgeHolder = 3,
        TimeFrame = 4,
        CapacityFrame = 5,
        LevelupFrame = 6,
        FullCapacityPlace = 7,
        Buttons = 10
    };

    enum Button : int
    {
        Lightning = 0,
        Levelup = 1,
        Guide = 2
    };

    /// Tags of the questions.
    enum Question : int
    {
        AskLevelup = 0,
        AskForOp = 1,
        AskQuickFinish = 2,
        AskSwitchFarm = 3
    };

    enum class TouchMode
    {
        None,
        Handle,
        List
    };

    /// Null when the layout lacks it.
    engine::Node* getPart(int tag) const;
    engine::Node* getButton(int tag) const;
    void initMenu();
    void initLabels();
    void initPlace();
    void initList();
    void menuCallBack(engine::Object* sender);
    void tryLevelup();
    void tryQuickFinishState();
    void quickFinish(QMAlertWindow* window);
    CBatchProducingState* getFocusedState() const;

    void reloadCell();
    void addLine();
    CBatchProducingCell* findCell(const CBatchProducingState* state) const;
    void updateCells(float = 0);
    void updateCapacityLabel();
    void updateTimeLabel(float = 0);
    void disableAllUI();
    void openSetup(AreaBase* producer);

    void slideTo(const engine::Point& place, bool withEffect);
    void playPanelEffect();
    void onAnimationEnd();
    void tintHandle(bool pressed);
    void endOnHandle(const engine::Touch& touch);
    void endOnCell();
    void showProducer(CBatchProducingState* state);
    engine::Point toPanel(const engine::Touch& touch) const;

    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::ScrollView> m_list;
    std::vector<engine::Weak<CBatchProducingCell>> m_cells;
    engine::Weak<CBatchProducingCell> m_focusedCell;
    engine::Weak<CBatchProducingCell> m_touchedCell;
    engine::Weak<engine::Sprite> m_badge;
    engine::Weak<engine::Label> m_badgeLabel;
    engine::Weak<engine::Label> m_timeLabel;
    engine::Weak<engine::Label> m_capacityLabel;
    int m_askedPrice = 0; ///< operations for finishing a batch at once, in the last question
    engine::Point m_restPlace;
    engine::Point m_hiddenPlace;
    bool m_isShowing = false;
    bool m_isEnabled = true;
    bool m_isSliding = false;
    TouchMode m_touchMode = TouchMode::None;
    bool m_hasMoved = false;               ///< the present touch
    std::vector<engine::Touch*> m_touches; ///< those that have begun here; only the first one counts
    engine::Point m_touchStart;
};

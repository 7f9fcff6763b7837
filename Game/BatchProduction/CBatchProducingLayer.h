/*
 * Declares the drawer as a layer that also listens to alert windows, a scroll view and signals.
 * Static methods form the outer face, so other code can use the drawer without holding a pointer.
 * The instance methods below them refresh the contents, and the last group follows the finger and
 * brings a cell to the middle. Types used as bases come in through includes, the others are only
 * declared.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Event;
class Object;
class Touch;
}
// These four are used only as pointers here, so a change to their headers does not force users of
// this one to be rebuilt.
class AreaBase;
class CBatchProducingCell;
class CBatchProducingState;
class QMAlertWindow;

/// Drawer at the bottom of the screen that lists the batches.
class CBatchProducingLayer : public engine::Layer,
                             public QMAlertWindowDelegate,
                             public engine::ScrollViewDelegate,
                             public engine::has_slots
{
public:
    // For the one in the HUD, if there is one

    static CBatchProducingLayer* getInstance();
    // A static method has no object, so neither this one nor show and hide can reach m_isShowing
    // without first getting a layer.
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
    // Comes from QMAlertWindowDelegate. The window is passed along, so that an answer can be
    // matched to the alert it belongs to.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void menuCallBack(engine::Object* sender);
    // Reads the flag only. The flag is private, so outside code can ask but not set it.
    bool isShowing() const { return m_isShowing; }

    void reloadCell();
    void batchProducingSchedule(bool on);
    // The default argument lets one method serve as a timer callback and as a plain call, as in
    // updateTimeLabel and enableAllUI.
    void updateCells(float = 0);
    void onBatchProducingStarted(CBatchProducingState* state);
    /// The batch is collected.
    void removeState();
    void tryQuickFinishState();
    void updateLightningBtn();
    void updateIndicator(int = 0);
    void updateCapacityLabel();
    void updateTimeLabel(float = 0);
    void disableAllUI();
    void enableAllUI(float = 0);
    /// In the world.
    engine::Point getLevelupPosition();

    // The drawer under the finger, and the cell in the middle

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    // A touch can end by being cancelled instead of lifted, so state set up in ccTouchBegan has to
    // be undone on both paths.
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    // The three focus methods differ in what the caller has at hand: a state, a cell or a
    // producer.
    void focusState(CBatchProducingState* state);
    void focusCell(CBatchProducingCell* cell);
    void focusAreaBase(AreaBase* producer);
    void playPanelEffect();
    void onAnimationEnd();

private:
    // Starts as false, so a new layer counts as hidden until a member function changes it.
    bool m_isShowing = false;
};

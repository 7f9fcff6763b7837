/*
 * Interface of a panel that takes its input by several routes: touches and the back button arrive
 * through overrides, menu presses carry a sender object, alert answers come through
 * clickedButtonAtIndex, and scrolling is reported to scrollViewDidScroll. The update methods take
 * no arguments, so each can be called by itself after a change. The product and material group is
 * defined in CBatchProducingSetupLayerProducts.cpp. The class declares no data members here.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// Forward declarations are enough because the class uses these types through pointers alone. A
// source file that reaches into one of them has to include its full header.
class Event;
class Object;
class Touch;
}
class AreaBase;
class QMAlertWindow;

/// Panel to choose product and quantity of a new batch.
class CBatchProducingSetupLayer : public CBaseLayer,
                                  public QMAlertWindowDelegate,
                                  public engine::ScrollViewDelegate,
                                  public engine::has_slots
{
public:
    // Explicit, so a bare AreaBase pointer can't turn into a panel through an implicit conversion.
    explicit CBatchProducingSetupLayer(AreaBase* producer);
    ~CBatchProducingSetupLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    // These three handlers get the sender as a plain engine::Object, so code that needs the
    // concrete button has to cast it.
    void onMenuPressed(engine::Object* sender);
    void onBatchAdd(engine::Object* sender);
    void onBatchDeduct(engine::Object* sender);

    void chooseProductCount();
    void updateUI();
    void updateSlider();
    void updateBatchBtn();
    void updateForProduceNumChange();
    void updateTimeLabel();
    void updateOpCostLabel();
    bool startBatchProducing();
    bool checkMaterialsEnough();

    // Products and their materials

    void productSelect(engine::Object* sender);
    void switchProduct(int index);
    void reloadMaterialsNode();
    void updateMaterialPanel();
    void updateProductCount();
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void adjustVisibilityOfArrows();
    void internetImageReady(const char* path, const char* name, const char* kind) override;
};

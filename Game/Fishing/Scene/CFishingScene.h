#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <set>
#include <string>

namespace engine
{
struct Color3B;
class Event;
class Node;
class Object;
class Sprite;
class Touch;
}
class CFishingBaitTradeLayer;
class CFishingHookSelectLayer;
class CFishingLayer;
class CFishingRod;
class CFishingRodSelectLayer;
class HUDLayer;
class NewQMAlertWindow;
class QMAlertWindow;
class StoreData;
struct TaskProgressData;

/// The last boosted throw, kept in a file to be repeated. The file has these numbers as they stand in memory.
struct FishingStatus
{
    int32_t format = 1;
    int32_t canRepeatBoost = 0;
    int32_t boostChanceCost = 0;
    int32_t boostBaitCost = 0;
    int32_t boostFishId = 0;
    int32_t boostHookId = 0;
};
static_assert(sizeof(FishingStatus) == 24);

/// The fishing screen over the farm, with its sea and controls.
class CFishingScene : public engine::Layer,
                      public QMAlertWindowDelegate,
                      public CFishingUIDelegate,
                      public engine::has_slots
{
public:
    static void enter();
    static void exit();
    /// Null while the player is elsewhere.
    static CFishingScene* getInstance() { return ms_pInstance; }
    static CFishingScene* create();

    CFishingScene();
    ~CFishingScene() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void newClickedButtonAtIndex(int, NewQMAlertWindow*) override {}

    // Where things are, in the world. (0, 0) for what is missing.

    HUDLayer* getHUDLayer() const;
    CFishingLayer* getFishingLayer() const;
    engine::Point getRodBtnPos();
    engine::Point getHookBtnPos();
    engine::Point getBaitBarrelPos();
    engine::Point getModeSelectIconPos();
    engine::Point getNetPeriodIconPos();
    engine::Point getBackHomeBtnPos();
    /// 0 rod, 1 hook, 2 bait barrel; else null.
    engine::Node* getBtn(int kind);
    /// Null while it isn't open, as the next two.
    CFishingRodSelectLayer* getRodSelectLayer();
    CFishingHookSelectLayer* getHookSelectLayer();
    CFishingBaitTradeLayer* getBaitTradeLayer();
    /// Between the rod and hook buttons no tap throws the line.
    engine::Rect getDisablePullRodArea();

    // Panels

    /// The rod to advertise may be null.
    void showFishingRodSelectLayer(CFishingRod* rod);
    void showFishingHookSelectLayer();
    void showFishingBaitTradeLayer();
    /// Opens on the fish just caught, if asked.
    void showFishingAchievementLayer(bool caughtFish);
    /// For a hook or a float.
    void showBoostSelectFishLayer(StoreData* item);

    /// Draws the rod or the net on the sea again.
    void placeFishTool();
    void hideFishRod();
    void showFishingUINode(bool show);
    void showTip(const std::string& text);
    /// Flies a copy of the sprite to the back-home button.
    void spriteFlyAction(engine::Sprite* sprite, const engine::Point& from, float scale, bool isFish);
    void onRequestUpdateFishPoolSuccessed();
    void addRodImage(engine::Object* = nullptr);
    void addHookImage(engine::Object* = nullptr);
    void menuCallBack(engine::Object* sender);

    // Throwing the rod

    void tryStartFishing();
    void throwFishRod();
    void actualStartFishing();
    void onFishingCompleted(float = 0);
    void enterPrepare(bool tip);
    /// Whether there was a rod to advertise.
    bool showPromoteRodTip();
    void hideFishingUINodeExceptBaitBarrel();

    // Boosts

    void boostStartFishing(int fishId);
    void setBoostContinueVisible(bool show);
    void updateBoostIcon();

    // Chances and bait

    void updateFishChanceIcon();
    void updateFishChanceIcon(int chances);
    void setFishingChanceNodesVisible(bool show);
    void updateFishingChanceCountDownLabel() override;
    void showBuyChanceAlert();
    void showTextAnimationForBuyChance(QMAlertWindow* alert);
    void initBaitCountBar();
    void updateBaitCountBar();
    void setBaitImage(const char* path);

    // Net fishing

    void initNetFishingUI();
    void throwFishNet();
    void placeFishNets();
    void startNetFishing();
    void startNetFishing2();
    void finishNetFishingUI();
    void updateNetFishingPeriod(bool force);
    void onNetFishCountChange(int count);
    void popNetFishPeriodStaus();
    void showNetFishingTouchLight(bool show);
    void popNetFishingNotifyTip();
    void hideNetFishingNotifyTip();

    // The tip that finishes a net for OP

    void popNetFishingQuickOpFinishTip();
    void updateNetFishingQuickTip();
    bool isTouchQuickFinish(engine::Touch* touch);
    void setQuickFinishColor(const engine::Color3B& color);
    void touchQuickFinishBegin(engine::Touch* touch);
    void touchQuickFinishMove(engine::Touch* touch);
    void touchQuickFinishEnd(engine::Touch* touch);

protected:
    void fadeOutToExit();
    void onSubTaskCompleted(const std::set<TaskProgressData>& progress);
    void onInternetImageReady(const char* path, const char* name, const char* kind);

private:
    static inline CFishingScene* ms_pInstance = nullptr;
};

#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <initializer_list>
#include <set>
#include <string>
#include <vector>

namespace engine
{
struct Color3B;
class Event;
class Label;
class MenuItemSprite;
class Node;
class Object;
class ProgressTimer;
class Sprite;
class Touch;
}
class CFishingBaitTradeLayer;
class CFishingHookSelectLayer;
class CFishingLayer;
class CFishingRod;
class CFishingRodSelectLayer;
class CNetFishingUI;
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
    /// Leads home wherever the button with the house does.
    void onBackKey();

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
    /// On the recipe of a product, or with 0 on all. Who hasn't built a kitchen is led home to do so.
    static void openKitchen(int productId);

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
    /// There is room for more of both.
    void onVipLevelUp(int newLevel, int oldLevel);

    // Net fishing

    /// The view of the cast net. False when its layout is missing.
    bool initNetFishingUI();
    void throwFishNet();
    void placeFishNets();
    void startNetFishing();
    void startNetFishing2();
    void finishNetFishingUI();
    /// It couldn't be emptied.
    void showFullNet();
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
    static constexpr int fewChances = 2;                           ///< or less: then the player may buy more
    static constexpr const char* netModeKey = "net_fishing_state"; ///< in what the server stores: nets, not rods

    // Building

    bool loadLayout();
    void pinPanels();
    void setupButtons();
    void setupNetNodes();
    void startTutorials();

    // The farm behind

    void enterFromFarm();
    void closePanels();
    void moveCameraBack();
    void leaveStage(float = 0);
    /// Popups wait while a fish is on the line.
    void holdPopups(bool hold);

    void readStatus();
    void writeStatus() const;

    // Touches

    bool isOnSea(const engine::Point& place);
    /// Tells what gear is missing, if any.
    void castNet();
    bool isOnModeSwitch(engine::Touch* touch);
    void touchModeSwitch(engine::Touch* touch, bool begins);
    /// Whether the touch was the switch's.
    bool endModeSwitchTouch(engine::Touch* touch);
    void switchMode();
    void updateModeMarks();

    engine::Node* getChild(std::initializer_list<int> tags) const;
    void setButtonIcon(engine::Node* button, const StoreData* item, const char* emptyFrame, int tag);
    void removePointingHand();
    void pointAt(engine::Node* button, float degrees);
    /// A message with "OK", over everything.
    static void showMessage(const char* text);
    /// A character tells the text of the key, over everything.
    static void tellOverFarm(const char* key);
    /// A question. clickedButtonAtIndex() gets the answer, and knows it by the tag.
    QMAlertWindow* ask(int tag, const char* text);
    void showForbidden(engine::Node* button);
    void showCost(int bait, int tc);
    void placeTool(engine::Node* tool, const engine::Point& shift);
    void placeRod();
    void onSpriteFlown(engine::Node* sprite);
    void onTouchReady(float = 0) { m_isTouchReady = true; }
    void onPrepared(float = 0) { m_isBusy = false; }
    void repeatBoost();
    /// False when chances, bait or trade currency are missing. It then offers them.
    bool canPayThrow();
    /// False when it tells the player what is missing. Trade currency counts only where no bait is needed.
    bool canPay(int bait, int tc);
    void buyChances(QMAlertWindow* alert);
    void buildCountdown();
    void buildChanceRing();
    float getBaitFill() const;

    // Net fishing

    static void setNetText(engine::Node* holder, const std::string& text, const engine::Point& part,
                           const engine::Color3B& color);
    void updateSeasonTexts(int season);
    void updateSeasonCountdown(int64_t now);
    void addUpgradeButton(float x);
    /// OP for the time that is left; 0 when it can't be skipped.
    static int getSkipCost();
    void skipNetTime(const QMAlertWindow* alert);

    engine::Point m_cameraPosition; ///< of the farm, when it was left
    float m_cameraScale = 1;
    engine::Weak<CFishingLayer> m_sea;
    engine::Ref<HUDLayer> m_hud;
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Node> m_leftPanel;
    engine::Weak<engine::Node> m_rightPanel;
    engine::Weak<engine::Node> m_seasonPanel;
    engine::Weak<engine::Node> m_chancePanel;
    engine::Weak<engine::MenuItemSprite> m_buyButton;
    engine::Weak<engine::Node> m_leftColumn;
    engine::Weak<engine::Node> m_rightColumn;
    engine::Weak<CNetFishingUI> m_netView;
    std::vector<engine::Weak<engine::Node>> m_hiddenButtons; ///< for the time of a throw
    engine::Weak<engine::Sprite> m_baitFill;
    engine::Weak<engine::Sprite> m_baitFillEnd;
    engine::Weak<engine::Label> m_baitLabel;
    engine::Weak<engine::Label> m_countdownLabel;
    engine::Weak<engine::ProgressTimer> m_chanceRing;
    engine::Weak<engine::Node> m_fishingTool; ///< rod or net on the sea
    std::string m_rodSheet;
    FishingStatus m_status;
    int64_t m_quickTipTime = 0; ///< server time, seconds
    int64_t m_seasonTime = 0;   ///< server time of the season panel's last change, seconds
    int m_shownSeason = -1;     ///< this and the next two stand in the season panel
    int m_shownLimit = -1;
    bool m_isUpgradeOffered = false;
    bool m_isTracking = false; ///< a touch
    bool m_hasTouchMoved = false;
    bool m_isModeSwitchTouch = false;
    bool m_isQuickFinishTouch = false;
    bool m_isTouchReady = false;
    bool m_isBusy = false; ///< with a throw and what follows, or with a question
    bool m_isHoldingPopups = false;
    bool m_isLeaving = false;

    static inline CFishingScene* ms_pInstance = nullptr;
};

#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <functional>
#include <initializer_list>
#include <string>

class AreaBase;
class GuideHand;
class LightSpot;
class MachineProductSelector;
class StoreData;
class SubTaskData;
enum class PlantTool;

/// The kinds of task guide. Tasks, scripts and the server know the numbers; a task's own show-me number is higher by
/// 1001.
enum TaskGuide : int
{
    TaskGuideNone = -1,
    TaskGuideFocusMachine = 0,
    TaskGuidePlow = 1,
    TaskGuideAnimalAndSelector = 2,
    TaskGuideMachineAndSelector = 3,
    TaskGuideFocusAnimal = 4,
    TaskGuideNeighborButton = 5,
    TaskGuideFocusBuilding = 6,
    TaskGuideVisitVavuzu = 7,
    TaskGuideWholeMap = 8,
    TaskGuideJamSelector = 9,
    TaskGuideOutputSelector1 = 10,
    TaskGuideOutputSelector2 = 11,
    TaskGuideOutputSelector3 = 12,
    TaskGuideFertilize = 13,
    TaskGuideWatering = 14, ///< pages
    TaskGuideAnimalInput = 15,
    TaskGuideMachineInput1 = 16,
    TaskGuideMachineInput2 = 17,
    TaskGuideMachine = 18,
    TaskGuideChickenSummary = 19,
    TaskGuideBuildPond = 20, ///< pages
    TaskGuideWaterAppleTree = 21,
    TaskGuideFarmName = 22,
    TaskGuideRemoveItem = 23,
    TaskGuideMoveItem = 24,
    TaskGuideFlipItem = 25,
    TaskGuideFeedCow = 26,
    TaskGuideBeeSummary = 27,
    TaskGuideAddMilk = 28,
    TaskGuideBatchProduction = 30,
    TaskGuideGallerySet = 31,
    TaskGuideVisitAndReturn = 32,
    TaskGuideGalleryRegister = 33,
    TaskGuideGarden = 34,
    TaskGuideStoreOrWarehouse = 35,
    TaskGuideSmelting = 36,
    TaskGuidePetHouse = 37,
    TaskGuideFindObject = 100,
    TaskGuideHelicopter = 102,
    TaskGuideExpandSecondFarm = 103,
    TaskGuideDriftBottle = 105,
    TaskGuideFishingSlides = 106,
    TaskGuideProduceItem = 107,
    TaskGuideMapEditorSlides2 = 109,
    TaskGuideMapEditorSlides = 110,
    TaskGuideFindTree = 111,
    TaskGuideResortPlow = 112,
    TaskGuideResortTile = 113,
    TaskGuideResortOrder = 114,
    TaskGuideResortStore = 115,
    TaskGuideGoFishing = 116,
    TaskGuideExpandSecondFarm2 = 117,
    TaskGuideLabBarn = 200,
    TaskGuideLightHouse = 201,
    TaskGuideNeighborFertilize = 202,
    TaskGuideGoBackHome = 203,
    TaskGuideBuyRoads = 300,
    TaskGuideTodo = 450,
    TaskGuideFishing = 1000,
    TaskGuideSecondFarmArrival = 1001,
    TaskGuideWoodTrees = 1002,
    TaskGuideResort = 1003,
    TaskGuideResortOrderPoint = 1004,
    TaskGuideNetFishing = 1005,
    TaskGuidePlaceBought = 9999,
    TaskGuideGoToSecondFarm = 10000,
    TaskGuideShop = 10001,
    TaskGuideBarn = 10002,
    TaskGuideGiftBox = 10003,
    TaskGuideCollectStory = 10004,
    TaskGuideDailyQuest = 10005,
    TaskGuideHotel = 10006,
    TaskGuideFurnitureShop = 10007,
    TaskGuideFurnitureShop2 = 10008,
    TaskGuideGeneralPanel = 20001,
    TaskGuideBuildingPanel = 20002,
    TaskGuidePlant = 20003,
    TaskGuideHarvestCrops = 20004,
    TaskGuideHarvestTree = 20005,
    TaskGuideFertilizeOrWater = 20006,
    TaskGuideCollectAnimal = 20007,
    TaskGuideCollectMachine = 20008,
    TaskGuideCollectCollectable = 20009
};

/// How far the touches of a task guide have come: where each kind begins. It counts up from there.
enum TaskGuideStep : int
{
    TaskGuideStepFocus = 0,
    TaskGuideStepSecondFocus = 2,
    TaskGuideStepFirstFocus = 6,
    TaskGuideStepMenu = 10,
    TaskGuideStepMenuOpen = 11,
    TaskGuideStepSelector = 12,
    TaskGuideStepWater = 17
};

/// Shows the player, step by step, how to do a task: moves the camera, points, lights a spot and speaks, and watches
/// the game for what the player does. One at a time.
class CTaskGuideLayer : public engine::Layer, public CGuideLayerDelegate, public QMAlertWindowDelegate
{
public:
    /// Starts a guide; it begins to point at (x, y). 0: it runs, or has ended. 1: the object belongs to another farm.
    /// 2: only the home farm has it. 3: the garden is locked.
    static int show(TaskGuide guide, int subTaskId, int storyId, int producerId, int itemId, int x, int y,
                    const std::string& text, int count);
    static void showArrowToNodeOnMap(engine::Node* node);
    /// Null while none is shown.
    static CTaskGuideLayer* instance();
    static bool isInProgress(TaskGuide guide);
    /// Only what the hand points at takes touches: nothing else may ask for one meanwhile.
    static bool isLockingTouch();
    /// Hidden while a popup covers what the hand points at.
    static void setShown(bool shown);
    /// Unless it holds the player for a moment.
    static void dismiss();
    /// Whatever it does.
    static void dismissAtOnce();
    static void gotoNextStep();

    CTaskGuideLayer();
    ~CTaskGuideLayer() override;
    bool init() override;

    /// Stops guiding, and leaves the pointer where it is.
    void closeGuide();
    void updateToNextStep(engine::Object* sender = nullptr);
    void onStepCompleted();
    void guideButtonPressed() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // What outlives a guide, and what panels and buttons ask for

    static bool getIsNeedFocusPlowMenu() { return isNeedFocusPlowMenu; }
    static void setIsNeedFocusPlowMenu(bool needed) { isNeedFocusPlowMenu = needed; }
    /// The player has closed the popup of a moved object with its cross.
    static void setMoveSelectionPopup(bool crossPressed) { m_bMoveSelectionPopupPressCross = crossPressed; }
    static bool isNeighBorCellNeedShowGuide() { return m_bNeedNeighborCellShowGuide; }
    static void setNeighBorCellNeedShowGuide(bool needed) { m_bNeedNeighborCellShowGuide = needed; }
    static bool isAddNeighborShowGuide() { return m_bNeedAddNeighborShowGuide; }
    static void setAddNeighborShowGuide(bool needed) { m_bNeedAddNeighborShowGuide = needed; }
    static bool getInGalleryGuideMode() { return m_bInGalleryTaskGuide; }
    static void setInGalleryGuideMode(bool on) { m_bInGalleryTaskGuide = on; }
    static bool getNeedShowFertilizeNeighbourGuide() { return m_bNeedShowFertilizeNeighbourGuide; }
    static void setNeedShowFertilizeNeighbourGuide(bool needed) { m_bNeedShowFertilizeNeighbourGuide = needed; }
    static bool getNeedShowGoBackHomeGuide() { return m_bNeedShowGoBackHomeGuide; }
    static void setNeedShowGoBackHomeGuide(bool needed) { m_bNeedShowGoBackHomeGuide = needed; }
    static bool getFocusPlowConfirmBtn() { return m_focusPlowConfirmBtn; }
    static void setFocusPlowConfirmBtn(bool focus) { m_focusPlowConfirmBtn = focus; }
    /// What shop, barn and gift box open on. 0 for nothing.
    static int getCurrentGuideItemID() { return m_nCurrentGuideItemID; }
    static void setCurrentGuideItemID(int itemId) { m_nCurrentGuideItemID = itemId; }
    static int getCurrentGuideItemCount() { return m_nCurrentGuideItemCount; }
    static void setCurrentGuideItemCount(int count) { m_nCurrentGuideItemCount = count; }
    /// Of the first icon in the task column, in the window.
    static const engine::Point& getTaskIconPosition() { return m_pntTaskIconPositon; }
    static void setTaskIconPosition(const engine::Point& position) { m_pntTaskIconPositon = position; }

    void onEnter() override;
    void onExit() override;
    void refresh() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override { ccTouchEnded(touch, event); }

    /// Points at the plough in the unfolded tools menu.
    void focusPlowMenu();

protected:
    // The steps: an even one acts, an odd one waits

    void updateStep();
    void updateStepOfItem();
    /// Looks in every frame. What has come moves the step on, perhaps after a pause of some seconds; what is lost ends
    /// the guide.
    void scheduleWait(std::function<bool()> hasCome, std::function<bool()> isLost = {}, float pause = 0);
    void unscheduleWait();
    void delayTime(float seconds);
    void delaySeconds();
    /// The camera has arrived.
    void sceneMoveCallback();
    /// What was waited for has come.
    void moveOn();

    // What a step waits for

    void scheduleForHUDToolsFolding();
    void scheduleForChangeMapStatus();
    void scheduleForPurchase();
    void scheduleForIfHaveMoveAndSelection();
    void scheduleForIfMoveAndSelectionHide();
    void scheduleForChangeFloatingMapPos();
    void scheduleForChangeFloatingFlipStatus();
    void scheduleForWaitSlideAction();
    void scheduleForGameMapAddFloatingAreaBase();
    void scheduleForFocusWaterCan();
    void scheduleForShowRoadsEdit();
    void scheduleForCheckHaveMachineInputSelector();
    void scheduleForMachineInputSelectCurSelector();
    void scheduleShowStatusUI();
    void scheduleForRemainingTime();
    void scheduleForOpenBatchProductionLayer();
    void scheduleForFinishFirstSubTask();
    void scheduleForFinishSecondSubTask();
    void scheduleForExpandButtonShown();
    void scheduleForExpandDetailShown();
    void scheduleForExpandButtonShownTodo() { scheduleForExpandButtonShown(); }
    void scheduleForExpandDetailShownTodo() { scheduleForExpandDetailShown(); }
    void scheduleForExpandDetailTipShownTodo();
    void scheduleForExpandDetailTodoBtnShownTodo();
    void scheduleForChangeFarmName();
    void scheduleForSettingLayer() { waitForPanel("NewSettingLayer"); }
    void scheduleForSettingNameLayer() {} ///< nothing: that panel gives its name itself
    void scheduleForOpenTransferPanel() { waitForPanel("BalloonTransport"); }
    void scheduleForMenuLayerOpen() { waitForPanel("CMenuLayer"); }
    void scheduleForNeighbourLayerOpen();
    void scheduleForNeighbourLayerClose() { waitForPanel("NeighborLayer", false); }
    void scheduleForAddNeighbourLayerOpen();
    void scheduleForEndOfHelp();
    void scheduleForGalleryLayerOpen() { waitForPanel("GalleryLayer"); }
    void scheduleForShopLayerOpen();
    void scheduleForBarnLayerOpen() { waitForPanel("StoreLayer"); }
    void scheduleForGiftBoxLayerOpen() { waitForPanel("CGiftBoxFreeGiftLayer"); }
    void scheduleForGiftBoxLayerClose() { waitForPanel("CGiftBoxFreeGiftLayer", false); }
    void scheduleForLightHouseExit() { waitForPanel("LightHouseComicPlayer", false); }
    void scheduleForSelectRodPanelOpen();
    void scheduleForSelectHookPanelOpen();
    void scheduleForFishingRodSelected();
    void scheduleForSelectRodPanelClosed();
    void scheduleForFishingHookSelected();
    void scheduleForSelectHookPanelClosed();
    void scheduleForBaitTradeLayerOpen();
    void scheduleForBaitTradeLayerClosed();
    void scheduleForOpenBaitSelectTradeLayer();
    void scheduleForCloseBaitSelectTradeLayer();
    void scheduleForEnterCatchingFish();
    void scheduleForExitCatchingFish();
    void scheduleForSelectNetMode();
    void scheduleToExit();

    // Pointing

    /// From above, or else from the side. Animated, the hand flies there from the last touch.
    void showArrow(const engine::Point& point, bool vertical, bool animate);
    void hideArrow();
    void showSelectBox(const engine::Point& point, const engine::Size& size);
    void removeSelectBox();
    void showArrowToHUDBtn(int tag);
    void focusToolsMenu();
    void focusMenu();
    /// False, with the reason for the player, while the tool is locked: the guide is over.
    bool checkTool(int tag);
    void focusMoveButton();
    void focusSellButton();
    void focusOnMoveAndSelectButton(int tag);
    void focusAreaBaseOnMap(int itemId);

    // Speaking

    void showTip(const char* text, bool mirrored = false, bool toBottom = false);
    void showTip2(const char* text, const char* head, bool mirrored, float y);
    void removeTip();
    void showHintGuideLayer(const char* text, const char* buttonText = nullptr);
    void showNPCTipsLayer(const char* textKey, bool withClose, const char* head = nullptr);
    void onContinueSecondGuide0(engine::Object* sender);
    void onDiscardSecondGuide0(engine::Object* sender);

    // Objects of the farm. An item id of -1 is the whole map

    void focusAreaBase(int itemId);
    void internalFocusAreaBase();
    void updateFocusPhase();
    void updateFindObjGuide();
    void updateFindTargetOnMapGuide();
    void updateGoToStoreAndCheckWareHouse();
    /// For a part of a combined object, those of its base.
    void fixUpgraderFocus(AreaBase* object, MapPosition& position, MapPosition& dimension);

    void updateChangeOutputSelector();
    void waitFocusJamMaterialSlector();
    void updateFeedCow();
    void updateAddMilkToCheeseMachine();
    void updateProductItemFromMachine();

    // Null for none. An item id of 0 is any

    AreaBase* focusOneAreaBaseForFertilize(int itemId);
    AreaBase* focusOneAreaBaseForWater(int itemId);
    AreaBase* getOneSeedAreaBase();
    void focusWateringCan(PlantTool tool, bool withArrow, bool withLight);
    void updateShowFertilizer();
    void updateWaterAppleTree();
    void updateFindTreeAndFertilize();
    void updateGuideToLabBarn();
    void updateGuideToLightHouse();
    void updateGuideGeneralPanel();
    void updateTaskGuideBuildingPanel();
    void updateTaskGuidePlant();
    void updateTaskGuideHarvestCrops();
    void updateTaskGuideHarvestTree();
    void updateTaskGuideUseFilterlizeWater();
    void updateTaskGuideCollectAnimal();
    void updateTaskGuideCollectMachine();
    void updateTaskGuideCollectCollectable();

    bool isCollision(int x, int y, int width, int height);
    MapPosition getEmptyPlace(const MapPosition& near);
    /// Puts the next bought object where the task wants it. False when it names no place.
    bool checkGuideAreabaseInitServerPos();
    void updatePlow();
    void updateRemoveItemStep(int itemId);
    void updateMoveItemStep(int itemId);
    void updateFilpItemStep(int itemId);
    void focusOnMovePosition();
    void showCurTaskDetailLayer();
    void updateAutoShowDetail();
    void updateBuyRoads();
    void updateExpandSFTile();
    void updateTodoGuide();
    void focusExpandButton();

    static bool checkIfInWareHouse(int itemId);
    void updateShowShopPanel();
    void updateShowBarnPanel();
    void updateShowGiftBoxPanel();
    void updateShowArrowToCollectTask();
    void updateArrowToDailyQuest();
    void updateNameStep();
    void updateBatchProduction();
    void updateGalleryRegisterObj();
    void updateGalleryFinishSet();
    void updateShowGardenGuidePanel();
    void updateTaskOpenProcRoomShowSmelt();
    void updateTaskOpenPetHouse();
    void guideFurnitureShop();

    void updateNeighborButton();
    void updateVisitVavuzu();
    void updateGuideNeighborAddFertilizer();
    void updateGoBackHome();
    void updateShowDriftBottle();
    void showArrowToNeighborBtn();
    void showArrowToDriftBottle();

    void updateSecondFarm0();
    void onCloseDadLetter(engine::Object* sender);
    void updateSecondFarm1();
    void updateGoToSecondFarm();
    void updateHelicopterGuide();

    void updateGuideResort();
    void updateResortOrderPoint();
    void updateWaterPlow();
    void updateExpandResortTile();
    void updateResortOrder();
    void updateResortOpenStore();
    void updateMoveToHotelAndOpenPanel();

    void disableLightLayer();
    void updateFishingFeatureGuide();
    void updateNetFishingFeatureGuide();
    void showFishingGuide();
    void updateTaskGoFishing();

private:
    static constexpr int namePanelTag = 76;

    /// A panel of the farm scene by the name under which it is registered, or null.
    static engine::Node* findPanel(const char* name);

    void start();
    /// Panels that open from now on show nothing for a guide.
    static void clearRequests();
    void testCondition(float);
    void waitForPanel(const char* name, bool open = true);
    void waitForCount(int subTasks);
    /// Whoever has touched what is lit, and got no answer, may go elsewhere.
    void unlockWhenStuck();
    /// In the window.
    static engine::Point middleOf(const engine::Node& node);
    static engine::Point middleOfObject(AreaBase& object);
    void lightUp(const engine::Point& point, float radius, bool lockTouch = false);
    void pointAt(const engine::Point& point, float radius, bool lockTouch = false);
    /// At its middle. False without a node.
    bool pointAtNode(const engine::Node* node, float radius);
    void pointAbove(const engine::Point& point, float radius, bool lockTouch);
    void pointAtPanelButton(int tag);
    void finishPointing(const char* key);
    bool openGallery();
    void launchGallery();
    void guideToMissing(int itemId);
    static bool openStorage(StoreData& item);
    engine::Point findCentre(AreaBase* object);
    AreaBase* findMachine() const;
    void moveCameraTo(AreaBase& machine, const engine::Point& windowPart = {0.5f, 0.5f}, float scale = 0.8f);
    void findMaterial(AreaBase& machine);
    void offerMachine();
    void guideToChoice(AreaBase& machine, int stepWhenChosen);
    static MachineProductSelector* findSelector();
    static void placeNextPlot();
    void moveCameraToTile(const MapPosition& tile, const engine::Point& windowPart = {0.5f, 0.5f});
    void focusObject(AreaBase& object);
    void addMask(int darkness, int zOrder);
    void shineOn(const engine::Point& place, float radius, bool lockTouch = false);
    void showSecondFarm(int step);
    bool checkResort();
    void showPlace(engine::Node* node, const engine::Point& windowPart, float seconds, float scale);
    void showResortWelcome();
    void pointAtNeighborTile(float);
    void pointAtDriftBottle(float);
    void showPlotToHelp();
    void leadHomeAfterHelp();
    bool pointAtWayHome();
    bool checkFarm(SceneType farm);
    void guideToPlant();
    void guideToFirst(std::initializer_list<const char*> types, int shopClass);
    void moveCameraToNode(engine::Node* node);
    void pointAtMiddle();
    SubTaskData* findSubTask() const;
    bool goesOnAfter(engine::Touch* touch);
    void touchPhase(const engine::Point& way);
    bool touchAroundButton(const engine::Point& way);
    bool touchBatchProduction();
    bool touchResortTile();
    void touchAppleTree(const engine::Point& way);
    void touchSelector(const engine::Point& way);
    void lightButton(engine::Node* button, float radius);
    void hideLight();
    void teachGear(int step);
    void teachCatch(int step);
    void endFishingGuide();
    void touchFishingGuide(const engine::Point& way);
    void touchNetFishingGuide();

    static inline CTaskGuideLayer* m_spInstance = nullptr;
    static inline int m_iSubTaskId = 0;
    static inline bool isNeedFocusPlowMenu = false;
    static inline bool m_bMoveSelectionPopupPressCross = false;
    static inline bool m_bNeedNeighborCellShowGuide = false;
    static inline bool m_bNeedAddNeighborShowGuide = false;
    static inline bool m_bInGalleryTaskGuide = false;
    static inline bool m_bNeedShowFertilizeNeighbourGuide = false;
    static inline bool m_bNeedShowGoBackHomeGuide = false;
    static inline bool m_focusPlowConfirmBtn = false;
    static inline int m_nRetID = 0; ///< what show() answers
    static inline int m_nCurrentGuideItemID = 0;
    static inline int m_nCurrentGuideItemCount = 0;
    static inline engine::Point m_pntTaskIconPositon;

    int m_nInputIndex = 0; ///< of the machine input with the wanted material
    int m_nStoryId = 0;
    int m_finishedBefore = 0; ///< sub-tasks of the story when the guide began
    int m_nStep = 0;
    std::function<bool()> m_hasCome; ///< what is waited for
    std::function<bool()> m_isLost;
    float m_pauseAfterWait = 0; ///< seconds
    int m_nFlipped = 0;
    MapPosition m_posMoveStart;
    std::string m_strFarmName; ///< when the naming began
    std::string m_strText;
    int m_nProducerId = 0;
    int m_nItemId = 0;
    int m_nItemCount = 0;
    int m_nOptionIndex = 0; ///< of the wanted product or material
    int m_shownAt = 0;      ///< by the milliseconds count, as the next one
    int m_nStartMs = 0;
    int m_nTimeLimit = 999999999; ///< seconds
    TaskGuide m_eGuide = TaskGuideNone;
    TaskGuideStep m_ePhase = TaskGuideStepFocus;
    engine::Point m_ptArrowStart;
    engine::Weak<GuideHand> m_pArrow;
    engine::Ref<engine::Node> m_pTargetNode;
    engine::Weak<LightSpot> m_pLightSpot;
    engine::Point m_litPoint; ///< in the window
    float m_litRadius = 0;
    bool m_bFocusWholeMap = false;
    engine::Weak<AreaBase> m_pFocusArea;
    float m_fFocusScale = 0.7f;
    bool m_bTouching = false;
    int m_litTouchAt = 0; ///< by the milliseconds count; 0 for no touch since the light came here
    bool m_isStuck = false;
    bool m_bDismissLocked = false;
};

#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Framework/UI/CLayerManager.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Session/Application/IForcePostCallback.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <initializer_list>
#include <memory>
#include <string>
#include <vector>

class AreaBase;
class CLoadingScreen;
class FxSnowLayer;
class GameMap;
class GameMapMiscLayer;
class HUDLayer;
class IncompleteLevelUpUI;
class LayerPanZoom;
class PlayerData;
class QMTMXTiledMap;
struct PendingPanels;
enum USER_PROPERTY_TYPE : int;

namespace engine
{
class Array;
class Scene;
}

/// The farm on screen, with its map, buildings, HUD and panels. With fast switching there is one for each farm, else
/// one that is built anew each time.
class GameScene : public engine::Layer,
                  public Zentik::CLayerManager,
                  public engine::has_slots,
                  public QMAlertWindowDelegate,
                  public QMCheckWindowDelegate,
                  public IForcePostCallback
{
public:
    // The scenes live as long as the process.

    /// Of the farm that game code works on now. Never null.
    static GameScene* sharedInstance();
    static GameScene* sharedFirstInstance();
    static GameScene* sharedSecondInstance();
    static GameScene* sharedThirdInstance();
    static GameScene* getTheOtherScene();
    static GameScene* getSceneByType(int type);
    /// Whether the view has been built.
    static bool hasInstance();

    GameScene();
    ~GameScene() override;

    virtual SceneType getOwnerScene() const { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }
    /// The content is built and current.
    virtual bool getContentValid() const { return m_isContentValid; }
    virtual void setContentValid(bool valid) { m_isContentValid = valid; }
    /// The classes that the next shop shows: names.
    virtual engine::Array* getShopClassTypes() const { return m_shopClassTypes.get(); }
    virtual void setShopClassTypes(engine::Array* types);

    /// Null while there is none. It may stand in the scene of the other farm.
    engine::Node* getHUDLayer();
    HUDLayer* getHUDLayer2();
    void setHUDLayer(HUDLayer* hud);
    LayerPanZoom* getPanZoomLayer() const { return m_panZoomLayer.get(); }
    void setPanZoomLayer(LayerPanZoom* layer);
    GameMap* getGameMapLayer() const { return gameMap.get(); }
    engine::Node* getGardenLayer();
    FxSnowLayer* getSnowLayer();
    engine::Node* getLabBarnBuildingNode();
    engine::Node* getWaterFarmEffectLayer();
    /// The scale of the objects on the map: they are drawn larger on a small farm.
    float getScaleForAreaBase();

    /// The fishing scene while it shows, else null.
    engine::Node* getDisplayNodeScene();
    bool isFishing();
    /// The player is moving, selling, planting or editing.
    bool getIsSceneInteractionState();
    bool isShowingGuide() const { return m_isShowingGuide; }
    void setAccountChanged(bool changed) { m_isAccountChanged = changed; }

    /// The part of the world that the largest open panel hides.
    const engine::Rect& getUICollisionRect() const { return m_uiCollisionRect; }
    void updateUICollisionRect(engine::Node* panel);

    void addChild(engine::Node* child) override;
    void addChild(engine::Node* child, int z) override;
    void addChild(engine::Node* child, int z, int tag) override;
    /// A panel is then no longer known as open, whoever takes it away.
    void removeChild(engine::Node* child, bool cleanup = true) override;

    engine::Ref<CLoadingScreen> loadingScene_; ///< while a heavy panel is on its way
    engine::Ref<engine::Scene> gameScene;      ///< for scripts
    engine::Ref<GameMap> gameMap;
    engine::Ref<GameMapMiscLayer> gameMapMisc; ///< scenery around the home map

    void createView(bool withContent);
    void addStuffIntoMap();
    void addStuffIntoSecondMap();
    void addHUDLayer();
    void releaseHUDLayer();
    void updateHUDLayer();
    void addInfoDisplayLayer();
    void addHeliport();
    void removeHeliport();
    void addWaterFarmEffectLayer();
    void addAirShipTrigger(const engine::Point&, int) {}
    engine::Node* getAirShipTrigger() { return nullptr; }
    /// Grows the map to the size that the farm has now.
    void extend();

    // Open panels are known by name. A panel that is open already does not open again.

    /// The open panel, when it is of that kind; else null.
    template <class Panel = engine::Node> Panel* findPanel(const char* name) const
    {
        const int tag = findLayerTag(name);
        return tag > 0 ? dynamic_cast<Panel*>(childByTag(tag)) : nullptr;
    }
    /// Nothing opens on a farm that the player has left, however late it comes.
    void registerAndAddChild(engine::Node* panel, int z, const char* name);
    void closeCurrentLayer();
    /// Does nothing while one of the panels named, separated by commas, is open.
    void closeAllLayers(const char* names = nullptr);
    /// For a player who goes elsewhere: also windows without a name, and panels that are about to open.
    void dropAllLayers();
    void showPanel(engine::Node* panel, const char* name);
    void closePanel(const char* name);
    void showLayer(engine::Layer* layer, const char* name);
    void closeLayer(const char* name);
    void showIncompleteUI(engine::Layer* layer, const char* name);
    void closeIncompleteUI(const char* name);
    void showIncompleteLevelUpUI(IncompleteLevelUpUI* panel, const char* name);
    void closeIncompleteLevelUpUI(const char* name);

    void addLoading();
    void removeLoading();
    void willShowPannel(engine::Node* panel);
    void willClosePannel(engine::Node* mask, engine::Node* panel);
    void closePannel(engine::Node* panel);

    void showSettingLayer();
    void closeSettingLayer();
    void showMapChooseMirrorLayer();
    void closeMapChooseMirrorLayer();
    void showCIssueReportLayer();
    void closeCIssueReportLayer();
    void showMesssageLayer(int tab);
    void closeMessageLayer();
    void showNeighborLayer();
    void closeNeighborLayer();
    void showAchievementLayer();
    void closeAchievementLayer();
    void showLevelPreviewLayer();
    void closeLevelPreviewLayer();
    void showInviteAchievementLayer();
    void closeInviteAchievementLayer();
    void showUpdatingRewardLayer();
    void closeUpdatingRewardLayer();
    void showMapExpandLayer();
    void closeMapExpandLayer();
    void showScreenShotLayer();
    void closeScreenShotLayer();
    void showGiftPackageLayer();
    void closeGiftPackageLayer();
    void showGiftPackageRewardLayer();
    void closeGiftPackageRewardLayer();
    void showBonusIntroductionLayer();
    void closeBonusIntroductionLayer();
    void showDailyBonusLayer();
    void closeDailyBonusLayer(bool fromQueue);
    /// False while the calendar is off.
    bool showCalendarLayer();
    bool showCalendarLayeratDaily();
    bool showCalendarAtBegin() { return false; }
    void closeCalendarLayer();
    void showSettingSupportLayer(bool fromHelpShift);
    void popSettingSupportLayer();
    void closeSettingSupportLayer();
    void showWarehouseLayer(int itemId);
    void closeWarehouseLayer();
    void showCollectMachineLayer(int machineId, int rewardId);
    void closeCollectMachineLayer();
    void showCollectOpTradeLayer(int machineId);
    void closeCollectOpTradeLayer();
    void showCollectMachineTipLayer(int itemId);
    void closeCollectMachineTipLayer();
    void showGettingOnlineGiftPackageLayer();
    void closeGettingOnlineGiftPackageLayer();
    void showFacebookNeighborLayer();
    /// False at the neighbour limit.
    bool showAddNeighborLayer();
    void closeAddNeighborLayer();
    void showSelectFriendLayer(int kind, const char* giftId);
    void showSelectFriendLayerForSpecial(int kind, const char* giftId, int level, int experience, int handler,
                                         bool closeCurrent, PlayerData* player);
    void closeSelectFriendLayer();
    void showVideoAdRewardLayer(int type);
    void showVideoAdRewardLayerLater(int type);
    void showVideoAdRewardLayerInQueue(int type);
    void closeVideoAdRewardLayer();
    void showImageAdLayer();
    void closeImageAdLayer();
    void showFocusAreaBaseLayer(AreaBase* area, int productId);
    void closeFocusAreaBaseLayer();
    void showCombineDisplayPanel(AreaBase* base, bool fromUpgradeList);
    void showRcTreeRenewalLayer();
    void closeRcTreeRenewalLayer();
    void showIncompleteBuildLayer(AreaBase* area, const engine::Callback<int>& completed);
    void showIntroDialogue(const char* layoutFile, const char* text, const char* button);
    void closeIntroDialogue();
    void showConnectSNSLayer(int platform, const char* text);
    void closeConnectSNSLayer();
    void closeNovicePromotionLayer();
    void closeNovicePromoitonLayerFromHUD();
    void closeUpdateIntroductionLayer();
    void showFishingWharfGuideLayerFireWorks();

    // A dark layer with one lit hole, in points. The "real" hole lets touches through.

    void showLightMaskLayer(float x, float y, float radius, bool real, uint8_t opacity, bool fadeIn);
    void moveLightMaskLayer(float x, float y, float radius, float seconds);
    void showRectLightMaskLayer(float x, float y, float width, float height, bool real, uint8_t opacity, bool fadeIn);
    void moveRectLightMaskLayer(float x, float y, float width, float height, float seconds);
    bool closeLightMaskLayer();

    // Heavy panels: they open in the next frame, behind a loading overlay, with the last arguments given.

    void showShopLayer(int itemId, int classIndex, int tabIndex, bool arrow, bool wholeKind, bool fullHeight,
                       const char* kindFilter, bool tokenStoreGuide, engine::Array* classTypes = nullptr,
                       const char* text = nullptr);
    void openShop(float);
    void closeShopLayer();
    void showMysteryShopLayer(int tradeId, int classIndex, int tabIndex, bool arrow, bool wholeKind,
                              bool showsGuideAgain, bool skipsGuide);
    void openMysteryShop(float);
    void closeMysteryShopLayer();
    void showStoreLayer(int itemId, const char* producer, int count);
    void openStore(float);
    void closeStoreLayer(bool reopen);
    void showGiftBoxLayer(int tab, AreaBase* area = nullptr);
    void showGiftBoxLayer(const std::vector<int>& itemIds);
    void openGiftBox(float);
    void closeGiftBoxLayer();
    void showKitchenLayer(int cookbook, int page, bool showsCooking, bool isReopened, const char* returnPanel);
    void openKitchen(float);
    void closeKitchenLayer();
    /// Goes back to where the kitchen was opened from. The kitchen does so itself when its button closes it.
    void __closeKitchenLayer();
    bool checkIfKitchenLocked();
    void showSendGiftLayer(int giftId);
    void openSendGiftLayer(float);
    void closeSendGiftLayer();

    // After a detour to store, gift box or friend picker the panel that the player came from opens again.

    bool reopenKitchenLayerIfNeeded();
    bool reopenSeafoodHouseLayerIfNeeded();
    bool reopenBeautyShopLayerIfNeed();
    bool reopenWorkshopLayerIfNeed();
    bool reopenProductionHouseIfNeed();
    bool reopenSheepOrderLayerIfNeed();
    bool reopenDollLayerIfNeed();

    // The open shop

    void refreshShopCell(int itemId);
    void shopToGiftbox(int itemId);
    void updateShopLayerForRCPromotion(bool expired);
    void reloadMysteryShopForUpdate();
    void cleanMysteryShopForUpdate();

    // Features and scripts that open panels of their own. False when there is no such feature.

    bool showPanelSendGiftLayer();
    bool showFortuneWheelLayer();
    void closeFortuneWheelLayer();
    bool showBeautyShopLayer();
    void closeBeautyShopLayer();
    bool showAvatarLayer();
    void showLabBarnLayer();
    void showMapSearchLayer();
    void showCruisersOrderLayer(bool own);
    void showCruisersDisplayLayer();
    void showBuffIntroductionLayer();
    void showBuffLayer();
    void showSeafoodHouseLayer(int fishId);
    void showSeafoodHouseByProduct(int productId);
    void closeSeafoodHouseLayer();
    void showLightHouseKeyEvent(int event);
    bool showLightHouseComic(int comic);
    bool showRareSeedsLayer(int seedId);
    bool showActivityPanel();
    bool showActivityPanelAtBegin();
    void closeActivityPanel();
    void reShowMission2Layer();
    void reSwitchDailyQuestNav();
    void TaskGuideShowMeNew(int kind, int subtaskId, int storyId, int producer, int itemId, const char* action);
    void showBatchProducingLayer();
    void showBatchProducingLayerDaily();
    void showHelpShiftLayer();
    bool showTaskDetailLayer(int = 0) { return false; }

    void openBuildingIfNeed();
    void openBuildingForProduct(int buildingId, int productId);
    bool tryOpenSecondFarm();
    bool tryOpenThirdFarm();

    // What is missing

    /// For a price in coins, trade or premium currency that the player can't pay.
    void showShortage(int price, USER_PROPERTY_TYPE currency);
    void rcNotEnough(int amount);
    void coinsNotEnough(int amount);
    void tcNotEnough(int amount);
    void tokenNotEnough();
    void showItemsInequacyPanel(const char* script, const char* function, int amount);
    void showRcInequacyPanel(int amount);
    void showCoinsInequacyPanel(int) {}

    void showTradeCurrencyLayer(bool fromCoins);
    void showRcTabInShop();
    void showCoinsTabInShop() {}
    bool showRCPurchaseLayerLua();
    bool showRCPromotionLayerLua();
    bool showRCPromotionLayerLuaDriect();
    bool showCoinsPromotionLayerLua();
    bool showRCPromotionLayer(int = 0) { return false; }

    void onEnter() override;
    void onExit() override;

    /// The opening story begins and ends. At its end, and after each load, the popups that are due follow.
    void onOpeningEnter();
    void onOpeningExit();
    void onGetLoginReward(int coins, int premium);
    void addRCImage(QMAlertWindow* alert);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void onForcePostFinished(int code, bool isSaved) override;

    // True when there was something to show.

    bool showNovicePromotionLayer();
    bool checkToShowWelcomeBackLayer();
    bool checkToShowComeBackPanel();
    bool checkToShowAlertWhenNotEnoughDiskSpace();
    bool showUpdateIntroductionLayer();
    bool showFishingWharfGuideLayer();
    bool showFirstBackFromIslandGuideLayerIfNeed();
    bool showUnlockSFGuideLayerIfNeed();
    bool showAirShipFirstGuideIfNeed();
    void showAlertWindowsForUpgradeVersion();

    // The scripts keep account of which scenes are still valid.

    static void setGameSceneValid(int type, bool valid);
    static void clearScene(int type);
    static void clearHideScene(bool clear);
    static void setAllSceneInvalid();
    static void clearInvalidScene();

    /// Empties the scene before a reload.
    void clear(bool removeHUD);
    /// Empties a farm that no longer shows what the server knows, and keeps the camera. Only scripts call it.
    void clearContent();
    void reloadContent();
    void reportFarmInfo();

    void setVisible(bool visible) override;
    /// Moves the weather and the other nodes that all farms share into this scene.
    void updateSharedNode();
    /// The player goes to another farm, and this one stays built.
    void stayBehind();
    void willFastSwitchExit();
    void hasFastSwitchExit();
    void willFastSwitchEnter();
    void hasFastSwitchEnter();

    void initTextureSet();
    void refresh() override;
    QMTMXTiledMap* addTileMap();
    std::string getTileMapPath(bool ofSecondFarm, bool downloaded);
    void changeTheme(int themeId, const char* name);
    int getCurrThemeID() const { return m_currentTheme; }
    void setCurrThemeID(int themeId) { m_currentTheme = themeId; }
    void initPanZoomLayerScale();

    // Smaller textures for weak devices

    bool isIn16BitsMode();
    void switchTo16BitsMode(bool on);
    void showSwitch16BitsAlert(bool toSmall);

private:
    static GameScene* make(SceneType scene);
    void addMap(const engine::Point& place, int z);
    void addScenery(GameMap* map);
    void addFixedBuildings();
    void addAchievementHouse();
    void addCollectionHouse();
    void addLighthouse();
    void addButterfliesAndClouds();
    void addWeather();
    void restartWeather();
    void addAutomation();
    /// Puts the ground at the place. Without one it is centred in its layer, which becomes as large as the ground.
    void addGround(QMTMXTiledMap* ground, const engine::Point& place = {});
    void addPanel(engine::Node* panel, int z, const char* name);
    void dropPendingPanels();
    void removeMapContent();
    void removeOtherChildren(std::initializer_list<int> tagsToKeep);
    void showGuidesOfReturn();
    /// Returns whether a popup or guide was shown.
    bool showDuePopups();
    void showHUDWithMap();
    void showUpgradeNotice();
    void answerCoinsShortage(int index);

    /// The question of an alert that has no tag of its own.
    enum class AlertKind
    {
        None,
        LoginReward,
        CoinsShortage
    };

    std::unique_ptr<PendingPanels> m_pending;
    engine::Ref<engine::Array> m_shopClassTypes;
    engine::Weak<LayerPanZoom> m_panZoomLayer;
    engine::Rect m_uiCollisionRect; ///< in the world
    SceneType m_ownerScene = SceneTypeDefault;
    int m_currentTheme = 0;
    AlertKind m_alertKind = AlertKind::None;
    int m_loginPremium = 0;
    bool m_isContentValid = false; ///< never for a friend's farm: no way home may lead there
    bool m_isOwnFarm = true;       ///< what stands in it is the player's, not a friend's
    bool m_isLeft = false;         ///< for another farm
    bool m_isViewBuilt = false;
    bool m_isViewFresh = false; ///< the next entry shows the popups that are due after a load
    bool m_isShowingGuide = false;
    bool m_isAccountChanged = false;
    bool m_isFastSwitchExiting = false;
    bool m_isFastSwitchEntering = false;
};

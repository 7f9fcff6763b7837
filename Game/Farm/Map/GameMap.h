#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/GameMapUtil.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Map/PaidBy.h"
#include "Game/Farm/Map/SlideState.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <cstdint>
#include <deque>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace engine
{
class Dictionary;
class Image;
class Sprite;
}
class AreaBase;
class AreaBaseManager;
class AreaData;
class BuildingArea;
class GameMapEditLayer;
class GameMapExpand;
class GameMapExpandBlock;
class GameMapRoadsEditor;
class GameMapTileExpand;
class MapAreaBase;
class MapEditPanel;
class Plant;
class Pond;
class SlideTool;
class StoreData;
class TreeWarehouse;
class WaterMapArea;
enum SceneType : int;
struct AreaItem;

/// Whether rain would help the farm now, and why not.
enum RainCheck : int
{
    OKForRain = 0,
    NoNeedRain = 1,  ///< nothing grows
    WaitRainOver = 2 ///< another weather runs
};

/// The farm on screen: its areas, its objects, and the player's touches. What a touch means depends on the map's state,
/// which every feature changes through the map-state signal of the event centre.
///
/// Tiles are server tiles. An object is placed by its far corner.
class GameMap : public engine::Node,
                public engine::TouchDelegate,
                public engine::has_slots,
                public QMAlertWindowDelegate,
                public QMCheckWindowDelegate,
                public CActionToSysBar
{
public:
    using MapStateType = ::MapStateType;

    /// Tiles.
    GameMap(int width, int depth, SceneType scene);
    ~GameMap() override;

    using engine::Node::addChild;
    void addChild(engine::Node* child, int z, int tag) override;
    void removeChild(engine::Node* child, bool cleanup = true) override;
    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;

    // Sizes: tiles for the map, points for the screen and the tiles

    virtual int getMaxMapWidth() { return m_maxMapWidth; }
    virtual void setMaxMapWidth(int tiles) { m_maxMapWidth = tiles; }
    virtual int getMaxMapHeight() { return m_maxMapHeight; }
    virtual void setMaxMapHeight(int tiles) { m_maxMapHeight = tiles; }
    virtual int getMapWidth() { return m_mapWidth; }
    virtual void setMapWidth(int tiles) { m_mapWidth = tiles; }
    virtual int getMapHeight() { return m_mapHeight; }
    virtual void setMapHeight(int tiles) { m_mapHeight = tiles; }
    virtual int getScreenWidth() { return m_screenWidth; }
    virtual void setScreenWidth(int points) { m_screenWidth = points; }
    virtual int getScreenHeight() { return m_screenHeight; }
    virtual void setScreenHeight(int points) { m_screenHeight = points; }
    virtual int getTileWidth() { return m_tileWidth; }
    virtual void setTileWidth(int points) { m_tileWidth = points; }
    virtual int getTileHeight() { return m_tileHeight; }
    virtual void setTileHeight(int points) { m_tileHeight = points; }

    /// The placed object that is being moved, or null.
    virtual AreaBase* getMovingObj() { return m_movingObj; }
    virtual void setMovingObj(AreaBase* object);
    /// Where it stood when the move began, and whether it was flipped.
    const MapPosition& getMoveStartPos() const { return m_moveStartPos; }
    int getMoveStartFlip() const { return m_moveStartFlip; }
    /// At the end of loading.
    virtual bool getIsNeedShowHUD() { return m_isNeedShowHUD; }
    virtual void setIsNeedShowHUD(bool need) { m_isNeedShowHUD = need; }
    virtual bool getCharmAnimWhenRemoveObj() { return m_charmAnimWhenRemoveObj; }
    virtual void setCharmAnimWhenRemoveObj(bool play) { m_charmAnimWhenRemoveObj = play; }
    virtual bool getEditModeByLongPress() { return m_editModeByLongPress; }
    virtual void setEditModeByLongPress(bool on) { m_editModeByLongPress = on; }
    virtual SceneType getOwnerScene() { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }
    /// True while the map is edited: single moves are then not sent to the server.
    virtual bool getIsMapEditModeNoRequest() { return m_isMapEditModeNoRequest; }
    virtual void setIsMapEditModeNoRequest(bool on) { m_isMapEditModeNoRequest = on; }

    /// Every placed object, in the order in which they came.
    const std::vector<AreaBase*>& getObjects() const { return m_objects; }
    /// The item that the present state places, plants or adds.
    int getSelectedItemId() const { return m_selectedItemId; }
    void setSelectedItemId(int itemId, PaidBy payer = PaidBy::Purse);
    PaidBy getPaidBy() const { return m_payment.by; }
    void setPaidBy(PaidBy payer) { m_payment.by = payer; }
    /// The new object that hovers until the player puts it down, and its record.
    AreaBase* getFloatingObj() const { return m_floatingObj; }
    AreaData* getFloatingObjData() const { return m_floatingObjData; }
    /// The hovering object comes out of a warehouse, so nothing is paid for it.
    bool isWareHouseItem() const { return m_payment.by == PaidBy::Warehouse; }
    /// The object with which the player works: a tree that is watered, a fertilizer that is used.
    AreaBase* getSelectionObject() const { return m_selectionObject; }
    void setSelectionObject(AreaBase* object);
    /// Somebody has taken the present touch; others leave it alone.
    bool isAreaBaseHandledTouch() const { return m_isAreaBaseHandledTouch; }
    void setAreaBaseHandledTouch(bool handled) { m_isAreaBaseHandledTouch = handled; }
    /// The touch has begun on the floating object.
    void setFloatingObjTouched(bool touched) { m_floatingObjTouched = touched; }
    bool isMapEditEnabled() const { return m_mapEditEnabled; }
    void setMapEditEnabled(bool enabled);
    /// Where the next floating object shows first.
    void setFloatingAreaBaseInitPos(const engine::Point& tile);
    void resetFloatingAreaBaseInitPos();
    void setTaskGuideBuyAreaBaseInitServerPos(float x, float y);

    GameMapRoadsEditor* getRoadsEditor() const { return m_roadsEditor; }
    GameMapTileExpand* getTileExpand() const { return m_tileExpand; }
    /// Above all objects.
    engine::Node* getTopLayer() const { return m_topLayer; }
    /// What the last check for collisions has found.
    std::set<AreaBase*>& getCollisonBuff() { return m_collidingObjects; }

    void pauseAllAreaBase();
    void resumeAllAreaBase();
    /// Ends a skill, a slide and rain while this is still the farm that the game saves for.
    void willSwitchScene();

    // Areas

    MapAreaBase* getMainMapArea() const { return m_mainMapArea; }
    WaterMapArea* getWaterMapArea() const { return m_waterMapArea; }
    BuildingArea* getBuildingArea();
    MapAreaBase* getCurrentMapArea();
    /// The area that owns the tile or has the world's point; else the touched one, or null.
    MapAreaBase* chooseMapArea(const MapPosition& position);
    MapAreaBase* chooseMapArea(const engine::Point& world);
    void addTidewellMainMapArea();
    void addBuildingArea();
    void addIslandMainMapArea();
    void addWaterMapArea();
    void addThirdFarmMapArea();
    void clearMapArea();
    void setIslandMapExpand(GameMapExpandBlock* block);
    void setWaterMapAreaExpand(GameMapExpandBlock* block);
    void setBuildingAreaExpand(GameMapExpandBlock* block);
    void updateLowerBorder();
    void extend(int width, int depth);
    void extend(int);

    // Points of the map's space and tiles

    engine::Point convertToScreen(const MapPosition& position);
    engine::Point convertToScreen(const engine::Point& position);
    /// (-1, -1) outside all areas.
    MapPosition convertToMap(const engine::Point& point);
    engine::Point convertToMainMapScreen(const engine::Point& position);
    MapPosition convertToMainMapArea(const engine::Point& world);
    engine::Point getVertex(int index);
    bool isRectInMap(const engine::Point& world);
    engine::Point adjustPosition(const MapPosition& farCorner, AreaBase* object);
    int getObjOrderIndex(AreaBase* object);

    // What stands on the map

    AreaBase* getObjInHashMap(int x, int y);
    AreaItem* getAreaItemInHashMap(int x, int y);
    bool isMapPositionInLockTile(int x, int y);
    void tryAdd(AreaBase* object);
    void addObjToMap(AreaBase* object);
    void removeObjFromMap(size_t index);
    /// All objects leave the list, to be laid out anew.
    void clearObjects() { m_objects.clear(); }
    bool hasObject(AreaBase* object) const;
    void addObjectToMapArea(AreaBase* object);
    void removeObjectFromMapArea(AreaBase* object);
    void updateAllObjectPosition();
    void setFloatingObjOpacity(int opacity);
    void onAreaBaseExit(AreaBase* object);
    /// Puts the object into the area that owns its far corner.
    void addObject(AreaBase* object);
    /// Saves nothing.
    void removeAreaBase(AreaBase* object);
    /// With its record.
    void removeObject(engine::Object* object);
    /// The record of an object that was just placed.
    AreaData* addNewAreaData(AreaBase* object);
    void saveActionForAddObject(AreaData* record, engine::Dictionary* parameters = nullptr);
    void linkAreaBaseToBatchProducingState(AreaBase* object);
    void showBuildingAreaCantPlaceTip();

    /// Plots under the object don't block it; they are put into the set.
    bool isCollision(AreaBase* object, std::set<AreaBase*>* plots = nullptr, AreaBase** firstHit = nullptr);
    bool isCollisionForJump(AreaBase* object);
    bool getCollisionCountMap(AreaBase* object, std::map<AreaBase*, int>& counts);
    bool isInBoundry(AreaBase* object);
    void stardardMapPosition(MapPosition& position);
    bool checkForGreenHouseCollision(AreaBase* object, AreaBase* greenhouse);

    // Loading: a number of records in each frame

    /// Who loads the farm calls loadMapObject() from then on.
    void loadMap();
    void beginLoadMap();
    /// 1 when all is done.
    float loadMapObject(float = 0);
    void internalLoadMapObject();
    void endLoadMap();
    bool isLoadCompleted() const { return !m_isLoading; }
    /// While it loads or is laid out anew, the charm of its roads isn't counted for each object that comes or goes.
    void setLoading(bool loading) { m_isLoading = loading; }
    void loadingCheckCollision(AreaBase* object);
    bool cannotRemoveObjForCollision(AreaBase* object);
    /// Which of two overlapping objects is removed: 0 for none, 1 for the first, 2 for the second.
    int chooseAbandonAreaBase(AreaBase* a, AreaBase* b);
    void enterMapEditorLayoutIfHasTemporyData();
    void updateAllPlantsGrowth();
    void initBirdFly();

    // Drawing

    void draw() override;
    void visit() override;
    /// Tall objects are seen through.
    void setTallObjectTranparent(bool on);
    bool isTallObjectTranparent() const { return m_tallObjectTransparent; }
    void setObjectOpacity(AreaBase* object);
    void setFlatMode(bool flat, bool withWaterArea);
    bool isFlatMode() const { return m_flatMode; }
    void enterRoadCharmInspect(bool on);
    bool isRoadCharmInspectMode() const { return m_roadCharmInspectMode; }

    // Which object is under a finger

    void setDrawIDMode(bool on);
    bool isDrawIDMode() const { return m_drawIDMode; }
    void refreshMapObjectID();
    void drawScreenMapIDToBuffer();
    void removeScreenMapBuffer();
    int getSpecifyPixelID(float x, float y);
    /// Null when none claims the point.
    AreaBase* getTouchedAreaBase(float x, float y, const std::string& type, bool ripeOnly);
    AreaBase* getMapObjByPos(const engine::Point& world);

    // Questions

    AreaBase* getClosestAreaBase(const MapPosition& tile, const std::string& type, const std::string& kind,
                                 const std::string& className, bool mature, int excludedObjectId);
    AreaBase* getClosestTree(AreaBase* object);
    AreaBase* getObjectAtPosition(const MapPosition& tile);
    /// The n-th object of an item, from 0.
    AreaBase* getSpecifiedIndexObjects(int index, int itemId);
    AreaBase* getMapObjFromMapIndex(int mapId);
    /// Mode 0 asks the picture and then the tile, 1 the tile, 2 the picture.
    AreaBase* getPlantFromMapPosition(int x, int y, int mode);
    engine::Node* getMapObjByTag(int tag);
    void getAllPondsSet(std::set<Pond*>& ponds);
    std::set<Pond*>& getPonds() { return m_ponds; }
    bool doesHaveWaterBaseAtPoint(const MapPosition& tile);
    bool shouldShowWaterAnimation();
    /// Also what is stored or lies in the gift box.
    int getInstancesCount(StoreData* item);
    bool canBuyItem(StoreData* item);
    bool canPutItem(int itemId);
    bool canPutAnotherShopItem(StoreData* item);
    /// 0 without a pond, 1 with one, 2 when the item needs none.
    int canPutPond(StoreData* item);
    /// 0 without a house, 1 with room in one, 2 when all are full, 3 when the animal needs none.
    int canPutAnimal(StoreData* item);
    int checkAllCoopsForSpace(int coopItemId);
    bool hasEmptyPlot(StoreData* item);
    int totalKettleUsesLeftCount(const char* nameKey);
    AreaBase* getFertilizer(const char* nameKey);
    AreaBase* getKettle(const char* nameKey);

    // Free spots, and the end of a move

    MapPosition getEmptyPositionForFloatingObj();
    MapPosition getPlowNextPosition();
    MapPosition getNextPossiblePosition(AreaBase* object);
    bool moveToEmptyPlace(const MapPosition& start, AreaBase* object, int radius, int rightRadius);
    bool findEmptyPlaceByPos(const engine::Point& world, AreaBase* object);
    /// Registers the object at its present place, and saves the move.
    void makeAreabaseMove(AreaBase* object, const MapPosition& previousPosition, int previousFlip, bool batchMove);
    void tryMoveAreaBase(AreaBase* object, const MapPosition& position);
    /// Cancels what is being placed or moved.
    void removeFloatingObj();
    void onMoveAnimationCompleted(AreaBase* object);

    // States

    int getState() const { return m_mapState; }
    /// With seeds, the player plants from now on. The map-state signal also prepares the map.
    void setState(int state);
    void addToOrRemoveFromInspector(MapStateType from, MapStateType to);
    void onMapStateChanged(int state);
    bool respondToBackBtn() override;
    /// While the layout is edited, else null.
    GameMapEditLayer* getMapEditLayer() const { return m_mapEditLayer; }
    MapEditPanel* getMapEditPanel();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    /// Ends what the finger held, as after a slide: it was no tap.
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    /// How far the finger is from the object that it holds.
    void computeDifferenceBetweenTouch(engine::Touch* touch);
    void swallowEnable(bool enabled);

    // Selection

    /// The one place where a tap on an object turns into an action.
    void onMapObjSelected(AreaBase* object);
    /// Ignored in batch mode.
    void setLastTapedItem(AreaBase* object);
    void unselectLastTapedItem();
    AreaBase* getLastTapedItem() const { return m_lastTapedItem; }
    void onSale(AreaBase* object);
    void onHarvest(AreaBase* object);
    void onBuy(const std::string& /*name*/, int /*count*/) {}
    void onPlant(AreaBase*) {}
    void onCentring(AreaBase* object);

    // Moving

    void moveObject(const MapPosition& farCorner, AreaBase* object);
    void moveObject(const engine::Point& world, AreaBase* object);
    void moveObjectAnimated(const engine::Point& world, AreaBase* object);
    /// On its way to where the player has tapped.
    bool isFlying(const AreaBase* object) const { return object && m_animatedObject == object; }
    /// To the next free spot.
    void jumpSelectedObject();
    void jumpSelectedObjectWhenPlow();
    /// Only asks: whether the object may stay where it hovers.
    bool tryFinalizeMovingObjPosition();
    /// Places or moves the object for good, as the state asks, and saves it. Plots under it are sold.
    void finalizeMovingObjPosition();
    void showDustAnimationForAreaBase(AreaBase* object, bool moved);

    bool addFloatingObj(const char* type, int itemId, float x, float y);

    // Selling and storing

    /// Asks first, unless direct.
    void trySellObject(AreaBase* object, bool direct);
    /// Pays the player. What isn't saved, the caller tells the server himself.
    void sellObject(AreaBase* object, bool save);
    void sellObjectConfirm();
    void sellLimitedDurationObjectConfirm(AreaBase* object);
    bool canSellPond(Pond* pond);
    bool moveAreaBaseToWarehouse(AreaBase* object, bool decoToNonDeco);
    bool checkIfDecoCanStore(AreaBase* object, bool showTip);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Slides over the plots: the touched tiles are queued, and one is handled in each frame

    /// A step that waits for its turn.
    struct SlideActionItem
    {
        engine::Ref<AreaBase> object;
        SlideState state = Slide_None;
        int itemId = 0; ///< the seed
        Payment payment;
    };

    void setSlideAction(SlideState state);
    SlideState getSlideAction() const { return m_slideState; }
    bool isInSlideStatus() const { return m_slideState != Slide_None; }
    /// `now` drops the steps that still wait.
    void closeSlideAction(bool now);
    void addOrRemoveFromInspector(SlideState state);
    SlideTool* getSlideTool() const { return m_slideTool; }
    void removeSlideTool();
    void setPrevSeedForAction(AreaBase* object);
    engine::Node* getFertilizeCCBNode();
    void disablePlant() { m_plantDisabled = true; }
    void disableHarvest() { m_harvestDisabled = true; }
    void disableFertilize() { m_fertilizeDisabled = true; }
    void enableAllSlideAction() { m_plantDisabled = m_harvestDisabled = m_fertilizeDisabled = false; }
    bool isPlantDisabled() const { return m_plantDisabled; }
    bool isHarvestDisabled() const { return m_harvestDisabled; }
    bool isFertilizeDisabled() const { return m_fertilizeDisabled; }
    int totalOrganicFertilizerCount();
    int totalSuperFertilizerCount();
    bool slideAction(const MapPosition& tile);
    void updateSlideDeque(float = 0);
    void sendBatchSlideActions();
    void moveToNextFertilize();
    bool moveToNextHarvest();
    AreaBase* getNextObjectOfSameKind(AreaBase* object);

    /// True when the touch is handled; claimed keeps it from all others.
    bool dealWithSeedTouchBegin(engine::Touch* touch, bool& claimed);
    bool dealWithSeedTouchMoved(engine::Touch* touch);
    bool dealWithSeedTouchEnd(engine::Touch* touch);

    // Many plots at once

    void setBatchActionEnabled(bool on);
    bool isBatchActionEnabled() const { return m_batchActionEnabled; }
    /// False when nothing is selected.
    bool setBatchActionChecked(bool on);
    void batchMoveObjs(engine::Touch* touch);
    void batchActionTicketPressed();
    void batchActionCrossPressed();
    bool batchSellSelectSeeds();
    void sellBatchObjs();
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void roadPondStorePressed() {}

    // Arrows over objects

    /// For two seconds.
    void showAreaBaseArrow(AreaBase* target);
    void hideAreaBaseArrow();
    void autoHideAreaBaseArrow(float = 0);
    void showMaterialNotEnoughTipArrow(AreaBase* near, int itemId);
    void moveToAndShowArrowToAnimalNest(int animalItemId, bool show);
    void showRegisterFx();
    void hideRegisterFx();

    void onLandscapeChanged();
    void delayPostLspChanged();
    void confirmTempRoadsPonds(const std::vector<AreaBase*>& pieces, bool confirmed);

    // Rain lets everything grow faster

    int canPerformRain();
    bool isRaining() const { return m_rainItem; }
    bool applyRainNormal(StoreData* item, const char* actionType, const char* method, engine::Dictionary* parameters);
    /// Bought in the shop.
    void applyRain(StoreData* item);
    void applyRainforGift(StoreData* item);
    void applyRainOnMap(StoreData* item);
    void initObjsToRain(float secondsUntilSeen);
    void rainMapObjects(float = 0);
    void weatherBackToNormal(float = 0);

protected:
    /// Yellow boxes around the plots under a moved object.
    void showCollidingObjects(bool show);

private:
    void listenToGame();
    void stopListening();
    MapAreaBase* addArea(engine::Ref<MapAreaBase> area, const engine::Point& position, int z, int width, int depth,
                         const MapPosition& base);
    void addBorders(MapAreaBase* area, bool expansion, int blocksWide, int blocksDeep);
    void refreshBorder(MapAreaBase* area, bool upper);
    void addTileExpand(int z);
    void showRoadCharm(AreaBase* object, bool show);
    void drawGround();
    bool isFreeSpot(AreaBase* object);
    void liftObject(AreaBase* object, int z);
    void returnObject(AreaBase* object, const MapPosition& nearCorner);
    void returnBatch();
    void cancelMove(AreaBase* object);
    void dropFloatingObj(AreaBase* object);
    void placeInArea(MapAreaBase* area, const MapPosition& farCorner, AreaBase* object);
    void onFlightEnded(engine::Object* object);
    void stopFlight();
    bool advanceInitPos(int step);

    /// Null while there is none.
    TreeWarehouse* getTreeWarehouse() const;

    void storeState(int state);
    void leaveEffects(int old, int state);
    bool enterState(int state);
    void offerGiftPackage();
    void openRoadsEditor();
    void closeMapEditLayer();

    // What a touch has hit. Points are the world's.

    bool beginSpecialTouch(engine::Touch* touch, bool& claimed);
    bool beginOnLockedLand(const engine::Point& point);
    bool endOnLockedLand(const engine::Point& point);
    void grabObject(engine::Touch* touch);
    void showTouchParticle(const engine::Point& point);
    void dragGrabbed(AreaBase* object, engine::Touch* touch, bool asksGuide);
    void endPlacingTouch(engine::Touch* touch);
    void endMovingTouch(engine::Touch* touch, AreaBase* plant);
    void endBatchTouch(engine::Touch* touch, AreaBase* plant);
    void selectPlant(AreaBase* plant);
    bool isOnLockedWater(const engine::Point& point);

    // Slides

    void enterSlide(SlideState state);
    void leaveSlide();
    bool isInSlideWindow(AreaBase* object);
    bool findReferencePlot();
    void placeSlideTool();
    void startSlideTool();
    bool slideOver(const MapPosition& from, const MapPosition& to, int mode);
    void countSlideSeed(float part);
    bool queueSlideStep(AreaBase* object);
    void recordSlideStep(const SlideActionItem& step);
    void harvestStep(const SlideActionItem& step);
    void fertilizeStep(const SlideActionItem& step);
    void plantStep(const SlideActionItem& step, bool moreFollow);
    void continueSlideAt(AreaBase* object, SlideState state);
    int countFertilizer(const char* nameKey, bool withRewards) const;
    int fertilizerLeft(SlideState state);
    static void openFertilizerShop();
    engine::Point middleOf(AreaBase* object);
    bool slideFertilizer(const engine::Point& point, const MapPosition& tile, Plant* plant);
    bool slideTool(const engine::Point& point, const MapPosition& tile, Plant* plant);
    bool endOnFertilizer(const engine::Point& point, SlideState button);
    void fertilizeForNeighbor(Plant* plant, const engine::Point& point, SlideState button);
    bool endSlide(Plant* plant, SlideState button);
    void tapWhilePlanting(Plant* plant);

    // Many plots at once

    /// A plot of the selection, with the place from which it was taken.
    struct BatchPlot
    {
        engine::Ref<AreaBase> object;
        MapPosition tile;
        engine::Point place;
    };
    std::vector<BatchPlot>::iterator findInBatch(AreaBase* plot);
    void endBatchMoveTouch(engine::Touch* touch, AreaBase* plant);
    engine::Point middleOfBatch() const;

    // What a tap on an object does. False when it did nothing.

    bool placePlot(AreaBase* item);
    bool pickUp(AreaBase* item);
    bool tapToSell(AreaBase* item);
    bool plantSeed(AreaBase* item);
    bool addAnimalTo(AreaBase* item);
    bool addSprinklerTo(AreaBase* item);
    void startStoring(AreaBase* item);
    static const char* whyNotMovable(AreaBase* item);
    bool takeLeave(AreaBase* object);

    // Putting an object down for good

    /// The outcome of putting an object down.
    enum class Placing
    {
        Refused, ///< it can't stand there, and goes on hovering
        TooExpensive,
        Done,
        TakenOver ///< by a script, which does the rest
    };
    void sellCoveredPlots(AreaBase* object);
    Placing putDownMovingObj();
    Placing placeFloatingObj(engine::Ref<AreaBase>& placed);
    Placing placeDecoration(engine::Ref<AreaBase>& placed, bool isCombining);
    Placing placeMachine(engine::Ref<AreaBase>& placed, bool isCombining);
    Placing placeTool(engine::Ref<AreaBase>& placed);
    Placing placeTree(engine::Ref<AreaBase>& placed);
    Placing placeSpecial(engine::Ref<AreaBase>& placed);
    Placing placeForFeature(engine::Ref<AreaBase>& placed);
    bool mayCombineInState() const;
    AreaBase* makePlacedObject(const char* sound, int64_t startTime);
    void addPlacedObject(AreaBase* object, bool isCombining);
    static void startPromotionTree(int itemId);
    void initDecorationState(AreaBase* object, bool isNew);
    void afterDecoration(AreaData* record);
    void plantRareSeed(AreaBase* plant);
    void afterFinalizing(AreaBase* placed, bool wasTooExpensive, PaidBy payer);
    void continueFromWarehouse(AreaBase* placed);
    void findFirstPlace(AreaBase* object);
    void showGuidedPlace(AreaBase* object);
    void resetStoredCollectMachine(AreaBase* object);

    void endPlacing();
    bool checkPayment(const Payment& payment, float part = 1);
    bool settle(const Payment& payment, StoreData* item, AreaBase* object, bool toGround, float part = 1);

    /// Clears every pointer to an object that has left the map.
    void forgetObject(AreaBase* object);
    void removePartsOf(AreaBase* base);
    void loadRecord(AreaData* record);
    void showInterface();
    void startOffers();
    void startTaskGuides();
    void setPushedOut(AreaBase* object, bool pushedOut);

    int m_maxMapWidth = 120;
    int m_maxMapHeight = 120;
    int m_mapWidth;
    int m_mapHeight;
    int m_screenWidth = 0;
    int m_screenHeight = 0;
    int m_tileWidth = 30;
    int m_tileHeight = 14;
    engine::Weak<AreaBase> m_movingObj;
    engine::Weak<AreaBase> m_movingAtTouch; ///< the same as the present touch began
    bool m_isNeedShowHUD = false;
    bool m_charmAnimWhenRemoveObj = true;
    bool m_editModeByLongPress = false;
    SceneType m_ownerScene;
    /// Has the farm's objects. The server may have switched the farms to other ones by the time the map goes.
    AreaBaseManager* m_registry = nullptr;
    bool m_isMapEditModeNoRequest = false;
    int m_selectedItemId = 0;
    bool m_isAreaBaseHandledTouch = false;
    Payment m_payment; ///< for that item
    int m_mapState = GameMapState_normal;
    std::vector<AreaBase*> m_objects; ///< objects that leave the map are taken out
    engine::Weak<AreaBase> m_floatingObj;
    engine::Ref<AreaData> m_floatingObjData;
    engine::Weak<AreaBase> m_selectionObject;
    MapPosition m_moveStartPos;
    int m_moveStartFlip = 0;
    engine::Weak<GameMapRoadsEditor> m_roadsEditor;
    GameMapEditLayer* m_mapEditLayer = nullptr; ///< while the layout is edited; the map ends it
    engine::Weak<MapAreaBase> m_mainMapArea;
    engine::Weak<WaterMapArea> m_waterMapArea;
    std::vector<engine::Ref<MapAreaBase>> m_mapAreas; ///< the first that owns a tile has it
    engine::Weak<MapAreaBase> m_touchedMapArea;
    engine::Weak<MapAreaBase> m_moveStartArea;
    engine::Weak<GameMapExpand> m_expandLayer;
    engine::Weak<engine::Node> m_birdFlyNode;
    engine::Point m_jumpOffset;
    std::vector<MapPosition> m_plowPositions;
    engine::Point m_floatingInitPos{-1, -1};
    engine::Point m_guideBuyInitPos{-1, -1};
    engine::Ref<AreaBase> m_lastTapedItem;
    engine::Weak<AreaBase> m_objectToSell;
    engine::Ref<StoreData> m_rainItem;
    std::set<Pond*> m_ponds; ///< ponds take themselves out
    engine::Ref<AreaBase> m_animatedObject;
    engine::Point m_animatedMoveEnd;
    int m_addedObjectCount = 0;

    bool m_drawIDMode = false;
    bool m_tapHandled = false;
    bool m_isLoading = false;
    bool m_floatingObjTouched = false;
    bool m_hasJumped = false;
    bool m_touchMoved = false;
    bool m_slideTouchStarted = false;
    bool m_expandLayerTouched = false;
    bool m_tallObjectTransparent = false;
    bool m_plantDisabled = false;
    bool m_fertilizeDisabled = false;
    bool m_harvestDisabled = false;
    bool m_batchActionEnabled = false;
    bool m_batchActionChecked = false;
    bool m_flatMode = false;
    bool m_roadCharmInspectMode = false;
    bool m_mapEditEnabled = true;

    SlideState m_slideState = Slide_None;
    int m_slideToolArea = 0;
    MapPosition m_slideAnchorPos;
    MapPosition m_slideLastPos;
    std::deque<SlideActionItem> m_slideDeque;
    std::vector<SlideActionItem> m_slideBatch;
    std::set<AreaBase*> m_slidObjects;
    engine::Weak<SlideTool> m_slideTool;
    engine::Ref<AreaBase> m_prevSeedForAction;
    int m_slideCoinsLeft = 0;
    int m_slideGiftsLeft = 0;
    engine::Weak<MapAreaBase> m_slideMapArea;
    std::vector<GameMapUtil::BatchRareSeedsInfo> m_rareSeedsBatch;

    MapPosition m_touchDifference;
    engine::Ref<engine::Image> m_screenIdBuffer;
    std::vector<engine::Weak<AreaBase>> m_picturedObjects; ///< by the numbers in that picture, from 1
    std::set<AreaBase*> m_collidingObjects;
    engine::Ref<engine::Sprite> m_areaBaseArrow;
    engine::Ref<AreaBase> m_arrowTarget;
    int m_collectableBoughtCount = 0;
    int m_collectableBoughtItemId = 0;
    std::vector<BatchPlot> m_batch;
    engine::Weak<GameMapTileExpand> m_tileExpand;
    bool m_expandTileTouched = false;
    engine::Weak<engine::Node> m_topLayer;
};

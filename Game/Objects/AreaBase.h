#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Farm/Map/MapPosition.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class CallFunction;
class Sprite;
}
class AreaBaseLimitDurationDelegate;
class AreaData;
class GameMap;
class SkillViewBase;
enum SceneType : int;

/// A footprint's width and depth in tiles.
struct AreaBaseDimention
{
    int xDimention = 0;
    int yDimention = 0;

    bool operator==(const AreaBaseDimention&) const = default;
};

/// A footprint's place and size in server map tiles.
struct AreaBaseRect
{
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;

    bool operator==(const AreaBaseRect&) const = default;
    bool overlaps(const AreaBaseRect& other) const
    {
        return x < other.x + other.width && other.x < x + width && y < other.y + other.height && other.y < y + height;
    }
};

/// The base of every object placed on a farm map. It shows one record, stands on the record's tiles, and takes its own
/// touches.
class AreaBase : public engine::Node, public engine::TouchDelegate
{
public:
    explicit AreaBase(AreaData* record);
    ~AreaBase() override;

    // What scripts see too

    engine::Ref<engine::Sprite> m_baseSprite; ///< the main picture, made by the subclass
    bool m_bImageInPlist = false;             ///< it comes from a sprite sheet
    int tileWidth = 30;
    int tileHeight = 14;
    engine::Ref<AreaData> m_areaData;
    bool touchMoved = false;          ///< the present touch has moved
    bool isAlreadyPositioned = false; ///< the map has moved its floating object to a free spot, in the present touch
    bool isSelectedForMove = false;
    bool lastTaped = false; ///< the object that the player tapped last

    // Identity and footprint

    /// The item id, 0 without a record.
    int getId() const;
    int getObjectId() const;
    AreaBaseDimention getDimention() const;
    /// The footprint, including the free tiles that a tree needs around it.
    AreaBaseDimention getDimentionForCollison() const;
    AreaBaseRect getRect() const;
    /// The near corner.
    MapPosition getPosAtServerMap() const;
    void setPosAtServerMap(const MapPosition& position);
    /// The far corner, by which the map places objects.
    MapPosition getPosAtLocalMap() const;
    void setPosAtLocalMap(const MapPosition& position);
    /// Bottom, left, right, top, in the object's space.
    const engine::Point& getVertex(int index) const { return m_footprintVertices[index & 3]; }
    /// Bottom, left, top, right.
    const engine::Point& getVertexToDraw(int index) const { return m_drawVertices[index & 3]; }
    /// Any corner of the footprint stands on land that isn't the player's yet.
    bool isInLockedTile();
    virtual SceneType getOwnerScene() { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }

    // Place

    using engine::Node::setPosition;
    void setPosition(const engine::Point& position) override;
    /// Works out the footprint anew.
    void setContentSize(const engine::Size& size) override;
    void setVisible(bool visible) override;
    void setHide(bool hide) override;
    /// Objects nearer to the viewer get touches first.
    /// Kept for scripts; it has no effect.
    void setPriority(int) {}
    /// Checks for overlaps and for partners to combine with. With force the object overlaps in any case.
    virtual void objectMoved(bool force);
    /// Saves the move that a script has made.
    void finalizePosition(const MapPosition& oldPosition, int oldFlip);
    /// Mirrors an object that can be turned. Saves nothing.
    virtual void rotateObject();
    /// Actions and timers wait until the object is on a map again.
    virtual void removeFromMapArea();
    bool isOverLapped() const { return m_bOverLapped; }
    void setOverLappedIgnored(bool ignored) { m_bOverLappedIgnored = ignored; }
    /// A newly bought object that hovers until the player puts it down.
    virtual void setIsFloating(bool floating);
    /// A copy for a preview, a shop or a panel.
    virtual bool getIsTempItem() { return m_bIsTempItem; }
    virtual void setIsTempItem(bool temporary) { m_bIsTempItem = temporary; }
    virtual bool isToBeRemoved() { return m_bToBeRemoved; }
    virtual void setToBeRemoved(bool toBeRemoved) { m_bToBeRemoved = toBeRemoved; }
    bool isShowDust() const { return m_bShowDust; }
    void setShowDust(bool show) { m_bShowDust = show; }
    bool isAnimationObj() const { return m_bAnimationObj; }
    void setAnimationObj(bool animated) { m_bAnimationObj = animated; }

    // Life

    void onEnter() override;
    void onExit() override;
    virtual void pause();
    virtual void resume();
    /// Also pays or takes back the object's charm.
    void setUnderConstruction(bool underConstruction);
    virtual void onMovedToWarehouse();
    virtual void onMovedOutFromWarehouse();
    /// False: the object has no skins.
    virtual bool loadBuildingSkin();
    bool useSpineResource() const;
    /// The size of the main picture, and how large it is on the screen.
    engine::Size getBaseSpriteSize();
    engine::Size getObjectSize();
    virtual engine::Point getMachineInputScreenPositon(int index);
    virtual engine::Point getMachineOutputScreenPosition();
    virtual engine::Point getMachineOptionScreenPosition();
    /// Ends a time-limited object once, after telling the player.
    void delayRemove(float = 0);
    void doRemoveFromMap();
    /// For the object tracker: the object itself.
    static void* AreaBaseDump(void* object);
    /// Objects draw themselves wherever they are while a screenshot is taken.
    static void capturingScreen(bool capturing) { m_bIsCapturingScreen = capturing; }

    // Drawing

    void draw() override;
    void visit() override;
    bool isOutOfBounds() override;
    bool childrenInsideContent() override;
    void notifyNodeObserver() override;
    /// From the object's space to the map's.
    engine::AffineTransform getTransformToGameMap();
    void fillPoly(const engine::Point* vertices, int count, const engine::Color4F& color);
    /// This and the next function draw only the outline of a diamond.
    void fillPolyEx(const engine::Point* vertices, int count, const engine::Color4F& color);
    void fillPolyEx2(const engine::Point* vertices, int count, const engine::Color4F& color);
    /// Of the main picture and everything on it.
    virtual void setOpacity(unsigned char opacity);

    void blink(bool on);
    bool isBlinking() const { return m_bBlinking; }
    /// Slides ask for it. It changes nothing.
    void setQuickBlink() {}
    /// Switched off, the effect fades out unless `immediate` is true.
    void setLaserEffect(bool on, bool immediate);
    bool isLaserEffecting() const { return m_bLaserEffecting; }

    /// Marks the object that the player moves.
    virtual void setObjectHighlight(bool highlight, bool refreshCharm);
    virtual void setObjectHighlight(bool highlight);
    void setObjectHightLightAndOverLapped(bool highlight, bool overlapped, bool refreshCharm);
    void addSelectBox(const engine::Color3B& color, int opacity);
    void removeSelectBox();
    engine::Node* getSelectBox() const { return m_selectBox; }
    /// Small objects on marked footprints, for editing the map.
    virtual void setFlatMode(bool on);

    /// The colour by which the map finds the object under a finger: R x 65536 + G x 256 + B.
    int getMapID() const { return m_mapID; }
    void setMapID(int id) { m_mapID = id; }
    void setDrawMapIDShader(bool on);

    void updateSnowTexture();
    void showSnowTexture();
    void hideSnowTexture();
    void removeSnowTexture();
    virtual void addActiveParticleEffect();
    virtual void removeActiveParticleEffect();

    // Touch and selection

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void touchDelegateRetain() override {}
    void touchDelegateRelease() override {}

    /// On the main picture's box. Points are the world's, here and below.
    virtual bool isInBoundingBox(engine::Touch* touch);
    virtual bool isInBoundingBox(const engine::Point& point);
    /// On the footprint, its edges included.
    virtual bool isTouched(engine::Touch* touch);
    virtual bool isTouched(const engine::Point& point);
    /// What counts as a hit for a touch that begins.
    virtual bool isAreaBaseTouched(engine::Touch* touch);
    virtual bool isAreaBaseTouched(const engine::Point& point);
    /// Below 0 when p lies to the right of the way from a to b.
    static float leftOrRight(const engine::Point& a, const engine::Point& b, const engine::Point& p);

    void setTouchEnabled(bool enabled);
    /// Off: every touch is refused.
    void setInteractEnabled(bool enabled) { m_bInteractEnabled = enabled; }
    bool isInteractEnabled() const { return m_bInteractEnabled; }
    /// Hands the object to the map, which begins to edit it unless the finger leaves.
    virtual void startLongPressSchedule(engine::Touch* touch);
    void registerScriptTappedHandler(int handler);
    void unregisterScriptTappedHandler();
    /// Whether it works, and whether it has products to collect.
    virtual bool isUsing();
    virtual bool isCanCollect();
    /// 1: the construction has ended.
    virtual void performCustomActions(int action);

    void setLastTaped(bool tapped);
    bool isLastTaped() const { return lastTaped; }
    void setDragSelect(bool selected) { m_bDragSelect = selected; }
    bool isDragSelect() const { return m_bDragSelect; }
    virtual void setChecked(bool checked);
    virtual bool isChecked();
    virtual void setCheckedIconVisible(bool visible);
    virtual void setMultiCheckEnabled(bool enabled);
    virtual bool isMultiCheckEnabled();

    void showTouchArrow();
    void removeTouchArrow();
    virtual void showRegisterFx();
    virtual void hideRegisterFx();
    virtual void playClickFx();
    virtual void resetClickFx();
    /// Set while the task guide points at the object.
    void setGuideTarget(bool target) { m_bGuideTarget = target; }
    bool isGuideTarget() const { return m_bGuideTarget; }

    // What the player sees when the object yields something. None of it changes data.

    /// How many products the harvest gives.
    int getActualNum() const { return m_nActualNum; }
    void setActualNum(int count) { m_nActualNum = count; }

    /// The products fly to the barn that keeps them. The picture is that of the icon item, or with 0 of this object's
    /// item.
    void flyToAllBarn(int productId, int count, bool forNeighbour, int iconItemId);
    void flyToBarn(int productId, bool forNeighbour, int count, int iconItemId);
    /// One product, without waiting for its picture.
    void flyToBarn2(int productId, bool forNeighbour);
    void flyToLabBarn(int productId, int = 0);
    /// A surprise that the collect controller has drawn.
    virtual void randomDrop(int itemId, int collectId, int spriteValue, int collectCount);
    /// A crop that was picked for a neighbour falls off and fades.
    void neighbourCropAction(int productId);
    /// Pictures burst out of the object. Texts: amount and name.
    void rewardItemsAction(const std::string& picture, const std::vector<std::string>& texts);
    void showTextAnimation(const char* text, bool rewardList, bool overlay);
    /// The world's point from which texts rise.
    engine::Point getAnimationPosition();

    /// The caller removes the bubble.
    engine::Node* newShowItemIcon(bool customIcon, const char* iconFrame, int itemId, const char* backgroundFrame,
                                  float scale, int tag);
    virtual void newSetIconImage(const char* path, engine::Node* bubble);
    virtual bool collectItemIconShowed();

    /// Without force only while the map is in its normal state.
    virtual void runBobbingAnimation(bool force);
    virtual bool getIsNeedBobbing();
    /// Remembers how the main picture rests.
    virtual void initBobbing();
    /// Rings that pulse around the object.
    bool startCircleAnim();
    void stopCIrcleAnim();
    /// One star rises from the main picture.
    void runStarAction(float = 0);

    /// The object was bought and put down.
    void performPurchase();
    /// What a task of the TaskQueue begins and ends with. The input is its parameters.
    void preInput(engine::Object* input);
    void postInput(engine::Object* input);

    // Charm: what the object gives to the roads around it, and what a road takes

    int getLandscapeX();
    int getLandscapeY();
    bool hasRoadCharmSize();
    /// The footprint and what the charm reaches around it.
    AreaBaseRect getLandscapeRect();
    void calcLandscaleVertex();
    int getCharmPoint() const;
    /// With the charm of its parts.
    int getExportLandscape();
    int getReceivedLandscape() const;
    void setReceivedLandscape(int value);
    int getLandscapeLimit() const;
    bool isReachReceivedCharmLimit() const;
    /// How much charm the roads take from the object. `countOwn`: they already include it.
    int getTotalExportLandscape(const std::vector<AreaBase*>& roads, bool countOwn);
    /// The same for the roads that the object's charm reached last.
    int getTotalExportLandscape(bool countOwn);

    void updateRoadReceivedCharm(bool show, bool recompute);
    void showReceivedCharm(bool show);
    void showCharmAffectedInfo(bool show);
    void removeCharmAffectedInfo();
    void updateCharmAffectedInfoDisp();
    void showCharmAffectedInfo(AreaBase* road);
    void removeCharmAffectedInfo(AreaBase* road);
    void updateAffectedInfoPos(AreaBase* road);

    /// The map tells these when the object comes and goes. Nothing follows from it.
    void CharmPointIncrease() {}
    void CharmPointDecrease() {}
    void playCharmPointAnimation(int) {}
    /// The player's counter, with the bar that shows it.
    void CharmPointIncrease(int points);
    void CharmPointDecrease(int points);
    void charmBarUpdate(float = 0);
    void charmPointDescPanelPop();

    // Skills

    /// Reads what the server knows of the skills on this object.
    void parseSkillInfo(bool doubleInterval);
    void setWildHungerLevel(int level, bool doubleInterval);
    bool getIsWildHungerEnabled() const;
    void setOutOfNowhereLevel(int level);
    bool getIsOutOfNowhereEnabled() const;
    void setPowderLevel(int level);
    bool getIsPowderEnabled() const;
    void onCheckCollectTime(float = 0);
    /// True when something was collected. A count below 1 takes what there is.
    bool tryCollectSkillProducts(int count);
    bool tryCollectSkillProducts(std::map<std::string, std::string>& parameters, int count);
    void scheduleCollectSkillProducts();
    void collectSingleSkillProudct(float = 0);
    /// Products that still have to fly, by item id.
    std::map<int, int>& getSkillProducts() { return m_skillProducts; }

    virtual void acceptSkill(SkillViewBase* view);
    void removeSkill();
    void addSkillEffect(engine::Node* effect);
    virtual void playSkillEffect();
    virtual void stopSkillEffect();
    virtual void stopPowderAnimation();
    virtual void playPowderAnimation();

    // Construction, and combining with other objects

    /// How many more of a material the next level needs.
    virtual int canUseMaterial(int itemId);
    virtual void useMaterial(int itemId, int count);
    virtual bool checkIfComplete();
    /// Builds the display of the finished object.
    virtual void assembleIncompleteUI();
    virtual void useAdditionToken();
    /// Begins to count for the next level. What the server knows of it counts already.
    virtual void startLevelUpUIAction();

    virtual void beginMove();
    virtual void endMove();
    virtual bool is4DirectionRotate();
    virtual engine::Node* getNpcSitNode();
    virtual bool isCombinableBase();
    virtual bool isCombinableChild();
    virtual bool isCombinable();
    /// A base that holds a part.
    virtual bool canBeDecomposed();
    virtual bool canBeAttached();
    /// What the combine button does.
    virtual void combineAction();
    /// Puts a part into a slot. False without such a slot.
    virtual bool assembleObject(AreaBase* part, int slot);
    virtual bool assembleObjectById(AreaBase* part, int itemId);
    virtual void combineObject();
    /// Takes the only part off, or lets the player choose.
    virtual void detachObject();
    /// Returns the part that was taken off, or null.
    virtual AreaBase* detachObject(int partObjectId);
    virtual void objectWillAttach();
    virtual void objectAttached(AreaBase* base);
    virtual void objectDetached();
    virtual bool isObjectAttached();
    virtual bool isInCombineOperation();
    virtual void setIsInCombineOperation(bool running);
    virtual void postAttachComponent(int slot);
    virtual void postDetachComponent();
    virtual bool isContainedInAreaBase(AreaBase* other);
    virtual engine::Node* getChildSlotNode(int slot);
    virtual engine::Node* getChildSlotNode(const char* name);
    virtual engine::Node* getChildNode(const char* name);
    virtual engine::Array* getNumDisplayNodes();
    /// What a collectable decoration waits for; 4 for all others.
    virtual int getDecoState();

    void setIsDetachingFromBase(bool detaching) { m_bDetachingFromBase = detaching; }
    bool isDetachingFromBase() const { return m_bDetachingFromBase; }
    void setIsCurrentBase(bool current) { m_bIsCurrentBase = current; }
    void setIsMostSuitableBase(bool suitable) { m_bSuitableBase = suitable; }
    bool isStack() const;
    /// The slots of the parts, by item id.
    std::map<int, int> getCombineMap() const { return m_slotOfItem; }

    // Growth and production, and the panel that shows them

    /// Seconds until the present work ends.
    virtual int remainingProcessingTime();
    /// 0 to 100.
    virtual int remainingProcessingTimeInPercentage();
    /// Seconds that the work takes in all.
    int getCollectIn() const;
    void setStartTime(int time);
    /// Opens the panel, or closes the one that is open.
    virtual void showStatusUI(bool = false);
    void removeStatusUI();
    void adjustAreaBasePopupPosition(float = 0);
    engine::Point getProgressViewBottomPosition();
    /// Keeps the running task's progress bar above the object.
    void updateProgressBarPosition(float = 0);

    // Objects that stay for a limited time

    /// The item is sold for a limited time of use.
    bool isCurrentBoughtLimitedTimeItem();
    /// The object's limited lifetime has begun.
    bool isLimitedTimeItem();
    /// Server time, -1 for none.
    virtual int getLimitDurationItemEndTime();
    virtual int remainingProcessingTimeForLimitedDuration();
    virtual int remainingLimitedProcessingTimeInPercentage();
    /// The object's lifetime is long enough for its present work.
    bool isValidToProduceForLimitedItem();
    virtual void showTimeLimitedStatusUI();
    void removeLimitedDurationItemStatusUI();
    void adjustAreaBaseTimeLimitedPopupPosition(float = 0);
    virtual void limitedDurationItemTimeUp();
    void removeLimitedDurationItemFromMap();
    virtual bool readyToRemoveForLimitedItem();
    /// Whether the player is offered a new object in place of the expired one.
    virtual bool ifNeedLimitDurationByNewInstance() const;

    // The ring of buttons around an object that is moved

    virtual void addMoveSelectionPopup(bool isNew, bool isPlacing);
    virtual void removeMoveSelectionPopup();
    void adjustMovePopupPosition(float = 0);

    // Plants in greenhouses keep their progress when their speed changes

    void checkIfInGreehouse();
    /// For a plant that was placed.
    void updatePlantGrowthPercentage();
    /// For a greenhouse that was placed.
    void updatePlantGrowthPercentage(bool);
    /// Tells the server where the greenhouse stands, and which plants are in it.
    void finalizePositionCallToUpdateGreenhouseParams(engine::Array* plants);
    void updatePlantsOnSellGreenHouse();

protected:
    /// Marks of what is moved or selected.
    static constexpr engine::Color3B movedColor{70, 129, 0};
    static constexpr int movedOpacity = 204;

    engine::Size getFootprintSize() const;

    void drawBlink();
    void drawOverLapped();
    void drawMapID();
    virtual void innerBlink(bool on);

    void flyLabBarnAnim(engine::Node* node, engine::Object* icon);
    void dropJump(engine::Node* node, bool fly);
    void dropFly(engine::Node* node);
    void dropFadeOut(engine::Node* node);
    void dropRemove(engine::Node* node);
    void appear(engine::Node* node, const std::string& picture);
    void itemSpriteAction(engine::Sprite* sprite, const engine::Point&, void* = nullptr);
    void fadeOut(engine::Node* sprite);
    void removeSprite(engine::Node* sprite);
    void rewardLabelAction(engine::Node* node, const std::vector<std::string>& texts);
    void runCircleAnim();
    void onBobbingEnd();

    void drawCharmZone();
    void drawSelfForCharm();

    SceneType m_ownerScene;
    bool m_bIsTempItem = false;
    int m_mapID = 0;
    engine::Point m_footprintVertices[4];
    engine::Point m_drawVertices[4];
    bool m_bOverLapped = false;
    bool m_bAnimationObj = false;
    bool m_bRemovePending = false;
    engine::Weak<engine::Node> m_selectBox;
    bool m_bTouchEnabled = true; ///< it takes touches while it is on the map
    bool m_bIsFloating = false;
    bool m_bOverLappedIgnored = false;
    bool m_bDragSelect = false;
    bool m_bSuitableForCombine = false; ///< it lies on an object with which it can be combined
    bool m_bFlatMode = false;
    bool m_bShowDust = true;
    bool m_bToBeRemoved = false;

    bool m_bBlinking = false;
    bool m_bLaserEffecting = false;
    bool m_bSuitableBase = false; ///< the dragged object would be combined into this one
    bool m_bIsCurrentBase = false;

    bool m_bInteractEnabled = true;
    bool m_bChecked = false;
    bool m_bMultiCheckEnabled = false;
    bool m_bGuideTarget = false;
    engine::Ref<engine::CallFunction> m_pScriptTapHandler;

    bool m_bBobbing = false;
    bool m_bUseFramePictures = false; ///< reward pictures are sprite frames, not files
    int m_nActualNum = 0;
    int m_nBuildingSkinId = 0;

    bool m_bHasCharmZone = false;
    std::vector<engine::Weak<AreaBase>> m_charmAffectedRoads; ///< emptied when the display of charm ends
    std::map<int, int> m_skillProducts;

    bool m_bInCombineOperation = false;
    bool m_bObjectAttached = false;
    engine::Weak<AreaBase> m_pAttachedBase;
    bool m_bDetachingFromBase = false;
    std::map<std::string, engine::Ref<engine::Node>> m_namedChildNodes; ///< filled by subclasses from their layouts
    std::map<int, int> m_slotOfItem;

    engine::Ref<AreaBaseLimitDurationDelegate> m_limitDurationDelegate;

    static inline bool m_bIsCapturingScreen = false;
    /// One clock for the pulse of all blinking objects.
    static inline float m_time = 0;
    static constexpr float m_fBlinkFreq = 3.5f;
    static constexpr float m_fBlinkLevel = 0.7f;

private:
    bool checkOverlap(GameMap* map);
    bool isTakenFor(AreaBase* base);
    void followCharm();

    void fillFootprint(const engine::Color4F& color);
    void updateBatching();
    void drawPulse();
    void addFlatModeBoxes();
    void restoreSnow(float);

    void answerRefusedTool(GameMap* map);
    bool canBePickedUp();
    void addPlotMark(const char* frame, int zOrder, int tag);

    engine::Point getPlaceOnCamera();
    void startLabBarnFlight(engine::Object* icon);
    void appearNamed(engine::Object* picture);
    void showRewardText(engine::Object* text);
    std::vector<AreaBase*> getCharmAffectedRoads() const;
    void cacheCombinableFlags();

    float m_fLaserLevel = 0;
    float m_fLaserStep = 0.08f; ///< for each drawn frame

    bool m_bClickFxRunning = false;
    // The main picture before the click effect, and before it bobs
    engine::Point m_clickFxScale;
    engine::Point m_clickFxAnchor;
    engine::Point m_bobbingAnchor;
    engine::Point m_bobbingPosition;
    engine::Point m_bobbingScale;
    int m_nCircleAnimIndex = 0; ///< pulse rings that have started

    engine::Point m_charmZone[4]; ///< bottom, left, top, right

    bool m_bCombinableFlagsCached = false;
    bool m_bCombinableBase = false;
    bool m_bCombinableChild = false;

    engine::Point m_statusAnchorWorld; ///< where the object stood when its panel opened
};

/// How many of the item stand on the map, this one included.
int getItemOnMapIncludingSelf(AreaData* record);

#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/Farm/Map/Editor/GreenHouseStructs.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <map>
#include <set>
#include <string>
#include <vector>

namespace engine
{
class Node;
class Sprite;
class Touch;
}
namespace Zentik
{
class IDataObject;
}
class AreaBase;
class AreaData;
class GameMap;
class MapAreaBase;
class MapEditPanel;
class Pond;
class QMAlertWindow;
class Tree;

/// Where an object stood, to put it back there.
struct AreaBasePostion
{
    AreaBasePostion() = default;
    AreaBasePostion(int mapX, int mapY, float nodeX, float nodeY, int flip, int place)
        : x(mapX), y(mapY), screenX(nodeX), screenY(nodeY), flipped(flip), placeType(place)
    {
    }

    /// On the screen they may differ.
    bool isSameTile(const AreaBasePostion& other) const
    {
        return x == other.x && y == other.y && flipped == other.flipped && placeType == other.placeType;
    }

    int x = 0;
    int y = 0;
    float screenX = 0;
    float screenY = 0;
    int flipped = 0;
    int placeType = 0;
    bool isInHub = false; ///< waits on the server, too
};

/// What a touch does while the layout is edited.
enum class MapEditMode : int
{
    Normal = 0,
    DragSelect = 1,
    BatchSelect = 2,
    TapToTemporary = 3,
    RemoveAll = 4, ///< asks once, and is no mode for touches
    BatchPlace = 5
};

/// Kinds into which objects lifted off the map are sorted.
enum MapEditCategory : int
{
    MapEditCategoryAll = 0,
    MapEditCategoryFarming = 1,
    MapEditCategoryTrees = 2,
    MapEditCategoryAnimals = 3,
    MapEditCategoryGears = 4,
    MapEditCategoryBuildings = 5,
    MapEditCategoryDecorations = 6,
    MapEditCategorySpecial = 7
};

/// One run of the layout editor, from opening to saving or leaving. The map makes it in state 32, passes it all
/// touches, and ends it in state 0: whatever signals that state must do nothing here afterwards.
///
/// A lifted object waits in the temporary area, hidden and with a place type of its own, until it is placed, stored or
/// sold. Whoever leaves without saving finds everything where it stood.
class GameMapEditLayer : public engine::Object, public QMAlertWindowDelegate
{
public:
    /// The caller owns it. Null when the panel cannot be made.
    static GameMapEditLayer* create(bool forCollisionCheck);

    GameMapEditLayer();
    ~GameMapEditLayer() override;

    bool init(bool forCollisionCheck);
    /// Ends the editing. An alert may keep the editor a little longer, which then does nothing any more.
    void end();
    /// Notes where everything stands. Without a map the editor touches no object again.
    void setDelegate(GameMap* map);
    MapEditPanel* getMapEditPanel() const;
    void setTouchEnabled(bool enabled) { m_isTouchEnabled = enabled; }
    void setNeedResetMap(bool reset) { m_needsResetMap = reset; }
    /// Puts everything back to where it stood.
    void resetGameMap();
    /// What found no place on the farm before gets one now.
    void liftHiddenObjects();
    void setNeedShowMirrorLayer(bool show) { m_needsMirrorLayer = show; }
    void setMiniFarmTaskFinished() { m_isMiniFarmTaskFinished = true; }
    /// Objects without a place have to be sorted out: they collided when the farm was loaded, or came apart.
    bool isLoadingCollisionCheckEditMode() const { return m_isCollisionCheck; }
    bool isNeedChangeMirror() const { return m_needsChangeMirror; }
    /// The layout in use is edited, no other.
    bool isInCurrentMirror();
    /// The object is gone.
    void removeAreaBaseFromBkMaps(AreaBase* object);
    void removeArea(AreaBase* object);
    std::map<AreaBase*, AreaBasePostion>* getAllAreaBasePositionBkPointer();

    // Helpers for places

    void getMapAreaEdgeLimit(int& minX, int& minY, int& maxX, int& maxY, MapAreaBase* area);
    bool isAreaBaseOverPosition(AreaBase* object);
    /// Whether it moved to the other area.
    bool changeMapAreaBaseIfNeed(MapAreaBase* target, AreaBase* object);
    void standardMapPositionNumber(int& x, int& y, AreaBase* object);
    /// The tile a little above the middle of the screen.
    MapPosition getScreenMapPosition();
    MapAreaBase* getMapAreaBase(int x, int y);
    MapAreaBase* getMapAreaBase(AreaData* record);
    MapAreaBase* getMapAreaBase(AreaBase* object);
    int getGroundObjsNumber();
    /// Of the selected ones, or null.
    AreaBase* getAreaBaseTouched(engine::Touch* touch);
    /// On the map, or null.
    Tree* getTouchedTrees(engine::Touch* touch);
    AreaBase* getAreaBaseOnPond(Pond* pond);
    void getPondsUnderWaterAnimal(AreaBase* animal, std::set<AreaBase*>& ponds);
    bool isInGreenHouse(AreaBase* object);
    void showCannotMoveInNpcMode();
    void refreshMapCharmPoint();
    void updateAreaBaseOutline();

    // Saving

    void saveToGameMap();
    bool checkIfAreaBaseChanged();
    /// A picture of the layout for the list of saved ones.
    void updateCaptureImage();
    /// Of the layout being edited for -1.
    static std::string getLocalCaptureFilePath(int mirror);

    // A copy on the device, should the editing break off

    static void saveToLocalFile();
    static std::string getLocalFilePath();
    static void removeLocalFile();
    static void removeLocalFile(int layout);
    /// Offers the copy if it differs from the farm.
    void checkMirrorbackUp();
    bool diffLocalFile();
    void loadFromLocalFile();

    // The temporary area, where lifted objects wait

    void moveSelectToTempArea(bool saveFile);
    void addToTempArea(const std::set<AreaBase*>& objects, bool saveFile);
    void addTempAreaWhenInit(const std::set<AreaBase*>& objects, bool collisionMode, bool changeMirror);
    void moveAllMapAreaBaseToTemp();
    void addToAreaBaseTempory(AreaBase* object);
    void removeAreaBaseTempory(AreaBase* object);
    MapEditCategory getMapAreaBaseType(int itemId);
    /// In the order of the panel.
    void getTemporaryAreaBases(std::vector<AreaData*>& records, int category);
    /// The next one of an item, 0 for any. May be null.
    AreaBase* getAvailFloatingAreaBase(int itemId);
    bool isAvailFloatingAreaBase();
    void getAllAvailFloatingAreaBase(int itemId, std::vector<AreaBase*>& objects);
    /// Of the same size as the item, which comes first.
    void getTemporaryObjsInOrder(std::vector<AreaBase*>& objects, int itemId);
    bool checkIfCanSave();
    void tryToSaveCollision();

    // Placing what waits, one by one or many at once

    void addFloatingObject(int itemId);
    void finilazeFloatingObject();
    void finilazeBatchFloatingObjects();
    void abandonSelectFloating();
    void enabledBatchFloating();
    void rectFloating();
    MapPosition getNearestPosition(AreaBase* object);
    MapPosition getNextPosition(AreaBase* object);
    void placeToMapTicketPressed(engine::Object* sender);
    void placeToMapCrossPressed(engine::Object* sender);
    void placeToMapRotatePressed(engine::Object* sender);
    bool isBatchFloatingControllButtonEnabled();

    // Another saved layout

    void initFromOtherMirror(Zentik::IDataObject* document, int mirror);
    /// Base and slot of a part in that layout, 0 for none.
    void getComponentBaseInOtherMirror(int objectId, int& baseId, int& slot);

    // Selecting

    void setDragSelectMode(MapEditMode mode);
    /// The player has what was wanted and moves it, or goes on selecting.
    void setDragSelectChecked(bool checked);
    void setBatchSelectChecked(bool checked);
    void selectPinTickPressed(engine::Object* sender);
    void insertToCurrentSelectCheck(AreaBase* object, bool refreshOutline);
    void insertToCurrentSelectPlace(AreaBase* object, bool refreshOutline);
    void removeFromCurrentSelect(AreaBase* object, bool refreshOutline);
    void clearCurrentSelect(bool refreshOutline);
    void addSelectPins(int x, int y);
    void setPin(int index, const MapPosition& tile);
    void hideSelectPins(bool cancelMove);
    void scaleSelectPins();
    void rectSelect();
    void addSelectTickButton(engine::Node* parent);
    void updateSelectTickButton();
    void addAreaBaseChks();
    void removeAreaBaseChks();
    void setBatchCheckedIconVisible(bool visible);
    void removeSelectHighLight();
    void resetHUDTransStatus();
    bool isTempControllButtonEnabled();
    bool isWarehouseControllButtonEnabled();

    // The buttons around the selection

    void addSelectPopup(bool placing);
    void removeSelectPopup();
    bool hasSelectPopup();
    void setPopupTickButtonEnabled(bool enabled);

    // Touches and moves

    void onTouchBegin(engine::Touch* touch);
    void onTouchMove(engine::Touch* touch);
    void onTouchEnd(engine::Touch* touch);
    /// By the way between two tiles, as far as the land goes.
    void moveSelectAreaBase(const MapPosition& from, const MapPosition& to, bool animate);
    void abandonSelectMove();
    void successSelectMove();
    void rotateSelects();
    void batchActionTicketPressed(engine::Object* sender);
    void batchActionCrossPressed(engine::Object* sender);
    void batchActionRotatePressed(engine::Object* sender);

    // Storing and selling. Marked objects go when the layout is saved.

    void moveSelectToWarehouse();
    /// 1 fits, 0 refused with a tip, -1 too many.
    int isCanStore();
    void roadPondStorePressed(engine::Object* sender);
    void roadPondNotOnMapStore(engine::Object* sender);
    void storeRoadPondDeco();
    void storeRoadPondDecoNotOnMap();
    void addWaitForStoreRoad(std::vector<AreaBase*>& objects);
    void soidSellPressed(engine::Object* sender);
    void soidNotOnMapSell(engine::Object* sender);
    void addWaitForSellSoid(std::vector<AreaBase*>& objects);
    void placeToMapSellButtonPressed(engine::Object* sender);
    void addWaitForSellObjects(std::vector<AreaBase*>& objects);
    void sellObjectsSelected();
    void sellWaitForSellObjs();
    bool hasCanSelledObjectInCurrentChecked();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    bool startMove(engine::Touch* touch);
    void moveObjects(engine::Touch* touch);
    void clickMoveSelectObject(engine::Touch* touch);
    void removeFromHashMap();
    void removeAreaBaseFromHashMap(AreaBase* object);

    void resetAreaDatas();

private:
    /// What a base holds in the other layout.
    struct Part
    {
        int objectId = 0;
        int slot = 0;
    };
    /// What the server is told of a saved layout. Numbers are object ids.
    struct Changes
    {
        std::vector<AreaBase*> moved;
        std::vector<int> toHub;
        std::vector<int> fromHub;
        std::vector<int> surfaces;
        std::vector<int> plugIns;
        std::vector<int> decorations; ///< into their own warehouse
        std::vector<int> others;      ///< decorations that go into the main one

        bool isEmpty() const;
        bool hasStored() const;
    };

    bool hasMap() const;
    /// Ends the editing. Nothing may follow.
    static void leave();
    void saveAndLeave();
    void takeAllOffMap();
    void putOnMap(AreaBase* object);
    static int getEditedLayout();
    static std::string getAutosavePath(int layout);
    bool showInLayout(AreaBase* object, Zentik::IDataObject& place, bool isInHub);
    void reorderGreenHouses();
    void replayCombinations();

    AreaBasePostion getPlaceOf(AreaBase* object) const;
    static void setPlaceType(AreaBase* object, int type);
    /// As it stood there, or waited. The caller puts it onto the map.
    static void returnToPlace(AreaBase* object, const AreaBasePostion& place);
    void returnRefused(AreaBase* object);
    /// What the player sees of it, in its area's space.
    engine::Point getDisplayPoint(AreaBase* object) const;
    void addToHashMap(AreaBase* object);
    /// Behind what is nearer, as always when it isn't moved.
    void restoreOrder(AreaBase* object);
    bool canStay(AreaBase* object);
    void updateTick();
    void movePopup(bool animate);
    engine::Point getPopupPlace();
    void liftGreenHousesOfSelection();
    void lockPanning(bool lock);
    bool mayEnter(MapAreaBase* area, AreaBase* object);
    MapPosition clampToLand(MapPosition tile) const;
    AreaBase* findTapped(engine::Touch* touch);
    void liftTapped(AreaBase* object);
    void toggleCheck(AreaBase* object);

    /// Shows the strip of lifted objects, or hides it when none is left. False when the layout was saved and the
    /// editor left, which a check for collisions does then.
    bool showWaitingObjects(int category);
    void hover(AreaBase* object, const MapPosition& tile, MapAreaBase* area);
    bool isFreeAt(MapAreaBase* area, AreaBase* object, const MapPosition& tile);

    void sellMarkedPlots();
    void storeMarkedObjects(Changes& changes);
    void listMarkedObjects(Changes& changes) const;
    void listMoves(Changes& changes);
    std::string writeChanges(const Changes& changes) const;
    bool askBeforeStoring(int tag);
    void takeFromTemporaryArea(const std::vector<AreaBase*>& objects);
    void endMarking(int itemId);

    GreenHouseStructs m_greenHouses;
    engine::Weak<MapEditPanel> m_panel; ///< in the farm scene
    GameMap* m_map = nullptr;
    MapEditMode m_mode = MapEditMode::Normal;
    int m_mirrorId = 0; ///< the saved layout, 0 for the one in use
    bool m_isTouchEnabled = true;
    bool m_isCollisionCheck = false;         ///< see isLoadingCollisionCheckEditMode()
    bool m_wasMadeForCollisionCheck = false; ///< opened by the farm's loading, not by the player
    bool m_needsChangeMirror = false;
    bool m_needsMirrorLayer = false;
    bool m_isMiniFarmTaskFinished = false;
    bool m_needsResetMap = true;
    bool m_isBatchPlaced = false;
    bool m_isEditBeganReported = false;
    bool m_wasMapLoading = false;
    bool m_isNpcOnMap = false;
    bool m_hasEnded = false;

    // The present touch
    /// What a touch drags.
    enum class Dragging
    {
        Nothing,
        Pin,
        Selection
    };
    Dragging m_dragging = Dragging::Nothing;
    bool m_isTouchMoved = false;
    MapPosition m_lastTouchTile;
    int m_grabbedPin = -1;
    engine::Point m_pinGrabOffset;

    // The rectangle between two pins
    engine::Ref<engine::Sprite> m_pins[2];
    MapPosition m_pinTiles[2];

    // The selection. Rectangle and check marks are confirmed before it moves.
    std::map<AreaBase*, AreaBasePostion> m_selection;
    std::vector<AreaBase*> m_selectedList; ///< the same in the order of selecting
    int m_selectedTreeCount = 0;
    bool m_isDragSelectConfirmed = false;
    bool m_isBatchSelectConfirmed = false;

    std::map<AreaBase*, AreaBasePostion> m_backupCurrent;
    std::map<AreaBase*, AreaBasePostion> m_backupOther;

    std::vector<AreaBase*> m_temporaryArea; ///< objects of one item stand together
    engine::Weak<AreaBase> m_floatingObject;
    int m_floatingItemId = 0;

    // Marked objects are hidden, and go when the layout is saved
    std::vector<AreaBase*> m_pendingSurfaceStore;
    std::vector<AreaBase*> m_pendingDecorationStore;
    std::vector<AreaBase*> m_pendingPlugStore;
    std::vector<AreaBase*> m_pendingSoilSell;

    // What the player is asked about
    std::vector<AreaBase*> m_pendingSell;
    int m_pendingSellRcTotal = 0;
    int m_pendingSellCoinTotal = 0;
    bool m_hasUnsellable = false;

    // Another layout
    int m_otherWarehouseCount = 0;
    int m_otherDecorationCount = 0;
    std::map<AreaBase*, AreaBasePostion> m_storedObjects;   ///< they stand there, and lie in a warehouse here
    std::map<int, std::vector<Part>> m_otherLayoutCombines; ///< by the base's object id
};

#pragma once

#include <map>
#include <set>
#include <vector>

namespace Zentik
{
class IDataObject;
}
namespace engine
{
class Node;
}
class AreaBase;
class AreaData;

/// Knows all road and pond items, and the pieces that the player has in store.
class RoadController
{
public:
    static RoadController* sharedInstance();
    RoadController();
    virtual ~RoadController();

    /// What the road editor lays.
    virtual int getCurrentRoadsEditItemId() { return m_currentRoadsEditItemId; }
    virtual void setCurrentRoadsEditItemId(int itemId) { m_currentRoadsEditItemId = itemId; }
    virtual int getCurrentPondEditItemId() { return m_currentPondEditItemId; }
    virtual void setCurrentPondEditItemId(int itemId) { m_currentPondEditItemId = itemId; }

    // Items

    /// Ignored without a record in the catalogue.
    void registerRoadsObjectItemId(int itemId);
    void parseRoadConfig(Zentik::IDataObject* list);
    void getRoadsObjectItemIds(std::vector<int>& itemIds);
    bool isRoadsObjectItemId(int itemId);
    bool isPondObjectItemId(int itemId);
    bool isValidPond(AreaData* record);
    bool isNativeRoadItemId(int itemId);
    int getRoadsUnlockLevel(int itemId);
    /// The lowest of all.
    int getRoadsUnlockLevel();
    bool isRoadsEnabled(int itemId);
    bool isRoadsEnabled();
    int getPondUnlockLevel();
    bool isPondEnabled();
    bool isTimeLimitedObject(int itemId);
    /// It can't be bought any more.
    bool isOutOfTimeLimited(int itemId);

    // Pieces in store

    void addRoadsObjectId(int itemId, int objectId);
    void removeRoadsObjectId(int itemId, int objectId);
    /// 0 for none.
    int getOneRoadsObjectId(int itemId);
    int getRoadsExistNumber(int itemId);
    bool isRoadsObjectIdInWare(int objectId);
    void clearRoadsObjects();
    /// Takes a piece off the map. One without a price is sold.
    void storeRoadObject(AreaBase* object);
    void requestMoveInToWare(int objectId);
    void requestMoveOutFromWare(int objectId, int x, int y, int flipped);

    int getRoadsCountInMap();
    void clearRoadsMap();
    int getPondsCountInMap();
    void beginRoadEdit();
    bool isRoadShowingLandscape();

    // What the scripts answer. Without an answer pieces can be edited and stored, and there are no pets.

    bool isTreasureBoxOnRoad(int objectId);
    bool isRoadEditable(int objectId);
    bool isRoadStoreable();
    bool isPondStoreable();
    void forceStoreRoadAndPond();
    bool isAnyNPCPetBoxOnMap();
    bool isAnyNPCOnMap();
    int BoxNumOnMap();
    engine::Node* getIsolatedPetNode();
    engine::Node* getIsolatedNpcNode();
    engine::Node* getIsolatedBoxNode();
    int getCurrentLevelRoadNum();
    int getCurrentLevelPondNum();

    // The farm's landscape value: the charm of all roads and ponds, and what the gallery adds

    int getExtralLanscape();
    int getlandscapeValue();
    void getRoadCountAndLandscape(int& count, int& value);
    /// Tells the game, unless silent, and the server.
    void publishLandscapeChanged(bool silent);
    /// The server hasn't got it.
    void forgetReportedLandscape() { m_lastLandscapeValue = -1; }

    void updateRoadEditWarningStatus();
    /// A road that touches the object, 0 for none.
    int getNearestRoadId(AreaBase* object);

protected:
    int m_currentRoadsEditItemId = 0;
    int m_currentPondEditItemId = 0;
    std::map<int, std::vector<int>> m_storedRoads; ///< object ids by item
    std::vector<int> m_roadItemIds;
    std::set<int> m_roadItemIdSet;
    int m_lastLandscapeValue = 0; ///< that the server has
};

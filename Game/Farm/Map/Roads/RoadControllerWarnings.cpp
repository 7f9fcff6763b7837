/*
 * Rebuilds the list of road warnings from the map as it stands and decides whether the HUD shows
 * them. updateRoadEditWarningStatus empties the list that RoadsEditWarningUI holds, tests the two
 * buildings with getNearestRoadId, asks for isolated pets and NPCs, and finally reads the list
 * back for the HUD. The order of the tests is also the order in which warnings enter the list.
 */
#include "Game/Farm/Map/Roads/RoadController.h"

#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/PetConnectCheck.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Map/Roads/RoadsEditWarningUI.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"

void RoadController::updateRoadEditWarningStatus()
{
    RoadsEditWarningUI::clearWarningType();
    AreaBase* const helipad = CGameMapHelper::getArea(RoadPieces::helipadId);
    AreaBase* const petHouse = CGameMapHelper::getArea(RoadPieces::petHouseId);
    // Also false when there is no helipad, so the test below asks for the building too.
    const bool isHelipadOnRoad = getNearestRoadId(helipad) != 0;
    if (helipad && !isHelipadOnRoad)
        RoadsEditWarningUI::addWarningType(HelipadNotConnected);
    // The pet house gets one warning at most: whether it is joined to the helipad is asked only
    // when both touch a road.
    if (petHouse && getNearestRoadId(petHouse) == 0)
        RoadsEditWarningUI::addWarningType(PetHouseNotConnected);
    else if (petHouse && isHelipadOnRoad && !PetConnectCheck::sharedInstance()->isAreaConnect(helipad, petHouse, true))
        RoadsEditWarningUI::addWarningType(PetHouseHelipadNotJoined);
    if (getIsolatedPetNode())
        RoadsEditWarningUI::addWarningType(PetIsolated);
    if (getIsolatedNpcNode())
        RoadsEditWarningUI::addWarningType(NpcIsolated);

    const GameMap* const map = mapOnScreen();
    // Without a map the state counts as normal, which hides the panel; the warnings stay in the
    // list all the same.
    const int state = map ? map->getState() : GameMapState_normal;
    if (HUDLayer* const hud = hudOnScreen())
        hud->setRoadsEditWarningUIVisible((state == GameMapState_plow || state == GameMapState_move) &&
                                          RoadsEditWarningUI::hasWaring());
}

int RoadController::getNearestRoadId(AreaBase* object)
{
    if (!object)
        return 0;
    const AreaBaseRect place = object->getRect();
    const auto roadAt = [this](int x, int y)
    {
        AreaBase* const neighbour = RoadPieces::findAt(x, y);
        return neighbour && isRoadsObjectItemId(neighbour->getId()) ? neighbour->getId() : 0;
    };
    // All around, without the corners
    int found = 0;
    // One turn around the object, ended by the first road. For a 4 by 4 object at (10, 20) it
    // takes y = 19 with x from 10 to 13, then x = 14, then y = 24 backwards and x = 9 backwards.
    for (int i = 0; i < place.width && !found; ++i)
        found = roadAt(place.x + i, place.y - 1);
    for (int i = 0; i < place.height && !found; ++i)
        found = roadAt(place.x + place.width, place.y + i);
    for (int i = place.width - 1; i >= 0 && !found; --i)
        found = roadAt(place.x + i, place.y + place.height);
    for (int i = place.height - 1; i >= 0 && !found; --i)
        found = roadAt(place.x - 1, place.y + i);
    return found;
}

/*
 * Hands out one shared RoadController and defines its calls for item ids, unlock levels, the ware,
 * the map and storing. Apart from sharedInstance() and the defaulted destructor, each body runs
 * the NOT_BUILT_YET marker. Those with a result then return a neutral constant: false, 0 or
 * nullptr. No method here calls another, so a change to one answer does not carry over to related
 * ones.
 */
#include "Game/Map/Roads/RoadController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

RoadController* RoadController::sharedInstance()
{
    // The holder is built on the first call and shared by all later ones. Since C++11 the language
    // also makes this first set-up happen once when several threads arrive together.
    static Zentik::Lasting<RoadController> one;
    return one.get();
}

RoadController::RoadController()
{
    NOT_BUILT_YET;
}

// Defaulted in the source file, so the members' destructors are needed here and not in each file
// that includes the header.
RoadController::~RoadController() = default;

void RoadController::registerRoadsObjectItemId(int)
{
    NOT_BUILT_YET;
}

void RoadController::parseRoadConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The vector is passed by reference and is neither cleared nor filled, so a caller finds in it
// exactly what it held before.
void RoadController::getRoadsObjectItemIds(std::vector<int>&)
{
    NOT_BUILT_YET;
}

bool RoadController::isRoadsObjectItemId(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isPondObjectItemId(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isValidPond(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isNativeRoadItemId(int)
{
    NOT_BUILT_YET;
    return false;
}

// Separate from the overload without arguments: neither forwards to the other, so a changed level
// has to be set in both.
int RoadController::getRoadsUnlockLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

int RoadController::getRoadsUnlockLevel()
{
    NOT_BUILT_YET;
    return 0;
}

// Does not compare anything with getRoadsUnlockLevel(int). A level of 0 there therefore does not
// make this true.
bool RoadController::isRoadsEnabled(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isRoadsEnabled()
{
    NOT_BUILT_YET;
    return false;
}

int RoadController::getPondUnlockLevel()
{
    NOT_BUILT_YET;
    return 0;
}

// Independent of getPondUnlockLevel(), in the same way as the road pair above.
bool RoadController::isPondEnabled()
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isTimeLimitedObject(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isOutOfTimeLimited(int)
{
    NOT_BUILT_YET;
    return false;
}

void RoadController::addRoadsObjectId(int, int)
{
    NOT_BUILT_YET;
}

void RoadController::removeRoadsObjectId(int, int)
{
    NOT_BUILT_YET;
}

// Returns 0 whatever the argument, so 0 cannot be told apart from a real id of 0 by the result
// alone.
int RoadController::getOneRoadsObjectId(int)
{
    NOT_BUILT_YET;
    return 0;
}

int RoadController::getRoadsExistNumber(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool RoadController::isRoadsObjectIdInWare(int)
{
    NOT_BUILT_YET;
    return false;
}

void RoadController::clearRoadsObjects()
{
    NOT_BUILT_YET;
}

void RoadController::storeRoadObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void RoadController::requestMoveInToWare(int)
{
    NOT_BUILT_YET;
}

// Takes four plain ints, so the compiler cannot notice two arguments passed in the wrong order.
// Check calls against the header.
void RoadController::requestMoveOutFromWare(int, int, int, int)
{
    NOT_BUILT_YET;
}

int RoadController::getRoadsCountInMap()
{
    NOT_BUILT_YET;
    return 0;
}

void RoadController::clearRoadsMap()
{
    NOT_BUILT_YET;
}

int RoadController::getPondsCountInMap()
{
    NOT_BUILT_YET;
    return 0;
}

void RoadController::beginRoadEdit()
{
    NOT_BUILT_YET;
}

bool RoadController::isRoadShowingLandscape()
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isTreasureBoxOnRoad(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isRoadEditable(int)
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isRoadStoreable()
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isPondStoreable()
{
    NOT_BUILT_YET;
    return false;
}

void RoadController::forceStoreRoadAndPond()
{
    NOT_BUILT_YET;
}

bool RoadController::isAnyNPCPetBoxOnMap()
{
    NOT_BUILT_YET;
    return false;
}

bool RoadController::isAnyNPCOnMap()
{
    NOT_BUILT_YET;
    return false;
}

int RoadController::BoxNumOnMap()
{
    NOT_BUILT_YET;
    return 0;
}

// The result is nullptr, as in the two getters that follow, so test it before use.
engine::Node* RoadController::getIsolatedPetNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* RoadController::getIsolatedNpcNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* RoadController::getIsolatedBoxNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int RoadController::getCurrentLevelRoadNum()
{
    NOT_BUILT_YET;
    return 0;
}

int RoadController::getCurrentLevelPondNum()
{
    NOT_BUILT_YET;
    return 0;
}

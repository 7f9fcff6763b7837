/*
 * Keeps one shared controller behind s_instance: getInstance() creates it on first use and
 * purgeInstance() gives it up, after which the next getInstance() starts again with a new object.
 * Apart from those two and the defaulted destructor, the bodies run NOT_BUILT_YET and leave their
 * parameters unnamed. Those that return something then give a fixed neutral value: false, 0, null
 * or an empty string. Results therefore do not depend on the kind, id or count passed in, and a
 * returned pointer has to be tested before use.
 */
#include "Game/Store/TokenStore/CMysteryStoreController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CMysteryStoreController::MysteryFreshStatus::setFreshStatus(const std::string&, bool)
{
    NOT_BUILT_YET;
}

bool CMysteryStoreController::MysteryFreshStatus::getFreshStatus(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryStoreController::MysteryFreshStatus::isFreshInMystery() const
{
    NOT_BUILT_YET;
    return false;
}

// Creates the controller on the first call and returns the same pointer until purgeInstance()
// runs. The test and the assignment take no lock, so the first call must not race with another.
// The caller borrows the pointer and must not release it, because purgeInstance() gives up the
// reference held in s_instance.
CMysteryStoreController* CMysteryStoreController::getInstance()
{
    if (!s_instance)
        s_instance = new CMysteryStoreController;
    return s_instance;
}

// Does nothing when no controller exists, so it may be called twice in a row or before the first
// getInstance(). Pointers fetched earlier must not be used afterwards unless their holder has its
// own claim on the object.
void CMysteryStoreController::purgeInstance()
{
    if (s_instance)
        s_instance->release();
    // Clearing the pointer makes the next getInstance() build a new controller instead of
    // returning the released one. It happens after release(), so code that runs inside release()
    // still gets the old object from getInstance().
    s_instance = nullptr;
}

void CMysteryStoreController::clearData()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setMysteryStoreData(const std::string&, CMysteryStoreData*)
{
    NOT_BUILT_YET;
}

// The result is null for every type, so test it before reading any store data through it.
CMysteryStoreData* CMysteryStoreController::getMysteryStoreDatabyType(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryStoreController::setShopKindEnable(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setMysteryConfig(const std::string&, int, const CMysteryStoreConfig&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::addTradeIdToShow(const std::string&, int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::recordTradeHasDoneToday(const std::string&, int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setRefreshConfigbyKind(const std::string&, const RefreshConfig&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setKindUnlockLevel(const std::string&, int)
{
    NOT_BUILT_YET;
}

bool CMysteryStoreController::isShopKindEnabled(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

// Null is the result for every kind and id, so callers need a path that works without a config.
CMysteryStoreConfig* CMysteryStoreController::getMysteryConfig(const std::string&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryStoreController::refreshShownIDs(const std::string&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setHasTradedToday(const std::string&, int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setHasTradedToday(int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::clearTradeHistory(const std::string&)
{
    NOT_BUILT_YET;
}

// The deadline is a 64-bit value; keep it in an int64_t, since storing it in an int could cut off
// large values.
int64_t CMysteryStoreController::getDeadlinebyKind(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreController::setDeadlinebyKind(const std::string&, int64_t)
{
    NOT_BUILT_YET;
}

// Returns a pointer and not a copy of the config, with null as the result here; check it before
// reading a field.
RefreshConfig* CMysteryStoreController::getRefreshConfigbyKind(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CMysteryStoreController::getFreeRefreshTimesByKind(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreController::addFreeRefreshTimesByKind(const std::string&, int)
{
    NOT_BUILT_YET;
}

int CMysteryStoreController::getKindUnlockLevel(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

// The cost comes back as an empty string. The three int references are unnamed and so cannot be
// written here: a caller that passes 7, 7, 7 still holds 7, 7, 7 afterwards. Initialise them
// before the call.
std::string CMysteryStoreController::getItemCost(int, int&, int&, int&)
{
    NOT_BUILT_YET;
    return {};
}

bool CMysteryStoreController::getHasTradeToday(int)
{
    NOT_BUILT_YET;
    return false;
}

// The string pointer is unnamed and never dereferenced, so null is accepted and a string passed in
// keeps its old text. The returned id is 0.
int CMysteryStoreController::getTradeIdOfItemShowedInMysteryStore(int, std::string*)
{
    NOT_BUILT_YET;
    return 0;
}

bool CMysteryStoreController::containItems()
{
    NOT_BUILT_YET;
    return false;
}

int CMysteryStoreController::getItemTradeCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreController::setItemTradeCount(int, int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::addItemTradeCount(int, int)
{
    NOT_BUILT_YET;
}

int CMysteryStoreController::getUnlockLevel()
{
    NOT_BUILT_YET;
    return 0;
}

// Both this and isKindUnlocked() give false, so one answer cannot be read as the opposite of the
// other.
bool CMysteryStoreController::isMysteryLocked()
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryStoreController::isKindUnlocked(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

// Takes no kind and does not go through isKindUnlocked(); a change to the one leaves the other as
// it is.
bool CMysteryStoreController::isRedStoreUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryStoreController::isFreshInMysteryShop()
{
    NOT_BUILT_YET;
    return false;
}

int CMysteryStoreController::getShopClassesIndex()
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreController::setShopClassesIndex(int)
{
    NOT_BUILT_YET;
}

int CMysteryStoreController::getShopTabNum()
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreController::setShopTabNum(int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::scheduleUpdate()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::scheduleUpdateGeneral()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::updateMysteryYellowGreen(float)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::updateMysteryGeneral(float)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::onVipLevelUp(int, int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::updateRefreshTimesDisplay()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::refreshAnimationDone()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::refreshMysteryGeneral()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::requestCruisersMysteryStore()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::requestUpgradeOneMysStore(const std::string&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::onRequestUpgradeOneDone(bool)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::requestAdRefreshMysteryStore(const std::string&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::requestGetAdTimeMysteryStore()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::setAdsBtnRefreshTime(const std::string&, int)
{
    NOT_BUILT_YET;
}

// Gives the same answer, false, as isAdsBtnOpen(), but the two are computed separately and neither
// calls the other.
bool CMysteryStoreController::canRefreshAds(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryStoreController::setAdsBtnOpenState(const std::string&, bool)
{
    NOT_BUILT_YET;
}

bool CMysteryStoreController::isAdsBtnOpen(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryStoreController::refreshAdsBtn()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::requestMysteryStoreTradeItem(int, int, const std::string&, int, int, int, int)
{
    NOT_BUILT_YET;
}

bool CMysteryStoreController::shouldPlaceToMap(int)
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryStoreController::setPlacingMysteryItem(int, int, const std::string&)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::cancelPlaceMysterItem()
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::onPlaceMysteryItem(int, bool, int, int, int, int)
{
    NOT_BUILT_YET;
}

// The result is null, so test it before starting a download or comparing it with the manager
// passed to the zipDownload callbacks.
CResourceDownloadManager* CMysteryStoreController::getDownloadManager()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryStoreController::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CMysteryStoreController::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

CMysteryStoreController::CMysteryStoreController()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header, so the members are destroyed where this file's includes
// are visible. The body adds no cleanup; purgeInstance() resets s_instance itself.
CMysteryStoreController::~CMysteryStoreController() = default;

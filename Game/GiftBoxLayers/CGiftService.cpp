/*
 * Keeps one shared CGiftService, built on first request and dropped on demand, and defines its
 * lookups, counts, search records and changes to the gift list. Many lookups come in pairs, one
 * taking a text id and one an int. Lookups that return a pointer give null, counts give 0 and
 * yes-or-no questions give false. Using and placing gifts, and mystical gifts, are defined in the
 * class's other source files.
 */
#include "Game/GiftBoxLayers/CGiftService.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

namespace
{
// Null means that no service exists now, either before the first request or after destroy. It is
// visible only in this file, so other code has to go through instance().
CGiftService* s_instance = nullptr;
}

// The check and the creation are not guarded by a lock, so the first call should come from one
// thread. A call after destroy builds a fresh service.
CGiftService* CGiftService::instance()
{
    if (!s_instance)
        s_instance = new CGiftService;
    return s_instance;
}

// Calling it twice in a row does no harm, since the second call finds null and leaves. Pointers
// obtained from instance() earlier must not be used afterwards.
void CGiftService::destroy()
{
    if (!s_instance)
        return;
    // The service is an engine::Object, so it is given up with release() and not deleted directly.
    // Another holder of a reference could keep it alive a little longer.
    s_instance->release();
    // Without this, instance() would go on handing out the released object.
    s_instance = nullptr;
}

CGiftService::CGiftService()
{
    NOT_BUILT_YET;
}

CGiftService::~CGiftService() = default;

// Null means no gift was found for the id, so callers must test it before reading any gift data.
StoreData* CGiftService::getGift(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreData* CGiftService::getGift(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns an int, while the functions that work by type take GIFT_TYPE. C++ will not convert one
// to the other without a cast.
int CGiftService::getGiftType(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftUseScene(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftUseScene(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

bool CGiftService::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGiftService::initGiftType()
{
    NOT_BUILT_YET;
}

// The reference is not const, so a caller can change the list it receives. The static gives that
// reference something that outlives the call, and the same list serves every type passed in.
std::vector<std::string>& CGiftService::getGiftIdListByType(GIFT_TYPE)
{
    NOT_BUILT_YET;
    static std::vector<std::string> none;
    return none;
}

// Has its own static list, apart from the one in getGiftIdListByType, and the const reference
// keeps callers from changing it.
const std::vector<std::string>& CGiftService::getGiftIdList()
{
    NOT_BUILT_YET;
    static std::vector<std::string> none;
    return none;
}

int CGiftService::getGiftCount()
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftCount(GIFT_TYPE)
{
    NOT_BUILT_YET;
    return 0;
}

// Returns the id by value, so it stays valid when the list changes. isMysticalGift uses it to turn
// a position into an id before comparing.
std::string CGiftService::getStrIdByIndx(int)
{
    NOT_BUILT_YET;
    return {};
}

int CGiftService::getIndexById(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

void CGiftService::moveToFirstById(const std::string&)
{
    NOT_BUILT_YET;
}

// Returns an int, unlike moveToFirstById, which reports nothing.
int CGiftService::moveToPositionById(const std::string&, int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftItemCountById(const std::string&, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftItemCountById(int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftItemCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getGiftItemCountByKind(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getFirstGiftItemIdByTypeAndKind(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::getTokenGiftId(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Results are meant for the vector passed by the caller, not a return value, so clear it first if
// it may hold older ids.
void CGiftService::getItemIdByValue(std::vector<int>&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

bool CGiftService::hasAnyTradeItem()
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftService::isGiftItemUsable(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftService::isGiftTypeHasUsableItem(GIFT_TYPE)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftService::addGift(const std::string&, int, bool, const std::string&)
{
    NOT_BUILT_YET;
}

// mergeMysticalGifts calls this overload with a gift's id, its quantity, false and a text naming
// the source. The id and quantity are both int, so their order matters.
void CGiftService::addGift(int, int, bool, const std::string&)
{
    NOT_BUILT_YET;
}

// Gives an int, while reduceGift takes the same arguments and gives a bool. Using this one
// directly in an if would treat a number as a verdict.
int CGiftService::deductGift(const std::string&, int, const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

int CGiftService::deductGift(int, int, const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

// A false result means the caller should not treat the gifts as taken.
bool CGiftService::reduceGift(const std::string&, int, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftService::reduceGift(int, int, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftService::clearNewGift(bool)
{
    NOT_BUILT_YET;
}

void CGiftService::setLoggingItem(const char*)
{
    NOT_BUILT_YET;
}

void CGiftService::doSearch(const std::string&)
{
    NOT_BUILT_YET;
}

void CGiftService::addSearchRecord(const std::string&)
{
    NOT_BUILT_YET;
}

void CGiftService::updateSearchResult()
{
    NOT_BUILT_YET;
}

// Returns the words by value, so the caller may change its list without touching the service. The
// gift id lists above are returned by reference instead.
std::vector<std::string> CGiftService::getRecentSearchWords()
{
    NOT_BUILT_YET;
    return {};
}

bool CGiftService::isInRecentList(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

// The spelling is part of the public name, so callers must use it as it stands.
int CGiftService::getRecentSeachWorldCount()
{
    NOT_BUILT_YET;
    return 0;
}

// Returns a whole engine::Point by value, which is why the geometry header is included and a
// forward declaration would not do.
engine::Point CGiftService::getContentOffset(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

void CGiftService::setContentOffset(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CGiftService::setCloseReturnHandler(int)
{
    NOT_BUILT_YET;
}

void CGiftService::doCloseReturn()
{
    NOT_BUILT_YET;
}

GiftData* CGiftService::getFreeGiftData(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The pointer is null, not an empty array, so test it before looping over it.
engine::Array* CGiftService::getFreeGiftListValid()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Answers through its result and two int references. Neither reference is written when it gives
// false here, so callers should set both beforehand.
bool CGiftService::isFreeSpecialGift(int, int&, int&)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftService::isSpecialGift(int, int&, int&)
{
    NOT_BUILT_YET;
    return false;
}

/*
 * Sorts gifts into kinds by comparing the text fields of their store records, and ranks them for
 * display. getGiftType tries the kinds in a fixed order, so the first match decides; the single
 * checks can also be called alone. Ids are turned into records through the global store data, and
 * an id without a record answers false or is left where it is. Ranks depend on the scene that is
 * current at the time of the call.
 */
#include "Game/Goods/GiftBox/GiftUtils.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"

#include <algorithm>
#include <utility>

namespace
{
StoreData* findItem(const std::string& id)
{
    return GlobalData::instance()->getStoreData(id);
}

template <class... Word> bool isOneOf(const std::string& text, Word... words)
{
    return ((text == words) || ...);
}

/// Lucky boxes come first, then what is for this farm alone, then what else can be used here.
int getRank(const StoreData& gift)
{
    // The lowest rank comes first: multi_luckybox 0, luckybox 1, a gift for exactly one of the two
    // farms 2, another gift available here 3, and one that can't be used in this scene 4.
    const std::string type = gift.getType();
    if (type == "multi_luckybox")
        return 0;
    if (type == "luckybox")
        return 1;
    const int farms = gift.getSceneMask();
    if (!controllers()->getSceneManager()->isAvailableForCurrentScene(farms))
        return 4;
    return farms == SceneTypeDefault || farms == SceneTypeSecondFarm ? 2 : 3;
}
}

namespace GiftUtils
{
bool isBarnStoredGift(StoreData* gift)
{
    if (!gift)
        return false;
    const std::string type = gift->getType();
    return type == "fishing" ||
           (type == "products" && !gift->getBoolValue("sendable") && !gift->getBoolValue("not_in_storage"));
}

bool isUsableGift(StoreData* gift)
{
    if (!gift)
        return false;
    const std::string type = gift->getType();
    const std::string kind = gift->getKind();
    return isOneOf(kind, "ticket", "rc", "coins", "operations", "tc", "gasoline", "power") ||
           isOneOf(type, "giftcoin", "luckybox", "multi_luckybox") || isFarmAid(kind) ||
           (gift->getAction() == "rain" && type == "special_events");
}

bool isFarmAid(const std::string& kind)
{
    const auto contains = [&kind](const char* word) { return kind.find(word) != kind.npos; };
    return contains("fertilizer") || contains("kettle") || contains("saw");
}

bool isMapObjectGift(StoreData* gift)
{
    return gift && (gift->getAddOn() > 0 || gift->isMapObject());
}

GIFT_TYPE getGiftType(StoreData* gift)
{
    // The order matters, since the checks can overlap: a barn product that also has an add-on
    // counts as barn stored.
    if (isBarnStoredGift(gift))
        return GIFT_TYPE_BARN_STORED;
    if (isUsableGift(gift))
        return GIFT_TYPE_USABLE;
    return isMapObjectGift(gift) ? GIFT_TYPE_MAP_OBJECT : GIFT_TYPE_OTHERS;
}

bool isLuckybox(const std::string& id)
{
    const StoreData* const gift = findItem(id);
    return gift && gift->getType() == "luckybox";
}

bool isInGiftUseScene(const std::string& id)
{
    return CGiftService::instance()->getGiftUseScene(id) == currentScene();
}

bool GiftCompare(const std::string& one, const std::string& other)
{
    const StoreData* const first = findItem(one);
    const StoreData* const second = findItem(other);
    // A missing item ties with everything, which is no valid ordering for a standard sort, so
    // sortGifts compares ranks of known items only.
    return first && second && getRank(*first) < getRank(*second);
}

void sortGifts(std::vector<std::string>& ids)
{
    // Each rank is looked up once: a full gift box is sorted whenever the player wants to plant something.
    std::vector<std::pair<int, std::string>> known;
    std::vector<std::string*> places;
    for (std::string& id : ids)
        if (const StoreData* const gift = findItem(id))
        {
            // The id is copied, because the write-back below overwrites the original strings. With
            // ranks 3, missing, 0, the first and third ids swap and the middle one stays.
            known.emplace_back(getRank(*gift), id);
            places.push_back(&id);
        }
    std::ranges::stable_sort(known, {}, &std::pair<int, std::string>::first);
    for (size_t i = 0; i < known.size(); ++i)
        *places[i] = known[i].second;
}
}

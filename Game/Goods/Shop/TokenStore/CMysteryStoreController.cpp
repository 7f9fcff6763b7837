/*
 * Keeps the data of the token stores by kind and answers questions about one kind or all of them.
 * Setters that use makeKind create a missing kind, while the others look it up and ignore an
 * unknown one, so a kind must exist before its deadline or free refreshes are set. The unlock
 * levels of the kinds together decide when the store as a whole opens, and signals about unseen
 * offers wait on that. The window's last class and tab are kept in the user defaults, apart from
 * the kinds.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <algorithm>

namespace
{
constexpr const char* savedClass = "MEADOWRUN_MYS_SHOP_CLASSES_ID";
constexpr const char* savedTab = "MEADOWRUN_MYS_SHOP_TAB_NUM";

void save(const char* key, int value)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    defaults->setInt(key, value);
    // Written out at once, so the choice survives even if the game ends abruptly.
    defaults->flush();
}
}

// Unseen offers

void CMysteryStoreController::MysteryFreshStatus::setFreshStatus(const std::string& kind, bool fresh)
{
    // Inserts only if the kind is new. The first report of a kind goes on even when it is false;
    // after that only a change does.
    const auto [status, isNew] = m_status.try_emplace(kind, fresh);
    if (!isNew && status->second == fresh)
        return;
    status->second = fresh;
    // While the store is locked the status is stored without a signal.
    if (!getInstance()->isMysteryLocked())
        getApp()->getEventCenter()->sigMysteryFreshStatus(kind.c_str(), fresh);
}

bool CMysteryStoreController::MysteryFreshStatus::getFreshStatus(const std::string& kind) const
{
    const auto status = m_status.find(kind);
    return status != m_status.end() && status->second;
}

bool CMysteryStoreController::MysteryFreshStatus::isFreshInMystery() const
{
    return std::ranges::any_of(m_status, [](const auto& entry) { return entry.second; });
}

// Stored marks don't count until the store is unlocked.
bool CMysteryStoreController::isFreshInMysteryShop()
{
    return !isMysteryLocked() && m_freshStatus.isFreshInMystery();
}

// Lifetime

CMysteryStoreController* CMysteryStoreController::getInstance()
{
    // Made on first use. After purgeInstance the next call makes a new controller without the old
    // data.
    if (!s_instance)
        s_instance = new CMysteryStoreController;
    return s_instance;
}

void CMysteryStoreController::purgeInstance()
{
    if (s_instance)
        s_instance->release();
    s_instance = nullptr;
}

CMysteryStoreController::CMysteryStoreController()
{
    // The connections begin with the first getInstance, so earlier signals are not heard.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigVipLevelUp.connect(this, &CMysteryStoreController::onVipLevelUp);
    events->sigMysteryTokenChanged.connect(this, &CMysteryStoreController::onTokenSpent);
}

CMysteryStoreController::~CMysteryStoreController() = default;

void CMysteryStoreController::clearData()
{
    // The map owns the data, so pointers from getMysteryStoreDatabyType are invalid after this.
    // The marks for unseen offers are left as they are.
    m_kinds.clear();
    m_itemTradeCounts.clear();
    m_adsRefreshTimes.clear();
    m_areAdsOpen.clear();
    // Stops this object's scheduled calls so that none of them runs on the emptied data.
    engine::Director::instance()->getScheduler()->unscheduleAll(this);
}

// One kind

CMysteryStoreData* CMysteryStoreController::makeKind(const std::string& kind)
{
    // An empty name makes no kind, which is why callers check the result for null.
    if (kind.empty())
        return nullptr;
    // The reference is to the slot in the map itself, so filling it stores the new data there.
    std::unique_ptr<CMysteryStoreData>& data = m_kinds[kind];
    if (!data)
        data = std::make_unique<CMysteryStoreData>(kind);
    return data.get();
}

void CMysteryStoreController::setMysteryStoreData(const std::string& kind, CMysteryStoreData* data)
{
    // Takes ownership and deletes the kind's former data. The new data must not be null, since the
    // loops over all kinds use each entry unchecked.
    m_kinds[kind].reset(data);
}

CMysteryStoreData* CMysteryStoreController::getMysteryStoreDatabyType(const std::string& kind)
{
    // Uses find because the index operator would add an empty entry for each unknown kind asked
    // about.
    const auto found = m_kinds.find(kind);
    return found == m_kinds.end() ? nullptr : found->second.get();
}

void CMysteryStoreController::setShopKindEnable(const std::string& kind, bool enabled)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->setEnable(enabled);
}

bool CMysteryStoreController::isShopKindEnabled(const std::string& kind)
{
    const CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    return data && data->isEnabled();
}

void CMysteryStoreController::setMysteryConfig(const std::string& kind, int tradeId, const CMysteryStoreConfig& config)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->addMysteryStoreConfig(tradeId, config);
}

CMysteryStoreConfig* CMysteryStoreController::getMysteryConfig(const std::string& kind, int tradeId)
{
    CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    // Trade ids start at 1. The -1 for an item that isn't offered can therefore be passed in and
    // gives null.
    return data && tradeId > 0 ? data->getMysteryStoreConfigByTradeId(tradeId) : nullptr;
}

void CMysteryStoreController::addTradeIdToShow(const std::string& kind, int tradeId)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->addTradeIdToShow(tradeId);
}

// Creates the kind if needed, unlike setHasTradedToday, which marks a trade only in a kind that is
// already there.
void CMysteryStoreController::recordTradeHasDoneToday(const std::string& kind, int tradeId)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->recordTradeHasDoneToday(tradeId);
}

void CMysteryStoreController::setHasTradedToday(const std::string& kind, int tradeId)
{
    if (CMysteryStoreData* const data = getMysteryStoreDatabyType(kind))
        data->recordTradeHasDoneToday(tradeId);
}

void CMysteryStoreController::setHasTradedToday(int tradeId)
{
    // Without a kind the first one that contains the trade id is marked, and no other.
    const auto found =
        std::ranges::find_if(m_kinds, [=](const auto& entry) { return entry.second->containsTradeId(tradeId); });
    if (found != m_kinds.end())
        found->second->recordTradeHasDoneToday(tradeId);
}

void CMysteryStoreController::clearTradeHistory(const std::string& kind)
{
    if (CMysteryStoreData* const data = getMysteryStoreDatabyType(kind))
        data->clearTradeHistory();
}

int64_t CMysteryStoreController::getDeadlinebyKind(const std::string& kind)
{
    const CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    return data ? data->getEndTime() : 0;
}

void CMysteryStoreController::setDeadlinebyKind(const std::string& kind, int64_t time)
{
    // For an unknown kind the time is dropped, not kept for later.
    if (CMysteryStoreData* const data = getMysteryStoreDatabyType(kind))
        data->setEndTime(time);
}

void CMysteryStoreController::setRefreshConfigbyKind(const std::string& kind, const RefreshConfig& config)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->setRefreshConfig(config);
}

RefreshConfig* CMysteryStoreController::getRefreshConfigbyKind(const std::string& kind)
{
    CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    return data ? data->getRefreshConfig() : nullptr;
}

int CMysteryStoreController::getFreeRefreshTimesByKind(const std::string& kind)
{
    const CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    return data ? data->getFreeRefreshTimes() : 0;
}

void CMysteryStoreController::addFreeRefreshTimesByKind(const std::string& kind, int times)
{
    if (CMysteryStoreData* const data = getMysteryStoreDatabyType(kind))
        data->addFreeRefreshTimes(times);
}

int CMysteryStoreController::getKindUnlockLevel(const std::string& kind)
{
    const CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    // A kind without data gives -1, which getLockText replaces by the level of the whole store
    // when that is higher.
    return data ? data->getUnlockLvl() : -1;
}

void CMysteryStoreController::setKindUnlockLevel(const std::string& kind, int level)
{
    if (CMysteryStoreData* const data = makeKind(kind))
        data->setUnlockLvl(level);
}

// All kinds

int CMysteryStoreController::getTradeIdOfItemShowedInMysteryStore(int itemId, std::string* kind)
{
    // The first kind that offers the item wins. The name is written only on success, so it must
    // not be relied on when the result is -1.
    for (const auto& [name, data] : m_kinds)
        if (const int tradeId = data->getTradeIdOfItem(itemId); tradeId > 0)
        {
            if (kind)
                *kind = name;
            return tradeId;
        }
    return -1;
}

std::string CMysteryStoreController::getItemCost(int itemId, int& tradeId, int& tokenId, int& cost)
{
    std::string kind;
    tradeId = getTradeIdOfItemShowedInMysteryStore(itemId, &kind);
    // If the item isn't offered, the kind comes back empty and tradeId is -1, but tokenId and cost
    // keep the caller's values. Callers should set them beforehand or check the result.
    if (const CMysteryStoreConfig* const offer = getMysteryConfig(kind, tradeId))
    {
        tokenId = offer->getTokenId();
        cost = offer->getTokenNeedCost();
    }
    return kind;
}

bool CMysteryStoreController::getHasTradeToday(int itemId)
{
    std::string kind;
    const int tradeId = getTradeIdOfItemShowedInMysteryStore(itemId, &kind);
    // A trade id above 0 means that the kind was found in the map, so its data can be used without
    // a check.
    return tradeId > 0 && getMysteryStoreDatabyType(kind)->isTradeDoneToday(tradeId);
}

bool CMysteryStoreController::containItems()
{
    return std::ranges::any_of(m_kinds, [](const auto& entry) { return entry.second->hasMysteryStoreSize(); });
}

int CMysteryStoreController::getItemTradeCount(int itemId) const
{
    const auto found = m_itemTradeCounts.find(itemId);
    // An item without an entry has been traded 0 times, and asking doesn't add one.
    return found == m_itemTradeCounts.end() ? 0 : found->second;
}

void CMysteryStoreController::setItemTradeCount(int itemId, int count)
{
    m_itemTradeCounts[itemId] = count;
}

void CMysteryStoreController::addItemTradeCount(int itemId, int count)
{
    // A new entry starts at 0, so the first call stores just the count.
    m_itemTradeCounts[itemId] += count;
}

// When they open

int CMysteryStoreController::getUnlockLevel()
{
    // Levels of 0 or less are left out: 0, 12 and 8 give 8. If no kind has a level, the high start
    // value remains and keeps the store locked.
    int lowest = 999999;
    for (const auto& [kind, data] : m_kinds)
        if (data->getUnlockLvl() > 0)
            lowest = std::min(lowest, data->getUnlockLvl());
    return lowest;
}

bool CMysteryStoreController::isMysteryLocked()
{
    return playerLevel() < getUnlockLevel();
}

bool CMysteryStoreController::isKindUnlocked(const std::string& kind)
{
    // The red store doesn't depend on the player's own level but on a friend's or on a stored
    // flag.
    return kind == "red" ? isRedStoreUnlocked() : playerLevel() >= getKindUnlockLevel(kind);
}

bool CMysteryStoreController::isRedStoreUnlocked()
{
    // The flag is asked first; once it is set, the store stays open whatever the friends' levels
    // are.
    return ServerStoredData::instance()->getBoolForKey("has_unlocked_red_store", false) ||
           controllers()->getNeighborController()->hasCloseFriendReachLevel(m_redStoreLevel);
}

std::string CMysteryStoreController::getLockText(const std::string& kind)
{
    // Names for the general text. The kinds "red", "cruisers" and "vip" have texts of their own
    // below and return before this table is used.
    constexpr std::pair<const char*, const char*> names[] = {
        {"general", "store_general_tab"},        {"yellow", "store_yellow_mystoken_tab"},
        {"green", "store_green_mystoken_tab"},   {"blue", "store_blue_mystoken_tab"},
        {"purple", "store_purple_mystoken_tab"}, {"festival", "store_christmas_mystoken_tab"}};
    auto* const texts = getApp()->getLocalizationManager();
    if (kind == "red")
        return texts->getStringWithInt("store_mystery_unlock_red_hint", m_redStoreLevel);
    if (kind == "cruisers")
        return Zentik::localized("store_mystery_unlock_cruise_hint");
    if (kind == "vip")
        return texts->getStringWithInt("vip_store_unlock", getKindUnlockLevel(kind));
    const auto name = std::ranges::find_if(names, [&kind](const auto& entry) { return kind == entry.first; });
    // No kind opens before the store itself, so the higher level is shown: a kind at 5 in a store
    // that opens at 8 says 8. A kind missing from the table leaves its name empty.
    return Zentik::getFilledText("store_mystery_unlock",
                                 {std::to_string(std::max(getKindUnlockLevel(kind), getUnlockLevel())),
                                  name == std::end(names) ? "" : Zentik::localized(name->second)});
}

// Where the window opens

int CMysteryStoreController::getShopClassesIndex()
{
    // The order is the priority: if both "green" and "blue" have unseen offers, the window opens
    // on "green". Kinds outside the list don't draw the window to them.
    for (const char* const kind : {"general", "green", "blue", "yellow", "purple"})
        if (m_freshStatus.getFreshStatus(kind))
            return std::max(0, ShopConfigImp::sharedConfigImp()->getIndexOfClassName(kind, ShopTypeToken));
    return engine::UserDefaults::instance()->getInt(savedClass);
}

void CMysteryStoreController::setShopClassesIndex(int classIndex)
{
    save(savedClass, classIndex);
}

int CMysteryStoreController::getShopTabNum()
{
    return engine::UserDefaults::instance()->getInt(savedTab);
}

void CMysteryStoreController::setShopTabNum(int tab)
{
    save(savedTab, tab);
}

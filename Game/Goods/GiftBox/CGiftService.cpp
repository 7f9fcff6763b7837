/*
 * Keeps the player's gifts as counts by id, in one map for the whole stock and one for the new
 * gifts, and beside them a list of ids for each tab. init rebuilds the lists from the maps, while
 * addGift and deductGift change both together. Lookups by position go through getGiftIdList, which
 * gives the search results during a search and the current tab's list otherwise. The current tab
 * also decides which of the two counts is shown and returned after a deduction, so the same call
 * can answer differently after a tab change.
 */
#include "Game/Goods/GiftBox/CGiftService.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Scroll/TableView.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/GiftUtils.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

namespace
{
CGiftService* s_instance = nullptr;

// Guards the index into m_lists: types outside this range have no list of their own.
bool isList(int type)
{
    return type >= GIFT_TYPE_ALL && type <= GIFT_TYPE_OTHERS;
}

bool contains(const std::vector<std::string>& ids, const std::string& id)
{
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

/// Asks the scripts for the two numbers of a special gift. The first one is -1 where there is none.
bool readSpecialGift(const char* question, int itemId, int& first, int& second)
{
    // On false, first and second keep the caller's values. Both numbers must come back, and a
    // first number of -1 counts as no answer.
    if (!getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature("special_gift"))
        return false;
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("special_gift/controller.lua", question, {itemId}, answers, 2);
    if (answers.size() != 2 || CLuaHelper::getIntValue(answers[0]) == -1)
        return false;
    first = CLuaHelper::getIntValue(answers[0]);
    second = CLuaHelper::getIntValue(answers[1]);
    return true;
}
}

CGiftService* CGiftService::instance()
{
    if (!s_instance)
        s_instance = new CGiftService;
    return s_instance;
}

// Gives up this class's own reference, so the object lives on if others still hold one. A later
// instance() then creates a new service.
void CGiftService::destroy()
{
    if (!s_instance)
        return;
    s_instance->release();
    s_instance = nullptr;
}

CGiftService::CGiftService() : m_mysticalGifts(engine::Array::create()), m_freeGifts(engine::Array::create()) {}

CGiftService::~CGiftService()
{
    // A script may have deleted it.
    if (s_instance == this)
        s_instance = nullptr;
}

// Looks in the store data and not in the stock, so a result does not mean that the player owns the
// gift.
StoreData* CGiftService::getGift(const std::string& id)
{
    return GlobalData::instance()->getStoreData(id);
}

StoreData* CGiftService::getGift(int position)
{
    return getGift(getStrIdByIndx(position));
}

// An unknown id yields GIFT_TYPE_ALL, which init takes to mean that the gift has no further tab.
int CGiftService::getGiftType(const std::string& id)
{
    StoreData* const gift = getGift(id);
    return gift ? GiftUtils::getGiftType(gift) : GIFT_TYPE_ALL;
}

// The current scene is tried first, so a gift that fits several stays where the player is. The
// current scene is also the answer for a null gift or when none of the three fits.
int CGiftService::getGiftUseScene(StoreData* gift)
{
    const CSceneManager* const scenes = controllers()->getSceneManager();
    if (gift)
        for (const SceneType farm : {scenes->getCurrentScene(), SceneTypeDefault, SceneTypeSecondFarm})
            if (scenes->isAvailableForScene(gift->getSceneMask(), farm))
                return farm;
    return scenes->getCurrentScene();
}

int CGiftService::getGiftUseScene(const std::string& id)
{
    return getGiftUseScene(getGift(id));
}

// Has to run again after gifts were added with listed false, since only the maps know of them. A
// gift of type ALL is entered once, because the first push has already listed it. The tab is
// chosen last, when the lists are filled.
bool CGiftService::init()
{
    for (std::vector<std::string>& list : m_lists)
        list.clear();
    for (const auto& [id, count] : m_gifts)
    {
        m_lists[GIFT_TYPE_ALL].push_back(id);
        if (const int type = getGiftType(id); type != GIFT_TYPE_ALL)
            m_lists[type].push_back(id);
    }
    for (const auto& [id, count] : m_newGifts)
        m_lists[GIFT_TYPE_NEW].push_back(id);
    for (std::vector<std::string>& list : m_lists)
        GiftUtils::sortGifts(list);
    initGiftType();
    return true;
}

// The current tab stays while it has gifts. Otherwise the first filled one of new, barn and usable
// is taken, and ALL if these are empty: with only usable gifts, NEW and BARN_STORED are passed
// over.
void CGiftService::initGiftType()
{
    if (isList(m_currentGiftType) && !m_lists[m_currentGiftType].empty())
        return;
    constexpr GIFT_TYPE preferred[] = {GIFT_TYPE_NEW, GIFT_TYPE_BARN_STORED, GIFT_TYPE_USABLE};
    const auto* const found =
        std::find_if(std::begin(preferred), std::end(preferred), [this](int type) { return !m_lists[type].empty(); });
    m_currentGiftType = found == std::end(preferred) ? GIFT_TYPE_ALL : *found;
}

// Returns the list itself, so changes made through the reference reach the tab. A type without a
// list gets the ALL list.
std::vector<std::string>& CGiftService::getGiftIdListByType(GIFT_TYPE type)
{
    return m_lists[isList(type) ? type : GIFT_TYPE_ALL];
}

const std::vector<std::string>& CGiftService::getGiftIdList()
{
    return m_isSearching ? m_searchResults : getGiftIdListByType(m_currentGiftType);
}

int CGiftService::getGiftCount()
{
    // GIFT_TYPE_NONE is answered here, because the lookup behind getGiftIdList may fall back to
    // the ALL list.
    return !m_isSearching && m_currentGiftType == GIFT_TYPE_NONE ? 0 : static_cast<int>(getGiftIdList().size());
}

int CGiftService::getGiftCount(GIFT_TYPE type)
{
    return isList(type) ? static_cast<int>(m_lists[type].size()) : 0;
}

std::string CGiftService::getStrIdByIndx(int position)
{
    const std::vector<std::string>& ids = getGiftIdList();
    return position >= 0 && position < static_cast<int>(ids.size()) ? ids[position] : "";
}

// Positions refer to the list on show, so they lose their meaning when the tab or the search
// changes. An empty or unlisted id gives -1.
int CGiftService::getIndexById(const std::string& id)
{
    const std::vector<std::string>& ids = getGiftIdList();
    const auto found = std::find(ids.begin(), ids.end(), id);
    return id.empty() || found == ids.end() ? -1 : static_cast<int>(found - ids.begin());
}

void CGiftService::moveToFirstById(const std::string& id)
{
    moveToPositionById(id, 0);
}

int CGiftService::moveToPositionById(const std::string& id, int position)
{
    const int from = getIndexById(id);
    std::vector<std::string>& all = m_lists[GIFT_TYPE_ALL];
    const int size = static_cast<int>(all.size());
    if (from >= 1 && from < size && position >= 0 && position < size)
        std::swap(all[from], all[position]);
    return from;
}

int CGiftService::getGiftItemCountById(const std::string& id, bool newGifts)
{
    const std::map<std::string, int>& counts = getGiftMap(newGifts);
    const auto found = counts.find(id);
    return found == counts.end() ? 0 : found->second;
}

int CGiftService::getGiftItemCountById(int id, bool newGifts)
{
    return getGiftItemCountById(std::to_string(id), newGifts);
}

int CGiftService::getGiftItemCount(int position)
{
    return getShownCount(getStrIdByIndx(position));
}

// With 5 owned, 2 of them new, this gives 2 on the new tab and 5 on the others.
int CGiftService::getShownCount(const std::string& id)
{
    return getGiftItemCountById(id, m_currentGiftType == GIFT_TYPE_NEW);
}

// Counts different gifts and not pieces: two ids of the kind with 10 pieces each give 2.
int CGiftService::getGiftItemCountByKind(const std::string& kind)
{
    return static_cast<int>(std::count_if(m_gifts.begin(), m_gifts.end(),
                                          [&](const auto& entry)
                                          {
                                              const StoreData* const gift = getGift(entry.first);
                                              return gift && gift->getKind() == kind;
                                          }));
}

// First in the order of the map, which sorts ids as text, so "10" comes before "9". 0 means that
// none is owned.
int CGiftService::getFirstGiftItemIdByTypeAndKind(const std::string& type, const std::string& kind)
{
    for (const auto& [id, count] : m_gifts)
        if (const StoreData* const gift = getGift(id); gift && gift->getType() == type && gift->getKind() == kind)
            return gift->getId();
    return 0;
}

int CGiftService::getTokenGiftId(int ticketId)
{
    for (const auto& [id, count] : m_gifts)
        if (const StoreData* const gift = getGift(id);
            gift && gift->getType() == "automation" && gift->getKind() == "ticket" && gift->getTicketId() == ticketId)
            return gift->getId();
    return 0;
}

// Appends to ids without clearing it, so results of several calls can be gathered.
void CGiftService::getItemIdByValue(std::vector<int>& ids, const std::string& key, const std::string& value)
{
    for (const auto& [id, count] : m_gifts)
        if (const StoreData* const gift = getGift(id); gift && gift->getStringValue(key.c_str()) == value)
            ids.push_back(gift->getId());
}

bool CGiftService::hasAnyTradeItem()
{
    const std::vector<std::string>& ids = getGiftIdList();
    return std::any_of(ids.begin(), ids.end(),
                       [this](const std::string& id)
                       {
                           const StoreData* const gift = getGift(id);
                           return gift && gift->getIntValue("trade_for") > 0;
                       });
}

// Usable here means without a trade price and not marked not_in_storage. An unknown id is not
// usable.
bool CGiftService::isGiftItemUsable(const std::string& id)
{
    const StoreData* const gift = getGift(id);
    return gift && gift->getIntValue("trade_for") < 1 && !gift->getBoolValue("not_in_storage");
}

bool CGiftService::isGiftTypeHasUsableItem(GIFT_TYPE type)
{
    return isList(type) && std::any_of(m_lists[type].begin(), m_lists[type].end(),
                                       [this](const std::string& id) { return isGiftItemUsable(id); });
}

// Keeps the maps free of counts below 1 by erasing the entry instead: 3 with a difference of -5
// removes it and returns 0. The sum is formed in 64 bits, so adding to a large count does not
// overflow before nearestInt narrows it.
int CGiftService::change(std::map<std::string, int>& counts, const std::string& id, int difference)
{
    const auto found = counts.find(id);
    const int count = nearestInt((found == counts.end() ? int64_t{0} : found->second) + difference);
    if (count > 0)
        return counts[id] = count;
    if (found != counts.end())
        counts.erase(found);
    return 0;
}

// Reads the new count itself, so it must be called after the change. The format has to take three
// integers and then a string. The item set by setLoggingItem is written at error level.
void CGiftService::log(const std::string& id, const char* format, int count, int before, const std::string& reason)
{
    if (reason.empty() || !GlobalData::instance()->getConfigData()->getGiftBoxLogEnabled())
        return;
    if (Zentik::Logger* const logger = getApp()->getDefaultLogger())
        logger->writeFormatLog(id == m_loggingItem ? Zentik::LogError : Zentik::LogInfo, LogCategory::All, format,
                               count, before, getGiftItemCountById(id, false), reason.c_str());
}

// The pieces count as owned and as new. With listed true the id joins each of its lists at the
// end, and the contains test prevents a second entry; sorting waits for init.
void CGiftService::addGift(const std::string& id, int count, bool listed, const std::string& reason)
{
    if (count < 1 || id.empty())
        return;
    const int before = getGiftItemCountById(id, false);
    change(m_gifts, id, count);
    change(m_newGifts, id, count);
    if (listed)
        for (const int type : {static_cast<int>(GIFT_TYPE_ALL), static_cast<int>(GIFT_TYPE_NEW), getGiftType(id)})
            if (!contains(m_lists[type], id))
                m_lists[type].push_back(id);
    log(id, "addGift: count[%d], now[%d], after[%d], because of [%s]", count, before, reason);
}

void CGiftService::addGift(int id, int count, bool listed, const std::string& reason)
{
    addGift(std::to_string(id), count, listed, reason);
}

// New pieces may not outnumber the stock. With 5 owned and 3 new, taking 4 outside the new tab
// leaves 1, so the new count is cut by 2 to 1. On the new tab both counts drop by the full amount:
// taking 2 leaves 3 owned and 1 new, and 1 is returned.
int CGiftService::deductGift(const std::string& id, int count, const std::string& reason)
{
    if (id.empty())
        return 0;
    // The caller's text may stand in one of the lists.
    const std::string gift = id;
    const int before = getGiftItemCountById(gift, false);
    const int left = change(m_gifts, gift, -count);
    int leftNew = getGiftItemCountById(gift, true);
    if (m_currentGiftType == GIFT_TYPE_NEW)
        leftNew = change(m_newGifts, gift, -count);
    else if (left < leftNew)
        leftNew = change(m_newGifts, gift, left - leftNew);

    // An id leaves all the tab lists when the stock is gone, but only the new list when just its
    // new pieces are.
    if (left < 1)
        for (std::vector<std::string>& list : m_lists)
            std::erase(list, gift);
    else if (leftNew < 1)
        std::erase(m_lists[GIFT_TYPE_NEW], gift);
    log(gift, "deductGift: count[%d], now[%d], after[%d], because of [%s]", count, before, reason);
    return m_currentGiftType == GIFT_TYPE_NEW ? leftNew : left;
}

int CGiftService::deductGift(int id, int count, const std::string& reason)
{
    return deductGift(std::to_string(id), count, reason);
}

// True means used up in the current tab: on the new tab older pieces may still be in stock.
bool CGiftService::reduceGift(const std::string& id, int count, const std::string& reason)
{
    return deductGift(id, count, reason) <= 0;
}

// The position is turned into an id before the deduction, since that may shorten the list. A
// position outside the list is reported and gives false.
bool CGiftService::reduceGift(int position, int count, const std::string& reason)
{
    const std::string id = getStrIdByIndx(position);
    if (!id.empty())
        return reduceGift(id, count, reason);
    if (Zentik::CCrashHandler* const reporter = Zentik::getLibraryGlobal()->getCrashHandler())
        reporter->reportCrashDebugMessage(0, "CGiftService::reduceGift, pszGiftId == NULL");
    return false;
}

// The gifts stay owned. Without alsoList their ids remain in the new list although their new count
// is now 0.
void CGiftService::clearNewGift(bool alsoList)
{
    m_newGifts.clear();
    if (alsoList)
        m_lists[GIFT_TYPE_NEW].clear();
}

void CGiftService::setLoggingItem(const char* id)
{
    m_loggingItem = id ? id : "";
}

engine::Point CGiftService::getContentOffset(engine::TableView* table)
{
    // Only a tab's first visit adds an entry, which starts at the table's minimum offset; later
    // calls return what setContentOffset saved.
    const auto [offset, isNew] = m_contentOffsets.try_emplace(m_currentGiftType);
    if (isNew && table)
        offset->second = table->getMinContainerOffset();
    return offset->second;
}

// Stored under the current tab, so it has to be called before the tab changes.
void CGiftService::setContentOffset(const engine::Point& offset)
{
    m_contentOffsets[m_currentGiftType] = offset;
}

void CGiftService::setCloseReturnHandler(int handler)
{
    m_closeReturnHandler.reset(handler);
}

// The handler is moved out of the member before the call, so one set by the running script is kept
// for the next time.
void CGiftService::doCloseReturn()
{
    // The function may ask for another call.
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
    handler.call({engine::String::create("")});
}

bool CGiftService::isUsingGiftToGrand() const
{
    const GameMap* const map = mapOnScreen();
    return map && map->getPaidBy() == PaidBy::Gift;
}

void CGiftService::cancelUsingGiftToGrand()
{
    if (isUsingGiftToGrand())
        mapOnScreen()->setPaidBy(PaidBy::Purse);
}

// Returns payment to the purse if the map is on gift payment, and forgets the gift in use in
// either case.
void CGiftService::clearUsingGiftToGrandStatus()
{
    cancelUsingGiftToGrand();
    m_usingGift = nullptr;
}

GiftData* CGiftService::getFreeGiftData(const std::string& giftId)
{
    for (engine::Object* const entry : *m_freeGifts)
        if (auto* const gift = static_cast<GiftData*>(entry); gift->getGiftId() == giftId)
            return gift;
    return nullptr;
}

// The array comes from new, so the caller owns it and has to release it. A gift for level 12 is
// included from player level 12 on, unless it is marked invisible.
engine::Array* CGiftService::getFreeGiftListValid()
{
    auto* const valid = new engine::Array;
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    for (engine::Object* const entry : *m_freeGifts)
        if (const auto* const gift = static_cast<GiftData*>(entry);
            gift->getLevel() <= level && !gift->getIsGiftInvisible())
            valid->addObject(entry);
    return valid;
}

// Differs from isSpecialGift only in the script function asked.
bool CGiftService::isFreeSpecialGift(int itemId, int& first, int& second)
{
    return readSpecialGift("getFreeSpecialGiftDataById", itemId, first, second);
}

bool CGiftService::isSpecialGift(int itemId, int& first, int& second)
{
    return readSpecialGift("getSpecialGiftDataById", itemId, first, second);
}

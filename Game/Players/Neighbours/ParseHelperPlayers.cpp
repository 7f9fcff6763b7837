/*
 * Turns server replies about players, close-friend settings and gift history into the game's
 * shared objects. In a player list, an entry for someone new goes through readPlayer, which runs
 * the three readers below, while one for a player already in the array goes through
 * readCurrentState alone. parseNeighboursData fills the shared list first, then updates what
 * depends on it, and sends its events last. The gift history and the close-friend settings have
 * their own parsers, which write straight into CGiftHistory and CNeighborController.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/CGiftHistory.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>
#include <map>
#include <string>
#include <string_view>
#include <vector>

using engine::Array;
using engine::Ref;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
/// What both a new entry and one for a known player tell.
void readCurrentState(PlayerData& player, IDataObject* entry)
{
    // Set without a key check, so an entry that lacks a username puts the default name in place of
    // the old one.
    player.setName(ParseHelper::readPlayerName(entry));
    if (entry->hasKey("pic"))
        player.setPic(entry->getString("pic", ""));
    if (entry->hasKey("logintime"))
        player.setLastLoginTime(entry->tryGetDouble("logintime"));
    if (entry->hasKey("avatar_selected"))
        player.setCurrentAvatar(ParseHelper::readAvatar(entry));
    if (entry->hasKey("avatar_frame_selected"))
        player.setCurrentAvatarFrame(entry->tryGetInt32("avatar_frame_selected", 0));
    // These have no key check either, so a known player's old values don't outlive a new entry:
    // without "cleanable" the package count becomes 0.
    player.setCleanablePackage(entry->tryGetInt32("cleanable", 0));
    player.setHasDishToEat(entry->tryGetBool("has_dinner"));
    player.setIsFavorite(entry->tryGetBool("fav"));
    if (entry->hasKey("app_version"))
        player.setVersion(entry->getString("app_version", ""));

    // The list names just the confirmations that hold, so both flags must drop first. A known
    // player who had both and now gets ["c2"] ends with false and true; without the reset the
    // first would stay true.
    player.setFriendRequestConfirmed(false);
    player.setCloseFriendConfirmed(false);
    for (IDataObject* const confirmation : DataElements(entry->getObject("close_confirm")))
    {
        const std::string_view kind = confirmation->getString();
        if (kind == "c1")
            player.setFriendRequestConfirmed(true);
        else if (kind == "c2")
            player.setCloseFriendConfirmed(true);
    }
}

void readIdentity(PlayerData& player, IDataObject* entry)
{
    if (entry->hasKey("snsid"))
        player.setUid(entry->getString("snsid", ""));
    player.setIntUserId(entry->tryGetInt64("neighbor_uid"));
    if (entry->hasKey("displayid"))
        player.setDisplayId(entry->getString("displayid", ""));
    if (entry->hasKey("platformid"))
        player.setPlatformId(entry->getString("platformid", ""));
    if (entry->hasKey("mobile"))
        player.setIsTemporaryNeighbor(entry->tryGetBool("mobile"));
    if (entry->hasKey("invited"))
    {
        // One key feeds both flags, so they agree after this.
        player.setIsTemporaryNeighborAdding(entry->tryGetBool("invited"));
        player.setIsTemporaryNeighborAddingSend(entry->tryGetBool("invited"));
    }
    player.setFamilyID(entry->tryGetInt32("family_id", 0));
    if (entry->hasKey("family_name"))
        player.setFamilyName(entry->getString("family_name", ""));
    if (entry->hasKey("language"))
        player.setLanguage(entry->getString("language", ""));
}

// Values that stay as they are when their key is missing

struct IntKey
{
    const char* key;
    // The setter that readGivenValues calls when the key is there. A further whole number that
    // should keep its value when missing needs just a row in the table.
    void (PlayerData::*set)(int);
};
constexpr IntKey intKeys[] = {
    {"level", &PlayerData::setLevel},
    {"fertilize_num", &PlayerData::setFertilizersCount},
    {"max_fertilize_num", &PlayerData::setFertilizersMaxCount},
    {"friend_tree_times", &PlayerData::setFriendTreeHelpCount},
    {"charm_point", &PlayerData::setCharmPoint},
    {"land_scape", &PlayerData::setLandScapePoints},
    {"vip_level", &PlayerData::setVipLevel},
    {"like", &PlayerData::setLikeNum},
    {"be_visited", &PlayerData::setVisitTimes},
    {"receive_gift", &PlayerData::setReceivedGiftsNum},
    {"login", &PlayerData::setLoggedDays},
};

struct BoolKey
{
    const char* key;
    void (PlayerData::*set)(bool);
};
constexpr BoolKey boolKeys[] = {
    {"isnpc", &PlayerData::setIsNpc},
    {"close_friend_full", &PlayerData::setCloseFriendFull},
    {"show_switch", &PlayerData::setShowInfoToNeighbors},
};

void readGivenValues(PlayerData& player, IDataObject* entry)
{
    // The key check tells a missing value from a zero: "level" with 0 is stored, while an entry
    // without "level" doesn't touch it.
    for (const auto& [key, set] : intKeys)
        if (entry->hasKey(key))
            (player.*set)(entry->tryGetInt32(key, 0));
    for (const auto& [key, set] : boolKeys)
        if (entry->hasKey(key))
            (player.*set)(entry->tryGetBool(key));
    if (entry->hasKey("addtime"))
        player.setRegisterTime(static_cast<int>(entry->tryGetInt64("addtime")));
    if (entry->hasKey("last_be_helped_time"))
        player.setLastBeHelpedTime(entry->tryGetDouble("last_be_helped_time"));
    if (entry->hasKey("datetime"))
        player.setDataTime(entry->tryGetDouble("datetime"));
    if (entry->hasKey("unlock_sf"))
        player.setIsUnlockSF(entry->getBool("unlock_sf", false));
    // The number becomes a yes or no: 0 means not unlocked, and 2 counts the same as 1.
    if (entry->hasKey("team"))
        player.setPetTeamUnlocked(entry->tryGetInt32("team", 0) != 0);
    // Only true counts, no number.
    player.setIsMarketOnSale(entry->getBool("market_sell", player.getIsMarketOnSale()));
    // The present value is the default, so a missing key changes nothing.
    player.setIsLuckyWheelOnSale(entry->getBool("lucky_wheel_sell", player.getIsLuckyWheelOnSale()));
}

Ref<PlayerData> readPlayer(IDataObject* entry)
{
    const auto player = Ref<PlayerData>::adopt(new PlayerData);
    readIdentity(*player, entry);
    readCurrentState(*player, entry);
    readGivenValues(*player, entry);

    player->setRelationExp(entry->tryGetInt32("relation_exp", 0), true);
    player->setRareseedsHelpedTimes(entry->tryGetInt32("rare_seeds_times", 0));
    player->setBlockTempChat(entry->tryGetBool("chat_switch_block_daily"));
    player->setBlockAllChat(entry->tryGetBool("chat_switch_block_all"));
    player->setNotificationOpen(entry->tryGetBool("chat_switch_notification"));
    // Either kind of help is enough.
    player->setCanBeHelped(entry->tryGetBool("friend_tree_help") || entry->tryGetBool("rare_seeds_help"));
    player->setActivityScore(entry->tryGetInt32("act_record", 0));
    player->setIntValue("aqr", entry->tryGetInt32("aqr", 0));
    return player;
}

/// Those who helped within the last days.
void fillRecentNeighbors(const CNeighborList& list)
{
    // The bound itself is left out: with a bound of 1000, a neighbour who helped at 1000 is
    // skipped and one at 1001 is added. The recent list is emptied first, or a second call would
    // add the same neighbours again. It holds the same objects as the full list, not copies.
    const double since = controllers()->getNeighborController()->getMinRecentHeplerTime();
    list.getRecentNeighborList()->removeAll();
    for (engine::Object* const object : *list.getNeighborList())
    {
        auto* const neighbor = dynamic_cast<PlayerData*>(object);
        if (neighbor && neighbor->getLastBeHelpedTime() > since)
            list.getRecentNeighborList()->addObject(neighbor);
    }
}

/// Passes on every text of a list.
void record(IDataObject* uids, void (CGiftHistory::*set)(const std::string&))
{
    // The member pointer picks which of the history's sets takes the uids. A uid that comes twice
    // is kept once, since they are sets.
    for (IDataObject* const uid : DataElements(uids))
        (CGiftHistory::shareInstance()->*set)(uid->getString());
}
}

// A null profile, a missing username and an empty one all lead to the localized default name.
std::string ParseHelper::readPlayerName(IDataObject* profile)
{
    const std::string name = profile ? profile->getString("username", "") : "";
    return name.empty() ? getApp()->getLocalizationManager()->getString("guide_default_name") : name;
}

int ParseHelper::readAvatar(IDataObject* profile)
{
    constexpr int socialNetworkPicture = 0;
    constexpr int noAvatar = -1;
    if (!profile)
        return noAvatar;
    // Zero can't be taken at face value here, as it is also what a missing key gives, so the text
    // decides. For example, 7 returns 7, a zero whose text is "facebook" returns 0, and a missing
    // key or a plain 0 returns -1.
    const int avatar = profile->tryGetInt32("avatar_selected", 0);
    if (avatar != 0)
        return avatar;
    return std::string_view(profile->getString("avatar_selected", "")) == "facebook" ? socialNetworkPicture : noAvatar;
}

bool ParseHelper::parsePlayerListData(IDataObject* list, Array* players, bool replace)
{
    // This stands before anything is removed, so a refused reply leaves the array as it was.
    if (!list || !list->isArray() || !players)
        return false;

    // Players already in the array, by uid. The map is filled after the array may have been
    // emptied, so with replace it stays empty and each entry makes a new object. Without replace,
    // known players keep their object and their place, and pointers to them still show current
    // values.
    std::map<std::string, Ref<PlayerData>> known;
    if (replace)
        players->removeAll();
    for (engine::Object* const object : *players)
        if (auto* const player = dynamic_cast<PlayerData*>(object))
            known.emplace(player->getUid(), player);

    for (IDataObject* const entry : DataElements(list))
    {
        // An entry without "snsid" can't be matched and counts as a new player.
        const auto found = entry->hasKey("snsid") ? known.find(entry->getString("snsid", "")) : known.end();
        if (found != known.end())
        {
            readCurrentState(*found->second, entry);
            // Taking the player out marks it as listed; what is left in the map after the loop is
            // removed from the array.
            known.erase(found);
            continue;
        }
        const Ref<PlayerData> player = readPlayer(entry);
        // NPCs go to the front and others to the end: A, NPC, B becomes NPC, A, B. Of two new
        // NPCs, the later one comes first.
        players->insertObject(player.get(), player->getIsNpc() ? 0 : players->count());
    }
    // Whoever is no longer listed.
    for (const auto& [uid, player] : known)
        players->removeObject(player.get());
    return true;
}

bool ParseHelper::parseNeighboursData(IDataObject* list)
{
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // Replaces the objects too, so a PlayerData pointer taken from the list earlier is no longer
    // one of its entries. The result isn't used: after a reply that is no array, the old list
    // stays, the steps below run on it and both events still go out.
    parsePlayerListData(list, neighbors.getNeighborList(), true);
    neighbors.updatePlayerDataFromGlobalData();
    neighbors.updateNeighborMap();
    fillRecentNeighbors(neighbors);
    GlobalData::instance()->getPlayerData()->setNeighborsCount(neighbors.getNeighborList()->count());
    neighbors.partitionNeighborList();
    // The events come last so that listeners find the list, the map, the recent helpers and the
    // count already up to date.
    getApp()->getEventCenter()->sigNeighborListFetched();
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "neighbor"));
    return true;
}

bool ParseHelper::parseCloseFriendConfig(IDataObject* config)
{
    if (!config)
        return false;
    CNeighborController& controller = *controllers()->getNeighborController();

    std::map<int, int> milestones;
    // The config maps experience to level, and the milestones are kept the other way round:
    // {"100": 2} becomes milestones[2] = 100. If two members name the same level, the later one
    // stays.
    for (const auto [exp, level] : DataMembers(config->getObject("level")))
        milestones[level->getInt32(0)] = std::atoi(exp);
    controller.setRelationExpMilestone(milestones);

    std::vector<int> packages;
    for (IDataObject* const package : DataElements(config->getObject("package")))
        packages.push_back(package->getInt32(0));
    controller.setVisitPackageConfig(packages);

    controller.setCloseFriendUnlockLevel(config->tryGetInt32("unlock_level_close_friend", 0));
    controller.setCloseFriendLimit(config->tryGetInt32("limit", 0));
    // Without "help_exp" both gains stay as they were, whereas a missing unlock level or limit
    // above is set to 0.
    if (IDataObject* const help = config->getObject("help_exp"))
    {
        controller.setFreeGiftSendExpAdd(help->tryGetInt32("free_gift", 0));
        controller.setFertilizeExpAdd(help->tryGetInt32("friend_fertilize", 0));
    }
    return true;
}

void ParseHelper::parseGiftHistory(IDataObject* history)
{
    CGiftHistory& today = *CGiftHistory::shareInstance();
    // Clears before the check, so a missing or malformed history leaves an empty one instead of
    // yesterday's. In that case no event is sent.
    today.clear();
    if (!history || !history->isDictionary())
        return;
    record(history->getObject("giftHistoryIds"), &CGiftHistory::setSendFreeGift);
    record(history->getObject("wishHistoryIds"), &CGiftHistory::setWishFreeGift);
    for (const auto [id, time] : DataMembers(history->getObject("specialGiftsHistory")))
        if (std::atoi(id) > 0)
            today.addSpecialGiftHistory(std::atoi(id), time->tryGetInt64());
    IDataObject* const custom = history->getObject("cfCustomGiftHistory");
    record(getMember(custom, "cf_gift_history"), &CGiftHistory::setSendCustomGift);
    record(getMember(custom, "cf_wish_history"), &CGiftHistory::setWishCustomGift);
    getApp()->getEventCenter()->sigGiftHistoryParsed();
}

/*
 * Puts the state of the game and that of its server into lines of text and reports the lines that
 * only one of them has. The game first sends what it has counted; then the server's farm goes to
 * the game's process as JSON text, and each side fills an Account from its own data. Both use the
 * same functions for wording and for leaving things out, so a rule changed there holds for both,
 * while a name changed on one side alone shows up as a difference. What one side can't know yet is
 * left out of both.
 */
#include "Tests/Play/Agreement.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/Clock.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/CStringHelper.h"
#include "Tests/Play/Player.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <map>
#include <set>

// All of this runs in the game's process, but for the last function.
namespace
{
/// What one side says: a line for each thing.
class Account
{
public:
    /// What there is none of isn't said.
    void add(const std::string& name, int64_t count)
    {
        // One side may keep an entry with 0 where the other has no entry: both then say nothing
        // and agree.
        if (count)
            add(name + ": " + std::to_string(count));
    }
    void add(const std::string& line) { m_lines.insert(line); }
    const std::multiset<std::string>& getLines() const { return m_lines; }

private:
    // Sorted, as the comparison needs it, and with duplicates kept: a line said twice here and
    // once there is still a difference.
    std::multiset<std::string> m_lines;
};

/// How many phases of an award were reached, and how many of their rewards were taken.
void addAward(Account& account, int id, int64_t reached, int64_t taken)
{
    // An award with no phase reached gives no line, so it doesn't matter whether a side lists it
    // at all.
    account.add("award " + std::to_string(id) + " reached", reached);
    account.add("award " + std::to_string(id) + " taken", taken);
}

/// An object of a farm.
struct Thing
{
    // Both sides fill this before a line is made of it, so differences in how they store an object
    // have to be settled by then.
    int64_t objectId = 0;
    int64_t itemId = 0;
    int64_t x = 0;
    int64_t y = 0;
    bool isFlipped = false;
    bool isStored = false;
    int64_t level = 0;
    int64_t animals = 0;
    int64_t goods = 0; ///< made and still to be made: the server reckons only when it is asked
    // Compared for seeds and trees only.
    int64_t startTime = 0;
    std::map<std::string, int64_t> materials; ///< put in for the next level
};

// Object 7 on the home farm, a cow of item 5 at 3,4 with level 2 and one animal, becomes "home 7:
// item 5 at 3,4, level 2, animals 1". As all of it is one line, a single different number reports
// the whole object, once for each side.
void add(Account& account, const std::string& farm, const Thing& thing)
{
    // Null for an item the game has no data of: then neither the start time nor a sprinkler is
    // considered, but the object still gets its line.
    const StoreData* const item = GlobalData::instance()->getStoreData(static_cast<int>(thing.itemId));
    const bool grows = item && (item->getType() == "seeds" || item->getType() == "trees");
    // The goods of such an item are set to 0 below and so stay out of the line on both sides.
    const bool makesByItself = item && item->getCCArray("can_collect_flowers");
    std::string line = farm + " " + std::to_string(thing.objectId) + ": item " + std::to_string(thing.itemId);
    // What is stored gets a place and a direction when it comes out.
    line += thing.isStored ? " stored" : " at " + std::to_string(thing.x) + "," + std::to_string(thing.y);
    if (thing.isFlipped && !thing.isStored)
        line += " flipped";
    // Levels 0 and 1 both mean that nothing was upgraded and are left unsaid, so a side that
    // starts at 0 agrees with one that starts at 1.
    const std::pair<const char*, int64_t> numbers[] = {{"level", thing.level > 1 ? thing.level : 0},
                                                       {"animals", thing.animals},
                                                       {"goods", makesByItself ? 0 : thing.goods},
                                                       {"grows since", grows ? thing.startTime : 0}};
    for (const auto& [name, value] : numbers)
        if (value)
            line += std::string(", ") + name + " " + std::to_string(value);
    for (const auto& [material, count] : thing.materials)
        if (count && std::atoi(material.c_str()) != (item ? item->getSprinkerId() : 0)) // those are on the plots
            line += ", got " + material + ": " + std::to_string(count);
    account.add(line);
}

/// The server forgets such a story when it loads a farm, the game when it sees that the time is over.
bool isMissionOver(const Json& farm, const std::string& story)
{
    // Both sides take the end from the same server data, so a story that is over is dropped from
    // both. Two kinds of story keep their end in places of their own; the others are looked up by
    // their type.
    const TaskData* const task = CTaskService::instance()->getStoryData(story);
    if (task && task->isTimeMachineStory())
        return farm["time_machine"]["end_time"].number() <= getServerSeconds();
    if (task && task->isStarrySkyStory())
        return farm["more_activities"]["sky_end"].number() <= getServerSeconds();
    const Json missions = farm["limit_story"]["able"];
    // The list ends at the first index without a setting. The first entry of the story's type
    // decides.
    for (int i = 0; const Json mission = missions[i]["setting"]; ++i)
        if (task && mission["story_type"] == task->getStoryType())
            return mission["end_time"].number() <= getServerSeconds();
    // Without a known end the story is compared as usual.
    return false;
}

/// Where each switch loads the farm, the game has forgotten the other one.
bool isKnown(SceneType farm)
{
    const GlobalData& session = *GlobalData::instance();
    // Without the fast switch only the farm on screen counts as known. A map without objects
    // counts as unknown too, since it looks the same as one that wasn't loaded.
    return (session.getFastSwitch() || currentScene() == farm) && session.getMapData(farm)->getDataArray()->count() > 0;
}

/// Hungry animals at home go on giving theirs where the game has forgotten that farm. It hears of it with the next
/// load.
bool maySomeBeUnseen(int item)
{
    // Goes from the goods to what produces them, and from there to its type. An item without data
    // or without a producer is compared as usual.
    const StoreData* const goods = GlobalData::instance()->getStoreData(item);
    const StoreData* const producer = goods ? GlobalData::instance()->getStoreData(goods->getProducer()) : nullptr;
    return !isKnown(SceneTypeDefault) && producer && producer->getType() == "animals";
}

void addGoods(Account& account, const std::string& id, int64_t count)
{
    // Asked for both sides alike: leaving the goods out of one only would itself make a
    // difference.
    if (!maySomeBeUnseen(std::atoi(id.c_str())))
        account.add("storage " + id, count);
}

/// What the player has, such as a level, isn't counted by the server.
void addProgress(Account& account, const std::string& story, int subtask, int64_t count)
{
    const TaskData* const task = CTaskService::instance()->getStoryData(story);
    // Subtasks are numbered from 1 in the saved data but from 0 here, so subtask 2 is at index 1.
    const SubTaskData* const data = task ? task->getSubTaskData(static_cast<unsigned>(subtask - 1)) : nullptr;
    // Only subtasks of the category "action" are compared. Their filter is read as an item id, so
    // a story that counts goods from animals is left out under the same condition as the goods
    // themselves.
    if (data && std::string("action") == data->getCategory() &&
        !maySomeBeUnseen(Zentik::CStringHelper::getIntValueFromConstChar(data->getFilter())))
        account.add("story " + story + "." + std::to_string(subtask), count);
}

// The game's side

void addFarm(Account& account, const std::string& name, const MapData& farm)
{
    // With one of these types an object stands on the map; any other type counts as stored. The
    // server has no such type and tells it by lists of ids instead.
    static const std::set<AreaDataPlaceType> placed = {placeOnGround, placeInVisible, storeInTemporyArea};
    for (engine::Object* const entry : *farm.getDataArray())
    {
        const AreaData& record = *static_cast<AreaData*>(entry);
        // Only the first entry of the raw materials is counted, as on the server's side. Where it
        // isn't an array, nothing is still to be made.
        const auto* const input = dynamic_cast<engine::Array*>(record.curr_rawMaterials->first());
        std::map<std::string, int64_t> materials;
        for (const auto& [material, count] : *record.obtained_materials)
            materials[material] = numberOf(count);
        add(account, name,
            {.objectId = record.getObjectId(),
             .itemId = record.getId(),
             .x = record.getPosX(),
             .y = record.getPosY(),
             .isFlipped = record.getFlipped() > 0,
             .isStored = !placed.contains(record.getPlaceType()),
             .level = record.getUpgradeLevel(),
             .animals = record.getAnimals(),
             .goods = int64_t{record.curr_products->count()} + (input ? input->count() : 0),
             .startTime = record.getStartTime(),
             .materials = materials});
    }
}

// The server's farm is needed here only for the end times of stories; all that is compared comes
// from the game.
Account describeGame(const Json& farm)
{
    Account account;
    const GlobalData& session = *GlobalData::instance();
    const PlayerData& player = *session.getPlayerData();
    // The names are the server's keys, or such a key with an id behind it: "kettle 25" is what
    // addCounts makes of the entry "25" under "kettle". A name that differs by one letter would be
    // reported on both sides.
    const std::pair<const char*, int> counters[] = {
        {"coins", player.getGold()},
        {"reward_points", player.getMoney()},
        {"experience", player.getExperience()},
        {"level", player.getLevel()},
        {"op", player.getOP()},
        {"trade_currency", player.getTradeCurrency()},
        {"gas", player.getGasCount()},
        {"order_points", player.getOrderPoints()},
        {"dp", player.getDevelopPoints()},
        {"fluid", player.getFluidCount()},
        {"essence", SkillManager::sharedInstance()->getEssencePoints()},
        {"fertilizer 25", player.getNormalFertilizerCount()},
        {"fertilizer 100", player.getSuperFertilizerCount()},
        {"kettle 25", player.getNormalKettleCount()},
        {"kettle 100", player.getSuperKettleCount()},
        {"saw 1", player.getNormalSawCount()},
        {"saw 2", player.getSuperSawCount()},
    };
    for (const auto& [name, count] : counters)
        account.add(name, count);
    for (const auto& [id, count] : session.getTokenId2Nums())
        account.add("token " + std::to_string(id), count);
    for (const auto& [id, goods] : *controllers()->getBarnController()->getProductDict())
        addGoods(account, id, static_cast<ProduceData*>(goods.get())->getNum());
    for (const auto& [id, count] : CGiftService::instance()->getGiftMap(false))
        account.add("gifts " + id, count);
    for (const StoryData& story : CTaskService::instance()->getCurrStories())
    {
        if (isMissionOver(farm, story.getId()))
            continue;
        // Said without a count, so that a story without any progress is compared too.
        account.add("story " + story.getId());
        for (const auto& [subtask, count] : story.collected)
            addProgress(account, story.getId(), subtask, count);
    }
    for (const auto& [category, awards] :
         controllers()->getAchievementController()->getAchievementContext()->getAchievementData())
        for (engine::Object* const award : *awards)
        {
            const CAchievementState& state = *static_cast<CAchievementData*>(award)->getAchievementState();
            addAward(account, static_cast<CAchievementData*>(award)->getId(), state.getCurrPhase(),
                     state.getRewardsPhase());
        }
    // The server's side asks the same question, so a farm the game doesn't know is missing from
    // both accounts instead of being reported object by object.
    if (isKnown(SceneTypeDefault))
        addFarm(account, "home", *session.getMapData(SceneTypeDefault));
    if (isKnown(SceneTypeSecondFarm))
        addFarm(account, "island", *session.getMapData(SceneTypeSecondFarm));
    return account;
}

// The server's side

void addCounts(Account& account, const std::string& name, const Json& counts)
{
    // Each key becomes a line of its own: {"25": 3} under "kettle" gives "kettle 25: 3".
    for (const std::string& id : counts.names())
        account.add(name + " " + id, counts[id.c_str()].number());
}

void addFarm(Account& account, const std::string& name, const Json& farm)
{
    const Json map = farm["map"];
    // An object counts as stored when its id is among the trees of the nursery or in a place of
    // the house other than "hub". The ids are collected first, because the objects themselves
    // don't tell.
    const std::vector<std::string> nursery = farm["tree_warehouse"]["trees"].names();
    std::set<std::string> stored(nursery.begin(), nursery.end());
    const Json house = map["house"];
    for (const std::string& place : house.names())
        if (place != "hub")
            for (const std::string& id : house[place.c_str()].names())
                stored.insert(id);
    // The list ends at the first index that holds nothing. The ids collected above are keys and so
    // texts, which is why the object's id is looked up as text.
    for (int i = 0; const Json object = map["map"][i]; ++i)
    {
        std::map<std::string, int64_t> materials;
        for (const std::string& material : object["obtained_materials"].names())
            materials[material] = object["obtained_materials"][material.c_str()].number();
        add(account, name,
            {.objectId = object["oid"].number(),
             .itemId = object["itemid"].number(),
             .x = object["x"].number(),
             .y = object["y"].number(),
             .isFlipped = object["f"].number() > 0,
             .isStored = stored.contains(object["oid"].text()),
             .level = object["upgrade_level"].number(),
             .animals = object["animals"].number(),
             .goods = static_cast<int64_t>(object["products"].size() + object["raw_materials"][0].size()),
             .startTime = object["start_time"].number(),
             .materials = materials});
    }
}

Account describeServer(const Json& farm)
{
    Account account;
    // Each name is both the key to read and the start of the line.
    for (const char* const name :
         {"coins", "reward_points", "experience", "level", "op", "trade_currency", "gas", "order_points", "dp"})
        account.add(name, farm[name].number());
    // The key of an aide is put before its ids, which gives the names in the game's list of
    // counters.
    for (const std::string& aide : farm["farm_aides"].names())
        addCounts(account, aide, farm["farm_aides"][aide.c_str()]);
    account.add("fluid", farm["rare_seeds"]["fluid"].number());
    account.add("essence", farm["skill_system"]["essence"].number());
    addCounts(account, "token", farm["mystery_store"]["data"]["ticket"]);
    for (const std::string& id : farm["storage"].names())
        addGoods(account, id, farm["storage"][id.c_str()].number());
    addCounts(account, "gifts", farm["gifts"]);
    const Json stories = farm["story_data"];
    for (const std::string& id : stories.names())
    {
        if (isMissionOver(farm, id))
            continue;
        // As in the game's account, the story itself is said before its subtasks.
        account.add("story " + id);
        for (const std::string& subtask : stories[id.c_str()].names())
            addProgress(account, id, std::atoi(subtask.c_str()), stories[id.c_str()][subtask.c_str()].number());
    }
    for (int i = 0; const Json award = farm["achievement"][i]; ++i)
        addAward(account, static_cast<int>(award["id"].number()), award["phase"].number(), award["reward"].number());
    if (isKnown(SceneTypeDefault))
        addFarm(account, "home", farm);
    if (isKnown(SceneTypeSecondFarm))
        addFarm(account, "island", farm["second_farm"]);
    return account;
}

// With "coins: 5" in the game and "coins: 7" on the server the result has the two lines "game:
// coins: 5" and "server: coins: 7". What only one side has gives a single line.
std::string compare(const Json& farm)
{
    const std::multiset<std::string> game = describeGame(farm).getLines();
    const std::multiset<std::string> server = describeServer(farm).getLines();
    std::string differences;
    const auto add = [&](const char* who, const auto& lines, const auto& others)
    {
        std::vector<std::string> own;
        // Both ranges must be sorted, which the multisets see to. This finds only what the first
        // has over the second, so it is run once in each direction.
        std::set_difference(lines.begin(), lines.end(), others.begin(), others.end(), std::back_inserter(own));
        for (const std::string& line : own)
            differences += std::string(who) + line + '\n';
    };
    add("game: ", game, server);
    add("server: ", server, game);
    return differences;
}
}

// The order matters: save, wait until nothing is on its way, and only then read the server's farm.
// Read earlier, it would lack the last actions and report differences that are about to vanish.
std::string findDisagreement(Player& player)
{
    // Runs in the game. The list of objects is copied first, so the loop doesn't depend on the
    // map's own list while objects collect. Without a home map that step is skipped.
    const auto save = []
    {
        // The server counts what hungry animals give with each action, the game now and then.
        if (GameMap* const home = GameScene::getSceneByType(SceneTypeDefault)->getGameMapLayer())
            for (AreaBase* const object : std::vector<AreaBase*>(home->getObjects()))
                if (object->getIsWildHungerEnabled())
                    object->onCheckCollectTime();
        // What the game counts by itself travels with the next action: this one says nothing else.
        ServerStoredData::instance()->setIntegerForKey("agreement", static_cast<int>(engine::Clock::seconds()));
        QMGameStateManager::sharedManager()->postActions(true);
    };
    player.ask(save);
    player.waitFor([] { return QMGameStateManager::sharedManager()->isIdle(); });
    // The farm is fetched on this side and passed on as text, since the comparison runs in the
    // other process and has to parse it there.
    return player.ask([](const std::string& farm) { return compare(Json::parse(farm)); }, player.getFarm().text());
}

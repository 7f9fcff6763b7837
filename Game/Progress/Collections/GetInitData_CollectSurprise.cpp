/*
 * Turns server data into the list of surprise drops and the configuration of the collecting
 * machines. Both entry points empty the old data first and then add entries one at a time, so an
 * entry that is turned down is missing afterwards rather than outdated. A surprise with a bad
 * field is dropped silently, while a machine is logged with the name of the part it lacks. A
 * machine is assembled in a local object and reaches the collect controller only after its
 * required parts have been read.
 */
#include "Game/Progress/Collections/GetInitData_CollectSurprise.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectSurpriseData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getDictionary;
using Zentik::IDataObject;

namespace
{
constexpr int clawMachine = 590390; ///< has neither rewards nor an exchange at its end

void log(Zentik::LogSeverity level, const char* text)
{
    getApp()->getDefaultLogger()->writeLog(level, LogCategory::CollectSurprise, text);
}

// The result is false in every case, so a parser can log and give up in one statement.
// refuse("level") writes "Parse collect_machine: level missing".
bool refuse(const char* missing)
{
    log(Zentik::LogError, (std::string("Parse collect_machine: ") + missing + " missing").c_str());
    return false;
}

/// The chances for producers that cost premium currency, and for the others.
void parsePair(IDataObject* chance, const char* key, float& rc, float& coin)
{
    // When the pair is missing, rc and coin keep the values they came with, and the caller goes on
    // after a warning.
    IDataObject* const pair = getDictionary(chance, key);
    if (!pair)
        return log(Zentik::LogWarning,
                   (std::string("Parse collect_machine: collect_chance.") + key + " missing").c_str());
    rc = pair->tryGetFloat("rc");
    coin = pair->tryGetFloat("coin");
}
}

// What drops by surprise

void GetInitData_CollectSurprise::parseCollectSurprise(IDataObject* setting)
{
    // Clearing comes before the check, so an invalid setting leaves no surprises at all instead of
    // the earlier ones.
    CollectSurpriseData::sharedInstance()->clearCollectSurpriseInfo();
    if (!setting || !setting->isArray())
        return log(Zentik::LogError, "parseCollectSurprise: invalid dict");
    for (IDataObject* const surprise : DataElements(setting))
        if (surprise->isDictionary())
            parseCollectSurpriseData(surprise);
}

void GetInitData_CollectSurprise::parseCollectSurpriseData(IDataObject* surprise)
{
    constexpr int usualIncrease = 10;
    CollectSurpriseData::CollectSurpriseInfo info;
    IDataObject* const type = surprise->getObject("storyType");
    if (!type || !type->isString())
        return;
    info.storyType = type->getString();
    // Pairs each key with the field it fills, so that one loop can apply the same rule to all of
    // them. A further required number needs just another pair.
    const std::pair<const char*, int*> numbers[] = {{"storyId", &info.storyId},     {"taskId", &info.taskId},
                                                    {"actionId", &info.actionId},   {"productId", &info.productId},
                                                    {"collectId", &info.collectId}, {"rate", &info.rate}};
    for (const auto& [key, number] : numbers)
    {
        *number = surprise->tryGetInt32(key, 0);
        // A missing key reads as 0, so it ends the entry just as a 0 or a negative number in the
        // data does. These numbers must therefore start at 1.
        if (*number < 1)
            return;
    }
    // Unlike the numbers above, this one may be left out and is then 10.
    info.increaseRate = surprise->getInt32("increase_rate", usualIncrease);
    CollectSurpriseData::sharedInstance()->loadCurrRateFromServer(info);
    CollectSurpriseData::sharedInstance()->addCollectSurpriseInfo(info);
}

// Machines

void GetInitData_CollectSurprise::parseCollectMachine(IDataObject* section)
{
    // Machines that parseOneMachineCollectConfig refuses below don't keep their earlier
    // configuration, since it's gone by then. The others are added independently of them.
    controllers()->getCollectController()->clearCollectMachineData();
    // The machine ids are the keys of the section, as text. A key that doesn't begin with a number
    // becomes id 0.
    for (const auto [id, machine] : DataMembers(section))
        parseOneMachineCollectConfig(machine, std::atoi(id));
}

bool GetInitData_CollectSurprise::parseOneMachineCollectConfig(IDataObject* machine, int machineId)
{
    // Filled step by step and handed over at the very end, so each early return below leaves
    // nothing half read in the controller.
    CollectMachineData data;
    data.setMachineId(machineId);
    if (!machine->isDictionary())
        return refuse("config");
    // The activity is optional: a missing name, or one that is no string, isn't an error.
    if (IDataObject* const activity = machine->getObject("current_activity"); activity && activity->isString())
        data.setActivityName(activity->getString());

    IDataObject* const items = machine->getObject("drop_item");
    if (!items)
        return refuse("drop_item");
    // drop_item may be one plain number or a list. The plain number is added here, the list by the
    // loop below.
    if (!items->isArray())
        data.addCollectItems(items->tryGetInt32());
    for (IDataObject* const item : DataElements(items))
        data.addCollectItems(item->tryGetInt32());

    CollectChance chances;
    IDataObject* const levels = machine->getObject("collect_chance");
    if (!levels || !levels->isArray())
        return refuse("collect_chance");
    // The slot is added before its entry is parsed. An entry that is no dictionary thus still
    // takes its place, and the levels after it keep their index.
    for (IDataObject* const level : DataElements(levels))
        parseMachineCollectChance(level, chances.levels.emplace_back());
    IDataObject* const ratios = getDictionary(machine, "level");
    if (!ratios)
        return refuse("level");
    // Here the level is the key, as text: "3" with 0.5 is stored as userLevelRatio[3] = 0.5.
    for (const auto [level, ratio] : DataMembers(ratios))
        chances.userLevelRatio[std::atoi(level)] = ratio->tryGetFloat();
    data.setChanceConfig(chances);

    // For an activity machine the rewards aren't even looked up, so rewards stays null and their
    // absence is no error. The claw machine may lack them too, but if it has some they are read.
    const bool isForActivity = data.isActivityCollectData();
    IDataObject* const rewards = isForActivity ? nullptr : machine->getObject("collect_rewards");
    if (!isForActivity && machineId != clawMachine && !(rewards && rewards->isArray()))
        return refuse("collect_rewards");
    for (IDataObject* const entry : DataElements(rewards))
    {
        CollectReward reward;
        parseMachineReward(entry, reward);
        data.addReward(reward);
    }
    // The same two exceptions as for the rewards: neither kind of machine needs an exchange ratio.
    // For the others it must be stored as a float or double, and a value of another type is
    // reported as missing.
    if (!isForActivity && machineId != clawMachine)
    {
        IDataObject* const ratio = machine->getObject("drop_collection_op");
        if (!ratio || !(ratio->isFloat() || ratio->isDouble()))
            return refuse("drop_collection_op");
        data.setOpExchangeRatio(ratio->tryGetFloat());
    }
    IDataObject* const bought = machine->getObject("bought");
    if (!bought || !bought->isBool())
        return refuse("bought");
    data.setMachineBought(bought->getBool(false));
    // Asking for the key tells a missing count, which refuses the machine, from a count of 0,
    // which is valid.
    if (!machine->hasKey("drop_collection"))
        return refuse("drop_collection");
    data.setCollectionCount(machine->tryGetInt32("drop_collection", 0));
    // The only place where a machine is handed to the controller, after the last check that can
    // refuse it.
    controllers()->getCollectController()->addCollectMachineData(data);
    return true;
}

// A group that is missing costs only a warning and leaves its fields as they were, so one gap
// doesn't cost the machine its other chances.
void GetInitData_CollectSurprise::parseMachineCollectChance(IDataObject* chance, MapDropChance& out)
{
    if (!chance->isDictionary())
        return;
    parseMachineChanceMachine(chance, out);
    parseMachineChanceAnimal(chance, out);
    parseMachineChanceTree(chance, out);
    parseMachineChancePlant(chance, out);
}

void GetInitData_CollectSurprise::parseMachineChanceMachine(IDataObject* chance, MapDropChance& out)
{
    parsePair(chance, "machine", out.machineRc, out.machineCoin);
}

void GetInitData_CollectSurprise::parseMachineChanceAnimal(IDataObject* chance, MapDropChance& out)
{
    parsePair(chance, "animal", out.animalRc, out.animalCoin);
}

void GetInitData_CollectSurprise::parseMachineChanceTree(IDataObject* chance, MapDropChance& out)
{
    parsePair(chance, "tree", out.treeRc, out.treeCoin);
}

void GetInitData_CollectSurprise::parseMachineChancePlant(IDataObject* chance, MapDropChance& out)
{
    // Plants have no rc and coin pair. Their dictionary maps a number of hours to a single chance,
    // so "8" with 0.2 becomes plant[8] = 0.2.
    IDataObject* const plants = getDictionary(chance, "plant");
    if (!plants)
        return log(Zentik::LogWarning, "Parse collect_machine: collect_chance.plant missing");
    for (const auto [hours, value] : DataMembers(plants))
        out.plant[std::atoi(hours)] = value->tryGetFloat();
}

// Fills out as it goes along, so a false result may come with some fields already set. The id,
// both cost tables and the time limit are required.
bool GetInitData_CollectSurprise::parseMachineReward(IDataObject* reward, CollectReward& out)
{
    if (!reward->isDictionary())
        return false;
    if (!reward->hasKey("id"))
        return refuse("collect_rewards.id");
    out.setRewardId(reward->tryGetInt32("id", 0));
    // A missing quantity is only warned about, and the reward keeps the trade number it was
    // constructed with.
    if (reward->hasKey("qty"))
        out.setTradeNum(reward->tryGetInt32("qty", 0));
    else
        log(Zentik::LogWarning, "Parse collect_machine: collect_rewards.qty missing");

    IDataObject* const premium = getDictionary(reward, "rc_cost");
    if (!premium)
        return refuse("collect_rewards.rc_cost");
    // The keys are trade numbers as text, the values prices: "2" with 15 adds a cost of 15 under
    // trade 2. The table of normal costs below is built the same way.
    for (const auto [trade, price] : DataMembers(premium))
        out.addRCCost(std::atoi(trade), price->tryGetInt32());
    IDataObject* const items = getDictionary(reward, "normal_cost");
    if (!items)
        return refuse("collect_rewards.normal_cost");
    for (const auto [trade, price] : DataMembers(items))
        out.addCollectItemCost(std::atoi(trade), price->tryGetInt32());
    if (!reward->hasKey("trade_time_limit"))
        return refuse("collect_rewards.trade_time_limit");
    out.setTradeTimeLimit(reward->tryGetInt32("trade_time_limit", 0));
    // The time of the trade may be absent and is then 0, whereas its limit above has to be there.
    out.setTradeTime(reward->tryGetInt32("trade_time", 0));
    return true;
}

/*
 * Reads the server's section on decorations into the controller. The old data is cleared first,
 * then come the settings with limits, rewards and display orders, then the state of each
 * decoration with its cleaners, and last the counter and the permissions to notify. Parts that are
 * missing or of the wrong type are mostly logged and skipped, so the rest still loads.
 */
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
CollectableDecorationController& decorations()
{
    return *controllers()->getCollectableDecorationManager();
}

void report(const char* text)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogWarning, LogCategory::CollectDecoration, text);
}

/// False, with a line in the log, for everything but a dictionary.
bool isThere(IDataObject* section, const char* complaint)
{
    const bool is = section && section->isDictionary();
    if (!is)
        report(complaint);
    return is;
}

// A missing value reads as 0 and so gets the fallback, as does a negative one: a limit_times of -3
// becomes 50.
int positiveOr(IDataObject& values, const char* key, int fallback)
{
    const int value = values.tryGetInt32(key, 0);
    return value < 1 ? fallback : value;
}

// A specialTimes of 0 marks the ordinary rewards; the special ones carry the number of collections
// they are meant for.
void readRewards(IDataObject* rewards, CollectableDecorationConfig& config, bool isCollect, int specialTimes)
{
    for (const auto [key, amount] : DataMembers(rewards))
        config.addCollectOrHelpReward(key, amount->tryGetInt32(), isCollect, specialTimes);
}

CollectableDecorationConfig readConfig(int itemId, IDataObject& rules)
{
    CollectableDecorationConfig config;
    config.setId(itemId);
    if (IDataObject* const clean = rules.getObject("clean");
        isThere(clean, "Parse collectabledecoraiton: help missing or incorrect"))
        readRewards(clean, config, false, 0);
    if (IDataObject* const collect = rules.getObject("collect");
        isThere(collect, "Parse collectabledecoraiton: collect missing or incorrect"))
        readRewards(collect, config, true, 0);

    // Special rewards are optional, so their absence isn't logged. It is stored as -1, which
    // differs from the 0 of a section that comes without pre_times.
    IDataObject* const special = rules.getObject("pre_times_collect");
    const bool hasSpecial = special && special->isDictionary();
    config.setSpRewardTimes(hasSpecial ? rules.tryGetInt32("pre_times", 0) : -1);
    if (hasSpecial)
        readRewards(special, config, true, config.getSpRewardTimes());
    return config;
}

// An entry is an item id or a text. Each one uses up a position, even if it is neither: for 501,
// "tree", 0, 502 the item 501 gets 0, the text 1 and the item 502 gets 3.
void readOrder(IDataObject* order, bool isMainFarm)
{
    int position = 0;
    for (IDataObject* const entry : DataElements(order))
    {
        const int itemId = entry->tryGetInt32();
        if (itemId > 0)
            decorations().addRewardOrder(isMainFarm, itemId, nullptr, position);
        else if (entry->isString())
            decorations().addRewardOrder(isMainFarm, 0, entry->getString(), position);
        ++position;
    }
}

// Being static, this hands the clearing to OnPlayerChange without any call from parse.
const OnPlayerChange forgetDecorations([] { decorations().clearDecorationData(); });
}

void GetInitData_CollectableDecoration::parse(IDataObject* section)
{
    // Returns before the clearing, so a bad section leaves the earlier data in place.
    if (!section || !section->isDictionary())
        return;
    decorations().clearDecorationData();
    parseSetting(section->getObject("setting"));
    parseData(section->getObject("data"));

    // Cleanings that the server hasn't heard of yet stay counted.
    constexpr int mostUnsaved = 10;
    // A lead of up to 10 over the server is kept. With 12 known, a 9 from the server changes
    // nothing, a 1 is taken because the lead would be 11, and so is a 15 because it is higher. The
    // initial -1 always gives way to a count of 0 or more.
    const int known = decorations().getCleanedTimes();
    const int cleaned = section->tryGetInt32("cleaned_times", 0);
    if (known < cleaned || known - cleaned > mostUnsaved)
        decorations().setCleanedTimes(cleaned);
    decorations().setBsendPush(section->tryGetBool("can_send_push"));
    decorations().setBsendfb(section->tryGetBool("can_send_fb"));
}

void GetInitData_CollectableDecoration::parseSetting(IDataObject* setting)
{
    if (!isThere(setting, "Parse CollectableDecoration: setting missing"))
        return;
    decorations().setLimitTimes(positiveOr(*setting, "limit_times", 50));
    decorations().setCloseFriendExp(positiveOr(*setting, "close_friend_exp", 10));
    // The place in the list stands for the friend level. Values are appended, so the list has to
    // be empty here or they would land at the wrong levels.
    for (IDataObject* const times : DataElements(setting->getObject("close_friend_clean_times")))
        decorations().getBuddyCleanTimesList().push_back(times->tryGetInt32());

    IDataObject* const kinds = setting->getObject("decorations");
    // Without the decorations the two warehouse orders below aren't read either.
    if (!isThere(kinds, "Parse collectabledecoraiton: setting decorations missing or incorrect"))
        return;
    for (const auto [key, rules] : DataMembers(kinds))
    {
        const int itemId = std::atoi(key);
        decorations().addRewardConfig(itemId, readConfig(itemId, *rules));
    }
    readOrder(setting->getObject("qm_warehouse_order"), true);
    readOrder(setting->getObject("sf_warehouse_order"), false);
}

void GetInitData_CollectableDecoration::parseData(IDataObject* data)
{
    if (!isThere(data, "Parse CollectableDecoration: data missing"))
        return;
    for (const auto [key, state] : DataMembers(data))
    {
        // Belongs to the controller once handed over, so it is filled first and not deleted here.
        // The key is passed on as text, since its ending can name the second farm.
        auto* const decoration = new CollectableDecorationData;
        parseDecorationData(state, *decoration);
        decorations().addMapDecorationDataForParse(key, decoration);
    }
}

// A missing history leaves its list empty, which reads as nobody having cleaned on that day.
void GetInitData_CollectableDecoration::parseDecorationData(IDataObject* state, CollectableDecorationData& out)
{
    if (IDataObject* const today = state->getObject("today");
        isThere(today, "Parse collectabledecoraiton: today missing or incorrect"))
        parseCleanHistoryData(today, out.todayCleaners);
    if (IDataObject* const yesterday = state->getObject("yesterday");
        isThere(yesterday, "Parse collectabledecoraiton: today missing or incorrect"))
        parseCleanHistoryData(yesterday, out.yesterdayCleaners);

    IDataObject* const canCollect = state->getObject("can_be_collected");
    // The type is checked so that a missing flag shows up in the log; the decoration then keeps
    // its initial false and can't be collected.
    if (canCollect && canCollect->isBool())
        out.setCanCollected(canCollect->tryGetBool());
    else
        report("Parse collectabledecoraiton: iscollected missing or incorrect");
    out.setCleanable(state->tryGetBool("can_be_cleaned"));
    out.setSpCollectTimes(state->tryGetInt32("special_collect_times", 0));
}

void GetInitData_CollectableDecoration::parseCleanHistoryData(IDataObject* history, std::vector<std::string>& out)
{
    for (const auto [uid, player] : DataMembers(history))
    {
        // The order matters, as the first entry of yesterday's list is the one named as the
        // cleaner. Only the id is stored with the decoration; the details go to the controller,
        // under that id.
        out.emplace_back(uid);
        // A player can be given as a plain text, which is the name alone. The picture is then
        // empty, and level, avatar and frame are 0.
        decorations().updateCleanDecoPlayerData(
            uid, player->isString() ? CleanDecorationPlayerData(uid, player->getString(), "", 0, 0, 0)
                                    : CleanDecorationPlayerData(
                                          uid, player->getString("username", ""), player->getString("pic", ""),
                                          player->tryGetInt32("level", 0), player->tryGetInt32("avatar_selected", 0),
                                          player->tryGetInt32("avatar_frame_selected", 0)));
    }
}

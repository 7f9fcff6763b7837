/*
 * Reads the online gifts out of the player's initial data and hands them to the controller. The
 * steps are read first, then the repeat flag, then the marks for steps already taken, and last the
 * step that was running, because each later part relies on the earlier ones. Everything goes into
 * a local object that reaches the controller only if the whole parse succeeds. The countdown isn't
 * started here.
 */
#include "Game/Daily/OnlineGifts/GetInitData_OnlineGiftPackage.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;
using Zentik::isDictionary;

namespace
{
constexpr const char* configMissing = "parseOnlineGiftPackageData: the OnlineGiftPackageConfig missing!";

/// Always false, for the caller to hand on.
bool fail(const char* message)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::UserData, message);
    return false;
}

bool isInteger(IDataObject* object)
{
    return object && object->isInt64();
}

// The caller checks with isInteger first; null would crash here.
int toInt(IDataObject* integer)
{
    return static_cast<int>(integer->getInt64(0));
}

// Drops the gifts, the countdown and the script handler, so that the next player doesn't inherit
// them.
const OnPlayerChange forgetGifts([] { COnlineGiftPackageController::purgeInstance(); });
}

void GetInitData_OnlineGiftPackage::parse(IDataObject* section)
{
    // Only logs: the parse below makes the same test, returns false, and the controller keeps what
    // it had.
    if (!isDictionary(section))
        fail("parseOnlineGiftPackage: invalid dict");
    COnlineGiftPackageData data;
    if (parseOnlineGiftPackageData(section, data))
        COnlineGiftPackageController::getInstance()->setOnlineGiftPackageData(data);
}

bool GetInitData_OnlineGiftPackage::parseOnlineGiftPackageData(IDataObject* data, COnlineGiftPackageData& out)
{
    if (!isDictionary(data))
        return fail("parseOnlineGiftPackageData: data missing!");
    IDataObject* const steps = data->getObject("config");
    if (!isDictionary(steps))
        return fail(configMissing);
    for (const auto [id, config] : DataMembers(steps))
    {
        COnlineGiftPackageConfig step;
        // The key is the id: "3" gives 3, while a key that doesn't start with a number gives 0.
        // Only positive ids pass, as 0 means no step. A bad step is skipped without losing the
        // others.
        step.setId(std::atoi(id));
        if (step.getId() > 0 && parseOnlineGiftPackageConfig(config, step))
            out.addOnlineGiftPackageConfig(step);
    }

    if (!data->hasKey("onlinegiftpackage_last_repeat"))
        return false;
    // Must be set before init below, which accepts a taken last step only if it repeats.
    out.setLastRepeated(data->tryGetBool("onlinegiftpackage_last_repeat"));

    // The steps that are taken. The server says false for none.
    IDataObject* const taken = data->getObject("data");
    if (!taken)
        return fail(configMissing);
    if (!taken->isArray() && !taken->isBool())
        return false;
    // Marks only steps that were added above; unknown ids are ignored by setHasGotReward.
    for (IDataObject* const step : DataElements(taken))
        if (IDataObject* const number = step->getObject("step_num"); isInteger(number))
            out.setHasGotReward(toInt(number), true);

    IDataObject* const status = data->getObject("status");
    const int current = status ? status->tryGetInt32("stepid", 0) : 0;
    // A saved step 2 with 40 seconds goes on from 40. Without a status the id is 0, which no step
    // has, so the first step not taken becomes current and can be claimed at once; the same
    // happens if the saved step can't go on.
    if (!out.init(current, status ? status->tryGetInt32("seconds", 0) : 0))
        out.init();
    return true;
}

bool GetInitData_OnlineGiftPackage::parseOnlineGiftPackageConfig(IDataObject* config, COnlineGiftPackageConfig& out)
{
    if (!isDictionary(config) || !config->hasKey("interval_time"))
        return fail(configMissing);
    IDataObject* const interval = config->getObject("interval_time");
    if (!isInteger(interval))
        return false;
    out.setIntervalTime(toInt(interval));

    constexpr int rewardCount = 2;
    IDataObject* const rewards = config->getObject("rewards");
    // Exactly two, to match the two places a step has for rewards.
    if (!isDictionary(rewards) || rewards->dictSize() != rewardCount)
        return fail(configMissing);
    int index = 0;
    for (const auto [item, count] : DataMembers(rewards))
    {
        if (!isInteger(count))
            return false;
        // The places are filled in the order the dictionary lists its items: the first gets index
        // 0, the second 1. If the second count is bad, the first reward is already in out, but the
        // caller then discards the step.
        out.setReward({.item = item, .count = toInt(count)}, index++);
    }
    return true;
}

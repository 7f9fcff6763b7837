/*
 * Fills the activity context from the initial data. Both public methods clear their part of the
 * context first and then hand over entries one at a time; an entry that fails a check is dropped
 * without stopping the rest. Timed activities are built in a local Activity: the type is settled
 * first, then the period, then the shared content, and last the fields that depend on the type.
 * Weekly stories take a shorter path of their own and are scheduled once all of them have been
 * added.
 */
#include "Game/Daily/Activities/GetInitData_Activity.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Activities/Activity.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Util/NearestInt.h"
#include "Library/Util/Text.h"

#include <string>
#include <string_view>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
// Each takes a value that is there, and leaves the field alone otherwise.

void read(IDataObject* data, const char* key, int& out)
{
    // The current value is passed as the fallback, so a missing key writes back what was there.
    out = data->tryGetInt32(key, out);
}

void read(IDataObject* data, const char* key, bool& out)
{
    if (data->hasKey(key))
        out = data->tryGetBool(key);
}

void read(IDataObject* data, const char* key, std::string& out)
{
    out = data->getString(key, out.c_str());
}

/// When and for whom the activity is. False when it has no beginning.
bool readPeriod(IDataObject* data, Activity& activity)
{
    read(data, "is_show_panel", activity.valid);
    // Only a start time that is present and below 1 rejects the activity. Without the key the
    // field keeps its default and reading goes on.
    if (data->hasKey("start_time"))
    {
        activity.startTime = nearestInt(data->tryGetInt64("start_time"));
        if (activity.startTime < 1)
            return false;
    }
    if (data->hasKey("end_time"))
        activity.endTime = nearestInt(data->tryGetInt64("end_time"));
    read(data, "min_level", activity.minLevel);
    read(data, "max_level", activity.maxLevel);
    return true;
}

void readContent(IDataObject* data, Activity& activity)
{
    read(data, "open_package_id", activity.openPackageId);
    read(data, "activity_name", activity.name);
    read(data, "rule", activity.rule);
    read(data, "icon", activity.iconName);
    read(data, "activity_taptips", activity.tapTip);
    read(data, "md5key", activity.md5);
    read(data, "big_image", activity.picture);
    read(data, "sort", activity.sort);
    read(data, "is_display_endtime", activity.showCountDown);
    // The same key drives both flags, so the countdown and the end time are switched together.
    read(data, "is_display_endtime", activity.showEndTime);
    // Unlike the fields above, these two are always overwritten: anything but exactly "yes", a
    // missing key included, gives false.
    activity.checkGardenUnlock = std::string_view(data->getString("garden_unlock", "")) == "yes";
    activity.checkIslandUnlock = std::string_view(data->getString("second_farm_unlock", "")) == "yes";
}

void readPaymentReward(IDataObject* data, Activity& activity)
{
    read(data, "paymentreward_id", activity.paymentRewardId);
    read(data, "is_rewarded", activity.rewarded);
    if (IDataObject* const config = data->getObject("config"))
    {
        read(config, "min_cash_num", activity.minCash);
        // Rewards are keyed by name, so a name that occurs twice keeps the later count.
        for (const auto [name, count] : DataMembers(config->getObject("rewards")))
            activity.rewards[name] = count->tryGetInt32();
    }
    read(data, "paid_amount", activity.paidAmount);
}

/// Where the activity leads.
void readTarget(IDataObject* data, Activity& activity)
{
    // The type must be set before this runs. Types not named here, such as kActivityNoDetail, have
    // no target and read nothing.
    switch (activity.type)
    {
    case kActivityGotoStore:
        return read(data, "item_id", activity.storeId);
    case kActivityPromotion:
        return read(data, "panel_id", activity.panelId);
    case kActivityWeibo:
    case kActivityOpenURL:
        return read(data, "hyperlink", activity.hyperlink);
    case kActivityGotoTask:
        read(data, "status", activity.status);
        // Several stories come in one string: "12:15:18" is split into 12, 15 and 18.
        return Zentik::stringSplit(data->getString("story_id", ""), ":", activity.storyIds);
    case kActivityPayGift:
        return readPaymentReward(data, activity);
    case kActivityOpenShopTab:
    case kActivtityOpenMysShopTab:
        return read(data, "tab_name", activity.tabName);
    case kActivityShowPetEquip:
        // Shares storeId with kActivityGotoStore, though it comes from another key, so its meaning
        // depends on the type.
        return read(data, "id", activity.storeId);
    default:
        return;
    }
}
}

void GetInitData_Activity::parse(IDataObject* section)
{
    CActivityContext* const activities = controllers()->getActivityContext();
    // Done before the null check, so a missing section leaves no activities from an earlier load
    // behind.
    activities->clearActivityData();
    if (!section)
        return;

    IDataObject* const list = Zentik::getMember(section->getObject("setting"), "system_activity");
    // The list is walked both by keyed members and by array elements, so the entries are reached
    // in either form.
    for (const auto [key, activity] : DataMembers(list))
        parseOneActivityContent(activity, kTagActivityGame);
    for (IDataObject* const activity : DataElements(list))
        parseOneActivityContent(activity, kTagActivityGame);

    IDataObject* const stories = section->getObject("weekly_story");
    // Without an array of stories the method ends here: the activities added above stay, and
    // nothing is scheduled.
    if (!stories || !stories->isArray())
        return;
    for (IDataObject* const story : DataElements(stories))
        parseWeeklyActivityContent(story, kTagActivityWeekly);
    activities->scheduleWeekly();
}

void GetInitData_Activity::parseOneActivityContent(IDataObject* data, ActivityKind kind)
{
    if (!data->isDictionary())
        return;
    Activity activity;
    read(data, "activity_detail", activity.detail);
    // An activity without detail gets kActivityNoDetail whatever its activity_type says, so it
    // can't be rejected as invalid. That is why activity_detail is read first.
    activity.type =
        activity.detail ? CActivityContext::getActivityType(data->getString("activity_type", "")) : kActivityNoDetail;
    if (activity.type == kActivityInvalid || !readPeriod(data, activity))
        return;
    readContent(data, activity);
    readTarget(data, activity);
    controllers()->getActivityContext()->addActivityContent(activity, kind);
}

void GetInitData_Activity::parseWeeklyActivityContent(IDataObject* data, ActivityKind kind)
{
    Activity activity;
    activity.type = kActivityWeekly;
    if (!data->isDictionary() || !readPeriod(data, activity))
        return;
    read(data, "npc", activity.npc);
    read(data, "is_rewarded", activity.rewarded);
    read(data, "status", activity.status);
    read(data, "story_id", activity.storyId);
    read(data, "checked_new", activity.seenNew);
    read(data, "checked_finish", activity.seenFinished);
    read(data, "checked_expire", activity.seenExpired);
    // A story that the task service doesn't know is dropped, before its progress is read.
    if (!CTaskService::instance()->getStoryData(activity.storyId))
        return;
    ParseHelper::fillStoryData(activity.storyProgress, data->getObject("progress"));
    controllers()->getActivityContext()->addActivityContent(activity, kind);
}

void GetInitData_Activity::parseFreeBonus(IDataObject* section)
{
    // Clears only the free bonuses; the timed activities are cleared in parse, so either can be
    // read again alone.
    controllers()->getActivityContext()->clearFreeBonusData();
    for (const auto [key, bonus] : DataMembers(section))
        parseOneFreeBonusData(bonus);
}

void GetInitData_Activity::parseOneFreeBonusData(IDataObject* data)
{
    const int type = CActivityContext::getFreeBonusType(data->getString("event", ""));
    // The type must be known and the name and both picture keys present, as the bonus panel uses
    // them all. A missing sort, in contrast, just counts as 0.
    if (type == FreeBonusTypeInvalid || !data->hasKey("name") || !data->hasKey("small_img") || !data->hasKey("big_img"))
        return;
    controllers()->getActivityContext()->addFreeBonusContent({.type = type,
                                                              .name = data->getString("name", ""),
                                                              .smallImage = data->getString("small_img", ""),
                                                              .bigImage = data->getString("big_img", ""),
                                                              .sort = data->tryGetInt32("sort", 0)});
}

/*
 * Holds the server's activities, weekly stories and free bonuses in display order and answers
 * which of them may be shown. Loading clears a kind and adds its entries one by one; the subset
 * that may be shown is worked out on demand and kept until entries are added or cleared, or a
 * caller asks for a refresh. Game events then feed progress and payments into the stored
 * activities and notify the scripts. The mailbox on the map is looked up for each use, as it may
 * not be there.
 */
#include "Game/Daily/Activities/CActivityContext.h"

#include "Engine/Base/Array.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/ActivityMailBox.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Library/Files/IFileManager.h"
#include "Library/Files/Path.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

namespace
{
constexpr const char* pictureFolder = "activity_page";

struct NamedType
{
    std::string_view name;
    int type;
};

// The search takes the first match, so a name must appear only once. kActivityWeekly has no name
// here, so it can't be reached through this table.
constexpr NamedType activityTypes[] = {{"open_store", kActivityGotoStore},
                                       {"open_discount_panel", kActivityPromotion},
                                       {"open_fishing", kActivityGoFishing},
                                       {"open_wheel", kActivityFortuneWheel},
                                       {"open_order_panel", kActivityOrder},
                                       {"open_wechat", kActivityWeixin},
                                       {"open_weibo", kActivityWeibo},
                                       {"open_hyperlink", kActivityOpenURL},
                                       {"open_mission_panel", kActivityGotoTask},
                                       {"open_payment_reward", kActivityPayGift},
                                       {"open_dining_table", kActivityDiningTable},
                                       {"open_invite_reward", kActivityInviteReward},
                                       {"open_gifting", kActivtyOpenGifting},
                                       {"open_store_tab", kActivityOpenShopTab},
                                       {"open_mys_store_tab", kActivtityOpenMysShopTab},
                                       {"open_null", kActivityBillBoard},
                                       {"open_guest_center", kActivityOpenHelipad},
                                       {"open_fitting_room", kActivityShowPetEquip},
                                       {"open_factory", kActivityOpenFactory},
                                       {"go_islandfarm", kActivityGoIsland},
                                       {"open_activity_house", kActivityOpenActivityHouse},
                                       {"open_vavuzu_exhibition", kActivityOpenExhibition},
                                       {"open_faq", kActivityOpenFAQ},
                                       {"open_system_message", kActivityOpenSystemMessage},
                                       {"open_community", kActivityOpenCommunity},
                                       {"recharge_event", kActivityOpenRecharge},
                                       {"open_riddle", kActivityOpenRiddle},
                                       {"open_painter", kActivityOpenPainter},
                                       {"open_adventure", kActivityOpenAdventure},
                                       {"open_resort", kActivityOpenResort},
                                       {"open_doll", kActivityOpenDoll},
                                       {"open_dragon", kActivityOpenDragon}};

constexpr NamedType bonusTypes[] = {{"dailybonus", FreeBonusTypeDailyBonus},
                                    {"calendar", FreeBonusTypeCalendar},
                                    {"wheel", FreeBonusTypeWheel},
                                    {"achievement", FreeBonusTypeAchievement},
                                    {"mysterystore", FreeBonusTypeMysteryStore},
                                    {"none", FreeBonusTypeNone}};

// Gives the type of the first entry whose name equals the text exactly, case included, or the
// caller's own value for unknown. Null is replaced before the comparison because a string_view
// can't be built from it.
template <size_t N> int findType(const NamedType (&types)[N], const char* text, int unknown)
{
    const std::string_view name = text ? text : "";
    for (const NamedType& type : types)
        if (type.name == name)
            return type.type;
    return unknown;
}

ActivityMailBox* getMailBox()
{
    return dynamic_cast<ActivityMailBox*>(CGameMapHelper::getArea(ActivityMailBox::itemId));
}

// Turns an index from outside into a pointer, or null when it is negative or past the end. The
// pointer leads into the list itself, so it is good only until the list changes.
template <class List> auto* elementAt(const List& list, int index)
{
    return index >= 0 && index < static_cast<int>(list.size()) ? &list[index] : nullptr;
}
}

CActivityContext::CActivityContext()
{
    // Purchases and story changes arrive through these signals. onActivityTaskProgress isn't
    // connected here and has to be called directly.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigPurchasedSuccessfully.connect(this, &CActivityContext::onPurchasedSuccessfully);
    events->sigTaskChanged.connect(this, &CActivityContext::onActivityTaskChanged);
}

CActivityContext::~CActivityContext()
{
    // Activities are reference counted and may outlive this object, so their timers have to be
    // stopped here too.
    clearActivityData();
}

// What the server says

void CActivityContext::clearActivityData()
{
    clearActivityData(kTagActivityGame);
    clearActivityData(kTagActivityWeekly);
}

// Drops one kind together with its available subset, so that no cached entry survives a reload.
// Timers are stopped first, while the list still leads to the activities.
void CActivityContext::clearActivityData(ActivityKind kind)
{
    // A script may still hold one of them.
    for (const auto& activity : m_activities[kind])
        activity->stopTimers();
    m_activities[kind].clear();
    m_availableActivities[kind].clear();
    // The next picture lookup checks the folder on disk again.
    m_folderReady = false;
}

// Inserts before the first entry that sorts later, which keeps the list ordered without a separate
// sort. System activities go by sort, weekly stories by startTime, both ascending. Equal keys keep
// their order of arrival: with sorts 1, 2, 3 present, another 2 lands between 2 and 3.
void CActivityContext::addActivityContent(const Activity& activity, ActivityKind kind)
{
    const auto isLater = [&](const Activity& first, const Activity& second)
    {
        return kind == kTagActivityGame     ? first.sort > second.sort
               : kind == kTagActivityWeekly ? first.startTime > second.startTime
                                            : false;
    };
    Activities& list = m_activities[kind];
    const auto place =
        std::find_if(list.begin(), list.end(), [&](const auto& other) { return isLater(*other, activity); });
    // The list takes over the reference that the new object starts with, so no extra release is
    // needed.
    list.insert(place, engine::Ref<Activity>::adopt(new Activity(activity)));
    // An empty subset makes getAvailable work it out again, now with the new entry.
    m_availableActivities[kind].clear();
}

void CActivityContext::scheduleWeekly()
{
    for (const auto& story : m_activities[kTagActivityWeekly])
        story->scheduleSyncStatus();
}

void CActivityContext::clearFreeBonusData()
{
    m_freeBonuses.clear();
}

void CActivityContext::addFreeBonusContent(const FreeBonus& bonus)
{
    // Only a greater sort counts as later, so bonuses with the same sort stay in the order they
    // were added.
    const auto place = std::find_if(m_freeBonuses.begin(), m_freeBonuses.end(),
                                    [&](const FreeBonus& other) { return other.sort > bonus.sort; });
    m_freeBonuses.insert(place, bonus);
}

int CActivityContext::getActivityType(const char* text)
{
    return findType(activityTypes, text, kActivityInvalid);
}

int CActivityContext::getFreeBonusType(const char* text)
{
    return findType(bonusTypes, text, FreeBonusTypeInvalid);
}

// Which there are

int CActivityContext::getActivityCount(ActivityKind kind)
{
    return static_cast<int>(m_activities[kind].size());
}

Activity* CActivityContext::getActivity(int index, ActivityKind kind)
{
    const auto* const activity = elementAt(m_activities[kind], index);
    return activity ? activity->get() : nullptr;
}

Activity* CActivityContext::getActivity(const char* md5)
{
    // An empty md5 must not be searched for, as it would match the first activity that has none.
    if (!md5 || !*md5)
        return nullptr;
    for (const auto& [kind, list] : m_activities)
        for (const auto& activity : list)
            if (activity->md5 == md5)
                return activity.get();
    return nullptr;
}

CActivityContext::Activities& CActivityContext::updateAvailable(ActivityKind kind)
{
    // A script that is asked may load anew.
    const Activities all = m_activities[kind];
    // Filled apart and stored only at the end. The stored subset may be cleared while an activity
    // is being asked, and that must not disturb this loop.
    Activities available;
    for (const auto& activity : all)
        if (activity->isActivityAvailable())
            available.push_back(activity);
    // Callers get a reference to the stored subset, not a copy, so the next update of the same
    // kind changes what they see.
    return m_availableActivities[kind] = std::move(available);
}

// Gives the stored subset without asking the activities again, so one that has since become
// unavailable stays in it until the next update. An empty subset counts as not worked out yet;
// while nothing is available, each call therefore asks all of them anew.
CActivityContext::Activities& CActivityContext::getAvailable(ActivityKind kind)
{
    Activities& available = m_availableActivities[kind];
    return available.empty() ? updateAvailable(kind) : available;
}

engine::Array* CActivityContext::getAvailableActivities(ActivityKind kind)
{
    engine::Array* const result = engine::Array::create();
    // This also replaces the stored subset, so the positions in the array match the indexes that
    // getAvailableActivity takes afterwards.
    for (const auto& activity : updateAvailable(kind))
        result->addObject(activity.get());
    return result;
}

int CActivityContext::getAvailableActivityCount(ActivityKind kind, bool refresh)
{
    // Without refresh the count may come from the stored subset, which is cheaper but can be out
    // of date.
    return static_cast<int>((refresh ? updateAvailable(kind) : getAvailable(kind)).size());
}

Activity* CActivityContext::getAvailableActivity(int index, ActivityKind kind)
{
    const auto* const activity = elementAt(getAvailable(kind), index);
    return activity ? activity->get() : nullptr;
}

// The index counts within the available subset. It belongs with getAvailableActivity; getActivity
// counts over all entries and could return a different one. With three available and only the last
// valid, the result is 2.
int CActivityContext::getFirstValidActivityIndex(ActivityKind kind)
{
    const Activities& available = getAvailable(kind);
    const auto found =
        std::find_if(available.begin(), available.end(), [](const auto& activity) { return activity->isValid(); });
    return found == available.end() ? -1 : static_cast<int>(found - available.begin());
}

bool CActivityContext::isWeeklyHasReward()
{
    const Activities& stories = getAvailable(kTagActivityWeekly);
    // A story counts once it is finished, until its reward is taken.
    return std::any_of(stories.begin(), stories.end(),
                       [](const auto& story) { return story->isActivityFinished() && !story->isRewarded(); });
}

bool CActivityContext::isWeeklyHasNew()
{
    const Activities& stories = getAvailable(kTagActivityWeekly);
    // Only active stories count as new, and only while getCheckNew is false.
    return std::any_of(stories.begin(), stories.end(),
                       [](const auto& story) { return story->isActivityActive() && !story->getCheckNew(); });
}

bool CActivityContext::hasActiveActivity()
{
    for (const ActivityKind kind : {kTagActivityGame, kTagActivityWeekly})
        for (const auto& activity : getAvailable(kind))
            if (activity->isActivityActive())
                return true;
    return false;
}

const FreeBonus* CActivityContext::getFreeBonusEvent(int index) const
{
    return elementAt(m_freeBonuses, index);
}

// Pictures

std::string CActivityContext::getActivityResourceFolder()
{
    const std::string folder = QMUtils::getResourcePath() + "/" + pictureFolder;
    Zentik::IFileManager* const files = getApp()->getFileManager();
    // Once the folder is known, the disk isn't asked again until the activities are cleared. If it
    // can't be created, the flag stays false and the next call tries again.
    if (!m_folderReady && !files->fileExistsAtPath(folder.c_str()) && !files->createDirectoryAtPath(folder.c_str()))
        return {};
    m_folderReady = true;
    return folder;
}

std::string CActivityContext::getActivityPicPath(const char* name)
{
    // The name comes from the server and must stay in the folder.
    if (!name || !*name || Zentik::isAbsolutePath(name) || Zentik::depthBelow(name) < 1)
        return {};
    const std::string folder = getActivityResourceFolder();
    if (folder.empty())
        return {};
    const std::string path = folder + "/" + name;
    // A file already in the folder wins, and the resource manager is asked only when there is
    // none.
    if (getApp()->getFileManager()->fileExistsAtPath(path.c_str()))
        return path;
    // The resource manager gets a relative path: for a.png it is activity_page/a.png.
    const std::string resource = std::string(pictureFolder) + "/" + name;
    const char* const loaded = getApp()->getResourceManager()->loadResourceForActivity(resource.c_str());
    // Null is replaced because a std::string can't be built from it.
    return loaded ? loaded : "";
}

// The mailbox on the farm

void CActivityContext::refreshActivityUI()
{
    // The script's panel is refreshed even when there is no mailbox on the map.
    if (ActivityMailBox* const box = getMailBox())
        box->checkStatus();
    CLuaHelper::executeGlobalFunction("activity/controller.lua", "refreshActivityLayer");
}

void CActivityContext::showActivityBoxBubble(bool show)
{
    if (ActivityMailBox* const box = getMailBox())
        show ? box->showBubble() : box->hideBubble();
}

void CActivityContext::showActivityBoxBunny(bool show)
{
    if (ActivityMailBox* const box = getMailBox())
        show ? box->showBunny() : box->hideBunny();
}

bool CActivityContext::isBunnyAvailable()
{
    return CGameMapHelper::isMapObjAvailable(ActivityMailBox::itemId);
}

// What happens in the game

void CActivityContext::onActivityTaskProgress(const QMEvent& event)
{
    // A handler may load the activities anew.
    const Activities stories = m_activities[kTagActivityWeekly];
    for (const auto& story : stories)
    {
        // A story must be both started by the player's side of the data and still active;
        // otherwise the event leaves its progress alone.
        if (story->getType() != kActivityWeekly || !story->isActivityStarted() || !story->isActivityActive())
            continue;
        const TaskData* const task = CTaskService::instance()->getStoryData(story->getStoryId());
        // Weekly stories progress by their first subtask only, the same one that startWeekly leads
        // to.
        SubTaskData* const first = task ? task->getSubTaskData(0) : nullptr;
        if (!first)
            continue;
        // The handler is built on the activity's own story data, so progress is kept there and not
        // in the shared TaskData.
        CStoryDataSubTaskProgressHandler progress(story->getStoryData());
        if (CTaskService::instance()->getListener()->updateSubTaskProgress(&progress, first, event))
            showActivityBoxBubble(true);
        // Runs for each story that gets this far, even when the listener reported nothing for it.
        getApp()->getLuaService()->executeOnActivityProgress();
    }
}

void CActivityContext::onActivityTaskChanged(const std::vector<int>& finished, const std::vector<int>& started)
{
    const auto isChanged = [&](const std::string& id)
    {
        // The signal carries numbers while activities keep their story ids as text: "12" is
        // compared as 12. Text that doesn't begin with a number becomes 0.
        const int story = std::atoi(id.c_str());
        return std::count(started.begin(), started.end(), story) || std::count(finished.begin(), finished.end(), story);
    };
    // Returns at the first activity with a changed story, so the script is told at most once per
    // signal, however many activities are concerned.
    for (const auto& [kind, list] : m_activities)
        for (const auto& activity : list)
            if (activity->type == kActivityGotoTask &&
                std::any_of(activity->storyIds.begin(), activity->storyIds.end(), isChanged))
                return getApp()->getLuaService()->executeOnActivityProgress();
}

void CActivityContext::onPurchasedSuccessfully(const std::string&, int, const std::string&, int itemId)
{
    // Items missing from the store data have no price to add.
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    for (const auto& [kind, list] : m_activities)
        for (const auto& activity : list)
            if (activity->type == kActivityPayGift)
                activity->paidAmount += item->getPrice();
}

#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Daily/Activities/Activity.h"

#include <map>
#include <string>
#include <vector>

struct QMEvent;

/// Tells system activities and weekly stories apart.
enum ActivityKind : int
{
    kTagActivityGame = 0,
    kTagActivityWeekly = 1
};

/// Where the start button of a free bonus leads.
enum FreeBonusType : int
{
    FreeBonusTypeInvalid = -1,
    FreeBonusTypeDailyBonus = 1,
    FreeBonusTypeCalendar = 2,
    FreeBonusTypeWheel = 3,
    FreeBonusTypeAchievement = 5,
    FreeBonusTypeMysteryStore = 6,
    FreeBonusTypeNone = 8 ///< there is no button
};

/// One entry of the bonus introduction panel.
struct FreeBonus
{
    int type = FreeBonusTypeInvalid;
    std::string name;
    std::string smallImage;
    std::string bigImage;
    int sort = 0;
};

/// Keeps the running activities and weekly stories, and starts them. Each load of the initial data replaces them all.
class CActivityContext : public engine::has_slots
{
public:
    CActivityContext();
    ~CActivityContext();

    // What the server says

    void clearActivityData();
    void clearActivityData(ActivityKind kind);
    /// Keeps a copy.
    void addActivityContent(const Activity& activity, ActivityKind kind);
    void scheduleWeekly();
    void clearFreeBonusData();
    void addFreeBonusContent(const FreeBonus& bonus);
    /// For an unknown text: kActivityInvalid.
    static int getActivityType(const char* text);
    static int getFreeBonusType(const char* text);

    // Which there are. Null for none.

    int getActivityCount(ActivityKind kind);
    Activity* getActivity(int index, ActivityKind kind);
    Activity* getActivity(const char* md5);
    /// Works out anew which may be shown.
    engine::Array* getAvailableActivities(ActivityKind kind);
    int getAvailableActivityCount(ActivityKind kind, bool refresh);
    Activity* getAvailableActivity(int index, ActivityKind kind);
    /// Among those that may be shown, or -1.
    int getFirstValidActivityIndex(ActivityKind kind);
    bool isWeeklyHasReward();
    bool isWeeklyHasNew();
    bool hasActiveActivity();
    int getFreeBonusEventCount() const { return static_cast<int>(m_freeBonuses.size()); }
    const FreeBonus* getFreeBonusEvent(int index) const;
    bool showActivityUIAtBegin() const { return false; }
    bool canShowGameActivityAtBegin() const { return false; }
    void getActivityTaskReward(Activity*) {}

    // Pictures. Empty without a folder, or while it is being fetched.

    std::string getActivityResourceFolder();
    std::string getActivityPicPath(const char* name);

    // The mailbox on the farm

    static void refreshActivityUI();
    static void showActivityBoxBubble(bool show);
    static void showActivityBoxBunny(bool show);
    static bool isBunnyAvailable();

    // What happens in the game

    void onActivityTaskProgress(const QMEvent& event);
    void onActivityTaskChanged(const std::vector<int>& finished, const std::vector<int>& started);
    void onPurchasedSuccessfully(const std::string& product, int amount, const std::string& currency, int itemId);

    // What the player chooses

    void goActivity(Activity* activity);
    /// One that may be shown, by older rules.
    void startActivity(int index, ActivityKind kind);
    void startWeekly(Activity* activity);
    void getPaymentReward(Activity* activity);
    void startFreeBonusEvent(int index);
    /// False when the panel didn't open.
    bool showActivityUI(bool flag);
    static void guideToBunny();
    void trackCraft(const char* storyId, bool);

private:
    using Activities = std::vector<engine::Ref<Activity>>;

    Activities& updateAvailable(ActivityKind kind);
    Activities& getAvailable(ActivityKind kind);

    std::map<ActivityKind, Activities> m_activities;
    std::map<ActivityKind, Activities> m_availableActivities; ///< among the above
    std::vector<FreeBonus> m_freeBonuses;
    bool m_folderReady = false;
};

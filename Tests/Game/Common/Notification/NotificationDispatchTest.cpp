/*
 * Sends reminders to a fake device and checks which ones arrive, and when. The fixture fixes the
 * clock, the time zone and the rules of the notification context. Tests speak in seconds of the
 * day, which the fixture turns into delays from its current time and back. Some reminders reach
 * the device at once, others wait in a queue until dispatch sends them. The destructor resets
 * context, queue and clock, so the next test starts afresh.
 */
#include "Game/Common/Notification/NotificationDispatch.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Device/ILocalNotificationCenter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Notification/NotificationSchedulers.h"
#include "Game/Objects/Reminders/MatureNotifications.h"
#include "Library/Global/CIocContainer.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace
{
constexpr int64_t midnight = 1600041600; // 2020-09-14 UTC

// Hours past 23 mean the next day: at(26) is 93600, two o'clock tomorrow.
constexpr int at(int hour, int minute = 0, int second = 0)
{
    return hour * 3600 + minute * 60 + second;
}

/// Notes what the device gets.
class Device : public Zentik::ILocalNotificationCenter
{
public:
    void cancelAllNotificactions() override {}
    void scheduleNotifcation(unsigned, const char*) override {}
    void scheduleNotifcationNew(unsigned delay, const char* text, const char* type) override
    {
        reminders.push_back(std::string(type) + " " + text + " " + std::to_string(delay));
    }

    std::vector<std::string> reminders;
};

/// Trees that are done after so many seconds, by item.
template <class Link> struct Trees : Link
{
    // Filling m_times directly stands in for real trees; this-> is needed because the base depends
    // on the template parameter.
    explicit Trees(const std::map<int, int>& times) { this->m_times = times; }
    std::string getNotificationText(int itemId) override { return "tree" + std::to_string(itemId); }
};
}

/// A device in Greenwich on a quiet day, with no rules for reminders yet.
class Notifications : public testing::Test
{
protected:
    Notifications()
    {
        // With this zone the seconds since midnight UTC are also the local time of day. tzset has
        // to follow, as it makes the C library read the variable again.
        setenv("TZ", "UTC0", 1);
        tzset();
        services->getIocContainer()->registerInstance<Zentik::ILocalNotificationCenter>(device);
        services->getLocalNotificationCenter(); // from now on they own it
        context.clear();
        context.setNotifProtectTimeStart(-1);
        context.setNotifProtectTimeEnd(-1);
        setTime(0);
    }
    ~Notifications() override
    {
        context.clear();
        context.setNotifInterval(0);
        getNotificationQueue().clear();
        engine::Clock::set(0);
        unsetenv("TZ");
        tzset();
    }

    void setTime(int secondOfDay)
    {
        now = secondOfDay;
        engine::Clock::set((midnight + now) * 1000000);
    }
    void setQuietHours(int start, int end)
    {
        // The context counts in minutes, so 22 becomes 1320. The edges are rebuilt once both
        // values are set.
        context.setNotifProtectTimeStart(start * 60);
        context.setNotifProtectTimeEnd(end * 60);
        context.updateTimeEdgeVec();
    }
    /// When a reminder due at that time of the day comes, as a time of the day.
    int whenSent(int due)
    {
        bool moved = false;
        return context.getActualSendTime(due - now, NotificationTypeCrops, moved) + now;
    }
    void remind(int due, const char* text = "text", NOTIFICATION_TYPE type = NotificationTypeCrops)
    {
        CNotificationCenter::scheduleNotificationOrEnqueue(due - now, text, type);
    }
    std::vector<std::string> dispatch()
    {
        sendInQueueNotification();
        return std::exchange(device->reminders, {});
    }

    const GameServices services;
    Device* const device = new Device;
    CNotificationContext& context = *controllers()->getNotificationContext();
    int now = 0;
};
using Reminders = std::vector<std::string>;

TEST_F(Notifications, ComeAtTheirMinuteAndNotInQuietHours)
{
    constexpr int tomorrow = at(24);
    setTime(at(6));
    EXPECT_EQ(whenSent(at(7, 10, 30)), at(7, 10, 30));

    NotifSetting setting;
    // In minutes: 540 is nine o'clock. A reminder due at 7:10:30 waits until then, and one due at
    // 20:15 has missed it and waits for the next morning.
    setting.m_nReminderTime = 9 * 60;
    context.addNotificationSetting(NotificationTypeCrops, setting);
    EXPECT_EQ(whenSent(at(7, 10, 30)), at(9));
    EXPECT_EQ(whenSent(at(20, 15)), tomorrow + at(9));
    context.addNotificationSetting(NotificationTypeCrops, {});

    setQuietHours(22, 8);
    EXPECT_EQ(whenSent(at(23, 30, 20)), tomorrow + at(8));
    // The closing minute still counts as quiet: 8:00:40 goes back to 8:00:00, while 8:01:05 keeps
    // its seconds.
    EXPECT_EQ(whenSent(tomorrow + at(8, 0, 40)), tomorrow + at(8));
    EXPECT_EQ(whenSent(tomorrow + at(8, 1, 5)), tomorrow + at(8, 1, 5));
}

TEST_F(Notifications, AreNeverDueInThePast)
{
    setTime(at(8, 0, 30));
    setQuietHours(22, 8);
    // 8:00:40 is moved back to 8:00:00, which is 30 seconds ago. Instead of a delay of -30 the
    // device gets 1.
    remind(at(8, 0, 40), "ripe");
    EXPECT_EQ(device->reminders, Reminders{"1 ripe 1"});
}

TEST_F(Notifications, DivideTheDay)
{
    // In minutes: noon to one. The second policy has no length and must not split the period from
    // 8 to 12.
    context.addPolicy(720, 780);
    context.addPolicy(600, 600);
    setQuietHours(22, 8);
    // Quiet hours cross midnight, so their end is counted on from the day they began: 23 and 26
    // both lie in 22 to 32. A moment on an edge belongs to the period that starts there, as 32
    // shows.
    const struct
    {
        int moment;
        int start;
        int end;
        NOTIF_POLICY kind;
    } cases[] = {{at(10, 0, 20), at(8), at(12), NotifPolicyFree}, {at(12, 30), at(12), at(13), NotifPolicyControl},
                 {at(15), at(13), at(22), NotifPolicyFree},       {at(23), at(22), at(32), NotifPolicyProtect},
                 {at(26), at(22), at(32), NotifPolicyProtect},    {at(32), at(32), at(36), NotifPolicyFree}};
    for (const auto& expected : cases)
    {
        int start = 0;
        int end = 0;
        NOTIF_POLICY kind;
        context.getPeriod(expected.moment, start, end, kind);
        EXPECT_EQ(start, expected.start) << expected.moment;
        EXPECT_EQ(end, expected.end) << expected.moment;
        EXPECT_EQ(kind, expected.kind) << expected.moment;
    }
}

TEST_F(Notifications, ArePutOffToTheEndOfQuietHours)
{
    NotifSetting setting;
    // With this priority the reminders are collected for dispatch; in the test of the past,
    // without a setting, one went straight to the device.
    setting.m_nPriority = 1;
    context.addNotificationSetting(NotificationTypeCrops, setting);
    setQuietHours(22, 8);
    context.setNotifProtectRemainCount(1);
    setTime(at(20));
    const auto remindAllNight = [this]
    {
        remind(at(23), "first");
        remind(at(26), "second");
        remind(at(29), "third");
    };
    // All three would come at 8:00, twelve hours from 20:00. One may remain, and it is the last;
    // the others are dropped, not kept in the queue.
    remindAllNight();
    EXPECT_EQ(dispatch(), Reminders{"1 third " + std::to_string(at(12))});
    EXPECT_TRUE(getNotificationQueue().empty());

    remindAllNight();
    remind(at(24), "urgent", NotificationTypeLogout);
    EXPECT_EQ(dispatch(), Reminders{"0 urgent " + std::to_string(at(12))}) << "it takes the place of the others";
}

TEST_F(Notifications, LeaveTimeBetweenEachOther)
{
    NotifSetting setting;
    setting.m_nPriority = 1;
    context.addNotificationSetting(NotificationTypeCrops, setting);
    context.setNotifInterval(60);
    const auto remindThrice = [this]
    {
        remind(at(0, 10), "first");
        remind(at(0, 30), "second");
        remind(at(2), "third");
    };
    remindThrice();
    // The third is due 110 minutes after the first and is still held back. With an interval of 0
    // all three pass.
    EXPECT_EQ(dispatch(), Reminders{"1 first 600"});

    context.setNotifInterval(0);
    remindThrice();
    EXPECT_EQ(dispatch().size(), 3u);
}

TEST_F(Notifications, ComeInTheLastMinuteOfADayWithoutQuietHours)
{
    NotifSetting setting;
    setting.m_nPriority = 1;
    context.addNotificationSetting(NotificationTypeCrops, setting);
    // setQuietHours isn't used here, so the edges are rebuilt by hand. 23:59:30 lies in minute
    // 1439, the day's last.
    context.updateTimeEdgeVec();
    remind(at(23, 59, 30));
    EXPECT_EQ(dispatch().size(), 1u);
}

TEST_F(Notifications, KnowTheServersNames)
{
    EXPECT_EQ(CNotificationContext::getNotificationType("passport_avail"), NotificationTypePassport);
    EXPECT_EQ(CNotificationContext::getNotificationType("npc_passport_restored"), NotificationTypePassport);
    EXPECT_EQ(CNotificationContext::getNotificationType("resort_order_done"), NotificationTypeResortOrder);
    EXPECT_EQ(CNotificationContext::getNotificationType(""), NotificationTypeNone);
}

TEST_F(Notifications, CallThePlayerBackDayByDay)
{
    scheduleLoginNotification();
    EXPECT_EQ(std::exchange(device->reminders, {}), Reminders{"0 notific_logout_1_days 86400"});
    NotifSetting setting;
    // Three days give three reminders, the last after 3 * 86400 = 259200 seconds; without a
    // setting there was one.
    setting.m_nReminderDays = 3;
    context.addNotificationSetting(NotificationTypeLogout, setting);
    scheduleLoginNotification();
    EXPECT_EQ(device->reminders.size(), 3u);
    EXPECT_EQ(device->reminders.back(), "0 notific_logout_3_days 259200");
}

TEST_F(Notifications, OfTreesComeForAllAndForEachKindButTheLast)
{
    // The reminder for all trees comes with the slowest, at 2400, so tree 8 gets none of its own.
    // Tree 10 has no time left and gets none either.
    Trees<CTreeMatureNotification>({{7, 600}, {8, 2400}, {9, 1500}, {10, 0}}).doNotify();
    EXPECT_EQ(std::exchange(device->reminders, {}), (Reminders{"4 treesMature 2400", "3 tree7 600", "3 tree9 1500"}));

    NotifSetting off;
    off.m_bEnable = false;
    context.addNotificationSetting(NotificationTypeAllTrees, off);
    context.addNotificationBlacklist(7);
    // Tree 7 is on the blacklist. Tree 8 is the last and stays silent, even though the reminder
    // for all is off.
    Trees<CTreeMatureNotification>({{7, 600}, {8, 700}}).doNotify();
    EXPECT_TRUE(device->reminders.empty());

    // Tree 4 is the last. Tree 2, two hours after tree 1, is left out as well, while tree 3, seven
    // hours after tree 1, comes.
    Trees<CWoodTreeMatureNotification>({{1, at(1)}, {2, at(3)}, {3, at(8)}, {4, at(9)}}).doNotify();
    EXPECT_EQ(device->reminders, (Reminders{"16 tree1 3600", "16 tree3 28800"}));
}

#include "Library/Threading/QMThreadPool.h"

#include "Library/Threading/QMCondition.h"
#include "Library/Threading/QMMutex.h"
#include "Library/Threading/QMRunnable.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <functional>
#include <future>
#include <memory>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

using namespace Zentik;

namespace
{
std::atomic<int> alive{0};

class Task : public QMRunnable
{
public:
    Task(int priority, std::function<void()> work) : QMRunnable(priority), m_work(std::move(work)) { ++alive; }
    ~Task() override { --alive; }
    void Run() override
    {
        m_work();
        delete this;
    }

private:
    std::function<void()> m_work;
};

bool add(int priority, std::function<void()> work, bool force = false, bool back = true)
{
    return QMThreadPool::AddTask(new Task(priority, std::move(work)), force, back);
}

/// Starts with the pool running and idle, and stops it at the end.
class QMThreadPoolTest : public testing::Test
{
protected:
    void SetUp() override { QMThreadPool::Start(); }
    void TearDown() override
    {
        QMThreadPool::Stop();
        EXPECT_EQ(alive, 0);
    }

    /// Keeps the one worker of class 2 busy until release().
    void occupy()
    {
        std::promise<void> running;
        add(2,
            [&running, gate = m_gate.get_future().share()]
            {
                running.set_value();
                gate.wait();
            });
        running.get_future().wait();
    }
    void release() { m_gate.set_value(); }

    /// Waits for all that class 2 has to do.
    static void finish()
    {
        std::promise<void> done;
        add(
            2, [&done] { done.set_value(); }, true);
        done.get_future().wait();
    }

private:
    std::promise<void> m_gate;
};
}

TEST_F(QMThreadPoolTest, RunsEachTaskOnce)
{
    constexpr int tasks = 100'000;
    std::vector<std::atomic<int>> runs(tasks);
    std::vector<std::thread> feeders;
    for (int priority = 1; priority <= 4; ++priority)
        feeders.emplace_back(
            [&runs, priority]
            {
                for (int i = priority - 1; i < tasks; i += 4)
                    add(
                        priority, [&runs, i] { ++runs[i]; }, true);
            });
    for (std::thread& feeder : feeders)
        feeder.join();
    while (alive)
        std::this_thread::yield();
    EXPECT_EQ(std::count(runs.begin(), runs.end(), 1), tasks);
}

TEST_F(QMThreadPoolTest, RefusesWhatDoesNotFit)
{
    occupy();
    int accepted = 0;
    while (add(2, [] {}))
        ++accepted;
    EXPECT_EQ(accepted, 512);
    EXPECT_EQ(QMThreadPool::GetTaskCount(2), 512u);
    EXPECT_EQ(QMThreadPool::GetBusyCount(), 1u) << "the others wait for its worker";
    EXPECT_TRUE(add(
        2, [] {}, true));
    for (const int priority : {0, 5, -1})
        EXPECT_FALSE(add(
            priority, [] {}, true));
    EXPECT_FALSE(QMThreadPool::AddTask(nullptr));
    EXPECT_EQ(alive, 514);
    release();
    finish();
}

TEST_F(QMThreadPoolTest, KeepsTheOrderAndSurvivesExceptions)
{
    occupy();
    std::string order;
    add(2, [&order] { order += 'b'; });
    add(2, [] { throw std::runtime_error("broken task"); });
    add(2, [&order] { order += 'c'; });
    add(
        2, [&order] { order += 'a'; }, false, false);
    release();
    finish();
    EXPECT_EQ(order, "abc");
}

TEST_F(QMThreadPoolTest, StopsAfterTheRunningTask)
{
    occupy();
    std::atomic<bool> ran{false};
    add(2, [&ran] { ran = true; });
    std::thread later(
        [this]
        {
            while (!QMThreadPool::isStopped())
                std::this_thread::yield();
            release();
        });
    QMThreadPool::Stop();
    later.join();

    EXPECT_FALSE(ran);
    EXPECT_EQ(QMThreadPool::GetTaskCount(2), 1u);
    EXPECT_FALSE(add(
        2, [] {}, true));
    EXPECT_EQ(QMThreadPool::FetchTask(2), nullptr);

    QMThreadPool::Start();
    finish();
    EXPECT_TRUE(ran);
}

TEST(QMCondition, WaitsForANoticeOrItsTime)
{
    QMMutex mutex;
    auto condition = std::make_unique<QMCondition>();
    {
        const QMMutexKeeper keeper(mutex);
        EXPECT_FALSE(mutex.TryLock());
        // The clock that it waits by, which someone may set meanwhile.
        const auto start = std::chrono::system_clock::now();
        EXPECT_FALSE(condition->TimeWait(mutex, 1));
        EXPECT_GE(std::chrono::system_clock::now() - start, std::chrono::milliseconds(900));
    }

    std::atomic<int> waiting{0};
    std::vector<std::thread> threads;
    for (const int seconds : {-1, 3600})
        threads.emplace_back(
            [&, seconds]
            {
                const QMMutexKeeper keeper(mutex);
                ++waiting;
                EXPECT_TRUE(condition->TimeWait(mutex, seconds));
            });
    while (waiting < 2)
        std::this_thread::yield();
    {
        const QMMutexKeeper keeper(mutex);
    }
    // Nobody may be stuck on a condition that goes away.
    condition.reset();
    for (std::thread& thread : threads)
        thread.join();
}

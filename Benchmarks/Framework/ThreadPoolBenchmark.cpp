/*
 * Measures what the thread pool itself costs, by tasks that only free themselves and count down a
 * shared number. The main thread adds them and yields until the number is zero.
 */
#include "Library/Threading/QMRunnable.h"
#include "Library/Threading/QMThreadPool.h"

#include <benchmark/benchmark.h>

#include <atomic>
#include <thread>

using namespace Zentik;

namespace
{
std::atomic<int> waiting{0};

class SmallTask : public QMRunnable
{
public:
    using QMRunnable::QMRunnable;
    void Run() override
    {
        // The counter is global, so it can still be reached after the task is gone.
        delete this;
        --waiting;
    }
};

/// From handing over the first task to the end of the last, on a class with 1, 2 and 4 workers.
void smallTasks(benchmark::State& state)
{
    QMThreadPool::Start();
    constexpr int tasks = 100'000;
    for (auto _ : state)
    {
        // Set before the first task is added, as workers start counting down at once.
        waiting = tasks;
        for (int i = 0; i < tasks; ++i)
            QMThreadPool::AddTask(new SmallTask(static_cast<int>(state.range(0))), true);
        while (waiting)
            std::this_thread::yield();
    }
    state.SetItemsProcessed(state.iterations() * tasks);
    QMThreadPool::Stop();
}
BENCHMARK(smallTasks)->ArgName("class")->Arg(2)->Arg(1)->Arg(3)->UseRealTime()->Unit(benchmark::kMillisecond);
}

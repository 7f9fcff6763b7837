#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"

#include <benchmark/benchmark.h>

#include <atomic>
#include <cstdlib>
#include <new>
#include <vector>

using namespace engine;

namespace
{
std::atomic<int64_t> allocations{0};
}

void* operator new(size_t size)
{
    allocations.fetch_add(1, std::memory_order_relaxed);
    if (void* const memory = std::malloc(size))
        return memory;
    throw std::bad_alloc();
}

void operator delete(void* memory) noexcept
{
    std::free(memory);
}

void operator delete(void* memory, size_t) noexcept
{
    std::free(memory);
}

namespace
{
constexpr int crowd = 10'000;

struct Ticker : Object
{
    void tick(float) { ++ticks; }
    int ticks = 0;
};

/// Counts the allocations of the frames, after some to warm up.
template <class Frame> void measure(benchmark::State& state, Frame frame)
{
    for (int i = 0; i < 5; ++i)
        frame();
    const int64_t before = allocations;
    for (auto _ : state)
        frame();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
}

void timers(benchmark::State& state)
{
    Director* const director = Director::instance();
    std::vector<Ref<Ticker>> tickers;
    for (int i = 0; i < crowd; ++i)
    {
        tickers.push_back(Ref<Ticker>::adopt(new Ticker));
        director->getScheduler()->schedule({tickers.back().get(), &Ticker::tick}, static_cast<float>(state.range(0)));
    }
    measure(state, [&] { director->updateScene(1 / 60.f); });
    for (const auto& ticker : tickers)
        director->getScheduler()->unscheduleAll(ticker.get());
}
BENCHMARK(timers)->ArgName("interval")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void actions(benchmark::State& state)
{
    Director* const director = Director::instance();
    director->replaceScene(Scene::create());
    for (int i = 0; i < crowd; ++i)
    {
        Node* const node = Node::create();
        node->runAction(
            RepeatForever::create(Sequence::create({MoveBy::create(0.5f, {0, 10}), MoveBy::create(0.5f, {0, -10})})));
        director->getRunningScene()->addChild(node);
    }
    director->drawFrame();
    measure(state, [&] { director->updateScene(1 / 60.f); });
    director->replaceScene(nullptr);
    director->drawFrame();
}
BENCHMARK(actions)->Unit(benchmark::kMicrosecond);

/// 2,000 objects of a few nodes each, and nothing happens.
void restingFrame(benchmark::State& state)
{
    Director* const director = Director::instance();
    director->replaceScene(Scene::create());
    for (int i = 0; i < 2000; ++i)
    {
        Node* const object = Node::create();
        director->getRunningScene()->addChild(object, i % 50);
        object->addChild(ColorNode::create(), -1);
        object->addChild(ColorNode::create());
    }
    measure(state, [&] { director->drawFrame(); });
    director->replaceScene(nullptr);
    director->drawFrame();
}
BENCHMARK(restingFrame)->Unit(benchmark::kMicrosecond);
}

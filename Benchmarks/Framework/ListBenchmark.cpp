/*
 * Measures frames of a list that scrolls without pause. The frame function starts a new scroll at
 * either end, moves the engine's clock on by a fixed step and draws. As the time is set and not
 * real, the list rolls equally far in each frame on a fast or slow machine.
 */
#include "Benchmarks/Allocations.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/UI/MList/MComplexItemRenderer.h"
#include "Framework/UI/MList/MComplexItemRendererFactory.h"
#include "Framework/UI/MList/MComplexList.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

using namespace engine;

namespace
{
struct Factory : MComplexItemRendererFactory
{
    Object* createObject(Object*) override { return MComplexItemRenderer::create(); }
};

/// Frames of a list that rolls by: no allocations, and no slower with more items.
void scrollingList(benchmark::State& state)
{
    constexpr float speed = 2000;        ///< points a second
    constexpr int64_t frameTime = 16667; ///< microseconds
    Director* const director = Director::instance();
    director->replaceScene(Scene::create());
    Node* const container = Node::create();
    container->setContentSize({400, 300});
    Node* const item = Node::create();
    item->setContentSize({100, 50});
    container->addChild(item, 0, 0);
    const Ref<Factory> factory = Ref<Factory>::adopt(new Factory);
    factory->init();
    const Ref<MList> list = MComplexList::createList(container, 1, factory);
    Array* const data = Array::create();
    for (int i = 0; i < state.range(0); ++i)
        data->addObject(Integer::create(i));
    list->setData(data);
    director->getRunningScene()->addChild(container);

    // From the first item to the last and back, again and again.
    const Point start = list->getContentOffset();
    int64_t now = Clock::now();
    const auto frame = [&]
    {
        // Both comparisons are exact, so a scroll has to end precisely on its goal for the next to
        // start. The y of start is negative, hence the sign: from -49,700 the way takes 24.85
        // seconds, about 1,491 frames.
        if (list->getContentOffset() == start)
            list->setContentOffsetInDuration({}, -start.y / speed);
        else if (list->getContentOffset() == Point())
            list->setContentOffsetInDuration(start, -start.y / speed);
        Clock::set(now += frameTime);
        director->drawFrame();
    };
    // A hundred frames are 1.67 seconds, in which the list rolls some 3,300 points, so that it is
    // well under way before allocations are counted.
    measureFrames(state, 100, frame);
    state.counters["renderers"] = list->getElements()->count();
    director->replaceScene(nullptr);
    director->drawFrame();
    // The clock is shared by the whole program and must not stay at the time made up here.
    Clock::set(0);
}
BENCHMARK(scrollingList)->ArgName("items")->Arg(1000)->Arg(10'000)->Unit(benchmark::kMicrosecond);
}

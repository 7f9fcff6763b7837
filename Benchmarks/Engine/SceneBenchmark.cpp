/*
 * Measures frames of a scene under three loads: ten thousand timers, ten thousand running actions,
 * and a farm of which a part may lie off the screen. Each benchmark fills the one shared Director,
 * passes a frame to measureFrames, and takes its own objects out again, so that they don't burden
 * the next. Timers and actions are timed through updateScene alone; the farm draws whole frames
 * and therefore needs a window, a GL context and a View first.
 */
#include "Benchmarks/Allocations.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Scene/View.h"
#include "Host/Window.h"

#include <vector>

using namespace engine;

namespace
{
constexpr int crowd = 10'000;
constexpr int firstFrames = 5; ///< to warm up
constexpr Size screen = {960, 640};

struct Ticker : Object
{
    void tick(float) { ++ticks; }
    int ticks = 0;
};

void timers(benchmark::State& state)
{
    Director* const director = Director::instance();
    std::vector<Ref<Ticker>> tickers;
    for (int i = 0; i < crowd; ++i)
    {
        tickers.push_back(Ref<Ticker>::adopt(new Ticker));
        // With steps of 1/60 s, an interval of 1 falls due about once in 60 frames, so that run
        // mostly measures timers that wait.
        director->getScheduler()->schedule({tickers.back().get(), &Ticker::tick}, static_cast<float>(state.range(0)));
    }
    measureFrames(state, firstFrames, [&] { director->updateScene(1 / 60.f); });
    // The Director outlives this function, so the timers must go before the vector drops its
    // references to their targets.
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
        // The two moves cancel out, 10 up and 10 down, so the nodes stay near their place however
        // many frames are run.
        node->runAction(
            RepeatForever::create(Sequence::create({MoveBy::create(0.5f, {0, 10}), MoveBy::create(0.5f, {0, -10})})));
        director->getRunningScene()->addChild(node);
    }
    director->drawFrame();
    measureFrames(state, firstFrames, [&] { director->updateScene(1 / 60.f); });
    director->replaceScene(nullptr);
    director->drawFrame();
}
BENCHMARK(actions)->Unit(benchmark::kMicrosecond);

/// An object of two pictures, left out of the frame where it lies beside the screen.
struct FarmObject : Node
{
    // Compares the position with the screen directly, which holds as long as the object is a child
    // of a scene that isn't moved itself.
    bool isOutOfBounds() override { return !Rect({}, screen).contains(getPosition()); }
};

/// Nothing happens. The time grows with the objects on the screen, not with those on the farm.
void restingFrame(benchmark::State& state)
{
    const std::unique_ptr<Window> window = Window::open("Benchmark", 960, 640, true);
    gl::contextCreated();
    View view;
    view.setFrameSize(screen);
    view.setDesignResolution(screen.width, screen.height, View::showAll);
    Director* const director = Director::instance();
    director->setView(&view);
    director->replaceScene(Scene::create());
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    texture->initWithPixels(std::vector<uint32_t>(16 * 16, ~0u).data(), PixelFormat::RGBA8888, 16, 16, {16, 16});
    for (int i = 0; i < state.range(0); ++i)
    {
        Node* const object = autoreleased(new FarmObject);
        const int column = i % static_cast<int>(screen.width);
        // The first state.range(1) objects stand at a height of 300, within the 640 of the screen,
        // the others at 3000, beyond it. With 2000 and 200, 1800 are out of bounds. The column
        // wraps at 960: object 1000 stands at 40.
        object->setPosition(static_cast<float>(column), i < state.range(1) ? 300.f : 3000.f);
        object->addChild(Sprite::create(texture), -1);
        object->addChild(Sprite::create(texture));
        director->getRunningScene()->addChild(object, i % 50);
    }
    measureFrames(state, firstFrames, [&] { director->drawFrame(); });
    state.counters["draw calls"] = g_uNumberOfDraws;
    director->replaceScene(nullptr);
    director->drawFrame();
    // The View is a local variable, so the Director must let go of it before this function
    // returns.
    director->setView(nullptr);
    gl::contextLost();
}
BENCHMARK(restingFrame)
    ->ArgNames({"farm", "screen"})
    ->Args({200, 200})
    ->Args({2000, 200})
    ->Args({2000, 2000})
    ->Unit(benchmark::kMicrosecond);
}

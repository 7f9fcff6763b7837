/*
 * Times frames of weather effects in a scene that is otherwise empty. Sky prepares the window, the
 * view, the scene and the pictures, and puts the shared state back when it goes; each benchmark
 * keeps one alive while it adds its layer to the running scene and draws. The weather is started
 * again whenever it is over, while the snow first gets 500 frames that aren't timed.
 */
#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Fx/Weather/WeatherLayer.h"
#include "Host/Window.h"
#include "Tests/Support/GameServices.h"

#include <benchmark/benchmark.h>

#include <vector>

using namespace engine;

namespace
{
constexpr Size screen = {1138, 640};

/// A scene that has nothing but weather, on a surface off screen. Its pixels aren't painted: that is the graphics
/// card's work.
class Sky
{
public:
    Sky()
    {
        // The window is a member and so already open here.
        gl::contextCreated();
        m_view.setFrameSize(screen);
        m_view.setDesignResolution(screen.width, screen.height, View::showAll);
        Director::instance()->setView(&m_view);
        Director::instance()->replaceScene(Scene::create());
        Renderer::setPainting(false);
        m_services->getGraphicsContext()->init();

        // One opaque white square of 32 by 32 pixels, with all bits set, stands for all the
        // pictures below. The frames share this texture, so no picture files are read.
        const auto picture = Ref<Texture>::adopt(new Texture);
        picture->initWithPixels(std::vector<uint32_t>(32 * 32, ~0u).data(), PixelFormat::RGBA8888, 32, 32, {32, 32});
        for (const char* const name :
             {"cloud3.png", "cloud4.png", "lightning1.png", "lightning2.png", "rain_ani0.png", "rain_ani1.png",
              "rain_ani2.png", "rain_ani3.png", "rain_ani4.png", "rain_ani5.png", "firework_cyan.png",
              "firework_yellow.png", "firework_purple.png", "snow_particle_point.png"})
            SpriteFrameCache::instance()->addFrame(SpriteFrame::create(picture, {0, 0, 32, 32}), name);
    }
    ~Sky()
    {
        // Painting is a setting of the renderer as a whole and would stay off for benchmarks that
        // run later in the same process.
        Renderer::setPainting(true);
        Director::instance()->replaceScene(nullptr);
        Director::instance()->drawFrame();
        SpriteFrameCache::instance()->removeAll();
        Director::instance()->setView(nullptr);
    }

    // Works on the running scene of the director, so a Sky has to exist.
    static void add(Node* weather) { Director::instance()->getRunningScene()->addChild(weather); }

private:
    // Opened first and closed last: the services and the view are destroyed before it.
    const std::unique_ptr<Window> m_window = Window::open("Benchmark", 1138, 640, true);
    const GameServices m_services;
    View m_view;
};

/// Under 1 ms of the main thread a frame, whatever the weather.
void drawWeather(benchmark::State& state, const char* type, const char* option)
{
    const Sky sky;
    WeatherLayer* const layer = autoreleased(new WeatherLayer);
    layer->init();
    // Stops the layer's own timers, so that the weather changes only through the calls in the loop
    // below.
    layer->unscheduleAll();
    Sky::add(layer);
    for (auto _ : state)
    {
        // An empty subtype is taken to mean that no weather is on. This starts it in the first
        // round and again after it has ended, so the rounds don't measure an empty sky.
        if (layer->getSubType().empty())
            layer->addWeatherNode(type, option);
        layer->updateWeather(0);
        Director::instance()->drawFrame();
    }
    state.counters["draw calls"] = g_uNumberOfDraws;
}
// The first name only labels the run; the two texts after it arrive as type and option.
BENCHMARK_CAPTURE(drawWeather, rain, "RainyDayV2", "instant_cloud")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(drawWeather, thunderstorm, "CloudyDay", "with_thunder,with_rain")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(drawWeather, fireworks, "FireworkDayV2", "")->Unit(benchmark::kMicrosecond);

void drawSnow(benchmark::State& state)
{
    const Sky sky;
    Sky::add(FxSnowLayer::create(0));
    // Lets the snow build up first; otherwise the early rounds, with fewer flakes, would lower the
    // average.
    for (int i = 0; i < 500; ++i)
        Director::instance()->drawFrame();
    for (auto _ : state)
        Director::instance()->drawFrame();
}
BENCHMARK(drawSnow)->Unit(benchmark::kMicrosecond);
}

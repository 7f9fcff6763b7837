#include "Engine/Base/Dictionary.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Game/Common/GlobalData.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Map/GameMap.h"
#include "Game/Map/LayerPanZoom.h"
#include "Game/Map/MapAreaBase.h"
#include "Game/Map/MapData.h"
#include "Host/Window.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/MapObjects.h"

#include <benchmark/benchmark.h>

#include <cmath>

using namespace engine;

namespace
{
constexpr int landSize = 120;
constexpr int busyFarm = 2000;
constexpr int benchId = 1000;
constexpr Size screen = {960, 640};

Texture* benchPicture()
{
    static Texture* const picture = []
    {
        auto* const fresh = new Texture;
        fresh->initWithPixels(std::vector<uint32_t>(64 * 64, ~0u).data(), PixelFormat::RGBA8888, 64, 64, {64, 64});
        return fresh;
    }();
    return picture;
}

/// A home farm full of benches in the middle of the land, on a surface off screen.
class Farm
{
public:
    explicit Farm(int64_t benches)
    {
        m_view.setFrameSize(screen);
        m_view.setDesignResolution(screen.width, screen.height, View::showAll);
        Director::instance()->setView(&m_view);
        Director::instance()->replaceScene(Scene::create());

        GlobalData* const data = GlobalData::instance();
        data->getStoreDict()->setObject(makeItem(bench), std::to_string(benchId));
        data->setCurrentMapSize({landSize, landSize});
        m_records.clearAll();
        const int columns = static_cast<int>(std::ceil(std::sqrt(benches)));
        const int corner = landSize / 2 - columns;
        for (int i = 0; i < benches; ++i)
            m_records.addObject(makeRecord(bench, corner + i % columns * 2, corner + i / columns * 2, i + 1));
    }
    ~Farm()
    {
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
        m_records.clearAll();
        Director::instance()->replaceScene(nullptr);
        Director::instance()->drawFrame();
        Director::instance()->setView(nullptr);
    }

    void build()
    {
        map = Ref<GameMap>::adopt(new GameMap(landSize, landSize, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        map->beginLoadMap();
        while (!map->isLoadCompleted())
            map->loadMapObject();
    }
    void show(float scale)
    {
        for (AreaBase* const object : map->getObjects())
            if (!object->m_baseSprite)
            {
                object->m_baseSprite = Sprite::create(benchPicture());
                object->addChild(object->m_baseSprite);
            }
        camera = LayerPanZoom::create();
        GameScene::sharedInstance()->setPanZoomLayer(camera);
        camera->addChild(map);
        camera->setScale(scale);
        Director::instance()->getRunningScene()->addChild(camera);
        MapAreaBase* const land = map->getMainMapArea();
        m_middle = camera->getPosition() + Point(screen.width / 2, screen.height / 2) -
                   land->convertToWorldSpace(land->convertToScreen(landSize / 2, landSize / 2));
        pan({});
        Director::instance()->drawFrame();
    }
    void pan(const Point& offset) { camera->setPosition(m_middle + offset); }

    Ref<GameMap> map;
    LayerPanZoom* camera = nullptr;

private:
    static constexpr MapItem bench{benchId, "decorations", 2, 2};

    const std::unique_ptr<Window> m_window = []
    {
        std::unique_ptr<Window> window = Window::open("Benchmark", 960, 640, true);
        gl::contextCreated();
        return window;
    }();
    const GameServices m_services;
    View m_view;
    MapData& m_records = *GlobalData::instance()->getMapData(SceneTypeDefault);
    Point m_middle;
};

/// Grows with the objects, no faster.
void buildFarm(benchmark::State& state)
{
    Farm farm(state.range());
    for (auto _ : state)
    {
        const AutoreleasePool pool;
        farm.build();
    }
    state.SetComplexityN(state.range());
}
BENCHMARK(buildFarm)->RangeMultiplier(2)->Range(450, 3600)->Complexity()->Unit(benchmark::kMillisecond);

/// Under 4 ms of the main thread. The nearer the camera, the less is on the screen, and the less time a frame takes.
void drawFarm(benchmark::State& state)
{
    Farm farm(busyFarm);
    farm.build();
    farm.show(static_cast<float>(state.range(0)) / 100);
    int frame = 0;
    for (auto _ : state)
    {
        if (state.range(1))
            farm.pan({static_cast<float>(++frame % 200), static_cast<float>(frame % 100)});
        Director::instance()->drawFrame();
    }
    state.counters["draw calls"] = g_uNumberOfDraws;
}
BENCHMARK(drawFarm)
    ->ArgNames({"zoom", "panning"})
    ->ArgsProduct({{70, 100, 300}, {0, 1}})
    ->Unit(benchmark::kMicrosecond);

/// Under 0.2 ms.
void pickObject(benchmark::State& state)
{
    Farm farm(busyFarm);
    farm.build();
    farm.show(static_cast<float>(state.range(0)) / 100);
    int tap = 0;
    int hits = 0;
    for (auto _ : state)
    {
        tap = (tap + 7919) % (960 * 640);
        hits += farm.map->getTouchedAreaBase(static_cast<float>(tap % 960), static_cast<float>(tap / 960), "", false) !=
                nullptr;
    }
    state.counters["hits"] = benchmark::Counter(hits, benchmark::Counter::kAvgIterations);
}
BENCHMARK(pickObject)->ArgName("zoom")->Arg(70)->Arg(100)->Arg(300)->Unit(benchmark::kMicrosecond);
}

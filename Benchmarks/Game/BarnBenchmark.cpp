#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Barn/BarnController.h"
#include "Game/Barn/StoreLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/FarmScene/SceneType.h"
#include "Host/Window.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <benchmark/benchmark.h>

#include <filesystem>

using namespace engine;

namespace
{
constexpr int firstProduct = 500000;
constexpr Size screen = {1280, 720};

/// A barn with so many kinds of goods, and the game's own pictures and layouts.
class FullBarn
{
public:
    explicit FullBarn(int64_t kinds)
    {
        const std::string folder = std::filesystem::temp_directory_path() / "meadowrun-benchmarks/";
        std::filesystem::create_directories(folder);
        Files::setRoots(CONTENT_FOLDER, folder);
        for (const char* const packaged : {"layouts", "images"})
            Files::addSearchPath(packaged);
        WebRecorder::install(*getApp());
        getApp()->getWebServiceProxy(); // from now on the recorder has an owner
        m_view.setFrameSize(screen);
        m_view.setDesignResolution(960, 640, View::showAll);
        Director::instance()->setView(&m_view);
        Director::instance()->replaceScene(Scene::create());
        getApp()->getTextureManager()->loadTextureSheet("general.plist");
        for (int i = 0; i < kinds; ++i)
        {
            const auto product = Ref<StoreData>::adopt(new StoreData);
            product->setId(firstProduct + i);
            product->setType("products");
            product->setName("Fruit " + std::to_string(i));
            product->setIntValue("sell_for", 5);
            GlobalData::instance()->getStoreDict()->setObject(product, std::to_string(product->getId()));
            controllers()->getBarnController()->addProductToStore(product->getId(), 1 + i % 40, SceneTypeDefault);
        }
        controllers()->getBarnController()->onEnter();
    }
    ~FullBarn()
    {
        Director::instance()->replaceScene(nullptr);
        Director::instance()->drawFrame();
        Director::instance()->setView(nullptr);
        controllers()->getBarnController()->clear();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

private:
    const std::unique_ptr<Window> m_window = []
    {
        std::unique_ptr<Window> window = Window::open("Benchmark", 1280, 720, true);
        gl::contextCreated();
        return window;
    }();
    const GameServices m_services;
    View m_view;
};

/// Under 50 ms with 1,000 kinds, its first frame included.
void openBarn(benchmark::State& state)
{
    const FullBarn barn(state.range(0));
    const auto open = []
    {
        StoreLayer* const window = StoreLayer::create(0, "", 0);
        if (window)
            Director::instance()->getRunningScene()->addChild(window);
        Director::instance()->drawFrame();
        return window;
    };
    const auto close = [](StoreLayer* window)
    {
        window->removeFromParent();
        Director::instance()->drawFrame();
    };
    StoreLayer* const first = open(); // reads the pictures
    if (!first)
        return state.SkipWithError("the barn doesn't open");
    state.counters["rows"] = first->numberOfCellsInTableView(nullptr);
    close(first);
    for (auto _ : state)
    {
        StoreLayer* const window = open();
        state.PauseTiming();
        close(window);
        state.ResumeTiming();
    }
}
BENCHMARK(openBarn)->Arg(10)->Arg(1000)->Unit(benchmark::kMillisecond);
}

#pragma once

#include "Engine/Files/Files.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Host/Window.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <benchmark/benchmark.h>

#include <filesystem>
#include <memory>

/// A screen for panels, with the game's own pictures and layouts and an empty scene. No server answers.
class GameScreen
{
public:
    GameScreen()
    {
        const std::string folder = std::filesystem::temp_directory_path() / "meadowrun-benchmarks/";
        std::filesystem::create_directories(folder);
        engine::Files::setRoots(CONTENT_FOLDER, folder);
        for (const char* const packaged : {"layouts", "images"})
            engine::Files::addSearchPath(packaged);
        WebRecorder::install(*getApp());
        m_view.setFrameSize({1280, 720});
        m_view.setDesignResolution(960, 640, engine::View::showAll);
        engine::Director::instance()->setView(&m_view);
        getApp()->getGraphicsContext()->init();
        engine::Director::instance()->replaceScene(engine::Scene::create());
        getApp()->getTextureManager()->loadTextureSheet("general.plist");
    }
    ~GameScreen()
    {
        engine::Director::instance()->replaceScene(nullptr);
        engine::Director::instance()->drawFrame();
        engine::Director::instance()->setView(nullptr);
    }

    /// With the first frame that shows it.
    static void show(engine::Node* panel)
    {
        engine::Director::instance()->getRunningScene()->addChild(panel);
        engine::Director::instance()->drawFrame();
    }
    static void remove(engine::Node* panel)
    {
        panel->removeFromParent();
        engine::Director::instance()->drawFrame();
    }

    /// Measures how long a panel takes until its first frame is drawn. `create` may answer null; `describe` gets the
    /// first one, which isn't measured, since it reads the pictures.
    template <class Create, class Describe>
    static void measureOpening(benchmark::State& state, const Create& create, const Describe& describe)
    {
        const auto open = [&]
        {
            auto* const panel = create();
            if (panel)
                show(panel);
            return panel;
        };
        auto* const first = open();
        if (!first)
            return state.SkipWithError("the panel doesn't open");
        describe(*first);
        remove(first);
        for (auto _ : state)
        {
            engine::Node* const panel = open();
            state.PauseTiming();
            remove(panel);
            state.ResumeTiming();
        }
    }

private:
    const std::unique_ptr<Window> m_window = []
    {
        std::unique_ptr<Window> window = Window::open("Benchmark", 1280, 720, true);
        engine::gl::contextCreated();
        return window;
    }();
    const GameServices m_services;
    engine::View m_view;
};

/*
 * Drives the shared Director by hand: a frame moves the engine clock on by the time the test asks
 * for and then draws once. Setting up draws one frame of no length; tearing down undoes the scene,
 * the view and the clock, as later tests use the same Director.
 */
#pragma once

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"

/// A scene that runs without a surface, in frames as long as the test wants them.
class RunningScene
{
public:
    RunningScene()
    {
        m_view.setFrameSize({960, 640});
        director->setView(&m_view);
        director->stopAnimation();
        director->run(engine::Scene::create());
        frame(0);
    }

    ~RunningScene()
    {
        director->replaceScene(nullptr);
        frame(0);
        director->setView(nullptr);
        engine::Clock::set(0);
    }

    engine::Scene* operator->() const { return director->getRunningScene(); }

    void frame(double seconds)
    {
        // Rounded to whole microseconds: 0.1 adds 100000.
        m_now += static_cast<int64_t>(seconds * 1e6 + 0.5);
        engine::Clock::set(m_now);
        director->drawFrame();
    }

    void frames(int count, double seconds)
    {
        for (int i = 0; i < count; ++i)
            frame(seconds);
    }

    engine::Director* const director = engine::Director::instance();

private:
    engine::View m_view;
    int64_t m_now = 1'000'000;
};

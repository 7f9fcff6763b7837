/*
 * Gives each test a scene of its own in a window that the whole process shares. A stage puts its
 * view and scene into the director and then drives it frame by frame, moving the clock itself.
 * Touches and pixel reads turn points into window pixels through the view's viewport and scale. At
 * the end the scene and the cached pictures go, while the window and its context stay.
 */
#include "Tests/Support/Stage.h"

#include "Engine/Base/Object.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Host/Window.h"

#include <GLES2/gl2.h>
#include <SDL_hints.h>
#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>

using namespace engine;

namespace
{
/// Ctrl-C and time limits end the tests, which nobody could close like a window.
[[maybe_unused]] const bool areSignalsFree = SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");

/// One GL context for all tests of the process, since opening one takes longer than most tests. It is never closed:
/// the drivers would be unloaded before the leak check looks for what they still hold.
Window* openWindow()
{
    static Window* const window = []
    {
        Window* const fresh = Window::open("Tests", 480, 320, true).release();
        if (fresh)
            gl::contextCreated();
        return fresh;
    }();
    return window;
}

/// Goes on from stage to stage, so that it never runs backwards.
int64_t now = 1'600'000'000'000'000;
}

// The director gets the address of this view, so the destructor must take it back before the
// surface goes.
struct Stage::Surface
{
    View view;
    Ref<Scene> scene;
};

Stage::Stage(const Size& design, const Size& pixels, int policy) : m_surface(new Surface)
{
    if (!openWindow())
    {
        ADD_FAILURE() << "no surface to draw on";
        std::abort();
    }
    // Comes before the view and the scene, so that whatever they start is timed by the stage's
    // clock.
    Clock::set(now);
    View& view = m_surface->view;
    view.setFrameSize(pixels == Size() ? design : pixels);
    view.setDesignResolution(design.width, design.height, policy);
    Director::instance()->setView(&view);
    m_surface->scene = Scene::create();
    // An earlier test may have ended while the game took no touches.
    Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    Director::instance()->run(m_surface->scene);
    // One frame passes before the test begins, so the scene has been drawn once by then.
    run();
}

Stage::~Stage()
{
    Director* const director = Director::instance();
    // The order matters: the scene is given up first, then a last frame runs while there is still
    // a view to draw on. The caches are emptied after that, and the view goes last.
    director->replaceScene(nullptr);
    m_surface->scene = nullptr;
    run();
    SpriteFrameCache::instance()->removeAll();
    TextureCache::instance()->removeAll();
    director->setView(nullptr);
    // The stage's own count isn't reset, so the next stage goes on from there.
    Clock::set(0);
}

Scene* Stage::scene() const
{
    return m_surface->scene;
}

void Stage::add(Node* node)
{
    scene()->addChild(node);
}

void Stage::run(int frames, float seconds)
{
    for (int i = 0; i < frames; ++i)
    {
        // The clock counts microseconds: a sixtieth of a second adds 16667.
        now += std::llround(static_cast<double>(seconds) * 1e6);
        Clock::set(now);
        Director::instance()->drawFrame();
        // Asking after each frame ties an error to the frame that caused it.
        EXPECT_EQ(glGetError(), 0u) << "some drawing of this frame was refused";
    }
}

Color4B Stage::pixel(float x, float y) const
{
    const View& view = m_surface->view;
    const Point corner = view.getViewport().origin;
    // With a scale of 2 and no border, a point at 10.5 reads pixel 21. Rounding down, unlike a
    // plain cast, keeps a place just outside the lower left edge from turning into pixel 0.
    const auto pixels = gl::readPixels(static_cast<int>(std::floor(corner.x + x * view.getScaleX())),
                                       static_cast<int>(std::floor(corner.y + y * view.getScaleY())), 1, 1);
    // A failed read gives transparent black, the same as an empty pixel.
    return pixels.empty() ? Color4B(0, 0, 0, 0) : Color4B(pixels[0], pixels[1], pixels[2], pixels[3]);
}

void Stage::touch(TouchPhase phase, Point at, int id)
{
    const View& view = m_surface->view;
    const Point corner = view.getViewport().origin;
    const float x = corner.x + at.x * view.getScaleX();
    // Touches count from the top of the window, points from the bottom. In a frame 320 high, with
    // a scale of 1 and no border, a point at 300 becomes 20.
    const float y = view.getFrameSize().height - (corner.y + at.y * view.getScaleY());
    Director::instance()->getTouchDispatcher()->handle(phase, 1, &id, &x, &y);
}

void Stage::touchBegin(Point at, int id)
{
    touch(TouchPhase::Began, at, id);
}

void Stage::touchMove(Point to, int id)
{
    touch(TouchPhase::Moved, to, id);
}

void Stage::touchEnd(Point at, int id)
{
    touch(TouchPhase::Ended, at, id);
}

void Stage::touchCancel(Point at, int id)
{
    touch(TouchPhase::Cancelled, at, id);
}

void Stage::tap(Point at)
{
    touchBegin(at);
    // This frame lets the game act on the press before the finger lifts.
    run();
    touchEnd(at);
    run();
}

void Stage::drag(Point from, Point to, int steps)
{
    touchBegin(from);
    run();
    for (int step = 1; step <= steps; ++step)
    {
        // Each place is worked out from the start, so errors don't add up: from 0 to 100 in five
        // steps it is 20, 40, 60, 80 and 100. With no steps the touch just ends at the goal.
        touchMove(from + (to - from) * (static_cast<float>(step) / static_cast<float>(steps)));
        run();
    }
    touchEnd(to);
    run();
}

void Stage::save(const std::string& name) const
{
    const Size& size = m_surface->view.getFrameSize();
    const int width = static_cast<int>(size.width);
    const int height = static_cast<int>(size.height);
    const std::vector<uint8_t> rows = gl::readPixels(0, 0, width, height);
    std::vector<uint8_t> upright;
    const auto rowBytes = static_cast<ptrdiff_t>(width) * 4;
    // The rows read from GL begin at the bottom, so they are copied from last to first. At a width
    // of 2 and a height of 3, a row has 8 bytes, and bytes 16 to 23 come first.
    for (auto row = rows.end(); row != rows.begin(); row -= rowBytes)
        upright.insert(upright.end(), row - rowBytes, row);

    const std::string folder = SOURCE_FOLDER "/build/pictures/parts/";
    std::filesystem::create_directories(folder);
    // What is autoreleased while saving goes at the end of this method and doesn't wait for a
    // frame.
    const AutoreleasePool pool;
    if (Image* const image = Image::createWithPixels(upright.data(), width, height))
        image->saveToFile(folder + name + ".png", true);
}

void Stage::loseContext()
{
    openWindow()->loseContext();
    // The engine must hear of the new context just as after the window was opened, since what it
    // made in the old one is gone.
    gl::contextCreated();
}

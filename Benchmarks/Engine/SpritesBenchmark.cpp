/*
 * Draws the same moving picture in two ways, so that their times can be compared. Both take the
 * pixels from picture, the positions from place and the loop from measure, which hands a rising
 * frame number to the drawing function. Each frame ends with glFinish, so that the time covers the
 * rendering itself and not just the queueing of commands.
 */
#include "Engine/Base/Color.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Host/Window.h"

#include <GLES2/gl2.h>
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <cmath>
#include <vector>

/// 10,000 moving sprites on one texture: the engine beside SDL's own renderer, both off screen with OpenGL ES 2.0.
/// The engine must need one draw call and no more time.
namespace
{
using namespace engine;

constexpr int count = 10000;
constexpr int width = 960;
constexpr int height = 640;
constexpr int side = 16; ///< of a sprite

std::vector<Color4B> picture()
{
    std::vector<Color4B> pixels;
    // The 256 pixels of a 16 by 16 picture just fit the range of uint8_t: red rises from 0 to 255
    // while green falls. Pixel 10 is (10, 245, 128, 255). A larger side would make the values
    // wrap.
    for (int i = 0; i < side * side; ++i)
        pixels.emplace_back(static_cast<uint8_t>(i), static_cast<uint8_t>(255 - i), 128, 255);
    return pixels;
}

/// Measures frames after some to warm up: the driver compiles its programs in the first ones.
template <class Frame> void measure(benchmark::State& state, Frame draw)
{
    // The count goes on from the warm-up into the timed loop, whose first frame is number 4, so
    // the sprites keep moving without a jump.
    int frame = 0;
    while (frame < 3)
        draw(++frame);
    for (auto _ : state)
        draw(++frame);
}

Point place(int sprite, int frame)
{
    // Sprites circle the middle of the screen by 0.01 radians a frame. The radius is at most 299,
    // less than half the height of 640, which keeps the centres on the screen: sprite 450 circles
    // at 150. The result depends on the arguments alone, so both renderers get equal positions.
    const float angle = static_cast<float>(sprite) + static_cast<float>(frame) * 0.01f;
    const float radius = static_cast<float>(sprite % 300);
    return {width / 2 + radius * std::cos(angle), height / 2 + radius * std::sin(angle)};
}

void drawWithEngine(benchmark::State& state)
{
    const std::unique_ptr<Window> window = Window::open("Benchmark", width, height, true);
    gl::contextCreated();
    View view;
    view.setFrameSize({width, height});
    view.setDesignResolution(width, height, View::showAll);
    Director* const director = Director::instance();
    director->setView(&view);

    const Ref<Scene> scene = Scene::create();
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    texture->initWithPixels(picture().data(), PixelFormat::RGBA8888, side, side, {side, side});
    // Plain pointers, valid while the scene keeps its children; the reference above keeps the
    // scene.
    std::vector<Sprite*> sprites;
    for (int i = 0; i < count; ++i)
    {
        sprites.push_back(Sprite::create(texture));
        scene->addChild(sprites.back());
    }
    director->run(scene);

    measure(state,
            [&](int frame)
            {
                for (int i = 0; i < count; ++i)
                    sprites[static_cast<size_t>(i)]->setPosition(place(i, frame));
                director->drawFrame();
                window->swap();
                glFinish();
            });
    state.counters["draw calls"] = g_uNumberOfDraws;
    director->replaceScene(nullptr);
    director->drawFrame();
    director->setView(nullptr);
    gl::contextLost();
}

void drawWithSdl(benchmark::State& state)
{
    // Must come before SDL_InitSubSystem, which chooses the driver. The override priority wins
    // even over an environment variable.
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    SDL_Window* const window = SDL_CreateWindow("Benchmark", 0, 0, width, height, SDL_WINDOW_OPENGL);
    SDL_Renderer* const renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
    SDL_RendererInfo info{};
    // The hint for the render driver is a wish, and SDL may choose another one. The name is
    // checked so that no other renderer is measured by mistake.
    if (!renderer || SDL_GetRendererInfo(renderer, &info) != 0 || std::string(info.name) != "opengles2")
    {
        state.SkipWithError("SDL has no renderer for OpenGL ES 2.0 here");
        return;
    }
    SDL_Texture* const texture =
        SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, side, side);
    // The last argument is the length of a row in bytes: 16 pixels of 4 bytes are 64.
    SDL_UpdateTexture(texture, nullptr, picture().data(), side * 4);
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear); // as the engine's textures are

    measure(state,
            [&](int frame)
            {
                SDL_RenderClear(renderer);
                for (int i = 0; i < count; ++i)
                {
                    const Point centre = place(i, frame);
                    // SDL places a picture by its corner, while place gives the centre. Sprite 0
                    // has its centre at (480, 320) and so its corner at (472, 312).
                    const SDL_FRect target = {centre.x - side / 2, centre.y - side / 2, side, side};
                    SDL_RenderCopyF(renderer, texture, nullptr, &target);
                }
                SDL_RenderPresent(renderer);
                glFinish();
            });
    SDL_DestroyTexture(texture);
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// Real time decides how many iterations are run. The CPU time is that of the whole process, so
// threads a driver may start are counted as well.
BENCHMARK(drawWithEngine)->Unit(benchmark::kMillisecond)->UseRealTime()->MeasureProcessCPUTime();
BENCHMARK(drawWithSdl)->Unit(benchmark::kMillisecond)->UseRealTime()->MeasureProcessCPUTime();
}

#include "Engine/Platform/Java.h"
#include "Host/Phone.h"
#include "Host/VirtualMachine.h"
#include "Host/Window.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>
#include <utility>

using phone::TouchPhase;

namespace
{
constexpr int width = 1280;
constexpr int height = 720;
constexpr unsigned frameTime = 1000 / 60; ///< milliseconds
/// Through the log-in, if there is one, to the farm.
constexpr const char* usualPlay = "wait 9 picture start tap 640 590 wait 6 picture farm-1 wait 5 picture farm-2";

void pressKey(SDL_Keycode key)
{
    if (key == SDLK_ESCAPE || key == SDLK_AC_BACK)
        phone::pressBack();
    else if (key == SDLK_BACKSPACE)
        phone::deleteBackward();
    else if (key == SDLK_RETURN || key == SDLK_KP_ENTER)
        phone::type("\n");
}

/// The mouse wheel in the game's eyes: two fingers around the pointer that go on as long as the wheel turns.
class WheelPinch
{
public:
    void turn(float steps, float x, float y)
    {
        constexpr float growth = 1.15f; ///< of the distance, with each step
        if (!m_framesLeft)
        {
            m_x = x;
            m_y = y;
            m_distance = m_target = usualDistance;
            phone::touchTwice(TouchPhase::Began, m_x, m_y, m_distance);
        }
        m_target = std::clamp(m_target * std::pow(growth, steps), usualDistance / 8, usualDistance * 8);
        m_framesLeft = patience;
    }

    /// The fingers go before the mouse takes the place of one.
    void release()
    {
        if (m_framesLeft)
            phone::touchTwice(TouchPhase::Ended, m_x, m_y, m_distance);
        m_framesLeft = 0;
    }

    void nextFrame()
    {
        if (!m_framesLeft)
            return;
        m_distance += (m_target - m_distance) / 4;
        --m_framesLeft;
        phone::touchTwice(m_framesLeft ? TouchPhase::Moved : TouchPhase::Ended, m_x, m_y, m_distance);
    }

private:
    static constexpr float usualDistance = 200; ///< pixels
    static constexpr int patience = 20;         ///< frames without a step, until the fingers go

    float m_x = 0;
    float m_y = 0;
    float m_distance = 0;
    float m_target = 0;
    int m_framesLeft = 0;
};

/// Whether the log, which must go to a file, has the text already.
bool isLogged(const std::string& text)
{
    if (text.empty())
        return true;
    std::ifstream log("/proc/self/fd/2");
    const std::string all((std::istreambuf_iterator<char>(log)), {});
    return all.find(text) != all.npos;
}

/// The player and the desktop on one side, the game on the other. Where nobody watches, a text plays: actions with what
/// they need, as in play().
class Session
{
public:
    Session(Window& window, std::istream& play) : m_window(window), m_play(play) {}

    /// Until the end. False when the play can't be played.
    bool run()
    {
        phone::open(m_window.getWidth(), m_window.getHeight());
        while (!m_isOver)
        {
            SDL_Event event;
            while (SDL_PollEvent(&event))
                handle(event);
            if (m_isPaused)
            {
                SDL_WaitEventTimeout(nullptr, frameTime);
                continue;
            }
            const unsigned start = SDL_GetTicks();
            m_wheel.nextFrame();
            phone::drawFrame();
            if (m_window.isOffscreen())
                playOn();
            m_window.swap();
            // Not every display lets the game wait for it.
            const unsigned spent = SDL_GetTicks() - start;
            if (spent < frameTime)
                SDL_Delay(frameTime - spent);
        }
        pause();
        phone::terminate();
        return m_isPlayable;
    }

private:
    void handle(const SDL_Event& event)
    {
        switch (event.type)
        {
        case SDL_QUIT:
            m_isOver = true;
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED)
                pause();
            else if (event.window.event == SDL_WINDOWEVENT_RESTORED)
                resume();
            break;
        case SDL_KEYDOWN:
            if (!event.key.repeat || event.key.keysym.sym == SDLK_BACKSPACE)
                pressKey(event.key.keysym.sym);
            break;
        case SDL_TEXTINPUT:
            phone::type(event.text.text);
            break;
        case SDL_MOUSEBUTTONDOWN:
            m_wheel.release();
            [[fallthrough]];
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
                phone::touch(event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::Began : TouchPhase::Ended, 0,
                             toPixels(event.button.x), toPixels(event.button.y));
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK && event.motion.which != SDL_TOUCH_MOUSEID)
                phone::touch(TouchPhase::Moved, 0, toPixels(event.motion.x), toPixels(event.motion.y));
            break;
        case SDL_MOUSEWHEEL:
            m_wheel.turn(event.wheel.preciseY, toPixels(event.wheel.mouseX), toPixels(event.wheel.mouseY));
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            phone::touch(event.type == SDL_FINGERDOWN     ? TouchPhase::Began
                         : event.type == SDL_FINGERMOTION ? TouchPhase::Moved
                                                          : TouchPhase::Ended,
                         static_cast<int>(event.tfinger.fingerId) + 1,
                         event.tfinger.x * static_cast<float>(m_window.getWidth()),
                         event.tfinger.y * static_cast<float>(m_window.getHeight()));
            break;
        }
    }

    /// A window may have more pixels than the desktop counts.
    float toPixels(int position) const
    {
        int points = 0;
        SDL_GetWindowSize(m_window.getHandle(), &points, nullptr);
        return static_cast<float>(position * m_window.getWidth()) / static_cast<float>(points);
    }

    void pause()
    {
        if (!std::exchange(m_isPaused, true))
            phone::pause();
    }

    void resume()
    {
        if (std::exchange(m_isPaused, false))
            phone::resume();
    }

    /// Right after a frame, so that pictures show it.
    void playOn()
    {
        std::string action;
        while (!m_isOver && SDL_GetTicks() >= m_playTime && isLogged(m_awaited))
        {
            if (!m_awaited.empty())
                std::printf("%s after %u ms\n", std::exchange(m_awaited, {}).c_str(), SDL_GetTicks() - m_playTime);
            m_isPlayable = !(m_play >> action) || play(action);
            m_isOver = !m_play || !m_isPlayable;
            if (!m_isPlayable)
                std::fprintf(stderr, "can't play: %s\n", action.c_str());
        }
    }

    bool play(const std::string& action)
    {
        float x = 0;
        float y = 0;
        float toX = 0;
        float toY = 0;
        std::string name;
        if (action == "wait" && m_play >> x)
            m_playTime = SDL_GetTicks() + static_cast<unsigned>(1000 * x);
        else if (action == "until" && m_play >> name)
        {
            m_awaited = name;
            m_playTime = SDL_GetTicks();
        }
        else if (action == "leave" && m_play >> x)
        {
            pause();
            SDL_Delay(static_cast<unsigned>(1000 * x));
            resume();
        }
        else if (action == "tap" && m_play >> x >> y)
        {
            phone::touch(TouchPhase::Began, 0, x, y);
            phone::touch(TouchPhase::Ended, 0, x, y);
        }
        else if (action == "drag" && m_play >> x >> y >> toX >> toY)
        {
            phone::touch(TouchPhase::Began, 0, x, y);
            phone::touch(TouchPhase::Moved, 0, (x + toX) / 2, (y + toY) / 2);
            phone::touch(TouchPhase::Moved, 0, toX, toY);
            phone::touch(TouchPhase::Ended, 0, toX, toY);
        }
        else if (action == "wheel" && m_play >> x >> y >> toX)
            m_wheel.turn(toX, x, y);
        else if (action == "type" && m_play >> name)
            phone::type(name);
        else if (action == "back")
            phone::pressBack();
        else if (action == "picture" && m_play >> name)
            return takePicture("build/pictures/" + name + ".png");
        else if (action == "calls")
        {
            for (const std::string& call : phone::takeCalls())
                std::puts(call.c_str());
        }
        else
            return false;
        return true;
    }

    bool takePicture(const std::string& path) const
    {
        std::filesystem::create_directories("build/pictures");
        if (!m_window.savePicture(path))
            return false;
        std::printf("a picture of the game: %s\n", path.c_str());
        return true;
    }

    Window& m_window;
    std::istream& m_play;
    WheelPinch m_wheel;
    unsigned m_playTime = 0; ///< when it goes on, or began to wait for the log
    std::string m_awaited;   ///< what must be logged before it goes on
    bool m_isPlayable = true;
    bool m_isPaused = false;
    bool m_isOver = false;
};
}

/// meadowrun-desktop CONTENT FOLDER SERVER [PLAY]: plays with these packaged files on the game server at this address,
/// and keeps the game's own files in the folder. A play, such as "wait 1 tap 569 320 back", takes place off screen.
int main(int argc, char** argv)
{
    if (argc < 4)
    {
        std::fprintf(stderr, "usage: meadowrun-desktop CONTENT FOLDER SERVER [PLAY]\n");
        return 2;
    }
    std::error_code problem;
    std::filesystem::create_directories(argv[2], problem);
    if (problem)
    {
        std::fprintf(stderr, "no folder %s: %s\n", argv[2], problem.message().c_str());
        return 1;
    }
    // It stays to the end: what a graphics driver keeps would look like a leak once that is unloaded.
    static Window* const window = Window::open("Meadowrun", width, height, argc > 4).release();
    if (!window)
        return 1;
    if (window->isOffscreen() && argc == 4)
    {
        SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy"); // nor is there a sound card, mostly
        std::fputs("There is no display: the game plays by itself for half a minute, and leaves pictures.\n", stderr);
    }
    // All that the game asks for goes to the one server, whatever host it names.
    JavaVM* const machine = startVirtualMachine(
        {"java.library.path=" LIBRARY_FOLDER, "meadowrun.content=" + std::string(argv[1]),
         "meadowrun.folder=" + std::filesystem::absolute(argv[2]).string(), "meadowrun.proxy=" + std::string(argv[3]),
         std::string("meadowrun.window=") + (window->isOffscreen() ? "false" : "true")});
    if (!machine)
        return 1;
    engine::java::setMachine(machine);
    if (!engine::java::run("com/zentik/meadowrun/host/Desktop", "loadLibrary"))
        return 1;
    std::istringstream play(argc > 4 ? argv[4] : usualPlay);
    return Session(*window, play).run() ? 0 : 1;
}

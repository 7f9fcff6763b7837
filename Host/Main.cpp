#include "Engine/Platform/Java.h"
#include "Host/VirtualMachine.h"
#include "Host/Window.h"

#include <SDL.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <utility>

using namespace engine;

namespace
{
constexpr int width = 1138;
constexpr int height = 640;
constexpr unsigned frameTime = 1000 / 60;                            ///< milliseconds
constexpr std::array<unsigned, 5> pictureTimes = {1, 5, 10, 20, 30}; ///< seconds, where nobody watches

/// As Java numbers them.
enum class TouchPhase
{
    Began,
    Moved,
    Ended
};

/// The Java class that stands between the game and its surface.
template <class... A> void surface(const char* method, const A&... arguments)
{
    java::run("com/zentik/meadowrun/engine/Surface", method, arguments...);
}

void touch(TouchPhase phase, int finger, float x, float y)
{
    surface("touch", static_cast<int>(phase), finger, x, y);
}

void pressKey(SDL_Keycode key)
{
    if (key == SDLK_ESCAPE || key == SDLK_AC_BACK)
        java::run("com/zentik/meadowrun/Meadowrun", "closeWindow");
    else if (key == SDLK_BACKSPACE)
        surface("deleteBackward");
    else if (key == SDLK_RETURN || key == SDLK_KP_ENTER)
        surface("insertText", std::string("\n"));
}

/// The player and the desktop on one side, the game on the other.
class Session
{
public:
    explicit Session(Window& window) : m_window(window) {}

    void run()
    {
        surface("open", m_window.getWidth(), m_window.getHeight());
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
            surface("next");
            if (m_window.isOffscreen())
                takePictures();
            m_window.swap();
        }
        pause();
        surface("terminated");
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
            surface("insertText", std::string(event.text.text));
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
                touch(event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::Began : TouchPhase::Ended, 0,
                      toPixels(event.button.x), toPixels(event.button.y));
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK && event.motion.which != SDL_TOUCH_MOUSEID)
                touch(TouchPhase::Moved, 0, toPixels(event.motion.x), toPixels(event.motion.y));
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            touch(event.type == SDL_FINGERDOWN     ? TouchPhase::Began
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
            surface("paused");
    }

    void resume()
    {
        if (std::exchange(m_isPaused, false))
            surface("resumed");
    }

    void takePictures()
    {
        if (SDL_GetTicks() - m_start < 1000 * pictureTimes[m_pictures])
        {
            SDL_Delay(frameTime);
            return;
        }
        std::filesystem::create_directories("build/pictures");
        const std::string path = "build/pictures/farm-" + std::to_string(++m_pictures) + ".png";
        std::printf("%s %s\n", m_window.savePicture(path) ? "a picture of the game:" : "can't write", path.c_str());
        m_isOver = m_pictures == pictureTimes.size();
    }

    Window& m_window;
    const unsigned m_start = SDL_GetTicks();
    size_t m_pictures = 0;
    bool m_isPaused = false;
    bool m_isOver = false;
};
}

/// meadowrun-desktop CONTENT FOLDER: plays with these packaged files, and keeps the game's own ones in the folder.
int main(int argc, char** argv)
{
    if (argc < 3)
    {
        std::fprintf(stderr, "usage: meadowrun-desktop CONTENT FOLDER\n");
        return 2;
    }
    std::filesystem::create_directories(argv[2]);
    const std::unique_ptr<Window> window = Window::open("Meadowrun", width, height);
    if (!window)
        return 1;
    JavaVM* const machine =
        startVirtualMachine({"java.library.path=" LIBRARY_FOLDER, "meadowrun.content=" + std::string(argv[1]),
                             "meadowrun.folder=" + std::filesystem::absolute(argv[2]).string(),
                             std::string("meadowrun.window=") + (window->isOffscreen() ? "false" : "true")});
    if (!machine)
        return 1;
    java::setMachine(machine);
    if (!java::run("com/zentik/meadowrun/host/Desktop", "loadLibrary"))
        return 1;
    Session(*window).run();
    return 0;
}

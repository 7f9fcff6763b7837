#include "Host/Window.h"

#include <SDL.h>

#include <cstdio>

namespace
{
/// Starts SDL's video part with the desktop's driver, or with its off-screen one.
bool startVideo(bool& offscreen)
{
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");
    if (!offscreen && SDL_InitSubSystem(SDL_INIT_VIDEO) == 0)
    {
        const std::string driver = SDL_GetCurrentVideoDriver();
        if (driver != "dummy" && driver != "offscreen")
            return true;
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    offscreen = true;
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
}
}

std::unique_ptr<Window> Window::open(const std::string& title, int width, int height, bool offscreen)
{
    if (!startVideo(offscreen))
    {
        std::fprintf(stderr, "no surface: %s\n", SDL_GetError());
        return nullptr;
    }
    std::unique_ptr<Window> window(new Window);
    window->m_offscreen = offscreen;

    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);
    window->m_window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                        SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI);
    if (window->m_window)
        window->m_context = SDL_GL_CreateContext(window->m_window);
    if (!window->m_context)
    {
        std::fprintf(stderr, "no OpenGL ES 2.0: %s\n", SDL_GetError());
        return nullptr;
    }
    SDL_GL_GetDrawableSize(window->m_window, &window->m_width, &window->m_height);
    return window;
}

Window::~Window()
{
    if (m_context)
        SDL_GL_DeleteContext(m_context);
    if (m_window)
        SDL_DestroyWindow(m_window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::makeCurrent()
{
    SDL_GL_MakeCurrent(m_window, m_context);
}

void Window::swap()
{
    SDL_GL_SwapWindow(m_window);
}

bool Window::loseContext()
{
    SDL_GL_DeleteContext(m_context);
    m_context = SDL_GL_CreateContext(m_window);
    return m_context != nullptr;
}

/*
 * Opens an SDL window with an OpenGL ES 2.0 context, on the desktop or off screen, and can save
 * its frames as pictures. open() starts the video part, then creates the window, then the context,
 * and returns a Window only when all three worked. The destructor undoes these steps in reverse
 * order and copes with a half-finished window.
 */
#include "Host/Window.h"

#include <GLES2/gl2.h>
#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cstdint>
#include <cstdio>
#include <vector>

namespace
{
/// Starts SDL's video part with the desktop's driver, or with its off-screen one.
bool startVideo(bool& offscreen)
{
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");
    if (!offscreen && SDL_InitSubSystem(SDL_INIT_VIDEO) == 0)
    {
        const std::string driver = SDL_GetCurrentVideoDriver();
        // SDL may start with a driver that shows nothing. That counts as having no display: the
        // video part is stopped again, so that it can restart with the off-screen driver and the
        // caller learns of it.
        if (driver != "dummy" && driver != "offscreen")
            return true;
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    offscreen = true;
    // With a lower priority the environment variable SDL_VIDEODRIVER would win over this hint.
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
    // From here on an early return runs the destructor, which stops the video part and skips what
    // was not created.
    std::unique_ptr<Window> window(new Window);
    // startVideo() may have changed this to true although a visible window was asked for.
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
    // On a high-DPI display the drawable can have more pixels than the size asked for, and
    // glReadPixels() counts in these.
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

void Window::swap()
{
    SDL_GL_SwapWindow(m_window);
}

bool Window::savePicture(const std::string& path) const
{
    constexpr int bytes = 4;
    SDL_Surface* const picture =
        SDL_CreateRGBSurfaceWithFormat(0, m_width, m_height, 8 * bytes, SDL_PIXELFORMAT_RGBA32);
    if (!picture)
        return false;
    std::vector<uint8_t> rows(static_cast<size_t>(m_width) * static_cast<size_t>(m_height) * bytes);
    glReadPixels(0, 0, m_width, m_height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    for (int y = 0; y < m_height; ++y)
    {
        uint8_t* const to = static_cast<uint8_t*>(picture->pixels) + y * picture->pitch;
        // OpenGL delivers the bottom row first, a picture starts at the top. At 2 by 3 pixels a
        // row has 8 bytes and all have 24: y = 0 copies from byte 16, y = 2 from byte 0. The
        // target steps by pitch, as SDL may pad its rows.
        std::copy_n(rows.end() - static_cast<ptrdiff_t>(y + 1) * m_width * bytes, m_width * bytes, to);
        // Blending leaves arbitrary alpha in the frame, which would make parts of the PNG
        // see-through.
        for (int x = 0; x < m_width; ++x)
            to[x * bytes + 3] = 255;
    }
    const bool saved = IMG_SavePNG(picture, path.c_str()) == 0;
    SDL_FreeSurface(picture);
    return saved;
}

bool Window::loseContext()
{
    SDL_GL_DeleteContext(m_context);
    // SDL makes the new context current on this thread. If there is none, m_context is null, which
    // the destructor accepts.
    m_context = SDL_GL_CreateContext(m_window);
    return m_context != nullptr;
}

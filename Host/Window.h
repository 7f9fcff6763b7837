#pragma once

#include <memory>
#include <string>

struct SDL_Window;

/// The desktop's surface for the game: a window with an OpenGL ES 2.0 context, or a picture in memory where there is no
/// display. The context is current on the thread that opened it.
class Window
{
public:
    /// Pixels. Null, with a line on the error output, when there is no way to draw.
    static std::unique_ptr<Window> open(const std::string& title, int width, int height, bool offscreen = false);
    ~Window();

    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    bool isOffscreen() const { return m_offscreen; }
    SDL_Window* getHandle() const { return m_window; }

    /// Shows the frame.
    void swap();
    /// Writes what is drawn at the moment, as PNG. Before swap().
    bool savePicture(const std::string& path) const;
    /// Throws the context with all its textures away and makes a new one, as a phone may do in the background.
    bool loseContext();

private:
    Window() = default;

    SDL_Window* m_window = nullptr;
    void* m_context = nullptr;
    int m_width = 0;
    int m_height = 0;
    bool m_offscreen = false;
};

#pragma once

namespace engine
{
struct Rect;
}

namespace Zentik
{
/// A web page shown over the game.
class IWebViewUtility
{
public:
    virtual ~IWebViewUtility() = default;

    /// The frame is in pixels of the screen. The flag has no effect.
    virtual void openURL(const char* url, const engine::Rect& frame, bool flag) = 0;
    virtual void close() = 0;
};
}

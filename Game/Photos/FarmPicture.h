#pragma once

#include <functional>
#include <string>

namespace engine
{
class Image;
class RenderTexture;
}

/// A picture of what the function draws; (0, 0) is its bottom left. A width or height of 0 is that of the window.
/// Null when there can be none.
engine::RenderTexture* photograph(const std::function<void()>& draw, int width = 0, int height = 0);
/// The farm as the player sees it, without what the game shows over it. For photograph().
void drawFarm();

/// What the social network answers to a share. After any other answer a signal tells how it went.
enum ShareResult : int
{
    ShareImpossible = 0,
    ShareDone = 1
};
/// Shares a picture together with a link to the game. A ShareResult.
int sharePicture(const std::string& message, engine::Image* picture);
void warnOfFailedShare();

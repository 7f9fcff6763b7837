#pragma once

#include <string>
#include <vector>

/// The phone around the game, as its Java side tells of it: a surface, fingers, keys, the player who leaves and comes
/// back. Call it on the thread that has the surface's context, once Java runs and the game is loaded.
namespace phone
{
/// As Java numbers them.
enum class TouchPhase
{
    Began,
    Moved,
    Ended,
    Cancelled ///< by the system, for a call or a gesture of its own
};

/// There is a surface of so many pixels. The first one starts the game.
void open(int width, int height);
void drawFrame();

/// Pixels from the top left.
void touch(TouchPhase phase, int finger, float x, float y);
/// Two fingers on one line through the point, this far from each other.
void touchTwice(TouchPhase phase, float x, float y, float distance);

void pressBack();
/// Into what has the keyboard. Enter is "\n".
void type(const std::string& text);
void deleteBackward();

void pause();
void resume();
void reportLowMemory();
/// The game ends; the process can go.
void terminate();

/// What the game has asked of its Java side since the last time, as "NQMUtils.openURL(https://…)".
std::vector<std::string> takeCalls();
}

#pragma once

namespace engine
{
class View;
}

/// The surface that Java gives the game to draw on.
engine::View* getSurfaceView();

/// Called by Java with each new GL context: the first one starts the game, and a later one stands in for one that was
/// lost, from which the game comes back. Pixels.
void surfaceCreated(int width, int height);

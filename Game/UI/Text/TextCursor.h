#pragma once

namespace engine
{
class Sprite;
}

/// The white bar that blinks where the next character goes. It has as many points as told.
engine::Sprite* makeTextCursor(int width, int height);
/// From now on, from its brightest moment.
void blink(engine::Sprite* cursor);

#pragma once

namespace engine
{
class Node;
}

/// A banner that says what to do in a mode of the map. It goes with the mode, so it is shown once the mode has begun.
namespace modeTip
{
void show(engine::Node* hud, const char* key);
void remove(engine::Node* hud);
}

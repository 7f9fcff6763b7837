#pragma once

namespace engine
{
class Node;
}

/// Tells that the farm needs a newer version of the game.
void addVisitLimitNotice(engine::Node& parent, int zOrder);

#pragma once

#include <string>

namespace engine
{
class Node;
}

/// On the upper edge of a board, in two greens.
void addSupportTitle(engine::Node& board, const std::string& text);

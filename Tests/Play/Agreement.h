#pragma once

#include <string>

class Player;

/// Saves what the player did, and compares what the game has with what its server remembers: counters, barn, gifts,
/// stories, and what stands on each farm. The differences, a line each, or "".
std::string findDisagreement(Player& player);

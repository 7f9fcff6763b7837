#pragma once

#include <string>

/// Loads the farm again and again, visits a neighbour and goes to the island each time. After the first rounds, which
/// fill what is kept on purpose, nothing more may stay in the game's memory.
struct Reloads
{
    int rounds = 20;
    std::string farmChanges{}; ///< as a Player has them

    void play() const;
};

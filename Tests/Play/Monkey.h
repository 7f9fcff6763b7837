#pragma once

#include <string>

class Player;

/// Plays the game as a small child would: taps, drags, pinches, words, the back key, other apps, a lost surface, all at
/// random. Every now and then it goes back until the back key is the phone's again. A screen that keeps it is a fault,
/// and so is a farm that then follows no finger, a difference between game and server, and all that a play finds in its
/// log. There each step is noted, with the panels that were open, and the same seed takes the same steps.
class Monkey
{
public:
    struct Plan
    {
        unsigned seed = 1;
        int steps = 2000;
        std::string farmChanges{};      ///< as a Player has them
        bool isServerInTrouble = false; ///< while the steps are taken
    };
    explicit Monkey(const Plan& plan) : m_plan(plan) {}
    void play() const;

private:
    /// Takes the next steps. What is wrong then, or "".
    std::string playOn(Player& player, int done) const;

    Plan m_plan;
};

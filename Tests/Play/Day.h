#pragma once

/// An ordinary day on the farm: field, machines, animals, barn, shop, a story, an order, the kitchen, the sea, gifts, a
/// neighbour, the island and the mail, with the phone put aside and the game ended in between. Whenever the player
/// rests, game and server must agree.
class Day
{
public:
    /// Without a seed all goes well; with one the server has its troubles.
    explicit Day(unsigned seed = 0) : m_seed(seed) {}
    void play() const;

private:
    unsigned m_seed;
};

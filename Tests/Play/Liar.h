#pragma once

/// Loads the farm and plays a short day on it again and again, while some values of the server's answers, the
/// catalogue, layouts or settings are wrong: left out, of another kind, or extreme. The game must go on or say what is
/// the matter. When it ends or hangs, when the farm doesn't come back with honest values, or when something on it is
/// lost, that is a fault. The same seed tells the same lies.
struct Liar
{
    unsigned seed = 1;
    int rounds = 100;

    void play() const;
};

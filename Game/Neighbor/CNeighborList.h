#pragma once

class PlayerData;

/// The player's neighbours, and the one who is visited.
class CNeighborList
{
public:
    static CNeighborList* sharedNeighborList();

    /// The visited neighbour, or null.
    PlayerData* neighbor() const;
};

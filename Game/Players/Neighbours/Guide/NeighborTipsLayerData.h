#pragma once

#include "Game/UI/Tip/CScrollTipsLayerData.h"

/// Hints on the buttons of the neighbour list.
class NeighborTipsLayerData : public CScrollTipsLayerData
{
public:
    /// Whoever shows it deletes it.
    static NeighborTipsLayerData* create();
    bool init() override;
    float scrollCellHeight() const override;
};

/// Hints on what the levels of close friends give.
class BuddyTipsLayerData : public CScrollTipsLayerData
{
public:
    /// Whoever shows it deletes it.
    static BuddyTipsLayerData* create();
    bool init() override;
    float scrollCellHeight() const override;
};

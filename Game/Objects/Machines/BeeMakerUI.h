#pragma once

#include "Game/Objects/Machines/AnimatedMakerUI.h"

/// A beehive drawn from an animated layout.
class BeeMakerUI : public AnimatedMakerUI
{
public:
    explicit BeeMakerUI(AreaData* record) : AnimatedMakerUI(record, {103, 115}) {}
    static bool isBeeCCBIExist(int itemId) { return hasLayout(itemId); }
};

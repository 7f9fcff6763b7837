#pragma once

#include "Game/Common/BackKey/CPanel.h"

/// A bee that flies from flower to flower while the player waits for a neighbour's farm.
class VisitLayer : public Zentik::CPanel
{
public:
    static VisitLayer* create();
    VisitLayer();
    ~VisitLayer() override;
    bool init() override;
    bool respondToBackBtn() override { return false; }

protected:
    void updateFlower();
    void updateBee();
};

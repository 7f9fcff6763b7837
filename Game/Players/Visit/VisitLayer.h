#pragma once

#include "Game/Common/BackKey/CPanel.h"

namespace engine
{
class IntervalAction;
class Sprite;
}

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
    /// Opens the flower below the bee, or closes it.
    void updateFlower();
    /// On to the next flower. At each end the bee turns and visits the last one once more.
    void updateBee();

private:
    bool addBee();
    engine::Node* getFlower(int index) const;
    /// Down to the flower and up again, after a flight there, if any.
    void visitFlower(engine::IntervalAction* before);

    engine::Weak<engine::Node> m_meadow;
    engine::Weak<engine::Sprite> m_bee;
    bool m_isMovingRight = true;
    int m_flower = 0; ///< from 0
    float m_flyingHeight = 0;
};

#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{
class CallFunction;
}

/// A burst of stars where a reward was taken, and the reward's flight in a wide arc to an icon. The stars and whatever
/// flies move into the farm scene and go by themselves; the object itself is no longer needed then.
class FlyExplosion : public engine::Node
{
public:
    /// A point of the world.
    static FlyExplosion* create(const engine::Point& point);
    explicit FlyExplosion(const engine::Point& point);
    static void runStarsExplosion(const engine::Point& point);

    /// A flight to the barn goes to the neighbour's, above the player's own.
    void setIsNeedBarnAdjusted(bool adjusted) { m_isBarnAdjusted = adjusted; }
    /// Above 1 the flight is slower.
    void setTimeRatio(double ratio) { m_timeRatio = static_cast<float>(ratio); }
    void setFinalScaleRatio(double ratio) { m_finalScaleRatio = static_cast<float>(ratio); }
    /// Of the stars and of what flies.
    void setZOrder(int zOrder) override { m_zOrder = zOrder; }

    /// The burst.
    void setupStar();
    /// Targets: 0 operation points, 1 premium currency, 2 coins, 3 the gift box, 4 the barn, 5 the first menu button,
    /// 6 the lab barn, -1 its own place. Any other does nothing.
    void fly(engine::Node* node, int target, engine::CallFunction* arrived = nullptr);
    /// To a point of the world. A wide arc starts at the node's own place, others a little above.
    void fly2(engine::Node* node, const engine::Point& target, engine::CallFunction* arrived, bool wide);

protected:
    /// The size is a share of the usual one.
    void launch(engine::Node* node, const engine::Point& target, engine::CallFunction* arrived, bool wide, float size);

private:
    void addSmallStar(const engine::Point& centre);

    engine::Point m_point;
    float m_timeRatio = 1;
    float m_finalScaleRatio = 1;
    int m_zOrder = 100000;
    bool m_isBarnAdjusted = false;
};

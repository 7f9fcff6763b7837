#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

/// The helicopter that comes, stands at the heliport with its reward, and leaves.
class CHelicopter : public engine::Node, public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static CHelicopter* create();
    ~CHelicopter() override;
    bool init() override;

    void setLandingPoint(const engine::Point& point) { m_landingPoint = point; }
    void runComeAnimation();
    void runOffAnimation();
    /// At once, or after the landing.
    void setNeedAddReward();
    void removeRewardIcon();
    void runGetRewardAnimation(int coins, int developPoints, int itemId, int itemCount);

    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void addRewardIcon();
    void flyAway();
    void onLanded();
    void showItemReward();

private:
    engine::Point m_landingPoint;
};

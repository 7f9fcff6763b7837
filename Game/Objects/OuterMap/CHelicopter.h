#pragma once

#include "Engine/Action/Ease.h"
#include "Engine/Base/Callback.h"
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
    void hide();

private:
    /// Of the reward's icon, in the window.
    engine::Point getRewardPlace() const;
    void face(bool right);
    void flyTo(const engine::Point& target, engine::Curve curve, const engine::Callback<>& arrived);

    engine::Point m_landingPoint;
    bool m_isArriving = false; ///< until it has landed
    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_animations;
    int m_developPoints = 0; ///< of the reward that is still to show, as the next two
    int m_rewardId = 0;
    int m_rewardCount = 0;
    bool m_isRewardPending = false;
};

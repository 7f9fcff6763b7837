#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

/// Panel with the fish that a net brought in.
class FishingNetResult : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// The counts stand at the same places as the fish.
    static FishingNetResult* create(const std::vector<int>& fishIds, const std::vector<int>& counts);

    FishingNetResult();
    ~FishingNetResult() override;

    using CBaseLayer::init;
    bool init(const std::vector<int>& fishIds, const std::vector<int>& counts);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    virtual void menuCallBack(engine::Object* sender);

    int getFishSum() const;
    /// Adds the catch to the day's totals.
    void changeNetFishCurrentStatus();
    /// The lowest id under the finger, 0 for none.
    int getTouchedItemID(engine::Touch* touch);

private:
    void addFishGrid();
    void fillCell(engine::Node* cell, int fishId, int count);

    std::vector<int> m_fishIds;
    std::vector<int> m_counts;
    engine::Ref<engine::AnimationManager> m_animations;
    int m_touchedId = 0;
    bool m_isLeaving = false;
};

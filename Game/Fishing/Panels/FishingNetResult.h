#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Event;
class Object;
class Touch;
}

/// Panel with the fish that a net brought in.
class FishingNetResult : public CBaseLayer, public engine::AnimationDelegate, public engine::has_slots
{
public:
    /// The counts stand at the same places as the fish.
    static FishingNetResult* create(const std::vector<int>& fishIds, const std::vector<int>& counts);

    FishingNetResult(const std::vector<int>& fishIds, const std::vector<int>& counts);
    ~FishingNetResult() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    virtual void menuCallBack(engine::Object* sender);

    int getFishSum() const;
    /// Adds the catch to the day's totals.
    void changeNetFishCurrentStatus();
    /// 0 for none.
    int getTouchedItemID(engine::Touch* touch);

protected:
    void addFishGrid();
    void addIcon(int fishId, const char* path);

private:
    std::vector<int> m_fishIds;
    std::vector<int> m_counts;
};

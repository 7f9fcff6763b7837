#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Node;
class Object;
}

/// Panel that shows a catch, its records and its special reward.
class CFishingRewardLayer : public CBaseLayer, public engine::has_slots, public engine::AnimationDelegate
{
public:
    /// Null without a catch.
    static CFishingRewardLayer* create();

    CFishingRewardLayer();
    ~CFishingRewardLayer() override;

    void onEnter() override;
    void onExit() override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void addCatchInfo();
    void addWeightStars();
    void addFishImage(const char* path);
    void addSpecialReward();
    void addRotatingStar();
    void addNewSign();
    void stampRecords();
    /// Fades and shrinks the sprite onto its place.
    void stamp(engine::Node* sprite, float delay, float rotation, float startScale);
    void flyFish(float = 0);
    void flySpecialReward();
};

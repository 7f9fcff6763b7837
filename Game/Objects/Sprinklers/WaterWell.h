#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/AreaBase.h"

/// The building whose level limits the farm's sprinklers.
class WaterWell : public AreaBase, public engine::AnimationDelegate
{
public:
    explicit WaterWell(AreaData* record);
    ~WaterWell() override;

    int getUpgradeLevel() const { return m_upgradeLevel; }
    void setUpgradeLevel(AreaData* record);
    void checkForCompleteBuilding();
    /// Takes them off all plots.
    void removeSprinklers();
    void openIncompleteLevelUpUI();
    bool isTouchingBuild(engine::Touch* touch);
    bool isTouchingBuild(const engine::Point& point);
    /// Whether it is still being built.
    bool startAnimation();
    void stopAnimation() {}

    void onEnter() override;
    void onExit() override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    /// 1: a level is complete. 2: the counts of sprinklers are read again.
    void performCustomActions(int action) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    engine::Node* loadCCBI();
    void setupIncompleteDictionary();
    void updateDropLevel();

private:
    void play(const char* sequence);

    int m_upgradeLevel = 0;
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
};

/*
 * Keeps the nodes and state of a machine from entering the scene to leaving it. Stars exist only
 * between onEnter and onExit and only while limited time is left; the level itself lives in the
 * area record, which is why it survives them.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/AreaBase.h"

#include <vector>

/// A collect machine with its level stars, or a surprise tree, which is one that a script draws.
class CollectMachine : public AreaBase, public engine::AnimationDelegate
{
public:
    explicit CollectMachine(AreaData* record);
    ~CollectMachine() override;

    bool isSurpriseTree();
    /// From 1.
    int getUpgradeLevel() const;
    /// Of a surprise tree.
    void playAnim(const char* name);
    void removeLevelStars();

    void onEnter() override;
    void onExit() override;
    void setVisible(bool visible) override;
    void setHide(bool hide) override;
    bool isTouched(engine::Touch* touch) override;
    bool isTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    bool checkIfComplete() override;
    void performCustomActions(int action) override;
    void limitedDurationItemTimeUp() override;
    // The delegate interface asks for it, but no animation here has a successor to start.
    void completedAnimationSequenceNamed(const char*) override {}

private:
    void placeBaseSprite(engine::Sprite* sprite);
    void setBaseSpriteWithCCBI();
    void startAdjustLevelStarsPosition();
    void adjustLevelStarsPosition(float);
    void playLevelUpAnimation(float);
    void machineTapped();

    // Either empty or a full row of five, from left to right. The references keep the stars valid
    // even if the layer drops them first.
    std::vector<engine::Ref<engine::Sprite>> m_levelStars;
    engine::Ref<engine::AnimationManager> m_animations; ///< of a surprise tree
};

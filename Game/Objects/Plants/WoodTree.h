#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/Plants/Tree.h"

/// A tree that is cut with saws for its wood.
class WoodTree : public Tree, public engine::AnimationDelegate
{
public:
    static WoodTree* create(AreaData* record);
    explicit WoodTree(AreaData* record);
    ~WoodTree() override;

    bool init() override;
    bool initBaseSprite() override;
    void changeState(float = 0) override;
    using Tree::preHarvestTree;
    void preHarvestTree(float) override;
    void scheduleChangeState() override;
    void harvest() override;
    void onEnter() override;
    void onExit() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool getIsNeedBobbing() override;
    void setOpacity(unsigned char opacity) override;
    void completedAnimationSequenceNamed(const char* name) override;

    /// 1 with the normal saw, 2 with the super saw: as many units of wood.
    void cutTree(int power);
    void playCutingAnimation();
    void playRemoveAnimation();
    bool loadCutTreeCCB();
    const char* getCurrentStateTimeLine();
    /// Units of wood: all, and those that are left.
    int getWoodNum() const;
    void setWoodNum(int count);
    int getCurWoodNum() const;
    void setCurWoodNum(int count);
    void destroy();

protected:
    static constexpr const char* cutSequence = "cut";
    static constexpr const char* fallSequence = "fall";
    static constexpr const char* superCutSequence = "cut_super";
    static constexpr const char* superFallSequence = "fall_super";
    /// By state of growth.
    static constexpr const char* timelines[] = {"1", "2", "3", "4", "5"};

    int m_cutPower = 0;
    bool m_bFalling = false;
    bool m_bCutting = false;
    engine::Ref<engine::Node> m_pCutLayout;
    engine::Ref<engine::AnimationManager> m_pAnimationManager;

private:
    /// No wood is left, also while it still falls.
    bool isFelled() const;
    void removeFelled();
};

#pragma once

#include "Game/Progress/Skills/Cast/AimSpot.h"
#include "Game/Progress/Skills/Cast/SkillViewBase.h"

class SkillEffectLaser;
class TipUiUtils;

/// Aims the tree zapper, fires it and pays out the tree's goods.
class SkillFire : public SkillViewBase
{
public:
    static SkillFire* create(SkillControllerBase* controller);
    SkillFire();
    ~SkillFire() override;

    using SkillViewBase::init;
    bool init(SkillControllerBase* controller);
    void onExit() override;
    void playEffect(SkillEffectBase* effect, float) override;
    void onSkillEffectStatus(SkillEffectBase* effect, SkillEffectStatus status) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override { ccTouchEnded(touch, event); }

protected:
    /// True for a ripe tree that can be zapped and wasn't the target yet.
    bool setTouchedAreaBase(AreaBase* object);
    void runLaserEffect(float = 0);
    void stopLaserEffect();
    void showHoldTip();
    void removeHoldTip();

    // What the tree gives

    void runProduceCollects();
    void doCollect();
    void runCoinAnim(int coins);
    void runSeedCollectAnim();
    void removeTreeAnim();
    void removeTargetFromMap();
    void showRewardDetailPanel();
    void removeRewardDetailPanel();
    void showNotEnoughRareSeedAlert(engine::Object* sender);

private:
    /// How far the shot at the target has come.
    enum class Shot
    {
        None,
        Fired,
        Over ///< the tree is gone
    };

    AreaBase* findTree() const;
    bool isFarFromStart(engine::Touch* touch) const;
    bool isOnWarning(engine::Touch* touch) const;
    /// The target's marks and the panel about it go.
    void unmarkTarget();
    /// Says why, and aims at nothing.
    void refuse(AreaBase* object, const char* reason);
    void cancelStart();
    void fireAt(AreaBase& tree);
    void harvestRareSeeds(int treeId, int& passiveSkill);
    int getCoins() const;
    int getGoodsCount() const;
    int getGoodsId() const;
    void addReward(engine::Node* panel, engine::Node* icon, float x, int count, bool isRed);
    void addWarning(engine::Node* panel, const engine::Node& icon);

    AimSpot m_aim;
    engine::Weak<SkillEffectLaser> m_laser;
    engine::Weak<TipUiUtils> m_holdTip;
    engine::Weak<engine::Node> m_treeName; ///< on the HUD, where tips make way for it
    engine::Point m_touchStart;
    bool m_wasLightOn = false;
    bool m_laserRuns = false;
    Shot m_shot = Shot::None;
    int m_seedId = -1;
    int m_seedCount = 0;
    int m_promisedSeed = 0; ///< of the panel
    int m_seedRoom = 0;
};

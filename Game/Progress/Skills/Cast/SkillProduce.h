#pragma once

#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Lets the player tap a producer to finish its production at once.
class SkillProduce : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    /// Null for a producer without a product.
    static SkillProduce* create(AreaBase* producer, SkillControllerBase* controller);

    ~SkillProduce() override;

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* producer, SkillControllerBase* controller);
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;
    virtual engine::Node* createMainNode(engine::AnimationManager** manager, engine::Object* owner);
    virtual engine::Node* createPostNode(engine::AnimationManager**, engine::Object*) { return nullptr; }
    virtual void runMainAnim();
    virtual void runPostAnim();
    /// 1 is a short press, 2 the shake of a machine that produces.
    virtual void runOwnerClickAnim(engine::Node* node, int kind);
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    int getProductCount() override;

protected:
    // True refuses the tap, and an alert says why.

    /// The product takes a part that the machine lacks, or never comes at once.
    bool isPartMissing();
    /// The player lacks what makes a raw material.
    bool isInBlackListAndValid();

    /// The light ring under the machine.
    engine::Node* createMainNode2(engine::AnimationManager** manager, engine::Object* owner);
    void showProducts(float);
    void collectCake(engine::Node* sprite);

private:
    engine::Ref<engine::AnimationManager> m_mainManager;
    engine::Ref<engine::AnimationManager> m_apertureManager;
    engine::Weak<engine::Node> m_aperture;
};

#pragma once

#include "Game/Skill/Cast/SkillViewBase.h"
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
    void onEnter() override;
    void onExit() override;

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
    /// What the producer makes now, or -1.
    int getProductId();

protected:
    /// True refuses the tap: the player lacks what makes a raw material, and an alert says so.
    bool isInBlackListAndValid();
    /// The light ring under the machine.
    engine::Node* createMainNode2(engine::AnimationManager** manager, engine::Object* owner);
    void loadProductPlist();
    engine::Node* getProductSprite();
    void collectCake(engine::Node* sprite);
    void setCakeVisible(engine::Node* sprite);
};

#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/Progress/Skills/Effect/SkillEffectDelegate.h"
#include "Game/Progress/Skills/SkillManager.h"

#include <map>

namespace engine
{
class Sprite;
}
class AreaBase;

/// What a skill view reports to its controller.
enum SkillViewEvent : int
{
    SkillViewEventChosen = 2, ///< the player chose this view's target
    SkillViewEventEnded = 3   ///< the view's own effect
};

/// Base of a cast's views: touches, effects and collected goods. A view stands on one map object or over the screen.
class SkillViewBase : public engine::Node,
                      public engine::AnimationDelegate,
                      public SkillEffectDelegate,
                      public engine::TouchDelegate
{
public:
    static SkillViewBase* create(SkillId id, AreaBase* target, SkillControllerBase* controller);

    SkillViewBase();
    ~SkillViewBase() override;

    using engine::Node::init;
    /// Without a target the view belongs to the whole screen.
    bool init(SkillId id, AreaBase* target, SkillControllerBase* controller);
    void onEnter() override;
    void onExit() override;

    /// Shows it over the target. The number has no effect.
    virtual void playEffect(SkillEffectBase* effect, float);
    virtual void stopEffect(SkillEffectTag tag);
    void completedAnimationSequenceNamed(const char*) override {}
    void onSkillEffectStatus(SkillEffectBase*, SkillEffectStatus) override {}
    virtual int getProductCount() { return 0; }

    AreaBase* getTarget() const;
    int getProductId() const { return m_productId; }
    /// Removes the view and its effects.
    void stop();

    /// Flies it to the barn and adds one product there.
    void collect(engine::Node* sprite);
    void flyToBarn(engine::Node* sprite);
    engine::Node* addBarnIcon();
    void removeBarnIcon();
    /// Lets it jump out of the target and fly to the barn.
    void addCollectNode(engine::Node* node, int productId);
    /// One flight has ended.
    void onFlyToBarn();
    /// Ends the cast.
    void waitToExit();
    void lockPanZoomTouch();
    void unlockPanZoomTouch();

protected:
    void showEffect(SkillEffectBase* effect, const engine::Point& world);
    /// A product pops up at this point of the world and flies to the barn. The caller has counted the flight.
    void showProduct(engine::Sprite* picture, int productId, const engine::Point& world);
    void exitAfterPause(float = 0);

    engine::Ref<AreaBase> m_target;
    engine::Ref<SkillControllerBase> m_controller;
    int m_skillId = -1;
    bool m_moved = false;
    engine::Ref<engine::Node> m_barnIcon;
    std::map<int, engine::Ref<SkillEffectBase>> m_effects; ///< by tag
    engine::Ref<engine::AnimationManager> m_barnIconManager;
    int m_pendingFlights = 0; ///< products on their way to the barn
    int m_productId = 0;
    bool m_locksPanZoom = false;
};

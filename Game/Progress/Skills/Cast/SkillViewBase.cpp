/*
 * Ties a view to its target and controller and looks after its touches and effects while it is on
 * the stage. showEffect puts an effect on the map and files it by tag in m_effects, from where
 * stopEffect or stop takes it out. onExit cuts the callbacks and timers, whichever way the view
 * leaves.
 */
#include "Game/Progress/Skills/Cast/SkillViewBase.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

#include <utility>

using engine::Director;

SkillViewBase* SkillViewBase::create(SkillId id, AreaBase* target, SkillControllerBase* controller)
{
    return engine::make<SkillViewBase>(id, target, controller);
}

SkillViewBase::SkillViewBase() = default;

SkillViewBase::~SkillViewBase()
{
    removeBarnIcon();
}

bool SkillViewBase::init(SkillId id, AreaBase* target, SkillControllerBase* controller)
{
    // The target is told before the fields are set, so during acceptSkill getTarget still gives
    // null.
    if (target)
        target->acceptSkill(this);
    m_target = target;
    m_skillId = id;
    m_controller = controller;
    return true;
}

void SkillViewBase::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void SkillViewBase::onExit()
{
    for (const auto& [tag, effect] : m_effects)
        effect->setDelegate(nullptr);
    unscheduleAll();
    if (m_barnIconManager)
        m_barnIconManager->setDelegate(nullptr);
    stopTouches(this);
    // With its timer gone, a cast that goes on by itself would never end, and the map would take no touch.
    if (m_controller && m_controller->getStatus() == SkillStatusDropped)
        Director::instance()->post([cast = m_controller]
                                   { SkillManager::sharedInstance()->onAutonomySkillFinished(cast); });
    Node::onExit();
}

void SkillViewBase::playEffect(SkillEffectBase* effect, float)
{
    if (effect && m_target)
        showEffect(effect, m_target->convertToWorldSpace({}));
}

void SkillViewBase::showEffect(SkillEffectBase* effect, const engine::Point& world)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    effect->setScale(Director::instance()->getContentScaleFactor());
    effect->setAnchorPoint({0.5f, 0.5f});
    // In the map's own space, so the effect moves and scales along with the map.
    effect->setPosition(map->convertToNodeSpace(world));
    effect->setDelegate(this);
    m_effects.emplace(effect->getTag(), effect);
    map->addChild(effect, BIGGER_ZORDER);
}

void SkillViewBase::stopEffect(SkillEffectTag tag)
{
    const auto found = m_effects.find(tag);
    if (found == m_effects.end())
        return;
    // Taken out of the map but kept alive here, so anything that runs during the removal no longer
    // finds it under its tag.
    const engine::Ref<SkillEffectBase> effect = std::move(found->second);
    m_effects.erase(found);
    effect->removeFromParent();
}

AreaBase* SkillViewBase::getTarget() const
{
    return m_target;
}

void SkillViewBase::stop()
{
    // The parent may hold the last reference, and the steps after the removal still need the view.
    const engine::Ref<SkillViewBase> self(this);
    removeFromParent();
    // The loop walks over a list that m_effects no longer holds, so a stopping effect can't
    // disturb it.
    for (const auto& [tag, effect] : std::exchange(m_effects, {}))
    {
        effect->setDelegate(nullptr);
        effect->stop();
    }
    removeBarnIcon();
    if (m_locksPanZoom)
        unlockPanZoomTouch();
}

/*
 * Keeps the views of one skill cast, starts them and ends them. Subclasses add views that stand on
 * a target or cover the whole farm; once the player has picked one, keepOnly stops the rest, while
 * stop ends them together. Both take the list out of m_views before calling into the views, so
 * whatever those calls change in m_views can't disturb the loop.
 */
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Effect/SkillEffectReadyCircle.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <utility>

SkillControllerBase::SkillControllerBase()
{
    controllers()->getNodeQueueManager()->disableCheckNode();
}

SkillControllerBase::~SkillControllerBase()
{
    controllers()->getNodeQueueManager()->enableCheckNode();
}

bool SkillControllerBase::init(engine::Dictionary* output)
{
    m_outputData.init(output);
    return true;
}

void SkillControllerBase::stop()
{
    // The views keep the controller, which ends with the last of them.
    const engine::Ref<SkillControllerBase> self(this);
    for (const auto& view : std::exchange(m_views, {}))
        view->stop();
}

bool SkillControllerBase::addView(SkillViewBase* view, std::optional<float> circleScale)
{
    constexpr float scaleOfTile = 0.1f;
    if (!view)
        return false;
    m_views.emplace_back(view);
    // The view counts as added even when no circle could be made. The default scale follows the
    // target's footprint: 4 by 4 tiles give (4 + 4) * 0.1 = 0.8.
    if (SkillEffectReadyCircle* const circle = SkillEffectReadyCircle::create(view->getTarget()))
    {
        const AreaBaseDimention size = view->getTarget()->getDimention();
        view->playEffect(circle, 0);
        circle->setCircleScale(
            circleScale.value_or(static_cast<float>(size.xDimention + size.yDimention) * scaleOfTile));
    }
    return true;
}

void SkillControllerBase::addScreenView(SkillViewBase* view)
{
    if (!view)
        return;
    m_views.emplace_back(view);
    GameScene::sharedInstance()->addChild(view, FARM_OVERLAY_ZORDER);
}

void SkillControllerBase::keepOnly(SkillViewBase* view)
{
    // The chosen view is in the new list before the old list is let go, so it stays referenced
    // throughout.
    for (const auto& other : std::exchange(m_views, {view}))
        if (other != view)
            other->stop();
    view->stopEffect(SkillEffectTagReadyCircle);
}

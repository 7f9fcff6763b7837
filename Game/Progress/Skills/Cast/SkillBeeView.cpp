/*
 * Follows one hive from the player's tap to the honey that pops out of it. A tap without movement
 * goes to the controller, which sets the honey count and plays the flight effect on this view.
 * When that effect reports its end, the view removes it, tells the controller and makes the hive
 * wobble. The products appear during the wobble.
 */
#include "Game/Progress/Skills/Cast/SkillBeeView.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Cast/ProducerProduct.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Effect/SkillEffectBase.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"

using engine::ScaleTo;

SkillBeeView* SkillBeeView::create(SkillId id, AreaBase* hive, SkillControllerBase* controller)
{
    return engine::make<SkillBeeView>(id, hive, controller);
}

bool SkillBeeView::init(SkillId id, AreaBase* hive, SkillControllerBase* controller)
{
    return SkillViewBase::init(id, hive, controller);
}

// The player chooses the hive

bool SkillBeeView::isOnHive(engine::Touch* touch) const
{
    // The map is asked what lies under the finger, not the hive, so where objects overlap the
    // map's answer decides.
    GameMap* const map = mapOnScreen();
    return map && m_target && map->getMapObjByPos(touch->getLocation()) == m_target;
}

bool SkillBeeView::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_moved = false;
    return isOnHive(touch);
}

void SkillBeeView::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_moved = true;
}

void SkillBeeView::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!m_moved && m_controller && isOnHive(touch))
        m_controller->onSkillViewEvent(this, SkillViewEventChosen);
}

// The bees are back

void SkillBeeView::onSkillEffectStatus(SkillEffectBase* effect, SkillEffectStatus status)
{
    // Reports from other effects, and earlier stages of the flight, must not bring out the honey.
    if (effect->getTag() != SkillEffectTagBeeFly || status != SkillEffectStatusFinished)
        return;
    stopEffect(SkillEffectTagBeeFly);
    if (m_controller)
        m_controller->onSkillViewEvent(this, SkillViewEventEnded);
    popHoney();
}

void SkillBeeView::popHoney()
{
    constexpr float step = 0.1f;
    getApp()->getAudioService()->stopAllEffect();
    if (!m_target)
        return;
    stopEffect(SkillEffectTagReadyCircle);
    // Width and height change in opposite directions, such as 1.3 by 0.87, and end at 1 by 1. The
    // honey comes after 0.7 + 0.1 + 0.1 = 0.9 seconds, and the last step takes the total to one
    // second.
    m_target->runAction(engine::Sequence::create(
        {ScaleTo::create(0.7f, 1.3f, 0.87f), ScaleTo::create(step, 0.91f, 1.17f), ScaleTo::create(step, 1.12f, 0.95f),
         engine::CallFunction::create({this, &SkillBeeView::runHoneyAnim}), ScaleTo::create(step, 1, 1)}));
}

void SkillBeeView::runHoneyAnim()
{
    const int productId = getProducerProduct(m_target);
    // Below 1 covers the -1 for no known machine and the 0 that atoi gives for text without a
    // number. A null target also gives -1 and so never reaches the lines below. The stage is
    // checked because the hive runs the sequence, and this view may have left meanwhile.
    if (productId < 1 || !isOnStage())
        return;
    // Sheet and frame are both named after the hive's id: 45 leads to 45/45.plist and
    // 45_output_1_1_1.png. The sheet is loaded before its frame is asked for.
    const std::string hive = std::to_string(m_target->getId());
    getApp()->getAudioService()->playEffect("starBoom.mp3");
    loadSkillSheet((hive + "/" + hive + ".plist").c_str());
    for (int i = 0; i < m_honeyCount; ++i)
        addCollectNode(getApp()->getTextureManager()->spriteWithFrameNameSafe((hive + "_output_1_1_1.png").c_str()),
                       productId);
}

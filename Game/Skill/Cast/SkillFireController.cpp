/*
 * Sets up a controller for SkillIdTreeZapper and puts its view into the game scene at z 100000, in
 * front of children with a lower z.
 */
#include "Game/Skill/Cast/SkillFireController.h"

#include "Game/FarmScene/GameScene.h"
#include "Game/Skill/Cast/SkillFire.h"

SkillFireController* SkillFireController::create(engine::Dictionary* output)
{
    return engine::make<SkillFireController>(output);
}

bool SkillFireController::init(engine::Dictionary* output)
{
    constexpr int viewZ = 100000;
    SkillControllerBase::init(output);
    // Set after the base's init, which therefore can't overwrite it.
    m_skillId = SkillIdTreeZapper;
    SkillFire* const view = SkillFire::create(this);
    m_views.insert(view);
    GameScene::sharedInstance()->addChild(view, viewZ);
    return true;
}

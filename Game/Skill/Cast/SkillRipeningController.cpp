/*
 * Starts the ripening skill: create passes the output dictionary to engine::make, and init sets
 * the skill id, makes the view and puts it into the game scene. The controller also keeps the view
 * in m_views.
 */
#include "Game/Skill/Cast/SkillRipeningController.h"

#include "Game/FarmScene/GameScene.h"
#include "Game/Skill/Cast/SkillRipeningView.h"

SkillRipeningController* SkillRipeningController::create(engine::Dictionary* output)
{
    return engine::make<SkillRipeningController>(output);
}

// Returns true even when no view could be made. The controller then exists with nothing added to
// m_views, so code that uses the views must allow for none. The result of the base init is not
// looked at.
bool SkillRipeningController::init(engine::Dictionary* output)
{
    constexpr int viewZ = 100000;
    SkillControllerBase::init(output);
    // Set after the base init, so this id stands whatever the base left there, and before the view
    // is made, because the view is handed this controller.
    m_skillId = SkillIdRipeningGas;
    // The view gets no target area, only its controller. A null result skips both the bookkeeping
    // and the scene.
    if (SkillRipeningView* const view = SkillRipeningView::create(nullptr, this))
    {
        // Recorded before the view joins the scene, so m_views already holds it if anything runs
        // during addChild.
        m_views.insert(view);
        // The scene is used without a test, so it must exist before a controller with a view is
        // made.
        GameScene::sharedInstance()->addChild(view, viewZ);
    }
    return true;
}

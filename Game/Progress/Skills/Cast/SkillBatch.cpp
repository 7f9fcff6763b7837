/*
 * Turns a motionless tap on one animal into a cast of the wild hunger skill. The touch must begin
 * and end on the target, and a move in between spoils it. The script then decides, and only after
 * its consent is the cast saved, reported and passed to the controller. A short pause later the
 * view drops the skill and stops itself.
 */
#include "Game/Progress/Skills/Cast/SkillBatch.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"

namespace
{
// A new machine with a model gives its own time, anything else the time in its area data. The
// activity factor comes last and the fraction is cut off: 25 seconds at a factor of 0.5 become 12.
int getProductionSeconds(AreaBase& animal)
{
    const auto* const machine = dynamic_cast<NewMachine*>(&animal);
    const int seconds = machine && machine->getModel() ? static_cast<int>(machine->getModel()->getCollectInSeconds())
                                                       : animal.m_areaData->getCalculatedCollectIn();
    return static_cast<int>(static_cast<float>(seconds) * ActivityUtil::getAnimalMachineCostTimeFactor());
}
}

SkillBatch* SkillBatch::create(AreaBase* animal, SkillControllerBase* controller)
{
    return engine::make<SkillBatch>(animal, controller);
}

bool SkillBatch::init(AreaBase* animal, SkillControllerBase* controller)
{
    return SkillViewBase::init(SkillIdWildHunger, animal, controller);
}

bool SkillBatch::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_moved = false;
    return m_target && m_target->isTouched(touch);
}

void SkillBatch::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_moved = true;
}

void SkillBatch::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr float pause = 0.3f;
    // The script call stands last because it has effects: it must not run for a moved touch, a
    // lost target or a controller that is already casting.
    if (m_moved || !m_target || !m_target->isTouched(touch) || !m_controller ||
        m_controller->getStatus() != SkillStatusIdle || m_controller->getSkillId() != SkillIdWildHunger ||
        !tryPlayAnimalSkill(m_target))
        return;
    saveCast(SkillIdWildHunger, {{"oid", std::to_string(m_target->getObjectId())}, {"scene", "1"}});
    emitCast(SkillIdWildHunger);
    m_controller->onSkillViewEvent(this, SkillViewEventChosen);
    scheduleOnce({this, &SkillBatch::letRun}, pause);
}

bool SkillBatch::tryPlayAnimalSkill(AreaBase* animal)
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(
        "skill_system/launcher.lua", "tryPlaySkillOnItem",
        {m_skillId, animal->getObjectId(), getProductionSeconds(*animal), static_cast<int>(currentScene())}, results,
        1);
    // No result at all counts as a refusal, so the animal's skill info is left as it was.
    if (results.empty() || !CLuaHelper::getBoolValue(results.front()))
        return false;
    animal->parseSkillInfo(false);
    return true;
}

void SkillBatch::letRun(float)
{
    // Keeps this view alive to the end of the method, because stop() still needs it after the
    // controller has been dropped.
    const engine::Ref<SkillBatch> self(this);
    SkillManager::sharedInstance()->dropSkill(m_controller);
    stop();
}

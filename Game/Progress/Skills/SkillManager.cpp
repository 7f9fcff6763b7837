/*
 * Runs the player's casts through one current controller and a list of dropped ones that finish by
 * themselves. runSkill() stops the cast before, creates the controller for the skill and reports
 * the start; stopping and cancelling share endRunningSkill(). dropSkill() moves a cast to the
 * list, which frees the place for another, and onAutonomySkillFinished() takes it out again. The
 * registered script function hears of starts, drops, stops and cancels, and the queue manager's
 * node checks are enabled again when casts have ended.
 */
#include "Game/Progress/Skills/SkillManager.h"

#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Progress/Skills/Cast/SkillBatchController.h"
#include "Game/Progress/Skills/Cast/SkillBeeController.h"
#include "Game/Progress/Skills/Cast/SkillFireController.h"
#include "Game/Progress/Skills/Cast/SkillPowderController.h"
#include "Game/Progress/Skills/Cast/SkillProduceController.h"
#include "Game/Progress/Skills/Cast/SkillRipeningController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

using engine::Integer;
using engine::Ref;

namespace
{
// Skills without a case yield null, on which runSkill() returns false. Two skills share
// SkillBatchController, which therefore also receives the id.
SkillControllerBase* createController(SkillId id, engine::Dictionary* output)
{
    switch (id)
    {
    case SkillIdBees:
        return SkillBeeController::create(output);
    case SkillIdInstantProduce:
        return SkillProduceController::create(output);
    case SkillIdFrugalPowder:
        return SkillPowderController::create(output);
    case SkillIdTreeZapper:
        return SkillFireController::create(output);
    case SkillIdRipeningGas:
        return SkillRipeningController::create(output);
    case SkillIdWildHunger:
    case SkillIdOutOfNowhere:
        return SkillBatchController::create(output, id);
    }
    return nullptr;
}

/// Null for the skills that say by themselves what to do.
const char* getStartTip(SkillId id)
{
    switch (id)
    {
    case SkillIdBees:
        return "lab_use_skill_bee_instruct";
    case SkillIdInstantProduce:
        return "lab_use_skill_fast_instruct";
    case SkillIdWildHunger:
        return "skill_wildhun_reminder";
    case SkillIdOutOfNowhere:
        return "skill_outofno_reminder";
    default:
        return nullptr;
    }
}

/// Nothing of it is on the farm any more.
bool isOver(SkillControllerBase& controller)
{
    const auto& views = controller.getCurrentViews();
    // none_of() is true for an empty set, so a cast without views counts as over too.
    return std::none_of(views.begin(), views.end(), [](const auto& view) { return view->isOnStage(); });
}
}

SkillManager* SkillManager::sharedInstance()
{
    static Zentik::Lasting<SkillManager> one;
    return one.get();
}

SkillManager::SkillManager() = default;

SkillManager::~SkillManager() = default;

bool SkillManager::runSkill(SkillId id, engine::Dictionary* output)
{
    // The views of the cast before would otherwise end this one.
    if (m_current)
        stopRunningSkill();
    // Set before the controller is created, so isRunningSkill() answers true during its creation;
    // a null controller takes it back.
    m_running = true;
    m_current = Ref<SkillControllerBase>(createController(id, output));
    if (!m_current)
    {
        m_running = false;
        return false;
    }
    postSkillEvent(id, SkillStatusStarted, 0, 0, 0);
    if (const char* const tip = getStartTip(id))
        showFarmTip(Zentik::localized(tip));
    return true;
}

void SkillManager::stopRunningSkill()
{
    int target[3] = {};
    // Only a tree zapper reports a target, taken from its first view: a tree at tile 12, 7 with id
    // 900 gives {12, 7, 900}. It must be read before endRunningSkill() lets go of the controller.
    // In other cases three zeros go out.
    if (m_current && m_current->getSkillId() == SkillIdTreeZapper && !m_current->getCurrentViews().empty())
        if (const AreaBase* const tree = (*m_current->getCurrentViews().begin())->getTarget())
        {
            const MapPosition tile = tree->getPosAtServerMap();
            target[0] = tile.x;
            target[1] = tile.y;
            target[2] = tree->getId();
        }
    endRunningSkill(SkillStatusStopped, target);
}

void SkillManager::cancelRunningSkill()
{
    constexpr int nothing[3] = {};
    endRunningSkill(SkillStatusCancelled, nothing);
}

void SkillManager::endRunningSkill(SkillStatus status, const int (&target)[3])
{
    m_running = false;
    // The reference moves to a local, so the controller outlives stop() and the event, while
    // m_current is already free for a cast that a listener starts.
    const Ref<SkillControllerBase> ended = std::move(m_current);
    m_current = nullptr;
    if (ended)
        ended->stop();
    // Casts that had nothing more to wait for have never reported their end.
    for (const auto& controller : std::vector(m_autonomousSkills))
        if (isOver(*controller))
        {
            // It leaves the list before stop(), so a report back through onAutonomySkillFinished()
            // finds no entry and doesn't stop it twice. The loop walks a copy, as erasing would
            // upset its iteration.
            std::erase(m_autonomousSkills, controller);
            controller->stop();
        }
    if (ended)
        postSkillEvent(ended->getSkillId(), status, target[0], target[1], target[2]);
    // The script function may have started another cast in the event above; then the node checks
    // stay as they are.
    if (!m_current)
        controllers()->getNodeQueueManager()->enableCheckNode();
}

void SkillManager::dropSkill(SkillControllerBase* controller)
{
    if (!controller)
        return;
    // Holds the controller while it passes from m_current to the list. m_running is left true, so
    // others keep holding back.
    const Ref<SkillControllerBase> dropped(controller);
    if (m_current == dropped)
        m_current = nullptr;
    m_autonomousSkills.push_back(dropped);
    dropped->setStatus(SkillStatusDropped);
    postSkillEvent(dropped->getSkillId(), SkillStatusDropped, 0, 0, 0);
}

void SkillManager::onAutonomySkillFinished(SkillControllerBase* controller)
{
    const Ref<SkillControllerBase> finished(controller);
    const auto place = std::find(m_autonomousSkills.begin(), m_autonomousSkills.end(), finished);
    if (controller && place != m_autonomousSkills.end())
    {
        m_autonomousSkills.erase(place);
        finished->stop();
    }
    // With two dropped casts, the first to finish returns here; only the second gets past and sets
    // m_running to false.
    if (m_current || !m_autonomousSkills.empty())
        return;
    controllers()->getNodeQueueManager()->enableCheckNode();
    m_running = false;
}

void SkillManager::postSkillEvent(int skill, SkillStatus status, int a, int b, int c)
{
    m_scriptHandler.call(
        {Integer::create(skill), Integer::create(status), Integer::create(a), Integer::create(b), Integer::create(c)});
}

void SkillManager::registerScriptHandler(int handler)
{
    m_scriptHandler.reset(handler);
}

void SkillManager::unregisterScriptHandler()
{
    m_scriptHandler.reset();
}

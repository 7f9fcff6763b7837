/*
 * Finds the objects that the skill's output names, gives a view to those that qualify, and lets
 * the player choose one of them. The skill id decides between the test for animals and the one for
 * machines. Views report back through onSkillViewEvent, where the first choice moves the status on
 * from idle and later ones are ignored.
 */
#include "Game/Progress/Skills/Cast/SkillBatchController.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Progress/Skills/Cast/SkillBatch.h"
#include "Game/Progress/Skills/Cast/SkillGear.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/UI/Tip/HudTip.h"

namespace
{
// The qualified call runs the check of AreaBase itself, even where a subclass overrides it. An
// object with a state in batch production is not free either.
bool isFree(AreaBase& producer)
{
    return producer.AreaBase::checkIfComplete() &&
           !controllers()->getBatchProducingController()->getContext()->getStateByArea(producer.m_areaData);
}
}

SkillBatchController* SkillBatchController::create(engine::Dictionary* output, SkillId id)
{
    return engine::make<SkillBatchController>(output, id);
}

bool SkillBatchController::init(engine::Dictionary* output, SkillId id)
{
    std::vector<int> itemIds;
    std::vector<AreaBase*> objects;
    SkillControllerBase::init(output);
    m_outputData.getTargetId(itemIds);
    for (const int itemId : itemIds)
        CGameMapHelper::getAreasById(itemId, objects);
    if (objects.empty())
        return false;

    // Any id other than wild hunger is treated as a skill for machines.
    const bool isForAnimals = id == SkillIdWildHunger;
    for (AreaBase* const object : objects)
        isForAnimals ? initWithAnimals(object) : initWithGears(object);
    // Objects were found but none qualified, so the player is told why nothing happens. When no
    // object is found at all, init() fails above without a tip.
    if (m_views.empty())
    {
        showFarmTip(Zentik::localized(isForAnimals ? "skill_wildhun_notarget" : "skill_outofno_notarget"));
        return false;
    }
    m_skillId = id;
    return true;
}

bool SkillBatchController::initWithAnimals(AreaBase* animal)
{
    constexpr int automatic = 1;
    constexpr int almostDone = 99;
    // The percentage must be above 99: an animal at 100 passes, one at 99 is turned down, as is
    // one that is already wildly hungry.
    if (!isFree(*animal) || animal->getIsWildHungerEnabled() || animal->m_areaData->getOp() == automatic ||
        animal->remainingProcessingTimeInPercentage() <= almostDone)
        return false;
    return addView(SkillBatch::create(animal, this));
}

bool SkillBatchController::initWithGears(AreaBase* machine)
{
    return isFree(*machine) && addView(SkillGear::create(machine, this));
}

void SkillBatchController::onSkillViewEvent(SkillViewBase* view, SkillViewEvent event)
{
    if (event != SkillViewEventChosen || m_status != SkillStatusIdle)
        return;
    keepOnly(view);
    if (AreaBase* const target = view->getTarget())
    {
        postCastAt(m_skillId, *target);
        m_status = SkillStatusCast;
    }
}

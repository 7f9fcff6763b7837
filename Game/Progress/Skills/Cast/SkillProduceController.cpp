/*
 * Turns the producer ids in the skill's output into views on the map and carries out the cast on
 * the one that is chosen. init makes a view for each producer that passes the completion check.
 * The chosen event then reaches onSkillViewEvent, which keeps that view, tells the script and the
 * server, and gives the goods. Leaving the idle status makes later events fall through.
 */
#include "Game/Progress/Skills/Cast/SkillProduceController.h"

#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Skills/Cast/SkillProduce.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"

SkillProduceController* SkillProduceController::create(engine::Dictionary* output)
{
    return engine::make<SkillProduceController>(output);
}

bool SkillProduceController::init(engine::Dictionary* output)
{
    std::vector<int> itemIds;
    std::vector<AreaBase*> producers;
    SkillControllerBase::init(output);
    m_outputData.getTargetId(itemIds);
    CGameMapHelper::getAreasByIds(itemIds, producers);
    if (producers.empty())
        return false;
    // The qualified call skips virtual dispatch, so a subclass's own checkIfComplete isn't asked.
    for (AreaBase* const producer : producers)
        if (producer->AreaBase::checkIfComplete())
            addView(SkillProduce::create(producer, this));
    m_skillId = SkillIdInstantProduce;
    return true;
}

void SkillProduceController::onSkillViewEvent(SkillViewBase* view, SkillViewEvent event)
{
    if (!view || event != SkillViewEventChosen || m_status != SkillStatusIdle)
        return;
    keepOnly(view);
    AreaBase* const target = view->getTarget();
    if (!target)
        return;
    // Read once, so that the saved cast, the machine and the goods agree.
    const int productId = view->getProductId();
    const int count = view->getProductCount();
    postCastAt(m_skillId, *target);
    m_status = SkillStatusCast;
    saveCast(m_skillId, {{"product", std::to_string(productId)}, {"oid", std::to_string(target->getObjectId())}});
    if (auto* const machine = dynamic_cast<NewMachine*>(target))
        machine->addProductToBase(productId, count);
    giveGoods(productId, count, *target);
    emitCast(m_skillId);
}

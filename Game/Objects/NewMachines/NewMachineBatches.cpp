/*
 * Handles surprise drops, large orders and the floating texts for what an action costs and earns
 * on a NewMachine. The running order is looked up by the machine's area data in the batch
 * producing controller; checkAndAddAnimations turns it into a bubble or into running work, and
 * batchProducingFinished calls it again once the time is over. Collecting pays out the goods and
 * then rolls for drops, whose results come back through signals of the collect controller that are
 * connected only while the roll is made.
 */
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/INewMachineView.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineController.h"
#include "Game/Objects/NewMachines/NewMachineModel.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"

namespace
{
CBatchProducingController* batches()
{
    return controllers()->getBatchProducingController();
}
}

// Surprises

void NewMachine::randomDrop(int itemId, int productId)
{
    // The result comes back through the dropped signal to realRandomDrop. The connection must not
    // outlive this call, because the collect controller is shared and a drop rolled for another
    // object would land on this machine, too.
    CCollectController* const collections = controllers()->getCollectController();
    collections->dropped.connect(this, &NewMachine::realRandomDrop);
    collections->randomDrop(itemId, productId, this);
    collections->dropped.disconnect(this);
}

void NewMachine::realRandomDrop(int itemId, int collectId, int spriteValue)
{
    AreaBase::randomDrop(itemId, collectId, spriteValue, 0);
}

// The signal brings the count before the sprite value, while AreaBase::randomDrop takes them the
// other way round. Both are ints, so the compiler would not notice a mix-up.
void NewMachine::randomDropForBP(int itemId, int collectId, int count, int spriteValue)
{
    AreaBase::randomDrop(itemId, collectId, spriteValue, count);
}

// Large orders

void NewMachine::checkAndAddAnimations()
{
    const CBatchProducingState* const batch = batches()->getContext()->getStateByArea(m_areaData);
    if (!batch)
        return;
    // A finished order needs no work animation, so this branch ends with the bubble; the badge and
    // the timer below are for an order that still has time to run.
    if (batch->isReadyForCollect())
    {
        m_baseSprite->removeChildByTag(MapObjectTag::bubble); // of the place that it stood on before
        newShowItemIcon(false, nullptr, batch->getProductId(), nullptr, 1, MapObjectTag::bubble);
        return updateBatchProducingState(BatchReady);
    }
    MachineGoods::addBatchBadge(m_baseSprite);
    // NewMachineCompleteView::updateInput shows the refill bar only while this flag is set, so it
    // is off for the length of the state change. The old value is put back afterwards, which keeps
    // the bar off for a machine that had it off before.
    const bool showsBar = m_controller->getShowRefillBar();
    m_controller->setShowRefillBar(false);
    updateBatchProducingState(BatchRuns);
    m_controller->setShowRefillBar(showsBar);
    startBatchWorking(batch->getRemainingTime());
}

void NewMachine::updateBatchProducingState(int state)
{
    m_controller->updateBatchProducingState(state);
}

void NewMachine::startBatchWorking(int seconds)
{
    // The machine can be without a view; then neither animation nor timer starts.
    if (INewMachineView* const view = m_controller->getView())
        view->startBatchWorking(m_model->getRawMaterialID(getOptionIndex()), seconds);
}

void NewMachine::batchProducingFinished()
{
    m_baseSprite->removeChildByTag(MapObjectTag::bubble);
    checkAndAddAnimations();
}

void NewMachine::collectBatchProduction(CBatchProducingState* state)
{
    if (!state)
        return;
    m_baseSprite->removeChildByTag(MapObjectTag::bubble);
    // Product and count are copied out first, and the state is not read again once BatchCollected
    // has been announced.
    const int productId = state->getProductId();
    const int count = state->getProductCount();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    const char* const icon = getApp()->getResourceManager()->loadResourceForItemIcon(productId, false, "item", 3);
    rewardItemsAction(icon ? icon : "", {std::to_string(count), product ? product->getName() : ""});

    CCollectController* const collections = controllers()->getCollectController();
    collections->batchDropped.connect(this, &NewMachine::randomDropForBP);
    collections->randomDrop(getId(), productId, count, this);
    collections->batchDropped.disconnect(this);
    addProductToBase(productId, count);
    updateBatchProducingState(BatchCollected);
    m_controller->addMachineMastery(count);
}

void NewMachine::onTapInBatchProducingEditMode()
{
    // The checks go from the lasting obstacle to the passing one: a machine that can't take large
    // orders says so even when automation is on as well.
    if (!batches()->isBatchProducible(this))
        showTextAnimation(getApp()->getLocalizationManager()->getStringWithString("batch_production_forbid",
                                                                                  m_areaData->getName().c_str()),
                          false, false);
    else if (m_model->getIsAutomationEnabled())
        showTextAnimation(Zentik::localized("batch_production_warning1"), false, false);
    else
        CBatchProducingLayer::onBatchProducibleTapped(this);
}

void NewMachine::deductOpAnimationNewMachine(int xp, int op)
{
    // The upper edge of the sprite. Its content height is unscaled, so a height of 200 at a scale
    // of 0.5 puts the text 100 above the sprite's position.
    const engine::Point top = m_baseSprite->getPosition() +
                              engine::Point(0, m_baseSprite->getContentSize().height * m_baseSprite->getScaleY());
    QMAnimation::showSpent(getSpentText({kPropertyOp, op}), convertToWorldSpaceAR(top));
    // The xp counts for one input: 4 xp with an input number of 3 shows "+12 XP".
    showTextAnimation(("+" + std::to_string(xp * m_model->getInputNum()) + " XP").c_str(), true, false);
}

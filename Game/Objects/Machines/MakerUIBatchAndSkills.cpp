/*
 * Shows a running or finished batch on its producer, pays out the result, and handles speed-ups,
 * skill effects and the world positions of slots and products. The batch is looked up by the
 * area's record: checkAndAddAnimations turns it into a bubble or into a badge with moving parts,
 * and updateBatchProducingState passes it on to the inputs. One timeline serves both real
 * production and mere show, so a show has to be stopped before startProduct can begin real work.
 */
#include "Game/Objects/Machines/MakerUI.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/ContainsTouch.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr int complete = 100;

CBatchProducingController* batches()
{
    return controllers()->getBatchProducingController();
}

/// In the world.
Point middleInWorld(const Node* node)
{
    // The middle is taken in the node's own coordinates and then converted: for a node of 40 by 20
    // that is (20, 10).
    const engine::Size size = node->getContentSize();
    return node->convertToWorldSpace({size.width / 2, size.height / 2});
}
}

// Batches

void MakerUI::checkAndAddAnimations()
{
    const CBatchProducingState* const state = batches()->getContext()->getStateByArea(m_areaData);
    if (!state || !m_baseSprite)
        return;
    if (state->isReadyForCollect())
    {
        // The tag matters: by it the bubble is removed at collection, and isAreaBaseTouched finds
        // it for taps.
        newShowItemIcon(false, nullptr, state->getProductId(), nullptr, 1, MapObjectTag::bubble);
        return updateBatchProducingState(BatchReady);
    }
    MachineGoods::addBatchBadge(m_baseSprite);
    updateBatchProducingState(BatchRuns);
    playWorkingAnim();
}

// A start time of 1 or more means that a real product is in work, and then the timeline keeps
// running.
void MakerUI::updateBatchProducingState(int state)
{
    for (const auto& input : m_inputs)
        input->updateInPutImages(state == BatchRuns);
    // During the batch the machine moved only for show, and nothing can begin until that is over.
    if (state != BatchRuns && m_areaData->getStartTime() < 1 && m_animationManager && m_animationManager->isScheduled())
        stopProduction();
}

void MakerUI::batchProducingFinished()
{
    if (m_baseSprite)
        m_baseSprite->removeChildByTag(MapObjectTag::bubble);
    // The state is read afresh, so a batch that is ready puts a new bubble in place of the removed
    // one.
    checkAndAddAnimations();
}

void MakerUI::collectBatchProduction(CBatchProducingState* state)
{
    if (!state)
        return;
    if (m_baseSprite)
        m_baseSprite->removeChildByTag(MapObjectTag::bubble);
    const int productId = state->getProductId();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    const char* const icon = getApp()->getResourceManager()->loadResourceForItemIcon(productId);
    getApp()->getAudioService()->playEffect("collect_frombatch.mp3");
    // A missing icon or missing store data becomes an empty text, and the reward is still
    // announced.
    rewardItemsAction(icon ? icon : "", {std::to_string(state->getProductCount()), product ? product->getName() : ""});

    CCollectController* const collections = controllers()->getCollectController();
    // The controller is shared, so the connection lasts just for this one call; otherwise batch
    // drops of other producers would arrive here too. A drop announced after the disconnect would
    // be lost.
    collections->batchDropped.connect(this, &MakerUI::randomDropForBP);
    collections->randomDrop(getId(), productId, state->getProductCount(), this);
    collections->batchDropped.disconnect(this);
    updateBatchProducingState(BatchCollected);
    // Has to follow updateBatchProducingState, which ends a timeline that ran for show.
    startProduct();
}

// The first reason that applies wins, so the order counts: a waiting product is collected before
// the production is looked at. At 40 percent the status is shown, at 100 the tap goes on to the
// batch layer.
void MakerUI::onTapInBatchProducingEditMode()
{
    if (!batches()->isBatchProducible(this))
        showTextAnimation(getApp()->getLocalizationManager()->getStringWithString("batch_production_forbid",
                                                                                  m_areaData->getName().c_str()),
                          false, false);
    else if (isAutomationEnabled())
        showTextAnimation(Zentik::localized("batch_production_warning1"), false, false);
    else if (isCanCollect())
        doComplexMakerTapActions();
    else if (m_inputs.empty())
        return;
    else if (remainingProcessingTimeInPercentage() < complete)
        showStatusUI(false);
    else
        CBatchProducingLayer::onBatchProducibleTapped(this);
}

void MakerUI::randomDrop(int itemId, int collectId, int spriteValue)
{
    AreaBase::randomDrop(itemId, collectId, spriteValue, 0);
}

void MakerUI::randomDropForBP(int itemId, int collectId, int count, int spriteValue)
{
    // The signal delivers the count before the sprite value and the base class takes it after, so
    // the two change places.
    AreaBase::randomDrop(itemId, collectId, spriteValue, count);
}

void MakerUI::onMovedToWarehouse()
{
    AreaBase::onMovedToWarehouse();
    batches()->moveBatchProducingIntoWarehouse(this);
}

void MakerUI::onMovedOutFromWarehouse()
{
    // The reverse of the way in: there the base class goes first, here the batch does.
    batches()->moveBatchProducingOutofWarehouse(this);
    AreaBase::onMovedOutFromWarehouse();
}

// Speed-ups and skills

void MakerUI::performLightning()
{
    // Moves the start back by one full production time, which makes the product due now: at server
    // time 1000 with 300 seconds a product, the start becomes 700. A start of 0 means that nothing
    // is in work and is left alone.
    if (m_areaData->getStartTime() > 0)
        m_areaData->setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()) - m_productTime);
    finishProduct();
    // The old sprites and the old timeline go before updateMakerParts, which creates the parts
    // anew and ties the animations to them.
    for (const auto& [number, part] : m_parts)
        part->removeFromParent();
    m_parts.clear();
    renewTimeline();
    UIFactory::updateMakerParts(this);
    updateAnimals();
    startRandomAnimations();
    startProduct();
}

void MakerUI::playWorkingAnim()
{
    // A timeline that is already scheduled is left alone, so a second call doesn't restart the
    // movement.
    if (!m_animationManager || m_animationManager->isScheduled())
        return;
    m_animationManager->startAnimation();
    playStartAnimation();
}

void MakerUI::playSkillEffect()
{
    AreaBase::playSkillEffect();
    if (getIsWildHungerEnabled() && m_baseSprite)
        playWorkingAnim();
}

void MakerUI::stopSkillEffect()
{
    AreaBase::stopSkillEffect();
    if (m_animationManager)
        m_animationManager->stopAnimation();
    playIdleAnimation();
    startProduct(); // what was in work goes on
}

// Where things are

bool MakerUI::isAreaBaseTouched(engine::Touch* touch)
{
    // A tap on the bubble counts even where the base class finds no hit.
    Node* const badge = m_baseSprite ? m_baseSprite->childByTag(MapObjectTag::bubble) : nullptr;
    return AreaBase::isAreaBaseTouched(touch) || (badge && containsTouchLocation(touch, badge));
}

Point MakerUI::getMachineInputScreenPositon(int index)
{
    // An index outside the inputs, like an input without a hint sprite, gives the point (0, 0).
    const bool isThere = index >= 0 && static_cast<size_t>(index) < m_inputs.size();
    const Node* const hint = isThere ? m_inputs[static_cast<size_t>(index)]->getHintSprite() : nullptr;
    return hint ? middleInWorld(hint) : Point();
}

Point MakerUI::getMachineOutputScreenPosition()
{
    const Node* const product = m_output ? m_output->getProductSprite(0) : nullptr;
    return product ? middleInWorld(product) : Point();
}

Point MakerUI::getMachineOptionScreenPosition()
{
    const Node* const icon = m_inputs.empty() ? nullptr : m_inputs.front()->getMaterialImage();
    return icon ? middleInWorld(icon) : Point();
}

std::vector<Point> MakerUI::getMachineOutputAreaScreenPos()
{
    std::vector<Point> places;
    // Places without a sprite are skipped, so positions in the result needn't match those in the
    // tray: with sprites at 0 and 2, the second point belongs to place 2.
    for (int place = 0; m_output && place < m_output->getMaxProductNum(); ++place)
        if (const Node* const product = m_output->getProductSprite(place))
            places.push_back(middleInWorld(product));
    return places;
}

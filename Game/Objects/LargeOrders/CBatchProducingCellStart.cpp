/*
 * Starts a batch in an empty cell and plays the scene that goes with it. A timer drops the
 * materials from the producer one by one, then the cost is shown, and after a pause a picture of
 * the producer flies across the list into the cell. When it lands it becomes the cell's own
 * producer icon, with dust and a sound. If the producer or something else the flight needs is
 * missing, the icon is put into the cell directly.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/LargeOrders/CBatchProducingCell.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Particles/DustContainerV2.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <cstdlib>

using engine::Node;
using engine::Point;

// Null for an empty cell. The dynamic casts in the callers turn null into null, so they need no
// test of their own.
AreaBase* CBatchProducingCell::getProducer() const
{
    return m_state ? m_state->getAreaBase() : nullptr;
}

void CBatchProducingCell::setBatchProducingState(CBatchProducingState* state)
{
    constexpr float secondsPerMaterial = 0.4f;
    // A cell takes a batch only once; a second state or a null one changes nothing.
    if (m_state || !state)
        return;
    // The state and status come before initValidCell and addProducer, which read them.
    m_state = state;
    m_status = state->isMachineInWarehouse() ? Stored : Waiting;
    initValidCell();
    adjustProgressLabelVisibility(true);
    const AreaBase* const producer = getProducer();
    // A producer of neither kind, or none, has no materials to drop, so its icon appears at once
    // without the scene.
    if (const auto* const maker = dynamic_cast<const MakerUI*>(producer))
        m_materials = maker->getCurrentInputMaterialIds();
    else if (const auto* const machine = dynamic_cast<const NewMachine*>(producer))
        m_materials = machine->getCurrentInputMaterialIds();
    else
        return addProducer(makeProducerIcon());
    // Each tick drops one material. With three of them, the fourth tick shows the cost and the
    // flight follows 0.3 seconds later.
    m_nextMaterial = 0;
    schedule({this, &CBatchProducingCell::bpStartingAnimation}, secondsPerMaterial);
}

void CBatchProducingCell::bpStartingAnimation(float)
{
    constexpr float pause = 0.3f;
    if (m_nextMaterial < m_materials.size())
        return dropMaterial(m_materials[m_nextMaterial++]);
    // Without this, each further tick would show the cost and order the flight again.
    unschedule({this, &CBatchProducingCell::bpStartingAnimation});
    showCost();
    scheduleOnce({this, &CBatchProducingCell::makerFlyAnimation}, pause);
}

/// In the world.
Point CBatchProducingCell::getTopOfProducer() const
{
    AreaBase* const producer = getProducer();
    const engine::Sprite* const picture = producer ? producer->m_baseSprite.get() : nullptr;
    if (!picture)
        return {};
    // The height is scaled because the position is in the producer's space: a picture 200 high at
    // scale 0.5 adds 100. Without a picture the result is the origin.
    const float height = picture->getContentSize().height * picture->getScaleY();
    return producer->convertToWorldSpaceAR(picture->getPosition() + Point(0, height));
}

void CBatchProducingCell::dropMaterial(const std::string& itemId)
{
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(std::atoi(itemId.c_str()), true, "item", 3);
    // A material without an icon is skipped, but it still uses up its tick.
    if (!path || !getProducer())
        return;
    // The number is that of the products, so a batch of 5 shows -5 at each material.
    const std::string text = "-" + std::to_string(m_state->getProductCount());
    FX::moveDownAndDisappear(GameScene::sharedInstance(), getApp()->getTextureManager()->spriteWithFileNameSafe(path),
                             getTopOfProducer(), text.c_str());
}

void CBatchProducingCell::showCost()
{
    AreaBase* const producer = getProducer();
    const int op = m_state->getOPCost();
    const int count = m_state->getProductCount();
    // NewMachine plays its own animation for the cost; what follows is for MakerUI alone.
    if (auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->deductOpAnimationNewMachine(count, op);
    const auto* const maker = dynamic_cast<const MakerUI*>(producer);
    if (!maker)
        return;
    QMAnimation::showSpent(getSpentText({kPropertyOp, op}), getTopOfProducer());
    // Three inputs and a batch of 5 show +15 XP. Without inputs there is no such text.
    const int inputs = static_cast<int>(maker->getMachineInputs().size());
    if (inputs > 0)
        producer->showTextAnimation(("+" + std::to_string(inputs * count) + " XP").c_str(), true, false);
}

// The producer's picture flies from the farm into the cell

void CBatchProducingCell::makerFlyAnimation(float)
{
    CBatchProducingLayer* const list = CBatchProducingLayer::getInstance();
    AreaBase* const producer = getProducer();
    IconNode* const icon = makeProducerIcon();
    engine::Sprite* const picture = icon->getIcon();
    // The flight needs all of these. Otherwise the icon goes straight into the cell, and the
    // list's controls are enabled here because no landing will follow.
    if (!list || !producer || !producer->m_baseSprite || !picture)
    {
        addProducer(icon);
        if (list)
            list->enableAllUI();
        return;
    }
    const LayerPanZoom* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    const float zoom = farm ? std::min(farm->getScaleX(), farm->getScaleY()) : 1;
    // The icon is a child of the list while it flies, so both ends are converted from the world
    // into the list's space.
    const Point start =
        list->convertToNodeSpace(producer->convertToWorldSpaceAR(producer->m_baseSprite->getPosition()));
    const Point end = list->convertToNodeSpace(convertToWorldSpace(getProducerPlace()));
    const float aside = getApp()->getGraphicsContext()->adjustedScale(20);
    const float way = start.x - end.x;
    // A short way sideways bends in proportion, a longer one by the fixed amount. If aside is 20,
    // a way of 10 bends by 2, and ways of 300 and -300 both bend by 20 to the right.
    const float bend = std::abs(way) < aside ? 0.2f * way : aside;
    // Cancels the picture's own scale so that it starts at the farm's zoom: zoom 0.8 and picture
    // scale 0.5 give 1.6, and 1.6 times 0.5 is 0.8 again.
    icon->setScale(zoom / picture->getScale());
    icon->setPosition(start);
    picture->setOpacity(0);
    picture->runAction(engine::FadeIn::create(0.5f));
    list->addChild(icon, 0, CBatchProducingLayer::flyingProducerTag);
    engine::IntervalAction* const flight = engine::Ease::create(
        engine::BezierTo::create(0.7f, start, {start.x + bend, (start.y + end.y) / 2}, end), engine::Curve::In, 1.5f);
    // The two steps last 0.7 seconds together, as long as the flight they run beside.
    engine::IntervalAction* const growth =
        engine::Sequence::create({engine::ScaleTo::create(0.3f, 1.4f), engine::ScaleTo::create(0.4f, 1.1f)});
    // The callback must be last, as it takes the icon out of the list. It comes after 0.5, 0.3 and
    // 0.7 seconds, 1.5 in all.
    icon->runAction(engine::Sequence::create(
        {engine::ScaleBy::create(0.5f, 1.2f), engine::Delay::create(0.3f), engine::Parallel::create({flight, growth}),
         engine::CallFunction::create({this, &CBatchProducingCell::onFlightEnded})}));
}

void CBatchProducingCell::onFlightEnded(Node* icon)
{
    makerFlyEnd(icon);
}

void CBatchProducingCell::makerFlyEnd(Node* node)
{
    constexpr int level = 20;
    // Holds the icon while it has no parent, between leaving the list and joining the cell.
    const engine::Ref<IconNode> icon(dynamic_cast<IconNode*>(node));
    if (!icon)
        return;
    icon->removeFromParent();
    // Undoes the scale of the flight and any unfinished fade, since the cell shows the icon at its
    // plain size.
    icon->setScale(1);
    if (icon->getIcon())
        icon->getIcon()->setOpacity(255);
    addProducer(icon);
    auto* const dust = engine::autoreleased(new DustContainerV2);
    const engine::Size size = getContentSize();
    const auto at = [size](float x, float y) { return Point(x * size.width, y * size.height); };
    // The corners run from top left to top right, bottom right and bottom left, a tenth of the
    // cell inside its edges. The pairs 0, 1 and 2, 3 below are thus the top and the bottom.
    dust->setVertices(at(0.1f, 0.9f), at(0.9f, 0.9f), at(0.9f, 0.1f), at(0.1f, 0.1f));
    dust->setLineState(0, 1, true);
    dust->setLineState(2, 3, true);
    dust->onAnimationEnter();
    addChild(dust, level);
    getApp()->getAudioService()->playEffect("place_machine.mp3");
}

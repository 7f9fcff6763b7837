/*
 * Plays the upgrade of a machine base in timed steps: the camera moves there, the animation runs,
 * the new level appears after one second and finish() ends it after two. Until the camera arrives,
 * a time limit stands ready to close the layer, so touches can't stay blocked. The layer holds a
 * strong reference to the base, which keeps it valid through all steps.
 */
#include "Game/Objects/CombinedBases/MachineBaseUpgradeLayer.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

MachineBaseUpgradeLayer* MachineBaseUpgradeLayer::create(Ornament* base)
{
    if (!base)
        return nullptr;
    auto* const layer = new MachineBaseUpgradeLayer(base);
    return engine::autoreleased(layer, layer->init());
}

MachineBaseUpgradeLayer::MachineBaseUpgradeLayer(Ornament* base) : m_base(base) {}

MachineBaseUpgradeLayer::~MachineBaseUpgradeLayer() = default;

bool MachineBaseUpgradeLayer::init()
{
    if (!engine::Layer::init())
        return false;
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void MachineBaseUpgradeLayer::onEnter()
{
    constexpr float longest = 3;
    engine::Layer::onEnter();
    // Scheduled before the camera starts, so that onCameraArrived finds the limit to cancel even
    // if it is called at once.
    scheduleOnce({this, &MachineBaseUpgradeLayer::closeLayer}, longest);
    sceneMoveToNode(m_base, 0.5f, 0.5f, 0.3f, getApp()->getGraphicsContext()->adjustedScale(0.4f),
                    {this, &MachineBaseUpgradeLayer::onCameraArrived});
}

void MachineBaseUpgradeLayer::onCameraArrived()
{
    // Without a sprite there is nothing to animate. The limit is still running and closes the
    // layer.
    if (!m_base->m_baseSprite)
        return;
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    FX::showBuildingUpgradeAnimation(m_base, m_base->m_baseSprite, screen.adjustedScale(18), screen.adjustedScale(20),
                                     screen.adjustedScale(0.7f));
    // finish() closes the layer now. In a long frame the limit would come first, and the farm's grid would keep the
    // base's old size.
    unschedule({this, &MachineBaseUpgradeLayer::closeLayer});
    scheduleOnce({this, &MachineBaseUpgradeLayer::showNewLevel}, 1);
    scheduleOnce({this, &MachineBaseUpgradeLayer::finish}, 2);
}

void MachineBaseUpgradeLayer::showNewLevel(float)
{
    m_base->displayUIOfCurrLevel();
}

void MachineBaseUpgradeLayer::finish(float)
{
    // closeLayer() takes the layer from its parent, which may release the last reference while
    // this method is still running.
    const engine::Ref<MachineBaseUpgradeLayer> keep(this);
    m_base->postUpgradeOfSuperMachineBase();
    closeLayer(0);
}

void MachineBaseUpgradeLayer::closeLayer(float)
{
    unscheduleAll();
    removeFromParent();
}

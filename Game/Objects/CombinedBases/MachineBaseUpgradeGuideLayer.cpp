/*
 * Guides the player to the level-up button of a base and holds all touches meanwhile. The camera
 * moves first; on arrival the base is selected, and a frame later showHand looks for the button in
 * the ring and sends the hand there. A tap on the button is passed on and ends the guide, while
 * other touches end it only once the hand has arrived. Base, hand and button are held weakly, as
 * they can vanish between these steps.
 */
#include "Game/Objects/CombinedBases/MachineBaseUpgradeGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

using engine::Point;

MachineBaseUpgradeGuideLayer* MachineBaseUpgradeGuideLayer::create(AreaBase* base)
{
    if (!base)
        return nullptr;
    auto* const guide = new MachineBaseUpgradeGuideLayer(base);
    return engine::autoreleased(guide, guide->init());
}

MachineBaseUpgradeGuideLayer::MachineBaseUpgradeGuideLayer(AreaBase* base) : m_base(base) {}

MachineBaseUpgradeGuideLayer::~MachineBaseUpgradeGuideLayer() = default;

bool MachineBaseUpgradeGuideLayer::init()
{
    if (!engine::Layer::init())
        return false;
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void MachineBaseUpgradeGuideLayer::onEnter()
{
    engine::Layer::onEnter();
    sceneMoveToNode(m_base, 0.5f, 0.4f, 0.8f, getApp()->getGraphicsContext()->adjustedScale(0.4f),
                    {this, &MachineBaseUpgradeGuideLayer::onCameraArrived});
}

/// The base is picked up, which shows its ring of buttons.
void MachineBaseUpgradeGuideLayer::onCameraArrived()
{
    constexpr float above = 30;
    GameMap* const map = mapOnScreen();
    // The base may have been removed while the camera moved. Then no ring can open, and the guide
    // would go on holding the touches.
    if (!m_base || !map)
        return closeGuide();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_move);
    map->onMapObjSelected(m_base);
    // Switching touch off and on registers the layer again, after the ring that the selection has
    // just opened. Otherwise the ring's buttons could get a touch before ccTouchBegan does.
    setTouchEnabled(false);
    setTouchEnabled(true); // above the ring

    engine::Sprite* const hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    hand->setAnchorPoint({0, 1});
    hand->setRotation(217);
    hand->setScale(0.8f);
    // The base's origin goes through world space into this layer's space, since the two have
    // different parents. The hand starts a little above it.
    hand->setPosition(convertToNodeSpace(m_base->convertToWorldSpace({})) +
                      Point(0, getApp()->getGraphicsContext()->adjustedScale(above)));
    addChild(hand);
    m_hand = hand;
    // A delay of 0 means the next update, which gives the ring time to appear in the HUD.
    scheduleOnce({this, &MachineBaseUpgradeGuideLayer::showHand}, 0);
}

void MachineBaseUpgradeGuideLayer::showHand(float)
{
    constexpr float seconds = 0.5f;
    const engine::Node* const hud = hudOnScreen();
    const auto* const ring =
        hud ? dynamic_cast<const MoveSelectionPopup*>(hud->childByTag(HUDTag::moveSelection)) : nullptr;
    m_target = ring ? ring->getLevelupBtn() : nullptr;
    // Closing is necessary here: without a target or the ready flag, no touch could ever end the
    // guide.
    if (!m_target || !m_hand)
        return closeGuide();
    const engine::Size& size = m_target->getContentSize();
    // Middle of the button, just below its upper edge: for a size of 100 by 60 this is (50, 54) in
    // the button's own space.
    const Point place = convertToNodeSpace(m_target->convertToWorldSpace({0.5f * size.width, 0.9f * size.height}));
    m_hand->runAction(
        engine::Sequence::create({engine::MoveTo::create(seconds, place),
                                  engine::CallFunction::create({this, &MachineBaseUpgradeGuideLayer::onHandArrived})}));
}

void MachineBaseUpgradeGuideLayer::onHandArrived()
{
    // From now on the end of any touch closes the guide, wherever it is.
    m_isReady = true;
    GameUtil::setupArrowAnimation(m_hand, true, 0, false);
}

// All touches are the guide's; it hands on those at the button.

bool MachineBaseUpgradeGuideLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_isPressed = containsTouchLocation(touch, m_target);
    if (m_isPressed)
        m_target->selected();
    return true;
}

void MachineBaseUpgradeGuideLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Only a touch that began on the button changes its look, released when the finger slides off
    // and pressed again when it returns.
    if (!m_isPressed || !m_target)
        return;
    if (containsTouchLocation(touch, m_target))
        m_target->selected();
    else
        m_target->unselected();
}

void MachineBaseUpgradeGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Activating the button or closing the guide can drop the last reference to this layer, yet
    // members are read afterwards. The button is kept for the same reason, as its action may
    // remove the ring.
    const engine::Ref<MachineBaseUpgradeGuideLayer> keep(this);
    const engine::Ref<engine::MenuItem> button(m_isPressed ? m_target.get() : nullptr);
    m_isPressed = false;
    // A tap must both begin and end on the button.
    const bool isTapped = button && containsTouchLocation(touch, button);
    if (button)
        button->unselected();
    if (isTapped)
        button->activate();
    if (isTapped || m_isReady)
        closeGuide();
}

void MachineBaseUpgradeGuideLayer::closeGuide()
{
    // The panel is found by name, so the guide has to be opened under this same name.
    GameScene::sharedInstance()->closePanel("MachineBaseUpgradeGuideLayer");
}

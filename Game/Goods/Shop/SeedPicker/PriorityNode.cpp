/*
 * Claims touches that start outside the picker's table and turns them into moving the farm or
 * closing the picker. ccTouchBegan decides on the claim, ccTouchMoved shifts the farm and marks
 * the touch as a drag, and ccTouchEnded closes the picker only without that mark. The back button
 * closes it through the same closePicker.
 */
#include "Game/Goods/Shop/SeedPicker/PriorityNode.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/SeedPicker/SeedsShopLayer.h"
#include "Game/HUD/HUDLayer.h"

#include <cmath>
#include <utility>

namespace
{
/// The picker's table takes the right edge of the screen.
bool isLeftOfTable(const engine::Touch& touch, const SeedsShopLayer& picker)
{
    // With a window 960 wide and a table of 300, x up to 659 is left of the table and 660 is not.
    return engine::Director::instance()->getWindowSize().width - picker.getTableSize().width >
           std::trunc(touch.getLocationInView().x);
}
}

PriorityNode* PriorityNode::node()
{
    return engine::make<PriorityNode>();
}

void PriorityNode::onEnter()
{
    startTouches(this, true);
    addToInspector();
    Node::onEnter();
}

void PriorityNode::onExit()
{
    stopTouches(this);
    Node::onExit();
    removeFromInspector();
}

bool PriorityNode::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    const SeedsShopLayer* const picker = SeedsShopLayer::find();
    if (!picker)
        return false;
    if (isLeftOfTable(*touch, *picker))
        return true;
    const float height = engine::Director::instance()->getWindowSize().height;
    const float margin = std::trunc((height - picker->getTableSize().height) / 2);
    const float y = std::trunc(touch->getLocationInView().y);
    // In a window 640 high, a table of 600 leaves margins of 20. Touches there are claimed, but
    // right of the table's edge they neither move the farm nor close the picker.
    return y <= margin || y >= height - margin;
}

void PriorityNode::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    m_moved = true;
    const SeedsShopLayer* const picker = SeedsShopLayer::find();
    LayerPanZoom* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    if (farm && picker && picker->getIsActive() && isLeftOfTable(*touch, *picker))
        farm->setPosition(farm->getPosition() + touch->getDelta());
}

void PriorityNode::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const SeedsShopLayer* const picker = SeedsShopLayer::find();
    // The exchange stands first so that the mark is cleared for the next touch whatever the other
    // tests say.
    if (!std::exchange(m_moved, false) && picker && isLeftOfTable(*touch, *picker))
        closePicker();
}

void PriorityNode::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_moved = false;
}

bool PriorityNode::respondToBackBtn()
{
    return closePicker();
}

bool PriorityNode::closePicker()
{
    const SeedsShopLayer* const picker = SeedsShopLayer::find();
    if (!picker || !picker->getIsActive())
        return false;
    // Holds the node until the return, since removal from its parent may drop the last other
    // reference.
    const engine::Ref<PriorityNode> self(this);
    hudOnScreen()->moveMenu(false, false, false);
    removeFromParent();
    return true;
}

/*
 * Lists the hooks, or the floats during net fishing, and shows in a bubble what a tapped one can
 * catch. The cells change or boost the gear and report back through setHookChanged and
 * setWillBoost; onExit uses the first of these to decide on a tip. Touch handling tells taps from
 * drags, and the list is locked while the bubble is open.
 */
#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishCell.h"
#include "Game/Fishing/Panels/CFishingHookSelectCell.h"
#include "Game/Fishing/Panels/FishOfHook.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
constexpr int bubbleListTag = 62;

}

CFishingHookSelectLayer* CFishingHookSelectLayer::create()
{
    return engine::make<CFishingHookSelectLayer>();
}

CFishingHookSelectLayer::CFishingHookSelectLayer() : FishingGearLayer(FishingItemIds::tutorialHook) {}

bool CFishingHookSelectLayer::init()
{
    // Read once, so that the title and the list always speak of the same kind of gear.
    const bool showsFloats = fishing().isNetFishState();
    if (!FishingGearLayer::init() || !initWindow(showsFloats ? "anchor_select" : "Fishing_select_hook",
                                                 {this, &CFishingHookSelectLayer::menuCallback}))
        return false;
    const CFishingContext& context = fishingContext();
    fillList(showsFloats ? context.getFishingFloatList() : context.getFishhookList(),
             [this](StoreData* hook) { return CFishingHookSelectCell::create(hook, this); });
    return true;
}

void CFishingHookSelectLayer::onEnter()
{
    FishingGearLayer::onEnter();
    startTouches(this, true);
}

void CFishingHookSelectLayer::onExit()
{
    stopTouches(this);
    if (CFishingScene* const scene = CFishingScene::getInstance())
    {
        // The tool is placed on every exit, changed or not, but the net fishing tip needs a real
        // change. The scene may already be gone when the panel leaves with it.
        scene->placeFishTool();
        if (m_isHookChanged)
            scene->popNetFishingNotifyTip();
    }
    FishingGearLayer::onExit();
}

void CFishingHookSelectLayer::menuCallback(engine::Object*)
{
    // Further taps during closing neither click nor leave a second time.
    if (willBeClosed())
        return;
    playClick();
    leave();
}

// What a hook catches

bool CFishingHookSelectLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_hasTouchMoved = false;
    // Only a touch that starts on the list is claimed, so a tap beside the list does not close the
    // bubble.
    return containsTouchLocation(touch, getPart(PartList));
}

void CFishingHookSelectLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // A single move event is enough to make the touch a drag, whatever the distance.
    m_hasTouchMoved = true;
}

void CFishingHookSelectLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_hasTouchMoved || !getList())
        return;
    // The first picture under the finger wins and ends the search. A tap on no picture closes the
    // bubble, unless it lands on the bubble itself.
    for (engine::Object* const child : *getList()->getContainer()->getChildren())
    {
        const auto* const cell = dynamic_cast<CFishingHookSelectCell*>(child);
        if (cell && containsTouchLocation(touch, cell->getHookIconSprite()))
            return showFishBubble(cell->getHookId(), touch->getLocation());
    }
    if (!containsTouchLocation(touch, getPart(PartBubble)))
        hideBubble();
}

void CFishingHookSelectLayer::hideBubble()
{
    hud::show(getPart(PartBubble), false);
    // Undoes the lock set by showFishBubble; without it the list could not be scrolled again.
    // ccTouchEnded has already made sure that there is a list.
    getList()->setTouchEnabled(true);
}

void CFishingHookSelectLayer::showFishBubble(int itemId, const engine::Point& point)
{
    constexpr float fishInView = 8.5f;
    constexpr float growTime = 0.3f;
    Node* const bubble = getPart(PartBubble);
    Node* const holder = findNode(bubble, {bubbleListTag});
    const std::vector<int> fishIds = getFishOfHook(GlobalData::instance()->getStoreData(itemId));
    // With no known fish nothing changes, and a bubble that is already open keeps its old content.
    if (!holder || fishIds.empty())
        return;
    holder->removeAllChildren();
    const Size& size = holder->getContentSize();
    engine::ScrollView* const strip = engine::ScrollView::create(size);
    strip->setDirection(engine::ScrollDirection::Horizontal);
    // In a holder 340 wide each fish gets 40. Three fish need 120, so the strip stays 340 wide and
    // they start at x = 110, centred. Ten need 400, so the strip grows, starts at 0 and can be
    // scrolled.
    const float width = size.width / fishInView;
    const float fishWidth = width * static_cast<float>(fishIds.size());
    strip->setContentSize({std::max(size.width, fishWidth), size.height});
    float x = std::max(0.f, (size.width - fishWidth) / 2);
    for (const int id : fishIds)
    {
        CFishCell* const fish = CFishCell::create(id, {width, size.height});
        fish->setPosition(x, -hud::adjusted(2));
        strip->addChild(fish);
        x += width;
    }
    holder->addChild(strip);

    // The touch comes in world coordinates, but a position counts in those of the parent.
    bubble->setPosition(bubble->getParent()->convertToNodeSpace(point));
    bubble->setVisible(true);
    bubble->setScale(0);
    // A second tap may come while the bubble still grows; the old action would otherwise compete
    // with the new one over the scale.
    bubble->stopAllActions();
    bubble->runAction(engine::Ease::create(engine::ScaleTo::create(growTime, 1), engine::Curve::BackOut));
    getList()->setTouchEnabled(false);
}

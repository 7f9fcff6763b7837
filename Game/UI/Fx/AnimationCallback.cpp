/*
 * Holds the endings of effects, called by actions with a node and an untyped pointer. remove()
 * takes away the flown sprite and, if a product came with it, first announces that at the barn.
 * sparkle() puts a star on the counter named by a text, for which it needs the HUD on screen.
 * getCallbacker() gives all callers the same object.
 */
#include "Game/UI/Fx/AnimationCallback.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Game/UI/Fx/FX.h"
#include "Library/Util/Lasting.h"

#include <string_view>

namespace
{
/// The barn lights up under "+3 Carrot".
void greetAtBarn(const CollectProductDemo& product)
{
    GameScene* const farm = GameScene::sharedInstance();
    HUDLayer* const hud = farm->getHUDLayer2();
    // Without a HUD there is no barn to light up, and the label is left out too.
    if (!hud)
        return;
    hud->barnHighlight();
    const engine::Point barn = hud->getBarnPosition(false);
    engine::Point place(barn.x, 2 * barn.y);
    if (GlobalData::instance()->isNeighbor())
        place.y += getApp()->getGraphicsContext()->adjustedScale(65);
    QMAnimation::showAnimatedLabel("+" + std::to_string(product.getCount()) + " " + product.getName(), place,
                                   {255, 255, 255}, farm);
}
}

void AnimationCallback::remove(engine::Node* node, void* data)
{
    // The reference keeps the product alive until the end of the block; leaving its parent could
    // otherwise drop the last one.
    const engine::Ref<CollectProductDemo> product(static_cast<CollectProductDemo*>(data));
    if (product)
    {
        // Comes first because it reads the count and the name while the product is still in place.
        greetAtBarn(*product);
        product->setLeaveState(true);
        product->removeFromParent();
    }
    if (node)
        node->removeFromParent();
}

void AnimationCallback::show(engine::Node* node, void*)
{
    node->setVisible(true);
}

void AnimationCallback::sparkle(engine::Node* node, void* data)
{
    const auto addStar = [](const engine::Point& place)
    { FX::addSparkle(ConstLayer::sharedInstance(), place.x, place.y); };
    // No data is not the same as an empty text: "none" matches no counter and shows nothing, while
    // the empty text asks for the node's own place.
    const std::string_view counter = data ? static_cast<const char*>(data) : "none";
    // Answered before the HUD is looked up, so this star needs none. The node must not be null
    // here.
    if (counter.empty())
        return addStar(node->getPosition());
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    if (counter == "XP")
    {
        addStar(hud->getExpPosition());
        getApp()->getAudioService()->playEffect("add_xp.mp3");
    }
    else if (counter == "Coins")
    {
        addStar(hud->getCoinPosition());
        getApp()->getAudioService()->playEffect("coin_add.mp3");
    }
    else if (counter == "RC")
        addStar(hud->getRCImagePosition());
    else if (counter == "OP")
        addStar(hud->getOPPosition());
    else if (counter == "GIFTBOX")
        addStar(hud->getGiftBoxPosition());
    else if (counter == "BARN")
        addStar(hud->getBarnPosition(false));
}

AnimationCallback* getCallbacker()
{
    static Zentik::Lasting<AnimationCallback> one;
    return one.get();
}

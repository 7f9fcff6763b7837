/*
 * Sends collected products to the barn in two ways. One overload wraps an item's icon in a
 * CollectProductDemo and puts it on the farm map where a given node stands. The other flies a
 * sprite along a curve to the barn's place on the HUD while its size pulses, then runs the
 * caller's callback and reports the arrival through the callbacker.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Fx/AnimationCallback.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>

using engine::ScaleBy;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr float mostPixels = 60; ///< of a picture's height

/// Keeps the product alive until its picture is in the barn.
class ProductArrival : public engine::Object
{
public:
    explicit ProductArrival(CollectProductDemo* product) : m_product(product) {}
    void arrive(engine::Node* picture) { getCallbacker()->remove(picture, m_product.get()); }

private:
    engine::Ref<CollectProductDemo> m_product;
};

engine::IntervalAction* ease(engine::IntervalAction* action)
{
    return engine::Ease::create(action, engine::Curve::InOut, 1.5f);
}

Sprite* makeIcon(int itemId)
{
    // Tries the plain lookup first and the one with the flag second; null comes back if both find
    // nothing.
    Sprite* const icon = IconNodeUtil::createItemSprite(itemId);
    return icon ? icon : IconNodeUtil::createItemSprite(itemId, true);
}
}

void FX::flyToBarn(engine::Node* node, int itemId, const char* name, int count)
{
    LayerPanZoom* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    // Any missing input leaves icon null, which leaves product null, so the single check below
    // covers all the cases.
    Sprite* const icon = node && name && farm ? makeIcon(itemId) : nullptr;
    CollectProductDemo* const product = icon ? CollectProductDemo::create() : nullptr;
    if (!product)
        return;
    product->setName(name);
    product->setCount(count);
    product->setSprite(icon);
    // Going through world space puts the product over the node even when the map is panned or
    // zoomed.
    product->setPosition(farm->convertToNodeSpace(node->convertToWorldSpace({0, 0})));
    farm->addChild(product, BIGGER_ZORDER);
}

Sprite* FX::flyToBarn(Sprite* sprite, float x, float y, CollectProductDemo* demo, bool forNeighbour, float duration,
                      engine::CallFunction* arrived)
{
    // Without a HUD there is no target. Null tells the caller that no flight began, and arrived is
    // not run.
    HUDLayer* const hud = hudOnScreen();
    if (!hud || !sprite)
        return nullptr;
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const float density = engine::Director::instance()->getContentScaleFactor();
    const float scale = std::max(density, graphics->adjustedScale(1));
    const float height = sprite->getContentSize().height * density;
    // Shrinks tall pictures to 60 pixels and never enlarges: 120 pixels give 0.5, 40 give 1. A
    // height of zero gives 1 and avoids the division.
    const float fit = height > 0 ? std::min(mostPixels / height, 1.0f) : 1;
    engine::Point target = hud->getBarnPosition(false);
    if (forNeighbour)
        target.y += graphics->adjustedScale(65);
    const engine::Size window = engine::Director::instance()->getWindowSize();

    sprite->setPosition(x, y);
    // The five scale steps below last 1, 1, 2, 1 and 2 parts, seven in all, so the pulsing ends
    // together with the flight.
    const float part = duration / 7;
    // The control points are the start itself and the middle of the window, so the path bends
    // towards the centre.
    engine::IntervalAction* const way =
        engine::BezierTo::create(duration, {x, y}, {window.width / 2, window.height / 2}, target);
    // ScaleBy multiplies the current scale while ScaleTo sets it outright. With scale 2 and fit
    // 0.5 the steps after the first reach 1, 1.1, 0.55 and 1.05.
    engine::IntervalAction* const swelling =
        Sequence::create({ScaleBy::create(part, fit), ScaleTo::create(part, scale * fit),
                          ease(ScaleTo::create(2 * part, scale * 1.1f * fit)), ScaleBy::create(part, fit),
                          ease(ScaleTo::create(2 * part, scale * 1.05f * fit))});
    const auto arrival = engine::Ref<ProductArrival>::adopt(new ProductArrival(demo));
    // The order matters: arrived runs once the flight is over but before the picture is handed
    // over for removal.
    sprite->runAction(Sequence::create({ease(engine::Parallel::create({way, swelling})), arrived,
                                        engine::CallFunction::create({arrival.get(), &ProductArrival::arrive})}));
    return sprite;
}

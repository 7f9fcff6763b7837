/*
 * Shows a won item on its way to the HUD: a separate node bearing the icon is put into the game
 * scene, so the panel's own icon stays untouched.
 */
#include "Game/Daily/Calendar/RewardFlight.h"

#include "Engine/Scene/Node.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Animation/FlyExplosion.h"

void flyIconToHud(const engine::Node& icon, int itemId, int target)
{
    const engine::Size& size = icon.getContentSize();
    // The flying node is anchored at its middle, so a 40 by 60 icon starts from (20, 30).
    const engine::Point place = icon.convertToWorldSpace({size.width / 2, size.height / 2});
    engine::Node* const flying = engine::Node::create();
    flying->setContentSize(size);
    flying->setAnchorPoint({0.5f, 0.5f});
    flying->setPosition(place);
    GameUtil::addIconAsync(flying, itemId);
    GameScene::sharedInstance()->addChild(flying);
    FlyExplosion* const flight = FlyExplosion::create(place);
    flight->setupStar();
    flight->fly(flying, target);
}

void flyIconToGiftBox(const engine::Node& icon, int itemId)
{
    constexpr int giftBox = 3;
    flyIconToHud(icon, itemId, giftBox);
}

/*
 * Turns a touched balloon into a gift box on the farm, which falls, gives off stars and opens a
 * reward panel when pressed. Each box sits in a menu of its own that is a child of the farm's pan
 * and zoom layer, so it moves with the map, while its callbacks belong to this HUD layer. The
 * stars run through a chain of callbacks that lifts, fades and removes them.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Offers/Balloon/RCBalloonRewardLayer.h"

using engine::MenuItemSprite;
using engine::MoveBy;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::Sequence;
using engine::Size;

namespace
{
constexpr int menuTag = 39527;
constexpr int giftBoxTag = 1;
constexpr float fall = 50;
}

void HUDLayer::RCBalloonTouched(Node* balloon)
{
    Node* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    if (!balloon || !balloon->getParent() || !farm)
        return;
    // The balloon's position is in its parent's space and the box needs one in the farm's, so it
    // goes through world space.
    dropGiftBox(farm->convertToNodeSpace(balloon->getParent()->convertToWorldSpace(balloon->getPosition())));
    controllers()->getRCBalloonController()->setHaveTouched(true);
}

void HUDLayer::dropGiftBox(const Point& place)
{
    constexpr int menuZOrder = 9;
    MenuItemSprite* const gift = MenuItemSprite::create(hud::textures()->spriteWithFrameNameSafe("panelui_gift1.png"),
                                                        nullptr, nullptr, {this, &HUDLayer::onGiftBoxPressed});
    gift->setScale(2 / hud::adjusted(1));
    gift->setPosition(place);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(gift, 0, giftBoxTag);
    menu->setPosition(0, 0);
    GameScene::sharedInstance()->getPanZoomLayer()->addChild(menu, menuZOrder, menuTag);
    giftBoxAction(gift);
}

void HUDLayer::takeGiftBoxes()
{
    Node* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    std::vector<Point> places;
    // The old boxes are all removed before new ones are dropped. New menus carry the same tag, so
    // dropping them inside this loop would keep it running forever.
    while (Node* const menu = farm ? farm->childByTag(menuTag) : nullptr)
    {
        // The new box falls again by the same distance, so it starts that much higher: with an
        // adjusted fall of 50, one found at 100 starts at 150 and ends at 100.
        if (const Node* const gift = menu->childByTag(giftBoxTag))
            places.push_back(gift->getPosition() + Point(0, hud::adjusted(fall)));
        menu->removeFromParent();
    }
    for (const Point& place : places)
        dropGiftBox(place);
}

/// It falls, and sparkles until it is pressed.
void HUDLayer::giftBoxAction(Node* giftBox)
{
    if (!giftBox)
        return;
    giftBox->runAction(MoveBy::create(0.5f, {0, -hud::adjusted(fall)}));
    // The first stars come after 1.5 seconds, when the fall of half a second is over.
    giftBox->runAction(engine::RepeatForever::create(Sequence::create(
        {engine::Delay::create(1.5f), engine::CallFunction::create({this, &HUDLayer::starActionForBalloon})})));
}

void HUDLayer::onGiftBoxPressed(engine::Object* sender)
{
    if (RCBalloonRewardLayer* const panel = RCBalloonRewardLayer::create())
    {
        addChild(panel);
        panel->setMenuSprite(dynamic_cast<MenuItemSprite*>(sender));
    }
    // The reward is requested even when no panel could be created.
    controllers()->getRCBalloonController()->requestRCBalloonReward();
}

/// A star in each quarter of the box.
void HUDLayer::starActionForBalloon(Node* giftBox)
{
    constexpr Point quarters[] = {{-0.25f, 0.25f}, {0.25f, 0.25f}, {0.25f, -0.25f}, {-0.25f, -0.25f}};
    const Size size = giftBox->getContentSize();
    for (const Point& quarter : quarters)
    {
        // One shift serves both directions, so a star strays along the diagonal. With no shift,
        // the first star on a box of 100 by 80 starts at 25, 60.
        const float shift = 0.1f * engine::Random::between(-1, 1);
        Node* const star = hud::textures()->spriteWithFrameNameSafe("star_ani0.png");
        star->setScale(1.5f);
        star->setPosition((0.5f + quarter.x + shift) * size.width, (0.5f + quarter.y + shift) * size.height);
        giftBox->addChild(star, 10);
        star->runAction(Sequence::create(
            {Parallel::create({MoveBy::create(1, {0, hud::adjusted(80)}), engine::RotateBy::create(1, 90)}),
             engine::CallFunction::create({this, &HUDLayer::starFadeOut})}));
    }
}

void HUDLayer::starFadeOut(Node* star)
{
    constexpr float seconds = 0.5f;
    star->runAction(Sequence::create(
        {Parallel::create({engine::FadeOut::create(seconds), MoveBy::create(seconds, {0, hud::adjusted(25)})}),
         engine::CallFunction::create({this, &HUDLayer::starRemoved})}));
}

void HUDLayer::starRemoved(Node* star)
{
    // Without this step faded stars would pile up on the box, four in each round.
    star->removeFromParent();
}

/*
 * Plays a reward animation over a mask: a copy of the given picture flies from its place to the
 * centre, rests in front of a turning light and then shrinks into the HUD's gift box. init has to
 * come first, as it loads the sheet and sets up the mask; setSprite then builds and starts both
 * animations. The picture's last action is finish, which highlights the gift box and removes the
 * layer. A touch removes the layer directly, without the highlight.
 */
#include "Game/Progress/Collections/CollectMachineRewardLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Delay;
using engine::MoveTo;
using engine::Parallel;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr int pictureZOrder = 5;
constexpr int lightZOrder = 1;
constexpr float arrivalSeconds = 0.33f;
}

CollectMachineRewardLayer* CollectMachineRewardLayer::create()
{
    return engine::make<CollectMachineRewardLayer>();
}

CollectMachineRewardLayer::~CollectMachineRewardLayer()
{
    unloadTextureSheet("FortuneWheelLayer");
}

bool CollectMachineRewardLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    loadTextureSheet("FortuneWheelLayer.plist");
    addMask();
    getMask()->coverPanels();
    return true;
}

void CollectMachineRewardLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
}

void CollectMachineRewardLayer::onExit()
{
    stopTouches(this);
    CBaseLayer::onExit();
}

// The back button neither ends nor shortens the animation.
bool CollectMachineRewardLayer::respondToBackBtn()
{
    return true;
}

bool CollectMachineRewardLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    removeFromParent();
    return true;
}

void CollectMachineRewardLayer::setSprite(Sprite* picture, const Point& position)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    Sprite* copy = GameUtil::deepCopyFromSprite(picture, true);
    // Without a copy a blank sprite takes its place, so the sequence still runs and reaches
    // finish.
    if (!copy)
        copy = textures->spriteWithFrameNameSafe("blank.png");
    const Point centre(getContentSize().width / 2, getContentSize().height / 2);
    // Scales are multiples of the copy's own, except the last one: a copy with scale 2 starts at
    // 5, goes to 2.4, then 1.6, and ends at 0.4.
    const float scale = copy->getScale();
    copy->setPosition(convertToNodeSpace(position));
    copy->setOpacity(0);
    copy->setScale(2.5f * scale);
    addChild(copy, pictureZOrder);
    HUDLayer* const hud = hudOnScreen();
    // With no HUD on screen the picture shrinks where it is, at the centre.
    const Point giftBox = hud ? convertToNodeSpace(hud->getGiftBoxPosition()) : centre;
    // The steps take 0.33 + 0.6 + 0.5 + 0.6 + 1 = 3.03 seconds before finish is called.
    copy->runAction(Sequence::create(
        {Parallel::create({MoveTo::create(arrivalSeconds, centre), engine::FadeIn::create(arrivalSeconds)}),
         ScaleTo::create(0.6f, 1.2f * scale), Delay::create(0.5f), ScaleTo::create(0.6f, 0.8f * scale),
         Parallel::create({MoveTo::create(1, giftBox), ScaleTo::create(1, 0.4f)}),
         engine::CallFunction::create({this, &CollectMachineRewardLayer::finish})}));

    Sprite* const light = textures->spriteWithFrameNameSafe("wheel_light.png");
    light->setPosition(centre);
    light->setScale(0.4f);
    // Stays hidden until the picture has arrived. Its fade ends after 0.33 + 1.5 + 0.75 = 2.58
    // seconds, before finish removes the layer.
    light->setVisible(false);
    addChild(light, lightZOrder);
    light->runAction(Sequence::create(
        {Delay::create(arrivalSeconds), engine::Show::create(),
         Parallel::create({engine::RotateBy::create(3, 180),
                           Sequence::create({ScaleTo::create(0.2f, 2), Delay::create(1), ScaleTo::create(1.2f, 0.5f)}),
                           Sequence::create({Delay::create(1.5f), engine::FadeOut::create(0.75f)})})}));
}

void CollectMachineRewardLayer::finish()
{
    // Asked for anew, since the HUD seen by setSprite may be gone by now.
    if (HUDLayer* const hud = hudOnScreen())
        hud->giftBoxHighLight();
    removeFromParent();
}

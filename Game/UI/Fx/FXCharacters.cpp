/*
 * Builds the people and animals shown in the UI, from three kinds of source: QMNpc characters
 * looked up by name, a layout file, and single frames of a texture sheet. The sprite-based ones go
 * through makePerson, and animate adds endless frame loops where something has to move. Each
 * function returns a node that has no parent yet, so the caller places it and adds it to a scene.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Platform/Device.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/ResourceFile.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMNpc.h"

using engine::MoveBy;
using engine::Sprite;

namespace
{
// Frame numbers are taken modulo this, so they run from 0 to 3 and wrap.
constexpr int beePictures = 4;

// The sheet is loaded before the frame is asked for, since the lookup goes by frame name alone and
// needs the sheet's frames to be registered.
Sprite* makePerson(const char* frame)
{
    getApp()->getTextureManager()->loadTextureSheet("boy.plist");
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
}

/// Plays the frames for ever; what is missing is skipped.
void animate(Sprite* sprite, const std::string& name, std::initializer_list<int> numbers, float secondsPerFrame)
{
    engine::Array* const frames = engine::Array::create();
    for (const int number : numbers)
        frames->addObject(engine::SpriteFrameCache::instance()->frame(name + std::to_string(number) + ".png"));
    // With no frames at all the sprite keeps its still picture. One round lasts the number of
    // frames times secondsPerFrame, so repeating a number in the list holds that picture longer.
    if (frames->count())
        sprite->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame, true)));
}
}

engine::Node* FX::createDad1()
{
    return QMNpc::create("Dad_seed");
}

engine::Node* FX::createBoyJump()
{
    return QMNpc::create("Vavuzu_jump");
}

engine::Node* FX::createGrandPa0()
{
    return QMNpc::create("grandpa");
}

engine::Node* FX::createGirlAnimation()
{
    return QMNpc::create("quorvan_apple");
}

engine::Node* FX::createBoyAnimation()
{
    return QMNpc::create(engine::Random::next() % 2 ? "Vavuzu_spade1" : "Vavuzu_kettle");
}

engine::Node* FX::createBoyAnimationV2(bool)
{
    engine::Node* const boy = QMNpc::create("Vavuzu_spade2");
    // A negative anchor lies outside the picture, to its lower left, so the boy is drawn right of
    // and above his position: by 20 and 30 for a size of 100 by 200.
    if (boy)
        boy->setAnchorPoint({-0.2f, -0.15f});
    return boy;
}

engine::Node* FX::createMom0()
{
    // Only the layout differs between devices; the texture sheet is the same for both.
    const bool isTablet = engine::getTargetPlatform() == engine::Platform::IPad;
    const std::string sheet = locateResource("resort/mom.plist");
    const std::string layout = locateResource(isTablet ? "resort/mom_ipad.ccbi" : "resort/mom.ccbi");
    getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    engine::Node* const mom = getApp()->getLayoutManager()->loadCCBILayoutFromCache(layout.c_str(), nullptr);
    // The layout may fail to load, and the caller then gets null. Otherwise the anchor puts the
    // middle of the right edge on the node's position.
    if (mom)
        mom->setAnchorPoint({1, 0.5f});
    return mom;
}

Sprite* FX::createGirl()
{
    Sprite* const girl = makePerson("quorvan.png");
    girl->setScale(0.8f);
    return girl;
}

Sprite* FX::createGrandmaAnimation()
{
    return makePerson("grandma.png");
}

Sprite* FX::createBoyAnimationV0(bool animated)
{
    Sprite* const boy = makePerson("newboy1_0.png");
    if (!animated)
        return boy;
    const float unit = getApp()->getGraphicsContext()->adjustedScale(1);
    // The eyes are a separate sprite on top of the still boy, so only they need frames. One round
    // takes 2.3 seconds, 0.3 of them for the blink.
    Sprite* const eyes = makePerson("newboy1_1.png");
    // He looks for two seconds, and then he blinks.
    animate(eyes, "newboy1_", {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2, 3, 2}, 0.1f);
    eyes->setPosition(61 * unit, 155 * unit);
    boy->addChild(eyes);
    Sprite* const sheep = makePerson("image_panel_sheep.png");
    sheep->setPosition(3 * unit, 38 * unit);
    // Order 1 draws the sheep in front of the eyes, which are added with the default order.
    boy->addChild(sheep, 1);
    return boy;
}

Sprite* FX::createBeeAnimation(int phase)
{
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
    Sprite* const bee = getApp()->getTextureManager()->spriteWithFrameNameSafe("beeannim_0.png");
    // The wing frames start at the phase as well: phase 2 plays 2, 3, 0, 1.
    animate(bee, "beeannim_",
            {phase % beePictures, (phase + 1) % beePictures, (phase + 2) % beePictures, (phase + 3) % beePictures},
            0.06f);

    // All phases bob alike, and start at different points of it.
    const float height = getApp()->getGraphicsContext()->adjustedY(4);
    const auto part = static_cast<float>(phase);
    // The part of the height already climbed at the start; the last move of the round makes up for
    // it.
    const float done = 0.25f * height * part;
    // The moves of a round add up to zero and take 0.8 seconds, so the bee does not drift. With
    // height 4, phase 2 goes up 2, down 4 and up 2. Phase 0 has its own branch because the general
    // form would begin with a move of no duration. Phases are expected to be 0 to 3.
    engine::Sequence* const bob =
        phase == 0 ? engine::Sequence::create({MoveBy::create(0.4f, {0, height}), MoveBy::create(0.4f, {0, -height})})
                   : engine::Sequence::create({MoveBy::create(0.1f * part, {0, height - done}),
                                               MoveBy::create(0.4f, {0, -height}),
                                               MoveBy::create((4 - part) * 0.1f, {0, done})});
    bee->runAction(engine::RepeatForever::create(bob));
    return bee;
}

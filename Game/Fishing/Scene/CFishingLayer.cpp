/*
 * Draws the sea behind fishing: background, drifting lights, stones, wharf and frame are built
 * once, while the fish are moved by the layer's own drawing. Each frame measures the time since
 * the last one, may send resting fish on a new way, and then advances them by that time. The catch
 * runs as a chain: a splash animation ends in a callback, which opens the mini-game as a child and
 * zooms the layer in. A picture that can't be loaded is left out without failing the setup.
 * Zooming in hides the wharf, so it has to be followed by zooming out.
 */
#include "Game/Fishing/Scene/CFishingLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Fishing/Scene/CFishingCatchFishLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Fishing/Scene/FishingSeaEffectLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"

#include <cmath>

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int wharfTag = 10;
constexpr float rippleSpeed = 0.05f;

/// A place by its fractions of the window.
Point at(float x, float y)
{
    // The place is worked out once, at the call: in a window of 1024 by 768, at(0.5, 0.37) is
    // (512, 284.16).
    return {x * getWindow().width, y * getWindow().height};
}

void repeat(engine::Node* node, std::initializer_list<engine::IntervalAction*> steps)
{
    node->runAction(engine::RepeatForever::create(engine::Sequence::create(steps)));
}
}

CFishingLayer* CFishingLayer::create()
{
    return engine::make<CFishingLayer>();
}

CFishingLayer::CFishingLayer() = default;
CFishingLayer::~CFishingLayer() = default;

bool CFishingLayer::init()
{
    constexpr float fishScale = 0.3f;
    addWater();
    // Has to be set before the first draw(), which would otherwise take all the time since zero as
    // one frame.
    m_lastTick = QMUtils::getMilliCount();
    for (FishAnimation& fish : m_fish)
        fish.init(this, fishScale, false);
    addStones();
    addWharf();
    addFrame();
    return Node::init();
}

FishingSeaEffectLayer* CFishingLayer::addRipples(const char* file, float strength, float speed, const Point& place,
                                                 int z)
{
    // The effect gets the same speed twice, with opposite signs. A null result is handed on, and
    // the callers then go on without the effect.
    FishingSeaEffectLayer* const water = FishingSeaEffectLayer::create(file, strength, speed, -speed);
    if (!water)
        return nullptr;
    water->setPosition(place);
    addChild(water, z, FishingSceneTagSeaDecoration);
    return water;
}

void CFishingLayer::addWater()
{
    constexpr int backgroundOrder = -2;
    constexpr int lightOrder = -1;
    const char* background = fishingFile("fishing_bk.etc.ccz");
    if (!QMUtils::fileExistsAtPath(background))
        background = fishingFile("fishing_bk.png");
    if (Sprite* const sea = Sprite::create(background))
    {
        sea->setPosition(at(0.5f, 0.5f));
        // Each axis has its own factor, so the picture fills the window whatever its proportions:
        // 1024 wide in a window of 2048 gives a scale of 2.
        sea->setScaleX(getWindow().width / sea->getContentSize().width);
        sea->setScaleY(getWindow().height / sea->getContentSize().height);
        addChild(sea, backgroundOrder);
    }

    struct Light
    {
        const char* file;
        uint8_t opacity, fadeFirst, fadeThen;
        float toLeft, toRight; ///< seconds
    };
    // The two lights swap their times and fades, so they don't pulse in step. The first takes 50
    // seconds to the lower left and 55 to the upper right, while its opacity goes to 220 and back
    // to 100.
    constexpr Light lights[] = {{"fishingmap_waterlight0.png", 100, 220, 100, 50, 55},
                                {"fishingmap_waterlight1.png", 50, 100, 220, 55, 50}};
    for (const Light& each : lights)
    {
        constexpr float strength = 0.08f;
        constexpr float fading = 5;
        FishingSeaEffectLayer* const light = addRipples(each.file, strength, rippleSpeed, at(0.5f, 0.5f), lightOrder);
        if (!light)
            continue;
        light->setOpacity(each.opacity);
        // Moving and fading are separate endless actions because their rounds differ: 105 seconds
        // against 10.
        repeat(light, {engine::MoveTo::create(each.toLeft, at(0.4f, 0.4f)),
                       engine::MoveTo::create(each.toRight, at(0.6f, 0.6f))});
        repeat(light, {engine::FadeTo::create(fading, each.fadeFirst), engine::FadeTo::create(fading, each.fadeThen)});
    }
}

void CFishingLayer::addStones()
{
    constexpr float strength = 0.3f;
    constexpr float speed = 0.08f;
    constexpr uint8_t halfVisible = 128;
    const std::pair<const char*, Point> stones[] = {{"fishingmap_stone0.png", at(0.2f, 0.5f)},
                                                    {"fishingmap_stone1.png", at(0.65f, 0.15f)}};
    for (const auto& [file, place] : stones)
        if (FishingSeaEffectLayer* const stone = addRipples(file, strength, speed, place, 0))
        {
            // Starting invisible lets the stones come up gently within a second, though only to
            // about half opacity.
            stone->setOpacity(0);
            stone->runAction(engine::FadeTo::create(1, halfVisible));
        }
}

void CFishingLayer::addWharf()
{
    constexpr float strength = 0.25f;
    constexpr int waterOrder = -1;
    m_wharfWater = FishingSeaEffectLayer::create("fishingmap_wharf1.png", strength, rippleSpeed, -rippleSpeed);
    if (m_wharfWater)
    {
        // With the anchor in the lower left corner, water and wharf both start at the layer's
        // origin, and getRodPos() can measure from that corner.
        m_wharfWater->setAnchorPoint({0, 0});
        addChild(m_wharfWater, waterOrder);
    }
    m_wharf = Sprite::create(fishingFile("fishingmap_wharf0.png"));
    // Without the wharf there is no size to place the waves by, and getRodPos() falls back to a
    // fixed place.
    if (!m_wharf)
        return;
    m_wharf->setAnchorPoint({0, 0});
    addChild(m_wharf, 0, wharfTag);

    struct Wave
    {
        const char* file;
        Point place; ///< fractions of the wharf
        float shrink, grow;
    };
    constexpr Wave waves[] = {{"fishingmap_wharfwater0.png", {0.58373207f, 0.10130719f}, 1.2f, 1.1f},
                              {"fishingmap_wharfwater1.png", {0.92105263f, 0.2875817f}, 1.1f, 1.2f}};
    for (const Wave& each : waves)
    {
        constexpr uint8_t opacity = 144;
        Sprite* const wave = Sprite::create(fishingFile(each.file));
        if (!wave)
            continue;
        const Size& wharf = m_wharf->getContentSize();
        // The waves are children of the layer, not of the wharf, so the fractions fit only while
        // the wharf stands unscaled at the origin. On a wharf 1000 wide the first wave is at about
        // x = 584.
        wave->setPosition(wharf.width * each.place.x, wharf.height * each.place.y);
        wave->setOpacity(opacity);
        repeat(wave, {engine::ScaleTo::create(each.shrink, 0.95f), engine::ScaleTo::create(each.grow, 1.05f)});
        addChild(wave, 0, FishingSceneTagSeaDecoration);
    }
}

void CFishingLayer::addFrame()
{
    constexpr float overlap = 1.01f; ///< no gap may show at the upper and lower edge
    getApp()->getTextureManager()->loadTextureSheet(fishingFile("fishingmap.plist"));
    Node* const frame = getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishingmap.ccbi"), this);
    if (!frame)
        return;
    frame->setPosition(at(0.5f, 0.5f));
    addChild(frame);
    // The test avoids a division by zero. A frame 640 high in a window of 768 is scaled by 1.01 *
    // 768 / 640 = 1.212; its width is left alone.
    if (frame->getContentSize().height > 0)
        frame->setScaleY(overlap * getWindow().height / frame->getContentSize().height);
    // The children tagged 0 and 1 go to the left and right border of the window. The conversion
    // depends on the frame's position and scale, so it has to come after both are set.
    for (const int side : {0, 1})
        if (Node* const edge = frame->childByTag(side))
            edge->setPositionX(frame->convertToNodeSpace({static_cast<float>(side) * getWindow().width, 0}).x);
}

Point CFishingLayer::getRodPos()
{
    if (!m_wharf)
        return at(0.4f, 0.25f);
    const Size& size = m_wharf->getContentSize();
    // Follows the wharf's scale: for a wharf of 300 by 100 at the origin the result is (201, 117),
    // a little above its upper edge.
    return m_wharf->getPosition() +
           Point(0.67f * size.width * m_wharf->getScaleX(), 1.17f * size.height * m_wharf->getScaleY());
}

void CFishingLayer::draw()
{
    Node::draw();
    const int milliseconds = QMUtils::getMilliSpan(m_lastTick);
    // Renewed even when the animation has stopped, so the span covers just the time since the last
    // draw().
    m_lastTick = QMUtils::getMilliCount();
    if (!m_isAnimating)
        return;
    // Comes before the drawing, so a fish sent off now is already drawn in this frame.
    letFishSwim();
    for (FishAnimation& fish : m_fish)
        fish.draw(0, static_cast<float>(milliseconds) / 1000);
}

void CFishingLayer::letFishSwim()
{
    constexpr int rareness = 97; ///< of 100 frames, so many pass without a new fish
    for (FishAnimation& fish : m_fish)
    {
        // Only a resting fish draws a number. The values 97 to 99 send it off, which makes a
        // chance of 3 in 100 a frame, or about one start in 33 frames.
        if (!fish.isStopped() || engine::Random::next() % 100 < rareness)
            continue;
        // One after the other: the order of the draws decides what tests see.
        const float startX = 0.4f * engine::Random::between(0, 1) + 0.15f;
        const float startY = 0.4f * engine::Random::between(0, 1) + 0.2f;
        const float endX = 0.4f * engine::Random::between(0, 1) + 0.2f;
        const float endY = 0.4f * engine::Random::between(0, 1) + 0.2f;
        // Gives 8, 9 or 10 seconds.
        const int duration = engine::Random::next() % 3 + 8;
        const Point start = at(startX, startY);
        Point end = at(endX, endY);
        // Moves equal coordinates apart: with both x at 300, the end becomes 301.
        if (std::abs(end.x - start.x) < 1)
            ++end.x;
        if (std::abs(end.y - start.y) < 1)
            ++end.y;
        fish.setSwimParams(start, end, static_cast<float>(duration));
    }
}

void CFishingLayer::stopFishingAnimation()
{
    // The flag is needed besides stopping the actions, because the fish are driven by draw().
    // Nothing sets it again, so the stop is final for this layer.
    m_isAnimating = false;
    FX::recursiveStopAllActions(this);
}

// The catch

void CFishingLayer::startCatchingFish()
{
    constexpr int frameLimit = 5;
    constexpr float secondsPerFrame = 0.05f;
    getApp()->getTextureManager()->loadTextureSheet(fishingFile("fishingloading.plist"));
    // Has no picture of its own; the animation below supplies the frames, from the sheet loaded
    // just before.
    Sprite* const splash = Sprite::create();
    splash->setPosition(at(0.5f, 0.37f));
    addChild(splash, 0, FishingSceneTagSplash);
    splash->runAction(engine::FadeIn::create(0.1f));
    // At most five frames of 0.05 seconds, so a quarter of a second, with the fade running beside
    // them. The callback is the last step, so the game opens only after the splash has played.
    splash->runAction(engine::Sequence::create(
        {engine::Animate::create(fishingFrames("fishing_water1_", frameLimit), secondsPerFrame),
         engine::CallFunction::create({this, &CFishingLayer::onSplashed})}));
}

void CFishingLayer::onSplashed()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    if (scene)
    {
        scene->hideFishRod();
        scene->showFishingUINode(false);
    }
    removeChildByTag(FishingSceneTagSplash);
    CFishingCatchFishLayer* const game = CFishingCatchFishLayer::create();
    if (game)
    {
        // Done only once the game exists, as otherwise the wharf would stay hidden with nothing to
        // bring it back. The game is a child and is enlarged with the layer.
        scaleToEnterCatch();
        addChild(game, 0, FishingSceneTagCatchLayer);
    }
    else if (scene)
        scene->onFishingCompleted(); // its layouts are missing: the fish has gone, the player can go on
}

void CFishingLayer::scaleToEnterCatch()
{
    constexpr float closeUp = 1.7f;
    setFrontVisible(false);
    runAction(engine::ScaleTo::create(0.5f, closeUp));
}

void CFishingLayer::scaleToExitCatch()
{
    // The wharf is back at once, while the zoom still takes half a second.
    setFrontVisible(true);
    runAction(engine::ScaleTo::create(0.5f, 1));
}

void CFishingLayer::setFrontVisible(bool visible)
{
    // Both are switched together or not at all.
    if (!m_wharf || !m_wharfWater)
        return;
    m_wharf->setVisible(visible);
    m_wharfWater->setVisible(visible);
}

/*
 * Keeps one touch hole and one drawn spot of light in step. Each setup() throws out the old shapes
 * and the old spot and makes new ones, so it comes before the moves, which reuse the stored size
 * and kind. A move changes the touch shape at once, while the spot glides there over the given
 * duration. Entering and leaving the stage are reported to the tutorial by message.
 */
#include "Game/Guides/Tutorial/UI/LightMaskLayer.h"

#include "Engine/Action/Fade.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/UI/LightSpotEx.h"

#include <algorithm>

namespace
{
constexpr int spotTag = 10086;
}

LightMaskLayer* LightMaskLayer::create()
{
    return engine::make<LightMaskLayer>();
}

bool LightMaskLayer::init()
{
    if (!MaskLayerEx::init())
        return false;
    // All darkness comes from the spot.
    setColor({0, 0, 0, 0});
    return true;
}

void LightMaskLayer::setup(float x, float y, float radius, bool real, unsigned char opacity, bool fadeIn)
{
    clearHoles();
    clearRects();
    m_isReal = real;
    m_hole = {x, y, radius};
    addHole(m_hole, real);
    show(x, y, radius, opacity, fadeIn);
}

void LightMaskLayer::setup(float x, float y, float width, float height, bool real, unsigned char opacity, bool fadeIn)
{
    clearHoles();
    clearRects();
    m_isReal = real;
    m_rect = {x, y, width, height};
    addRect(m_rect, real);
    // The spot is round, so its radius is the mean of the sides: 200 by 100 gives 150.
    show(x, y, (width + height) / 2, opacity, fadeIn);
}

void LightMaskLayer::show(float x, float y, float radius, unsigned char opacity, bool fadeIn)
{
    // Only one child may carry the tag, or getSpot() could find the old spot.
    removeChildByTag(spotTag, true);
    m_fadesIn = fadeIn;
    LightSpotEx* const spot = LightSpotEx::create();
    if (!spot)
        return;
    spot->setup(x, y, radius);
    spot->setOpacity(opacity);
    addChild(spot, 0, spotTag);
}

LightSpotEx* LightMaskLayer::getSpot()
{
    return dynamic_cast<LightSpotEx*>(childByTag(spotTag));
}

void LightMaskLayer::moveHole(float x, float y, float radius, float duration)
{
    m_hole = {x, y, radius < 0 ? m_hole.radius : radius};
    clearHoles();
    addHole(m_hole, m_isReal);
    if (LightSpotEx* const spot = getSpot())
    {
        spot->moveTo(x, y, duration);
        spot->scaleTo(m_hole.radius, duration);
    }
}

void LightMaskLayer::moveRect(float x, float y, float width, float height, float duration)
{
    // One negative side keeps both: with 80 by 60 stored, a width of -1 and a height of 90 leave
    // 80 by 60.
    const bool isSameSize = width < 0 || height < 0;
    m_rect = {x, y, isSameSize ? m_rect.width : width, isSameSize ? m_rect.height : height};
    clearRects();
    addRect(m_rect, m_isReal);
    if (LightSpotEx* const spot = getSpot())
    {
        spot->moveTo(x, y, duration);
        spot->scaleTo(std::min(m_rect.width, m_rect.height), duration);
    }
}

void LightMaskLayer::onEnter()
{
    constexpr float fadeSeconds = 0.5f;
    MaskLayerEx::onEnter();
    LightSpotEx* const spot = getSpot();
    if (m_fadesIn && spot)
    {
        // The fade ends at 255, whatever opacity setup() gave the spot.
        spot->setOpacity(0);
        spot->runAction(engine::FadeTo::create(fadeSeconds, 255));
    }
    TutorialMessage::send("light_mask_on_enter");
}

void LightMaskLayer::onExit()
{
    MaskLayerEx::onExit();
    TutorialMessage::send("light_mask_on_exit");
}

/*
 * Draws what an object shows beside its pictures and tells whether it can be seen at all. On each
 * draw, map id mode comes first, then the mark of a suitable base, and only then pulse, laser
 * light and the footprint colours. Pulse and laser light share the shader reset of the node tree
 * and the batching switch, so starting one first asks the other to end. The highlight methods tie
 * the state of being moved to opacity and pulse. Boxes, snow and sparkles are children found again
 * by their tags, which keeps them from piling up.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Action/Fade.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Scene/Director.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Framework/Graphics/SelectBox.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Surroundings.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cmath>
#include <iterator>

using engine::Color4F;
using engine::Point;
using engine::Rect;
using engine::ShaderProgram;
using engine::Size;

namespace
{
// These colours carry plain alpha; corner() multiplies it into the other channels.
constexpr Color4F fits(126.0f / 255, 1, 0, 0.8f);
constexpr Color4F occupied(1, 39.0f / 255, 39.0f / 255, 0.8f);
constexpr Color4F baseForDragged(1, 1, 0, 0.8f);
constexpr Color4F underCharm(0, 0, 0, 0.15f);
// fillPoly draws with the first of these while the object pulses; drawPulse feeds the level to
// both.
constexpr const char* pulsePrograms[] = {"hsv_color", "hsv_texture"};
constexpr const char* laserProgram = "draw_laser_tree";
constexpr const char* mapIdProgram = "draw_id";

// The flipped state is added to this, so the order of a cover also records the side it was made
// for. restoreSnow relies on that.
constexpr int snowZOrder = 1000;
constexpr float snowFade = 1; ///< seconds
/// GL's names for "source colour" and "one minus source colour".
constexpr engine::BlendFunc snowBlend{0x0300, 0x0301};

ShaderProgram* program(const char* name)
{
    return engine::ShaderCache::instance()->get(name);
}

void setUniform(ShaderProgram* target, const char* name, const float* values, int count)
{
    // A program that is not in the cache is passed over without effect.
    if (target)
        target->setUniform(target->uniformLocation(name), values, count);
}

engine::Vertex corner(const Point& point, const Color4F& color)
{
    // Premultiplies by alpha: with alpha 0.8 a full channel becomes 204, a channel of 39 / 255
    // becomes 31, and part(1) yields the alpha byte 204.
    const auto part = [&color](float value) { return static_cast<uint8_t>(std::lround(255 * value * color.a)); };
    return {{point.x, point.y, 0}, {part(color.r), part(color.g), part(color.b), part(1)}, {}};
}

/// Marks keep their size on the map, however small the object is drawn.
void keepSize(engine::Node* mark, const engine::Node* object)
{
    // A child inherits the object's scale, so at 0.4 the mark gets 2.5 and comes out at 1. The
    // object's scale must not be zero.
    if (mark)
        mark->setScale(1 / object->getScale());
}
}

// Plain shapes

void AreaBase::fillPoly(const Point* vertices, int count, const Color4F& color)
{
    // Both buffers below have a fixed size for this many corners; a shape with more is not drawn.
    constexpr int most = 8;
    if (!vertices || count < 3 || count > most)
        return;
    engine::Vertex corners[most];
    uint16_t indices[3 * most];
    int used = 0;
    for (int i = 0; i < count; ++i)
    {
        corners[i] = corner(vertices[i], color);
        if (i < 2)
            continue;
        // Builds a fan around corner 0, which covers convex shapes only. Four corners give the
        // triangles 0, 1, 2 and 0, 2, 3.
        indices[used++] = 0;
        indices[used++] = static_cast<uint16_t>(i - 1);
        indices[used++] = static_cast<uint16_t>(i);
    }
    ShaderProgram* const pulse = m_bBlinking ? program(pulsePrograms[0]) : nullptr;
    engine::SpriteBatcher::instance()->drawTriangles({nullptr, {}, pulse}, corners, count, indices, used);
}

void AreaBase::fillPolyEx(const Point* vertices, int count, const Color4F& color)
{
    constexpr int corners = 4;
    if (!vertices || count != corners)
        return;
    // Each corner has its own way inwards: the first towards +y, the second +x, the third -y, the
    // fourth -x. The vertices must therefore come in this order, or the border would grow
    // outwards.
    constexpr Point inwards[] = {{0, 2}, {4, 0}, {0, -2}, {-4, 0}};
    for (int i = 0; i < corners; ++i)
    {
        const int next = (i + 1) % corners;
        // One side of the border is a quad of two neighbouring corners and the same two moved
        // inwards, listed so that its outline does not cross itself.
        const Point edge[] = {vertices[i], vertices[next], vertices[next] + inwards[next], vertices[i] + inwards[i]};
        fillPoly(edge, corners, color);
    }
}

void AreaBase::fillPolyEx2(const Point* vertices, int count, const Color4F& color)
{
    fillPolyEx(vertices, count, color);
}

void AreaBase::fillFootprint(const Color4F& color)
{
    Point corners[4];
    // The vertices do not follow the object's scale, but drawing does. At scale 0.4 a corner at 40
    // is passed as 100 and lands on 40 again.
    std::transform(std::begin(m_drawVertices), std::end(m_drawVertices), corners,
                   [this](const Point& point) { return point / getScale(); });
    fillPoly(corners, 4, color);
}

// What the object draws beside its pictures

void AreaBase::draw()
{
    const Surroundings& around = Surroundings::of(this);
    const GameMap* const map = around.scene->getGameMapLayer();
    // In this mode only the id colour is set; none of the marks below are drawn.
    if (map && map->isDrawIDMode())
        return drawMapID();
    // Returning here also skips drawBlink, so the laser level stands still as long as the object
    // is marked as a base.
    if (m_bSuitableBase)
        return fillFootprint(baseForDragged);
    drawBlink();
    drawCharmZone();
    if (isSelectedForMove || around.isUnderCharm)
        drawOverLapped();
}

void AreaBase::visit()
{
    drawSelfForCharm();
    Node::visit();
}

void AreaBase::drawOverLapped()
{
    // Overlapping is no obstacle when the object can be combined with what lies under it.
    if (isSelectedForMove)
        fillFootprint(!m_bOverLapped || m_bSuitableForCombine ? fits : occupied);
    if (!RoadController::sharedInstance()->isRoadShowingLandscape())
        return;
    constexpr Point inwards[] = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    Point corners[4];
    // Pulls each corner in by one unit, so this shade stays just inside the footprint.
    std::transform(std::begin(m_drawVertices), std::end(m_drawVertices), inwards, corners, std::plus<>());
    fillPoly(corners, 4, underCharm);
}

void AreaBase::drawMapID()
{
    const auto id = static_cast<float>(m_mapID);
    // Spreads the id over three colour channels, one byte each: 0x012345 becomes 1, 35 and 69,
    // each divided by 255. Ids need to stay below 2^24 for the first channel to stay within 1. The
    // fourth value is the whole id, undivided.
    const float color[] = {static_cast<float>(m_mapID >> 16) / 255, static_cast<float>((m_mapID >> 8) & 255) / 255,
                           static_cast<float>(m_mapID & 255) / 255, id};
    setUniform(program(mapIdProgram), "v_mapIDColor", color, 4);
}

void AreaBase::setDrawMapIDShader(bool on)
{
    ShaderProgram* const picking = program(mapIdProgram);
    if (!picking)
        return;
    // The program is set on the whole node tree. Switching off uses the same reset that ends pulse
    // and laser light.
    if (on)
        FX::setRecursiveShader(this, picking);
    else
        FX::resetRecursiveShader(this);
}

void AreaBase::setOpacity(unsigned char opacity)
{
    // Reaches only the base sprite and what hangs below it; select box, snow and sparkles are
    // children of the object itself and keep their opacity.
    if (m_baseSprite)
        FX::setRecursiveOpacity(m_baseSprite, opacity);
}

// Whether the object can be seen at all

engine::AffineTransform AreaBase::getTransformToGameMap()
{
    // The object's own transform comes first and the way from its parent to the map second; matrix
    // order matters here.
    return getNodeToParentTransform().concatenate(Surroundings::of(this).toMap);
}

bool AreaBase::isOutOfBounds()
{
    // While the screen is being captured the object counts as visible, wherever it lies.
    if (m_bIsCapturingScreen)
        return false;
    const engine::Node* const parent = getParent();
    if (!parent)
    {
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s",
                                                             "Null Parent Node in AreaBase::visit()");
        // Without a parent there is no place to compute, so the object is reported and then
        // treated as not visible.
        return true;
    }
    const Surroundings& around = Surroundings::of(this);
    // The window test applies only to objects on the map; others are never left out.
    if (!around.isOnMap)
        return false;
    const engine::AffineTransform toParent = getNodeToParentTransform();
    const Point place = around.toScreen.apply({toParent.tx, toParent.ty});
    const Size size = getContentSize();
    // The reach is the full size, not half of it, so it errs towards drawing. Width 100, zoom 0.5
    // and margin 20 give 70: in a window 800 wide the object is out below -70 and above 870.
    const float reachX = size.width * around.zoom + around.margin;
    const float reachY = size.height * around.zoom + around.margin;
    if (place.x + reachX < 0 || place.x - reachX > around.window.width || place.y + reachY < 0 ||
        place.y - reachY > around.window.height)
        return true;

    // What a large panel covers
    const Rect& panel = around.scene->getUICollisionRect();
    // An empty panel covers nothing, and with the render mask enabled this test is left out.
    if (panel.size.width <= 0 || panel.size.height <= 0 ||
        GlobalData::instance()->getConfigData()->getRenderMaskEnabled())
        return false;
    const float outerScale = parent->getParent() ? parent->getParent()->getScaleX() : 1;
    const Rect own(place, size * outerScale);
    // Only an object strictly inside the panel is hidden; a shared edge is enough to keep it.
    return panel.minX() < own.minX() && panel.minY() < own.minY() && panel.maxX() > own.maxX() &&
           panel.maxY() > own.maxY();
}

bool AreaBase::childrenInsideContent()
{
    return true;
}

void AreaBase::notifyNodeObserver()
{
    Node::notifyNodeObserver();
}

// Pulse and laser light. One ends the other.

void AreaBase::blink(bool on)
{
    // Runs before all the early returns, so any call to blink ends the laser light at once, even a
    // call that starts no pulse.
    if (m_bLaserEffecting)
        setLaserEffect(false, true);
    if (on && RoadController::sharedInstance()->isTreasureBoxOnRoad(getObjectId()))
        return;
    if (on == m_bBlinking || getApp()->getDeviceContext()->isLowEndDevice() || !GlobalData::instance()->getIsBlinkOn())
        return;
    const bool isMachine = dynamic_cast<MakerUI*>(this) || dynamic_cast<NewMachine*>(this);
    // Machines pulse only while they are moved, so isSelectedForMove has to be set before blink is
    // called, as both highlight methods do.
    if (on && isMachine && !isSelectedForMove)
        return;
    m_bBlinking = on;
    // Reads the flag set just above, so it cannot come earlier.
    updateBatching();
    m_time = 0;
    innerBlink(on);
}

void AreaBase::innerBlink(bool on)
{
    if (!on)
        FX::resetRecursiveShader(this);
}

void AreaBase::updateBatching()
{
    // Must be called after every change of either light flag, otherwise the object keeps the
    // batching of its former state.
    setCanAddToBatch(!m_bBlinking && !m_bLaserEffecting && !RoadController::sharedInstance()->isRoadShowingLandscape());
}

void AreaBase::setLaserEffect(bool on, bool immediate)
{
    // The pulse has to end before the laser program is set, because innerBlink(false) resets the
    // shader of the whole tree.
    if (m_bBlinking)
        blink(false);
    if (!on && !immediate)
    {
        // A soft end only turns the step downwards. drawBlink lowers the level frame by frame and
        // ends the effect once it is below zero.
        m_fLaserStep = -std::abs(m_fLaserStep);
        return;
    }
    m_bLaserEffecting = on;
    updateBatching();
    if (!on)
        return FX::resetRecursiveShader(this);
    // A preceding soft end may have left the step negative; a new start has to rise again.
    m_fLaserStep = std::abs(m_fLaserStep);
    FX::setRecursiveShader(this, program(laserProgram));
}

void AreaBase::drawBlink()
{
    if (m_bBlinking)
        return drawPulse();
    if (!m_bLaserEffecting)
        return;
    if (m_fLaserLevel < 0)
    {
        // The next start begins dark instead of with a negative level, which would end it
        // immediately.
        m_fLaserLevel = 0;
        return setLaserEffect(false, true);
    }
    constexpr float brightest = 1.5f;
    const float light[] = {m_fLaserLevel, m_fLaserLevel * 0.5f, m_fLaserLevel * 0.8f, 0};
    setUniform(program(laserProgram), "v_texLightParams", light, 4);
    // The level grows per drawn frame, not by time. The limit is tested before adding, so a step
    // of 0.4 goes 0, 0.4, 0.8, 1.2, 1.6 and stays there, while a negative step goes on without a
    // limit.
    if (m_fLaserLevel < brightest || m_fLaserStep < 0)
        m_fLaserLevel += m_fLaserStep;
}

void AreaBase::drawPulse()
{
    constexpr int period = 62831; ///< milliseconds
    // The remainder is taken on the integer, before float precision is lost. A full period gives
    // about 94.25, which is 15 turns of the sine, so with a whole-numbered frequency the pulse
    // wraps without a visible jump.
    m_time = static_cast<float>(engine::Clock::milliseconds() % period) * 0.0015f;
    // Maps the sine from -1..1 to 0..1, so the level swings between 0 and m_fBlinkLevel.
    const float level = m_fBlinkLevel * (std::sin(m_fBlinkFreq * m_time + 1) * 0.5f + 0.5f);
    for (const char* const name : pulsePrograms)
        setUniform(program(name), "time", &level, 1);
}

// Marks of the object that the player moves

void AreaBase::setObjectHighlight(bool highlight, bool refreshCharm)
{
    constexpr unsigned char seenThrough = 100;
    constexpr unsigned char opaque = 255;
    // Charm and snow react only to a change, so the old state is compared before it is
    // overwritten. Opacity and pulse are set again on each call.
    const bool hasChanged = isSelectedForMove != highlight;
    isSelectedForMove = highlight;
    if (hasChanged)
        updateRoadReceivedCharm(highlight, refreshCharm);
    objectMoved(false);
    const GameMap* const map = mapOf(this);
    // A tall object stays see-through after the move for as long as the map shows tall objects
    // that way.
    const bool isSeenThrough =
        highlight || (map && map->isTallObjectTranparent() && m_areaData->getBoolValue("tall_object"));
    setOpacity(isSeenThrough ? seenThrough : opaque);
    blink(highlight);
    if (!hasChanged || !childByTag(MapObjectTag::snowCover))
        return;
    // The cover vanishes at once but returns through a timer, where restoreSnow checks whether the
    // object has been flipped meanwhile.
    if (highlight)
        hideSnowTexture();
    else
        scheduleOnce({this, &AreaBase::restoreSnow}, 1);
}

void AreaBase::setObjectHighlight(bool highlight)
{
    setObjectHighlight(highlight, true);
}

void AreaBase::setObjectHightLightAndOverLapped(bool highlight, bool overlapped, bool refreshCharm)
{
    if (isSelectedForMove != highlight)
    {
        isSelectedForMove = highlight;
        updateRoadReceivedCharm(highlight, refreshCharm);
    }
    // This variant also takes the overlap state from the caller and sets the select box, but
    // leaves the snow alone.
    m_bOverLapped = overlapped;
    setOpacity(highlight ? 100 : 255);
    blink(highlight);
    if (highlight)
        addSelectBox(movedColor, movedOpacity);
    else
        removeSelectBox();
}

void AreaBase::addSelectBox(const engine::Color3B& color, int opacity)
{
    // An existing box ends the call, so the repeated calls from adjustMovePopupPosition add just
    // one. Its colour is not changed either.
    if (m_areaData->getBoolValue("is_feature_levelup") || m_areaData->getKind() == "window" ||
        childByTag(MapObjectTag::selectBox))
        return;
    // Clamped before narrowing: 300 becomes 255, whereas the bare cast would wrap it to 44.
    engine::Sprite* const box = SelectBox::create(m_areaData->getSizeX(), m_areaData->getSizeY(), color,
                                                  static_cast<unsigned char>(std::clamp(opacity, 0, 255)));
    if (!box)
        return;
    box->setAnchorPoint({0.5f, 0.5f});
    keepSize(box, this);
    addChild(box, -1, MapObjectTag::selectBox);
    m_selectBox = box;
}

void AreaBase::removeSelectBox()
{
    if (m_selectBox)
        m_selectBox->removeFromParent();
    // setFlatMode still passes this pointer to keepSize, which accepts null.
    m_selectBox = nullptr;
}

void AreaBase::setFlatMode(bool on)
{
    // A part in a slot follows its base and is not shrunk on its own.
    if (isObjectAttached() || m_bFlatMode == on)
        return;
    m_bFlatMode = on;
    constexpr float small = 0.4f;
    constexpr float smallForTall = 0.25f;
    if (on)
    {
        // The scale has to be set before the boxes are added, because keepSize derives theirs from
        // it.
        setScale(m_areaData->getBoolValue("tall_object") ? smallForTall : small);
        addFlatModeBoxes();
    }
    else
    {
        removeChildByTag(MapObjectTag::flatModeBox);
        removeChildByTag(MapObjectTag::flatModeSpacingBox);
        setScale(1);
    }
    // A select box from before the switch still has the counter-scale of the old mode, whichever
    // way the switch went.
    keepSize(m_selectBox, this);
}

void AreaBase::addFlatModeBoxes()
{
    constexpr engine::Color3B plain{255, 246, 0};
    constexpr engine::Color3B watered{39, 255, 232};
    if (childByTag(MapObjectTag::flatModeBox))
        return;
    const engine::Color3B color = m_areaData->getWaterPipe() >= 1 ? watered : plain;
    const AreaBaseDimention size = getDimention();
    if (engine::Sprite* const box = SelectBox::create(size.xDimention, size.yDimention, color, movedOpacity))
    {
        box->setAnchorPoint({0.5f, 0.5f});
        keepSize(box, this);
        addChild(box, -1, MapObjectTag::flatModeBox);
    }

    if (m_areaData->getTreeSpacing() == 0)
        return;
    const AreaBaseDimention withSpace = getDimentionForCollison();
    if (engine::Sprite* const box = SelectBox::create(withSpace.xDimention, withSpace.yDimention, color, movedOpacity))
    {
        const float part = static_cast<float>(size.xDimention) / static_cast<float>(withSpace.xDimention);
        // Lines up the upper edges of both boxes. A size of 2 within 4 gives part 0.5 and anchor
        // 0.75, so the small box's centre lies a quarter of the large box's height below its top.
        // Equal sizes give the plain centre, 0.5.
        box->setAnchorPoint({0.5f, 1 - 0.5f * part});
        keepSize(box, this);
        // Added hidden and one layer below the other box; here it is only prepared.
        box->setVisible(false);
        addChild(box, -2, MapObjectTag::flatModeSpacingBox);
    }
}

// Snow that lies on the object

void AreaBase::updateSnowTexture()
{
    // The old cover goes first, so when no new texture can be made the object is left without
    // snow.
    removeSnowTexture();
    engine::Texture* const texture = SnowAccLayer::sharedInstance()->createSnowTexture(this);
    engine::Sprite* const cover = texture ? engine::Sprite::create(texture) : nullptr;
    if (!cover)
        return;
    cover->setBlendFunc(snowBlend);
    cover->setAnchorPoint({0.5f, 0.3f});
    // Works out as 1.33333 times the content scale factor: 1 gives about 1.33 and 2 gives about
    // 2.67.
    cover->setScale(2.66667f / (2 / engine::Director::instance()->getContentScaleFactor()));
    cover->runAction(engine::FadeIn::create(snowFade));
    addChild(cover, m_areaData->getFlipped() + snowZOrder, MapObjectTag::snowCover);
}

void AreaBase::showSnowTexture()
{
    engine::Node* const cover = childByTag(MapObjectTag::snowCover);
    if (!cover)
        return;
    cover->setVisible(true);
    cover->runAction(engine::FadeIn::create(snowFade));
}

void AreaBase::hideSnowTexture()
{
    if (engine::Node* const cover = childByTag(MapObjectTag::snowCover))
        cover->setVisible(false);
}

void AreaBase::removeSnowTexture()
{
    removeChildByTag(MapObjectTag::snowCover, true);
}

/// The cover was made for one side of the object.
void AreaBase::restoreSnow(float)
{
    const engine::Node* const cover = childByTag(MapObjectTag::snowCover);
    // A cover made at order 1000 no longer matches once the object is flipped to 1, which asks for
    // 1001; it is then made anew, as is a missing one.
    if (cover && cover->getZOrder() == m_areaData->getFlipped() + snowZOrder)
        showSnowTexture();
    else
        updateSnowTexture();
}

// Sparkles

void AreaBase::addActiveParticleEffect()
{
    if (!m_baseSprite || childByTag(MapObjectTag::sparkle))
        return;
    const bool isTree = m_areaData->getAreaType() == AreaTypeTrees;
    const int count = isTree ? 40 : 20;
    ParticleActive* const sparkles = ParticleActive::initWithNumber(static_cast<unsigned>(count), "");
    if (!sparkles)
        return;
    constexpr int aboveAll = 100000;
    const Size size = m_baseSprite->getContentSize();
    // Half the particle count per unit of time: 20 for a tree, 10 for anything else.
    sparkles->setEmissionRate(static_cast<float>(count) * 0.5f);
    sparkles->setScale(engine::Director::instance()->getContentScaleFactor());
    // A tree sparkles around its top at x = 0, other objects around the middle of their sprite.
    sparkles->setPosition(isTree ? Point(0, size.height) : Point(size.width / 2, size.height / 2));
    sparkles->setPosVar({size.width / 2, size.height / 4});
    addChild(sparkles, aboveAll, MapObjectTag::sparkle);
}

void AreaBase::removeActiveParticleEffect()
{
    removeChildByTag(MapObjectTag::sparkle);
}

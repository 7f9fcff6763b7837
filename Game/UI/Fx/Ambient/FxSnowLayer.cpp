/*
 * Runs snow as a cycle of fall and pause, driven by refresh(). startSnow() draws the length of
 * both and sets up the flakes; fall() then moves each visible flake, and goOn() lets flakes in,
 * retires them and ends the period once the last is gone. Flakes live in the layer's own space,
 * while getView() tells which part of it counts as seen, so the snow stays around the camera.
 * Three flags decide what others hear: enabled, switched off, and over the farm.
 */
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Framework/Graphics/SpriteTexture.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cmath>

using engine::Director;
using engine::Point;

namespace
{
float randomBelow(float limit)
{
    // Whole numbers only. A limit under 1 is raised to 1, which avoids a modulo by zero and gives
    // 0.
    return static_cast<float>(engine::Random::next() % std::max(1, static_cast<int>(limit)));
}

int pickPeriod()
{
    // Counted in calls of refresh(), not in time: with a next() of zero or more, 5000 to 14999.
    // That is far more than the 500 fine flakes, so their coming and their going cannot overlap
    // within one period.
    return engine::Random::next() % 10000 + 5000;
}

/// A tablet shows all flakes smaller, and the big ones larger.
bool isTablet()
{
    return getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad;
}
}

FxSnowLayer* FxSnowLayer::create(int mode)
{
    const float size = isTablet() ? 1 : 1.5f;
    auto* const snow = new FxSnowLayer;
    snow->m_isBig = mode == 1 || mode == 2;
    GlobalData::instance()->setIsSnowing(false);
    // The two factors cancel out for big flakes: 1 * 2.5 * 1.5 on a tablet and 1.5 * 2.5 on a
    // phone both give 3.75. Fine flakes keep the difference, 1 against 1.5.
    if (snow->m_isBig)
        return engine::autoreleased(
            snow, snow->init({mode == 1 ? "snow1.png" : "snow2.png"}, 50, 5, size * 2.5f * (isTablet() ? 1.5f : 1)));
    return engine::autoreleased(snow, snow->init({"snow_particle_point.png"}, mode == 0 ? 500 : 0, 10, size));
}

FxSnowLayer* FxSnowLayer::create(const std::vector<std::string>& frameNames)
{
    auto* const snow = new FxSnowLayer;
    // Without the farm the layer leaves the clouds' flag, the touches and the player's stored
    // switch alone, and getView() uses the plain window.
    snow->m_isOverFarm = false;
    return engine::autoreleased(snow, snow->init(frameNames, 50, 5, isTablet() ? 3 : 4.5f));
}

FxSnowLayer::~FxSnowLayer() = default;

bool FxSnowLayer::init(const std::vector<std::string>& frameNames, int flakes, int variety, float size)
{
    for (const std::string& name : frameNames)
        if (engine::Sprite* const sprite = engine::Sprite::createWithFrameName(name))
        {
            m_pictures.emplace_back().initFromSprite(sprite);
            m_pictures.back().updateBlendFunc();
        }
    m_flakes.resize(static_cast<size_t>(flakes));
    m_variety = variety;
    m_size = size;
    // Names without a sprite were skipped above. Failing when none is left matters, because flakes
    // pick their picture modulo the number of pictures.
    return Layer::init() && !m_pictures.empty();
}

void FxSnowLayer::setEnable(bool enabled)
{
    m_isEnabled = enabled;
    tellClouds();
}

void FxSnowLayer::tellClouds() const
{
    // Needs a call after each change of one of these flags and of the stage. Panel snow must not
    // write here, or it would overrule the snow over the farm.
    if (m_isOverFarm)
        GlobalData::instance()->setIsSnowing(m_isEnabled && !m_isSwitchedOff && isOnStage());
}

void FxSnowLayer::setSnowEnable(bool enabled)
{
    m_isSwitchedOff = !enabled;
    setVisible(enabled);
    tellClouds();
}

void FxSnowLayer::startSnow()
{
    // A call during a fall must not begin the period again, as that would throw all flakes back to
    // their start.
    if (m_isEnabled)
        return;
    setEnable(true);
    m_frame = 0;
    m_periodFrames = pickPeriod();
    m_pauseFrames = pickPeriod();
    initSprites();
}

FxSnowLayer::View FxSnowLayer::getView() const
{
    const engine::Size window = Director::instance()->getWindowSize();
    const LayerPanZoom* const camera = isFine() ? GameScene::sharedInstance()->getPanZoomLayer() : nullptr;
    View view;
    view.zoom = camera ? camera->getScale() : 1;
    // The fourth root softens the zoom: at a sixteenth of the largest scale flakes are drawn at
    // twice their size in the map, so they shrink more slowly than the map does.
    view.growth = camera ? std::pow(camera->maxScale() / view.zoom, 0.25f) : 1;
    // Takes the smallest scale, not the present one, so that zooming out uncovers no edge without
    // snow. With a window of 1000, a smallest scale of 0.5 and a zoom of 1, the view is 2000 wide
    // and its origin lies 500 left of the screen's corner. The height does follow the present
    // zoom.
    view.width = window.width / (camera ? camera->minScale() : 1);
    view.height = window.height / view.zoom;
    view.origin = convertToNodeSpace({}) - Point((view.width - window.width / view.zoom) / 2, 0);
    return view;
}

void FxSnowLayer::initSprites()
{
    constexpr float smallest = 0.0288f; ///< of the scales in the variety
    const View view = getView();
    for (size_t i = 0; i < m_flakes.size(); ++i)
    {
        SnowFlag& flake = m_flakes[i];
        flake = {};
        flake.isVisible = !isFine();
        flake.rotation = isFine() ? 0 : randomBelow(360);
        flake.phase = randomBelow(314) / 100;
        const float width = 0.02f * Director::instance()->getWindowSize().width;
        const auto pictureWidth = static_cast<float>(std::max(1, m_pictures[i % m_pictures.size()].getWidth()));
        // Over the farm the scale goes in equal steps: fine snow on a phone has 1.5 * 0.0288 =
        // 0.0432 as the smallest and ten times that as the largest. Over a panel the picture's own
        // size is cancelled out, so each flake is 1 to 2 percent of the window wide.
        flake.scale = m_isOverFarm ? m_size * (randomBelow(static_cast<float>(m_variety)) + 1) * smallest
                                   : width / pictureWidth * cgMath::Rand(0.5f, 1);
        // Fine flakes wait in the height above the view until goOn() lets them in. The others are
        // visible at once, so they are spread over the view and the height above it.
        resetPosition(flake, view, isFine() ? 1 : 0, isFine() ? 1 : 2);
    }
    // Without this the first step after a pause would count the whole pause as falling time.
    m_lastTime = QMUtils::getMilliCount();
}

void FxSnowLayer::resetPosition(SnowFlag& flake, const View& view, float fromHeight, float heights)
{
    flake.place =
        view.origin + Point(randomBelow(view.width), fromHeight * view.height + randomBelow(heights * view.height));
    // The sway is reckoned from baseX in every step, so a new place without a new baseX would jump
    // back.
    flake.baseX = flake.place.x;
}

void FxSnowLayer::refresh()
{
    if (m_isSwitchedOff)
        return;
    if (!m_isEnabled)
    {
        // The count is 0 in a new layer, so its first refresh() starts the snow. The flakes begin
        // to move with the call after that.
        if (m_pauseFrames-- <= 0)
            startSnow();
        return;
    }
    const View view = getView();
    const int time = QMUtils::getMilliCount();
    const auto passed = static_cast<float>(QMUtils::getMilliSpan(m_lastTime));
    m_lastTime = time;
    m_growth = view.growth;
    bool isAnyVisible = false;
    for (SnowFlag& flake : m_flakes)
        if (flake.isVisible)
        {
            fall(flake, view, passed);
            isAnyVisible = true;
        }
    goOn(isAnyVisible);
}

void FxSnowLayer::fall(SnowFlag& flake, const View& view, float milliseconds)
{
    constexpr float fadeIn = 100; ///< milliseconds
    const Point place = flake.place - view.origin;
    // Retired flakes leave only here, below the view, so none vanishes in sight.
    if (place.y < 0 && flake.isRetired)
    {
        flake.isVisible = false;
        return;
    }
    // Others are used again from above the view. Flakes that are lost sideways or too high, as
    // after a pan or when zooming in lowers the view, go straight into the visible height instead.
    if (place.y < 0)
    {
        resetPosition(flake, view, 1, 1);
        flake.place.y += m_drift;
    }
    else if (place.x < 0 || place.x > view.width || place.y > 2 * view.height - m_drift)
        resetPosition(flake, view, 0, 1);

    // The nearer, the larger: those fall faster and sway less.
    const float nearness = flake.scale * view.growth + 0.001f;
    // A flake of nearness 0.2 falls 140 * 0.2 / 1.5, about 19 points a second on a phone, and
    // sways by 50; one of 0.4 falls twice as fast and sways by 25. Dividing by m_size takes the
    // device's factor out of the speed over the farm. The added 0.001 keeps the nearness off zero,
    // by which the sway divides.
    const float way = milliseconds / 1000 * nearness;
    flake.place.x = flake.baseX + 10 / nearness * std::sin(flake.phase);
    flake.place.y -= 140 * way / m_size;
    flake.phase += way;
    flake.opacity = std::min(1.0f, flake.opacity + milliseconds / fadeIn);
}

void FxSnowLayer::goOn(bool isAnyVisible)
{
    const int flakes = static_cast<int>(m_flakes.size());
    const int framesLeft = m_periodFrames - m_frame;
    // The period ends only when its frames are used up and the last flake is gone. Big flakes are
    // never retired, so they always keep one visible and never get here.
    if (framesLeft == 0 && !isAnyVisible)
        return setEnable(false);
    // One flake a call: call 0 lets in flake 0. At the end it goes backwards: with 500 frames left
    // flake 499 retires, with 1 left flake 0.
    if (!m_isBig && m_frame < flakes)
    {
        SnowFlag& next = m_flakes[static_cast<size_t>(m_frame)];
        if (!next.isVisible)
            next.opacity = 0;
        next.isVisible = true;
    }
    else if (!m_isBig && framesLeft > 0 && framesLeft <= flakes)
        m_flakes[static_cast<size_t>(framesLeft - 1)].isRetired = true;
    // Stops at the period's length, so that framesLeft waits at 0 for the last flakes instead of
    // going negative.
    m_frame = std::min(m_frame + 1, m_periodFrames);
    // Fades with each call: after ten of them about a third of a drag is left.
    m_drift *= 0.9f;
}

void FxSnowLayer::draw()
{
    if (!m_isEnabled)
        return;
    for (size_t i = 0; i < m_flakes.size(); ++i)
    {
        const SnowFlag& flake = m_flakes[i];
        if (!flake.isVisible)
            continue;
        // Must be the same choice as in initSprites(), which took a panel flake's scale from this
        // picture's width.
        SpriteTexture& picture = m_pictures[i % m_pictures.size()];
        picture.setScale(flake.scale * m_growth, flake.scale * m_growth);
        picture.setRotation(flake.rotation);
        picture.setOpacity(static_cast<unsigned char>(flake.opacity * 255));
        picture.drawAt(flake.place.x, flake.place.y);
    }
}

void FxSnowLayer::onEnter()
{
    Layer::onEnter();
    if (!m_isOverFarm)
        return;
    startTouches(this, false);
    // Read at each entry, so a setting changed meanwhile takes effect. It comes after
    // Layer::onEnter() because tellClouds() asks whether the layer is on stage.
    setSnowEnable(!ServerStoredData::instance()->getBoolAndCheckLocal("snow_disable", false));
}

void FxSnowLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
    tellClouds();
}

bool FxSnowLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_lastTouchY = touch->getLocation().y;
    return true;
}

void FxSnowLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    const float y = touch->getLocation().y;
    // The zoom turns screen points into map points, and the drag counts double: 10 points at a
    // zoom of 0.5 add 40.
    m_drift += (y - m_lastTouchY) / getView().zoom * 2;
    m_lastTouchY = y;
}

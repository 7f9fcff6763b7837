/*
 * Dresses the water with ropes, buoys, fish and glints, and covers it with clouds while the resort
 * is closed. Once built, it lives from refresh, which measures the time passed, gives stopped fish
 * a new path, and moves fish and glints on. The water area is looked up anew at each use, and
 * without one the fish paths, glints and clouds are left alone. Script calls
 * playColudsOpenAnimation to send the clouds away.
 */
#include "Game/Farm/Map/Ground/WaterMapEffect.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/FishingSeaEffectLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>
#include <numbers>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr const char* resortScript = "resort/controller.lua";
/// Left, bottom, right and top corner of the water.
constexpr Point corners[] = {{-1260, -102}, {-180, -616}, {1250, 69}, {180, 575}};
// Must fit both the four rows of addClouds and the table of ways in playColudsOpenAnimation.
constexpr int cloudCount = 16;

// Gives 0 to below - 1; below must be greater than zero.
int random(int below)
{
    return static_cast<int>(engine::Random::next() % static_cast<unsigned>(below));
}

WaterMapArea* getWater()
{
    const GameMap* const map = mapOnScreen();
    return map ? map->getWaterMapArea() : nullptr;
}

/// A place of the area, by tiles counted from its first one.
Point placeOn(WaterMapArea* water, int x, int y)
{
    return water->convertToScreen(water->getMapXBase() + x, water->getMapYBase() + y);
}

Sprite* createPicture(const char* name)
{
    return getApp()->getTextureManager()->spriteWithFileNameSafe(
        QMUtils::getAvailableResourcePath(std::string("resort/") + name).c_str());
}

float contentScale()
{
    return engine::Director::instance()->getContentScaleFactor();
}
}

// Glints

WaterLight* WaterLight::create()
{
    return engine::make<WaterLight>();
}

bool WaterLight::init()
{
    constexpr float strength = 0.2f;
    constexpr float speed = 0.1f;
    constexpr float size = 1.5f;
    m_light = FishingSeaEffectLayer::create(createPicture("resort_waterlight.png")->getDisplayFrame(), strength, speed,
                                            speed);
    if (!m_light)
        return false;
    m_light->setScale(contentScale() * size);
    // Stays invisible until checkToRefresh starts the first fade.
    m_light->setOpacity(0);
    addChild(m_light);
    return Node::init();
}

void WaterLight::checkToRefresh(int elapsedMilliseconds)
{
    constexpr float pause = 1500; ///< milliseconds from one glint to the next, for each second that it lasts
    constexpr unsigned char full = 255;
    WaterMapArea* const water = getWater();
    if (!water)
        return;
    m_elapsed += elapsedMilliseconds;
    // The cycle starts at zero, so the first call with water begins a glint at once. Later, a rise
    // of 3 and a fall of 5 seconds make a cycle of 8 and a wait of 12000 ms, which leaves 4
    // seconds of darkness.
    if (static_cast<float>(m_elapsed) < m_cycle * pause)
        return;

    // From 1 to 10.9 seconds, in tenths.
    const auto drawTime = [] { return static_cast<float>(random(100)) / 10 + 1; };
    const float rise = drawTime();
    const float fall = drawTime();
    m_cycle = rise + fall;
    m_elapsed = 0;
    // Ends what is left of the old fade, so that it can't change the opacity along with the new
    // one.
    m_light->stopAllActions();
    m_light->setOpacity(0);
    m_light->runAction(engine::Sequence::create({engine::FadeTo::create(rise, full), engine::FadeTo::create(fall, 0)}));

    int x = 0;
    int y = 0;
    // The area needn't fill its rectangle of tiles, so places are drawn until one belongs to it.
    // This relies on the area having at least one valid tile.
    do
    {
        x = random(water->getMapWidth());
        y = random(water->getMapHeight());
    } while (!water->isVaildMapPosition({water->getMapXBase() + x, water->getMapYBase() + y}));
    // The place is in the water's coordinates but the light is a child of this node, so it goes
    // through world coordinates.
    m_light->setPosition(convertToNodeSpace(water->convertToWorldSpace(placeOn(water, x, y))));
}

// The whole

WaterMapEffect* WaterMapEffect::create()
{
    return engine::make<WaterMapEffect>();
}

bool WaterMapEffect::init()
{
    constexpr int lights = 15;
    constexpr int firstLightTag = 180112;
    constexpr float fishScale = 0.4f;
    addRopes();
    addBuoys();
    // Glints get order 1, above the ropes and buoys at 0.
    for (int i = 0; i < lights; ++i)
        if (WaterLight* const light = WaterLight::create())
        {
            addChild(light, 1, firstLightTag + i);
            m_lights.emplace_back(light);
        }
    for (FishAnimation& fish : m_fish)
        fish.init(this, contentScale() * fishScale, false);
    m_lastRefresh = QMUtils::getMilliCount();

    // The script's answer is passed on to the scene manager and decides whether clouds are needed.
    const bool isOpen = CLuaHelper::askBool(resortScript, "Resort_isUnlocked");
    controllers()->getSceneManager()->setResortUnlockStatus(isOpen);
    if (!isOpen)
        addClouds();
    return Node::init();
}

void WaterMapEffect::addRopes()
{
    struct Rope
    {
        const char* picture;
        int from, to;
        float anchorX, turn;
    };
    // Each rope runs downwards from its first corner. An anchor of 0 pins the picture's left end
    // there and turns it clockwise; an anchor of 1 pins the right end and turns it the other way.
    constexpr Rope ropes[] = {{"resort_boundaryline_L.png", 3, 2, 0, 1},
                              {"resort_boundaryline_L.png", 0, 1, 0, 1},
                              {"resort_boundaryline_R.png", 2, 1, 1, -1},
                              {"resort_boundaryline_R.png", 3, 0, 1, -1}};
    for (const Rope& each : ropes)
    {
        const Point way = corners[each.to] - corners[each.from];
        // The absolute values give the bare slope, and the turn supplies its direction. From the
        // top corner to the right one the way is (1070, -506), so about 25.3 degrees.
        const float degrees = std::atan(std::abs(way.y) / std::abs(way.x)) * 180 / std::numbers::pi_v<float>;
        Sprite* const rope = createPicture(each.picture);
        rope->setAnchorPoint(Point(each.anchorX, 0.5f));
        rope->setPosition(corners[each.from]);
        // Stretches the picture to the distance between the corners; its thickness grows along
        // with it.
        rope->setScale(corners[each.from].distance(corners[each.to]) / rope->getContentSize().width);
        rope->setRotation(each.turn * degrees);
        addChild(rope, 0);
    }
}

void WaterMapEffect::addBuoys()
{
    int tag = 0;
    for (const Point& corner : corners)
    {
        Sprite* const buoy = createPicture("resort_boundarybuoy.png");
        // The corner lies a quarter of the way up the picture.
        buoy->setAnchorPoint(Point(0.5f, 0.25f));
        buoy->setPosition(corner);
        buoy->setScale(contentScale());
        addChild(buoy, 0, tag++);
    }
}

void WaterMapEffect::refresh()
{
    constexpr float fishSpeed = 0.0006f; ///< a millisecond
    // Must be read before the next line moves the mark.
    const int elapsed = QMUtils::getMilliSpan(m_lastRefresh);
    m_lastRefresh = QMUtils::getMilliCount();
    // Comes before drawing, so a stopped fish already has its new path in this frame.
    checkAndInitAnimations();
    const float step = static_cast<float>(elapsed) * fishSpeed;
    for (FishAnimation& fish : m_fish)
        fish.draw(m_fishTime, step);
    // Advances after drawing, because the fish are given the time before the step and the step
    // itself.
    m_fishTime += step;
    for (const auto& light : m_lights)
        light->checkToRefresh(elapsed);
}

void WaterMapEffect::checkAndInitAnimations()
{
    /// Where a quarter of the fish swims: tiles around the middle of the water.
    struct Band
    {
        int x, y, width, depth;
    };
    // Four strips frame an area of 96 by 72 tiles and overlap at its corners. The 48 by 24 tiles
    // in the middle belong to none.
    constexpr Band bands[] = {{0, 0, 96, 24}, {0, 0, 24, 72}, {72, 0, 24, 72}, {0, 48, 96, 24}};
    WaterMapArea* const water = getWater();
    if (!water)
        return;
    for (size_t i = 0; i < m_fish.size(); ++i)
    {
        if (!m_fish[i].isStopped())
            continue;
        // With 200 fish and four bands, fish 0 to 49 take the first band, 50 to 99 the second, and
        // so on.
        const Band& band = bands[i * std::size(bands) / m_fish.size()];
        const auto drawPlace = [&] { return placeOn(water, band.x + random(band.width), band.y + random(band.depth)); };
        const Point start = drawPlace();
        const Point end = drawPlace();
        // From 0.2 to 0.99. It divides the time and multiplies the size, so larger fish tend to
        // swim faster. A draw of 12 at speed 0.5 gives 12 * 0.5 / 0.5 = 12, whatever the distance.
        const float speed = static_cast<float>(random(80) + 20) * 0.01f;
        m_fish[i].setSwimParams(start, end, static_cast<float>(random(12) + 12) * 0.5f / speed);
        if (Sprite* const fish = m_fish[i].getSprite())
            fish->setScale(speed * 1.5f);
    }
}

// Clouds hide the water until its resort opens

void WaterMapEffect::addClouds()
{
    constexpr int cloudDistance = 24; ///< tiles
    constexpr int rows = 4;
    constexpr float size = 6;
    WaterMapArea* const water = getWater();
    if (!water)
        return;
    getApp()->getTextureManager()->loadTextureSheet("resort/mapCloud.plist");
    for (int i = 0; i < cloudCount; ++i)
    {
        const int column = i / rows;
        const int row = i % rows;
        Sprite* const cloud = getApp()->getTextureManager()->spriteWithFrameNameSafe("cloud0.png");
        // Clouds sit in the middle of squares of 24 tiles, filled column by column. Cloud 5 is in
        // column 1 and row 1, at tile (36, 36).
        const Point start =
            placeOn(water, cloudDistance / 2 + column * cloudDistance, cloudDistance / 2 + row * cloudDistance);
        cloud->setPosition(start);
        cloud->setScale(size / getApp()->getGraphicsContext()->adjustedScale(1));
        // The clouds are children of the water area, not of this node, so m_clouds is the way back
        // to them.
        water->addChild(cloud, BIGGER_ZORDER + i);
        m_clouds.push_back({cloud, start});

        const float side = random(100) < 51 ? -1 : 1;
        const auto drawTime = [] { return static_cast<float>(random(20) + 30) * 0.04f; };
        // A drift of 18 to 29.4 points up or down. Ways and times are drawn once, while the action
        // is built, so each cloud repeats its own pattern.
        const auto drawWay = [side] { return Point(0, side * static_cast<float>(random(20) + 30) * 0.6f); };
        cloud->runAction(engine::RepeatForever::create(engine::Sequence::create(
            {engine::MoveTo::create(drawTime(), start + drawWay()), engine::MoveTo::create(drawTime(), start),
             engine::MoveTo::create(drawTime(), start - drawWay()), engine::MoveTo::create(drawTime(), start)})));
    }
}

void WaterMapEffect::playColudsOpenAnimation()
{
    /// How each cloud leaves.
    struct Way
    {
        float seconds;
        bool isToTheLeft;
    };
    constexpr Way ways[cloudCount] = {{5, true},    {4.5f, false}, {2.5f, false}, {1.5f, false},
                                      {4.5f, true}, {5, false},    {4.5f, false}, {2.5f, false},
                                      {2.5f, true}, {4.5f, true},  {5, false},    {4.5f, false},
                                      {1.5f, true}, {2.5f, true},  {4.5f, true},  {5, true}};
    constexpr float distance = 1050;
    constexpr float fadeTime = 2.5f;
    // The list is empty when no clouds were made or they have already left, so a second call does
    // nothing.
    if (m_clouds.size() != cloudCount)
        return;
    for (int i = 0; i < cloudCount; ++i)
    {
        const auto& [node, start] = m_clouds[static_cast<size_t>(i)];
        const Way& way = ways[i];
        // The endless drift would otherwise go on setting the position against the move below.
        node->stopAllActions();
        node->setPositionX(start.x);
        // Moving and fading run side by side. Fading takes 2.5 seconds, so a cloud that travels
        // for 5 is invisible from halfway.
        node->runAction(engine::MoveTo::create(way.seconds, start + Point(way.isToTheLeft ? -distance : distance, 0)));
        node->runAction(engine::FadeOut::create(fadeTime));
    }
    m_clouds.clear();
    CTaskGuideLayer::show(TaskGuideResort, 0, 0, 0, 0, 0, 0, "", 0);
    controllers()->getSceneManager()->setResortUnlockStatus(true);
    getApp()->getAudioService()->playEffect("resort_cloud.mp3");
}

// Registers the class when the program loads, so that script can start the opening.
static const auto binding = engine::ScriptClass<WaterMapEffect, engine::Node>("Game", "WaterMapEffect")
                                .method("playColudsOpenAnimation", &WaterMapEffect::playColudsOpenAnimation);

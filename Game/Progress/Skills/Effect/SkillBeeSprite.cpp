/*
 * Flies a bee to a plant and back with a tail of stars behind it. run sends the front layer out,
 * runBack reports the pollination and sends it home, and finish shrinks the whole sprite away and
 * reports the end. Each leg starts the next through a callback at the end of its action sequence.
 * Meanwhile refresh, called over and over, turns the bee and drags each star layer after the one
 * ahead.
 */
#include "Game/Progress/Skills/Effect/SkillBeeSprite.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Progress/Skills/Effect/SkillEffectBeeFly.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/MoveCurve.h"

#include <algorithm>
#include <cmath>

using engine::CallFunction;
using engine::Node;
using engine::Point;
using engine::Random;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr int topLayerZ = 10;

Sprite* makePicture(const std::string& name)
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(("Job_Bumblebee_star_" + name + ".png").c_str());
}

void addBee(Node* layer)
{
    constexpr int frameCount = 4;
    constexpr float secondsPerFrame = 0.2f;
    constexpr uint8_t maskOpacity = 128;
    engine::Array* const frames = engine::Array::create();
    // The pictures are numbered from 1, and the four of them make a loop of 0.8 s.
    for (int i = 1; i <= frameCount; ++i)
        frames->addObject(makePicture("bee" + std::to_string(i))->getDisplayFrame());
    Sprite* const bee = makePicture("bee1");
    bee->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame)));
    layer->addChild(bee);
    Sprite* const mask = makePicture("mask");
    mask->setOpacity(maskOpacity);
    layer->addChild(mask);
}

void addStars(Node* layer, int spread, float scale)
{
    constexpr int count = 3;
    for (int i = 0; i < count; ++i)
    {
        Sprite* const star = makePicture("1");
        star->setScale(scale);
        // Centres the stars on the layer: a spread of 10 gives whole steps from -5 to 4.
        star->setPosition(static_cast<float>(Random::next() % spread) - static_cast<float>(spread) / 2,
                          static_cast<float>(Random::next() % spread) - static_cast<float>(spread) / 2);
        layer->addChild(star);
    }
}

/// A winding way: one or two points between the ends lie as much above or below as the way is high.
MoveCurve* makeWay(const Point& from, const Point& to, float height, bool upward)
{
    constexpr float detour = 1.5f;
    const int bends = 1 + Random::next() % 2;
    // Each bend gets its own stretch, so the way never doubles back sideways. For 200 across and
    // two bends, the first point lies 0 to 100 ahead and the second 100 to 200.
    const int width = static_cast<int>(std::abs(from.x - to.x) / static_cast<float>(bends));
    // More bends make flatter ones: a height of 100 allows 150 with one bend and 75 with two.
    const int depth = static_cast<int>(detour * height / static_cast<float>(bends));
    std::vector<Point> points{from};
    for (int i = 0; i < bends; ++i)
    {
        // Adding 1 lets the draw reach the full width and avoids a remainder by 0 when both ends
        // share the same x.
        const auto ahead = static_cast<float>(i * width + Random::next() % (width + 1));
        const auto aside = static_cast<float>(Random::next() % (depth + 1));
        points.emplace_back(from.x + (to.x > from.x ? ahead : -ahead), from.y + (upward ? aside : -aside));
    }
    points.push_back(to);
    // Takes 2 to 2.475 s, whatever the distance.
    return MoveCurve::create(static_cast<float>(80 + Random::next() % 20) * 0.025f, points);
}
}

SkillBeeSprite* SkillBeeSprite::create(const Point& home, SkillEffectBeeFly* flight)
{
    return engine::make<SkillBeeSprite>(home, flight);
}

bool SkillBeeSprite::init(const Point& home, SkillEffectBeeFly* flight)
{
    constexpr float size = 1.5f;
    // One entry for each star layer, so m_layers can hold at most four nodes, the bee among them.
    // The stars get smaller and closer together towards the end of the tail.
    constexpr int spreads[] = {10, 6, 3};
    constexpr float starScales[] = {0.2f, 0.16f, 0.128f};
    if (!Node::init())
        return false;
    loadSkillSheet("skillResources/Job_Bumblebee_star.plist");
    for (size_t i = 0; i < m_layers.size(); ++i)
    {
        m_layers[i] = Node::create();
        i == 0 ? addBee(m_layers[i]) : addStars(m_layers[i], spreads[i - 1], starScales[i - 1]);
        // The bee lies on top at 10, and each layer further back lies one lower.
        addChild(m_layers[i], topLayerZ - static_cast<int>(i));
    }
    m_home = home;
    m_flight = flight;
    setScale(size);
    setPosition(home);
    return true;
}

void SkillBeeSprite::refresh()
{
    constexpr float loosestTrail = 0.95f;
    Node& bee = *m_layers.front();
    const float x = bee.getPositionX();
    // The picture looks left at a positive scale. Without a change in x the bee keeps its
    // direction, so it doesn't flip while it rests.
    if (x != m_lastX)
        bee.setScaleX(x < m_lastX ? std::abs(bee.getScaleX()) : -std::abs(bee.getScaleX()));
    m_lastX = x;

    const int now = QMUtils::getMilliCount();
    // At least 1 ms, because two calls can fall into the same millisecond and the next line
    // divides by it.
    const int past = std::max(1, now - std::exchange(m_lastFrame, now));
    // The share of the gap that stays after a frame. Shorter frames keep more of it, so the tail
    // looks alike at different speeds: 100 ms gives 0.7 and 16 ms gives 0.7 + 0.15 * 52 / 50 =
    // 0.856, while 10 ms would give 0.97 and is capped.
    const float trail = 0.7f + 0.15f * static_cast<float>(1000 / past - 10) / 50;
    for (size_t i = 1; i < m_layers.size(); ++i)
    {
        const Point ahead = m_layers[i - 1]->getPosition();
        // Cutting off the fraction lets a gap below 1 vanish, so the stars come to rest exactly on
        // the layer ahead. That layer has already moved in this frame.
        const Point gap = m_layers[i]->getPosition() - ahead;
        // On a fast screen the stars would otherwise run away from the bee.
        m_layers[i]->setPosition(ahead + Point(std::trunc(gap.x), std::trunc(gap.y)) * std::min(trail, loosestTrail));
    }
}

void SkillBeeSprite::run(const Point& target)
{
    constexpr float rest = 1.5f;
    m_target = convertToNodeSpace(target);
    const auto aside = [] { return static_cast<float>(Random::next() % 30 - 15); };
    const Point way = m_target - m_home;
    const Point start(m_home.x + aside(), m_home.y + aside());
    // The sign of the dot product tells whether the shifted start lies towards the target. A shift
    // of (10, -5) on a way of (200, 100) gives 2000 - 500, so true. The way out then bends down
    // and the way back up, so the two differ.
    m_startsTowardsTarget = (start.x - m_home.x) * way.x + (start.y - m_home.y) * way.y >= 0;
    m_layers.front()->runAction(
        Sequence::create({makeWay(start, m_target, std::abs(way.y), !m_startsTowardsTarget),
                          engine::Delay::create(rest), CallFunction::create({this, &SkillBeeSprite::runBack})}));
}

void SkillBeeSprite::runBack()
{
    // Reported after the 1.5 s rest at the plant, just before the bee turns home.
    if (m_flight)
        m_flight->onPollinatePlant(this);
    m_layers.front()->runAction(
        Sequence::create({makeWay(m_target, m_home, std::abs(m_home.y - m_target.y), m_startsTowardsTarget),
                          CallFunction::create({this, &SkillBeeSprite::finish})}));
}

void SkillBeeSprite::finish()
{
    // The flight may let go of the bee when it hears of the end, so this reference keeps it until
    // the method returns.
    const engine::Ref<SkillBeeSprite> self(this);
    scaleOut();
    if (m_flight)
        m_flight->beeRunFinish();
}

void SkillBeeSprite::scaleOut()
{
    // Removing itself is the last action, so the sprite stays on its parent until it has shrunk to
    // nothing.
    runAction(Sequence::create({engine::ScaleTo::create(0.1f, 0), engine::RemoveSelf::create()}));
}

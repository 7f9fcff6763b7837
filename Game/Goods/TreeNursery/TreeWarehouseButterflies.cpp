/*
 * Lets butterflies fly along fixed curves around the building. addButterflyies() turns the table
 * of flights into children of baseNode, each with an endless action, and notes them in the list
 * butterflies. showButterflies() adds them only if that list is empty, and hideButterflies()
 * removes them and empties it.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/TreeNursery/Butterfly.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/MoveCurve.h"

namespace
{
/// In a box of 125 by 125 around the building.
struct Flight
{
    // Index into the name pairs in getFrames(), so it must be 0 or 1.
    int look;
    bool isMirrored;
    float seconds;
    float delay;
    // At least one point is needed, since the first is the starting position. Values below 0 or
    // above 125 lie outside the building.
    std::vector<engine::Point> way;
};
const Flight flights[] = {
    {1, true, 10, 0, {{113, 103}, {89, 101}, {71, 83}, {48, 78}, {24, 79}, {-4, 64}}},
    {1, false, 6, 0.35f, {{19, 57}, {25, 56}, {17, 15}, {48, 44}, {54, 82}, {80, 103}, {93, 126}}},
    {1, false, 6, 0, {{-6, 102}, {21, 93}, {53, 97}, {98, 76}, {126, 92}}},
    {0, false, 12, 0.15f, {{0.6f, 115}, {15, 83}, {42, 61}, {90, 61}, {129, 47}}},
    {0, false, 7, 0, {{16, 125}, {29, 119}, {36, 94}, {52, 75}, {82, 65}, {97, 38}, {114, 36}}},
    {0, true, 8, 0, {{134, 82}, {117, 64}, {100, 42}, {70, 23}, {47, 31}, {28, 33}, {11, 54}, {1.6f, 53}}},
};

engine::Array* getFrames(int look)
{
    static constexpr const char* names[][2] = {{"buildings_fx_b1.png", "buildings_fx_b1_1.png"},
                                               {"buildings_fx_b2.png", "buildings_fx_b2_2.png"}};
    engine::Array* const frames = engine::Array::create();
    // Frames missing from the cache are left out, so the array can be shorter than two or empty.
    for (const char* const name : names[look])
        if (engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name))
            frames->addObject(frame);
    return frames;
}
}

void TreeWarehouse::addButterflyies()
{
    constexpr float box = 125;
    constexpr float fadeIn = 0.1f;
    constexpr float fadeOut = 0.9f;
    const std::string sheet = QMUtils::getAvailableResourcePath("buildings_fx/buildings_fx.plist");
    // Leaving here keeps the list empty, so a later showButterflies() tries again.
    if (m_areaData->isGalleryMode() || !baseNode || sheet.empty())
        return;
    getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    const engine::Size& size = baseNode->getContentSize();
    for (const Flight& flight : flights)
    {
        Butterfly* const butterfly = Butterfly::create(getFrames(flight.look));
        if (!butterfly)
            continue;
        std::vector<engine::Point> way;
        // Points are scaled from the box to the building's real size: on a base of 250 by 200,
        // (113, 103) becomes (226, 164.8).
        for (const engine::Point& point : flight.way)
            way.emplace_back(point.x / box * size.width, point.y / box * size.height);
        butterfly->flipX(flight.isMirrored);
        butterfly->setPosition(way.front());
        baseNode->addChild(butterfly);
        butterflies.emplace_back(butterfly);
        MoveCurve* const curve = MoveCurve::create(flight.seconds, way);
        curve->setFade(fadeIn, fadeOut);
        // The delay is part of the repeated sequence, so it comes before every round: 0.35 and 6
        // seconds make a round of 6.35.
        butterfly->runAction(
            engine::RepeatForever::create(engine::Sequence::create({engine::Delay::create(flight.delay), curve})));
    }
}

void TreeWarehouse::showButterflies()
{
    if (butterflies.empty())
        addButterflyies();
}

void TreeWarehouse::hideButterflies()
{
    // The references are weak and turn null if a butterfly is already gone, so each is tested
    // before removal.
    for (const auto& butterfly : butterflies)
        if (butterfly)
            butterfly->removeFromParent();
    butterflies.clear();
}

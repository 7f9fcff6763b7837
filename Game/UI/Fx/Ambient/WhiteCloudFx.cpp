/*
 * Moves two clouds with their shadows along the map, one step a tick, and wraps them at its end.
 * Rain or snow, read from GlobalData in each update(), fades all four sprites out, and dry weather
 * brings them back. The wobble runs apart from this as endless actions on the scale. setMapSize()
 * only stores the size, so reset() has to follow it for the start places to fit the map.
 */
#include "Game/UI/Fx/Ambient/WhiteCloudFx.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::ScaleTo;
using engine::Sprite;

namespace
{
constexpr int clear = 230; ///< opacity in dry weather
constexpr int fadeStep = 5;
constexpr float speed = 1; ///< a tick
constexpr float shadowDrop = 400;
}

WhiteCloudFx::WhiteCloudFx()
{
    Layer::init();
    // The sheet comes first, as the clouds are looked up in it by frame name, and reset() last, as
    // it needs both clouds.
    getApp()->getTextureManager()->loadTextureSheet("QM2_bird.plist");
    m_clouds = {makeCloud(false), makeCloud(true)};
    reset();
}

WhiteCloudFx::~WhiteCloudFx() = default;

WhiteCloudFx::Cloud WhiteCloudFx::makeCloud(bool mirrored)
{
    const auto make = [&](const char* name)
    {
        Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(name);
        sprite->setFlipX(mirrored);
        addChild(sprite);
        return sprite;
    };
    return {make("cloud1.png"), make("cloud1_shadow.png")};
}

void WhiteCloudFx::setMapSize(int width, int height)
{
    m_mapSize = {static_cast<float>(width), static_cast<float>(height)};
}

void WhiteCloudFx::reset()
{
    // Places count from the middle: with a cloud of 400 and a map of 3600 the clouds start at
    // -1000 and -600.
    const float way = m_clouds[0].picture->getContentSize().width + m_mapSize.width;
    place(m_clouds[0], -way / 4, m_mapSize.height / 2 - 700);
    place(m_clouds[1], -way * 0.15f, m_mapSize.height / 2 - 1000);
    setCloudOpacity(clear);
    schedule({this, &WhiteCloudFx::update}, 1.0f / 30);
    startCloudScaleAction();
}

void WhiteCloudFx::place(const Cloud& cloud, float x, float y)
{
    cloud.picture->setPosition(x, y);
    cloud.shadow->setPosition(x, y - shadowDrop);
}

void WhiteCloudFx::setCloudOpacity(int opacity)
{
    m_opacity = opacity;
    for (const Cloud& cloud : m_clouds)
        for (Sprite* const sprite : {cloud.picture.get(), cloud.shadow.get()})
            sprite->setOpacity(static_cast<uint8_t>(opacity));
}

/// They wobble.
void WhiteCloudFx::startCloudScaleAction()
{
    const auto wobble = [](Sprite* sprite, float scale)
    {
        sprite->setScale(scale);
        // reset() may come in the middle of a wobble. The old loop has to go, or two would pull at
        // the same scale; the full scale is set anew because the old one may be squeezed.
        sprite->stopAllActions();
        sprite->runAction(engine::RepeatForever::create(engine::Sequence::create(
            {ScaleTo::create(0.4f, 0.95f * scale, 1.03f * scale), ScaleTo::create(0.4f, 1.03f * scale, 0.96f * scale),
             ScaleTo::create(0.4f, scale)})));
    };
    const float scales[] = {1, 1.5f / getApp()->getGraphicsContext()->adjustedScale(1)};
    for (size_t i = 0; i < m_clouds.size(); ++i)
    {
        wobble(m_clouds[i].picture, scales[i]);
        wobble(m_clouds[i].shadow, scales[i]);
    }
}

void WhiteCloudFx::update(float)
{
    const bool isWet = GlobalData::instance()->getIsRaining() || GlobalData::instance()->getIsSnowing();
    // From 230 to 0 takes 46 ticks, about one and a half seconds. The clamp lets the value rest at
    // either end, and then no sprite is touched.
    const int opacity = std::clamp(m_opacity + (isWet ? -fadeStep : fadeStep), 0, clear);
    if (opacity != m_opacity)
        setCloudOpacity(opacity);

    // Half the map and half a cloud, 2000 in the example of reset(). The jump to -end thus happens
    // past the map's edge. The first cloud's width serves both.
    const float end = (m_clouds[0].picture->getContentSize().width + m_mapSize.width) / 2;
    for (const Cloud& cloud : m_clouds)
    {
        const float x = cloud.picture->getPositionX() + speed;
        place(cloud, x > end ? -end : x, cloud.picture->getPositionY());
    }
}

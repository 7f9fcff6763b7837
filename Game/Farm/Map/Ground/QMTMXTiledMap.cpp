/*
 * Builds the ground from QMTMXLayer tiles and keeps the clock that moves their water. Each refresh
 * adds the time since the last one to two static timers, so all maps share them and a new map goes
 * on from their present values.
 */
#include "Game/Farm/Map/Ground/QMTMXTiledMap.h"

#include "Engine/Map/MapInfo.h"
#include "Engine/Platform/Random.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Ground/QMTMXLayer.h"

#include <numbers>

QMTMXTiledMap* QMTMXTiledMap::create(const char* tmxFile)
{
    // Starts the span afresh, so the time before this map existed isn't added in one jump.
    m_nWaveTimeFlag = QMUtils::getMilliCount();
    auto* const map = new QMTMXTiledMap;
    return engine::autoreleased(map, map->initWithFile(tmxFile));
}

void QMTMXTiledMap::refresh()
{
    TiledMap::refresh();
    updateTimer();
}

engine::TileLayer* QMTMXTiledMap::parseLayer(engine::LayerInfo* layer, engine::MapInfo* map)
{
    QMTMXLayer* const tiles = QMTMXLayer::create(tilesetForLayer(layer, map), layer, map);
    if (tiles)
        tiles->setupTiles();
    return tiles;
}

void QMTMXTiledMap::updateTimer()
{
    constexpr float speed = 0.00006f; ///< a millisecond
    constexpr float maskStart = -0.12f;
    constexpr float maskEnd = 0.06f;
    // 100 ms add 0.006, so a full turn takes about 105 seconds.
    const float step = static_cast<float>(QMUtils::getMilliSpan(m_nWaveTimeFlag)) * speed;
    m_nWaveTimeFlag = QMUtils::getMilliCount();
    m_fWaveTimer += step;
    if (m_fWaveTimer > 2 * std::numbers::pi_v<float>)
        m_fWaveTimer = 0;

    // The foam moves at an uneven pace, from half to all of half the waves' speed.
    m_fWaveMaskTimer += step * 0.5f * static_cast<float>(engine::Random::next() % 50 + 50) * 0.01f;
    // Crossing the 0.18 from start to end takes about 8 seconds.
    if (m_fWaveMaskTimer > maskEnd)
        m_fWaveMaskTimer = maskStart;
}

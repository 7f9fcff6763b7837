/*
 * Both pointer results, the map from create() and the layer from parseLayer(), are null after the
 * NOT_BUILT_YET marker.
 */
#include "Game/Map/Ground/QMTMXTiledMap.h"

#include "Engine/Platform/NotBuiltYet.h"

QMTMXTiledMap* QMTMXTiledMap::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMTMXTiledMap::refresh()
{
    NOT_BUILT_YET;
}

engine::TileLayer* QMTMXTiledMap::parseLayer(engine::LayerInfo*, engine::MapInfo*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMTMXTiledMap::updateTimer()
{
    NOT_BUILT_YET;
}

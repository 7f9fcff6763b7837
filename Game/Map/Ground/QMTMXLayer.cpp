/*
 * Gives the tile layer its factory, set-up and drawing members, which pass the NOT_BUILT_YET
 * marker; create() then yields null and the set-up yields false.
 */
#include "Game/Map/Ground/QMTMXLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

QMTMXLayer* QMTMXLayer::create(engine::TilesetInfo*, engine::LayerInfo*, engine::MapInfo*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMTMXLayer::QMTMXLayer()
{
    NOT_BUILT_YET;
}

QMTMXLayer::~QMTMXLayer() = default;

bool QMTMXLayer::initWithTilesetInfo(engine::TilesetInfo*, engine::LayerInfo*, engine::MapInfo*)
{
    NOT_BUILT_YET;
    return false;
}

void QMTMXLayer::draw()
{
    NOT_BUILT_YET;
}

void QMTMXLayer::updateShaderParams()
{
    NOT_BUILT_YET;
}

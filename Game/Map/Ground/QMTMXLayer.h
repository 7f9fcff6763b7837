/*
 * Declares a tile layer that overrides the set-up and the drawing of its base.
 */
#pragma once

#include "Engine/Map/TileLayer.h"

/// Ground tiles whose water moves.
class QMTMXLayer : public engine::TileLayer
{
public:
    static QMTMXLayer* create(engine::TilesetInfo* tileset, engine::LayerInfo* layer, engine::MapInfo* map);
    QMTMXLayer();
    ~QMTMXLayer() override;

    bool initWithTilesetInfo(engine::TilesetInfo* tileset, engine::LayerInfo* layer, engine::MapInfo* map) override;
    void draw() override;

protected:
    // Protected, so code outside the class hierarchy cannot call it.
    void updateShaderParams();
};

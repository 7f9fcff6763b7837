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
    /// Chooses the program of moving water.
    void updateShaderParams();

private:
    engine::Ref<engine::Texture> m_base;
    engine::Ref<engine::Texture> m_mask; ///< where the water is
    engine::Ref<engine::Texture> m_sines;
    engine::Ref<engine::Texture> m_ripples;
    engine::Ref<engine::ShaderProgram> m_water;
};

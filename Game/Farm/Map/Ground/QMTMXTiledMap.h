#pragma once

#include "Engine/Map/TiledMap.h"

/// The farm's ground, and the clock of its waves.
class QMTMXTiledMap : public engine::TiledMap
{
public:
    /// Null when the file can't be read.
    static QMTMXTiledMap* create(const char* tmxFile);

    void refresh() override;
    static float getWaveTimer() { return m_fWaveTimer; }
    static float getWaveMaskTimer() { return m_fWaveMaskTimer; }

protected:
    engine::TileLayer* parseLayer(engine::LayerInfo* layer, engine::MapInfo* map) override;
    void updateTimer();

    static inline int m_nWaveTimeFlag = 0; ///< milliseconds
    static inline float m_fWaveTimer = 0;  ///< 0 to two pi
    static inline float m_fWaveMaskTimer = 0;
};

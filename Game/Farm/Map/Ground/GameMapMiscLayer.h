#pragma once

#include "Engine/Scene/Layer.h"

class GameMap;

/// Flowers, stones and wood around the farm. What the land covers is hidden.
class GameMapMiscLayer : public engine::Layer
{
public:
    /// The only one, which outlives the farms that it surrounds. Null when a picture is missing.
    static GameMapMiscLayer* createInstance(GameMap* map);

    using engine::Layer::init;
    bool init(GameMap* map);
    using engine::Layer::update;
    /// The land has changed.
    void update(GameMap* map);

protected:
    void check(engine::Node* piece, GameMap* map);

private:
    bool add(const char* picture, const engine::Point& place);

    engine::Ref<engine::Node> m_pieces;
};

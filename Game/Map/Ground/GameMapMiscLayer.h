#pragma once

#include "Engine/Scene/Layer.h"

class GameMap;

/// Flowers, stones and wood around the farm. What the land covers is hidden.
class GameMapMiscLayer : public engine::Layer
{
public:
    /// Made at the first call. Null when a picture is missing.
    static GameMapMiscLayer* createInstance(GameMap* map);

    using engine::Layer::init;
    bool init(GameMap* map);
    using engine::Layer::update;
    /// The land has changed.
    void update(GameMap* map);

protected:
    void check(engine::Node* piece, GameMap* map);
};

#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Sprite;
}
class GameMap;

/// Strips of grass along the edges of a map area, and around the land that was added piece by piece.
class GameMapBorderLayer : public engine::Layer
{
public:
    enum ShowOption
    {
        LowerBorder = 1, ///< in front of the area
        UpperBorder = 2  ///< behind it
    };

    GameMapBorderLayer(GameMap* map, ShowOption option, bool expansion);
    ~GameMapBorderLayer() override;
    using engine::Layer::init;
    /// The corners of the area: bottom, right, left, top. False when there are no pictures.
    bool init(const engine::Point& bottom, const engine::Point& right, const engine::Point& left,
              const engine::Point& top, int countA, int countB);

    void addStoneRoad();
    /// Dresses all borders that exist.
    static void applyTheme(int themeId);
    void applyThemeOnMap(engine::Sprite* up, engine::Sprite* below);
    bool isTileUnlocked(int ring, int index, int kind);

protected:
    void drawTile(const engine::Point& position, int ring, int index, int kind);
};

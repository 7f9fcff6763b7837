#pragma once

#include "Engine/Scene/Layer.h"

#include <vector>

namespace engine
{
class Sprite;
class SpriteFrame;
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

    /// With expansion, a lower border outlines the rings of a fully grown farm.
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
    /// Outlines a piece of a ring. The position is its top corner.
    void drawTile(const engine::Point& position, int ring, int index, int kind);

private:
    struct Look;
    enum Edge : int;

    bool loadPictures();
    engine::Sprite* createStrip(const Look& look, const engine::Point& position) const;
    void addStraightStrips();
    void addRingOutlines();
    void drawEdge(Edge edge, const engine::Point& position, int index, int kind);
    bool isEdgeShown(Edge edge, int ring, int index, int kind);
    void addToMap(engine::Sprite* strip);

    engine::Weak<GameMap> m_map;
    ShowOption m_showOption;
    bool m_hasExpansion;
    engine::Point m_bottom, m_right, m_left, m_top;
    int m_countA = 1;
    int m_countB = 1;
    engine::Point m_stepA; ///< from strip to strip, up and to the right
    engine::Point m_stepB;
    engine::Ref<engine::SpriteFrame> m_upPicture;
    engine::Ref<engine::SpriteFrame> m_belowPicture;
    engine::Ref<engine::Node> m_strips;
    engine::Weak<engine::Node> m_ringStrips;              ///< of the upper border
    std::vector<engine::Ref<engine::Sprite>> m_mapStrips; ///< among the farm's objects
};

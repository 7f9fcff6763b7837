#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpand.h"

#include <cstdint>
#include <vector>

namespace engine
{
class Label;
class Sprite;
}
struct MapPosition;

/// Marks the strip by which the home farm grows next.
class GameMapExpandLayer : public GameMapExpand
{
public:
    GameMapExpandLayer();
    ~GameMapExpandLayer() override;

    /// For a map of that many tiles.
    void initExpand(int width, int height) override;
    void expandAnimation() override;
    void clicked() override;
    bool isRectInMap(const MapPosition& position) override;
    void drawAndRunAnimation(bool on) override;

    // Tiles for the map, points for the screen and the tiles

    virtual int getMapWidth() const { return m_mapWidth; }
    virtual void setMapWidth(int value) { m_mapWidth = value; }
    virtual int getMapHeight() const { return m_mapHeight; }
    virtual void setMapHeight(int value) { m_mapHeight = value; }
    virtual int getScreenWidth() const { return m_screenWidth; }
    virtual void setScreenWidth(int value) { m_screenWidth = value; }
    virtual int getScreenHeight() const { return m_screenHeight; }
    virtual void setScreenHeight(int value) { m_screenHeight = value; }
    virtual int getm_tileWidth() const { return m_tileWidth; }
    virtual void setm_tileWidth(int value) { m_tileWidth = value; }
    virtual int getm_tileHeight() const { return m_tileHeight; }
    virtual void setm_tileHeight(int value) { m_tileHeight = value; }

    void update(float dt) override;
    using GameMapExpand::setPosition;
    void setPosition(const engine::Point& position) override;
    void setContentSize(const engine::Size& size) override;
    void onEnter() override;
    void onExit() override;
    void refresh() override;

    /// The fence, and soon after it the task panel.
    void drawTile(bool on);
    void enterExpandLayer();
    void expendCheck();
    void blink(bool on);

protected:
    int m_mapWidth = 0; ///< of the map that the next step makes
    int m_mapHeight = 0;
    int m_screenWidth = 0;
    int m_screenHeight = 0;
    int m_tileWidth = 0;
    int m_tileHeight = 0;

private:
    void showDecorations(bool visible);
    void setDecorationOpacity(uint8_t opacity);
    void placeDecorations();
    void drawFence();
    void clearFence();
    void addFencePiece(const char* picture, const engine::Point& position, bool atRight);
    void addMarker(int x, int y);
    void endExpandAnimation();

    engine::Point m_bottom; ///< corners of the diamond
    engine::Point m_right;
    engine::Point m_left;
    engine::Point m_top;
    engine::Weak<engine::Node> m_fence;
    engine::Weak<engine::Label> m_captions[2];
    engine::Weak<engine::Sprite> m_signposts[4];
    std::vector<engine::Ref<engine::Node>> m_markers; ///< of the effect that runs
    int m_clicks = 0;
    bool m_isBlinking = false;
    float m_blinkTime = 0;
};

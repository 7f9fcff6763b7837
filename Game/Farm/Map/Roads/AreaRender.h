#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <cstdint>
#include <map>
#include <set>
#include <vector>

namespace engine
{
class Texture;
}
class AreaBase;
struct MapPosition;

/// Whether a renderer draws ponds or roads.
enum ConnectedAreaType : int
{
    ConnectedAreaPonds = 1,
    ConnectedAreaRoads = 2
};

/// The vertices of one draw call.
struct renderItem
{
    void clear();

    std::vector<float> vertices;
    std::vector<float> texCoords;
    std::vector<uint8_t> colors;
    std::vector<uint8_t> secondColors; ///< the share of the second style in the outline of a pond
    std::vector<uint16_t> indices;
    int itemId = 0;           ///< whose textures, 0 for ponds
    int count = 0;            ///< quads
    bool isInMapNode = false; ///< in the map's own space, not in the main area's
    bool isFirstStyle = true;
};

/// One straight piece of a road's or pond's border, in tiles, with the object that it belongs to.
struct edgeUnit
{
    edgeUnit(int x0, int y0, int x1, int y1, int object, int item, int positionX, int positionY, int width, int depth)
        : startX(x0), startY(y0), endX(x1), endY(y1), objectId(object), itemId(item), posX(positionX), posY(positionY),
          sizeX(width), sizeY(depth)
    {
    }

    int startX;
    int startY;
    int endX;
    int endY;
    int objectId;
    int itemId;
    int posX;
    int posY;
    int sizeX;
    int sizeY;
};

/// Two points across the band that covers a border, and what the band's picture shows there.
struct EdgePair
{
    engine::Point inner;
    engine::Point outer;
    float along = 0;
    float innerAcross = 0;
    float outerAcross = 1;
    int itemId = 0;
};

/// Builds and draws the surfaces and edges of all roads, or of all ponds. Built anew only after a change.
class AreaRender : public engine::Object
{
public:
    static AreaRender* create(ConnectedAreaType kind);
    explicit AreaRender(ConnectedAreaType kind);
    ~AreaRender() override;
    bool init();

    void draw();
    void setNeedUpdate() { m_isDirty = true; }
    ConnectedAreaType getKind() const { return m_kind; }
    /// The road whose textures the item shows.
    int getRealTextureItemID(int itemId) const;
    bool isRoadOrPond(int itemId, bool roads) const;
    bool isTextureNeedRevese(int itemId) const;

protected:
    using Band = std::vector<EdgePair>;

    static bool isFirstPondStyle(int itemId) { return itemId == 39999 || itemId == 40000; }
    bool loadingResources();
    void releaseThis();
    void clearCache();
    void updateRenderItem();
    void updateRoads(const std::vector<AreaBase*>& objects, bool isInMapNode);
    void updatePondsRenderItem();
    void updatePonds(const std::vector<AreaBase*>& objects, bool isInMapNode);
    void updatePondsSingle(const std::vector<AreaBase*>& objects, bool isInMapNode, bool isFirstStyle);
    void checkAndLoadingTexture();
    void drawRoads();
    void drawPonds();

    // The border of all pieces together, as closed loops of units. A band runs along each, round at the corners.

    void updateAreasEdge(const std::vector<AreaBase*>& objects, bool roads);
    std::vector<edgeUnit> getFreeSides(const std::vector<AreaBase*>& objects, bool roads) const;
    static bool findInVector(const std::vector<edgeUnit>& units, int posX, int posY);
    static bool isJoinedAt(const MapPosition& corner, const edgeUnit& last, const edgeUnit& next,
                           const std::vector<edgeUnit>& units);
    static std::vector<edgeUnit> takeLoop(std::vector<edgeUnit>& units);
    void updateSingleEdge(const std::vector<edgeUnit>& loop);
    void updateSingleEdgeForRoads(const std::vector<edgeUnit>& loop);
    void updateSingleEdgeForSameItemRoads(const std::vector<edgeUnit>& loop);
    void updateSingleEdgeForMultiItemRoads(std::vector<edgeUnit> loop);
    static Band getInnerAndOuterEdge(const edgeUnit& before, const edgeUnit& after);
    static Band getInnerAndOuterRoadEdge(const edgeUnit& before, const edgeUnit& after);
    /// The bands at the corners of a loop; none where it runs on straight.
    std::vector<Band> getRoadCorners(const std::vector<edgeUnit>& loop) const;
    void addStraightJunctions(const std::vector<edgeUnit>& loop, std::vector<Band>& bands) const;
    void closeRoadBand(const edgeUnit& first, Band& band) const;
    float getTextureDirection(const edgeUnit& unit) const;
    void turnTexture(EdgePair& pair, const EdgePair& reference) const;
    void addRoadOutline(const EdgePair* pairs, size_t count);
    void drawRoadsEdge();
    void drawPondsEdge();

    ConnectedAreaType m_kind;
    bool m_isDirty = true;
    std::vector<renderItem> m_surfaces;
    std::vector<renderItem> m_outlines;

    int m_currentItemId = 0;
    std::set<int> m_reversedEdgeItems;
    std::map<int, int> m_textureItemIds;
    std::map<int, engine::Ref<engine::Texture>> m_baseTextures; ///< by road item
    std::map<int, engine::Ref<engine::Texture>> m_edgeTextures;

    /// What ponds of one style show: their bottom, and their shore.
    struct PondStyle
    {
        engine::Ref<engine::Texture> bottom;
        engine::Ref<engine::Texture> edge;
    };
    PondStyle m_firstStyle;
    PondStyle m_secondStyle;
    engine::Ref<engine::Texture> m_water;
    engine::Ref<engine::Texture> m_waterSlopes;
    engine::Ref<engine::Texture> m_sines;
    int m_lastDrawTime; ///< milliseconds
};

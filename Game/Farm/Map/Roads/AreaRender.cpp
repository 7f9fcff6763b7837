/*
 * Draws the ground of the visible roads or ponds in a few batches instead of one object at a time.
 * When marked dirty, draw() rebuilds the batches from the objects on the map; otherwise it draws
 * them again as they are. Surfaces come first and outlines over them. Objects that hang directly
 * in the map node are kept apart from those in the main area, because the two are drawn in
 * different spaces. Road textures are loaded when an item first needs them, pond textures at
 * creation.
 */
#include "Game/Farm/Map/Roads/AreaRender.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/UI/Fx/ShaderLib.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <string>

using engine::Point;
using engine::Texture;

namespace
{
constexpr int farmOnScreen = 0;
constexpr float halfTileWidth = 15;
constexpr float halfTileHeight = 7;
constexpr float texturesPerTile = 0.1f;
constexpr int cornersOfQuad = 4;

engine::Ref<Texture> loadTexture(const std::string& path, unsigned wrap)
{
    // The wrap mode repeats the picture, because the texture coordinates run outside 0 to 1.
    // OpenGL ES 2 by itself allows this just for sizes that are powers of two.
    engine::Ref<Texture> texture = engine::TextureCache::instance()->load(QMUtils::getAvailableResourcePath(path));
    if (texture)
        texture->setParameters({GL_LINEAR, GL_LINEAR, wrap, wrap});
    return texture;
}

engine::Ref<Texture> loadPondTexture(const char* path)
{
    return loadTexture(path, GL_MIRRORED_REPEAT);
}

/// A quad over a footprint of this size around the object. Its picture lies on the tiles of the whole farm, so that
/// neighbours join without a seam.
void addQuad(renderItem& item, AreaBase* object, const AreaBaseDimention& size)
{
    const float halfSum = static_cast<float>(size.xDimention + size.yDimention) / 2;
    const float slant = static_cast<float>(size.xDimention - size.yDimention) / 2;
    // Half the diagonals of the footprint on the screen. For 4 by 2 tiles, halfSum is 3 and slant
    // 1, so across is (45, 7) and up is (15, 21); a square footprint has no slant and gives an
    // even diamond.
    const Point across(halfSum * halfTileWidth, slant * halfTileHeight);
    const Point up(slant * halfTileWidth, halfSum * halfTileHeight);
    const Point middle = object->getPosition();
    const Point corners[cornersOfQuad] = {middle - across, middle - up, middle + across, middle + up};

    const AreaBaseRect place = object->getRect();
    // Follows the place on the farm: a piece at x 10 with width 4 runs from -1.4 to -1.0, and its
    // neighbour at 14 ends at -1.4, where the first begins. One picture thus spans 10 tiles.
    const float left = -texturesPerTile * static_cast<float>(place.x + place.width);
    const float right = -texturesPerTile * static_cast<float>(place.x);
    const float near = texturesPerTile * static_cast<float>(place.y);
    const float far = texturesPerTile * static_cast<float>(place.y + place.height);
    // Taken before count goes up: the third quad starts at corner 8 and gets the indices 8, 9, 10
    // and 8, 10, 11. They have 16 bits, so a batch has room for 16384 quads.
    const auto first = static_cast<uint16_t>(item.count * cornersOfQuad);
    for (const Point& corner : corners)
        item.vertices.insert(item.vertices.end(), {corner.x, corner.y, 0});
    item.texCoords.insert(item.texCoords.end(), {left, near, left, far, right, far, right, near});
    // Opaque white, four bytes for each corner.
    item.colors.insert(item.colors.end(), size_t{4} * cornersOfQuad, 255);
    for (const int next : {0, 1, 2, 0, 2, 3})
        item.indices.push_back(static_cast<uint16_t>(first + next));
    ++item.count;
}

/// With the program in use, and its textures bound.
void drawTriangles(const renderItem& item, const std::vector<uint8_t>& colors)
{
    // Suits colours already multiplied by their alpha.
    engine::gl::blendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    engine::gl::enableAttributes(engine::gl::positionFlag | engine::gl::colorFlag | engine::gl::texCoordFlag);
    // The pointers lead straight into the vectors, which OpenGL reads during glDrawElements. The
    // vectors must stay unchanged until then, and no vertex buffer may be bound.
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, 0, item.vertices.data());
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, 0, colors.data());
    glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, 0, item.texCoords.data());
    if (engine::Renderer::isPainting())
        glDrawElements(GL_TRIANGLES, item.count * 6, GL_UNSIGNED_SHORT, item.indices.data());
    ++engine::g_uNumberOfDraws;
}

void bind(const engine::Ref<Texture>& texture, int unit = 0)
{
    engine::gl::bindTexture(texture ? texture->getName() : 0, unit);
}

/// While it stands, drawing takes place in the space of the main map area.
class MainAreaSpace
{
public:
    explicit MainAreaSpace(bool isEntered = true)
    {
        // Pushed even when the area is not entered, since the destructor pops in either case.
        engine::gl::pushMatrix();
        GameMap* const map = mapOnScreen();
        if (isEntered && map && map->getMainMapArea())
            map->getMainMapArea()->applyTransform();
    }
    ~MainAreaSpace() { engine::gl::popMatrix(); }
    MainAreaSpace(const MainAreaSpace&) = delete;
    MainAreaSpace& operator=(const MainAreaSpace&) = delete;
};

engine::Ref<Texture> findTexture(const std::map<int, engine::Ref<Texture>>& textures, int itemId)
{
    const auto found = textures.find(itemId);
    return found == textures.end() ? nullptr : found->second;
}

/// Snow lies thicker on some roads.
float getSnowValue(int itemId)
{
    if (itemId == 590016)
        return 1.6f;
    return itemId == 598001 ? 1.05f : 1;
}
}

void renderItem::clear()
{
    *this = {};
}

AreaRender* AreaRender::create(ConnectedAreaType kind)
{
    auto* const render = new AreaRender(kind);
    return engine::autoreleased(render, render->init());
}

AreaRender::AreaRender(ConnectedAreaType kind) : m_kind(kind), m_lastDrawTime(QMUtils::getMilliCount()) {}

AreaRender::~AreaRender()
{
    releaseThis();
}

bool AreaRender::init()
{
    return loadingResources();
}

bool AreaRender::loadingResources()
{
    // Roads load their textures later, item by item. A kind that is neither roads nor ponds fails
    // here.
    if (m_kind != ConnectedAreaPonds)
        return m_kind == ConnectedAreaRoads;
    m_sines = getSinTableTexture();
    m_water = loadPondTexture("pondWater/etc/water_nor.etc.ccz");
    m_waterSlopes = loadPondTexture("pondWater/etc/water_normal.etc.ccz");
    m_firstStyle = {loadPondTexture("pondWater/water_b_nor.png"), loadPondTexture("pondWater/water_edge_nor.png")};
    m_secondStyle = {loadPondTexture("pondWater/water_b_sup.png"), loadPondTexture("pondWater/water_edge_sup.png")};
    // Just the sine table decides on success; a pond texture that is null is bound as 0 or, for an
    // edge, skipped.
    return m_sines;
}

void AreaRender::releaseThis()
{
    clearCache();
    m_baseTextures.clear();
    m_edgeTextures.clear();
}

void AreaRender::clearCache()
{
    m_surfaces.clear();
    m_outlines.clear();
}

void AreaRender::draw()
{
    const bool isRoads = m_kind == ConnectedAreaRoads;
    if (m_isDirty)
    {
        clearCache();
        if (isRoads)
            updateRenderItem();
        else
            updatePondsRenderItem();
        RoadController::sharedInstance()->updateRoadEditWarningStatus();
        m_isDirty = false;
    }
    // Without a context there is nothing to draw into, but the batches above are already up to
    // date.
    if (!engine::gl::contextId())
        return;
    if (isRoads)
    {
        drawRoads();
        drawRoadsEdge();
    }
    else
    {
        drawPonds();
        drawPondsEdge();
    }
}

// Leads from a building that borrows a road's ground to that road; other items stand for
// themselves.
int AreaRender::getRealTextureItemID(int itemId) const
{
    const auto found = m_textureItemIds.find(itemId);
    return found == m_textureItemIds.end() ? itemId : found->second;
}

bool AreaRender::isRoadOrPond(int itemId, bool roads) const
{
    if (!roads)
        return RoadController::sharedInstance()->isPondObjectItemId(itemId);
    // A building on borrowed road ground counts as a road too.
    return m_textureItemIds.count(itemId) || RoadController::sharedInstance()->isRoadsObjectItemId(itemId);
}

bool AreaRender::isTextureNeedRevese(int itemId) const
{
    return m_reversedEdgeItems.count(getRealTextureItemID(itemId)) > 0;
}

// Surfaces

void AreaRender::updateRenderItem()
{
    // Built anew each time, as the nearest road of a building may have changed.
    m_textureItemIds.clear();
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // A local map, so the buildings can join it without changing the manager's.
    std::map<int, std::set<AreaBase*>> roads = AreaBaseManager::sharedInstance(farmOnScreen)->getRoadsAreaBasesMap();
    for (const int buildingId : {RoadPieces::petHouseId, RoadPieces::helipadId})
    {
        AreaBase* const building = CGameMapHelper::getArea(buildingId);
        // An id of 0 leaves the building out; otherwise its footprint is drawn with the road's
        // picture.
        if (const int roadId = RoadController::sharedInstance()->getNearestRoadId(building))
        {
            roads[buildingId] = {building};
            m_textureItemIds[buildingId] = roadId;
        }
    }

    std::vector<AreaBase*> outlined;
    for (const auto& [itemId, objects] : roads)
    {
        m_currentItemId = getRealTextureItemID(itemId);
        std::vector<AreaBase*> lifted;
        std::vector<AreaBase*> onLand;
        for (AreaBase* const object : objects)
        {
            if (!object->isVisible())
                continue;
            // Objects under another parent, or without one, are not drawn.
            if (object->getParent() == map)
                lifted.push_back(object);
            else if (object->getParent() && object->getParent() == map->getMainMapArea())
                onLand.push_back(object);
        }
        checkAndLoadingTexture();
        updateRoads(lifted, true);
        updateRoads(onLand, false);
        outlined.insert(outlined.end(), onLand.begin(), onLand.end());
    }
    // Takes the roads of all items at once, after the loop has seen to their textures; lifted ones
    // are not passed on.
    updateAreasEdge(outlined, true);
}

void AreaRender::checkAndLoadingTexture()
{
    const int itemId = m_currentItemId;
    if (itemId == 0 || m_baseTextures.count(itemId))
        return;
    const std::string id = std::to_string(itemId);
    const bool isNative = RoadController::sharedInstance()->isNativeRoadItemId(itemId);
    // For an id of 123, the base is roads/123_base.png if the road is native, else
    // 123/123_base.png.
    const std::string path = (isNative ? "roads/" : id + "/") + id;
    const engine::Ref<Texture> base = loadTexture(path + "_base.png", GL_REPEAT);
    if (!base)
        return; // its package may still come
    // Recorded only once loaded, so a road without its base is tried again at the next rebuild.
    m_baseTextures[itemId] = base;

    const auto isThere = [](const std::string& file)
    { return QMUtils::fileExistsAtPath(QMUtils::getAvailableResourcePath(file)); };
    // The plain edge file goes before the reversed one. With neither, the road has no outline
    // texture, and the edge is not looked for again while the base is recorded.
    const bool isReversed = !isThere(path + "_edge.png");
    if (isReversed && !isThere(path + "_edge_r.png"))
        return;
    if (isReversed)
        m_reversedEdgeItems.insert(itemId);
    m_edgeTextures[itemId] = loadTexture(path + (isReversed ? "_edge_r.png" : "_edge.png"), GL_REPEAT);
}

void AreaRender::updateRoads(const std::vector<AreaBase*>& objects, bool isInMapNode)
{
    // An empty batch would still cost a draw call.
    if (objects.empty())
        return;
    renderItem item;
    item.itemId = m_currentItemId;
    item.isInMapNode = isInMapNode;
    for (AreaBase* const object : objects)
        addQuad(item, object, object->getDimention());
    m_surfaces.push_back(std::move(item));
}

void AreaRender::updatePondsRenderItem()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    std::vector<AreaBase*> lifted;
    std::vector<AreaBase*> onLand;
    for (Pond* const pond : map->getPonds())
    {
        if (!pond->isVisible())
            continue;
        if (pond->getParent() == map)
            lifted.push_back(pond);
        else if (pond->getParent() && pond->getParent() == map->getMainMapArea())
            onLand.push_back(pond);
    }
    updatePonds(lifted, true);
    updatePonds(onLand, false);
    updateAreasEdge(onLand, false);
}

void AreaRender::updatePonds(const std::vector<AreaBase*>& objects, bool isInMapNode)
{
    // The styles use different textures, so each gets a batch of its own; with lifted ponds that
    // makes up to four.
    for (const bool isFirstStyle : {true, false})
    {
        std::vector<AreaBase*> ponds;
        std::copy_if(objects.begin(), objects.end(), std::back_inserter(ponds),
                     [isFirstStyle](AreaBase* pond) { return isFirstPondStyle(pond->getId()) == isFirstStyle; });
        updatePondsSingle(ponds, isInMapNode, isFirstStyle);
    }
}

void AreaRender::updatePondsSingle(const std::vector<AreaBase*>& objects, bool isInMapNode, bool isFirstStyle)
{
    if (objects.empty())
        return;
    constexpr AreaBaseDimention piece{4, 4};
    renderItem item;
    item.isInMapNode = isInMapNode;
    item.isFirstStyle = isFirstStyle;
    // Each pond is drawn as 4 by 4 tiles, whatever its own dimension says. The item id is not set,
    // as the style selects the textures.
    for (AreaBase* const object : objects)
        addQuad(item, object, piece);
    m_surfaces.push_back(std::move(item));
}

// Drawing

void AreaRender::drawRoads()
{
    const bool isSnowing = engine::Node::isSnowDrawing();
    engine::ShaderProgram* const program =
        engine::ShaderCache::instance()->get(isSnowing ? "draw_snow4" : "ShaderPositionTextureColor");
    if (!program)
        return;
    for (const renderItem& item : m_surfaces)
    {
        // Entered before the uniforms are set and left at the end of each round, so one batch does
        // not shift the next.
        const MainAreaSpace space(!item.isInMapNode);
        program->use();
        program->setBuiltinUniforms();
        if (isSnowing)
            program->setUniform(program->uniformLocation("f_snowValue"), getSnowValue(item.itemId));
        bind(findTexture(m_baseTextures, item.itemId));
        drawTriangles(item, item.colors);
    }
}

void AreaRender::drawPonds()
{
    /// How the water of one style moves.
    struct Waves
    {
        float waveSpeed;
        float noiseSpeed;
        float effect[4];
        float wave = 0;
        float noise = 0;
    };
    // Static, so the waves run on when a renderer is replaced, and all renderers share them.
    static Waves firstWaves{0.004f, 0.00015f, {0.8f, 0.8f, 0, 0}};
    static Waves secondWaves{0.005f, 0.00016f, {0.7f, 1, 0, 0}};
    constexpr float waveTurn = 62.8f;
    constexpr float noiseTurn = 6.28f;

    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("draw_ponds");
    if (!program)
        return;
    // The milliseconds since the last draw: 16 of them move the first style's wave by 16 * 0.004 =
    // 0.064.
    const auto span = static_cast<float>(QMUtils::getMilliSpan(m_lastDrawTime));
    m_lastDrawTime = QMUtils::getMilliCount();
    for (const renderItem& item : m_surfaces)
    {
        const MainAreaSpace space(!item.isInMapNode);
        Waves& waves = item.isFirstStyle ? firstWaves : secondWaves;
        waves.wave += span * waves.waveSpeed;
        waves.noise += span * waves.noiseSpeed;
        const float noise[] = {waves.noise, 0.11f, 0.13f, 0.4f};
        program->use();
        program->setBuiltinUniforms();
        program->setUniform(program->uniformLocation("pondTime"), waves.wave);
        program->setUniform(program->uniformLocation("v_noise"), noise, 4);
        program->setUniform(program->uniformLocation("v_effect"), waves.effect, 4);
        // These are unit numbers and must match the binds below; the water itself is on unit 0.
        program->setUniform(program->uniformLocation("CC_Texture1"), 1);
        program->setUniform(program->uniformLocation("u_sinTable"), 2);
        program->setUniform(program->uniformLocation("CC_TextureBottom"), 3);
        bind(m_waterSlopes, 1);
        bind(m_sines, 2);
        bind((item.isFirstStyle ? m_firstStyle : m_secondStyle).bottom, 3);
        bind(m_water);
        drawTriangles(item, item.colors);
        // Wrapping keeps the sums small, or a float would in time lose such small steps. At 0.004
        // per millisecond, the first style's wave wraps after 62.8 / 0.004 = 15700 ms.
        waves.wave = std::fmod(waves.wave, waveTurn);
        waves.noise = std::fmod(waves.noise, noiseTurn);
    }
}

void AreaRender::drawRoadsEdge()
{
    const MainAreaSpace space;
    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("ShaderPositionTextureColor");
    // One setup serves all outlines, since they are all drawn in the main area's space.
    program->use();
    program->setBuiltinUniforms();
    for (const renderItem& item : m_outlines)
    {
        const engine::Ref<Texture> texture = findTexture(m_edgeTextures, item.itemId);
        // A road without an edge texture is skipped.
        if (!texture)
            continue;
        bind(texture);
        drawTriangles(item, item.colors);
    }
}

void AreaRender::drawPondsEdge()
{
    const MainAreaSpace space;
    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("ShaderPositionTextureColor");
    program->use();
    program->setBuiltinUniforms();
    for (const renderItem& item : m_outlines)
        for (const auto& [colors, style] :
             {std::pair(&item.colors, &m_firstStyle), {&item.secondColors, &m_secondStyle}})
        {
            // Both styles use the same corners and differ in colours and texture. An outline
            // without colours for a style is not drawn in it.
            if (colors->empty() || !style->edge)
                continue;
            bind(style->edge);
            drawTriangles(item, *colors);
        }
}

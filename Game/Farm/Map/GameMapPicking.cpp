/*
 * Finds the object under a finger in two ways. getTouchedAreaBase collects the objects on the
 * tiles from the point downwards and tries them from front to back with their own touch test. For
 * slides, drawScreenMapIDToBuffer draws the ripe trees into a picture off the screen with their
 * map ids as colours, and getSpecifyPixelID reads a number back from one pixel. Those ids hold for
 * the moment of drawing, so a copy of the object list is kept with the picture.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Surroundings.h"

#include <algorithm>

namespace
{
constexpr int ripe = 100; ///< percent

/// Nearer to the viewer comes later.
void sortByDepth(std::vector<AreaBase*>& objects)
{
    // The drawing order decides between equal z orders, and objects equal in both keep the order
    // in which they came.
    std::stable_sort(objects.begin(), objects.end(),
                     [](const AreaBase* a, const AreaBase* b)
                     {
                         return a->getZOrder() != b->getZOrder() ? a->getZOrder() < b->getZOrder()
                                                                 : a->getDrawingOrder() < b->getDrawingOrder();
                     });
}

/// Pictures of objects must keep all their colours, since these are numbers.
class FullColors
{
public:
    FullColors() { GameUtil::setForceConvert8888To4444(false); }
    ~FullColors() { GameUtil::setForceConvert8888To4444(m_before); }
    FullColors(const FullColors&) = delete;
    FullColors& operator=(const FullColors&) = delete;

private:
    // Initialized before the constructor's body changes the setting, so the destructor can restore
    // it on any way out of the scope.
    bool m_before = GameUtil::getForceConvert8888To4444();
};
}

// The object under a point. Those that stand further down rise over it with their pictures.

AreaBase* GameMap::getTouchedAreaBase(float x, float y, const std::string& type, bool ripeOnly)
{
    constexpr int reach = 20; ///< tiles
    MapAreaBase* const area = getCurrentMapArea();
    if (!area)
        return nullptr;
    const engine::Point point(x, y);
    const int width = area->getMapWidth() + area->getExpandWidth();
    const int depth = area->getMapHeight() + area->getExpandHeight();
    const MapPosition under = area->convertToMap(area->convertToNodeSpace(point));
    // The first tile is held to the last valid index and the end to one past it, as the loops stop
    // before the end. A touch at tile (5, 7) searches x from 5 to 24 and y from 7 to 26, if the
    // area reaches that far.
    MapPosition begin = under;
    begin.standardNumber(0, 0, width - 1, depth - 1);
    MapPosition end(under.x + reach, under.y + reach);
    end.standardNumber(0, 0, width, depth);

    std::vector<AreaBase*> candidates;
    for (int i = begin.x; i < end.x; ++i)
        for (int j = begin.y; j < end.y; ++j)
        {
            // The loop counts from the area's own corner, but the lookup wants tiles of the whole
            // map.
            AreaBase* const object = area->getObjInHashMap(i + area->getMapXBase(), j + area->getMapYBase());
            // An object covers several tiles and turns up again. The search runs backwards because
            // the repeats were mostly added just before.
            if (object && std::find(candidates.rbegin(), candidates.rend(), object) == candidates.rend())
                candidates.push_back(object);
        }
    sortByDepth(candidates);
    // The list runs from back to front, so walking it in reverse returns the object the player
    // sees on top.
    for (auto object = candidates.rbegin(); object != candidates.rend(); ++object)
        if ((type.empty() || (*object)->m_areaData->getType() == type) && (*object)->m_baseSprite &&
            (*object)->isAreaBaseTouched(point) &&
            (!ripeOnly || (*object)->remainingProcessingTimeInPercentage() >= ripe))
            return *object;
    return nullptr;
}

AreaBase* GameMap::getMapObjByPos(const engine::Point& world)
{
    // Goes by the tile alone, so a tall picture that reaches over the tile from elsewhere doesn't
    // count.
    const MapPosition tile = convertToMainMapArea(world);
    return getObjInHashMap(tile.x, tile.y);
}

// A picture of the screen in which each ripe tree has a colour of its own, for fingers that slide over them

void GameMap::refreshMapObjectID()
{
    // Ids start at 1, which leaves 0 free as the answer of getSpecifyPixelID for no object.
    int id = 0;
    for (AreaBase* const object : m_objects)
        object->setMapID(++id);
}

void GameMap::setDrawIDMode(bool on)
{
    m_drawIDMode = on;
    if (on)
        refreshMapObjectID();
}

void GameMap::removeScreenMapBuffer()
{
    m_screenIdBuffer = nullptr;
}

void GameMap::drawScreenMapIDToBuffer()
{
    // The old picture goes first, so an early return below leaves none instead of an outdated one.
    removeScreenMapBuffer();
    GameScene* const scene = GameScene::sharedInstance();
    LayerPanZoom* const camera = scene->getPanZoomLayer();
    if (!camera || !m_mainMapArea)
        return;
    const FullColors fullColors;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    auto* const picture =
        engine::RenderTexture::create(static_cast<int>(window.width), static_cast<int>(window.height));
    if (!picture)
        return;

    const StillFarm still;
    std::vector<AreaBase*> trees;
    for (AreaBase* const object : m_objects)
        if (object->m_areaData->getType() == "trees" && !object->isOutOfBounds() &&
            object->remainingProcessingTimeInPercentage() >= ripe)
            trees.push_back(object);
    sortByDepth(trees);

    setDrawIDMode(true);
    // Copied right after the renumbering, so id n read from the picture is entry n - 1 here, even
    // if the map's list changes later.
    m_picturedObjects.assign(m_objects.begin(), m_objects.end());
    picture->begin();
    engine::gl::pushMatrix();
    // Trees are visited directly and not through their parents, so the parents' transforms are
    // applied by hand, the outermost first.
    for (const Node* const node : {static_cast<Node*>(scene), static_cast<Node*>(camera), static_cast<Node*>(this),
                                   static_cast<Node*>(m_mainMapArea.get())})
        node->applyTransform();
    for (AreaBase* const tree : trees)
    {
        const bool wasVisible = tree->isVisible();
        tree->setDrawMapIDShader(true);
        // Hidden trees are pictured too; their visibility is put back right after.
        tree->setVisible(true);
        tree->visit();
        tree->setDrawMapIDShader(false);
        tree->setVisible(wasVisible);
    }
    engine::gl::popMatrix();
    picture->end();
    setDrawIDMode(false);
    m_screenIdBuffer = engine::Ref<engine::Image>::adopt(picture->newImage(true));
}

int GameMap::getSpecifyPixelID(float x, float y)
{
    // The offset below counts four bytes a pixel, which needs an alpha channel.
    if (!m_screenIdBuffer || !m_screenIdBuffer->hasAlpha())
        return 0;
    const float scale = engine::Director::instance()->getContentScaleFactor();
    const int column = static_cast<int>(x * scale);
    // The picture's rows run from the top while y runs up from the bottom. With a height of 640
    // and a scale of 2, y 10 is row 640 - 1 - 20 = 619.
    const int row = m_screenIdBuffer->getHeight() - 1 - static_cast<int>(y * scale);
    // The signs are tested on x and y themselves, since the cast would turn -0.4 into 0.
    if (x < 0 || y < 0 || column >= m_screenIdBuffer->getWidth() || row < 0)
        return 0;
    constexpr int bytesPerPixel = 4;
    const uint8_t* const pixel =
        m_screenIdBuffer->getPixels() + (row * m_screenIdBuffer->getWidth() + column) * bytesPerPixel;
    // Red is the highest byte: red 1, green 17 and blue 112 make 65536 + 4352 + 112 = 70000.
    return pixel[0] * 65536 + pixel[1] * 256 + pixel[2];
}

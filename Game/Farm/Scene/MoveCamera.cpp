/*
 * Moves and zooms the farm's pan-zoom layer, which is called the camera here although it is the
 * layer that slides under a fixed window. The moving functions fetch it anew from the current
 * scene and do nothing without one. They work out where the layer must stand with positionFor and
 * either set that at once or hand an action to run. Saving and restoring share one remembered
 * place, and createCaptureImage relies on the minimum scale that adjustPanZoomLayerMinScale sets.
 */
#include "Game/Farm/Scene/MoveCamera.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Photos/CScreenShotLayer.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
/// Where the camera stood when it was saved.
struct
{
    Point position;
    float scale = 0; ///< 0 before that
} savedCamera;

/// Null while there is no farm on screen.
LayerPanZoom* getCamera()
{
    return GameScene::sharedInstance()->getPanZoomLayer();
}

/// Where a tile lies for the camera, from its anchor.
Point tileInCamera(const LayerPanZoom& camera, GameMap& map, const MapPosition& tile)
{
    // Goes from tile to the map's own coordinates, then to the world, then into the layer. The
    // result doesn't depend on the layer's present scale, so it can be used with a future one.
    return camera.convertToNodeSpaceAR(map.convertToWorldSpace(map.convertToScreen(tile)));
}

/// Where the camera must stand so that its point lies at that part of the window.
Point positionFor(const Point& inCamera, const Point& windowPart, float scale)
{
    // In a window of 1000 by 600, the point (100, 50) at scale 2 comes to the middle when the
    // layer stands at (500 - 200, 300 - 100), which is (300, 200).
    const engine::Size window = engine::Director::instance()->getWindowSize();
    return {window.width * windowPart.x - scale * inCamera.x, window.height * windowPart.y - scale * inCamera.y};
}

void run(LayerPanZoom& camera, engine::IntervalAction* action, const engine::Callback<>& done)
{
    // The callback is the last link of a sequence, so it comes once the whole motion is over.
    camera.runAction(done ? engine::Sequence::create({action, engine::CallFunction::create(done)}) : action);
}
}

void sceneMoveToNode(engine::Node* node, float x, float y, float duration, float scale, const engine::Callback<>& done)
{
    // Aims at the node's anchor. Without a node nothing moves and done isn't called.
    if (node)
        GameUtil::sceneMoveToPosition(node->convertToWorldSpaceAR({}), x, y, duration, scale, done);
}

void GameUtil::sceneMoveToPosition(const Point& worldPoint, float x, float y, float duration, float scale,
                                   const engine::Callback<>& done)
{
    LayerPanZoom* const camera = getCamera();
    if (!camera)
        return;
    const bool zooms = scale != 0;
    // The scale is settled first, because both the wanted place and its correction by
    // standardEndPos must be reckoned for the scale at the end of the move.
    const float end = zooms ? camera->stardardScale(scale) : camera->getScale();
    const Point wanted = positionFor(camera->convertToNodeSpaceAR(worldPoint), {x, y}, end);
    const Point position = camera->standardEndPos(wanted, end);

    constexpr float noTime = 0.01f;
    // A move without time is set directly, but only if nobody waits for it. With a callback even a
    // duration of 0 goes through an action, which calls it.
    if (!done && std::fabs(duration) < noTime)
    {
        if (zooms)
            camera->setScale(end);
        camera->setPosition(position);
        return;
    }
    engine::IntervalAction* action = engine::MoveTo::create(duration, position);
    // The zoom ends a little before the move: with a duration of 1 second it takes 0.95.
    if (zooms)
        action = engine::Parallel::create({engine::ScaleTo::create(duration * 0.95f, end), action});
    run(*camera, action, done);
}

// Unlike sceneMoveToPosition, this takes the scale and the place as they are, without the camera's
// standard corrections.
void GameUtil::gameSceneMoveToMapPos(const Point& tile, const Point& windowPart, float scale, float duration,
                                     const engine::Callback<>& done)
{
    LayerPanZoom* const camera = getCamera();
    GameMap* const map = mapOnScreen();
    if (!camera || !map)
        return;
    // Fractions are cut off: 12.7 becomes tile 12.
    const MapPosition position(static_cast<int>(tile.x), static_cast<int>(tile.y));
    const float end = scale != 0 ? scale : camera->getScale();
    engine::IntervalAction* action =
        engine::MoveTo::create(duration, positionFor(tileInCamera(*camera, *map, position), windowPart, end));
    if (scale != 0)
        action = engine::Parallel::create({action, engine::ScaleTo::create(duration, scale)});
    run(*camera, action, done);
}

void GameUtil::gameSceneMoveToMapCenter()
{
    LayerPanZoom* const camera = getCamera();
    GameMap* const map = mapOnScreen();
    if (!camera || !map)
        return;
    const engine::Size& farm = GlobalData::instance()->getCurrentMapSize();
    // Halves are cut off too: a farm 41 tiles wide has its centre at tile 20.
    const MapPosition centre(static_cast<int>(farm.width / 2), static_cast<int>(farm.height / 2));
    // Jumps there at once and keeps the present scale, so a new scale must be set before this
    // call.
    camera->setPosition(positionFor(tileInCamera(*camera, *map, centre), {0.5f, 0.5f}, camera->getScale()));
}

// There is one place to remember; a second save replaces the first. Without a camera the old one
// stays.
void GameUtil::saveSceneStatus()
{
    if (const LayerPanZoom* const camera = getCamera())
        savedCamera = {camera->getPosition(), camera->getScale()};
}

void GameUtil::restoreSceneStatus(float duration)
{
    LayerPanZoom* const camera = getCamera();
    // A scale of 0 means that nothing was saved yet. The saved place isn't used up and can be
    // restored again.
    if (camera && savedCamera.scale > 0)
        camera->runAction(engine::Parallel::create({engine::MoveTo::create(duration, savedCamera.position),
                                                    engine::ScaleTo::create(duration, savedCamera.scale)}));
}

void GameUtil::adjustPanZoomLayerMinScale()
{
    LayerPanZoom* const camera = getCamera();
    if (!camera)
        return;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    GameMap* const map = mapOnScreen();
    if (!map)
        return camera->setMinScale(graphics.adjustedScale(0.3f));

    constexpr float margin = 0.03f;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The smaller ratio shows the whole map. A window of 1000 by 600 and a map of 4000 by 3000
    // give 0.25 and 0.2, so 0.2; less the margin, the minimum is 0.17, unless the adjusted 0.1 is
    // larger.
    const float whole = std::min(window.width / static_cast<float>(map->getScreenWidth()),
                                 window.height / static_cast<float>(map->getScreenHeight()));
    camera->setMinScale(std::max(whole - margin, graphics.adjustedScale(0.1f)));
}

void GameUtil::recoverPanZoomLayerScale()
{
    LayerPanZoom* const camera = getCamera();
    if (!camera)
        return;
    const float scale = 1.1f * camera->getMinScaleValue();
    // Only a farm that is too small grows back: with a minimum of 0.5, a scale below 0.55 glides
    // up to it and a larger one stays.
    if (scale > camera->getScale())
        camera->runAction(engine::ScaleTo::create(0.3f, scale));
    camera->setMinScale(camera->getMinScaleValue());
}

void GameUtil::createCaptureImage(const std::string& path, float zoom)
{
    LayerPanZoom* const camera = getCamera();
    GameMap* const map = mapOnScreen();
    if (path.empty() || !camera || !map)
        return;
    adjustPanZoomLayerMinScale();
    // Kept so that the map can be put back after the picture.
    const Point position = map->getPosition();
    // Needs the minimum set just above, and must come before the centring, which reckons with the
    // present scale.
    camera->setScale(camera->minScale() * zoom);
    gameSceneMoveToMapCenter();
    CScreenShotLayer::captureScreen(path.c_str(), true, 0, 0);
    recoverPanZoomLayerScale();
    map->setPosition(position);
}

void GameUtil::changeMapStatus(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}

void GameUtil::publishGameMapStateEvent(int state)
{
    changeMapStatus(state);
}

void GameUtil::gShowHUDLayer(bool visible)
{
    if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        hud->setVisible(visible);
    // Follows the same switch even when there is no HUD.
    SkillManager::sharedInstance()->setPlayLayerVisible(visible, false);
}

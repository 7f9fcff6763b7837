/*
 * Holds the camera side of GameUtil, where saveSceneStatus and restoreSceneStatus work as a pair.
 * Saving copies the pan and zoom layer's position and scale into one file-wide record, and
 * restoring animates the layer back to it. There is a single record, so a second save replaces the
 * first.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/LayerPanZoom.h"

namespace
{
/// Where the camera stood when it was saved.
struct
{
    engine::Point position;
    // Doubles as the sign that something was saved, since restoreSceneStatus ignores a scale of 0.
    float scale = 0; ///< 0 before that
} savedCamera;

/// Null while there is no farm on screen.
LayerPanZoom* getCamera()
{
    return GameScene::sharedInstance()->getPanZoomLayer();
}
}

void sceneMoveToNode(engine::Node*, float, float, float, float, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::sceneMoveToPosition(const engine::Point&, float, float, float, float, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::gameSceneMoveToMapPos(const engine::Point&, const engine::Point&, float, float,
                                     const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::gameSceneMoveToMapCenter()
{
    NOT_BUILT_YET;
}

void GameUtil::saveSceneStatus()
{
    if (const LayerPanZoom* const camera = getCamera())
        savedCamera = {camera->getPosition(), camera->getScale()};
}

void GameUtil::restoreSceneStatus(float duration)
{
    LayerPanZoom* const camera = getCamera();
    // Without the scale test, a restore before the first save would shrink the map to nothing at
    // the origin. The record is kept afterwards, so restoring twice goes to the same place.
    if (camera && savedCamera.scale > 0)
        camera->runAction(engine::Parallel::create({engine::MoveTo::create(duration, savedCamera.position),
                                                    engine::ScaleTo::create(duration, savedCamera.scale)}));
}

void GameUtil::adjustPanZoomLayerMinScale()
{
    NOT_BUILT_YET;
}

void GameUtil::recoverPanZoomLayerScale()
{
    NOT_BUILT_YET;
}

void GameUtil::createCaptureImage(const std::string&, float)
{
    NOT_BUILT_YET;
}

void GameUtil::changeMapStatus(int)
{
    NOT_BUILT_YET;
}

void GameUtil::publishGameMapStateEvent(int)
{
    NOT_BUILT_YET;
}

void GameUtil::gShowHUDLayer(bool)
{
    NOT_BUILT_YET;
}

/*
 * Works out how the space around an object lies on its map and on the screen, and reuses the
 * result for objects with the same parent while a StillFarm lives. Surroundings::of compares the
 * parent with knownParent and calls lookAround if they differ. The result is always the one static
 * known, so a returned reference changes with the next lookup.
 */
#include "Game/Objects/Surroundings.h"

#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>

namespace
{
int stillFarms = 0;
const engine::Node* knownParent = nullptr; ///< only while the farm is still
Surroundings known;

/// Apart from the short way, which every object goes in every frame.
[[gnu::noinline]] const Surroundings& lookAround(AreaBase* object)
{
    Surroundings& around = known = {};
    around.scene = sceneOf(object);
    const engine::Node* const map = around.scene->getGameMapLayer();
    const engine::Node* const parent = object->getParent();
    // Adds up the transforms from the parent to the map. If the map is not among the ancestors,
    // the walk ends at the root and isOnMap stays false.
    for (const engine::Node* node = parent; node && !around.isOnMap; node = node->getParent())
    {
        around.toMap = around.toMap.concatenate(node->getNodeToParentTransform());
        around.isOnMap = node == map;
    }
    around.toScreen = around.toMap;
    if (LayerPanZoom* const camera = around.scene->getPanZoomLayer())
    {
        around.toScreen = around.toMap.concatenate(camera->getTransformToWorld());
        around.zoom = camera->getScale();
    }
    // Camera and parent scales multiply: 0.5 and 2 give 1.
    if (parent)
        around.zoom *= parent->getScaleX();
    around.window = engine::Director::instance()->getWindowSize();
    around.margin = std::trunc(getApp()->getGraphicsContext()->adjustedScale(150));
    around.isUnderCharm = RoadController::sharedInstance()->isRoadShowingLandscape();
    // Without a StillFarm the parent is not remembered, so the next call looks again.
    knownParent = stillFarms > 0 ? parent : nullptr;
    return around;
}
}

const Surroundings& Surroundings::of(AreaBase* object)
{
    return knownParent && object->getParent() == knownParent ? known : lookAround(object);
}

// Guards may be nested, hence the counter. Each beginning and end also forgets the parent, so no
// result from before is reused.
StillFarm::StillFarm()
{
    ++stillFarms;
    knownParent = nullptr;
}

StillFarm::~StillFarm()
{
    --stillFarms;
    knownParent = nullptr;
}

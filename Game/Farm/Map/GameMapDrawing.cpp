/*
 * Draws the map and switches the look of many objects at once. In visit() the flat ground of the
 * areas goes down first, under its own matrix, and the child nodes follow through Node::visit().
 * The modes walk m_objects, set opacity or flat mode there and note the choice in a field; the two
 * flat ones return early when the field already has the wanted value.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Render/GL.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Surroundings.h"

namespace
{
constexpr unsigned char opaque = 255;
constexpr unsigned char seenThrough = 100;

bool isTall(AreaBase* object)
{
    return object->m_areaData && object->m_areaData->getBoolValue("tall_object");
}
}

void GameMap::draw() {}

void GameMap::visit()
{
    // Asked before the isShown() test, so a hidden map raises the alert too.
    if (engine::Director::instance()->isCachePurged())
        GameScene::sharedInstance()->showSwitch16BitsAlert(true);
    if (!isShown())
        return;
    const StillFarm still;
    // Pushed and popped around the ground, so that Node::visit() starts from the same matrix as
    // this method did.
    engine::gl::pushMatrix();
    applyTransform();
    drawGround();
    engine::gl::popMatrix();
    Node::visit();
}

/// What lies flat on the ground of all areas comes before the objects of any.
void GameMap::drawGround()
{
    const SceneType scene = currentScene();
    for (const auto& area : m_mapAreas)
    {
        area->setBackColorEnabled(scene != SceneTypeSecondFarm);
        area->drawRect();
    }
    // A hidden snow node is made visible for this one visit() and hidden again. That puts the snow
    // under the objects and keeps Node::visit() from drawing it a second time.
    Node* const snow = SnowAccLayer::sharedInstance()->isHide() ? childByTag(SnowAccLayer::nodeTag) : nullptr;
    if (snow)
    {
        snow->setVisible(true);
        snow->visit();
        snow->setVisible(false);
    }
    if (scene != SceneTypeDefault)
        return;
    if (m_tileExpand)
        m_tileExpand->render();
    ConnectedAreaRender::sharedInstance()->draw();
}

// How all objects look

void GameMap::setTallObjectTranparent(bool on)
{
    m_tallObjectTransparent = on;
    const unsigned char opacity = on ? seenThrough : opaque;
    for (AreaBase* const object : m_objects)
        if (isTall(object))
            object->setOpacity(opacity);
    setFloatingObjOpacity(opacity);
}

void GameMap::setObjectOpacity(AreaBase* object)
{
    HUDLayer* const hud = object && isTall(object) ? hudOnScreen() : nullptr;
    if (hud && hud->getTranValue())
        object->setOpacity(seenThrough);
}

void GameMap::setFlatMode(bool flat, bool withWaterArea)
{
    if (m_flatMode == flat)
        return;
    // Leaving flat mode reaches all objects, whatever withWaterArea says, so those on water that
    // were left standing need no record of their own.
    for (AreaBase* const object : m_objects)
        if (!flat || withWaterArea || !object->getPosAtServerMap().isOnWater())
            object->setFlatMode(flat);
    m_flatMode = flat;
}

void GameMap::enterRoadCharmInspect(bool on)
{
    if (m_roadCharmInspectMode == on)
        return;
    for (AreaBase* const object : m_objects)
        object->setFlatMode(on);
    std::vector<AreaBase*> roadsAndPonds;
    AreaBaseManager::sharedInstance(m_ownerScene)->getLandscapeAreaBases(roadsAndPonds);
    // Has to follow the loop over m_objects, because it undoes the flat mode which that loop may
    // just have given to roads and ponds.
    for (AreaBase* const object : roadsAndPonds)
    {
        object->setFlatMode(false);
        object->showReceivedCharm(on);
    }
    if (m_movingObj)
        m_movingObj->updateCharmAffectedInfoDisp();
    m_roadCharmInspectMode = on;
}

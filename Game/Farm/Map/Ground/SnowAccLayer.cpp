/*
 * Removes snow from the farm and remembers that it is off or hidden. Turning it off stores the
 * choice, then takes away the snow's node and the snow texture of each object on the map; hiding
 * just moves the node.
 */
#include "Game/Farm/Map/Ground/SnowAccLayer.h"

#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Library/Util/Lasting.h"

SnowAccLayer* SnowAccLayer::sharedInstance()
{
    static Zentik::Lasting<SnowAccLayer> one;
    return one.get();
}

SnowAccLayer::SnowAccLayer() : m_enabled(!ServerStoredData::instance()->getBoolAndCheckLocal("snow_disable")) {}

void SnowAccLayer::setEnabled(bool)
{
    // Once off, later calls neither store nor remove anything.
    if (!m_enabled)
        return;
    m_enabled = false;
    ServerStoredData::instance()->setBoolForKey("snow_acc", false);
    removeSnowLayer();
    if (const GameMap* const map = mapOnScreen())
        for (AreaBase* const object : map->getObjects())
            object->removeSnowTexture();
}

void SnowAccLayer::hide()
{
    constexpr int belowAll = -1;
    const GameMap* const map = mapOnScreen();
    engine::Node* const snow = map ? map->childByTag(nodeTag) : nullptr;
    if (!snow)
        return;
    // The node stays on the map, below siblings of order 0 and up.
    snow->setZOrder(belowAll);
    m_hidden = true;
}

void SnowAccLayer::removeSnowLayer()
{
    // The node may hang on the camera layer or on the map, so both are searched.
    engine::Node* const places[] = {GameScene::sharedInstance()->getPanZoomLayer(), mapOnScreen()};
    for (engine::Node* const place : places)
        if (place)
            place->removeChildByTag(nodeTag);
}

/*
 * Puts a farm object on a tile of an area, at once or by a short slide, and finds the area that
 * holds an object.
 */
#include "Game/Farm/Map/Editor/ObjectPlacing.h"

#include "Engine/Action/Motion.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Objects/AreaBase.h"

MapAreaBase* areaOf(AreaBase* object)
{
    return object ? dynamic_cast<MapAreaBase*>(object->getParent()) : nullptr;
}

void putOnTile(AreaBase* object, MapAreaBase* area, const MapPosition& tile, bool slides)
{
    constexpr int slideTag = 20150724;
    constexpr float slideSeconds = 0.2f;
    object->setPosAtServerMap(tile);
    // A slide still under way would go on moving the object towards its former tile, so it ends
    // before the new place is set.
    object->stopActionsByTag(slideTag);
    if (!area)
        return;
    const engine::Point place = area->adjustPosition(tile, object, true);
    if (!slides)
        return object->setPosition(place);
    engine::Action* const slide = engine::MoveTo::create(slideSeconds, place);
    slide->setTag(slideTag);
    object->runAction(slide);
}

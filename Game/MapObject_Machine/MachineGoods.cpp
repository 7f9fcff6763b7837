/*
 * Small helpers for the goods of a machine. idAt() and numberOf() read an engine array of ids and
 * accept a null array, a bad index or an entry of another type. getProgressBarPlace() works out
 * where a maker's progress bar goes, and addPlaceWhileMoving() adds the maker's map place to a set
 * of parameters while the player moves it.
 */
#include "Game/MapObject_Machine/MachineGoods.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaData.h"
#include "Game/MapObject_Machine/MakerUI.h"

using engine::Point;

// An empty string stands for each kind of failure: no array, an index out of range, or an entry
// that is not a String.
std::string MachineGoods::idAt(const engine::Array* ids, int index)
{
    // The null test comes first, as the count is read from the array. With 3 ids the indexes 0 to
    // 2 pass, while -1 and 3 give an empty string.
    const bool isThere = ids && index >= 0 && index < ids->count();
    // dynamic_cast gives null for an entry of another type, and the line below turns that into an
    // empty string too.
    const auto* const id = isThere ? dynamic_cast<engine::String*>(ids->objectAtIndex(index)) : nullptr;
    return id ? id->text() : "";
}

// Counts from 1, so that 0 is free to mean "not found". In the ids 7, 9, 9 the number of 9 is 2,
// since the first match wins, and 4 gives 0. Subtract 1 before using the result as an index.
int MachineGoods::numberOf(const engine::Array* ids, const std::string& id)
{
    // The null test is part of the loop condition, so a null array ends the loop before it starts.
    // An empty id would match the first entry that is not a String, because idAt() gives an empty
    // text for it.
    for (int index = 0; ids && index < ids->count(); ++index)
        if (idAt(ids, index) == id)
            return index + 1;
    return 0;
}

Point MachineGoods::getProgressBarPlace(const MakerUI* producer)
{
    // A position relative to the maker's parent. The sprite's own offset has to be added before
    // the change to world space below.
    Point place = producer->getPosition();
    // Without a picture the bar goes to the maker's own position. Otherwise it lies a fifth of the
    // picture's pixel height above the sprite's position: a maker at (200, 100) with its sprite at
    // (10, 30) and a height of 100 gives (210, 150).
    if (const engine::Sprite* const picture = producer->m_baseSprite)
        place += picture->getPosition() +
                 Point(0, Zentik::CGraphicsUtil::convertSizeToPixels(picture->getContentSize()).height / 5);
    // The parent does the conversion because the place is in its coordinates. A maker without a
    // parent gets the unconverted place back.
    return producer->getParent() ? producer->getParent()->convertToWorldSpace(place) : place;
}

void MachineGoods::addPlaceWhileMoving(engine::Dictionary* parameters, MakerUI* producer)
{
    // The result is used at once, so the producer must belong to a scene that getSceneByType() can
    // find. The map layer itself may be null and is tested below.
    GameMap* const map = GameScene::getSceneByType(producer->getOwnerScene())->getGameMapLayer();
    // Leaves the parameters untouched unless the maker is automated and is the very object being
    // moved. The map is tested before getMovingObj() is called on it.
    if (!producer->isAutomationEnabled() || !map || map->getMovingObj() != producer)
        return;
    const MapPosition place = producer->getPosAtServerMap();
    // The values go in as decimal text, not as numbers, so x = 12 is stored as "12". A reader of
    // the parameters has to parse them.
    parameters->setObject(engine::String::create(std::to_string(place.x)), "x");
    parameters->setObject(engine::String::create(std::to_string(place.y)), "y");
    parameters->setObject(engine::String::create(std::to_string(producer->m_areaData->getFlipped())), "flip");
}

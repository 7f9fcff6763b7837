#pragma once

#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"

#include <string>

/// An item of the catalogue, as far as the map's land is concerned.
struct MapItem
{
    int id = 1000;
    const char* type = "decorations";
    int sizeX = 1;
    int sizeY = 1;
    int treeSpacing = 0;
    const char* kind = "";
    bool waterMode = false;
};

inline engine::Ref<StoreData> makeItem(const MapItem& item)
{
    const auto store = engine::Ref<StoreData>::adopt(new StoreData);
    store->setId(item.id);
    store->setType(item.type);
    store->setKind(item.kind);
    store->setIntValue("size_x", item.sizeX);
    store->setIntValue("size_y", item.sizeY);
    store->setIntValue("tree_spacing", item.treeSpacing);
    store->setBoolValue("water_mode", item.waterMode);
    return store;
}

/// A record of an object on a tile, without a place in the farm's data.
inline engine::Ref<AreaData> makeRecord(const MapItem& item, int x, int y, int objectId = 0)
{
    const auto record = engine::Ref<AreaData>::adopt(new AreaData(makeItem(item)));
    record->setObjectId(objectId);
    record->setPosX(x);
    record->setPosY(y);
    return record;
}

inline engine::Ref<AreaBase> makeObject(const MapItem& item, int x, int y, int objectId = 0)
{
    return engine::Ref<AreaBase>::adopt(new AreaBase(makeRecord(item, x, y, objectId)));
}

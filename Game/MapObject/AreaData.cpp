/*
 * Keeps the record of one map object: the named properties of StoreData, with typed members in
 * front of them for the values defined below. The getters for object id, size and position fill
 * their member from the properties when it is still unread, and the matching setters write both
 * places, so the two agree as long as changes go through the setters. The category in m_areaType
 * is derived from the type string, once in the constructor and again in setType. createAreaData is
 * the way in from an item: it chooses which item the record is made from and tolerates null, which
 * the constructor doesn't.
 */
#include "Game/MapObject/AreaData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/GlobalData.h"
#include "Game/MapObject/UpgradeMaterials.h"

#include <map>
#include <string_view>

namespace
{
/// What isn't placed is read each time.
int readTiles(const AreaData& record, const char* name, int& kept)
{
    // A negative member means the value has not been read yet. A stored 3 is read once and then
    // served from the member, while a stored -1 leaves the member negative, so the next call asks
    // the properties again. The member comes in by reference, which is how the const getters can
    // fill it.
    if (kept < 0)
        kept = record.getIntValue(name);
    return kept;
}
}

AreaData::~AreaData() = default;

// The item must not be null, because the body reads it at once.
AreaData::AreaData(StoreData* item)
    : curr_rawMaterials(engine::Array::create()), curr_products(engine::Array::create()),
      obtained_materials(engine::Dictionary::create()), current_obtained_materials(engine::Dictionary::create())
{
    // One empty list for each raw material of the item, so the outer array has the same length as
    // the item's list: 3 raw materials give 3 empty inner arrays.
    for (int i = 0; i < item->get_all_rawMaterials()->count(); ++i)
        curr_rawMaterials->addObject(engine::Array::create());
    mergeProperties(item);
    // The category comes from the item's own type string, so it doesn't depend on what the merge
    // does with the type.
    m_areaType = determainType(item->getType().c_str());
}

void AreaData::setType(const std::string& type)
{
    // The base keeps the string and this class keeps the category derived from it, so both must
    // change together. A crop's record given "soil" also gets AreaTypeSoil here.
    StoreData::setType(type);
    m_areaType = determainType(type.c_str());
}

std::string AreaData::getName() const
{
    NOT_BUILT_YET;
    return {};
}

int AreaData::getSellPrice() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getSpeedUpCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::changeID(int)
{
    NOT_BUILT_YET;
}

void AreaData::changeStoreData(StoreData*)
{
    NOT_BUILT_YET;
}

AreaType AreaData::determainType(const char* type)
{
    // Built on the first call and shared by later ones. The keys only view their text, which is
    // fine for string literals because they live as long as the program; don't add keys made from
    // temporary strings.
    static const std::map<std::string_view, AreaType> types = {
        {"seeds", AreaTypeSeeds},
        {"trees", AreaTypeTrees},
        {"soil", AreaTypeSoil},
        {"water", AreaTypeWater},
        {"decorations", AreaTypeDecorations},
        {"collectable", AreaTypeCollectable},
        {"animals", AreaTypeAnimals},
        {"friend_tree", AreaTypeFriendTree},
        {"buildings", AreaTypeBuildings},
        {"automation", AreaTypeAutomation},
        {"special_events", AreaTypeSpecialEvents},
        {"gear", AreaTypeGear},
        {"special", AreaTypeSpecial},
        {"products", AreaTypeProducts},
        {"expand_ranch", AreaTypeExpandRanch},
        {"bay", AreaTypeBay},
        {"furniture", AreaTypeFurniture},
        {"road", AreaTypeRoad},
    };
    // Null is replaced first, since making a string_view from a null pointer is undefined. The
    // match is exact, so "seeds" gives AreaTypeSeeds but "Seeds" gives AreaTypeOther, like any
    // type missing from the table.
    const auto found = types.find(type ? type : "");
    return found == types.end() ? AreaTypeOther : found->second;
}

int AreaData::getObjectId() const
{
    // Only -1 counts as unread here, unlike size and position, where any negative value does. A
    // stored -5 is kept after one read; a stored -1 is read again each time.
    if (m_objectId == -1)
        m_objectId = getIntValue("object_id");
    return m_objectId;
}

void AreaData::setObjectId(int objectId)
{
    // Without the second write, an id already held in the member would go on hiding the new one.
    setIntValue("object_id", objectId);
    m_objectId = objectId;
}

int AreaData::getSizeX() const
{
    return readTiles(*this, "size_x", m_sizeX);
}

void AreaData::setSizeX(int tiles)
{
    setIntValue("size_x", tiles);
    m_sizeX = tiles;
}

int AreaData::getSizeY() const
{
    return readTiles(*this, "size_y", m_sizeY);
}

void AreaData::setSizeY(int tiles)
{
    setIntValue("size_y", tiles);
    m_sizeY = tiles;
}

int AreaData::getPosX() const
{
    // Tile 0 is a real position and counts as read, because readTiles looks only for values below
    // 0.
    return readTiles(*this, "x", m_posX);
}

void AreaData::setPosX(int tile)
{
    // Setting a negative tile puts the member back into the unread state, so getPosX asks the
    // properties on each call until 0 or more is set.
    setIntValue("x", tile);
    m_posX = tile;
}

int AreaData::getPosY() const
{
    return readTiles(*this, "y", m_posY);
}

void AreaData::setPosY(int tile)
{
    // A write to the "y" property alone would go unnoticed by getPosY once m_posY holds 0 or more.
    setIntValue("y", tile);
    m_posY = tile;
}

int AreaData::getCharmPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getRemainingCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getCollectInTime() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getCalculatedCollectIn() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::Dictionary* AreaData::getcollectIns() const
{
    NOT_BUILT_YET;
    return nullptr;
}

float AreaData::getPriceSavePercent() const
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaData::isUpgradable() const
{
    NOT_BUILT_YET;
    return false;
}

int AreaData::getMaxUpgradeLevel()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getMoveTobarFactor()
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::syncCurrRequiredMaterials()
{
    NOT_BUILT_YET;
}

void AreaData::setCurrRequiredMaterialsAsLevel(int)
{
    NOT_BUILT_YET;
}

int AreaData::getMaterialConsumeCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::addProduceCount(int, int)
{
    NOT_BUILT_YET;
}

void AreaData::moveToBarn(const char*, int)
{
    NOT_BUILT_YET;
}

bool AreaData::canConsumeProduct(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void AreaData::consumeProduct(const char*)
{
    NOT_BUILT_YET;
}

void AreaData::updateStartTimeAfterOutofWarehouse()
{
    NOT_BUILT_YET;
}

AreaData* createAreaData(StoreData* item)
{
    // Null in gives null out, so callers have to check the result.
    if (!item)
        return nullptr;
    // A positive ref id points to another item, and the record is then made from that one. With
    // ref id 7, item 7 is used if it is found; otherwise the item passed in is used itself.
    StoreData* const meant = item->getRefId() > 0 ? GlobalData::instance()->getStoreData(item->getRefId()) : nullptr;
    auto* const record = new AreaData(meant ? meant : item);
    // Only a record made through a reference has the flag cleared; one made from the item itself
    // keeps what the constructor left.
    if (meant)
        record->setUnderConstruction(false);
    return record;
}

int calculateOpCostForColletable(int)
{
    NOT_BUILT_YET;
    return 0;
}

/*
 * Keeps the record behind a farm object: the properties of its store item together with its place,
 * times and counts. Some numbers are also kept in members, and their setters write both so that
 * the two agree. Growth isn't stored as progress but derived from the start time, the calculated
 * duration and the server's seconds; whatever speeds it up therefore moves the start time. Water
 * and a greenhouse change the duration itself, which is why changeSpeed rescales the time already
 * passed.
 */
#include "Game/Objects/AreaData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/Sprinklers/CSprinklerLevelUpController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/CStringHelper.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <string_view>

namespace
{
constexpr int frugalPowder = 5;

/// What isn't placed is read each time. No farm reaches as far as a damaged record may say.
int readTiles(const AreaData& record, const char* name, int& kept)
{
    constexpr int farthest = 10'000;
    // A negative member means not read yet. The clamp turns 25000 into 10000, so sums and products
    // of tiles stay small.
    if (kept < 0)
        kept = std::clamp(record.getIntValue(name), -farthest, farthest);
    return kept;
}

int toInt(const char* text)
{
    return Zentik::CStringHelper::getIntValueFromConstChar(text);
}

/// To whole seconds. Six tenths of 50 are 30, though no float says so.
int roundUp(float seconds)
{
    constexpr float tolerance = 0.001f;
    // 30.0005 becomes 30, while 30.2 becomes 31: rounding errors are forgiven, real fractions
    // count as a full second.
    return static_cast<int>(std::ceil(seconds - tolerance));
}

/// Plants go on growing on the farm that is hidden, and reminders ask when they will be ripe.
int farmOf(const AreaData* record)
{
    return GlobalData::instance()->getFarmOf(record, currentScene());
}
}

AreaData::AreaData(StoreData* item)
    : StoreData(0), curr_rawMaterials(engine::Array::create()), curr_products(engine::Array::create()),
      obtained_materials(engine::Dictionary::create()), current_obtained_materials(engine::Dictionary::create())
{
    // Without an item the record stays empty but usable, since its lists and dictionaries already
    // exist.
    if (!item)
        return;
    // One empty list per raw material slot of the item: three slots give three lists.
    for (int slot = item->get_all_rawMaterials()->count(); slot > 0; --slot)
        curr_rawMaterials->addObject(engine::Array::create());
    mergeProperties(item);
    // The type is read from the properties just merged, so this has to come last.
    m_areaType = determainType(getStringValue("type"));
}

AreaData::~AreaData() = default;

void AreaData::setType(const std::string& type)
{
    StoreData::setType(type);
    // Other methods test the member rather than the text, so it must follow each change of type
    // here.
    m_areaType = determainType(type.c_str());
}

std::string AreaData::getName() const
{
    return getStringValue("name");
}

int AreaData::getSellPrice() const
{
    // An unfinished building sells for its incomplete price when that is above 0, otherwise it
    // falls through to the normal one.
    const int incomplete = getSellPriceIncomplete();
    if (isConstructible() && isUnderConstruction() && incomplete > 0)
        return incomplete;
    const int price = StoreData::getSellPrice();
    StoreData* const animal = canAddAnimal() ? GlobalData::instance()->getStoreData(getAnimalId()) : nullptr;
    // The animals inside are sold along: a stable at 100 with 3 animals at 50 each brings 250. If
    // the animal's item isn't found, the stable counts alone.
    return animal ? price + getAnimals() * animal->getSellPrice() : price;
}

int AreaData::getSpeedUpCount() const
{
    if (m_areaType != AreaTypeCollectable)
    {
        const float factor = ActivityUtil::getActivityOpCostFactor(getStringValue("type"));
        return static_cast<int>(factor * static_cast<float>(StoreData::getSpeedUpCount()));
    }
    // Collectable objects are priced by the seconds still left, so a ripe one costs nothing.
    const int64_t remaining = getStartTime() + getCollectInTime() - getServerSeconds();
    return remaining > 0 ? calculateOpCostForColletable(static_cast<int>(remaining)) : 0;
}

void AreaData::changeID(int itemId)
{
    if (itemId == getId())
        return;
    // The farm is told while getId still answers the old id, which it is given together with the
    // new one.
    if (MapData* const farm = GlobalData::instance()->getMapData(SceneTypeNull))
        farm->changeItemID(getObjectId(), getId(), itemId);
    setId(itemId);
}

void AreaData::changeStoreData(StoreData* item)
{
    if (!item)
        return;
    // removeAllObjects clears the properties, so what belongs to this object and not to the item
    // is saved first.
    const int powderLevel = getPowderLevel();
    const int objectId = getObjectId();
    removeAllObjects();
    // The object id must be back before changeID, which passes it to the farm. The powder level
    // returns after the merge so that the item's properties can't overwrite it.
    setObjectId(objectId);
    changeID(item->getId());
    mergeProperties(item);
    setPowderLevel(powderLevel);
}

AreaType AreaData::determainType(const char* type)
{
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
    const auto found = types.find(type ? type : "");
    // A text that isn't in the table isn't an error; it becomes AreaTypeOther.
    return found == types.end() ? AreaTypeOther : found->second;
}

bool AreaData::isInWarehouse() const
{
    switch (m_placeType)
    {
    case storeInWareHouse:
    case storeInDecorationWareHouse:
    case storeInPlugInWarehosue:
    case storeInBuildWarehosue:
        return true;
    default:
        return false;
    }
}

int AreaData::getObjectId() const
{
    // -1 means not read yet; the property is then read once and kept.
    if (m_objectId == -1)
        m_objectId = getIntValue("object_id");
    return m_objectId;
}

void AreaData::setObjectId(int objectId)
{
    // Both are written, since getObjectId would otherwise go on answering the kept number. The
    // setters for size and position follow the same rule.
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
    return readTiles(*this, "x", m_posX);
}

void AreaData::setPosX(int tile)
{
    setIntValue("x", tile);
    m_posX = tile;
}

int AreaData::getPosY() const
{
    return readTiles(*this, "y", m_posY);
}

void AreaData::setPosY(int tile)
{
    setIntValue("y", tile);
    m_posY = tile;
}

int AreaData::getCharmPoint() const
{
    return isUnderConstruction() ? 0 : getIntValue("charm_point");
}

int AreaData::getRemainingCount() const
{
    return getIntValue("uses") - getTimesUsed();
}

int AreaData::getCollectInTime() const
{
    const int base = getCollectIn();
    const int animals = getAnimals();
    if (animals < 1)
        return base;
    const engine::Dictionary* const byAnimals = getCCDict("collect_ins");
    // Without a table the animals share the time, rounded up: 100 seconds with 3 animals take 34.
    // With a table, a number of animals it doesn't list takes the full time.
    if (!byAnimals || byAnimals->count() == 0)
        return static_cast<int>(std::ceil(static_cast<double>(base) / animals));
    const engine::Object* const seconds = byAnimals->objectForKey(animals);
    return seconds ? numberOf(seconds) : base;
}

engine::Dictionary* AreaData::getcollectIns() const
{
    return getDicValue("collect_ins");
}

float AreaData::getPriceSavePercent() const
{
    // Kept for the whole run and shared by all records. A failed lookup isn't stored, so the skill
    // is asked again next time.
    static std::map<int, float> factors; // by level
    const int level = getPowderLevel();
    if (level <= 0)
        return 1;
    if (const auto known = factors.find(level); known != factors.end())
        return known->second;

    const engine::Dictionary* const output = SkillManager::sharedInstance()->getSkillOutputValue(frugalPowder, level);
    const engine::Object* const saved = output ? output->objectForKey("value") : nullptr;
    if (!saved)
        return 1;
    // The saving is in percent and the result is the factor left to pay: 15 gives 0.85.
    return factors[level] = 1 + static_cast<float>(numberOf(saved)) * -0.01f;
}

bool AreaData::isUpgradable() const
{
    return getBoolValue("upgradable") && m_areaType == AreaTypeDecorations && getKind() == "loop";
}

int AreaData::getMaxUpgradeLevel()
{
    return getUpgradeRequiredMaterials()->count();
}

int AreaData::getMoveTobarFactor()
{
    return isWoodTree(this) ? 1 : static_cast<int>(ActivityUtil::getMoveToBarFactor(getStringValue("type")));
}

void AreaData::addProduceCount(int productId, int count)
{
    // The count belongs to one product at a time; an amount of a different product is ignored.
    const int present = getCurrProduceItemId();
    if (present == 0 || present == productId)
        setCurrProduceCount(getCurrProduceCount() + count);
}

void AreaData::moveToBarn(const char* itemId, int count)
{
    if (itemId)
        controllers()->getBarnController()->addProductToStore(itemId, count, currentScene());
}

bool AreaData::canConsumeProduct(const char* itemId)
{
    return itemId && controllers()->getLabBarnController()->getItemCountInAllBarn(toInt(itemId)) > 0;
}

void AreaData::consumeProduct(const char* itemId)
{
    if (itemId)
        controllers()->getLabBarnController()->removeItemsFromAllBarn(toInt(itemId), 1);
}

void AreaData::updateStartTimeAfterOutofWarehouse()
{
    const int64_t started = getStartTime();
    const int64_t stored = getStoreTime();
    // Time in the warehouse doesn't count. Started at 1000, stored at 1300 and taken out at 5000,
    // the object gets 4700 as its start and keeps its 300 seconds. If the store time lies before
    // the start, it begins anew.
    if (started >= 1 && stored >= 1)
        setStartTime(getServerSeconds() - std::max<int64_t>(0, stored - started));
}

// Growth

int AreaData::getCalculatedCollectIn() const
{
    if (getKind() == "rare_seeds") // neither water nor glass makes them faster
        return getCollectIn();
    const auto base = static_cast<float>(getCollectIn());
    float seconds = base;
    if (getWaterPipe() > 0)
    {
        const int effect = CSprinklerLevelUpController::sharedInstance(farmOf(this))->getCurrSprinklerEffect();
        // The effect is a percentage taken off: 20 turns 100 seconds into 80.
        seconds = static_cast<float>(base + base * (effect / -100.0));
    }
    const int greenHouseId = getGreenHouseId();
    // The greenhouse takes its part from the base, not from what the water left: with a base of
    // 100, an effect of 20 and a part of 0.1, 70 seconds remain, not 72. An id that finds no house
    // changes nothing.
    if (const AreaData* const house =
            greenHouseId > 0 ? GlobalData::instance()->getMapData(farmOf(this))->getAreaDataByOID(greenHouseId)
                             : nullptr)
        seconds -= house->getGrowingPercent() * base;
    return roundUp(seconds);
}

float AreaData::getProgress() const
{
    const int whole = getCalculatedCollectIn();
    const auto passed = static_cast<float>(getServerSeconds() - getStartTime());
    // The clamp keeps a start in the future at 0 and a plant long ripe at 1. A duration of 0 gives
    // 0 instead of a division by zero.
    return whole > 0 ? std::clamp(passed / static_cast<float>(whole), 0.0f, 1.0f) : 0;
}

int64_t AreaData::getRipeTime() const
{
    return getStartTime() + getCalculatedCollectIn();
}

void AreaData::startGrowing()
{
    setStartTime(getServerSeconds());
}

void AreaData::grow(float part)
{
    // The part is one of the whole duration, not of what is left: 0.25 of 100 seconds moves the
    // start back by 25. Going past the end does no harm, as getProgress stops at 1. Plants not
    // started or already ripe are left alone.
    if (getStartTime() > 0 && getProgress() < 1)
        setStartTime(getStartTime() - roundUp(getCalculatedCollectIn() * std::clamp(part, 0.0f, 1.0f)));
}

void AreaData::changeSpeed(const char* cause, int value)
{
    // The duration must be taken on both sides of the write, since it depends on the property
    // named by cause.
    const int before = getCalculatedCollectIn();
    setIntValue(cause, value);
    const int after = getCalculatedCollectIn();
    const int64_t now = getServerSeconds();
    // The share already grown stays the same: 40 of 100 seconds become 32 of 80. Multiplying
    // before dividing keeps whole numbers from losing that share.
    if (before > 0 && after != before && getStartTime() > 0)
        setStartTime(now - (now - getStartTime()) * after / before);
}

AreaData* createAreaData(StoreData* item)
{
    if (!item)
        return nullptr;
    const int otherId = item->getRefId();
    StoreData* const other = otherId > 0 ? GlobalData::instance()->getStoreData(otherId) : nullptr;
    // A missing reference, or one whose item isn't found, leaves the record to be built from the
    // item itself.
    if (!other)
        return new AreaData(item);
    auto* const record = new AreaData(other);
    // The record built from the referenced item starts as finished.
    record->setUnderConstruction(false);
    return record;
}

int calculateOpCostForColletable(int seconds)
{
    constexpr double growth = 1.6389967146756448; // ln 5.15
    constexpr int cheapest = 20;
    constexpr int dearestWithinAnHour = 44;
    constexpr int dearest = 80;
    const double minutes = seconds / 60.0;
    if (minutes < 1.5)
        return cheapest;
    // Within the hour the cost climbs by 10 for each factor of 5.15 in minutes: 30 minutes give 20
    // + 20 = 40.
    if (minutes < 60)
        return std::min(cheapest + static_cast<int>(10 * std::log(minutes) / growth), dearestWithinAnHour);
    // From an hour on it is linear and joins the curve at 44; 100 minutes cost 48, and from 500
    // minutes it stays at 80.
    return static_cast<int>(std::min(40 + minutes * 0.08, 1.0 * dearest));
}

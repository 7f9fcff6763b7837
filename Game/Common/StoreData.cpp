/*
 * Answers questions about a catalogue item from the properties that DataBase holds for it. Several
 * getters first ask has() and fall back to a default of their own when the property isn't there.
 * Lists and tables are made on first request and put into the item, which is why their getters
 * aren't const. Event and limit settings are owned by smart pointers and published as plain
 * pointers among the properties. The number under "combine" tells bases from the parts that go
 * into them.
 */
#include "Game/Common/StoreData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Shop/LimitConfig.h"

#include <algorithm>
#include <cstring>

using engine::Array;
using engine::Dictionary;

namespace
{
constexpr int masteryLevels = 4;

// What "combine" says
constexpr int variSizeBase = 3;
// 5, 6 and 7 hold bit 4, and 8 is the other bit, while the bases 1 to 3 hold neither. One mask
// thus tells the parts from the bases.
constexpr int childBits = 4 | 8;
constexpr int addQueueChild = 5;
constexpr int addProductChild = 6;
constexpr int changeThemeChild = 7;
constexpr int byProductChild = 8;

bool has(const StoreData& item, const char* name)
{
    return item.getPropertyValueByName(DataBase::getKey(name, DBTypeAny, false));
}

bool saysYes(const StoreData& item, const char* name, bool whenSilent)
{
    return has(item, name) ? item.getBoolValue(name) : whenSilent;
}

int numberOr(const StoreData& item, const char* name, int whenSilent)
{
    return has(item, name) ? item.getIntValue(name) : whenSilent;
}

// Stores a new list in the item before returning it, so that the next call finds one. Merely
// asking can therefore change the item.
Array* listOf(StoreData& item, const char* name)
{
    if (Array* const list = item.getCCArray(name))
        return list;
    Array* const list = Array::create();
    item.setCCArray(name, list);
    return list;
}

Dictionary* tableOf(StoreData& item, const char* name)
{
    if (Dictionary* const table = item.getCCDict(name))
        return table;
    Dictionary* const table = Dictionary::create();
    item.setCCDict(name, table);
    return table;
}

Array* masteryList(StoreData& item, const char* name)
{
    Dictionary* const mastery = tableOf(item, "machine_mastery");
    // An entry that is missing or isn't an Array casts to null, and a new list takes its place.
    if (const auto list = dynamic_cast<Array*>(mastery->objectForKey(name)))
        return list;
    Array* const list = Array::create();
    mastery->setObject(list, name);
    return list;
}
}

StoreData::StoreData(int fields) : DataBase(fields) {}

// Defaulted here and not in the header, where LimitConfig is only declared: the smart pointer
// needs the full type to delete it.
StoreData::~StoreData() = default;

void StoreData::mergeProperties(StoreData* item)
{
    if (!item)
        return;
    m_id = item->m_id;
    setMetaDictionary(item);
}

bool StoreData::willIgnore(const std::string& key)
{
    static constexpr const char* structured[] = {
        "raw_material",        "product",           "materials",   "depth",       "upgrade_levels",
        "can_collect_flowers", "collect_ins",       "fish_school", "fish_redius", "post",
        "object_id",           "flower_sell_price", "grow_time"};
    return std::ranges::find(structured, key) != std::end(structured);
}

int StoreData::getRealId() const
{
    const int other = getRefId();
    // With ref_id 142 and an own id of 900 the answer is 142; with ref_id 0 or below it is 900.
    return other > 0 ? other : m_id;
}

int StoreData::getSceneMask() const
{
    return std::max<int>(getIntValue("scene"), SceneTypeDefault);
}

bool StoreData::isInLabBarn() const
{
    return std::strstr(getStringValue("barn"), "rare");
}

bool StoreData::isSkillBook() const
{
    return !std::strcmp(getStringValue("barn_tab"), "skill_book");
}

bool StoreData::isInWaterMap() const
{
    const std::string map = getMapType();
    return map == "island_resort" || map == "resort";
}

bool StoreData::canUseInCurrentMap(bool onWaterMap) const
{
    // "island_resort" items fit both kinds of map, "resort" items only the water map, and the
    // others only the maps without water.
    return getMapType() == "island_resort" || isInWaterMap() == onWaterMap;
}

bool StoreData::canSell() const
{
    const char* const answer = getPropertyByName("can_sell");
    // An item without the property can be sold. One that has it needs exactly "1" or "YES", so "0"
    // and "yes" both mean no.
    return !answer || !std::strcmp(answer, "1") || !std::strcmp(answer, "YES");
}

bool StoreData::isBuyable() const
{
    return saysYes(*this, "buyable", true);
}

std::string StoreData::getGooglePlayProductId()
{
    setIntValue("id", m_id);
    return std::to_string(m_id);
}

int StoreData::getExpForAnimAndMachine() const
{
    return numberOr(*this, "exp", 1);
}

int StoreData::getCharmPointIfhas() const
{
    return isMapObject() ? getIntValue("charm_point") : 0;
}

float StoreData::getNumber(const char* name) const
{
    // The catalogue writes whole numbers as such, and fractions as texts.
    const float fraction = getFloatValue(name);
    return fraction != 0 ? fraction : static_cast<float>(getIntValue(name));
}

bool StoreData::willScale() const
{
    return has(*this, "scale");
}

float StoreData::getScale() const
{
    return willScale() ? getNumber("scale") : 1;
}

bool StoreData::isDarryHouseGarden() const
{
    return saysYes(*this, "is_garden", false);
}

bool StoreData::isDarryHouseCarpet() const
{
    return saysYes(*this, "is_carpet", false);
}

int StoreData::getNeedAddOn() const
{
    return numberOr(*this, "need_addon", -1);
}

Array* StoreData::get_all_rawMaterials()
{
    return listOf(*this, "raw_material");
}

Array* StoreData::get_all_products()
{
    return listOf(*this, "product");
}

Array* StoreData::get_all_additionTokens()
{
    return listOf(*this, "addition_token");
}

Array* StoreData::getCanCollectFlowers()
{
    return listOf(*this, "can_collect_flowers");
}

Array* StoreData::getFlowerPriceList()
{
    return listOf(*this, "flower_sell_price");
}

Dictionary* StoreData::getLevelDepthInfo()
{
    return tableOf(*this, "depth");
}

Dictionary* StoreData::get_collect_ins()
{
    return tableOf(*this, "collect_ins");
}

Dictionary* StoreData::getUpgradeRequiredMaterials()
{
    return tableOf(*this, "upgrade_levels");
}

void StoreData::addRequiredMaterialsForLevel(int level, engine::Object* materials)
{
    // Level 3 is filed under the text "3". With null materials the table isn't even made.
    if (materials)
        getUpgradeRequiredMaterials()->setObject(materials, std::to_string(level));
}

Array* StoreData::getMachineMasteryLevels()
{
    return masteryList(*this, "levels");
}

Array* StoreData::getMachineMasteryProducts()
{
    return masteryList(*this, "products");
}

bool StoreData::isMachineMasteryAvailable()
{
    // Exactly four of each are needed. For an item without mastery this makes an empty list of
    // levels and gives false before the products are looked at.
    return getMachineMasteryLevels()->count() == masteryLevels && getMachineMasteryProducts()->count() == masteryLevels;
}

void StoreData::setEventConfig(uint64_t startTime, uint64_t endTime, const std::string& frameId)
{
    // Frees the former settings, so a pointer taken earlier from getEventConfig() is dead from
    // here on. The property must be set again right after, since it still holds the old address.
    m_eventConfig.reset(new EventConfig{startTime, endTime, frameId});
    setPointerValue("event_config", m_eventConfig.get());
}

void StoreData::setLimitConfig(int64_t startTime, int duration, int limitDuration, int64_t limitEndTime)
{
    // As with the event, the owner changes first and then the property, which only borrows the
    // address.
    m_limitConfig.reset(new LimitConfig{startTime, duration, limitDuration, limitEndTime});
    setPointerValue("limit_config_new", m_limitConfig.get());
}

bool StoreData::getIsCombinableBase() const
{
    const int kind = getIntValue("combine");
    return kind >= 1 && kind <= variSizeBase;
}

bool StoreData::isVariSizeCombinableBase() const
{
    return getIntValue("combine") == variSizeBase;
}

bool StoreData::getIsCombinableChild() const
{
    return getIntValue("combine") & childBits;
}

bool StoreData::isAddQueueCombinableChild() const
{
    return getIntValue("combine") == addQueueChild;
}

bool StoreData::isAddProductCombinableChild() const
{
    return getIntValue("combine") == addProductChild;
}

bool StoreData::isChangeThemeCombinableChild() const
{
    return getIntValue("combine") == changeThemeChild;
}

bool StoreData::isByProductCombinableChild() const
{
    return getIntValue("combine") == byProductChild;
}

bool isWoodTree(StoreData* item)
{
    // The null test has to come first, as the rest reads from the item.
    return item && item->getIntValue("wood_harvest_time") > 0 && !std::strcmp(item->getStringValue("type"), "trees");
}

bool isRareSeedsPlant(StoreData* item)
{
    return item && !std::strcmp(item->getStringValue("kind"), "rare_seeds") &&
           !std::strcmp(item->getStringValue("type"), "seeds");
}

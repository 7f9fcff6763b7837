/*
 * Works out which classes and tabs the shop shows and answers lookups in the result. The rules in
 * classRules are filtered by scene, catalogue and scripts in getShopConfig, and initShopConfigs
 * gathers what is left into the normal and discount lists; the token list is built from fixed
 * kinds, the custom one from a caller's names. Lookups pass through getTargetConfig, which picks
 * the list, and getClass, which checks the index. The discount decorations come from a setting,
 * and their presence decides whether the discount list replaces the normal one.
 */
#include "Game/Goods/Shop/ShopConfigImp.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace
{
// The order matters: it is the number that getShopTypeIndex returns and the order in which classes
// appear. "discount_deco" stands at 12, which initShopConfigs repeats as a constant, so move both
// together.
constexpr const char* typeNames[] = {"store_limit", "special_deal", "Currency",      "Farm aides", "Consumables",
                                     "Farming",     "Trees",        "Animals",       "Gears",      "Collectable",
                                     "Buildings",   "Decorations",  "discount_deco", "farm_theme", "stove_store_recipe",
                                     "Special"};

/// Where a class or a tab is shown.
enum Place
{
    Everywhere,
    HomeFarm,
    SecondFarm,
    NotOnSecondFarm,
    OnLand,   ///< not on the second farm's water map
    WithBases ///< on the home farm, once the catalogue sells bases
};

// The place here hides a single tab, while the rest of its class stays.
struct TabRule
{
    const char* kind;
    const char* title; ///< null for none
    Place place = Everywhere;
};

// The place here hides the whole class, before the places of its tabs are looked at.
struct ClassRule
{
    const char* name;
    std::vector<std::string> types;
    std::vector<TabRule> tabs;
    Place place = Everywhere;
};

// Names must match those in typeNames letter for letter, or initShopConfigs finds no rule and
// leaves the class out. "discount_deco" has no rule on purpose of lookup: its class comes from
// discountDecoClass instead.
const std::vector<ClassRule>& classRules()
{
    static const std::vector<ClassRule> rules = {
        {"store_limit", {"currency"}, {{"currency", "store_limit"}}},
        {"special_deal",
         {"currency"},
         {{"daily special deals", "spDeal_daily_tab"}, {"weekly special deals", "spDeal_weekly_tab"}},
         NotOnSecondFarm},
        {"Currency", {"currency"}, {{"rc", "rc_subtab"}}},
        {"Farm aides", {"special_events"}, {{"fertilizer", "fertilizer_subtab"}}},
        {"Consumables", {"automation"}, {{"automation", "automation_subtab"}}},
        {"Farming", {"seeds"}, {{"seeds", "seed_subtab"}}},
        {"Trees", {"trees"}, {{"Fruit Tree", "sf_storetap_fruittree"}, {"Wood Tree", nullptr}}},
        {"Animals",
         {"animals", "upgrader_animal"},
         {{"animals", "animals_subtab"}, {"upgrader_animal", "machine_upgrade_tab_upgrader", NotOnSecondFarm}}},
        {"Gears",
         {"gear", "materials", "upgrader_machine"},
         {{"gear", "gears_subtab"},
          {"materials", "material_subtab", OnLand},
          {"upgrader_machine", "machine_upgrade_tab_upgrader", NotOnSecondFarm}}},
        {"Collectable", {"collectable"}, {{"collectable", nullptr}}, NotOnSecondFarm},
        {"Buildings", {"buildings"}, {{"buildings", nullptr}}},
        {"Decorations",
         {"decorations"},
         {{"decorations", "decor_subtab"},
          {"flags", "flags_subtab", NotOnSecondFarm},
          {"base", "base_subtab", WithBases},
          {"land_mark", "landmark", SecondFarm}}},
        {"farm_theme", {"farm_theme"}, {{"farm_theme", "farm_theme"}}, HomeFarm},
        {"stove_store_recipe", {"stovebook"}, {{"stovebook", nullptr}}},
        {"Special", {"special", "luckybox"}, {{"special", nullptr}}}};
    return rules;
}

bool isOnWaterMap()
{
    return currentScene() == SceneTypeSecondFarm && controllers()->getSceneManager()->getCurrentMap() == WaterMap;
}

// A kind that the catalogue doesn't list and one with an empty list both count as not sold.
bool sells(const char* kind)
{
    const auto* const list =
        static_cast<engine::Array*>(controllers()->getShopController()->getShopDict()->objectForKey(kind));
    return list && list->count();
}

bool isHere(Place place)
{
    switch (place)
    {
    case Everywhere:
        return true;
    case HomeFarm:
        return currentScene() == SceneTypeDefault;
    case SecondFarm:
        return currentScene() == SceneTypeSecondFarm;
    case NotOnSecondFarm:
        return currentScene() != SceneTypeSecondFarm;
    case OnLand:
        return !isOnWaterMap();
    // The scene is tested first, so the catalogue is read only on the home farm.
    case WithBases:
        return currentScene() == SceneTypeDefault && sells("base");
    }
    return false;
}

/// On the water map the scripts may leave classes out.
bool isLeftOutByScripts(const std::string& name)
{
    return isOnWaterMap() &&
           !CLuaHelper::askBool("resort/controller.lua", "resort_IsValidWaterFarmStoreTab", {name}, true);
}

// Built by hand with three fixed tabs, numbered from 0 like those that getShopConfig makes.
ShopConfigData discountDecoClass()
{
    return {"discount_deco",
            {"discount_decorations"},
            {{0, "discount_deco_1"}, {1, "discount_deco_2"}, {2, "discount_deco_3"}},
            {"discount_deco_tab_1", "discount_deco_tab_2", "discount_deco_tab_3"},
            {}};
}
}

std::string ShopConfigImp::getShopTypeName(int index)
{
    return index >= 0 && index < static_cast<int>(std::size(typeNames)) ? typeNames[index] : "";
}

int ShopConfigImp::getShopTypeIndex(const std::string& name)
{
    const auto found = std::find(std::begin(typeNames), std::end(typeNames), name);
    return found == std::end(typeNames) ? -1 : static_cast<int>(found - std::begin(typeNames));
}

ShopConfigImp* ShopConfigImp::sharedConfigImp()
{
    if (!s_instance)
    {
        // The pointer is set before the lists are built, so a call back into sharedConfigImp
        // during the build gets this object and doesn't start a second one.
        s_instance = new ShopConfigImp;
        s_instance->initShopConfigs();
    }
    return s_instance;
}

void ShopConfigImp::purgeSharedConfigImp()
{
    // The pointer is already null while the old object is released. Keys handed out as const char*
    // point into its lists, so don't keep them across a purge.
    if (ShopConfigImp* const old = std::exchange(s_instance, nullptr))
        old->release();
}

ShopConfigImp::~ShopConfigImp() = default;

// Each list is built once; a later call adds only those that don't exist yet, such as the discount
// list when the setting was still empty the first time.
void ShopConfigImp::initShopConfigs()
{
    constexpr size_t discountDeco = 12;
    // This counts tabs, not decorations: a tab whose list is empty is enough to make it true.
    const bool hasDiscounts = getDiscountDecoCfg()->count();
    const bool makesNormal = !m_normal;
    const bool makesDiscount = !m_discount && hasDiscounts;
    if (makesNormal)
        m_normal = std::make_unique<Classes>();
    if (makesDiscount)
        m_discount = std::make_unique<Classes>();
    for (size_t i = 0; i < std::size(typeNames); ++i)
    {
        // The extra class goes into the discount list alone, between "Decorations" and
        // "farm_theme". getShopConfig returns null for the same name just below, so it isn't added
        // twice.
        if (makesDiscount && i == discountDeco && currentScene() == SceneTypeDefault)
            m_discount->push_back(discountDecoClass());
        const std::unique_ptr<ShopConfigData> one = getShopConfig(typeNames[i]);
        if (one && makesNormal)
            m_normal->push_back(*one);
        if (one && makesDiscount)
            m_discount->push_back(*one);
    }

    if (m_token)
        return;
    m_token = std::make_unique<Classes>();
    // Each kind becomes a class with one tab and no titles: "vip" is the class name, the item type
    // and the key of tab 0. The festival is checked only now, when the list is made.
    for (const char* const kind :
         {"general", "vip", "green", "purple", "yellow", "blue", "red", "festival", "cruisers"})
        if (std::string_view(kind) != "festival" || controllers()->getMysteryStoreController()->isShopKindEnabled(kind))
            m_token->push_back({kind, {kind}, {{0, kind}}, {}, {}});
}

// Replaces the earlier custom list. Refused names are dropped, so an index can differ from the
// place in names: away from the home farm, "farm_theme" followed by "Currency" puts "Currency" at
// 0 if the scripts allow it.
void ShopConfigImp::initCustomConfigs(const std::vector<std::string>& names)
{
    m_custom = std::make_unique<Classes>();
    for (const std::string& name : names)
        if (const std::unique_ptr<ShopConfigData> one = getShopConfig(name))
            m_custom->push_back(*one);
}

int ShopConfigImp::getCount(ShopType type)
{
    const Classes* const classes = getTargetConfig(type);
    return classes ? static_cast<int>(classes->size()) : 0;
}

// The pointer leads into the list's vector, so it holds only until that list is rebuilt or purged.
// Null also covers a list that was never made.
const ShopConfigData* ShopConfigImp::getClass(int classIndex, ShopType type)
{
    const Classes* const classes = getTargetConfig(type);
    return classes && classIndex >= 0 && classIndex < static_cast<int>(classes->size())
               ? &(*classes)[static_cast<size_t>(classIndex)]
               : nullptr;
}

std::string ShopConfigImp::getClassName(int classIndex, ShopType type)
{
    const ShopConfigData* const one = getClass(classIndex, type);
    return one ? one->name : "";
}

int ShopConfigImp::getIndexOfClassName(const std::string& name, ShopType type)
{
    // getClass returns null past the end, which ends the loop; a list that doesn't exist ends it
    // at once.
    for (int i = 0; const ShopConfigData* const one = getClass(i, type); ++i)
        if (one->name == name)
            return i;
    return -1;
}

// For an unknown class the outputs keep the values they came with, and key3 is written only if
// there are three titles, so set them before the call.
void ShopConfigImp::getTabNumAndKeyAtIndex(int classIndex, const char*& key1, const char*& key2, const char*& key3,
                                           int& count, ShopType type)
{
    const ShopConfigData* const one = getClass(classIndex, type);
    if (!one)
        return;
    // The second farm's titles replace the usual ones as a whole; the two lists are never mixed.
    const std::vector<std::string>& titles = currentScene() == SceneTypeSecondFarm && !one->titlesForSecondFarm.empty()
                                                 ? one->titlesForSecondFarm
                                                 : one->titles;
    // There is room for three keys, so a longer list is treated as having no titles. "Decorations"
    // on the home farm with bases on sale has exactly three: decorations, flags and bases.
    const size_t size = titles.size() > 3 ? 0 : titles.size();
    // A single tab needs no button, but its title is shown.
    count = size > 1 ? static_cast<int>(size) : 0;
    key1 = size > 0 ? titles[0].c_str() : nullptr;
    key2 = size > 1 ? titles[1].c_str() : nullptr;
    if (size > 2)
        key3 = titles[2].c_str();
}

void ShopConfigImp::getKindAtIndex(int classIndex, int tab, const char*& kind, ShopType type)
{
    kind = nullptr;
    const ShopConfigData* const one = getClass(classIndex, type);
    if (!one || one->kinds.empty())
        return;
    const auto found = one->kinds.find(tab);
    // A tab number that the class lacks falls back to its first tab: tab 7 of "Farming" gives
    // "seeds".
    kind = (found == one->kinds.end() ? one->kinds.begin() : found)->second.c_str();
}

void ShopConfigImp::getTypeIdxAndKindNum(const char* kind, const char* subKind, int& classIndex, int& tab,
                                         ShopType type)
{
    classIndex = -1;
    tab = -1;
    const std::string part = subKind ? subKind : "";
    // The two upgrader kinds are found by subKind, whatever kind says: "upgrader_machine" leads to
    // "Gears", where it is tab 2 on the home farm. Otherwise kind names the item type.
    const std::string wanted = part == "upgrader_machine" || part == "upgrader_animal" ? part : kind ? kind : "";
    for (int i = 0; const ShopConfigData* const one = getClass(i, type); ++i)
    {
        classIndex = i;
        if (std::ranges::find(one->types, wanted) == one->types.end())
            continue;
        // Part of a key is enough: "Wood" finds "Wood Tree" in "Trees" and gives tab 1. Upper and
        // lower case must agree.
        const auto found = std::ranges::find_if(one->kinds, [&](const auto& entry)
                                                { return entry.second.find(part) != std::string::npos; });
        // The distance equals the tab number because tabs are numbered from 0 without gaps. If
        // nothing matches, the first tab is taken.
        tab =
            part.empty() || found == one->kinds.end() ? 0 : static_cast<int>(std::distance(one->kinds.begin(), found));
        return;
    }
}

// The class number is the place in typeNames, 12. On the home farm no earlier class is left out,
// so it is also the index in the discount list. An id found in the second set gives tab 1.
void ShopConfigImp::getTypeIdxAndKindNum(int itemId, int& classIndex, int& tab)
{
    const auto found =
        std::ranges::find_if(m_discountDecoIds, [itemId](const std::set<int>& ids) { return ids.count(itemId); });
    const bool isThere = found != m_discountDecoIds.end();
    classIndex = isThere ? getShopTypeIndex("discount_deco") : -1;
    tab = isThere ? static_cast<int>(found - m_discountDecoIds.begin()) : -1;
}

bool ShopConfigImp::isDiscountDeco(int itemId)
{
    return std::ranges::any_of(m_discountDecoIds, [itemId](const std::set<int>& ids) { return ids.count(itemId); });
}

// Fills two containers in step: texts for the callers and sets of numbers for quick lookups. The
// setting is read again on each call until at least one tab has been found, and after that the
// stored array is returned.
engine::Array* ShopConfigImp::getDiscountDecoCfg()
{
    if (!m_discountDecos)
        m_discountDecos = engine::Array::create();
    if (m_discountDecos->count())
        return m_discountDecos;
    m_discountDecoIds.clear();
    Zentik::IDataObject* const setting = getApp()->getSettingManager()->get("discount_deco");
    for (const char* const name : {"tab_1", "tab_2", "tab_3"})
    {
        Zentik::IDataObject* const list = Zentik::getMember(setting, name);
        // A tab without a list adds to neither container, so equal places in both still mean the
        // same tab.
        if (!list)
            continue;
        engine::Array* const texts = engine::Array::create();
        // The reference holds until the next emplace_back, so it is used only within this pass.
        std::set<int>& ids = m_discountDecoIds.emplace_back();
        for (Zentik::IDataObject* const element : Zentik::DataElements(list))
        {
            const int id = element->tryGetInt32();
            // An id listed twice in a tab is kept once here but twice in the texts.
            ids.insert(id);
            texts->addObject(engine::String::create(std::to_string(id)));
        }
        m_discountDecos->addObject(texts);
    }
    return m_discountDecos;
}

// A decoration in two tabs counts twice, as the sizes of the sets are simply added up.
int ShopConfigImp::getDiscountDecoNum()
{
    if (m_discountDecoIds.empty())
        getDiscountDecoCfg();
    size_t count = 0;
    for (const std::set<int>& ids : m_discountDecoIds)
        count += ids.size();
    return static_cast<int>(count);
}

ShopConfigImp::ShopConfigImp() = default;

// The name must have a rule, the scripts must accept it and its place must fit the current scene.
// The caller gets a fresh object each time, so changing it leaves the rules alone.
std::unique_ptr<ShopConfigData> ShopConfigImp::getShopConfig(const std::string& name)
{
    const auto rule =
        std::ranges::find_if(classRules(), [&name](const ClassRule& candidate) { return candidate.name == name; });
    if (rule == classRules().end() || isLeftOutByScripts(name) || !isHere(rule->place))
        return nullptr;
    auto one = std::make_unique<ShopConfigData>();
    one->name = name;
    one->types = rule->types;
    for (const TabRule& tab : rule->tabs)
    {
        if (!isHere(tab.place))
            continue;
        // Tabs are numbered by how many are already in, so hidden ones leave no gap: on the second
        // farm "Decorations" has "decorations" at 0 and "land_mark" at 1.
        one->kinds.emplace(static_cast<int>(one->kinds.size()), tab.kind);
        // A tab without a title still has its kind, so a class can have more kinds than titles, as
        // "Trees" does with two and one.
        if (tab.title)
            one->titles.push_back(tab.title);
    }
    // On the second farm the wood tab gets a button only if wood trees are sold there. Without
    // them one title is left, and getTabNumAndKeyAtIndex reports no buttons.
    if (name == "Trees")
    {
        one->titlesForSecondFarm = {"sf_storetap_fruittree"};
        if (sells("Wood Tree"))
            one->titlesForSecondFarm.push_back("sf_storetap_woodtree");
    }
    return one;
}

ShopConfigImp::Classes* ShopConfigImp::getTargetConfig(ShopType type)
{
    switch (type)
    {
    case ShopTypeNormal:
        // The discount list takes over for normal lookups once it exists and the setting has tabs,
        // so an index into the normal shop refers to whichever list is active.
        return m_discount && getDiscountDecoCfg()->count() ? m_discount.get() : m_normal.get();
    case ShopTypeToken:
        return m_token.get();
    case ShopTypeCustom:
        return m_custom.get();
    }
    return nullptr;
}

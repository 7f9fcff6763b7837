#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Houses/GuestCentre/CNpcLevelUpConfig.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Dictionary;
using engine::String;

namespace
{
constexpr const char* guestScript = "npc_system/launcher.lua";
constexpr const char* petScript = "pet_system/controller.lua";
constexpr int levelStep = 1000; ///< of an order's number, which is its level and star

/// One requirement: a dictionary, or the bare number of some.
class Requirement
{
public:
    explicit Requirement(const engine::Object* value) : m_values(dynamic_cast<const Dictionary*>(value)) {}

    explicit operator bool() const { return m_values; }
    const String* find(const char* key) const
    {
        return m_values ? dynamic_cast<const String*>(m_values->objectForKey(key)) : nullptr;
    }
    int get(const char* key) const
    {
        const String* const value = find(key);
        return value ? value->toInt() : 0;
    }

private:
    const Dictionary* m_values;
};

int ask(const char* script, const char* function, const CLuaHelper::Values& parameters)
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(script, function, parameters, results, 1);
    return results.empty() ? 0 : static_cast<int>(CLuaHelper::getFloatValue(results.front()));
}

/// Something that the player must have achieved.
struct Achievement
{
    const char* name;
    int (*getCount)(const Requirement&, bool limited); ///< how far the player is
    bool keepsBest;                                    ///< what was reached once stays
    int (*getId)(const Requirement&) = nullptr;        ///< tells the panel which order or level is meant
};

int getOrderNumber(const Requirement& order)
{
    return order.find("level") && order.find("star") ? levelStep * order.get("level") + order.get("star") : 0;
}

int getLevel(const Requirement& requirement)
{
    return requirement.get("level");
}

int countPets(const Requirement& requirement, bool)
{
    int count = 0;
    const String* const ids = requirement.find("id");
    for (const std::string& id : GameUtil::split(ids ? ids->text() : "", ','))
        count += ask(petScript, "PetSystem_getPetNumById", {std::atoi(id.c_str()), false});
    return count;
}

constexpr Achievement achievements[] = {
    {"have_pet", countPets, true},
    {"total_sales",
     [](const Requirement& r, bool limited) {
         return ask(guestScript, "getNpcHighestRevenue", {r.get("level"), r.get("star"), limited});
     },
     true, getOrderNumber},
    {"total_sales_level",
     [](const Requirement& r, bool limited) {
         return ask(guestScript, "getNpcHighestRevenue", {r.get("level"), "*", limited});
     },
     true, getLevel},
    {"highest_score",
     [](const Requirement& r, bool limited) {
         return ask(guestScript, "getNpcHighestScore", {r.get("level"), r.get("star"), limited});
     },
     true, getOrderNumber},
    {"farm_level", [](const Requirement&, bool) { return player().getLevel(); }, true},
    {"lsp_points", [](const Requirement&, bool) { return RoadController::sharedInstance()->getlandscapeValue(); },
     false},
    {"dev_points", [](const Requirement&, bool) { return player().getDevelopPoints(); }, false},
    {"have_level_pets",
     [](const Requirement& r, bool) {
         return ask(petScript, "PetSystem_getPetNumEGLevel", {r.get("level"), false});
     },
     false, getLevel},
    {"resort_level", [](const Requirement&, bool) { return ask("resort/controller.lua", "Resort_GetLevel", {}); },
     false},
    {"family_level",
     [](const Requirement&, bool) { return ask("family/controller.lua", "family_getJoinedGroupLevel", {}); }, false},
};

/// Null for items and unknown names.
const Achievement* findAchievement(std::string_view name)
{
    const auto found = std::find_if(std::begin(achievements), std::end(achievements),
                                    [name](const Achievement& each) { return each.name == name; });
    return found != std::end(achievements) ? &*found : nullptr;
}

template <class Use> void readDocument(const char* text, int length, Use use)
{
    Zentik::CJSONReader reader;
    if (text && length > 0 && reader.parse(text, static_cast<size_t>(length)) && reader.getRootDataObject())
        use(reader.getRootDataObject());
}
}

CNpcSystemLevelupContext::CNpcSystemLevelupContext()
{
    m_config = engine::Ref<CLevelupConfig>::adopt(new CNpcLevelUpConfig);
    m_config->setConfigInt(false);
}

// What the scripts say

void CNpcSystemLevelupContext::parseLevelupConfig(const char* text, int length)
{
    readDocument(text, length, [this](Zentik::IDataObject* root) { m_config->parse(root); });
}

void CNpcSystemLevelupContext::parseLevelupData(const char* text, int length)
{
    readDocument(text, length,
                 [this](Zentik::IDataObject* root)
                 {
                     clearLevelUpData();
                     for (const auto [item, count] : Zentik::DataMembers(root))
                         addLevelupData(item, count->tryGetInt32());
                 });
}

void CNpcSystemLevelupContext::addLevelupData(const char* itemId, int count)
{
    if (itemId)
        m_levelupData->setObject(String::create(std::to_string(count)), itemId);
}

void CNpcSystemLevelupContext::skip(const char* requirement, int missing)
{
    const auto* const reached = dynamic_cast<const String*>(getObtainedMaterial()->objectForKey(requirement));
    addLevelupData(requirement, (reached ? reached->toInt() : 0) + missing);
}

// The level

void CNpcSystemLevelupContext::levelup()
{
    clearLevelUpData();
    if (m_dummyAreaBase && m_callback)
        m_callback->onLevelup();
}

int CNpcSystemLevelupContext::itemConsumedInLevelUp(int itemId)
{
    const std::string key = std::to_string(itemId);
    const Dictionary* const delivered = m_dummyAreaBase ? getObtainedMaterial() : getLevelupData();
    const auto* const count = dynamic_cast<const String*>(delivered->objectForKey(key));
    int sum = count ? count->toInt() : 0;
    for (int level = m_initLevel; level <= m_currentLevel; ++level)
        if (const Dictionary* const requirements = getLevelupConfigByLevel(level))
            sum += Requirement(requirements->objectForKey(key)).get("qty");
    return sum;
}

Dictionary* CNpcSystemLevelupContext::getNextRequirements() const
{
    return getLevelupConfigByLevel(getCurrentLevel() + 1);
}

// The stand-in for the panel

Dictionary* CNpcSystemLevelupContext::getObtainedMaterial()
{
    return getDummyAreaBase()->m_areaData->obtained_materials;
}

void CNpcSystemLevelupContext::updateAreaBase()
{
    updateAreaBaseForLevelup();
}

UpgradeCond CNpcSystemLevelupContext::makeCondition(const std::string& name, const engine::Object* value) const
{
    const Requirement requirement(value);
    const auto* const bare = dynamic_cast<const String*>(value);
    UpgradeCond condition;
    condition.qty = bare ? bare->toInt() : requirement.get("qty");
    condition.rp_price = requirement.get("rp_price");
    condition.item_id = std::atoi(name.c_str());
    condition.type = condition.item_id ? kRequireConsumeItem : kRequireCollectProduct;
    const Achievement* const achievement = findAchievement(name);
    if (!achievement)
        return condition;
    condition.type = kRequireEvent;
    condition.event.name = name;
    if (const String* const pets = requirement.find("id"))
        condition.event.param = pets->text();
    if (achievement->getId)
        condition.item_id = achievement->getId(requirement);
    return condition;
}

void CNpcSystemLevelupContext::updateObtainedInfo(bool limited)
{
    const Dictionary* const next = getNextRequirements();
    if (!m_dummyAreaBase || !next)
        return;
    constexpr std::string_view knownWithoutDetails[] = {"farm_level", "lsp_points", "dev_points"};
    Dictionary* const obtained = m_dummyAreaBase->m_areaData->obtained_materials;
    for (const auto& [name, value] : *next)
    {
        const Achievement* const achievement = findAchievement(name);
        const Requirement requirement(value);
        if (!achievement || (!requirement && std::find(std::begin(knownWithoutDetails), std::end(knownWithoutDetails),
                                                       name) == std::end(knownWithoutDetails)))
            continue;
        int count = achievement->getCount(requirement, limited);
        // What was paid for stays reached, also where the figure may fall again.
        const Dictionary* const known = achievement->keepsBest ? obtained : getLevelupData();
        if (const auto* const before = dynamic_cast<const String*>(known->objectForKey(name)))
            count = std::max(count, before->toInt());
        obtained->setObject(String::create(std::to_string(count)), name);
    }
}

static const auto binding =
    engine::ScriptClass<CNpcSystemLevelupContext, CLevelupContext>("Game", "CNpcSystemLevelupContext")
        .method("parseLevelupData", engine::overload<const char*, int>(&CNpcSystemLevelupContext::parseLevelupData))
        .method("parseLevelupConfig", engine::overload<const char*, int>(&CNpcSystemLevelupContext::parseLevelupConfig))
        .method("getObtainedMaterial", &CNpcSystemLevelupContext::getObtainedMaterial)
        .method("itemConsumedInLevelUp", &CNpcSystemLevelupContext::itemConsumedInLevelUp)
        .method("addLevelupData", &CNpcSystemLevelupContext::addLevelupData)
        .method("updateAreaBase", &CNpcSystemLevelupContext::updateAreaBase);

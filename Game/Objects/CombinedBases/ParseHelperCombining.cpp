/*
 * Fills the CombineController from a parsed document in two parts. "setting" holds the rules:
 * which parts fit a base and what its plug-ins do. "data" tells which objects sit in which slots
 * of the placed bases. Old content is cleared first, so the result reflects this document alone.
 * Ids and slots are the names of members, turned from text to numbers by atoi, which gives 0 for
 * text that doesn't start with a number.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/CombinedBases/CombineController.h"

#include <cstdlib>
#include <map>
#include <memory>
#include <utility>
#include <vector>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
// Keeps the order of the list, on which callers rely that read numbers by position.
std::vector<int> toNumbers(IDataObject* list)
{
    std::vector<int> numbers;
    for (IDataObject* const element : DataElements(list))
        numbers.push_back(element->tryGetInt32());
    return numbers;
}

/// Which parts fit, and which of them play an animation together.
std::unique_ptr<CombineConfig> createConfig(int baseItemId, IDataObject* base)
{
    auto config = std::make_unique<CombineConfig>(baseItemId, base->tryGetInt32("pos_type", 0));
    for (const auto [slot, parts] : DataMembers(base->getObject("combine_config")))
    {
        // Skips names that aren't numbers as well as slots below 1: "3" is kept, "abc" becomes 0
        // and is dropped.
        if (std::atoi(slot) <= 0)
            continue;
        // Names are item ids here: {"2": {"501": 10}} lets item 501 into slot 2 with a charm of
        // 10.
        for (const auto [itemId, charm] : DataMembers(parts))
            config->addChildItem(std::atoi(itemId), std::atoi(slot), charm->tryGetInt32());
    }
    for (IDataObject* const combination : DataElements(base->getObject("combine_animation")))
    {
        // An animation together needs at least two members, so shorter lists are ignored.
        if (combination->arraySize() >= 2)
            config->addAnimationCombinations(toNumbers(combination));
    }
    return config;
}

/// What the plug-ins of a machine's base do. The tables have numbers for names.
void parsePlugIns(CombineController& controller, int baseItemId, IDataObject* tables)
{
    // Speed-up rates are stored per base and plug-in, so one plug-in can have different rates in
    // different bases. The tables "2" to "5" go by the plug-in alone.
    for (const auto [itemId, rate] : DataMembers(tables->getObject("1")))
        controller.addSpeedUpConfig(baseItemId, std::atoi(itemId), rate->tryGetInt32());
    for (const auto [itemId, count] : DataMembers(tables->getObject("2")))
        controller.addQueueCountConfig(std::atoi(itemId), count->tryGetInt32());
    for (const auto [itemId, items] : DataMembers(tables->getObject("3")))
    {
        // The first number is the input, the second the output. Further ones are ignored, and an
        // entry with fewer than two is skipped whole.
        if (const std::vector<int> inputAndOutput = toNumbers(items); inputAndOutput.size() >= 2)
            controller.addMachineInputOutput(std::atoi(itemId), inputAndOutput[0], inputAndOutput[1]);
    }
    for (const auto [itemId, theme] : DataMembers(tables->getObject("4")))
        controller.addThemeConfig(std::atoi(itemId), theme->getString());
    for (const auto [itemId, byProduct] : DataMembers(tables->getObject("5")))
    {
        // An entry that is no dictionary is left out, while a field missing from a dictionary
        // counts as 0.
        if (byProduct->isDictionary())
            controller.addByProductConfig(std::atoi(itemId), {.id = byProduct->tryGetInt32("id", 0),
                                                              .triger_id = byProduct->tryGetInt32("triger_id", 0),
                                                              .save_time = byProduct->tryGetInt32("save_time", 0),
                                                              .chance = byProduct->tryGetInt32("chance", 0)});
    }

    std::map<int, MapProperty> sizes;
    for (const auto [level, size] : DataMembers(tables->getObject("upgrade_size")))
    {
        if (size->isDictionary())
            sizes[std::atoi(level)] = {.size_x = size->tryGetInt32("size_x", 0),
                                       .size_y = size->tryGetInt32("size_y", 0),
                                       .offset_x = size->tryGetInt32("offset_x", 0),
                                       .offset_y = size->tryGetInt32("offset_y", 0)};
    }
    // Passed on even when empty, so a base without "upgrade_size" gets an empty table.
    controller.addUpgradeMapProperty(baseItemId, sizes);
}

void parseSetting(CombineController& controller, IDataObject* setting)
{
    IDataObject* const machines = setting->getObject("machine_upgrade");
    for (const auto [id, base] : DataMembers(setting->getObject("super_decoration")))
    {
        const int baseItemId = std::atoi(id);
        // Both tables use the base's item id as name. A base is a super machine only if
        // "machine_upgrade" has a dictionary under the same id; the others are just combinable.
        IDataObject* const plugIns = getMember(machines, id);
        const bool isSuperMachine = plugIns && plugIns->isDictionary();
        auto config = createConfig(baseItemId, base);
        // The flag must be set before the move, after which config is empty.
        config->setIsSuperMachine(isSuperMachine);
        controller.addCombineConfig(baseItemId, std::move(config));
        if (isSuperMachine)
            parsePlugIns(controller, baseItemId, plugIns);
    }
    // The list is replaced as a whole, so entries from an earlier reading neither stay nor double.
    controller.clearUpgraderList();
    for (const int itemId : toNumbers(setting->getObject("machine_upgrade_list")))
        controller.addToUpgraderList(itemId);
}
}

bool ParseHelper::parseCombineObjInfo(IDataObject* document)
{
    // Returns before clear(), so in other scenes the controller keeps what it has.
    if (currentScene() != SceneTypeDefault)
        return false;
    // A visited farm without any must not keep the player's own.
    CombineController& controller = *controllers()->getCombineController();
    controller.clear();
    if (!document)
        return false;
    // Read before the farm is looked up: the rules are taken over even if there is no map and the
    // result is false.
    if (IDataObject* const setting = document->getObject("setting"); setting && setting->isDictionary())
        parseSetting(controller, setting);

    const GlobalData* const data = GlobalData::instance();
    // Object ids belong to one farm, so they are checked against the map of the farm on show, the
    // neighbour's during a visit.
    const MapData* const farm = data->isNeighbor() ? data->getNeighborMapData() : data->getMapData(0);
    if (!farm)
        return false;
    for (const auto [id, parts] : DataMembers(document->getObject("data")))
    {
        const int baseOid = std::atoi(id);
        // A base that isn't on this map gets no record.
        if (!parts->isDictionary() || !farm->getAreaDataByOID(baseOid))
            continue;
        CombineData* const combination = controller.createCombineData(baseOid);
        // If no record was created, the loop gets null instead of the parts and attaches nothing.
        // Otherwise {"812": {"1": 813}} puts object 813 into slot 1 of base 812.
        for (const auto [slot, partOid] : DataMembers(combination ? parts : nullptr))
            combination->attachItemToSlot(std::atoi(slot), partOid->tryGetInt32());
    }
    return true;
}

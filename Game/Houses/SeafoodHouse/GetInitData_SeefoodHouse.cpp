/*
 * Fills the shared seafood house controller from one section of data: first the costs of finishing
 * early, then the recipes, then the queue. A recipe is gathered in a local config and handed over
 * only after its basic product and its rare ones pass their checks, so a faulty recipe is reported
 * and left out while the others still load. Faulty queue entries are skipped without a report.
 */
#include "Game/Houses/SeafoodHouse/GetInitData_SeefoodHouse.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;
using Zentik::isDictionary;

namespace
{
template <class... A> void report(Zentik::LogSeverity severity, const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(severity, LogCategory::SeefoodHouse, format, arguments...);
}

/// Answers false, for those who leave out what they report.
bool refuse(const char* fault, int seafoodId)
{
    report(Zentik::LogError, "Parse SeafoodHouse: %s, seafood id is %d", fault, seafoodId);
    return false;
}

CSeafoodHouseController& house()
{
    return *controllers()->getSeafoodHouseController();
}

// Recipe ids, product ids and queued fish all pass through this test against the store data before
// they are used.
bool isKnown(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

bool readBasics(int id, IDataObject* recipe, CSeafoodConfig& config)
{
    if (!isKnown(id))
        return refuse("invalid seafood id", id);
    // A recipe that is no dictionary yields 0 seconds and is refused by the next check, so the
    // lines after it can rely on having a dictionary.
    const int seconds = isDictionary(recipe) ? recipe->tryGetInt32("process_time", 0) : 0;
    if (seconds < 1)
        return refuse("process_time missing or error", id);
    // Tests for the key, not the value, so a pos of 0 is accepted.
    if (!recipe->hasKey("pos"))
        return refuse("pos missing", id);
    IDataObject* const products = recipe->getObject("products");
    if (!isDictionary(products))
        return refuse("products missing or error", id);
    IDataObject* const basic = products->getObject("basic");
    if (!isDictionary(basic))
        return refuse("basic product missing or error", id);
    const int count = basic->tryGetInt32("num", 0);
    const int product = basic->tryGetInt32("id", 0);
    if (count < 1 || !isKnown(product))
        return refuse("basic product data invalid", id);

    // Writing starts only after the last check, so a refused recipe leaves the config as it came
    // in.
    config.setSeafoodId(id);
    config.setProcessingTime(seconds);
    config.setPos(recipe->tryGetInt32("pos", 0));
    config.setBasicProductId(product);
    config.setBasicProductNum(count);
    return true;
}
}

void GetInitData_SeefoodHouse::parse(IDataObject* section)
{
    // Comes before the check of the section, so the old data is cleared even when no new data
    // arrives.
    house().clearSeafoodData();
    if (!isDictionary(section))
        return;
    parseSeafoodSetting(section->getObject("setting"));
    parseSeafoodProcessingState(section->getObject("data"));
}

void GetInitData_SeefoodHouse::parseSeafoodSetting(IDataObject* setting)
{
    if (!isDictionary(setting))
        return report(Zentik::LogError, "%s", "Parse SeafoodHosue: seafood.setting missing");

    IDataObject* const costs = setting->getObject("rc_cost");
    // Only warns, whereas a missing setting ends the method: the recipes below are read without
    // costs too.
    if (!isDictionary(costs))
        report(Zentik::LogWarning, "%s", "Parse SeafoodHouse: seafood.setting.rc_cost missing or incorrect");
    // The threshold is the member's key, as text: "60" with the value 5 becomes the call
    // addFastProcessCost(60, 5).
    for (const auto [threshold, cost] : DataMembers(costs))
        house().addFastProcessCost(std::atoi(threshold), cost->tryGetInt32());
    parseSeafoodConfig(setting->getObject("process"));
}

void GetInitData_SeefoodHouse::parseSeafoodConfig(IDataObject* recipes)
{
    // The config has setters for two rare products, so further entries in the list are ignored.
    constexpr int mostRareProducts = 2;
    for (const auto [key, recipe] : DataMembers(recipes))
    {
        const int id = std::atoi(key);
        CSeafoodConfig config;
        if (!readBasics(id, recipe, config))
            continue;
        // The chained call relies on readBasics having checked that products is a dictionary.
        IDataObject* const rares = recipe->getObject("products")->getObject("rare");
        // Rare products are optional. With no list the count is 0, the loop is skipped and the
        // recipe is added with its basic product alone; a list of three gives 2.
        const int count = rares ? std::min(rares->arraySize(), mostRareProducts) : 0;
        int number = 1;
        while (number <= count && parseRare(rares->getArrayObject(number - 1), number, id, config))
            ++number;
        // True only if no rare product failed. With a count of 2 and a faulty second one, number
        // stops at 2 and the whole recipe is dropped, its valid basic product included.
        if (number > count)
            house().addSeafoodConfig(id, config);
    }
}

bool GetInitData_SeefoodHouse::parseRare(IDataObject* product, int index, int seafoodId, CSeafoodConfig& out)
{
    // Defined before product is checked, but called only behind the isDictionary test in the
    // condition below, so that test has to stay first.
    const auto number = [product](const char* key) { return product->tryGetInt32(key, 0); };
    if (!isDictionary(product) || !product->hasKey("rate") || number("num") < 1 || !isKnown(number("id")))
    {
        report(Zentik::LogError,
               "Parse SeafoodHouse: seafood.setting.process rare product %d data invalid, seafood id is %d", index,
               seafoodId);
        return false;
    }
    // Index 1 fills the first set of rare fields and any other index the second; the caller counts
    // from 1 and stops at 2.
    const bool isFirst = index == 1;
    (out.*(isFirst ? &CSeafoodConfig::setRareProduct1Id : &CSeafoodConfig::setRareProduct2Id))(number("id"));
    (out.*(isFirst ? &CSeafoodConfig::setRareProduct1Num : &CSeafoodConfig::setRareProduct2Num))(number("num"));
    (out.*(isFirst ? &CSeafoodConfig::setRareProduct1Probability : &CSeafoodConfig::setRareProduct2Probability))(
        number("rate"));
    return true;
}

void GetInitData_SeefoodHouse::parseSeafoodProcessingState(IDataObject* data)
{
    if (!isDictionary(data))
        return;
    for (IDataObject* const entry : DataElements(data->getObject("queue")))
    {
        // An entry that is no dictionary gets the id 0 and is skipped by the next check.
        const int id = isDictionary(entry) ? entry->tryGetInt32("id", 0) : 0;
        if (id <= 0 || !isKnown(id))
            continue;
        // This becomes the end time that hasFinished compares with the server time, so it must be
        // on the same clock.
        const int64_t endTime = entry->tryGetInt64("deadline");
        IDataObject* const products = entry->getObject("products");
        if (endTime <= 0 || !isDictionary(products))
            continue;

        CSeafoodProcessingState state;
        state.setProcessedSeafoodId(id);
        state.setProcessingEndTime(endTime);
        state.setProcessingStateId(engine::String::create(entry->getString("unique_key", "")));
        // The keys are the item ids. An unknown one is left out, but the entry still joins the
        // queue, even with no products remaining.
        for (const auto [product, count] : DataMembers(products))
            if (isKnown(std::atoi(product)))
                state.addProduct(std::atoi(product));
        house().addProcessingState(state);
    }
}

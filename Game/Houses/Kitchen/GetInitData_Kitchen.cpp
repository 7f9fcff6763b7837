/*
 * Turns the kitchen section of the server's data into the shared kitchen config and kitchen data.
 * parse first empties both, then reads power rules, recipes, the player's power, tools and
 * favourites in that order. A recipe is built in a local Cookbook and passes through a chain of
 * read functions; the first one that fails logs the reason and drops that recipe alone, while the
 * rest are still read. Favourites come last because they are only accepted for recipes that are
 * already in the config.
 */
#include "Game/Houses/Kitchen/GetInitData_Kitchen.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/StoreData.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
/// Answers false, for those who leave out what they report.
template <class... A> bool report(const char* format, A... arguments)
{
    Zentik::Logger& log = *getApp()->getDefaultLogger();
    // A text without arguments goes out as it is, and only one with arguments passes through
    // formatting.
    if constexpr (sizeof...(A) == 0)
        log.writeLog(Zentik::LogError, LogCategory::Kitchen, format);
    else
        log.writeFormatLog(Zentik::LogError, LogCategory::Kitchen, format, arguments...);
    return false;
}

StoreData* findItem(int id)
{
    return GlobalData::instance()->getStoreData(id);
}

// Adds the material only after all checks have passed. Key and value are tested separately, so
// that the log tells a missing quantity from one below 1.
bool readMaterial(IDataObject* material, Cookbook& cookbook)
{
    const int bookId = cookbook.getId();
    if (!material->hasKey("id"))
        return report("ParseKitchen: cookbook.materials id missing. cookbook_id=%d", bookId);
    const int id = material->tryGetInt32("id", 0);
    if (!findItem(id))
        return report("ParseKitchen: cookbook.materials material not found in store. cookbook_id=%d,material_id=%d",
                      bookId, id);
    if (!material->hasKey("qty"))
        return report("ParseKitchen: cookbook.materials qty missing. cookbook_id=%d,material_id=%d", bookId, id);
    const int count = material->tryGetInt32("qty", 0);
    if (count < 1)
        return report("ParseKitchen: cookbook.materials invalid material count. "
                      "cookbook_id=%d,material_id=%d,material_count=%d",
                      bookId, id, count);
    cookbook.addMaterial(id, count);
    return true;
}

// The product has to carry the same id as the recipe, so for recipes read here a search by id and
// one by product lead to the same entry. It also has to exist in the store data and sell for at
// least 1.
bool readProduct(IDataObject* book, Cookbook& cookbook)
{
    const int id = cookbook.getId();
    if (!book->hasKey("product"))
        return report("ParseKitchen: cookbook.product missing. cookbook_id=%d", id);
    const int product = book->tryGetInt32("product", 0);
    if (product != id)
        return report("ParseKitchen: productId and bookId not equal. cookbook_id=%d, productId=%d", id, product);
    StoreData* const dish = findItem(product);
    if (!dish)
        return report("ParseKitchen: cookbook.product not found in store. cookbook_id=%d,product_id=%d", id, product);
    if (dish->getSellFor() < 1)
        return report("ParseKitchen: cookbook.product's sell_for property is invalid. cookbook_id=%d,product_id=%d", id,
                      product);
    cookbook.setProduct(product);
    return true;
}

bool readMaterials(IDataObject* book, Cookbook& cookbook)
{
    const int id = cookbook.getId();
    IDataObject* const materials = book->getObject("materials");
    if (!materials)
        return report("ParseKitchen: cookbook.materials missing. cookbook_id=%d", id);
    // Anything that is not an array counts as 0 materials and fails the next check with that
    // number in the log.
    const int count = materials->isArray() ? materials->arraySize() : 0;
    if (count != Cookbook::kMaterialCount)
        return report("ParseKitchen: wrong cookbook.materials number. cookbook_id=%d,expected=%d,acctual=%d", id,
                      Cookbook::kMaterialCount, count);
    // If the second material fails, the first is already in the cookbook. That does no harm, as
    // the caller throws the whole cookbook away on false.
    for (IDataObject* const material : DataElements(materials))
        if (!readMaterial(material, cookbook))
            return false;
    return true;
}

bool readUtensil(IDataObject* book, Cookbook& cookbook)
{
    // A missing tool and an id below 1 both mean that the recipe needs none: the cookbook keeps
    // its 0 and the recipe stays valid. A tool that is named must be in the store data.
    const int id = book->tryGetInt32("utensil", 0);
    if (id < 1)
        return true;
    const StoreData* const utensil = findItem(id);
    if (!utensil)
        return report("ParseKitchen: cookbook.utensil not found in store. cookbook_id=%d,utensil_id=%d",
                      cookbook.getId(), id);
    // One positive price out of the three is enough.
    if (utensil->getPrice() <= 0 && utensil->getRpPrice() <= 0 && utensil->getTcPrice() <= 0)
        return report("ParseKitchen: cookbook.utensil payment type is incorrect(TC only). cookbook_id=%d,utensil_id=%d",
                      cookbook.getId(), id);
    cookbook.setUtensil(id);
    return true;
}

// Fills the cookbook step by step and stops at the first fault, so after false it is only partly
// filled and must not be used.
bool readCookbook(int id, IDataObject* book, Cookbook& cookbook)
{
    if (id < 1)
        return report("ParseKitchen: invalid cookbook.id. cookbook_id=%d", id);
    if (!book->isDictionary())
        return report("ParseKitchen: invalid cookbook data. cookbook_id=%d", id);
    // The id inside the entry must repeat the key under which it is stored. A missing one reads as
    // 0 and fails too, because the id is at least 1 here.
    if (book->tryGetInt32("id", 0) != id)
        return report("ParseKitchen: inconsistent cookbook id. id=%d", id);
    // Set before the helpers run, since they take the id for their log lines from the cookbook.
    cookbook.setId(id);

    if (!book->hasKey("unlock_level"))
        return report("ParseKitchen: cookbook.unlock_level missing. cookbook_id=%d", id);
    cookbook.setUnlockLevel(book->tryGetInt32("unlock_level", 0));
    if (!book->hasKey("is_final_product"))
        return report("ParseKitchen: cookbook.is_final_product missing. cookbook_id=%d", id);
    cookbook.setIsFinalProduct(book->tryGetInt32("is_final_product", 0) != 0);
    if (!readProduct(book, cookbook) || !readMaterials(book, cookbook))
        return false;

    if (!book->hasKey("pos"))
        return report("ParseKitchen: cookbook.pos missing. cookbook_id=%d", id);
    const float pos = book->tryGetFloat("pos");
    // Written as a negation so that NaN is refused as well; pos < 0 would let it through, and it
    // would upset the sorting by position.
    if (!(pos >= 0))
        return report("ParseKitchen: cookbook.pos is invalid. cookbook_id=%d,pos=%.0f", id, std::trunc(pos));
    cookbook.setPos(pos);
    if (!book->hasKey("power"))
        return report("ParseKitchen: cookbook.power missing. cookbook_id=%d", id);
    // A negative power is raised to 0, not refused: -5 becomes a recipe that costs no power. The
    // experience below is treated alike.
    cookbook.setPower(std::max(0, book->tryGetInt32("power", 0)));
    if (!readUtensil(book, cookbook))
        return false;
    if (!book->hasKey("exp"))
        return report("ParseKitchen: cookbook.exp missing. cookbook_id=%d", id);
    cookbook.setExp(std::max(0, book->tryGetInt32("exp", 0)));
    return true;
}

// Registered when the program's static objects are built. It empties the kitchen on a change of
// player, so that one player's recipes and power do not carry over to the next.
const OnPlayerChange forgetKitchen(
    []
    {
        kitchen::config().clear();
        kitchen::data().clear();
    });
}

void GetInitData_Kitchen::parse(IDataObject* section)
{
    // Without a section the method returns before anything is cleared, so the kitchen keeps its
    // present state. The same holds for a section of the wrong type below.
    if (!section)
        return getApp()->getDefaultLogger()->writeLog(Zentik::LogWarning, LogCategory::Kitchen,
                                                      "ParseKitchen: kitchen data missing");
    if (!section->isDictionary())
    {
        report("ParseKitchen: kitchen data format error");
        return;
    }
    // Clearing comes first because the readers only add or overwrite. Old recipes would otherwise
    // make the new ones count as duplicates.
    kitchen::config().clear();
    kitchen::data().clear();
    kitchen::controller().setKitchenReopen(false);

    parsePowerSetting(section->getObject("power_setting"));
    parseCookbookConfig(section->getObject("cookbook"));
    parseUserInfo(section->getObject("userinfo"));
    parseUtensilData(section->getObject("utensils"));
    parseFavoriteCookbook(section->getObject("favorite"));
}

void GetInitData_Kitchen::parsePowerSetting(IDataObject* setting)
{
    if (!setting || !setting->isDictionary())
    {
        report("ParseKitchen: power_setting missing or invalid");
        return;
    }
    // Pairs each key with the setter that takes it, so a further setting needs one more row only.
    static constexpr struct
    {
        const char* key;
        void (KitchenConfig::*set)(int);
    } values[] = {{"power_interval", &KitchenConfig::setPowerIncInterval},
                  {"power_increment", &KitchenConfig::setPowerIncrement},
                  {"power_limit", &KitchenConfig::setPowerLimit}};
    // A missing key leaves what clear has set: 60 for the interval, 0 for increment and limit.
    // Negative values become 0.
    for (const auto& [key, set] : values)
        if (setting->hasKey(key))
            (kitchen::config().*set)(std::max(0, setting->tryGetInt32(key, 0)));
        else
            report("ParseKitchen: power_setting.%s missing", key);
}

void GetInitData_Kitchen::parseCookbookConfig(IDataObject* cookbooks)
{
    if (!cookbooks || !cookbooks->isDictionary())
    {
        report("ParseKitchen: cookbook missing or invalid");
        return;
    }
    for (const auto [key, book] : DataMembers(cookbooks))
    {
        Cookbook cookbook;
        // atoi gives 0 for a key that is not a number, which readCookbook refuses. Of two recipes
        // with the same id or position, the one read first stays, and the other is dropped without
        // a log line.
        if (readCookbook(std::atoi(key), book, cookbook) && !kitchen::config().isDuplicateCookbook(cookbook))
            kitchen::config().addCookbook(cookbook, false);
    }
    // The recipes were appended unsorted, so one sort here replaces a search for the place at each
    // insertion. Removing the expired ones afterwards keeps the order.
    kitchen::config().sortCookbookByPos();
    kitchen::config().removeExpiredTLCookbooks();
}

void GetInitData_Kitchen::parseUserInfo(IDataObject* info)
{
    // Without user info nothing is logged, and power stays as the clearing in parse has left it.
    if (!info || !info->isDictionary())
        return;
    if (info->hasKey("power"))
        kitchen::data().setPower(info->tryGetInt32("power", 0), false);
    else
        report("ParseKitchen: userinfo.power missing");

    if (info->hasKey("last_recover_time"))
        return kitchen::data().setLastRecoverTime(info->tryGetInt32("last_recover_time", 0), false);
    report("ParseKitchen: userinfo.last_recover_time missing in the case of low power");
    // Counting starts at the present server time, so updatePower grants nothing until one full
    // interval has passed from now.
    kitchen::data().setLastRecoverTime(static_cast<int64_t>(QMGameStateController::getServerTime()), false);
}

void GetInitData_Kitchen::parseUtensilData(IDataObject* utensils)
{
    // The keys are the tools' item ids and the values are how many the player owns.
    for (const auto [id, count] : DataMembers(utensils))
        kitchen::data().addUtensil(std::atoi(id), count->tryGetInt32());
}

void GetInitData_Kitchen::parseFavoriteCookbook(IDataObject* cookbooks)
{
    // The config ignores ids of unknown or expired recipes and repeated ones, so the list needs no
    // check here.
    for (IDataObject* const id : DataElements(cookbooks))
        kitchen::config().addFavoriteCookbook(id->tryGetInt32());
}

/*
 * Maps shop type names to their numbers and back, and keeps the one shared ShopConfigImp. The two
 * lookups are inverse readings of a single table, where a name's position is its number, and they
 * need no instance. The shared object is made on the first request, initialised once, and lives
 * until it is purged; a later request then builds a fresh one. The queries on classes, tabs and
 * kinds give a fixed neutral result (0, false, null or empty) whatever they are asked, and write
 * nothing to their reference parameters.
 */
#include "Game/Store/ShopConfigImp.h"
#include "Engine/Platform/NotBuiltYet.h"

#include <algorithm>
#include <iterator>

namespace
{
// The position is the shop type number, running from 0 for store_limit to 15 for Special.
// Inserting or reordering entries therefore renumbers the ones behind them for both lookups; a
// name added at the end leaves the existing numbers alone. Spelling, capitals and spaces count:
// "Farm aides" matches, "farm aides" does not.
constexpr const char* typeNames[] = {"store_limit", "special_deal", "Currency",      "Farm aides", "Consumables",
                                     "Farming",     "Trees",        "Animals",       "Gears",      "Collectable",
                                     "Buildings",   "Decorations",  "discount_deco", "farm_theme", "stove_store_recipe",
                                     "Special"};
}

std::string ShopConfigImp::getShopTypeName(int index)
{
    // The sign is tested first, so a negative index never reaches the table, and the size is cast
    // to int to keep the comparison signed. With 16 entries, 15 gives "Special", while 16 and -1
    // both give the empty string.
    return index >= 0 && index < static_cast<int>(std::size(typeNames)) ? typeNames[index] : "";
}

int ShopConfigImp::getShopTypeIndex(const std::string& name)
{
    // The name is a std::string, so each comparison is by content and not by pointer, and the
    // search stops at the first match.
    const auto found = std::find(std::begin(typeNames), std::end(typeNames), name);
    // The distance from the start of the table is the type number: "Trees" is found six places in
    // and gives 6. Reaching the end means no match and gives -1, which getShopTypeName in turn
    // maps to an empty string.
    return found == std::end(typeNames) ? -1 : static_cast<int>(found - std::begin(typeNames));
}

ShopConfigImp* ShopConfigImp::sharedConfigImp()
{
    // Nothing locks this test, so calls have to stay on one thread.
    if (!s_instance)
    {
        // The pointer is stored before the initialisation runs, so a call to sharedConfigImp from
        // inside initShopConfigs would get this same object instead of starting a second one.
        s_instance = new ShopConfigImp;
        s_instance->initShopConfigs();
    }
    return s_instance;
}

void ShopConfigImp::purgeSharedConfigImp()
{
    // Deleting null does nothing, so purging twice, or before the first use, is harmless. Pointers
    // handed out earlier by sharedConfigImp dangle from here on.
    delete s_instance;
    // Without this reset, sharedConfigImp would take the deleted object for a live one; with it,
    // the next call creates and initialises a new instance.
    s_instance = nullptr;
}

ShopConfigImp::~ShopConfigImp() = default;

void ShopConfigImp::initShopConfigs()
{
    NOT_BUILT_YET;
}

void ShopConfigImp::initCustomConfigs(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

int ShopConfigImp::getCount(ShopType)
{
    NOT_BUILT_YET;
    return 0;
}

std::string ShopConfigImp::getClassName(int, ShopType)
{
    NOT_BUILT_YET;
    return {};
}

int ShopConfigImp::getIndexOfClassName(const std::string&, ShopType)
{
    NOT_BUILT_YET;
    return 0;
}

// None of the reference parameters is assigned, so the caller's variables keep the values they
// had. Initialise them before the call.
void ShopConfigImp::getTabNumAndKeyAtIndex(int, const char*&, const char*&, const char*&, int&, ShopType)
{
    NOT_BUILT_YET;
}

void ShopConfigImp::getKindAtIndex(int, int, const char*&, ShopType)
{
    NOT_BUILT_YET;
}

void ShopConfigImp::getTypeIdxAndKindNum(const char*, const char*, int&, int&, ShopType)
{
    NOT_BUILT_YET;
}

// Differs from the overload above in taking a number in place of the two strings, and has no
// ShopType. The argument list alone picks between them, and the two int references are left
// unassigned here as well.
void ShopConfigImp::getTypeIdxAndKindNum(int, int&, int&)
{
    NOT_BUILT_YET;
}

bool ShopConfigImp::isDiscountDeco(int)
{
    NOT_BUILT_YET;
    return false;
}

engine::Array* ShopConfigImp::getDiscountDecoCfg()
{
    NOT_BUILT_YET;
    return nullptr;
}

int ShopConfigImp::getDiscountDecoNum()
{
    NOT_BUILT_YET;
    return 0;
}

ShopConfigImp::ShopConfigImp() = default;

std::unique_ptr<ShopConfigData> ShopConfigImp::getShopConfig(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

ShopConfigImp::Classes* ShopConfigImp::getTargetConfig(ShopType)
{
    NOT_BUILT_YET;
    return nullptr;
}

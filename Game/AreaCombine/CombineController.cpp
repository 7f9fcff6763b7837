/*
 * Holds the CombineController members for records and settings addressed by int: combine data,
 * configs, speed-up, queue, theme and by-product entries. Adders return nothing, while getters
 * answer with null, 0, false or empty text. Arguments aren't read and reference parameters aren't
 * written, so callers keep the values they passed in. The attaching, detaching, display and
 * machine members of the same class have their own source files.
 */
#include "Game/AreaCombine/CombineController.h"

#include "Engine/Platform/NotBuiltYet.h"

CombineController::CombineController() = default;

// Defaulted in a source file, so the members' destructors are instantiated here and not in each
// user of the header.
CombineController::~CombineController() = default;

void CombineController::clear()
{
    NOT_BUILT_YET;
}

CombineData* CombineController::createCombineData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null has to be handled by the caller; the same goes for the lookup by component below.
CombineData* CombineController::getCombineData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CombineData* CombineController::getCombineDataByComponentOid(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CombineController::getBaseItemOid(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CombineController::isBaseContainingComponent(int)
{
    NOT_BUILT_YET;
    return false;
}

int CombineController::getAllItemsCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CombineController::getNeededWarehouseSpace(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Ownership comes in with the by-value unique_ptr: a caller moves its pointer in and holds null
// afterwards. Don't keep a raw pointer to the config across the call, as this parameter is
// destroyed when the call is over.
void CombineController::addCombineConfig(int, std::unique_ptr<CombineConfig>)
{
    NOT_BUILT_YET;
}

CombineConfig* CombineController::getCombineConfig(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CombineController::isItemCombinableBase(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CombineController::isItemCombinableChild(int)
{
    NOT_BUILT_YET;
    return false;
}

int CombineController::getItemCombinedBase(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Without a return value, the vector's size is the caller's only sign of a result, so pass an
// empty one in.
void CombineController::getItemCombinedBases(int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

// A string literal lives as long as the program, so the pointer stays valid and must not be freed.
// It is empty text and not null, so a std::string can be built from it directly.
const char* CombineController::getItemCombinedChildren(int)
{
    NOT_BUILT_YET;
    return "";
}

int CombineController::getOneChildIdOfSlot(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// Both arguments are ints, so the compiler doesn't notice a base and a component passed the wrong
// way round.
bool CombineController::isBaseAndComponentMatch(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CombineController::isMachineBase(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool CombineController::isAnimalBase(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CombineController::addSpeedUpConfig(int, int, int)
{
    NOT_BUILT_YET;
}

// The result can be 0, so don't divide by it unchecked.
int CombineController::getSpeedUpRate(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CombineController::addQueueCountConfig(int, int)
{
    NOT_BUILT_YET;
}

int CombineController::getIncreaseQueueCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CombineController::addMachineInputOutput(int, int, int)
{
    NOT_BUILT_YET;
}

// Both references need a value before the call, since they aren't assigned: 0 and 0 come back as 0
// and 0.
void CombineController::getPlugInExtraInputOutput(int, int&, int&)
{
    NOT_BUILT_YET;
}

void CombineController::addThemeConfig(int, const char*)
{
    NOT_BUILT_YET;
}

// Gives a string of the caller's own, made empty by {}, in contrast to the shared literal from
// getItemCombinedChildren.
std::string CombineController::getThemeName(int)
{
    NOT_BUILT_YET;
    return {};
}

void CombineController::addByProductConfig(int, const MachineByProductConfig&)
{
    NOT_BUILT_YET;
}

int CombineController::getExtraProductId(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Two separate answers: the int is 0, and the bool keeps its earlier value, so set it before the
// call.
int CombineController::willProduceByProduct(int, AreaData*, bool&)
{
    NOT_BUILT_YET;
    return 0;
}

// The map is taken by const reference, so the caller's copy isn't changed and stays its own.
void CombineController::addUpgradeMapProperty(int, const std::map<int, MapProperty>&)
{
    NOT_BUILT_YET;
}

bool CombineController::canLevelUp(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CombineController::updateAreaDataOffsetAndSize(AreaData*)
{
    NOT_BUILT_YET;
}

// Null is not the same as an empty array, so check the pointer before walking the list.
engine::Array* CombineController::getUpgraderList()
{
    NOT_BUILT_YET;
    return nullptr;
}

// As a summand, 0 is neutral: a total of 120 stays 120 after adding it.
int CombineController::getCombineObjectsCharmPoints(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

int CombineController::getMapWholeExtraPoints()
{
    NOT_BUILT_YET;
    return 0;
}

/*
 * Defines the product selector's controller, plus one method that belongs to its interface. The
 * queries answer with 0, false, null or an empty vector without looking at their arguments. The
 * constructor and the two init methods run NOT_BUILT_YET and set no member, so the answers are the
 * same whichever is called first.
 */
#include "Game/MapObject_Machine/MachineProductSelectorController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject_Machine/IMachineProductSelectorController.h"

// Qualified with the interface's name, so this body is not specific to
// MachineProductSelectorController. The interface's own header is included above for it.
bool IMachineProductSelectorController::isAdditionProductButNotUsed(int)
{
    NOT_BUILT_YET;
    return false;
}

// The input pointer is neither stored nor followed, so the controller takes no ownership of it and
// gives no answer that depends on it.
MachineProductSelectorController::MachineProductSelectorController(MachineInput*)
{
    NOT_BUILT_YET;
}

int MachineProductSelectorController::getMachineId()
{
    NOT_BUILT_YET;
    return 0;
}

engine::Node* MachineProductSelectorController::getOptionArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MachineProductSelectorController::isMachineFlipped()
{
    NOT_BUILT_YET;
    return false;
}

bool MachineProductSelectorController::getIsUsing()
{
    NOT_BUILT_YET;
    return false;
}

// The vector is returned by value and belongs to the caller. It has no elements, so check its size
// before taking the first one.
std::vector<int> MachineProductSelectorController::getAllProducts()
{
    NOT_BUILT_YET;
    return {};
}

std::vector<int> MachineProductSelectorController::getAllRawMaterials(int)
{
    NOT_BUILT_YET;
    return {};
}

int MachineProductSelectorController::getInputNum()
{
    NOT_BUILT_YET;
    return 0;
}

int MachineProductSelectorController::getOptionNum()
{
    NOT_BUILT_YET;
    return 0;
}

int MachineProductSelectorController::getOptionIndex()
{
    NOT_BUILT_YET;
    return 0;
}

bool MachineProductSelectorController::changeOptionIndex(int)
{
    NOT_BUILT_YET;
    return false;
}

std::vector<int> MachineProductSelectorController::getActiveProducts()
{
    NOT_BUILT_YET;
    return {};
}

// The argument does not affect the result: 3 gives 0, and passing that 0 to convertActiveToAll
// gives 0 again, not 3. Do not count on a round trip between the two.
int MachineProductSelectorController::convertAllToActive(int)
{
    NOT_BUILT_YET;
    return 0;
}

int MachineProductSelectorController::convertActiveToAll(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool MachineProductSelectorController::isProductLocked(int)
{
    NOT_BUILT_YET;
    return false;
}

// Fills no list: getAllProducts returns the same empty vector before and after this call.
void MachineProductSelectorController::initAllProducts()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorController::initAllRawMaterials()
{
    NOT_BUILT_YET;
}

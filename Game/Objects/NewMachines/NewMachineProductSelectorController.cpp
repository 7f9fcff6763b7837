/*
 * Answers the selector's questions about one machine by passing them on to the machine's
 * controller. They go through ask, which gives an empty value once the machine has gone, so the
 * methods need no check of their own. The mastery answers combine the controller's unlock levels
 * and point thresholds with the player's points from the player data. Marks for newly unlocked
 * products are kept apart, in the user defaults.
 */
#include "Game/Objects/NewMachines/NewMachineProductSelectorController.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/INewMachineView.h"
#include "Game/Objects/NewMachines/NewMachine.h"

#include <algorithm>

namespace
{
constexpr size_t stars = 3;
}

// The controller must not be null, as its owner and id are read at once. The weak owner guards the
// plain controller pointer in ask, and the copied id keeps the questions that need only the id
// working after the machine has gone.
NewMachineProductSelectorController::NewMachineProductSelectorController(INewMachineController* controller)
    : m_machine(controller->getOwner()), m_controller(controller), m_machineId(controller->getID())
{
}

int NewMachineProductSelectorController::getMachineId()
{
    return m_machineId;
}

engine::Node* NewMachineProductSelectorController::getOptionArea()
{
    // Null has two sources here: no machine any more, or a machine whose controller has no view.
    INewMachineView* const view = ask(&INewMachineController::getView);
    return view ? view->getOptionArea() : nullptr;
}

bool NewMachineProductSelectorController::isMachineFlipped()
{
    return ask(&INewMachineController::getIsFlipped);
}

bool NewMachineProductSelectorController::getIsUsing()
{
    return ask(&INewMachineController::getIsUsing);
}

std::vector<int> NewMachineProductSelectorController::getAllProducts()
{
    return ask(&INewMachineController::getAllProducts);
}

std::vector<int> NewMachineProductSelectorController::getAllRawMaterials(int input)
{
    return ask(&INewMachineController::getAllRawMaterials, input);
}

int NewMachineProductSelectorController::getInputNum()
{
    return ask(&INewMachineController::getInputNum);
}

int NewMachineProductSelectorController::getOptionNum()
{
    return ask(&INewMachineController::getOptionNum);
}

int NewMachineProductSelectorController::getOptionIndex()
{
    // Without a machine this is 0, which looks the same as the first option.
    return ask(&INewMachineController::getOptionIndex);
}

bool NewMachineProductSelectorController::changeOptionIndex(int allIndex)
{
    return ask(&INewMachineController::changeOptionIndex, allIndex);
}

std::vector<int> NewMachineProductSelectorController::getActiveProducts()
{
    return ask(&INewMachineController::getActiveProducts);
}

int NewMachineProductSelectorController::convertAllToActive(int allIndex)
{
    return ask(&INewMachineController::convertAllToActive, allIndex);
}

int NewMachineProductSelectorController::convertActiveToAll(int activeIndex)
{
    return ask(&INewMachineController::convertActiveToAll, activeIndex);
}

bool NewMachineProductSelectorController::isNewProductSelectorAvailable()
{
    // An id without store data counts as a machine without mastery.
    StoreData* const machine = GlobalData::instance()->getStoreData(m_machineId);
    return machine && machine->isMachineMasteryAvailable();
}

// What mastery unlocks

bool NewMachineProductSelectorController::isProductLocked(int productId)
{
    // The unlock level is an index into the points. With points {0, 100, 300} and a product of
    // level 1, 99 points leave it locked and 100 open it.
    const std::map<int, int> levels = ask(&INewMachineController::getUnlockLevelOfProducts);
    const std::vector<int> points = ask(&INewMachineController::getMasteryOfLevels);
    const auto level = levels.find(productId);
    // Whatever cannot be looked up stays locked: a product without a level, a level past the end,
    // and a negative one, which turns into a huge size_t. Without a machine both lists are empty,
    // so everything is locked.
    return level == levels.end() || static_cast<size_t>(level->second) >= points.size() ||
           getCurrentMastery() < points[static_cast<size_t>(level->second)];
}

std::string NewMachineProductSelectorController::getNewsKey(int productId) const
{
    // Machine 12 and product 345 give "mastery_newly_unlocked_12_345", so a product made by two
    // machines has a mark for each. A changed format would lose the marks already stored.
    return "mastery_newly_unlocked_" + std::to_string(m_machineId) + "_" + std::to_string(productId);
}

bool NewMachineProductSelectorController::isNewlyUnlocked(int productId)
{
    return engine::UserDefaults::instance()->getBool(getNewsKey(productId).c_str());
}

void NewMachineProductSelectorController::setNewlyUnlocked(int productId, bool unlocked)
{
    engine::UserDefaults::instance()->setBool(getNewsKey(productId).c_str(), unlocked);
    // Flushed at once, so that the mark does not wait for some later write.
    engine::UserDefaults::instance()->flush();
}

int NewMachineProductSelectorController::getCurrentMastery()
{
    return GlobalData::instance()->getPlayerData()->getMachineMastery(m_machineId);
}

int NewMachineProductSelectorController::getMasteryToUpgrade()
{
    const std::vector<int> points = ask(&INewMachineController::getMasteryOfLevels);
    // Finds the first threshold strictly above the current points, which needs an ascending list.
    // With {0, 100, 300}, 100 points give 300, and 300 points give -1 because nothing is left to
    // reach.
    const auto next = std::upper_bound(points.begin(), points.end(), getCurrentMastery());
    return next == points.end() ? -1 : *next;
}

std::vector<float> NewMachineProductSelectorController::getMasteryPercentOfAllLevels()
{
    std::vector<float> filled = ask(&INewMachineController::getMasteryPercentOfAllLevels);
    // Pads with 0 or cuts to three. Even the empty answer without a machine thus becomes three
    // empty stars and passes the selector's size check.
    filled.resize(stars);
    return filled;
}

std::vector<float> NewMachineProductSelectorController::getMasteryPercentOfLockedProduct(int productId)
{
    const std::map<int, int> levels = ask(&INewMachineController::getUnlockLevelOfProducts);
    const auto level = levels.find(productId);
    std::vector<float> needed(stars);
    // Level 2 gives {1, 1, 0}. Level 0, an unknown product and a level above three leave all stars
    // empty.
    if (level != levels.end() && level->second > 0 && static_cast<size_t>(level->second) <= stars)
        std::fill_n(needed.begin(), level->second, 1.f);
    return needed;
}

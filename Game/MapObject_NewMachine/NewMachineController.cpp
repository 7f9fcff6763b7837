/*
 * Defines the controller's members outside the class; the one thing stored here is the owner,
 * taken over by the constructor. Bodies with a result end in a neutral value: false, 0, null or an
 * empty container. Containers come back in two ways, which matters to callers: some by value, so
 * the caller owns them, others by const reference to a static local that all controllers share.
 * Parameters that a body does not use are left unnamed, and their meaning is to be read in the
 * header.
 */
#include "Game/MapObject_NewMachine/NewMachineController.h"

#include "Engine/Platform/NotBuiltYet.h"

// Only the owner is stored, without a check for null. The tap budget gets its 0 from the
// initializer in the class.
NewMachineController::NewMachineController(INewMachineModel*, NewMachine* owner) : m_owner(owner)
{
    NOT_BUILT_YET;
}

// Defaulted here rather than in the header, so its code lives in this one source file. The owner
// is a plain pointer and is not deleted with the controller.
NewMachineController::~NewMachineController() = default;

void NewMachineController::updateObserver(INewMachineSubject*, int, bool)
{
    NOT_BUILT_YET;
}

bool NewMachineController::initView()
{
    NOT_BUILT_YET;
    return false;
}

INewMachineView* NewMachineController::getView() const
{
    NOT_BUILT_YET;
    // Null is a possible answer, so callers test the view before they use it.
    return nullptr;
}

int NewMachineController::getID() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getOffsetX() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getOffsetY() const
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineController::getIsFlipped() const
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineController::getCanUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineController::getIsUnderConstruction() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::getIsAutomationEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::getIsMulti() const
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineController::getInputNum() const
{
    NOT_BUILT_YET;
    // With a count of 0, a loop over the indexes from 0 up to the count makes no pass, so
    // getRawMaterialID is not asked for an input.
    return 0;
}

int NewMachineController::getOptionNum() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getOptionIndex() const
{
    NOT_BUILT_YET;
    // Index 0 is not below the 0 that getOptionNum returns, so the count has to be checked before
    // the index is used to pick an option.
    return 0;
}

int NewMachineController::getRawMaterialID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getProductID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getLastProductID() const
{
    NOT_BUILT_YET;
    return 0;
}

std::vector<int> NewMachineController::getActiveProducts() const
{
    NOT_BUILT_YET;
    // Builds a new empty vector for the caller, who may keep or change it freely.
    return {};
}

int NewMachineController::convertAllToActive(int) const
{
    NOT_BUILT_YET;
    // The result does not depend on the argument: 2 and 5 both give 0, so an index cannot be
    // recovered from it.
    return 0;
}

int NewMachineController::convertActiveToAll(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineController::getIsUsing() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::getIsReadyForWork() const
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineController::getWorkingMaterialID() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineController::getWorkingProductID() const
{
    NOT_BUILT_YET;
    return 0;
}

float NewMachineController::getCollectInSeconds() const
{
    NOT_BUILT_YET;
    // The int 0 converts to 0.0f without loss.
    return 0;
}

float NewMachineController::getRemainingSeconds() const
{
    NOT_BUILT_YET;
    return 0;
}

float NewMachineController::getRemainingPercentage() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachineController::clearAllRawMaterials()
{
    NOT_BUILT_YET;
}

const std::vector<int>& NewMachineController::getAllRawMaterials(int) const
{
    NOT_BUILT_YET;
    // Static, because the method returns a reference: an ordinary local would be gone on return
    // and leave it dangling. It is built on the first call and shared by all controllers and all
    // inputs.
    static std::vector<int> none;
    return none;
}

const std::vector<int>& NewMachineController::getAllProducts() const
{
    NOT_BUILT_YET;
    // A vector of its own, separate from those in the other getters. Its emptiness means front()
    // and [0] must not be used on the result.
    static std::vector<int> none;
    return none;
}

const std::map<int, int>& NewMachineController::getRequiredMaterials() const
{
    NOT_BUILT_YET;
    // The caller gets a const map, on which operator[] does not compile. Use find, or at, which
    // throws for a key that is absent.
    static std::map<int, int> none;
    return none;
}

const std::vector<int>& NewMachineController::getCurrRawMaterials(int) const
{
    NOT_BUILT_YET;
    // Inputs 0 and 1 get the very same vector, so the address of the result says nothing about the
    // input.
    static std::vector<int> none;
    return none;
}

const std::vector<int>& NewMachineController::getCurrProducts() const
{
    NOT_BUILT_YET;
    static std::vector<int> none;
    return none;
}

// Not const, unlike getRequiredMaterials, so it cannot be called through a const controller.
const std::map<int, int>& NewMachineController::getObtainedMaterials()
{
    NOT_BUILT_YET;
    static std::map<int, int> none;
    return none;
}

void NewMachineController::updateBatchProducingState(int)
{
    NOT_BUILT_YET;
}

void NewMachineController::rotate()
{
    NOT_BUILT_YET;
}

bool NewMachineController::useMaterial(int, int)
{
    NOT_BUILT_YET;
    // False tells the caller that no material was used; no state has changed on this path.
    return false;
}

bool NewMachineController::finishBuilding()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineController::postFinishBuilding()
{
    NOT_BUILT_YET;
}

bool NewMachineController::toggleAutomation()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::performAutomation()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::changeOptionIndex(int)
{
    NOT_BUILT_YET;
    // The option index stays as it was when false comes back, so a caller has nothing to undo.
    return false;
}

bool NewMachineController::addRawMaterial(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::intelligentAddRawMaterial()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::consumeRawMaterials()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::addProduct()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::collectProduct()
{
    NOT_BUILT_YET;
    // Callers should act on the result and not assume that a product was collected.
    return false;
}

bool NewMachineController::startWorking()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::finishWorking()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineController::quickFinishWorking()
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineController::getCurAnimalsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachineController::raiseEvent(int, bool)
{
    NOT_BUILT_YET;
}

const std::vector<int>& NewMachineController::getMasteryOfLevels() const
{
    NOT_BUILT_YET;
    static std::vector<int> none;
    return none;
}

const std::vector<std::vector<int>>& NewMachineController::getProductsOfLevels() const
{
    NOT_BUILT_YET;
    // The outer vector is empty, so there is no level 0 to index; check the outer size before
    // reaching for an inner list.
    static std::vector<std::vector<int>> none;
    return none;
}

const std::map<int, int>& NewMachineController::getUnlockLevelOfProducts() const
{
    NOT_BUILT_YET;
    static std::map<int, int> none;
    return none;
}

std::vector<float> NewMachineController::getMasteryPercentOfAllLevels() const
{
    NOT_BUILT_YET;
    // Returned by value, unlike getMasteryOfLevels and getProductsOfLevels, so it can outlive the
    // controller.
    return {};
}

int NewMachineController::getAllRemainingProcessingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachineController::playSaodongAnimation()
{
    NOT_BUILT_YET;
}

bool NewMachineController::setMachineTheme(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineController::setCCBAnimFakeMode(bool)
{
    NOT_BUILT_YET;
}

bool NewMachineController::useAdditionToken()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineController::setEnableInputOutput(bool)
{
    NOT_BUILT_YET;
}

void NewMachineController::addMachineMastery(int)
{
    NOT_BUILT_YET;
}

void NewMachineController::onOuterClicked()
{
    NOT_BUILT_YET;
}

void NewMachineController::modelEventHandler(int)
{
    NOT_BUILT_YET;
}

void NewMachineController::viewEventHandler(int)
{
    NOT_BUILT_YET;
}

void NewMachineController::outerEventHandler(int)
{
    NOT_BUILT_YET;
}

bool NewMachineController::filterOperateEvent(int)
{
    NOT_BUILT_YET;
    // False lets the operation through, since true stands for a tap too many. The answer does not
    // depend on m_tapBudget.
    return false;
}

void NewMachineController::showTextAnimation(const char*, bool)
{
    NOT_BUILT_YET;
}

void NewMachineController::addNewlyUnlockedProducts(int)
{
    NOT_BUILT_YET;
}

void NewMachineController::onTapedWildHunger()
{
    NOT_BUILT_YET;
}

void NewMachineController::onMapObjSelected()
{
    NOT_BUILT_YET;
}

void NewMachineController::showSelectorPopup()
{
    NOT_BUILT_YET;
}
